// A worm that crawls over the screen itself. Squash it, and it is all over the place.
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/MainCameraScript.h"
#include "core/TouchableObject.h"

namespace {

enum Side { Top, Right, Bottom, Left };

class WormScript : public Component {
 public:
  Ref<LWFSprite> wormLWF;
  float timeBetweenWorm = 10;
  float wormSpeed = 1;  // units a frame
  Ref<ParticleSystem> slimePS;
  Ref<SceneObject> splatterPrefab;
  TEMPLATE_FIELDS(Component, wormLWF, timeBetweenWorm, wormSpeed, slimePS, splatterPrefab)

  void OnFirstFrame() override {
    object->Get<TouchableObject>()->WhenPressed(this, [this] { Squash(); });
    StartRoutine("WormLifeCycle", WormLifeCycle());
  }
  void OnFrame() override { object->Move(currentDirection * wormSpeed); }
  void OnDestroy() override {
    if (wormSound) wormSound->Stop();
  }

 private:
  static Vec2 StartAt(Side side) {
    if (side == Top || side == Bottom) return {Random::Range(-3.0f, 3.0f), side == Top ? 9 : -9};
    return {side == Right ? 12 : -12, Random::Range(-2.0f, 2.0f)};
  }
  // Where it leaves; on a side next to its start, on the half that is farther from where it came in.
  static Vec2 EndAt(Side side, Side start) {
    const bool opposite = (side + 2) % 4 == start;
    if (side == Top || side == Bottom) {
      const float y = side == Top ? 9 : -9;
      if (opposite) return {Random::Range(-10.0f, 10.0f), y};
      return {start == Right ? Random::Range(-10.0f, 0.0f) : Random::Range(0.0f, 10.0f), y};
    }
    const float x = side == Right ? 12 : -12;
    if (opposite) return {x, Random::Range(-7.0f, 7.0f)};
    return {x, start == Top ? Random::Range(-7.0f, 0.0f) : Random::Range(0.0f, 7.0f)};
  }

  Routine WormLifeCycle() {
    constexpr float BEFORE_ALL = -9.5f;
    wormSound = AudioController::instance()->PlaySound(SoundEnum::Worm, object, 1);
    wormSound->loop = true;
    for (;;) {
      SetAlive(true);
      const auto from = static_cast<Side>(Random::Range(0, 4));
      const auto to = static_cast<Side>((from + Random::Range(1, 4)) % 4);
      const Vec2 start = StartAt(from), end = EndAt(to, from);
      currentDirection = Normalized(Vec3(end - start, 0));
      object->SetRotation(PlaneTurn(currentDirection));
      slimePS->emits = false;
      object->SetPosition({start, BEFORE_ALL});
      co_await Seconds(0.1f);
      slimePS->emits = true;
      co_await Seconds(timeBetweenWorm);
    }
  }
  // What is left of it crawls on unseen, and must not take fingers from what lies behind.
  void SetAlive(bool alive) {
    wormLWF->object->SetActive(alive);
    object->Get<BoxCollider>()->SetEnabled(alive);
  }
  void Squash() {
    SetAlive(false);
    slimePS->emits = false;
    AudioController::instance()->PlaySound(SoundEnum::SplatHit, 1);
    const auto camera = MainCameraScript::instance();
    for (int i = 0; i < 5; ++i) {
      camera->AddSplatterOnScreen(splatterPrefab, 5, 5, Vec2(object->Position()), 2, true);
    }
  }

  Vec3 currentDirection{0};
  Ref<SoundSource> wormSound;
};
REGISTER_COMPONENT(WormScript);

}  // namespace
