// An alien who types his report on the boss, and laughs at some of his knock-outs.
#include "boss/BossController.h"
#include "core/AudioController.h"

namespace {

class AlienScript : public Component {
 public:
  Ref<SceneObject> head, hand;
  float typeCycle = 1, typeDegree = 15;
  TEMPLATE_FIELDS(Component, head, hand, typeCycle, typeDegree)

  void OnFirstFrame() override {
    BossController::instance()->bossDeathDelegate.Subscribe(
        this, [this](std::string, bool, WeaponID, Ref<BodyPart>, bool) {
          // A knock-out during a laugh is ignored, since two routines turning the same head would
          // spoil each other's angles.
          if (!isLaughing && Random::Chance(0.5)) StartRoutine("Laugh", Laugh());
        });
  }
  void OnFrame() override {
    // Counts the part of the cycle that has passed, from 0 up to 1. At 0.25 the sine is 1 and the
    // hand stands at the full typeDegree, 15 by default.
    currentSinPercent = Repeat(currentSinPercent + Clock::FrameTime() / typeCycle, 1);
    hand->SetRotation(Roll(std::sin(currentSinPercent * 2 * PI) * typeDegree));
  }

 private:
  Routine TurnHead(float angle, float time) {
    Tween::TurnBy(head, {0, 0, angle}, {.duration = time});
    co_await Seconds(time);
  }
  Routine Laugh() {
    isLaughing = true;
    co_await TurnHead(-25, 1);
    AudioController::instance()->PlaySound(SoundEnum::EvilLaugh1, 1);
    // Six turns of 10 and -10 cancel out, so the head is at -25 again before it turns back.
    for (int shake = 0; shake < 6; ++shake) co_await TurnHead(shake % 2 ? -10 : 10, 0.1f);
    co_await TurnHead(25, 1);
    // Removes what small errors the relative turns have left.
    head->SetRotation(Roll(0));
    isLaughing = false;
  }

  float currentSinPercent = 0;
  bool isLaughing = false;
};
REGISTER_COMPONENT(AlienScript);

class AlienHeadRotationScript : public Component {
 public:
  void OnFirstFrame() override {
    animDelay = static_cast<float>(Random::Range(0, 50));
    // This is the width of the swing in degrees, while animDelay keeps the heads from moving in
    // step.
    animSpeed = static_cast<float>(Random::Range(10, 20));
  }
  void OnFrame() override {
    object->SetLocalRotation(Roll(static_cast<float>(std::sin(Clock::Time() + animDelay)) * animSpeed));
  }

 private:
  float animDelay = 0, animSpeed = 0;
};
REGISTER_COMPONENT(AlienHeadRotationScript);

}  // namespace
