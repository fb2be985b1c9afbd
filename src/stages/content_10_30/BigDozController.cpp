/*
 * Drives a giant who tears off the ceiling and then attacks at random for as long as the stage
 * runs. Routines set the times, while AnimationComplete carries each attack on from its opening
 * clip to its effect and back to idling. BeginFinisher sets isRunningFinisher, which makes
 * RandomAttack pass its turns, and clears away the cloud.
 */
#include "stages/content_10_30/BigDozController.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "platform/objects/Layers.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(BigDozController);

void BigDozController::OnFirstFrame() {
  // Both layers play the same clip, so only the front one reports its end. Otherwise each punch
  // would land twice.
  bossFrontLWF->animationCompleteDelegate.Subscribe(this, &BigDozController::AnimationComplete);
  StartRoutine("StartIdle", StartIdle());
  StartRoutine("RipCeilingOff", RipCeilingOff());
}

void BigDozController::PlayAnimation(const std::string& animationName, LWFAnimationClipType type) {
  for (const auto& layer : {bossFrontLWF, bossBackLWF}) layer->PlayAnimation(animationName, type, 0);
}

Routine BigDozController::StartIdle() {
  co_await NextFrame();
  PlayAnimation("Idle", LWFAnimationClipType::Loop);
}

Routine BigDozController::RipCeilingOff() {
  co_await Seconds(5);
  MainCameraScript::instance()->shakeCamera(0.35f, 0.005f);
  const auto rumble = AudioController::instance()->PlaySound(SoundEnum::Earthquake, 1);
  ceilingPS->Play();
  // The ceiling first lifts by only 0.07 units in a second, then flies off at 30 units a second,
  // 15 to the right and 15 up in half a second.
  co_await PushCeiling({0, 0.07f, 0}, 1);
  ceilingPS->Stop();
  if (rumble) World::Remove(rumble);
  AudioController::instance()->PlaySound(SoundEnum::Explosion6, 1)->volume = 1.5f;
  if (const auto boss = BossController::instance()->GetLocalBoss(); boss && boss->bossActionMachine) {
    boss->bossActionMachine->PlayState(BossActionStateID::Dizzy);
  }
  Tween::TurnBy(ceilingSprite, {0, 0, -100}, {.duration = 0.5f});
  co_await PushCeiling({30, 30, 0}, 0.5f);
  ceilingContainer->SetActive(false);
  // Attacks begin only when the ceiling is gone.
  StartRoutine("RandomAttack", RandomAttack());
}

Routine BigDozController::PushCeiling(Vec3 velocity, float time) {
  co_await OverTime(time, [=, this](float) { ceilingContainer->Move(velocity * Clock::FrameTime()); });
}

Routine BigDozController::RandomAttack() {
  for (;;) {
    co_await Seconds(Random::Range(15.0f, 20.0f));
    if (isRunningFinisher) continue;
    if (Random::Chance(0.5)) {
      StartRoutine("FartAttack", FartAttack());
    } else {
      // The blow itself falls when this clip ends, in AnimationComplete.
      PlayAnimation("PunchStart", LWFAnimationClipType::PlayOnce);
    }
  }
}

// His cloud would hide the film.
void BigDozController::BeginFinisher() {
  isRunningFinisher = true;
  StopRoutine("FartAttack");
  StopRoutine("DoFartPS");
  fartPS->Stop();
  // Stop only ends the supply, so the cloud already in the air has to be cleared as well.
  fartPS->Clear();
  PlayAnimation("Idle", LWFAnimationClipType::Loop);
}

Routine BigDozController::FartAttack() {
  PlayAnimation("FartStart", LWFAnimationClipType::PlayOnce);
  co_await Seconds(0.6f);
  const auto boss = BossController::instance()->GetLocalBoss();
  const auto sound = boss ? boss->PlaySound(BossSound::Fart4) : nullptr;
  if (sound) sound->pitch = Random::Range(0.6f, 0.8f);
  MainCameraScript::instance()->shakeCamera(0.35f, 0.008f);
}

// The start clips lead to the end clips, and those to Idle. Other names, Idle among them, change
// nothing.
void BigDozController::AnimationComplete(std::string animationName) {
  if (animationName == "FartStart") {
    PlayAnimation("FartEnd", LWFAnimationClipType::PlayOnce);
    RestartRoutine("DoFartPS", DoFartPS());
  } else if (animationName == "PunchStart") {
    PlayAnimation("PunchEnd", LWFAnimationClipType::PlayOnce);
    LandPunch();
  } else if (animationName == "FartEnd" || animationName == "PunchEnd") {
    PlayAnimation("Idle", LWFAnimationClipType::Loop);
  }
}

void BigDozController::LandPunch() {
  const Vec3 place = punchAttackPos->Position();
  if (punchAttackPS) World::Copy(punchAttackPS, place);
  AudioController::instance()->PlaySound(SoundEnum::Punch1, 1)->pitch = Random::Range(0.2f, 0.4f);
  MainCameraScript::instance()->shakeCamera(0.8f, 0.02f);
  // The sphere is swept into the depth of the scene and meets only the layer of the bosses.
  for (const RayHit& hit :
       Physics::SweepSphere(place, attackRadius, {0, 0, 1}, Physics::ENDLESS, 1 << Layers::Number("Boss"))) {
    const auto part = StageHit::PartOf(*hit.collider);
    if (!part) continue;
    part->bossScript->AttackBoss(3, 0, WoundID::Bruise, WeaponID::None, part, BossActionStateID::Ouch);
    // One punch makes one attack, however many parts it meets.
    break;
  }
}

// Nobody gets away from the smell.
Routine BigDozController::DoFartPS() {
  fartPS->Play();
  if (fartSpawnPS) World::Copy(fartSpawnPS, fartAttackPos->Position());
  const auto boss = BossController::instance()->GetLocalBoss();
  for (int attack = 0; attack < ATTACK_COUNT; ++attack) {
    // The attacks share 10 seconds evenly; five of them would come 2 seconds apart.
    co_await Seconds(10.0f / static_cast<float>(ATTACK_COUNT));
    // Checked after each wait, as the boss may have gone in the meantime. The cloud still runs its
    // full time.
    if (boss) {
      boss->AttackBoss(3, 0, WoundID::Bruise, WeaponID::None, boss->head, BossActionStateID::Disgusted);
    }
  }
  fartPS->Stop();
}
