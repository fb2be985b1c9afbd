// A pump-action gun: one shot throws a spread of pellets, the pump throws out the empty shell, and the clip
// is filled shell by shell.
#pragma once
#include "weapons/framework/GunWeaponManager.h"

class ShotgunWeaponManager : public GunWeaponManager {
 public:
  bool isAutomatic = false;  // no pumping
  int bulletsPerShot = 8;
  std::shared_ptr<SoundClip> gunFireSound, reloadSound, pumpSound;
  Ref<SceneObject> pump;  // the slide
  float pumpDist = 1;
  PerLevel<float> pumpTime{0, 0};   // there and back
  PerLevel<float> pumpDelay{0, 0};  // after the shot
  HAS_TEMPLATE_FIELDS

  virtual void DoPump(float delay, bool ejectShell);
  virtual void ExecutePump();

  void SelectWeapon() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override;
  void ReloadWeapon() override;
  Routine executeReloadAnimation() override;

 private:
  float pumpStart = -1;  // when the stroke begins; -1: there is none
  Vec3 pumpOrigin{0};
  bool shellEjected = false, pumpAudioPlayed = false;  // in this stroke
};
