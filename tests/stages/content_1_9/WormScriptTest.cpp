/*
 * Tests that a squashed worm takes no touches until it is back, by asking the stage what a finger
 * at its place would meet.
 */
#include "stages/OnStage.h"

using WormScriptTest = OnStage;

TEST_F(WormScriptTest, LeavesFingersToOthersOnceItIsSquashed) {
  Enter(StageID::Stage8);
  World::RunFor(2.5f);
  const Ref<TouchableObject> worm = Prop("Worm")->Get<TouchableObject>();
  const auto touched = [&] { return stages->GetTouchableObject(Vec3(Vec2(worm->object->Position()), -50)); };
  ASSERT_EQ(touched(), worm);
  Touch(worm->object);
  EXPECT_NE(touched(), worm);
  World::RunFor(10);
  EXPECT_EQ(touched(), worm) << "it comes again";
}
