// A gun that spins up while it fires: each shot of a touch comes sooner than the one before.
#pragma once
#include "weapons/framework/GunWeaponManager.h"

class ChainGunWeaponManager : public GunWeaponManager {
 public:
  Ref<SceneObject> barrelSprite;                                     // flickers as it turns
  float accel = 0.018f;                                              // by which each pause is shorter
  PerLevel<float> slowSpeed{0.45f, 0.4f}, fastSpeed{0.06f, 0.055f};  // the first and the shortest pause
  TEMPLATE_FIELDS(GunWeaponManager, barrelSprite, accel, slowSpeed, fastSpeed)

  void SelectWeapon() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override;
  void ReloadWeapon() override;

 private:
  void SetSpeed(float pause);
  Routine AnimateBarrel(float shotTime);

  float currentSpeed = 0;
};
