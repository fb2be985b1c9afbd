// One weapon object that trails the finger while it is down, faces the boss's head and goes when the finger
// lifts.
#pragma once
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class TouchHoldWeaponScript : public WeaponScript {
 public:
  bool lookRotation = true;
  float maxDragSpeed = 10;  // share of the way to the finger that it makes a second
  TEMPLATE_FIELDS(WeaponScript, lookRotation, maxDragSpeed)

  virtual void ShowWeapon(const Vec3& pos);
  virtual void MoveWeapon(const Vec3& pos);
  virtual void HideWeapon();

  void InitWeapon(int weaponLevel) override;
  void OnFrame() override;

 protected:
  Ref<BossScript> boss;
  float lastMoveTime = 0;
};

class TouchHoldWeaponManager : public WeaponManager {
 public:
  TouchHoldWeaponManager() { showsAtFinger = true; }

  void OnFirstFrame() override;
  void TryAndDestroyManager() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;

 protected:
  void MakeWeapon(const Vec3& position);
  Ref<TouchHoldWeaponScript> weapon;
};
