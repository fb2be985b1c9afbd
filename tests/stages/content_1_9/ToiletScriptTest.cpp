#include <gtest/gtest.h>

#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

namespace {

TEST(ToiletScript, OpensAtTheThirdKnockOnAVacantDoor) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const auto stages = StageController::instance();
  stages->LoadStage(StageID::Stage4, nullptr);
  stages->currentStage->ShowFeature(0, true, true);
  World::RunFrame();
  const Ref<SceneObject> toilet = stages->currentStage->object->Child("Toilet"), door = toilet->Child("Door");
  const auto knock = [&](TouchType touch) {
    toilet->Get<TouchableObject>()->TouchAction(0, touch, toilet->Position());
    World::RunFor(0.4f);
  };
  knock(TouchType::Began);
  knock(TouchType::Moved);
  knock(TouchType::Ended);
  knock(TouchType::Began);
  EXPECT_TRUE(door->IsActive());
  knock(TouchType::Began);
  EXPECT_FALSE(door->IsActive());
  EXPECT_EQ(door->Child("Sign")->Get<Sprite>()->SpriteName(), "Stage4_ToiletDoorOcc");
  World::RunFor(3);
  EXPECT_TRUE(door->IsActive());
  knock(TouchType::Began);
  knock(TouchType::Began);
  knock(TouchType::Began);
  EXPECT_TRUE(door->IsActive());  // somebody is in there
}

}  // namespace
