#include <gtest/gtest.h>

#include <set>

#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/GameController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageScript.h"

namespace {

// Each stage with all that can be won on it, while the boss fools about.
TEST(EveryStage, LivesForAMinuteAndIsSilentInTheLog) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const auto stages = StageController::instance();
  for (int number = 1; number <= 30; ++number) {
    const auto stage = static_cast<StageID>(number);
    Log::ClearEntries();
    stages->LoadStage(stage, nullptr);
    ASSERT_EQ(stages->currentStage->stageID, stage);
    for (size_t feature = 0; feature < stages->currentStage->stageFeatures.size(); ++feature) {
      stages->currentStage->ShowFeature(static_cast<int>(feature), true, true);
    }
    BossController::instance()->SpawnLastBoss();
    World::RunFor(60);
    GameController::instance()->StageResetDelegate();
    World::RunFor(1);
    std::set<std::string> told;
    for (const LogEntry& entry : Log::Entries()) {
      if (entry.kind >= LogKind::Error && told.insert(entry.text).second)
        ADD_FAILURE() << ToName(stage) << ": " << entry.text << "\n  in " << entry.trace;
    }
  }
}

TEST(EveryStage, BringsSomethingNewWithEachOfItsFirstTwoBattles) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const auto stages = StageController::instance();
  StageModel::instance()->GetStageInfo(StageID::Stage1)->SetUnlockedFeatures(0);
  for (int number = 1; number <= 30; ++number) {
    stages->LoadStage(static_cast<StageID>(number), nullptr);
    const auto features = stages->currentStage->stageFeatures;
    ASSERT_EQ(features.size(), 2) << number;
    for (const auto& feature : features) {
      EXPECT_FALSE(feature->object->IsActive()) << number;
      stages->currentStage->ShowFeature(stages->DefeatBattleBoss(BossID::None), false, true);
      EXPECT_TRUE(feature->object->IsActive()) << number;
    }
  }
}

TEST(EveryStage, HasAMirrorStageWithTheSameProps) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const auto stages = StageController::instance();
  for (int number = 31; number <= 60; ++number) {
    stages->LoadStage(static_cast<StageID>(number), nullptr);
    ASSERT_EQ(stages->currentStage->stageID, static_cast<StageID>(number));
    const Ref<SceneObject> original = Templates::Load("Prefabs/Stages/Stage" + std::to_string(number - 30));
    EXPECT_EQ(stages->currentStage->stageFeatures.size(), original->Get<StageScript>()->stageFeatures.size());
  }
}

}  // namespace
