// First-person guns: a clip, reloads, bursts, several bullets a shot, spent shells and a muzzle flash; and
// their bullets.
#pragma once
#include "weapons/guns/FPSWeapon.h"

class SoundClip;

class FPSGunWeaponManager : public FPSWeaponManager {
 public:
  Ref<SceneObject> muzzleTransform;                         // where the flash shows
  PerLevel<Ref<SceneObject>> shotPSOnBulletCreationPrefab;  // the flash
  bool attachMuzzleFlashToMuzzle = false;

  float bulletShellPopForce = 10;
  float bulletShellPopTorque = 20;  // radians a second
  float bulletShellLifetime = 10;
  Ref<SceneObject> bulletShellPrefab, bulletShellPopTransform;
  bool popBulletShellsInfrontOfGun = true;

  PerLevel<float> accuracyOffset{0.02f, 0.02f};  // around the touched point
  PerLevel<int> ammoCount{30, 30};
  PerLevel<float> reloadTime{2, 2};
  std::shared_ptr<SoundClip> clipReloadSound;

  bool isBurstFire = false;
  PerLevel<int> shotsPerBurst{3, 3};
  PerLevel<float> timeBetweenBurstShots{0.02f, 0.02f};
  int bulletsPerShot = 1;
  std::shared_ptr<SoundClip> gunFireSound, pumpSound;
  HAS_TEMPLATE_FIELDS

  int ammoLeft = 0;
  float ammoReloadTimer = 0;  // above 0 while reloading

  virtual void FireBurstShots(const Vec3& targetPosition, bool isAutoFire, int burstShots);
  virtual void DoneFireBurstShots() {}
  virtual void ReloadWeapon();
  virtual void PlayReloadSound();
  virtual void PlayPumpSound();
  Ref<SceneObject> PopBulletShell();

  void SelectWeapon() override;
  void FireWeapon(const Vec3& targetPosition, bool isAutoFire) override;
  void OnFrame() override;

 protected:
  void PullTrigger(const Vec3& targetPosition, bool isAutoFire) override;
  // One round with all its bullets; false when none could be made.
  bool Shoot(const Vec3& targetPosition);
  virtual Ref<WeaponScript> MakeBullet(const Vec3& launchPosition, const Vec3& targetPosition);
  void ReloadIfEmpty();

 private:
  Routine DoFireBurstShots(Vec3 targetPosition, int burstShots);
  void ShowMuzzleFlash();
};

class FPSGunWeaponScript : public FPSWeaponScript {
 public:
  bool forceExplosionOnBoss = true;  // pushes the boss where it hits him
  float bulletHoleChance = 1;
  Ref<SceneObject> bulletTrailPSPrefab;
  bool attackStageBackground = false;  // a miss can break things behind the boss
  TEMPLATE_FIELDS(FPSWeaponScript, forceExplosionOnBoss, bulletHoleChance, bulletTrailPSPrefab,
                  attackStageBackground)

  void InitWeapon(int weaponLevel) override;
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override;
  void DestroyWeapon() override;
  void DoAttack() override;

 protected:
  void StrikeOther(const Ref<Collider>& other) override;
  void StrikeBackground();

  Ref<SceneObject> bulletTrailPS;
};
