/*
 * Takes the stages one by one through the same demands: a quiet log, two features to win, sparks
 * in view, attacks that reach the boss, and props and a boss that a finger can get at. Stage
 * numbers are cast straight to StageID, with 1 to 30 as the originals and 31 to 60 as their
 * mirrors. The tests load a stage through StageController, then work on currentStage and its
 * stageFeatures, which hold what can be won there. Some need the whole game started, while others
 * make do with the play scene.
 */
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/DraggableObject.h"
#include "core/GameController.h"
#include "core/Hand.h"
#include "core/StartGame.h"
#include "platform/log/SilentLog.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageScript.h"

namespace {

// The parameter is the stage number, so each stage is a test of its own and a failure names it.
class AStage : public testing::TestWithParam<int> {};

// With all that can be won on it, while the boss fools about.
TEST_P(AStage, LivesForAMinuteAndIsSilentInTheLog) {
  StartGame();
  // What the start itself logged is dropped, so that the stage alone is judged.
  Log::ClearEntries();
  const auto stages = StageController::instance();
  stages->LoadStage(static_cast<StageID>(GetParam()), nullptr);
  // A failed load keeps the former stage, and without this check the minute would be spent on the
  // wrong one.
  ASSERT_EQ(stages->currentStage->stageID, static_cast<StageID>(GetParam()));
  for (const auto& feature : stages->currentStage->stageFeatures) feature->ShowFeature(true);
  BossController::instance()->SpawnLastBoss();
  World::RunFor(60);
  // The reset and the change to another stage belong to the trial too. Each gets a second, in
  // which anything left over from the old stage could still log.
  GameController::instance()->StageResetDelegate();
  World::RunFor(1);
  stages->LoadStage(StageID::Stage1, nullptr);
  World::RunFor(1);
  ExpectSilentLog();
}
// Range leaves out its end, so this gives 1 to 30.
INSTANTIATE_TEST_SUITE_P(Every, AStage, testing::Range(1, 31));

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
      // DefeatBattleBoss returns the index of the feature that the victory unlocks, and that index
      // is what gets shown. As each feature is checked just before and just after its battle, the
      // victories have to unlock them in the order of the list.
      stages->currentStage->ShowFeature(stages->DefeatBattleBoss(stages->currentStage->stageID), false, true);
      EXPECT_TRUE(feature->object->IsActive()) << number;
    }
  }
}

TEST(EveryStage, GreetsWhatIsWonWithSparksThatThePlayerSees) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  for (int number = 1; number <= 30; ++number) {
    StageController::instance()->LoadStage(static_cast<StageID>(number), nullptr);
    for (const auto& feature : StageController::instance()->currentStage->stageFeatures) {
      // Checked on its own because the loop below would pass without a word if there were no
      // places at all.
      EXPECT_FALSE(feature->unlockParticlePlayPositions.empty()) << "stage " << number;
      for (const auto& place : feature->unlockParticlePlayPositions) {
        // In view coordinates the visible picture runs from 0 to 1 both ways, with its middle at
        // 0.5. A place right on the border counts as out of sight.
        const Vec3 view = Camera::Main()->WorldToView(place->Position());
        EXPECT_TRUE(view.x > 0 && view.x < 1 && view.y > 0 && view.y < 1)
            << "stage " << number << ", " << feature->object->Name();
      }
    }
  }
}

// Later on these come in their own time.
TEST(EveryStage, ShowsOffAtOnceWhatHasJustBeenWon) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  // Stage number, index of the feature in its list, and the name of an object that appears once
  // the feature is at work.
  const std::tuple<int, int, const char*> signs[] = {
      {3, 0, "Snack(Clone)"}, {5, 0, "Eye1"}, {6, 1, "RunningDino(Clone)"}};
  for (const auto& [number, feature, sign] : signs) {
    StageController::instance()->LoadStage(static_cast<StageID>(number), nullptr);
    World::RunFor(1);
    // The stage has had a second to bring the object by itself, so finding it later is the doing
    // of ShowFeature.
    EXPECT_FALSE(World::Find(sign)) << sign;
    StageController::instance()->currentStage->ShowFeature(feature, true, true);
    World::RunFor(1);
    EXPECT_TRUE(World::Find(sign)) << sign;
  }
}

// What attacks by itself must reach him where he usually stands.
TEST(EveryStage, HurtsTheBossInTheMiddleWithWhatIsWon) {
  StartGame();
  const auto stages = StageController::instance();
  // Stage number and the index of the feature that attacks there.
  const std::pair<int, int> attackers[] = {{12, 0}, {13, 1}, {15, 0}, {16, 0}, {20, 1},
                                           {25, 0}, {27, 1}, {28, 1}, {30, 1}};
  for (const auto& [number, feature] : attackers) {
    stages->LoadStage(static_cast<StageID>(number), nullptr);
    const Ref<BossScript> boss = BossController::instance()->SpawnLastBoss();
    // Far beyond the minute that follows, so that he doesn't start on something of his own and
    // leave the middle.
    boss->actionTimer = 1000;
    World::RunFor(1);
    stages->currentStage->ShowFeature(feature, true, true);
    // Goes on second by second and stops at the first wound, so just a stage that fails to hurt
    // him costs the full minute.
    for (int second = 0; second < 60 && boss->CurrentHP() == boss->GetMaxHealth(); ++second) World::RunFor(1);
    EXPECT_LT(boss->CurrentHP(), boss->GetMaxHealth()) << "stage " << number;
  }
}

