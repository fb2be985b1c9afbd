#include <gtest/gtest.h>

#include "core/StartGame.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

TEST(WormScript, LeavesFingersToOthersOnceItIsSquashed) {
  StartGame();
  const auto stages = StageController::instance();
  stages->LoadStage(StageID::Stage8, nullptr);
  World::RunFor(3);
  const Ref<TouchableObject> worm = stages->currentStage->object->Child("Worm")->Get<TouchableObject>();
  const auto touched = [&] { return stages->GetTouchableObject(Vec3(Vec2(worm->object->Position()), -50)); };
  ASSERT_EQ(touched(), worm);
  worm->TouchAction(0, TouchType::Began, worm->object->Position());
  EXPECT_NE(touched(), worm);
  World::RunFor(10);
  EXPECT_EQ(touched(), worm) << "it comes again";
}
