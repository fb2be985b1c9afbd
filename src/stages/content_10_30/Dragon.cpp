// The dragon behind the castle: his head breathes fire, his tail slaps, his body moves with them.
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// The idle clip is queued behind the attack, on the same track 0, so it takes over when the attack
// has played through.
void PlayThenIdle(const Ref<LWFSprite>& lwf, const std::string& clip, const std::string& idle) {
  lwf->PlayAnimation(clip, LWFAnimationClipType::PlayOnce, 0);
  lwf->QueueAnimation(idle, LWFAnimationClipType::Loop, 0);
}

// Has no timing of its own. The head calls Attack when it breathes, which keeps the two clips
// together.
class DragonBodyScript : public Component {
 public:
  Ref<LWFSprite> lwf;
  TEMPLATE_FIELDS(Component, lwf)

  void OnFirstFrame() override { lwf->PlayAnimation("Idle_Body", LWFAnimationClipType::Loop, 0); }
  void Attack() { PlayThenIdle(lwf, "AttackHead_Body", "Idle_Body"); }
};
REGISTER_COMPONENT(DragonBodyScript);

// Flies on through whatever is not the boss, and is used up by the first part of him it meets.
class DragonBulletScript : public Component {
 public:
  float damage = 1;
  TEMPLATE_FIELDS(Component, damage)

  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    if (!part) return;
    part->bossScript->AttackBoss(damage, 1, WoundID::Burn, WeaponID::None, part, BossActionStateID::Ouch);
    World::Destroy(object);
  }
};
REGISTER_COMPONENT(DragonBulletScript);

// Waits at the side, and on a repeated call slides in, breathes fire with a row of bullets, and
// slides out again. The flames are only for show; the damage comes from the bullets.
class DragonHeadScript : public StageFeatureScript {
 public:
  Ref<LWFSprite> lwf;
  Ref<DragonBodyScript> bodyScript;
  Ref<ParticleSystem> firePS, innerFirePS;
  bool sleepBeforeBreath = false, sleepAfterBreath = false;
  float timeAway = 25, timeSleeping = 3;
  Ref<SceneObject> fireBulletPrefab;
  TEMPLATE_FIELDS(StageFeatureScript, lwf, bodyScript, firePS, innerFirePS, sleepBeforeBreath,
                  sleepAfterBreath, timeAway, timeSleeping, fireBulletPrefab)

  void OnFirstFrame() override {
    SetFire(false);
    lwf->PlayAnimation("Idle_Head", LWFAnimationClipType::Loop, 0);
    StartBreaths(timeAway);
  }
  void ShowOff() override {
    // The old repetition has to go first, or two would run side by side and he would breathe twice
    // as often.
    CancelCalls("StartBreathFire");
    StartBreaths(0);
  }

 private:
  static constexpr float HIDDEN_X = 7, PUSH = 15;
  static constexpr int BULLETS = 10;

  void SetFire(bool burning) { firePS->emits = innerFirePS->emits = burning; }
  void StartBreaths(float delay) {
    // The two flags count as 0 or 1. With 3 seconds of sleep, both set give 6, and the interval
    // grows from 25 to 31, so sleeping does not eat into the time away.
    const float asleep = timeSleeping * static_cast<float>(sleepBeforeBreath + sleepAfterBreath);
    CallRepeatedly(CALL(StartBreathFire), delay, timeAway + asleep);
  }
  void StartBreathFire() { StartRoutine("StartBreathFireEnum", StartBreathFireEnum()); }
  Routine StartBreathFireEnum() {
    if (sleepBeforeBreath) co_await Seconds(timeSleeping);
    Tween::MoveTo(object, Vec3(0), {.duration = sleepBeforeBreath ? 1 : 0.5f});
    PlayThenIdle(lwf, "AttackHead_Head", "Idle_Head");
    bodyScript->Attack();
    // Gives the head time to arrive and to open up before fire and sound begin.
    co_await Seconds(1.2f);
    AudioController::instance()->PlaySound(SoundEnum::DragonGrowl, 1);
    AudioController::instance()->PlaySound(SoundEnum::soundStage12Feature1, 1);
    SetFire(true);
    // Ten bullets, 0.1 seconds apart, so the fire burns for about one second.
    for (int bullet = 0; bullet < BULLETS; ++bullet) {
      const auto mouth = firePS->object;
      // The bullet takes the mouth's rotation and is pushed along its own y axis, so it follows
      // wherever the head points at that moment.
      World::Copy(fireBulletPrefab, mouth->Position(), mouth->Rotation())
          ->Get<Rigidbody>()
          ->AddLocalForce({0, PUSH, 0}, ForceMode::Impulse);
      co_await Seconds(0.1f);
    }
    SetFire(false);
    if (sleepAfterBreath) co_await Seconds(timeSleeping);
    Tween::MoveTo(object, {HIDDEN_X, 0, 0}, {.duration = sleepAfterBreath ? 1 : 0.5f});
  }
};
REGISTER_COMPONENT(DragonHeadScript);

