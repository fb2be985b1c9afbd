// First-person guns: a clip, reloads, bursts, several bullets a shot, spent shells and a muzzle flash; and
// their bullets.
#pragma once
#include "weapons/framework/GunWeaponScript.h"
#include "weapons/framework/GunWorks.h"
#include "weapons/guns/FPSWeapon.h"

class FPSGunWeaponManager : public GunWorks<FPSWeaponManager> {
 public:
  FPSGunWeaponManager() {
    bulletShellLifetime = 10;
    ammoCount = {30, 30};
    reloadTime = {2, 2};
  }

  PerLevel<float> accuracyOffset{0.02f, 0.02f};  // around the touched point
  int bulletsPerShot = 1;
  std::shared_ptr<SoundClip> gunFireSound, pumpSound;
  TEMPLATE_FIELDS(GunWorks<FPSWeaponManager>, accuracyOffset, bulletsPerShot, gunFireSound, pumpSound)

  virtual void FireBurstShots(const Vec3& targetPosition, bool isAutoFire, int burstShots);
  void ReloadWeapon() override;
  virtual void PlayPumpSound();
  Ref<SceneObject> PopBulletShell();

  void FireWeapon(const Vec3& targetPosition, bool isAutoFire) override;

 protected:
  void PullTrigger(const Vec3& targetPosition, bool isAutoFire) override;
  // One round with all its bullets; false when none could be made.
  bool Shoot(const Vec3& targetPosition);
  virtual Ref<WeaponScript> MakeBullet(const Vec3& launchPosition, const Vec3& targetPosition);

 private:
  void ShowMuzzleFlash();
};

class FPSGunWeaponScript : public Bullet<FPSWeaponScript> {
 public:
  bool forceExplosionOnBoss = true;    // pushes the boss where it hits him
  bool attackStageBackground = false;  // a miss can break things behind the boss
  TEMPLATE_FIELDS(Bullet<FPSWeaponScript>, forceExplosionOnBoss, attackStageBackground)

  void DoAttack() override;

 protected:
  void StrikeOther(const Ref<Collider>& other) override;
  void StrikeBackground();
};
