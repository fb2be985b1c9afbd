/*
 * Tests the knocks at a toilet door, which gives way to the third one when vacant and to none when
 * occupied.
 */
#include "stages/OnStage.h"

namespace {

using ToiletScriptTest = OnStage;

TEST_F(ToiletScriptTest, OpensAtTheThirdKnockOnAVacantDoor) {
  Enter(StageID::Stage4);
  stages->currentStage->ShowFeature(0, true, true);
  World::RunFrame();
  const Ref<SceneObject> toilet = Prop("Toilet"), door = toilet->Child("Door");
  const auto knock = [&](TouchType touch) {
    Touch(toilet, touch);
    World::RunFor(0.4f);
  };
  knock(TouchType::Began);
  knock(TouchType::Moved);
  knock(TouchType::Ended);
  // A finger that moves or lifts is no knock, so this is the second and not the fourth, and the
  // door must still be there.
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
