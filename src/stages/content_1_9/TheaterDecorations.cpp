// What always moves in the theater: spotlights that sweep and flicker, and posters that scroll.
#include "platform/Platform.h"

namespace {

// Keeps two kinds of scenery moving without any input. The first component swings each light
// between its own two angles every frame, while a routine beside it lets one random beam fail now
// and then. The second lays out two columns of posters and shifts both up by one place every 15
// seconds, after which the highest poster of each returns to the bottom.
class TheaterLightsScript : public Component {
 public:
  std::vector<Ref<SceneObject>> theaterLights, theaterLightsBeam;
  std::vector<float> theaterLightsMinRotationAngle, theaterLightsMaxRotationAngle;
  float moveTime = 0.4f;
  TEMPLATE_FIELDS(Component, theaterLights, theaterLightsBeam, theaterLightsMinRotationAngle,
                  theaterLightsMaxRotationAngle, moveTime)

  void OnCreate() override {
    // The shortest of the four lists sets the count, so that no index runs past an end: three
    // lights with two maximum angles give two.
    numLights = static_cast<int>(
        std::min({theaterLights.size(), theaterLightsBeam.size(), theaterLightsMinRotationAngle.size(),
                  theaterLightsMaxRotationAngle.size()}));
    StartRoutine("LightOnOffLoop", LightOnOffLoop());
  }

  void OnFrame() override {
    const float sweep = timer * moveTime;
    // The timer runs back and forth between 0 and 1 / moveTime, which is 2.5 seconds each way at
    // 0.4. It may overshoot by a frame before it turns.
    if (sweep > 1) goingUp = false;
    if (sweep < 0) goingUp = true;
    timer += goingUp ? Clock::FrameTime() : -Clock::FrameTime();
    for (int light = 0; light < numLights; ++light) {
      const auto from = Roll(theaterLightsMinRotationAngle[light]),
                 to = Roll(theaterLightsMaxRotationAngle[light]);
      theaterLights[light]->SetLocalRotation(Slerp(from, to, timer * moveTime));
    }
  }

 private:
  Routine LightOnOffLoop() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(60, 90)));
      // The failure is awaited, so the next one is not drawn before this beam is lit again.
      if (numLights > 0) co_await FailFor(theaterLightsBeam[Random::Range(0, numLights)], 10);
    }
  }
  static Routine FailFor(Ref<SceneObject> beam, float seconds) {
    co_await Flicker(beam, false);
    co_await Seconds(seconds);
    co_await Flicker(beam, true);
  }
  static Routine Flicker(Ref<SceneObject> beam, bool endsOn) {
    for (int change = 0; change < 5; ++change) {
      if (change > 0) co_await Seconds(0.1f);
      // Even changes set the final state and odd ones the opposite. With endsOn false the five
      // changes are off, on, off, on, off, over 0.4 seconds.
      beam->SetActive((change % 2 == 0) == endsOn);
    }
  }

  int numLights = 0;
  float timer = 0;
  bool goingUp = true;
};
REGISTER_COMPONENT(TheaterLightsScript);

class MoviePostersScript : public Component {
 public:
  std::vector<Ref<SceneObject>> posters1, posters2;  // two columns of three
  float finalPosterHeight1 = 1.4f, heightDifference1 = 2.7f;
  float finalPosterHeight2 = 1.44f, heightDifference2 = 3;
  float scrollTime = 4;
  TEMPLATE_FIELDS(Component, posters1, posters2, finalPosterHeight1, heightDifference1, finalPosterHeight2,
                  heightDifference2, scrollTime)

  void OnFirstFrame() override {
    InitializePosters(posters1, finalPosterHeight1, heightDifference1);
    InitializePosters(posters2, finalPosterHeight2, heightDifference2);
    StartRoutine("ScrollPosters", ScrollPosters());
  }

 private:
  using Posters = std::vector<Ref<SceneObject>>;

  static void InitializePosters(const Posters& posters, float top, float spacing) {
    for (size_t i = 0; i < posters.size(); ++i) {
      const auto place = static_cast<float>(i), left = static_cast<float>(posters.size() - i);
      // The first column stands at 1.4, -1.3 and -4.0, with depths -0.03, -0.02 and -0.01, so that
      // no two posters share a depth.
      posters[i]->SetLocalPosition({posters[i]->LocalPosition().x, top - spacing * place, left * -0.01f});
    }
  }

  Routine ScrollPosters() {
    for (;;) {
      co_await Seconds(15);
      // Neither scroll is awaited; scrollTime has to stay below the 15 seconds, or the moves would
      // overlap.
      StartRoutine("ScrollUp", ScrollUp(posters1, heightDifference1));
      StartRoutine("ScrollUp", ScrollUp(posters2, heightDifference2));
    }
  }

  Routine ScrollUp(Posters posters, float spacing) {
    for (const auto& poster : posters) Tween::MoveBy(poster, {0, spacing, -0.01f}, {.duration = scrollTime});
    co_await Seconds(scrollTime);
    const auto higher = [](const auto& a, const auto& b) {
      return a->LocalPosition().y < b->LocalPosition().y;
    };
    // The highest is searched by position, because the list keeps its order while the posters
    // change places. max_element needs a less-than, which is what the lambda is.
    const auto top = std::max_element(posters.begin(), posters.end(), higher);
    if (top == posters.end()) co_return;
    // In the first column the top poster has risen to 1.4 + 2.7 = 4.1, and 4.1 - 8.1 = -4.0 is the
    // bottom place. The factor 3 relies on three posters to a column.
    const Vec3 place = (*top)->LocalPosition();
    (*top)->SetLocalPosition({place.x, place.y - spacing * 3, 0});
  }
};
REGISTER_COMPONENT(MoviePostersScript);

}  // namespace
