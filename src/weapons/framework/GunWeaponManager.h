// The manager of every gun: shows the gun beside the finger, turned at the boss, and fires from its muzzle,
// with clip, reload, bursts, recoil, spent shells and trigger. What a gun is like stands in its template.
#pragma once
#include "weapons/framework/WeaponManager.h"

class SoundClip;

class GunWeaponManager : public WeaponManager {
 public:
  bool weaponInFrontOfBoss = true;
  float touchDistanceOffset = 1;  // from the finger towards the boss's head
  Ref<SceneObject> muzzleTransform;
  PerLevel<Ref<SceneObject>> shotPSOnBulletCreationPrefab;  // the muzzle flash
  bool attachMuzzleFlashToMuzzle = false;

  float bulletShellPopForce = 10;
  float bulletShellPopTorque = 20;  // radians a second
  float bulletShellLifetime = 20;
  Ref<SceneObject> bulletShellPrefab, bulletShellPopTransform;
  bool popBulletShellsInfrontOfGun = true;

  PerLevel<float> accuracyOffset{0, 0};  // degrees to either side
  PerLevel<int> ammoCount{0, 0};
  PerLevel<float> reloadTime{0, 0};
  std::shared_ptr<SoundClip> clipEjectSound, clipReloadSound;
  Ref<SceneObject> ammoClip;  // when there is one, a reload drops a copy of it
  float clipEjectForce = 100;
  float clipDestroyTime = 10;

  PerLevel<float> recoilDist{0, 0};
  PerLevel<float> recoilTime{0, 0};

  Ref<SceneObject> shellCover;
  float shellCoverTime = 0.1f;
  Ref<SceneObject> shellCoverBeginTransform, shellCoverEndTransform;
  bool animateShellRotation = false;

  Ref<SceneObject> triggerGO;
  float triggerSlide = -0.05f;
  float triggerRotate = -20;
  bool triggerIsAutoFire = true;  // stays pulled until the next reload

  bool isBurstFire = false;
  PerLevel<int> shotsPerBurst{3, 3};
  PerLevel<float> timeBetweenBurstShots{0.02f, 0.02f};
  HAS_TEMPLATE_FIELDS

  int ammoLeft = 0;
  float ammoReloadTimer = 0;  // above 0 while reloading

  virtual Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire);
  virtual void FireBurstShots(const Vec3& aimVector, bool isAutoFire, int burstShots);
  virtual void DoneFireBurstShots() {}
  virtual void RotateLauncher(const Vec3& direction);
  virtual void DoRecoil();
  virtual void AnimateRecoil(const Vec3& direction);
  virtual Ref<SceneObject> PopBulletShell();
  virtual void DoShellCover();
  virtual void AnimateShellCover();
  virtual void ReloadWeapon();
  virtual void PlayReloadSound();
  virtual Routine executeReloadAnimation();
  void EngageTrigger(bool selfDisengage);
  void DisengageTrigger();

  void SelectWeapon() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  void OnFrame() override;

 protected:
  void ShowGun(const Vec3& finger);
  virtual void HideGun();
  virtual void Fire(const Vec3& finger, bool isAutoFire);
  virtual Ref<WeaponScript> ShootOnce(const Vec3& aimVector);  // without the trigger
  // One that leaves the muzzle along the aim, give or take the spread, at a fraction of its full speed.
  Ref<WeaponScript> MakeBullet(const Vec3& aimVector, float speed = 1);
  void SendOff(const Ref<WeaponScript>& bullet, const Vec3& aimVector, float speed = 1);
  Ref<SceneObject> ShowMuzzleFlash(const Vec3& aimVector);
  void ReloadIfEmpty();
  Routine DoFireBurstShots(Vec3 aimVector, int burstShots);
  Routine DisengageTriggerSoon(float waitTime);

  struct Pose {
    Vec3 position{0}, angles{0};
  };
  static Pose PoseOf(const Ref<SceneObject>& marker);

  float recoilStart = -1;  // -1: no recoil
  Vec3 recoilDir{0}, recoilOrigin{0};
  float shellCoverStart = -1;
  Pose shellCoverClosed, shellCoverOpen, triggerRest;
  float flipScale = 1;  // -1 when the boss's head is to the left of the gun
};