TEST(EveryStage, HasAMirrorStageWithTheSameProps) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const auto stages = StageController::instance();
  for (int number = 31; number <= 60; ++number) {
    stages->LoadStage(static_cast<StageID>(number), nullptr);
    ASSERT_EQ(stages->currentStage->stageID, static_cast<StageID>(number));
    // The original is read as a template and not loaded as a stage, so currentStage is still the
    // mirror. Mirror 31 belongs to stage 1 and mirror 60 to stage 30.
    const Ref<SceneObject> original = Templates::Load("Prefabs/Stages/Stage" + std::to_string(number - 30));
    EXPECT_EQ(stages->currentStage->stageFeatures.size(), original->Get<StageScript>()->stageFeatures.size());
  }
}

// Shows every feature without playing for it, so that the reach of a finger is tried with all the
// props in the way.
void LoadWithAllFeatures(int number) {
  const auto stages = StageController::instance();
  stages->LoadStage(static_cast<StageID>(number), nullptr);
  for (const auto& feature : stages->currentStage->stageFeatures) feature->ShowFeature(false);
}

TEST(EveryStage, LetsAFingerTakeTheBossWhereverHeStands) {
  StartGame();
  Hand hand;
  for (int number = 1; number <= 30; ++number) {
    LoadWithAllFeatures(number);
    // A worm that crawls over him comes first.
    if (const auto worm = World::Find("Worm")) World::Destroy(worm);
    BossController::instance()->SpawnLastBoss();
    World::RunFor(2);
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    boss->actionTimer = 1000;
    for (const float x : {-6, -4, -2, 0, 2, 4, 6}) {
      boss->MoveBossTo({x, -2, boss->body->object->Position().z});
      // The frame lets him take up his new place before the finger comes down on it.
      World::RunFrame();
      // Head and body are both turned into Ref<BodyPart>, since a list in braces needs elements of
      // one type.
      for (const Ref<BodyPart>& part : {Ref<BodyPart>(boss->head), Ref<BodyPart>(boss->body)}) {
        hand.Press(part->object->Position());
        hand.Hold(0.02f);
        EXPECT_TRUE(part->object->Get<DraggableObject>()->isBeingDragged)
            << "stage " << number << ", his " << part->object->Name() << " at " << x;
        // The finger has to be free again before it can press the next part.
        hand.Lift();
      }
    }
  }
}

TEST(EveryStage, LetsAFingerReachAllThatCanBeTouched) {
  StartGame();
  Hand hand;
  const auto stages = StageController::instance();
  for (int number = 1; number <= 30; ++number) {
    LoadWithAllFeatures(number);
    // He could stand in front of a prop and take the touch meant for it.
    BossController::instance()->RemoveAllBosses();
    World::RunFor(2);
    for (const auto& thing : stages->currentStage->object->GetAllBelow<TouchableObject>()) {
      // The callback stays with the thing after this turn of the loop, so it shares ownership of
      // the flag instead of referring to a local variable.
      const auto told = std::make_shared<bool>(false);
      thing->WhenPressed(
          thing.Get(), [] { return true; }, [told] { *told = true; });  // some have to wait
      std::optional<Vec3> place;
      bool isThere = false;
      for (const auto& collider : thing->object->GetAll<Collider>()) {
        collider->SetEnabled(true);  // some sleep until something sparkles or ripens
        const Bounds box = collider->WorldBounds();
        // Tries a grid of five by five points over the box, kept a tenth away from its edges.
        // Point 0 lies at 10% both ways, point 12 in the middle and point 24 at 90%. The first
        // point that serves ends the search.
        for (int i = 0; i < 25 && !place; ++i) {
          const Vec2 share(static_cast<float>(i % 5) / 4, static_cast<float>(i / 5) / 4);
          const Vec3 at(glm::mix(Vec2(box.min), Vec2(box.max), 0.1f + 0.8f * share), -20);
          // Points off the screen don't count. If that goes for all points of a thing, isThere
          // stays false and the thing is passed over instead of failing.
          if (std::abs(at.x) > 8.5f || std::abs(at.y) > 4.8f) continue;
          isThere = true;
          // The point must be clear of the display, and the stage must pick this very thing there
          // and not one that covers it.
          if (!stages->TouchedHUD(at) && stages->GetTouchableObject(at) == thing) place = at;
        }
      }
      if (!isThere) continue;
      ASSERT_TRUE(place) << "stage " << number << ", " << thing->object->Name();
      hand.Tap(*place);
      EXPECT_TRUE(*told) << "stage " << number << ", " << thing->object->Name();
    }
  }
}

}  // namespace
