/*
 * Runs the saws on one number, the seconds between two pictures of the blade. A routine shortens
 * it while the attack lasts, and contact with the boss takes the same number as the pause between
 * hits, so a faster blade also cuts more often. The base handles the sounds, the timing and the
 * contacts; the two saws below it supply the pictures and add to AttackBoss what a hit does
 * besides. The second one also fires grenades from its frame update while the boss's head is too
 * far off.
 */
#include "weapons/melee_thrown_explosive/Chainsaw.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"

void Chainsaw::StartAttack() {
  currentBladeSpeed = startBladeSpeed;
  // Restarted, not just started, so that two loops never turn the same blade.
  RestartRoutine("SwitchBlade", SwitchBlade());
  startSound = AudioController::instance()->PlayWeaponSound(SoundEnum::ChainsawStart, 1);
  CallLater(CALL(StartIdleLoop), 0.5f);
}

void Chainsaw::StartIdleLoop() {
  // The source is made once and kept. Later attacks only turn its volume up again.
  if (!idleLoop) idleLoop = AudioController::instance()->PlaySound(SoundEnum::ChainsawIdle, object, 1);
  idleLoop->loop = true;
  idleLoop->volume = 1;
}

void Chainsaw::StopAttack() {
  if (startSound) startSound->Stop();
  StopRoutine("SwitchBlade");
  // Without this, an attack shorter than half a second would leave the call pending, and the idle
  // sound would come on after the saw had stopped.
  CancelCalls("StartIdleLoop");
  if (idleLoop) idleLoop->volume = 0;  // it goes on unheard until the next time
}

void Chainsaw::DestroyWeapon() {
  StopAttack();
  HeldWeaponScript::DestroyWeapon();
}

Routine Chainsaw::SwitchBlade() {
  for (;;) {
    ShowNextBlade();
    // The value is a time, so smaller means faster, and the end value is the lower limit. At level
    // 0 the waits are 0.3, 0.2, 0.1 and then 0.02 seconds; at level 1 they are 0.2 and then 0.02.
    currentBladeSpeed = std::max(currentBladeSpeed - bladeAcc[weaponLevel], endBladeSpeed[weaponLevel]);
    co_await Seconds(currentBladeSpeed);
  }
}

void Chainsaw::OnFrame() {
  if (hitCoolDown > 0) hitCoolDown -= Clock::FrameTime();
}

void Chainsaw::OnContactStay(const Contact& contact) {
  if (hitCoolDown > 0 || contact.points.empty() || !IsHardHitOnBoss(contact)) return;
  // Set before the attack and whatever its result, so a blow that is refused uses up the pause as
  // well.
  hitCoolDown = currentBladeSpeed;
  AttackBoss(contact.OtherObject()->Get<BodyPart>(), contact.points.front().position);
}

// Upgraded, it takes a head off now and then.
class ChainsawWeaponScript : public Chainsaw {
 public:
  Ref<Sprite> blade;
  TEMPLATE_FIELDS(Chainsaw, blade)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!Chainsaw::AttackBoss(bodyPart, position)) return false;
    KnockAway(bodyPart, Random::Range(1.0f, 3.0f));
    // Needs the second level and a hit on the head that counted; then one hit in a hundred does
    // it.
    if (const auto head = bodyPart.As<BodyPartHead>(); head && weaponLevel == 1 && Random::Chance(0.01)) {
      head->CutOffHead(Random::Chance(0.5), 5);
    }
    return true;
  }

 protected:
  void ShowNextBlade() override {
    blade->SetSprite(blade1 ? "ChainsawBlade2" : "ChainsawBlade1");
    blade1 = !blade1;
  }

 private:
  bool blade1 = true;
};
REGISTER_COMPONENT(ChainsawWeaponScript);

// Sends grenades ahead until it is near enough to saw.
class ChainsawGrenadeLauncherWeaponScript : public Chainsaw {
 public:
  std::vector<Ref<SceneObject>> blades;  // shown in turn
  Ref<SceneObject> spinny;               // turns on after each shot
  std::shared_ptr<SoundClip> spinnySound;
  Ref<SceneObject> grenadeWeaponPrefab;
  Ref<SceneObject> muzzlePosition;
  float distanceFromBossToLaunch = 1;
  float launchForce = 10;
  Ref<SceneObject> shotPSOnBulletCreationPrefab;
  PerLevel<float> shotCoolDown{0.4f, 0.3f};
  Ref<SceneObject> bloodPosition;
  Prefabs bloodSprayPrefabs;
  TEMPLATE_FIELDS(Chainsaw, blades, spinny, spinnySound, grenadeWeaponPrefab, muzzlePosition,
                  distanceFromBossToLaunch, launchForce, shotPSOnBulletCreationPrefab, shotCoolDown,
                  bloodPosition, bloodSprayPrefabs)

  void OnFrame() override {
    // The base counts down the pause between hits, so sawing depends on this call.
    Chainsaw::OnFrame();
    coolDownTimer -= Clock::FrameTime();
    if (!isAttacking || !boss || coolDownTimer >= 0) return;
    const Vec3 way = boss->head->object->Position() - muzzlePosition->Position();
    // Depth is left out of the distance. Nearer than this no grenade is sent, and the blade has to
    // do the work by contact.
    if (glm::length(Vec2(way)) > distanceFromBossToLaunch) Shoot();
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!Chainsaw::AttackBoss(bodyPart, position)) return false;
    KnockAway(bodyPart, Random::Range(5.0f, 15.0f));
    if (const auto spray = OneOf(bloodSprayPrefabs)) {
      // The spray gets the blood position as its parent, so it goes along with the saw.
      World::Copy(spray, bloodPosition->Position(), bloodPosition->Rotation(), bloodPosition);
    }
    return true;
  }

 protected:
  void ShowNextBlade() override {
    blades[shownBlade]->SetActive(false);
    // Wraps round to the first: with three blades the order is 0, 1, 2, 0. The list must not be
    // empty.
    shownBlade = (shownBlade + 1) % blades.size();
    blades[shownBlade]->SetActive(true);
  }

 private:
  void Shoot() {
    const Vec3 muzzle = muzzlePosition->Position();
    const Quat aim = muzzlePosition->Rotation();
    const Ref<SceneObject> grenade =
        World::Copy(grenadeWeaponPrefab, AtDepth(muzzle, VNConst::WEAPON_FRONT_Z), aim);
    LetLoose(grenade, weaponLevel);
    grenade->Get<Rigidbody>()->AddForce(aim * Vec3(0, launchForce, 0), ForceMode::VelocityChange);
    // Restarts the wait for the next shot, which OnFrame counts down past zero.
    coolDownTimer = shotCoolDown[weaponLevel];
    StartRoutine("DoSpinny", DoSpinny(coolDownTimer));
    const auto flash = StageController::instance()->CreateManagedPS(
        shotPSOnBulletCreationPrefab, AtDepth(muzzle, VNConst::WEAPON_FRONT_PS_Z), aim);
    if (flash) flash->SetParent(muzzlePosition);
  }
  Routine DoSpinny(float totesTime) {
    // The parts of the cool-down are chosen to fit into it: of 0.4 seconds, 0.1 pass before the
    // turn and about 0.13 during it, so the spinner rests again before the next shot.
    co_await Seconds(totesTime / 4);
    AudioController::instance()->PlaySound(spinnySound, object, 1);
    Tween::TurnBy(spinny, {0, 0, 60}, {.duration = totesTime / 3});
  }

  size_t shownBlade = 0;
  float coolDownTimer = 0.25f;
};
REGISTER_COMPONENT(ChainsawGrenadeLauncherWeaponScript);
