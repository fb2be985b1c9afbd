// Every so often a herd of small dinosaurs runs across the stage, and over the boss.
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"

namespace {

class DinoRunManager : public StageFeatureScript {
 public:
  Ref<SceneObject> dinoPrefab;
  int numFrontBoss = 3, numBehindBoss = 4;
  Ref<SceneObject> frontBossPos, behindBossPos;  // where they start
  TEMPLATE_FIELDS(StageFeatureScript, dinoPrefab, numFrontBoss, numBehindBoss, frontBossPos, behindBossPos)

  void OnFirstFrame() override { StartStampedeSoon(); }
  void ShowOff() override {
    // StartStampede plans its own successor, so a call left waiting would start a second chain of
    // stampedes beside the first.
    CancelCalls("StartStampede");
    StartStampede();
  }

 private:
  void StartStampedeSoon() { CallLater(CALL(StartStampede), Random::Range(30.0f, 45.0f)); }
  void StartStampede() {
    AudioController::instance()->PlaySound(SoundEnum::soundDinoRunFeature, 1);
    Release(CALL(CreateFrontDino), numFrontBoss);
    Release(CALL(CreateBehindDino), numBehindBoss);
    StartStampedeSoon();
  }
  void Release(const NamedCall& create, int count) {
    float time = 0;
    // The delays add up, so the dinosaurs come one behind the other: gaps of 0.2, 0.3 and 0.1
    // release them after 0.2, 0.5 and 0.6 s. The two groups count separately and overlap.
    for (int i = 0; i < count; ++i) CallLater(create, time += Random::Range(0.1f, 0.4f));
  }
  void CreateFrontDino() { CreateDino(frontBossPos); }
  void CreateBehindDino() { CreateDino(behindBossPos); }
  void CreateDino(const Ref<SceneObject>& place) {
    World::Copy(dinoPrefab, place->Position(), object)->SetLocalScale(Vec3(Random::Range(0.8f, 1.1f)));
  }
};
REGISTER_COMPONENT(DinoRunManager);

class DinoRunFeatureScript : public Component {
 public:
  StageHit hit;
  float xSpeed = 9;
  int direction = 1;
  TEMPLATE_FIELDS(Component, hit, xSpeed, direction)

  void OnFirstFrame() override {
    const float edge = GameController::instance()->mainCamera->ViewToWorld({1, 1, 0}).x;
    // Half its own width and 8 units more, so that it is well out of view before it is removed.
    dissapearX = edge + object->Get<Collider>()->WorldBounds().Size().x / 2 + 8;
  }
  void OnFrame() override {
    object->Move({static_cast<float>(direction) * xSpeed * Clock::FrameTime(), 0, 0});
    // The absolute x serves both directions, but it takes the view to be centred on x = 0. A start
    // farther out than dissapearX would remove the dinosaur in its first frame.
    if (std::abs(object->Position().x) > dissapearX) World::Destroy(object);
  }
  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    if (!part) return;
    // The push comes before the cooldown test, so a touch throws him even when it does not hurt:
    // 120 upwards and up to 200 to either side.
    StageHit::Push(part, Vec3(Random::Range(-100, 100), 60, 0) * 2.0f);
    if (!canDamage) return;
    hit.Land(part);
    part->bossScript->PlayExpression(BossExpression::Ouch, 3, BossSound::Ouch0, false);
    StartRoutine("Cooldown", Cooldown());
  }

 private:
  // The pause belongs to this one dinosaur; others of the herd can still hurt him meanwhile.
  Routine Cooldown() {
    canDamage = false;
    co_await Seconds(2);
    canDamage = true;
  }

  bool canDamage = true;
  float dissapearX = 0;
};
REGISTER_COMPONENT(DinoRunFeatureScript);

}  // namespace
