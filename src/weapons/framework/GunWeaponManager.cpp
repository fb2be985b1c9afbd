/*
 * Turns touches into a gun that appears, aims, fires and disappears. A press places it with
 * ShowGun, a drag turns it and may fire automatically, and lifting the finger may fire once before
 * HideGun. A shot passes from Fire through FireGun and ShootOnce to MakeBullet and SendOff, and
 * bursts repeat ShootOnce. ShowGun must come first, because it sets aimedThrough for the aim and
 * recoilOrigin for the recoil.
 */
#include "weapons/framework/GunWeaponManager.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AutoDestroyObject.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/BulletShell.h"
#include "weapons/framework/OutAndBack.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(GunWeaponManager);

DEFINE_TEMPLATE_FIELDS(GunWeaponManager, GunWorks<WeaponManager>, weaponInFrontOfBoss, touchDistanceOffset,
                       accuracyOffset, clipEjectSound, ammoClip, clipEjectForce, clipDestroyTime, recoilDist,
                       recoilTime, triggerGO, triggerSlide, triggerRotate, triggerIsAutoFire)

void GunWeaponManager::SelectWeapon() {
  GunWorks::SelectWeapon();
  // The rest pose has to be taken before the first pull, as the trigger is moved relative to it.
  triggerRest = PoseOf(triggerGO);
}

void GunWeaponManager::TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) {
  switch (touchType) {
    case TouchType::Began:
      ShowGun(position);
      break;
    case TouchType::Moved: {
      const Vec3 aim = AimFrom(position);
      RotateLauncher(aim);
      if (recoilStart > 0) AnimateRecoil(-aim);
      if (shellCoverStart > 0) AnimateShellCover();
      // ShowGun loads autoFireTimer with the initial delay, so a short tap doesn't fire
      // automatically.
      if (canAutoFire && autoFireTimer <= 0) Fire(position, true);
      break;
    }
    case TouchType::Ended:
      // Fires before HideGun, which takes the muzzle off the screen.
      if (canSingleFire) Fire(position, false);
      HideGun();
      break;
  }
}

// Without a boss the direction stays zero and the gun appears right at the finger, keeping its
// last mirroring.
void GunWeaponManager::ShowGun(const Vec3& finger) {
  const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(finger);
  Vec3 direction(0);
  if (boss) {
    direction = Normalized(boss->head->object->Position() - Flat(finger));
    direction.z = 0;
  }
  const float depth = weaponInFrontOfBoss ? VNConst::WEAPON_FRONT_Z : VNConst::WEAPON_Z;
  aimedThrough = AtDepth(finger, depth) + direction * touchDistanceOffset;
  object->SetPosition(aimedThrough);
  // The turn comes before HoldBack, which measures where the muzzle ends up.
  RotateLauncher(direction);
  if (boss) {
    HoldBack(finger, direction);
    flipScale = boss->head->object->Position().x > object->Position().x ? 1.0f : -1.0f;
    Vec3 scale = object->LocalScale();
    // The absolute value keeps repeated presses from flipping the gun back and forth.
    scale.x = std::abs(scale.x) * flipScale;
    object->SetLocalScale(scale);
  }
  autoFireTimer = coolDownInitialAutoFire;
  // Taken after HoldBack, so recoil returns to the place where the gun really stands.
  recoilOrigin = object->Position();
}

// Close beside him its muzzle would be behind him.
void GunWeaponManager::HoldBack(const Vec3& finger, const Vec3& direction) {
  constexpr float WIDTH = 0.15f, GAP = 0.1f;
  // Sweeps from the finger to a little past the muzzle. With a reach of 1.5 and a hit at 1.1 the
  // gun moves back 0.4, which leaves the muzzle 0.1 short of the hit.
  const float reach = glm::dot(muzzleTransform->Position() - finger, direction) + GAP;
  const auto near = Physics::SweepSphere(Flat(finger), WIDTH, direction, reach, Layers::Mask("Boss"));
  if (!near.empty()) object->Move(direction * (near.front().distance - reach));
}

Vec3 GunWeaponManager::AimFrom(const Vec3& finger) const {
  // The aim runs from the finger through the fixed place. With that place at (1, 0), a finger at
  // (0, 0) aims right, and one dragged down to (0, -1) aims up and right at 45 degrees.
  return Flat(aimedThrough - finger);
}

void GunWeaponManager::HideGun() {
  // This position is also the sign by which a running burst knows to stop.
  object->SetPosition(VNConst::POS_OFF_SCREEN);
  shellCoverStart = recoilStart = -1;
  if (shellCover) shellCover->SetLocalPosition(shellCoverShut.position);  // it may have been on its way
}

void GunWeaponManager::Fire(const Vec3& finger, bool isAutoFire) {
  if (coolDownTimer > 0) return;
  StartCoolDown(isAutoFire);
  FireGun(Normalized(AimFrom(finger)), isAutoFire);
}

Ref<WeaponScript> GunWeaponManager::FireGun(const Vec3& aimVector, bool isAutoFire) {
  Ref<WeaponScript> bullet = ShootOnce(aimVector);
  // The trigger moves only if a bullet really left. Unless it stays pulled for automatic fire, it
  // releases itself.
  if (bullet) EngageTrigger(!triggerIsAutoFire);
  if (isBurstFire) {
    // The first shot has just been fired, so a burst of three has two to go.
    FireBurstShots(aimVector, isAutoFire, shotsPerBurst[weaponLevel] - 1);
  } else {
    ReloadIfEmpty();
  }
  return bullet;
}

// Returns null when the clip is empty or no bullet could be made, and then spends no ammunition.
// Flash and shell come before DoRecoil, which moves the gun.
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
  Ref<WeaponScript> bullet =
      CreateWeapon(AtDepth(muzzleTransform->Position(), VNConst::WEAPON_Z), object->Rotation());
  if (bullet) SendOff(bullet, aimVector, speed);
  return bullet;
}

