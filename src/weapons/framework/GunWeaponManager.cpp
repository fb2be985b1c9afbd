#include "weapons/framework/GunWeaponManager.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/AutoDestroyObject.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/BulletShell.h"
#include "weapons/framework/OutAndBack.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(GunWeaponManager);

DEFINE_TEMPLATE_FIELDS(GunWeaponManager, WeaponManager, weaponInFrontOfBoss, touchDistanceOffset,
                       muzzleTransform, shotPSOnBulletCreationPrefab, attachMuzzleFlashToMuzzle,
                       bulletShellPopForce, bulletShellPopTorque, bulletShellLifetime, bulletShellPrefab,
                       bulletShellPopTransform, popBulletShellsInfrontOfGun, accuracyOffset, ammoCount,
                       reloadTime, clipEjectSound, clipReloadSound, ammoClip, clipEjectForce, clipDestroyTime,
                       recoilDist, recoilTime, shellCover, shellCoverTime, shellCoverBeginTransform,
                       shellCoverEndTransform, animateShellRotation, triggerGO, triggerSlide, triggerRotate,
                       triggerIsAutoFire, isBurstFire, shotsPerBurst, timeBetweenBurstShots)

GunWeaponManager::Pose GunWeaponManager::PoseOf(const Ref<SceneObject>& marker) {
  return marker ? Pose{marker->LocalPosition(), marker->LocalAngles()} : Pose{};
}

void GunWeaponManager::SelectWeapon() {
  WeaponManager::SelectWeapon();
  ammoLeft = ammoCount[weaponLevel];
  shellCoverClosed = PoseOf(shellCoverBeginTransform);
  shellCoverOpen = PoseOf(shellCoverEndTransform);
  triggerRest = PoseOf(triggerGO);
}

void GunWeaponManager::TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) {
  switch (touchType) {
    case TouchType::Began:
      ShowGun(position);
      break;
    case TouchType::Moved: {
      const Vec3 aim(recoilOrigin.x - position.x, recoilOrigin.y - position.y, 0);
      RotateLauncher(aim);
      if (recoilStart > 0) AnimateRecoil(-aim);
      if (shellCoverStart > 0) AnimateShellCover();
      if (canAutoFire && autoFireTimer <= 0) Fire(position, true);
      break;
    }
    case TouchType::Ended:
      if (canSingleFire) Fire(position, false);
      HideGun();
      break;
  }
}

void GunWeaponManager::ShowGun(const Vec3& finger) {
  const Ref<BossScript> boss = BossController::instance()->GetClosestBoss({finger.x, finger.y, 0});
  Vec3 direction(0);
  if (boss) {
    direction = Normalized(boss->head->object->Position() - Vec3(finger.x, finger.y, 0));
    direction.z = 0;
  }
  const float depth = weaponInFrontOfBoss ? VNConst::WEAPON_FRONT_Z : VNConst::WEAPON_Z;
  object->SetPosition(Vec3(finger.x, finger.y, depth) + direction * touchDistanceOffset);
  RotateLauncher(direction);
  if (boss) {
    flipScale = boss->head->object->Position().x > object->Position().x ? 1.0f : -1.0f;
    Vec3 scale = object->LocalScale();
    scale.x = std::abs(scale.x) * flipScale;
    object->SetLocalScale(scale);
  }
  autoFireTimer = coolDownInitialAutoFire;
  recoilOrigin = object->Position();
}

void GunWeaponManager::HideGun() {
  object->SetPosition(VNConst::POS_OFF_SCREEN);
  shellCoverStart = recoilStart = -1;
  if (shellCover) shellCover->SetLocalPosition(shellCoverClosed.position);  // it may have been on its way
}

void GunWeaponManager::Fire(const Vec3& finger, bool isAutoFire) {
  if (coolDownTimer > 0) return;
  coolDownTimer = (isAutoFire ? coolDownAutoFire : coolDownClick)[weaponLevel];
  const Vec3 gun = object->Position();
  FireGun(Normalized(Vec3(gun.x - finger.x, gun.y - finger.y, 0)), isAutoFire);
}

