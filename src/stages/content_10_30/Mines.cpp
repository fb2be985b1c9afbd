// Sea mines that drift in from both sides. Tilting the phone steers them.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

class MineScript : public Component {
 public:
  float moveForce = 100;
  Ref<SceneObject> explosionPs;
  TEMPLATE_FIELDS(Component, moveForce, explosionPs)

  void Init(bool isLeft) { side = isLeft ? 1.0f : -1.0f; }

  // Gravity is turned into a push at each physics step. With gravity (0, -49) and the default
  // force, a mine from the left gets 100 to the right and 50 upwards, and one from the right gets
  // 100 to the left and the same 50 upwards. Sideways gravity changes both parts of the push.
  void OnPhysicsStep() override {
    const Vec3 gravity = StageController::instance()->stageGravity();
    const Vec3 drift(side * (std::abs(gravity.y) / 49 + gravity.x / 98),
                     side * gravity.x / 49 - gravity.y / 98, 0);
    object->Get<Rigidbody>()->AddForce(drift * moveForce);
  }
  void OnTriggerEnter(Collider& other) override {
    // Mines drift through whatever isn't part of a boss.
    if (!StageHit::PartOf(other)) return;
    World::Copy(explosionPs, object->Position());
    // Everybody in a room has mines of his own, so they hurt his own boss, whoever set them off.
    if (const auto boss = BossController::instance()->GetLocalBoss()) {
      // The 20 go to the body, whichever part touched the mine.
      boss->AttackBoss(20, 0, WoundID::Cut, WeaponID::None, boss->body, BossActionStateID::Ouch);
    }
    World::Destroy(object);
  }

 private:
  float side = 1;  // where it drifts to
};
REGISTER_COMPONENT(MineScript);

class MineSpawnScript : public StageFeatureScript {
 public:
  Ref<SceneObject> mineSpawnLeft, mineSpawnRight, mineParent;
  float spawnSecondsMin = 1, spawnSecondsMax = 5;
  Ref<SceneObject> minePrefab;
  TEMPLATE_FIELDS(StageFeatureScript, mineSpawnLeft, mineSpawnRight, mineParent, spawnSecondsMin,
                  spawnSecondsMax, minePrefab)

  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    // The first mine comes at once on unlocking, on top of those that SpawnMineRandomly sends
    // every one to five seconds.
    Release();
  }
  void OnFirstFrame() override { StartRoutine("SpawnMineRandomly", SpawnMineRandomly()); }

 private:
  Routine SpawnMineRandomly() {
    for (;;) {
      co_await Seconds(Random::Range(spawnSecondsMin, spawnSecondsMax));
      Release();
    }
  }
  void Release() {
    const bool isLeft = Random::Chance(0.5);
    const Ref<SceneObject> mine =
        World::Copy(minePrefab, (isLeft ? mineSpawnLeft : mineSpawnRight)->Position());
    mine->SetParent(mineParent);
    // Tells the mine which side it came from. Without this it would drift to the right even from
    // the right-hand side.
    mine->Get<MineScript>()->Init(isLeft);
  }
};
REGISTER_COMPONENT(MineSpawnScript);

}  // namespace