void GunWeaponManager::SendOff(const Ref<WeaponScript>& bullet, const Vec3& aimVector, float speed) {
  const Ref<Rigidbody> body = bullet->object->Get<Rigidbody>();
  if (!body) return;
  // One random angle serves both the turn and the push, so the bullet points the way it flies. An
  // offset of 3 gives anything from 3 degrees to one side to 3 to the other.
  const float spread = Random::Range(-accuracyOffset[weaponLevel], accuracyOffset[weaponLevel]);
  bullet->object->Turn({0, 0, spread});
  body->AddForce(Roll(spread) * aimVector * (minimumLaunchForce * launchForceMultiplier * speed),
                 ForceMode::VelocityChange);
}

Ref<SceneObject> GunWeaponManager::ShowMuzzleFlash(const Vec3& aimVector) {
  return StageController::instance()->CreateManagedPS(
      shotPSOnBulletCreationPrefab[weaponLevel],
      AtDepth(muzzleTransform->Position(), VNConst::WEAPON_FRONT_PS_Z), PlaneTurn(aimVector));
}

void GunWeaponManager::FireBurstShots(const Vec3& aimVector, bool, int burstShots) {
  // The aim is copied, so later shots keep the direction of the first even if the gun is turned
  // meanwhile.
  StartRoutine("DoFireBurstShots", Burst(burstShots, [this, aimVector] {
                 if (object->Position() == VNConst::POS_OFF_SCREEN) return false;  // the finger was lifted
                 ShootOnce(aimVector);
                 return true;
               }));
}

void GunWeaponManager::RotateLauncher(const Vec3& direction) {
  object->SetRotation(PlaneTurn(direction));
}

void GunWeaponManager::DoRecoil() {
  // Back to the rest position first, so that quick shots don't push the gun ever further away.
  object->SetPosition(recoilOrigin);
  recoilStart = Clock::Time();
}

void GunWeaponManager::AnimateRecoil(const Vec3& direction) {
  const Vec3 kick = Flat(Normalized(direction)) * recoilDist[weaponLevel];
  const float elapsed = Clock::Time() - recoilStart;
  object->SetPosition(OutAndBack(recoilOrigin, recoilOrigin + kick, elapsed, recoilTime[weaponLevel]));
  if (elapsed > recoilTime[weaponLevel]) recoilStart = -1;
}

Ref<SceneObject> GunWeaponManager::PopBulletShell() {
  const Ref<SceneObject> shell = MakeBulletShell();
  if (!shell) return nullptr;
  // The shell flies to the side away from the boss. With a pop force of 2 it gets 1.8 to 2.2
  // sideways and 0.8 to 1.2 downwards.
  const float sideways = bulletShellPopForce * flipScale * Random::Range(0.9f, 1.1f);
  const float down = bulletShellPopForce * Random::Range(0.4f, 0.6f);
  ThrowShell(shell, {-sideways, -down, 0}, bulletShellPopTorque, bulletShellLifetime);
  return shell;
}

void GunWeaponManager::EngageTrigger(bool selfDisengage) {
  if (!triggerGO) return;
  // Counted from the rest pose, so pulling an already pulled trigger doesn't move it further.
  triggerGO->SetLocalPosition(triggerRest.position + Vec3(0, triggerSlide, 0));
  triggerGO->SetLocalAngles(triggerRest.angles + Vec3(0, 0, triggerRotate));
  if (selfDisengage) {
    // Let go after a third of the cooldown, 0.1 seconds for 0.3, so it is back before the next
    // automatic shot.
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

void GunWeaponManager::ReloadWeapon() {
  ammoReloadTimer = reloadTime[weaponLevel];
  if (ammoClip) {
    StartRoutine("executeReloadAnimation", executeReloadAnimation());
  } else {
    // Without a clip to animate, the sound alone marks the middle of the reload.
    CallLater(CALL(PlayReloadSound), reloadTime[weaponLevel] * 0.5f);
  }
  if (triggerIsAutoFire) DisengageTrigger();
}

// For a reload of 2 seconds the copy falls at 0.2, and the clip returns with the sound at 1.2. The
// real clip is only hidden and put back, so the gun never loses it.
Routine GunWeaponManager::executeReloadAnimation() {
  const float duration = reloadTime[weaponLevel];
  const Vec3 clipPlace = ammoClip->LocalPosition();
  // Copied before the original is hidden, so the copy starts in the clip's place.
  Ref<SceneObject> dropped = World::Copy(ammoClip, ammoClip->Parent());
  ammoClip->SetPosition(VNConst::POS_OFF_SCREEN);
  co_await Seconds(duration * 0.1f);
  // The copy may be gone after the wait.
  if (dropped) {
    const Ref<Rigidbody> own = dropped->Get<Rigidbody>();
    const Ref<Rigidbody> body = own ? own : dropped->Add<Rigidbody>();
    body->isKinematic = false;
    Ref<CapsuleCollider> skin = dropped->Add<CapsuleCollider>();
    skin->surface = WeaponController::instance()->itemDropMaterial;
    body->AddLocalForce(Vec3(0, -clipEjectForce, 0), ForceMode::VelocityChange);
    // Cut loose from the gun, so it falls freely instead of following the finger.
    dropped->SetParent(nullptr);
    dropped->Add<AutoDestroyObject>()->destroyTime = clipDestroyTime;
    WeaponController::instance()->RegisterWeapon(dropped);
  }
  PlayAtFinger(clipEjectSound);
  co_await Seconds(duration * 0.5f);
  ammoClip->SetLocalPosition(clipPlace);
  PlayReloadSound();
}
