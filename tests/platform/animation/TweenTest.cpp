/*
 * Runs motions on one object in simulated time and checks where they stand, when they end and what
 * cancels them. Tween calls only set a motion up; World::RunFor and World::RunFrame move it on, at
 * 60 frames a second, and the callbacks come from there. Most checks look at the middle of a
 * motion, where a wrong start, direction or curve shows, and then at its end, which has to be
 * exact or nearly so.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"
#include "platform/animation/Tween.h"

namespace {

class Tweens : public testing::Test {
 protected:
  Ref<SceneObject> object = World::Create("Coin");
};

// Waits beside a motion, as most game code does.
class Waiter : public Component {
 public:
  float duration = 1;
  Vec3 seen{0};
  bool hadEnded = false, ended = false;

  void OnFirstFrame() override { StartRoutine(Wait()); }
  // The motion and the wait begin in the same frame and last equally long, so the motion must have
  // set its last value and called onEnd before the routine resumes. The object moved is the
  // waiter's own, not the fixture's Coin.
  Routine Wait() {
    Tween::MoveTo(object, {3, 0, 0}, {.duration = duration, .onEnd = [this] { ended = true; }});
    co_await Seconds(duration);
    seen = object->LocalPosition();
    hadEnded = ended;
  }
};
REGISTER_COMPONENT(Waiter);

}  // namespace

TEST(EasingTest, EveryCurveRunsFromNothingToEverything) {
  for (Easing easing : ValuesIn<Easing>()) {
    EXPECT_NEAR(Ease(easing, 0.0001f), 0, 0.05f) << ToName(easing);
    EXPECT_NEAR(Ease(easing, 0.9999f), 1, 0.05f) << ToName(easing);
    // Exactly 1, with no tolerance, since a motion has to land on its goal and not beside it.
    EXPECT_EQ(Ease(easing, 1), 1);
  }
  // Ways worked out by hand: QuadraticInOut at 0.25 gives 2 * 0.25 * 0.25 = 0.125, and
  // SinusoidalOut at a third is the sine of 30 degrees, 0.5. Spring at 0.58 is already past its
  // goal.
  struct {
    Easing easing;
    float time, way;
  } cases[] = {{Easing::QuadraticIn, 0.5f, 0.25f},      {Easing::QuadraticOut, 0.5f, 0.75f},
               {Easing::QuarticIn, 0.5f, 0.0625f},      {Easing::QuadraticInOut, 0.25f, 0.125f},
               {Easing::SinusoidalOut, 1 / 3.0f, 0.5f}, {Easing::Spring, 0.58f, 1.084f}};
  for (const auto& c : cases) EXPECT_NEAR(Ease(c.easing, c.time), c.way, 0.001f) << ToName(c.easing);
  EXPECT_LT(Ease(Easing::BackIn, 0.3f), 0);
  EXPECT_GT(Ease(Easing::BackOut, 0.7f), 1);
}

TEST_F(Tweens, HaveEndedWhenTheirDurationIsOver) {
  for (float duration : {0.1f, 0.3f, 0.5f, 1.0f, 1.5f, 2.0f}) {
    auto waiter = World::Create("Waiter")->Add<Waiter>();
    waiter->duration = duration;
    // The extra 0.05 s leaves room for the frame in which the waiter starts its routine.
    World::RunFor(duration + 0.05f);
    EXPECT_EQ(waiter->seen, Vec3(3, 0, 0)) << duration;
    EXPECT_TRUE(waiter->hadEnded) << duration;
  }
}

TEST_F(Tweens, StartFromWhereTheObjectIsAfterTheDelay) {
  std::string story;
  Tween::MoveTo(
      object, {4, 0, 0},
      {.duration = 1, .delay = 1, .onStart = [&] { story += "start "; }, .onEnd = [&] { story += "end "; }});
  World::RunFor(0.5f);
  EXPECT_EQ(story, "");
  object->SetLocalPosition({2, 0, 0});
  World::RunFor(1);
  EXPECT_EQ(story, "start ");
  // At 1.5 s the motion is half done. From 2, read when the delay ended, that is 3; a start read
  // at the call would give 2.
  EXPECT_NEAR(object->LocalPosition().x, 3, 0.05f);
  World::RunFor(1);
  EXPECT_EQ(story, "start end ");
  EXPECT_EQ(object->LocalPosition(), Vec3(4, 0, 0));
}

TEST_F(Tweens, MovesAndPulsesCancelEachOther) {
  bool ended = false;
  Tween::MoveTo(object, {4, 0, 0}, {.duration = 1, .onEnd = [&] { ended = true; }});
  Tween::TurnTo(object, {0, 0, 90}, {.duration = 1});
  World::RunFor(0.5f);
  const Vec3 reached = object->LocalPosition();
  // Cancels the move but leaves the turn alone, which still reaches 90 at the end of the test
  // instead of stopping near 45. The cancelled move does not call its onEnd.
  Tween::Pulse(object, Vec3(2), Vec3(1), 1);
  World::RunFor(0.5f);
  EXPECT_EQ(object->LocalPosition(), reached);
  const Vec3 scale = object->LocalScale();
  EXPECT_NEAR(scale.x, 1.5f, 0.05f);
  Tween::Stop(object);  // the other channel
  Tween::MoveTo(object, {0, 0, 0}, {.duration = 1});
  World::RunFor(2);
  EXPECT_EQ(object->LocalScale(), scale);
  EXPECT_EQ(object->LocalPosition(), Vec3(0));
  EXPECT_NEAR(object->LocalAngles().z, 90, 0.01f);
  EXPECT_FALSE(ended);
}

TEST_F(Tweens, AnEndMayStartTheNext) {
  int ends = 0;
  std::function<void()> next = [&] {
    ++ends;
    Tween::CancelAll(object);
    // With a duration of 0 the step is taken by the end of the frame that starts it, but onEnd
    // waits for the next frame. So the call and two frames make three ends and three steps, and
    // the chain cannot loop forever inside one frame. CancelAll runs here while an end is being
    // handled.
    Tween::MoveBy(object, {1, 0, 0}, {.duration = 0, .onEnd = next});
  };
  next();
  World::RunFrame();
  World::RunFrame();
  EXPECT_EQ(ends, 3);
  EXPECT_EQ(object->LocalPosition(), Vec3(3, 0, 0));
}

TEST_F(Tweens, GoQuietlyWithTheirObject) {
  bool ended = false;
  Tween::Value(object, 0, 1, [](float) {}, {.duration = 0.1f, .onEnd = [&] { ended = true; }});
  World::Destroy(object);
  World::RunFor(1);
  EXPECT_FALSE(ended);
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(Tweens, TurnsGoTheirWay) {
  object->SetLocalAngles({0, 0, -45});
  Tween::TurnTo(object, {0, 0, 45}, {.duration = 1});
  World::RunFor(0.5f);
  // The short way from -45 to 45 leads through 0; the long way would be near 180 now.
  EXPECT_NEAR(AngleDifference(0, object->LocalAngles().z), 0, 2);
  World::RunFor(0.6f);
  Tween::TurnBy(object, {0, 0, 360}, {.duration = 1});
  World::RunFor(0.5f);
  // TurnBy keeps full turns: half of 360 on top of 45 is 225. A turn to an angle would see no way
  // to go.
  EXPECT_NEAR(object->LocalAngles().z, 225, 0.1f);
  World::RunFor(0.6f);
  EXPECT_NEAR(object->LocalAngles().z, 45, 0.01f);
}

TEST_F(Tweens, BackAndForth) {
  std::vector<float> values;
  // A leg of 0.05 s is three frames, so two legs make six values. The first comes after a frame
  // has passed and is therefore a third, not 0.
  Tween::Value(object, 0, 1, [&](float value) { values.push_back(value); }, {.duration = 0.05f, .legs = 2});
  World::RunFor(0.5f);
  ASSERT_EQ(values.size(), 6u);
  const float expected[] = {1 / 3.0f, 2 / 3.0f, 1, 2 / 3.0f, 1 / 3.0f, 0};
  for (int i = 0; i < 6; ++i) EXPECT_NEAR(values[i], expected[i], 0.001f);

  Tween::MoveAxisTo(object, 1, 2, {.duration = 0.5f, .legs = 0});
  // With 0 legs the motion goes on until it is cancelled. 10.25 s are 20.5 legs of 0.5 s: back at
  // 0 after twenty, then half way to 2, which is 1.
  World::RunFor(10.25f);
  EXPECT_NEAR(object->LocalPosition().y, 1, 0.15f);
  Tween::CancelAll(object);
  const Vec3 reached = object->LocalPosition();
  World::RunFor(0.1f);
  EXPECT_EQ(object->LocalPosition(), reached);
}

TEST_F(Tweens, ShakesAndPunchesComeBack) {
  object->SetLocalAngles({0, 0, 10});
  Tween::Shake(object, {0, 0, 20}, 3, {.duration = 1});
  Tween::Punch(object, Vec3(1.2f));
  float lowest = 10, highest = 10, largest = 1;
  // 62 frames are a little more than the second the shake lasts, so both motions are over when the
  // loop ends.
  for (int i = 0; i < 62; ++i) {
    World::RunFrame();
    const float angle = AngleDifference(0, object->LocalAngles().z);
    lowest = std::min(lowest, angle);
    highest = std::max(highest, angle);
    largest = std::max(largest, object->LocalScale().x);
  }
  // A shake of 20 around 10 can span -10 to 30. The bounds ask for at least 14 to either side, so
  // it must swing both ways.
  EXPECT_LT(lowest, -4);
  EXPECT_GT(highest, 24);
  EXPECT_GT(largest, 1.1f);
  EXPECT_NEAR(object->LocalAngles().z, 10, 0.01f);
  EXPECT_EQ(object->LocalScale(), Vec3(1));
}

TEST_F(Tweens, StoppingCanJumpToTheEnd) {
  Tween::ScaleTo(object, Vec3(3), {.duration = 1});
  World::RunFor(0.5f);
  Tween::Stop(object, true);
  EXPECT_EQ(object->LocalScale(), Vec3(3));
}
