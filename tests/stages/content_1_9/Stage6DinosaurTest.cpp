#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

namespace {

TEST(Stage6Puddle, MakesTheDinosaurStampAtTheFourthTouch) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const auto stages = StageController::instance();
  stages->LoadStage(StageID::Stage6, nullptr);
  stages->currentStage->ShowFeature(0, true, false);
  const Ref<BossScript> boss = BossController::instance()->SpawnLastBoss();
  boss->actionTimer = 1000;  // nothing hurts him while he makes a second boss
  World::RunFor(0.5f);
  const Ref<SceneObject> puddle = stages->currentStage->object->Child("Dinosaur/PuddleTouch");
  const auto lostAfterTouch = [&] {
    const float before = boss->CurrentHP();
    boss->MoveBossTo({Vec2(puddle->Position()) + Vec2(0, 1), 0});
    World::RunFor(0.1f);
    puddle->Get<TouchableObject>()->TouchAction(0, TouchType::Began, puddle->Position());
    World::RunFor(2);
    return before - boss->CurrentHP();
  };
  for (int tap = 0; tap < 3; ++tap) EXPECT_LE(lostAfterTouch(), 0) << tap;
  EXPECT_GT(lostAfterTouch(), 10);
  EXPECT_LE(lostAfterTouch(), 0);
}

}  // namespace
