/*
 * Fires rounds from a clip and decides what the bullets do on arrival. PullTrigger guards the
 * cool-down and hands over to FireWeapon, which lets Shoot spend one round and then starts the
 * rest of a burst or looks whether to reload. At the end of its flight a bullet's DoAttack tries
 * the bosses first, and a miss may go on to the scenery behind.
 */
#include "weapons/guns/FPSGun.h"

#include "boss/BodyPart.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageController.h"
#include "weapons/creatures_specials/DroneWeaponScript.h"
#include "weapons/framework/BulletShell.h"
#include "weapons/framework/HomingWeapon.h"
#include "weapons/guns/FPSInteractionScript.h"

REGISTER_COMPONENT(FPSGunWeaponManager);
REGISTER_COMPONENT(FPSGunWeaponScript);

void FPSGunWeaponManager::PullTrigger(const Vec3& targetPosition, bool isAutoFire) {
  if (coolDownTimer > 0) return;
  StartCoolDown(isAutoFire);
  // FireWeapon here does not test coolDownTimer, unlike the one in FPSWeaponManager: the timer has
  // just been started, and such a test would refuse the shot.
  FireWeapon(targetPosition, isAutoFire);
}

void FPSGunWeaponManager::FireWeapon(const Vec3& targetPosition, bool isAutoFire) {
  if (ammoLeft > 0 && Shoot(targetPosition)) {
    StartCoolDown(isAutoFire);
    // A third of the way into the automatic cool-down, also after a single shot: 0.3 s gives 0.1
    // s.
    CallLater(CALL(PlayPumpSound), coolDownAutoFire[weaponLevel] / 3);
  }
  if (isBurstFire) {
    // The first shot of the burst is the one above, so a burst of 3 asks for 2 more.
    FireBurstShots(targetPosition, isAutoFire, shotsPerBurst[weaponLevel] - 1);
  } else {
    ReloadIfEmpty();
  }
}

bool FPSGunWeaponManager::Shoot(const Vec3& targetPosition) {
  // Read before FireWeaponAnimation, which can move the launcher and its muzzle.
  const Vec3 start = MuzzleOnStage();
  Ref<WeaponScript> bullet;
  for (int i = 0; i < bulletsPerShot; ++i) {
    // The scatter is drawn anew for each bullet. However many there are, they cost one round
    // together.
    bullet = MakeBullet(start, targetPosition + Vec3(Random::InCircle() * accuracyOffset[weaponLevel], 0));
  }
  if (!bullet) return false;
  PlayAtFinger(gunFireSound);
  --ammoLeft;
  FireWeaponAnimation();
  PopBulletShell();
  if (!isFriends) ShowMuzzleFlash();
  return true;
}

Ref<WeaponScript> FPSGunWeaponManager::MakeBullet(const Vec3& launchPosition, const Vec3& targetPosition) {
  Ref<WeaponScript> bullet = CreateWeapon(launchPosition, object->Rotation());
  // A bullet of another kind is still returned and counts as fired, but gets no flight from here.
  if (const auto flying = bullet.As<FPSWeaponScript>()) flying->LaunchWeapon(launchPosition, targetPosition);
  return bullet;
}

void FPSGunWeaponManager::ShowMuzzleFlash() {
  const Ref<SceneObject> flash = StageController::instance()->CreateManagedPS(
      shotPSOnBulletCreationPrefab[weaponLevel],
      AtDepth(muzzleTransform->Position(), VNConst::WEAPON_BACK_PS_Z), muzzleTransform->Rotation());
  if (flash && attachMuzzleFlashToMuzzle) flash->SetParent(muzzleTransform);
}

void FPSGunWeaponManager::FireBurstShots(const Vec3& targetPosition, bool, int burstShots) {
  // The target is copied, so later shots go where the finger was at the start, while Shoot reads
  // the muzzle afresh for each of them.
  StartRoutine("DoFireBurstShots", Burst(burstShots, [this, targetPosition] {
                 if (ammoLeft > 0)
                   Shoot(targetPosition);  // another burst may have taken the last one meanwhile
                 return true;
               }));
}

Ref<SceneObject> FPSGunWeaponManager::PopBulletShell() {
  const Ref<SceneObject> shell = isFriends ? nullptr : MakeBulletShell();  // nobody else sees his gun
  if (!shell) return nullptr;
  // The side on which the shell exit sits decides the throw. With x = -0.2 and a force of 10 the
  // shell gets -4 to -6 across and 9 to 11 upwards; an exit at exactly 0 throws to the right.
  const float side = bulletShellPopTransform->LocalPosition().x < 0 ? -1.0f : 1.0f;
  const Vec3 direction(side * Random::Range(0.4f, 0.6f), Random::Range(0.9f, 1.1f), 0);
  ThrowShell(shell, direction * bulletShellPopForce, bulletShellPopTorque, bulletShellLifetime);
  return shell;
}

void FPSGunWeaponManager::ReloadWeapon() {
  ammoReloadTimer = reloadTime[weaponLevel];
  CallLater(CALL(PlayReloadSound), ammoReloadTimer / 2);
}

void FPSGunWeaponManager::PlayPumpSound() {
  PlayAtFinger(pumpSound);
}

void FPSGunWeaponScript::DoAttack() {
  // Kept from before the strike, so that the wall hit or the blast happens where the bullet
  // arrived.
  const Vec3 place = object->Position();
  if (!StrikeBosses()) {
    if (attackStageBackground) StrikeBackground();
    CollideWall(nullptr, place);
  } else if (forceExplosionOnBoss) {
    Blast push = BlastAt(nullptr, place);
    // AttackBoss has already dealt with the hit; this blast is for the push.
    push.damagesBoss = false;
    DoExplosion(push);
  }
}

void FPSGunWeaponScript::StrikeOther(const Ref<Collider>& other) {
  // StrikeBosses calls this for whatever in reach is not a body part. It does not count as a hit
  // on a boss, so the bullet still goes on to the background and the wall.
  if (const auto drone = other->object->Get<DroneWeaponScript>()) drone->ShootDown();
  if (other->object->tag != "HomingChicken") return;
  other->object->Get<HomingWeaponScript>()->DoExplosion();
  ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objDuckHunt, 1);
}

void FPSGunWeaponScript::StrikeBackground() {
  constexpr float REACH = 100;
  const auto hit = Physics::Ray(object->Position(), {0, 0, 1}, REACH);
  // The ray gives one hit, so something else in front of the breakable thing shields it.
  if (!hit || hit->collider->object->tag != FPSInteractionScript::TAG) return;
  if (const auto thing = hit->collider->object->Get<FPSInteractionScript>()) {
    thing->AttackObject(damage[weaponLevel]);
  }
}
