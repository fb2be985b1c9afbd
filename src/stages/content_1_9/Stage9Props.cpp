// What is always odd about the haunted house: a ghost in a painting, eyes that follow the boss, a chair that
// rocks.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/LWFSprite.h"

namespace {

ENUM(GhostPaintingAnimations, GhostEnter, GhostLoop, GhostExit)

class Stage9GhostLWFSprite : public LWFSprite {};
REGISTER_COMPONENT(Stage9GhostLWFSprite);

// The ghost enters, stays for a moment and leaves, after which the wait starts over.
class Stage9GhostPainting : public Component {
 public:
  Ref<Stage9GhostLWFSprite> ghostSprite;
  TEMPLATE_FIELDS(Component, ghostSprite)

  void OnFirstFrame() override { StartRoutine("WaitToSpook", WaitToSpook()); }

 private:
  Routine WaitToSpook() {
    for (;;) {
      co_await Seconds(Random::Range(15.0f, 25.0f));
      ghostSprite->PlayAnimation(GhostPaintingAnimations::GhostEnter, LWFAnimationClipType::PlayOnce, 0);
      // Queued behind the entrance, the loop holds the ghost until the exit clip replaces it, 1.4
      // seconds after he began to enter.
      ghostSprite->QueueAnimation(GhostPaintingAnimations::GhostLoop, LWFAnimationClipType::Loop, 0);
      AudioController::instance()->PlaySound(SoundEnum::MonsterEmerge, object->Position());
      co_await Seconds(0.3f);
      // The fright comes 0.3 seconds after the ghost. With no boss about, the painting plays on
      // alone.
      if (const auto boss = BossController::instance()->GetClosestBoss(object->Position())) {
        boss->PlayExpression(BossExpression::Surprised, 1, BossSound::Ah, true);
      }
      co_await Seconds(1.1f);
      ghostSprite->PlayAnimation(GhostPaintingAnimations::GhostExit, LWFAnimationClipType::PlayOnce, 0);
      co_await Seconds(2);
    }
  }
};
REGISTER_COMPONENT(Stage9GhostPainting);

// Picks the closest boss once and stays with his head while that exists, even if another comes
// nearer. When it is gone, the search starts again.
class Stage9MovingEyes : public Component {
 public:
  Ref<SceneObject> eyesGO;
  float eyesRadius = 0.09f;
  TEMPLATE_FIELDS(Component, eyesGO, eyesRadius)

  void OnFirstFrame() override { eyesPosition = eyesGO->LocalPosition(); }
  void OnFrame() override {
    if (bossToFollow) {
      const Vec3 direction = Normalized(bossToFollow->Position() - object->Position());
      // The direction has length 1, so the eyes shift by eyesRadius however far away the boss is.
      // Adding it to the resting place, not to the present one, keeps them from wandering off.
      eyesGO->SetLocalPosition(eyesPosition + direction * eyesRadius);
    } else if (const auto boss = BossController::instance()->GetClosestBoss(object->Position())) {
      bossToFollow = boss->head->object;
    }
  }

 private:
  Vec3 eyesPosition{0};
  Ref<SceneObject> bossToFollow;  // his head
};
REGISTER_COMPONENT(Stage9MovingEyes);

class Stage9RockingChair : public Component {
 public:
  // Degrees to either side, and radians per second: at 1.4, one full swing takes about 4.5
  // seconds. The speed must be above zero, or the rocking would never end.
  float rockAmount = 3.1f, sineSpeed = 1.4f;
  TEMPLATE_FIELDS(Component, rockAmount, sineSpeed)

  void OnFirstFrame() override { StartRoutine("WaitToRock", WaitToRock()); }

 private:
  Routine WaitToRock() {
    for (;;) {
      co_await Seconds(Random::Range(5.0f, 15.0f));
      // The phase counts down from a whole number of swings to 0, so the chair both starts and
      // stops near upright. Two swings are 12.57 radians, about 9 seconds.
      for (float phase = Random::Range(2, 5) * 2 * PI; phase > 0;) {
        phase -= sineSpeed * Clock::FrameTime();
        object->SetLocalRotation(Roll(std::sin(phase) * rockAmount));
        co_await NextFrame();
      }
      // The last step may carry the phase a little below 0, so the chair is set straight here.
      object->SetLocalRotation(Roll(0));
    }
  }
};
REGISTER_COMPONENT(Stage9RockingChair);

}  // namespace
