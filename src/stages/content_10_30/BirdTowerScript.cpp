/*
 * Two linked loops, the stones' charging and the towers' shots. After a random wait
 * RandomlyGenerateLasers sweeps the ground and charges one stone, and the first charge raises the
 * towers. Once chargeCount has reached RuneStones::COUNT, the next round surges, sets it back to 0
 * and starts FireLasersSoon, which places a laser at both eyes, releases them after three seconds
 * and then lowers the towers. PauseTowers and ResumeTowers work through towersPaused, which the
 * loop reads again after its waits.
 */
#include "stages/content_10_30/BirdTowerScript.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(BirdTowerScript);

namespace {

// Flies straight at where the boss's head was when it started.
class BirdLaserScript : public Component {
 public:
  Ref<SceneObject> explosionPsPrefab;
  float moveSpeed = 25, bossDamageAmount = 2;
  // The collider follows isMoving, so a laser waiting at the eye hits nothing, and a StartMoving
  // that came before the first frame is not undone.
  TEMPLATE_FIELDS(Component, explosionPsPrefab, moveSpeed, bossDamageAmount)

  void OnFirstFrame() override { object->Get<Collider>()->SetEnabled(isMoving); }
  void StartMoving() {
    const auto boss = BossController::instance()->GetLocalBoss();
    // Without a boss it flies towards the origin, so it still has a direction.
    const Vec3 aim = boss ? boss->head->object->Position() : Vec3(0);
    direction = Normalized(Flat(aim - object->Position()));
    object->SetRotation(PlaneTurn(direction));
    isMoving = true;
    object->Get<Collider>()->SetEnabled(true);
  }
  void OnFrame() override {
    if (isMoving) object->Move(direction * moveSpeed * Clock::FrameTime());
  }
  void OnTriggerEnter(Collider& other) override {
    if (const auto part = StageHit::PartOf(other)) {
      part->bossScript->AttackBoss(bossDamageAmount, 0, WoundID::Burn, WeaponID::None, part,
                                   BossActionStateID::Ouch);
    } else if (other.object->tag != VNConst::TAG_WALL) {
      // Anything but the boss or a wall is passed through.
      return;
    }
    if (explosionPsPrefab) World::Copy(explosionPsPrefab, object->Position());
    World::Destroy(object);
  }

 private:
  Vec3 direction{0};
  bool isMoving = false;
};
REGISTER_COMPONENT(BirdLaserScript);

}  // namespace

void BirdTowerScript::MoveTowers(float height) {
  const Vec3 place = object->LocalPosition();
  Tween::MoveTo(object, {place.x, height, place.z}, {.duration = 0.5f});
}

void BirdTowerScript::PauseTowers() {
  towersPaused = true;
  HideTowers();
}

void BirdTowerScript::ResumeTowers() {
  towersPaused = false;
  // With no charge yet the towers belong below, so only a charged set comes back up.
  if (chargeCount > 0) ShowTowers();
}

void BirdTowerScript::OnFirstFrame() {
  SetLocalY(object, birdDownYPosition);
  if (ruinsGlowScript) {
    ruinsGlowScript->isStopped = true;
    ruinsGlowScript->StopShines();
  }
  runes.Darken();
  StartRoutine("RandomlyGenerateLasers", RandomlyGenerateLasers());
}

Routine BirdTowerScript::RandomlyGenerateLasers() {
  for (;;) {
    co_await Seconds(Random::Range(5.0f, 10.0f));
    if (towersPaused) continue;
    co_await runes.SweepGround();
    if (chargeCount < RuneStones::COUNT) {
      co_await runes.Charge(chargeCount);
      // A pause may have begun during the charge. The count still rises, and ResumeTowers then
      // raises the towers.
      if (chargeCount == 0 && !towersPaused) ShowTowers();
      ++chargeCount;
    } else if (!towersPaused) {
      co_await runes.Surge();
      chargeCount = 0;
      StartRoutine("FireLasersSoon", FireLasersSoon());
    }
  }
}

Routine BirdTowerScript::FireLasersSoon() {
  std::vector<Ref<BirdLaserScript>> lasers;
  for (const auto& eye : {leftBirdPosition, rightBirdPosition}) {
    // The lasers hang on the towers' parent, so sinking towers don't drag them along.
    lasers.push_back(World::Copy(laserPrefab, eye->Position(), object->Parent())->Get<BirdLaserScript>());
  }
  co_await Seconds(3);
  for (const auto& laser : lasers) {
    // A laser may be gone after the three seconds.
    if (laser) laser->StartMoving();
  }
  AudioController::instance()->PlaySound(SoundEnum::LazerShot, 1);
  co_await Seconds(1);
  HideTowers();
}
