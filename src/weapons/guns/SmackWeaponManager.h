// Sticks in the player's own hands: a tap lets the stick wind up and smack the touched point.
#pragma once
#include "weapons/guns/FPSWeapon.h"

class SmackWeaponManager : public FPSWeaponManager {
 public:
  Vec3 startSmackPos{2, -5, 0};  // where it winds up
  float windUpAngle = 80;
  Ref<Sprite> weaponSprite;  // swells while the finger is down
  TEMPLATE_FIELDS(FPSWeaponManager, startSmackPos, windUpAngle, weaponSprite)

  void FireWeapon(const Vec3& targetPosition, bool isAutoFire) override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  void DeselectWeapon() override;
  void OnAfterFrame() override;

 protected:
  virtual void BeforeStrike() {}
  virtual void AfterStrike() {}

 private:
  Routine AttackAtPosition(Vec3 position);
  void SwellTo(float scale, float time);

  bool isSmacking = false;
};