// StartTailAttack brings the tail in for a series of slaps and takes it out again. Touching it
// does harm only during the half second in which BeDangerous holds canHit.
class DragonTailScript : public StageFeatureScript {
 public:
  Ref<LWFSprite> lwf;
  float minTimeBetween = 20, maxTimeBetween = 40;
  int numOfAttacks = 2;  // after the first
  float timeBetweenAttacks = 1.5f;
  TEMPLATE_FIELDS(StageFeatureScript, lwf, minTimeBetween, maxTimeBetween, numOfAttacks, timeBetweenAttacks)

  void OnFirstFrame() override {
    lwf->PlayAnimation("Idle_Tail", LWFAnimationClipType::Loop, 0);
    StartRoutine("StartTailAttack", StartTailAttack(false));
  }
  // Restarting drops the current wait or series, so that there is one loop at a time.
  void ShowOff() override { RestartRoutine("StartTailAttack", StartTailAttack(true)); }
  void OnTriggerEnter(Collider& other) override { Slap(other); }
  // The boss may already stand in the trigger when the tail becomes dangerous, and then no new
  // enter would come.
  void OnTriggerStay(Collider& other) override { Slap(other); }

 private:
  static constexpr float HIDDEN_X = -4;

  Routine StartTailAttack(bool atOnce) {
    // Only the first round can skip the wait. From the second on atOnce is false.
    for (;; atOnce = false) {
      if (!atOnce) co_await Seconds(Random::Range(minTimeBetween, maxTimeBetween));
      PlayThenIdle(lwf, "AttackTail_Tail", "Idle_Tail");
      Tween::MoveTo(object, Vec3(0), {.duration = 0.5f});
      co_await Seconds(0.5f);
      AudioController::instance()->PlaySound(SoundEnum::soundBigImpact, 1);
      co_await BeDangerous();
      AudioController::instance()->PlaySound(SoundEnum::soundBigImpact, 1);
      // With numOfAttacks at 2 there are three slaps in all.
      for (int attack = 0; attack < numOfAttacks; ++attack) {
        // At 1.5 this rests 0.75 seconds. Then the clip gets 0.5 seconds to swing before the tail
        // can hit.
        co_await Seconds(timeBetweenAttacks - 0.75f);
        PlayThenIdle(lwf, "AttackTail_Tail", "Idle_Tail");
        co_await Seconds(0.5f);
        co_await BeDangerous();
      }
      co_await Seconds(1);
      Tween::MoveTo(object, {HIDDEN_X, 0, 0}, {.duration = 0.5f});
    }
  }
  Routine BeDangerous() {
    canHit = true;
    co_await Seconds(0.5f);
    canHit = false;
  }
  void Slap(Collider& other) {
    const auto part = canHit ? StageHit::PartOf(other) : nullptr;
    if (!part) return;
    // One hit for each slap: the other parts, and the stay calls that follow, find canHit already
    // off.
    canHit = false;
    part->bossScript->AttackBoss(10, 3, WoundID::Cut, WeaponID::None, part, 3, BossActionStateID::Ouch);
    // Towards the middle, or he would soon be out of its reach for good.
    const float inwards = std::copysign(1200.0f, -part->object->Position().x);
    // A part at x = 2 is pushed by -1200, one at x = -2 by 1200, and both are thrown upwards as
    // well.
    part->AddForce({inwards, 1200, 0}, ForceMode::Acceleration);
  }

  bool canHit = false;
};
REGISTER_COMPONENT(DragonTailScript);

// One that only sleeps, and breathes.
class SleepingDragonScript : public Component {
 public:
  float breathAmp = 0.3f, breathTime = 3;
  TEMPLATE_FIELDS(Component, breathAmp, breathTime)

  void OnFrame() override {
    // The phase wraps at 1, so it stays small however long the stage runs. breathTime is the
    // seconds for one full breath.
    currentSinPos = Repeat(currentSinPos + Clock::FrameTime() / breathTime, 1);
    // With breathAmp at 0.3 the height goes from 1 up to 1.3 at phase 0.25 and down to 0.7 at
    // phase 0.75.
    object->Get<Sprite>()->scale = Vec3(1, 1 + std::sin(currentSinPos * 2 * PI) * breathAmp, 1);
  }

 private:
  float currentSinPos = 0;
};
REGISTER_COMPONENT(SleepingDragonScript);

}  // namespace
