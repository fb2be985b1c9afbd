// A snowman who parts with his nose now and then: he throws it at the boss.
#include "core/LWFSprite.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageWeapons.h"

namespace {

// Adds nothing to LWFSprite, but gives the snowman's sprite a component type of its own for
// SnowmanScript to refer to.
class SnowmanLWFScript : public LWFSprite {};
REGISTER_COMPONENT(SnowmanLWFScript);

// The animation drives the throw. ThrowCarrot merely starts the first clip; when that one
// completes, the carrot is launched and the second clip begins, and after it he returns to idling.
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
    // Two separate draws: one for the first wait, one for the interval, which then stays the same
    // for the whole series.
    CallRepeatedly(CALL(ThrowCarrot), draw(), draw());
  }
  void ShowOff() override { ThrowCarrot(); }

 private:
  void ThrowCarrot() { lwf->PlayAnimation("ThrowStart", LWFAnimationClipType::PlayOnce, 0); }
  // Other clips that complete are ignored.
  void AnimationCompleted(std::string clip) {
    if (clip == "ThrowStart") {
      lwf->PlayAnimation("ThrowEnd", LWFAnimationClipType::PlayOnce, 0);
      Launch();
    } else if (clip == "ThrowEnd") {
      lwf->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
    }
  }
  void Launch() {
    const auto draw = [this] { return Random::Range(carrotForceMin, carrotForceMax); };
    const Ref<SceneObject> carrot = World::Copy(carrotPrefab, carrotSpawn->Position());
    // The two parts of the force are drawn apart, so the angle varies as well as the strength:
    // 20000 across and 10000 up is about 27 degrees, the reverse about 63.
    StageWeapons::Throw(carrot, {draw(), draw()});
    carrot->Get<Rigidbody>()->AddTorque({0, 0, -draw()});
  }
};
REGISTER_COMPONENT(SnowmanScript);

}  // namespace
