// A finger of another player. It glides between the places that arrive, and touches what it meets as a finger
// here would.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"

class ProxyWeaponController;
class TouchableObject;

class TouchSimulator : public Component {
 public:
  static Ref<TouchSimulator> Create(const Vec3& position);  // switched off: not touching

  void Init(int newTouchID, Ref<ProxyWeaponController> owner);
  void Sync(const Vec3& newPos);
  // "boss/Ann/head" is a part of Ann's boss, and "boss//head" of the sender's; others are names of objects.
  void SetTouchedObject(const std::string& touchedObjString, const std::string& sender);
  void TouchAction(TouchType touchType);

  void OnEnable() override;
  void OnFrame() override;
  void OnDisable() override;

 private:
  Ref<ProxyWeaponController> weaponController;
  int touchID = 0;  // the finger's number on this screen
  Ref<TouchableObject> touchedObject;
  bool isAiming = false;  // at the boss, who is not dragged then
  Vec3 aside{0};          // from where the other player touches a boss to where he stands here
  float lastSynchronizationTime = 0, syncDelay = 0, syncTime = 0;
  Vec3 syncStartPosition{0}, syncEndPosition{0};
};
