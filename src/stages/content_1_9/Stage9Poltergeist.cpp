// Now and then a ghost glides across the room on a wavy path.
#include "core/AudioController.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// Flies once from one side to the other, then waits 5 to 20 seconds for the next flight.
class Stage9Poltergeist : public StageFeatureScript {
 public:
  // The ends of the edges that he flies between.
  Ref<SceneObject> lowerLeft, upperLeft, lowerRight, upperRight;
  Ref<Sprite> poltergeistObject;
  TEMPLATE_FIELDS(StageFeatureScript, lowerLeft, upperLeft, lowerRight, upperRight, poltergeistObject)

  void ShowOff() override {
    // Without this, the old wait would run out during the shown flight and start it over.
    StopRoutine("WaitToGeist");
    RestartRoutine("Geist", Geist());
  }
  void OnFirstFrame() override {
    Vanish();
    Park();
    StartRoutine("WaitToGeist", WaitToGeist());
  }

 private:
  static constexpr int PICTURES = 6;

  void Vanish() { poltergeistObject->color = {0, 0, 0, 0}; }
  // Out of the way between flights; Vanish alone only makes him transparent.
  void Park() { poltergeistObject->object->SetPosition(Vec3(99)); }

  Routine WaitToGeist() {
    co_await Seconds(Random::Range(5.0f, 20.0f));
    RestartRoutine("Geist", Geist());
  }

  Routine Geist() {
    AudioController::instance()->PlaySound(SoundEnum::soundStage9Poltergiest, 1);
    poltergeistObject->SetSprite("Stage9Poltegeist" + std::to_string(Random::Range(1, PICTURES + 1)));
    Vec3 start = Lerp(lowerLeft->Position(), upperLeft->Position(), Random::Fraction());
    Vec3 end = Lerp(lowerRight->Position(), upperRight->Position(), Random::Fraction());
    // The points were drawn on the left and right edges; the swap lets him come from either side.
    if (Random::Chance(0.5)) std::swap(start, end);
    const float time = Random::Range(2.0f, 4.5f), height = Random::Range(0.3f, 0.9f);
    const int waves = Random::Range(1, 3);
    SceneObject* const ghost = poltergeistObject->object;
    ghost->SetPosition(start);
    co_await Seconds(0.5f);

    poltergeistObject->color = Color();
    co_await OverTime(time, [=](float done) {
      // Whole waves make the sine 0 at both ends, so he starts and ends right on his edges. With
      // two waves, an eighth of the way brings him to the full height and a tilt of 30 degrees.
      const float bob = std::sin(done * waves * 2 * PI);
      ghost->SetPosition(Lerp(start, end, done) + Vec3(0, bob * height, 0));
      ghost->SetRotation(Roll(bob * 30));
    });
    Vanish();
    co_await Seconds(0.75f);
    Park();
    StartRoutine("WaitToGeist", WaitToGeist());
  }
};

REGISTER_COMPONENT(Stage9Poltergeist);

}  // namespace
