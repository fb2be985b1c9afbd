/*
 * Flies a saucer in from above, sweeps it from side to side on a sine wave, and opens one of two
 * beams at random intervals until it leaves. Patrol, attacks and departure run as parallel
 * routines that share hoverHeight and destroying. One trigger collider serves both beams, and the
 * flag that OpenBeam sets tells OnTriggerEnter which one is meant. What the tractor beam catches
 * gets a routine of its own that moves it through Pull, and LetBossGo undoes what the capture
 * changed on the boss.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/HomingWeapon.h"

// A saucer that patrols above the stage, and burns the boss with its laser or beams him up and shocks him. It
// eats flu viruses, and they do not agree with it.
class UFOWeaponScript : public WeaponScript {
 public:
  float hoverHeight = 3.5f;
  float horizontalBound = 7;
  float sineVariance = 1, sineSpeed = 1.35f;
  float horizontalSpeed = 2;
  float laserCoolDown = 0.25f;
  std::vector<Ref<ParticleSystem>> laserLoopPS;
  Ref<ParticleSystem> laserShot;
  std::shared_ptr<SoundClip> laserShotSound;
  std::vector<Ref<ParticleSystem>> tractorLoopPS;
  Ref<SceneObject> tractorBossHeadPosition;  // where it holds what it has caught
  std::shared_ptr<SoundClip> zapSound;
  Ref<ParticleSystem> pukePS;
  std::shared_ptr<SoundClip> pukeSound;
  TEMPLATE_FIELDS(WeaponScript, hoverHeight, horizontalBound, sineVariance, sineSpeed, horizontalSpeed,
                  laserCoolDown, laserLoopPS, laserShot, laserShotSound, tractorLoopPS,
                  tractorBossHeadPosition, zapSound, pukePS, pukeSound)

  void OnFirstFrame() override {
    const Vec3 place = object->Position();
    hoverHeight = std::min(hoverHeight, StageScript::VisibleTop() - 1.5f);
    object->SetPosition({place.x, 2 * hoverHeight, place.z});
    // The way out starts ten seconds before autoDestroyTime, and MoveOut needs six of them: with
    // 60 it sets off at 50.
    autoDestroyTimer = autoDestroyTime - 10;
    StartRoutine("MoveIn", MoveIn());
    StartRoutine("WaitAndAttack", WaitAndAttack());
    // The collider stays off until OpenBeam has wound up, so touching the saucer between attacks
    // does nothing.
    collider->SetEnabled(false);
  }
  void OnFrame() override {
    // Once destroying is set the countdown stops, so MoveOut is started a single time.
    if (destroying) return;
    autoDestroyTimer -= Clock::FrameTime();
    if (autoDestroyTimer <= 0) {
      destroying = true;
      StartRoutine("MoveOut", MoveOut());
    }
    laserCoolDownTimer -= Clock::FrameTime();
  }
  void OnTriggerEnter(Collider& other) override {
    const bool isBoss = other.object->tag == VNConst::TAG_BODY_PART;
    if (doingLaserAttack) {
      // A part that enters during the cooldown is ignored; with 0.25 that allows about four shots
      // a second.
      if (isBoss && laserCoolDownTimer <= 0) FireLaser(other.object->Get<BodyPart>());
    } else if (doingTractorAttack) {
      if (isBoss && !capturedBoss) {
        // Set before the routine starts, so the boss's other body parts entering the beam don't
        // begin a second capture.
        capturedBoss = other.object->Get<BodyPart>()->bossScript;
        StartRoutine("DoBossTractorAttack", DoBossTractorAttack(capturedBoss->head));
      } else if (other.object->tag == "Flu" && !eatingFlu) {
        // Without its collider and homing script the virus neither touches anything nor steers
        // against Pull.
        other.object->Get<Collider>()->SetEnabled(false);
        other.object->Get<HomingWeaponScript>()->SetEnabled(false);
        StartRoutine("EatFlu", EatFlu(other.object));
      }
    }
  }
  void DestroyWeapon() override {
    // A boss still in the beam must get back his dragging and physics before the saucer is gone.
    LetBossGo();
    WeaponScript::DestroyWeapon();
  }

 private:
  static constexpr float TRACTOR_STEP = 0.5f;

  // Drops from twice the hover height within a second. The patrol then starts at phase PI, where
  // the sine is zero and falling, so the height doesn't jump; it heads for the farther side first.
  Routine MoveIn() {
    const Vec3 start = object->Position(), end(start.x, hoverHeight, start.z);
    co_await OverTime(1, [=, this](float done) { object->SetPosition(Lerp(start, end, done)); });
    StartRoutine("MoveSideways", MoveSideways(PI, end.x > 0));
  }
  Routine MoveSideways(float phase, bool moveLeft) {
    while (true) {
      const Vec3 place = object->Position();
      // The frame that reaches the bound only turns the saucer round. With a bound of 7 and a
      // speed of 2 a crossing takes about seven seconds.
      if (moveLeft ? place.x <= -horizontalBound : place.x >= horizontalBound) {
        moveLeft = !moveLeft;
      } else {
        phase += sineSpeed * Clock::FrameTime();
        const float way = horizontalSpeed * Clock::FrameTime();
        object->SetPosition(
            {place.x + (moveLeft ? -way : way), hoverHeight + std::sin(phase) * sineVariance, place.z});
      }
      co_await NextFrame();
    }
  }
  // Its height grows upon itself, so that it is off in the end like a shot; the patrol goes on below it.
  Routine MoveOut() {
    // Each step feeds the last height back in. From 3.5, at a quarter of the time, it tends
    // towards 3.5 + 0.5 * 7 = 7; past the half the factor exceeds 1 and the height runs away.
    co_await OverTime(
        6, [this, start = hoverHeight](float done) { hoverHeight = start + 2 * done * hoverHeight; });
    DestroyWeapon();
  }

  // Beams never overlap, because each is awaited before the next pause. The pause of at least five
  // seconds also outlasts a hold on the boss of 2.5 seconds, so a late catch can't close the
  // following beam. At level 0 there is only the laser.
  Routine WaitAndAttack() {
    while (true) {
      co_await Seconds(Random::Range(5.0f, 10.0f));
      if (destroying) co_return;
      if (weaponLevel > 0 && Random::Chance(0.5)) {
        co_await OpenBeam(tractorLoopPS, 1.8f, 7.5f, &UFOWeaponScript::doingTractorAttack);
      } else {
        co_await OpenBeam(laserLoopPS, 1, 12.5f, &UFOWeaponScript::doingLaserAttack);
      }
    }
  }
  // The particles play through the windUp as a warning, and only then does the beam catch
  // anything. isOpen points to the flag of the attack, so both beams share this routine.
  Routine OpenBeam(std::vector<Ref<ParticleSystem>> beam, float windUp, float length,
                   bool UFOWeaponScript::*isOpen) {
    for (const auto& glow : beam) glow->Play();
    co_await Seconds(windUp);
    collider->SetEnabled(true);
    this->*isOpen = true;
    co_await Seconds(length);
    CloseBeam(beam, isOpen);
  }
  // May run twice for one tractor beam, at the end of the hold and again when the beam's time is
  // up; the second call changes nothing.
  void CloseBeam(const std::vector<Ref<ParticleSystem>>& beam, bool UFOWeaponScript::*isOpen) {
    collider->SetEnabled(false);
    this->*isOpen = false;
    for (const auto& glow : beam) glow->Stop();
  }

  void FireLaser(Ref<BodyPart> bodyPart) {
    AttackBoss(bodyPart, bodyPart->object->Position());
    AudioController::instance()->PlaySound(laserShotSound, object->Position(), 1);
    laserShot->Emit(Random::Range(5, 8));
    laserCoolDownTimer = laserCoolDown;
  }

  // Drags him for half a second, then holds him for four more half seconds and shocks him after
  // the first and third: at about 1.0 and 2.0 seconds, with release at 2.5. When Holds fails, the
  // remaining pulls return at once and the routine runs straight on to the release.
  Routine DoBossTractorAttack(Ref<BodyPart> bossHead) {
    capturedBoss->DisableDragging();
    bossHead->ToggleRigidBodyKinematic(true);
    const Ref<SceneObject> caught = bossHead->object;  // the player may send for a new boss meanwhile
    const Vec3 start = caught->Position();
    Vec3 marker = tractorBossHeadPosition->Position();
    // The marker takes the head's depth, so the pull doesn't move him towards or away from the
    // camera.
    marker.z = start.z;
    tractorBossHeadPosition->SetPosition(marker);
    co_await Pull(caught, start);
    for (const bool zaps : {true, false, true, false}) {
      co_await Pull(caught, std::nullopt);
      if (zaps && Holds(caught)) Zap(bossHead);
    }
    CloseBeam(tractorLoopPS, &UFOWeaponScript::doingTractorAttack);
    LetBossGo();
  }
  void LetBossGo() {
    // Emptying capturedBoss first makes a second call harmless, as when the saucer is destroyed
    // after the hold has ended.
    const Ref<BossScript> boss = std::exchange(capturedBoss, nullptr);
    if (!boss) return;
    boss->EnableDragging();
    boss->head->ToggleRigidBodyKinematic(false);
  }
  // A boss who is knocked out would come apart.
  bool Holds(const Ref<SceneObject>& caught) const {
    // capturedBoss is read only for something with a BodyPart, so a virus without one can be
    // pulled while no boss is held.
    return !destroying && caught && !(caught->Get<BodyPart>() && capturedBoss->IsDead());
  }
  // For half a second: from the start to the marker below the saucer, or held there.
  Routine Pull(Ref<SceneObject> caught, std::optional<Vec3> start) {
    for (float elapsed = 0; elapsed < TRACTOR_STEP && Holds(caught); elapsed += Clock::FrameTime()) {
      // Read anew each frame, because the saucer keeps patrolling during the pull. After 0.25
      // seconds the caught object is half way to wherever the marker is by then.
      const Vec3 marker = tractorBossHeadPosition->Position();
      caught->SetPosition(start ? Lerp(*start, marker, elapsed / TRACTOR_STEP) : marker);
      co_await NextFrame();
    }
  }
  void Zap(Ref<BodyPart> bossHead) {
    AudioController::instance()->PlaySound(zapSound, nullptr, 1);
    bossHead->bossScript->AttackBoss(damage[weaponLevel], coinsPerHit[weaponLevel], woundID, weaponID,
                                     bossHead, BossActionStateID::Electrocute);
  }
  Routine EatFlu(Ref<SceneObject> fluGO) {
    // Stays set through the pull and two seconds of sickness, so viruses that enter in that time
    // are left alone.
    eatingFlu = true;
    co_await Pull(fluGO, fluGO->Position());
    // The virus may have vanished during the pull.
    if (fluGO) World::Destroy(fluGO);
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objWarOfTheWorlds, 1);
    pukePS->Play();
    AudioController::instance()->PlaySound(pukeSound, object, 1);
    co_await Seconds(2);
    eatingFlu = false;
  }

  float autoDestroyTimer = 0;
  float laserCoolDownTimer = 0;
  bool destroying = false;                                    // flies off
  bool doingLaserAttack = false, doingTractorAttack = false;  // the beam is open
  Ref<BossScript> capturedBoss;
  bool eatingFlu = false;
};
REGISTER_COMPONENT(UFOWeaponScript);
