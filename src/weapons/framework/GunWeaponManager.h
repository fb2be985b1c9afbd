// The manager of every gun: shows the gun beside the finger, turned at the boss, and fires from its muzzle,
// with clip, reload, bursts, recoil, spent shells and trigger. What a gun is like stands in its template.
#pragma once
#include "weapons/framework/GunWorks.h"
#include "weapons/framework/WeaponManager.h"

class GunWeaponManager : public GunWorks<WeaponManager> {
 public:
  GunWeaponManager() { showsAtFinger = true; }

  bool weaponInFrontOfBoss = true;
  float touchDistanceOffset = 1;  // from the finger towards the boss's head

  PerLevel<float> accuracyOffset{0, 0};  // degrees to either side
  std::shared_ptr<SoundClip> clipEjectSound;
  Ref<SceneObject> ammoClip;  // when there is one, a reload drops a copy of it
  float clipEjectForce = 100;
  float clipDestroyTime = 10;

  PerLevel<float> recoilDist{0, 0};
  PerLevel<float> recoilTime{0, 0};

  Ref<SceneObject> triggerGO;
  float triggerSlide = -0.05f;
  float triggerRotate = -20;
  bool triggerIsAutoFire = true;  // stays pulled until the next reload
  HAS_TEMPLATE_FIELDS

  virtual Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire);
  virtual void FireBurstShots(const Vec3& aimVector, bool isAutoFire, int burstShots);
  virtual void RotateLauncher(const Vec3& direction);
  virtual void DoRecoil();
  virtual void AnimateRecoil(const Vec3& direction);
  virtual Ref<SceneObject> PopBulletShell();
  void ReloadWeapon() override;
  virtual Routine executeReloadAnimation();
  void EngageTrigger(bool selfDisengage);
  void DisengageTrigger();

  void SelectWeapon() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;

 protected:
  void ShowGun(const Vec3& finger);
  Vec3 AimFrom(const Vec3& finger) const;
  virtual void HideGun();
  virtual void Fire(const Vec3& finger, bool isAutoFire);
  virtual Ref<WeaponScript> ShootOnce(const Vec3& aimVector);  // without the trigger
  // One that leaves the muzzle along the aim, give or take the spread, at a fraction of its full speed.
  Ref<WeaponScript> MakeBullet(const Vec3& aimVector, float speed = 1);
  void SendOff(const Ref<WeaponScript>& bullet, const Vec3& aimVector, float speed = 1);
  Ref<SceneObject> ShowMuzzleFlash(const Vec3& aimVector);
  Routine DisengageTriggerSoon(float waitTime);

  float recoilStart = -1;  // -1: no recoil
  Vec3 recoilOrigin{0};    // where the gun rests while the finger is down
  Pose triggerRest;
  float flipScale = 1;  // -1 when the boss's head is to the left of the gun

 private:
  void HoldBack(const Vec3& finger, const Vec3& direction);

  Vec3 aimedThrough{0};  // the finger turns the gun about this place, even when it is held back
};
