#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "boss/BossSpecialScripts.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

namespace {

TEST(CoffinBoxScript, ReturnsASkeletonForAWhileWithHisHealth) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const auto stages = StageController::instance();
  stages->LoadStage(StageID::Stage7, nullptr);
  const auto bosses = BossController::instance();
  const Ref<BossScript> boss = bosses->SpawnLastBoss();
  World::RunFor(19);  // it has begun to rattle
  const Ref<SceneObject> coffin = stages->currentStage->object->Child("Coffin");
  coffin->Child("Lid")->Get<TouchableObject>()->TouchAction(0, TouchType::Began, coffin->Position());
  ASSERT_TRUE(coffin->Child("Open")->IsActive());

  boss->SetHP(boss->CurrentHP() - 7);
  const float health = boss->CurrentHP();
  boss->SetBeingDragged(true);
  for (float time = 0; time < 1.5f && boss; time += 0.1f) {
    boss->MoveBossTo({Vec2(coffin->Position()), 0});
    World::RunFor(0.1f);
  }
  EXPECT_FALSE(bosses->GetLocalBoss());
  World::RunFor(4);
  const auto skeleton = bosses->GetLocalBoss().As<BossSkeletonScript>();
  ASSERT_TRUE(skeleton);
  EXPECT_NEAR(skeleton->CurrentHP(), health, 5);
  World::RunFor(22);
  EXPECT_FALSE(bosses->GetLocalBoss().As<BossSkeletonScript>());
  EXPECT_TRUE(bosses->GetLocalBoss());
}

}  // namespace
