// A snowman who parts with his nose now and then: he throws it at the boss.
#include "core/LWFSprite.h"
#include "stages/framework/StageFeatureScript.h"
#include "weapons/framework/WeaponScript.h"

namespace {

class SnowmanLWFScript : public LWFSprite {};
REGISTER_COMPONENT(SnowmanLWFScript);

class SnowmanScript : public StageFeatureScript {
 public:
  Ref<SnowmanLWFScript> lwf;
  Ref<SceneObject> carrotPrefab, carrotSpawn;
  float minTimeBetween = 60, maxTimeBetween = 120;
  float carrotForceMin = 10000, carrotForceMax = 20000;
  TEMPLATE_FIELDS(StageFeatureScript, lwf, carrotPrefab, carrotSpawn, minTimeBetween, maxTimeBetween,
                  carrotForceMin, carrotForceMax)

  void OnFirstFrame() override {
    lwf->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
    lwf->animationCompleteDelegate.Subscribe(this, &SnowmanScript::AnimationCompleted);
    const auto draw = [this] { return Random::Range(minTimeBetween, maxTimeBetween); };
    CallRepeatedly(CALL(ThrowCarrot), draw(), draw());
  }
  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    CallLater(CALL(ThrowCarrot), 0.05f);
  }

 private:
  void ThrowCarrot() { lwf->PlayAnimation("ThrowStart", LWFAnimationClipType::PlayOnce, 0); }
  void AnimationCompleted(std::string clip) {
    if (clip == "ThrowStart") {
      lwf->PlayAnimation("ThrowEnd", LWFAnimationClipType::PlayOnce, 0);
      Launch();
    } else if (clip == "ThrowEnd") {
      lwf->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
    }
  }
  void Launch() {
    const auto carrot =
        World::Copy(carrotPrefab, Vec3(Vec2(carrotSpawn->Position()), 0))->Get<WeaponScript>();
    carrot->InitWeapon(1);
    const auto draw = [this] { return Random::Range(carrotForceMin, carrotForceMax); };
    const auto body = carrot->object->Get<Rigidbody>();
    body->AddForce({draw(), draw(), 0});
    body->AddTorque({0, 0, -draw()});
  }
};
REGISTER_COMPONENT(SnowmanScript);

}  // namespace