Ref<WeaponScript> GunWeaponManager::FireGun(const Vec3& aimVector, bool isAutoFire) {
  Ref<WeaponScript> bullet = ShootOnce(aimVector);
  if (bullet) EngageTrigger(!triggerIsAutoFire);
  if (isBurstFire) {
    FireBurstShots(aimVector, isAutoFire, shotsPerBurst[weaponLevel] - 1);
  } else {
    ReloadIfEmpty();
  }
  return bullet;
}

Ref<WeaponScript> GunWeaponManager::ShootOnce(const Vec3& aimVector) {
  if (ammoLeft < 1) return nullptr;
  Ref<WeaponScript> bullet = MakeBullet(aimVector);
  if (!bullet) return nullptr;
  --ammoLeft;
  Ref<SceneObject> flash = ShowMuzzleFlash(aimVector);
  if (flash && attachMuzzleFlashToMuzzle) flash->SetParent(muzzleTransform);
  PopBulletShell();
  DoShellCover();
  DoRecoil();
  return bullet;
}

Ref<WeaponScript> GunWeaponManager::MakeBullet(const Vec3& aimVector, float speed) {
  const Vec3 muzzle = muzzleTransform->Position();
  Ref<WeaponScript> bullet = CreateWeapon({muzzle.x, muzzle.y, VNConst::WEAPON_Z}, object->Rotation());
  if (bullet) SendOff(bullet, aimVector, speed);
  return bullet;
}

void GunWeaponManager::SendOff(const Ref<WeaponScript>& bullet, const Vec3& aimVector, float speed) {
  const Ref<Rigidbody> body = bullet->object->Get<Rigidbody>();
  if (!body) return;
  const float spread = Random::Range(-accuracyOffset[weaponLevel], accuracyOffset[weaponLevel]);
  bullet->object->Turn({0, 0, spread});
  body->AddForce(Roll(spread) * aimVector * (minimumLaunchForce * launchForceMultiplier * speed),
                 ForceMode::VelocityChange);
}

Ref<SceneObject> GunWeaponManager::ShowMuzzleFlash(const Vec3& aimVector) {
  const Vec3 muzzle = muzzleTransform->Position();
  return StageController::instance()->CreateManagedPS(shotPSOnBulletCreationPrefab[weaponLevel],
                                                      {muzzle.x, muzzle.y, VNConst::WEAPON_FRONT_PS_Z},
                                                      PlaneTurn(aimVector));
}

void GunWeaponManager::FireBurstShots(const Vec3& aimVector, bool, int burstShots) {
  StartRoutine("DoFireBurstShots", DoFireBurstShots(aimVector, burstShots));
}

Routine GunWeaponManager::DoFireBurstShots(Vec3 aimVector, int burstShots) {
  for (int i = 0; i < burstShots && ammoLeft > 0; ++i) {
    co_await Seconds(timeBetweenBurstShots[weaponLevel]);
    if (object->Position() == VNConst::POS_OFF_SCREEN) break;  // the finger was lifted
    ShootOnce(aimVector);
  }
  ReloadIfEmpty();
  DoneFireBurstShots();
}

void GunWeaponManager::RotateLauncher(const Vec3& direction) {
  object->SetRotation(PlaneTurn(direction));
}

void GunWeaponManager::DoRecoil() {
  object->SetPosition(recoilOrigin);
  recoilStart = Clock::Time();
}

void GunWeaponManager::AnimateRecoil(const Vec3& direction) {
  recoilDir = Normalized(direction) * recoilDist[weaponLevel];
  recoilDir.z = 0;
  const float elapsed = Clock::Time() - recoilStart;
  object->SetPosition(OutAndBack(recoilOrigin, recoilOrigin + recoilDir, elapsed, recoilTime[weaponLevel]));
  if (elapsed > recoilTime[weaponLevel]) recoilStart = -1;
}

