/*
 * Starts motions on one object and checks where it stands after a stretch of simulated time. They
 * advance only while the World runs, and a later move or StopAnimation can cut them short.
 */
#include <gtest/gtest.h>

#include "core/VNTool.h"

namespace {

class Motions : public testing::Test {
 protected:
  Ref<SceneObject> object = World::Create("Panel");
};

}  // namespace

TEST_F(Motions, MovesKnowTheLineAndTheSpring) {
  struct {
    Easing easing;
    float x;  // at 58 % of the way
  } cases[] = {{Easing::Linear, 0.58f}, {Easing::QuarticIn, 0.58f}, {Easing::Spring, 1.084f}};
  for (const auto& c : cases) {
    object->SetLocalPosition(Vec3(0));
    VNTool::MoveTo(object, {1, 0, 0}, c.easing, 100 / 60.0f, 0);
    World::RunFor(58 / 60.0f);
    EXPECT_NEAR(object->LocalPosition().x, c.x, 0.002f) << ToName(c.easing);
  }
}

TEST_F(Motions, ACancelledMoveCallsNobody) {
  std::string story;
  VNTool::MoveTo(
      object, {1, 0, 0}, 1, 0.5f, Easing::Linear, [&] { story += "start "; }, [&] { story += "end "; });
  // The move waits half a second and is halfway, at 0.5, when MoveBy replaces it. One unit from
  // there gives 1.5, and the first end callback is never called.
  World::RunFor(1);
  VNTool::MoveBy(object, {1, 0, 0}, 1, 0, Easing::Linear, {}, [&] { story += "second "; });
  World::RunFor(2);
  EXPECT_EQ(story, "start second ");
  EXPECT_NEAR(object->LocalPosition().x, 1.5f, 0.02f);
}

TEST_F(Motions, AnimationsOfTheInterfaceLeaveMovesAlone) {
  VNTool::MoveTo(object, {1, 0, 0}, 1);
  VNTool::ScaleTo(object, Vec3(2), 1);
  VNTool::RotateBy(object, {0, 0, 360}, 1);
  World::RunFor(0.5f);
  // Scale and angle stay at their halfway values, 1.5 and 180, while the move goes on to its goal.
  VNTool::StopAnimation(object);
  World::RunFor(0.6f);
  EXPECT_EQ(object->LocalPosition(), Vec3(1, 0, 0));
  EXPECT_NEAR(object->LocalScale().x, 1.5f, 0.02f);
  EXPECT_NEAR(object->LocalAngles().z, 180, 0.1f);
}
