// The weapons of another player in the room: what he does with them on his screen, they do here.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"
#include "weapons/framework/WeaponEnums.h"

class TouchableObject;
class WeaponManager;

class ProxyWeaponController : public Component {
 public:
  Ref<WeaponManager> currentWeaponManager;  // none when no weapon is in hand

  void SelectWeapon(WeaponID weaponID, int weaponLevel);
  void DeselectCurrentWeapon();
  void UpgradeWeapon(WeaponID weaponID);
  void SetCustomization(WeaponID weaponID, WeaponCustomizationID customizationID);
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position);

  void OnDestroy() override;

 private:
  Ref<WeaponManager> ActiveManager(WeaponID weaponID) const;
  void MakeManager(WeaponID weaponID, int weaponLevel);

  std::unordered_map<WeaponID, Ref<WeaponManager>> activeWeaponManagers;
  std::unordered_map<int, Ref<WeaponManager>> activeTouches;  // by finger: the manager it began with
};
