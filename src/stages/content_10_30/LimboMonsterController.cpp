/*
 * Runs the monster as a chain of clips: a timer starts "SummonStart", its end starts the loop, and
 * a random pause later "SummonEnd" plays while the weapon or the meteors appear. AnimationComplete
 * links the clips and decides beforehand which of the two it will be, so that a weapon can be
 * announced by particles. The feature script allows weapons and can force one through two flags on
 * the controller. A running finisher holds back new summons and breaks off one that is in its
 * loop.
 */
#include "stages/content_10_30/LimboMonsterController.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"
#include "stages/framework/StageWeapons.h"
#include "stages/framework/WallScript.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(LimboMonsterController);

namespace {

class Stage25MeteorScript : public Component {
 public:
  Ref<SceneObject> explodePS;
  float moveSpeed = 9;
  TEMPLATE_FIELDS(Component, explodePS, moveSpeed)

  void Init(const Vec3& towards) {
    // The direction is fixed here once. The meteor flies straight on and does not follow a boss
    // who steps aside.
    moveTowards = Flat(Normalized(towards - object->Position()));
    object->SetRotation(PlaneTurn(moveTowards));
  }
  void OnFrame() override {
    object->Move(moveTowards * moveSpeed * Clock::FrameTime());
    // Catches those that met neither a boss nor the floor.
    if (object->Position().y <= -10) World::Destroy(object);
  }
  void OnTriggerEnter(Collider& other) override {
    const auto wall = other.object->Get<WallScript>();
    if (const auto part = StageHit::PartOf(other)) {
      part->bossScript->AttackBoss(5, 0, WoundID::Burn, WeaponID::None, part, BossActionStateID::Ouch);
    } else if (!wall || wall->wallId != WallID::Bottom) {
      return;
    }
    World::Copy(explodePS, object->Position());
    AudioController::instance()->PlaySound(SoundEnum::Explosion6, 1);
    World::Destroy(object);
  }

 private:
  Vec3 moveTowards{0};
};
REGISTER_COMPONENT(Stage25MeteorScript);

class Stage25Feature2Enabler : public StageFeatureScript {
 public:
  Ref<LimboMonsterController> limboMonster;
  TEMPLATE_FIELDS(StageFeatureScript, limboMonster)

  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    // Takes effect at the next summon, and only if canSpawnWeapons is set by then;
    // AnimationComplete clears it either way.
    limboMonster->forceWeaponsNext = true;
  }
  void OnFeatureEnabled() override { limboMonster->canSpawnWeapons = true; }
  void OnDisable() override {
    // The monster may be gone already when the stage is taken down.
    if (limboMonster) limboMonster->canSpawnWeapons = false;
  }
};
REGISTER_COMPONENT(Stage25Feature2Enabler);

}  // namespace

void LimboMonsterController::OnFirstFrame() {
  spriteLWF->animationCompleteDelegate.Subscribe(this, &LimboMonsterController::AnimationComplete);
  spriteLWF->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
  StartRoutine("SummonAttack", SummonAttack());
}

Routine LimboMonsterController::SummonAttack() {
  for (;;) {
    co_await Seconds(10);
    // Skips this turn altogether; the next try comes after another full ten seconds.
    if (isRunningFinisher) continue;
    spriteLWF->PlayAnimation("SummonStart", LWFAnimationClipType::PlayOnce, 0);
    AudioController::instance()->PlaySound(SoundEnum::Stage25Feature1, 1);
  }
}

void LimboMonsterController::AnimationComplete(std::string animationName) {
  if (animationName == "SummonEnd") {
    spriteLWF->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
  } else if (animationName == "SummonStart") {
    // Decided before the loop begins, because the particles of a weapon must show during it. Once
    // weapons are allowed, it is an even chance between weapon and meteors unless one is forced.
    spawnWeaponNext = canSpawnWeapons && (forceWeaponsNext || Random::Chance(0.5));
    forceWeaponsNext = false;
    if (spawnWeaponNext) {
      currentSummonPS = World::Copy(summonPS, {Random::Range(-6.0f, 6.0f), 2, -1});
      currentSummonPS->SetParent(object->Parent());
    }
    MainCameraScript::instance()->shakeCamera(0.35f, 0.005f);
    spriteLWF->PlayAnimation("SummonLoop", LWFAnimationClipType::Loop, 0);
    StartRoutine("FinishSummon", FinishSummon());
  }
}

Routine LimboMonsterController::FinishSummon() {
  co_await Seconds(Random::Range(2.0f, 4.0f));
  // The finisher may have begun during the pause. The clip is then left alone, and the particles
  // go because no weapon will take their place.
  if (isRunningFinisher) {  // it has a part in that
    if (currentSummonPS) World::Destroy(currentSummonPS);
    co_return;
  }
  spriteLWF->PlayAnimation("SummonEnd", LWFAnimationClipType::PlayOnce, 0);
  spawnWeaponNext ? SummonWeapon() : SummonMeteors();
}

void LimboMonsterController::SummonWeapon() {
  // Relies on the particles made in AnimationComplete, which exist whenever spawnWeaponNext is
  // set. Their place is read before they are destroyed.
  const Vec3 place = currentSummonPS->Position() + Vec3(0.5f, 0, 0);
  StageWeapons::Make(Random::Pick(weaponsAvailableForSpawn), place);
  World::Copy(summonExplodePS, place);
  World::Destroy(currentSummonPS);
}

// Three of them, one above the other.
void LimboMonsterController::SummonMeteors() {
  constexpr float DISTANCE = 2.5f;
  const auto boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  const Vec3 start = Random::Pick(meteorSpawns)->Position(), target = boss->head->object->Position();
  for (int k = -1; k <= 1; ++k) {
    // Start and target are shifted alike, so the three paths run parallel. With the head at height
    // 1 they aim at -1.5, 1 and 3.5.
    const Vec3 offset(0, DISTANCE * static_cast<float>(k), 0);
    World::Copy(meteorPrefab, start + offset)->Get<Stage25MeteorScript>()->Init(target + offset);
  }
}
