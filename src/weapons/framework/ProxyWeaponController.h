// The weapons of another player in the room: what he does with them on his screen, they do here.
#pragma once
#include "weapons/framework/WeaponHand.h"

class TouchableObject;
enum class WeaponCustomizationID;

class ProxyWeaponController : public Component, public WeaponHand {
 public:
  void SelectWeapon(WeaponID weaponID, int weaponLevel);
  void UpgradeWeapon(WeaponID weaponID);
  void SetCustomization(WeaponID weaponID, WeaponCustomizationID customizationID);
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position);

  void OnDestroy() override { EmptyHand(); }
};