Ref<SceneObject> GunWeaponManager::PopBulletShell() {
  if (!bulletShellPrefab || !bulletShellPopTransform) return nullptr;
  Vec3 place = bulletShellPopTransform->Position();
  place.z = object->Position().z + (popBulletShellsInfrontOfGun ? -0.01f : 0.01f);
  Ref<SceneObject> shell = World::Copy(bulletShellPrefab, place, Roll(object->Angles().z));
  if (!shell) return nullptr;
  const float sideways = bulletShellPopForce * flipScale * Random::Range(0.9f, 1.1f);
  const float down = bulletShellPopForce * Random::Range(0.4f, 0.6f);
  ThrowShell(shell, {-sideways, -down, 0}, bulletShellPopTorque, bulletShellLifetime);
  return shell;
}

void GunWeaponManager::DoShellCover() {
  if (shellCover) shellCoverStart = Clock::Time();
}

void GunWeaponManager::AnimateShellCover() {
  const float elapsed = Clock::Time() - shellCoverStart;
  shellCover->SetLocalPosition(
      OutAndBack(shellCoverClosed.position, shellCoverOpen.position, elapsed, shellCoverTime));
  if (animateShellRotation) {
    shellCover->SetLocalAngles(
        OutAndBack(shellCoverClosed.angles, shellCoverOpen.angles, elapsed, shellCoverTime));
  }
}

void GunWeaponManager::EngageTrigger(bool selfDisengage) {
  if (!triggerGO) return;
  triggerGO->SetLocalPosition(triggerRest.position + Vec3(0, triggerSlide, 0));
  triggerGO->SetLocalAngles(triggerRest.angles + Vec3(0, 0, triggerRotate));
  if (selfDisengage) {
    StartRoutine("DisengageTriggerSoon", DisengageTriggerSoon(coolDownAutoFire[weaponLevel] / 3));
  }
}

Routine GunWeaponManager::DisengageTriggerSoon(float waitTime) {
  co_await Seconds(waitTime);
  DisengageTrigger();
}

void GunWeaponManager::DisengageTrigger() {
  if (!triggerGO) return;
  triggerGO->SetLocalPosition(triggerRest.position);
  triggerGO->SetLocalAngles(triggerRest.angles);
}

void GunWeaponManager::ReloadIfEmpty() {
  if (ammoLeft < 1 && ammoReloadTimer <= 0) ReloadWeapon();
}

void GunWeaponManager::ReloadWeapon() {
  ammoReloadTimer = reloadTime[weaponLevel];
  if (ammoClip) {
    StartRoutine("executeReloadAnimation", executeReloadAnimation());
  } else {
    CallLater(CALL(PlayReloadSound), reloadTime[weaponLevel] * 0.5f);
  }
  if (triggerIsAutoFire) DisengageTrigger();
}

void GunWeaponManager::PlayReloadSound() {
  AudioController::instance()->PlayWeaponSound(clipReloadSound, object->Position(), 1);
}

Routine GunWeaponManager::executeReloadAnimation() {
  const float duration = reloadTime[weaponLevel];
  const Vec3 clipPlace = ammoClip->LocalPosition();
  Ref<SceneObject> dropped = World::Copy(ammoClip, object);
  ammoClip->SetPosition(VNConst::POS_OFF_SCREEN);
  co_await Seconds(duration * 0.1f);
  if (dropped) {
    const Ref<Rigidbody> own = dropped->Get<Rigidbody>();
    const Ref<Rigidbody> body = own ? own : dropped->Add<Rigidbody>();
    body->isKinematic = false;
    Ref<CapsuleCollider> skin = dropped->Add<CapsuleCollider>();
    skin->surface = WeaponController::instance()->itemDropMaterial;
    body->AddLocalForce(Vec3(0, -clipEjectForce, 0), ForceMode::VelocityChange);
    dropped->SetParent(nullptr);
    dropped->Add<AutoDestroyObject>()->destroyTime = clipDestroyTime;
    WeaponController::instance()->RegisterWeapon(dropped);
  }
  AudioController::instance()->PlayWeaponSound(clipEjectSound, object->Position(), 1);
  co_await Seconds(duration * 0.5f);
  ammoClip->SetLocalPosition(clipPlace);
  PlayReloadSound();
}

void GunWeaponManager::OnFrame() {
  WeaponManager::OnFrame();
  if (ammoReloadTimer <= 0) return;
  ammoReloadTimer -= Clock::FrameTime();
  if (ammoReloadTimer <= 0) ammoLeft = ammoCount[weaponLevel];
}
