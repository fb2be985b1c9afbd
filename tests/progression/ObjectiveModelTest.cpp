/*
 * Checks how objectives are dealt from a table into three slots, and how they survive saving and
 * loading. Each test stores its own ObjectiveInfo table, then Start builds a new model from a
 * save, and Present tells what the slots hold. The table has to be stored before Start, which is
 * when the tests expect a change to show. Replace moves a slot on to its next objective.
 */
#include <gtest/gtest.h>

#include "core/PlayScene.h"
#include "core/StoreTable.h"
#include "progression/ObjectiveModel.h"

namespace {

class ObjectiveModelTest : public testing::Test {
 protected:
  static Json Row(const char* id, int total, float loopable) {
    return {{"ObjectiveID", id},
            {"ObjectiveCategory", "Money"},
            {"TotalProgress", total},
            {"CostSkip", 5},
            {"Loopable ( 0 = Not,  1 = no change , anything else = multiplier )", loopable}};
  }
  // Works as a restart of the game would. An earlier model is destroyed and given a frame to go
  // before the next one is made, and the save is loaded before the new one sees its first frame.
  void Start(const SaveDict& saved) {
    if (model) World::Destroy(model->object);
    World::RunFrame();
    model = World::Create("Objectives")->Add<ObjectiveModel>();
    model->LoadSaveDict(saved);
    World::RunFrame();
  }
  static std::string Told(const ObjectiveModel::Objective& objective) {
    return fmt::format("{} {}", ToName(objective->objectiveID), objective->totalProgress);
  }
  std::vector<std::string> Present() const {
    std::vector<std::string> told;
    for (const auto& objective : model->GetCurrentObjective()) told.push_back(Told(objective));
    return told;
  }
  using Texts = std::vector<std::string>;

  // Declared before the model, so it is destroyed after the reference to it.
  PlayScene scene;
  Ref<ObjectiveModel> model;
};

// A looping row is dealt five times in all: objMoney1 asks for 10, 20, 30, 40 and 50, and
// objBossKill1 for 3 each time. The factor 0.5 brings nothing back, and the second objMoney1 row
// and the unknown name are passed over. That makes 1 + 5 + 1 + 5 = 12 objectives, one for each
// turn of the loop.
TEST_F(ObjectiveModelTest, ComeInOrderAndSomeComeAgain) {
  StoreTable("ObjectiveInfo", {Row("objLevel1", 5, 0), Row("objMoney1", 10, 2), Row("objLevel2", 8, 0.5f),
                               Row("objMoney1", 99, 0), Row("objBossKill1", 3, 1), Row("objNonsense", 3, 1)});
  Start({});
  EXPECT_EQ(Present(), Texts({"objLevel1 5", "objMoney1 10", "objLevel2 8"}));
  Texts next;
  for (int i = 0; i < 12; ++i) {
    EXPECT_EQ(model->GetTotalComplete(), i);
    model->Replace(model->GetCurrentObjective()[static_cast<size_t>(i % 3)]);
    // Slots are numbered from 1 here, so replacing the first one gives 1.
    EXPECT_EQ(model->newestObjective, i % 3 + 1);
    next.push_back(Told(model->GetCurrentObjective()[static_cast<size_t>(i % 3)]));
    Start(model->GetSaveDict());  // which changes nothing
  }
  EXPECT_EQ(next, Texts({"objBossKill1 3", "objMoney1 20", "objBossKill1 3", "objMoney1 30", "objBossKill1 3",
                         "objMoney1 40", "objBossKill1 3", "objMoney1 50", "objBossKill1 3", "Done 1",
                         "Done 1", "Done 1"}));
  EXPECT_EQ(model->GetTotalComplete(), model->totalObjectives);
}

TEST_F(ObjectiveModelTest, OutliveAnImpossibleSave) {
  StoreTable("ObjectiveInfo", {Row("objLevel1", 5, 0), Row("objMoney1", 10, 2), Row("objLevel2", 8, 0)});
  Start({});
  SaveDict saved = model->GetSaveDict();
  // A loop count far beyond the last round is held at that round, so objMoney1 asks for 10 * 5 =
  // 50 and nothing overflows.
  saved.Set("objectiveBLoop", INT_MAX);
  Start(saved);
  EXPECT_EQ(Present(), Texts({"objLevel1 5", "objMoney1 50", "objLevel2 8"}));
}

TEST_F(ObjectiveModelTest, FollowTheirTable) {
  StoreTable("ObjectiveInfo", {Row("objLevel1", 5, 0), Row("objMoney1", 10, 0), Row("objLevel2", 8, 0)});
  Start({});
  // All three rows are already dealt, so the slot has nothing to follow and becomes Done.
  model->Replace(model->objectiveB);
  model->objectiveA->SetProgress(2);
  ASSERT_EQ(Present(), Texts({"objLevel1 5", "Done 1", "objLevel2 8"}));
  const SaveDict saved = model->GetSaveDict();

  // One that has gone makes room, and new ones come to a player who had done them all.
  StoreTable("ObjectiveInfo", {Row("objLevel1", 5, 0), Row("objMoney1", 10, 0), Row("objLevel3", 9, 0),
                               Row("objMoney2", 20, 0), Row("objMoney3", 30, 0)});
  Start(saved);
  // The first slot keeps its objective and progress. The Done slot and the one whose row has
  // vanished are filled from the rows after the third, so objLevel3 is not dealt.
  EXPECT_EQ(Present(), Texts({"objLevel1 5", "objMoney2 20", "objMoney3 30"}));
  EXPECT_EQ(model->objectiveA->currentProgress, 2);
}

TEST_F(ObjectiveModelTest, OutliveATableThatIsTooShort) {
  const Json rows{Row("objLevel1", 5, 0), Row("objMoney1", 10, 0), Row("objLevel2", 8, 0)};
  StoreTable("ObjectiveInfo", rows);
  Start({});
  model->objectiveC->SetProgress(2);
  // First an empty table, then one with only the middle row. The third slot shows Done meanwhile,
  // yet the save still remembers its objective and progress, which return with the full table.
  for (const Json& table : {Json::array(), Json::array({rows[1]})}) {
    StoreTable("ObjectiveInfo", table);
    Start(model->GetSaveDict());
    EXPECT_EQ(model->objectiveC->objectiveID, ObjectiveID::Done);
    StoreTable("ObjectiveInfo", rows);
    Start(model->GetSaveDict());
    EXPECT_EQ(Present(), Texts({"objLevel1 5", "objMoney1 10", "objLevel2 8"}));
    EXPECT_EQ(model->objectiveC->currentProgress, 2);
  }
}

TEST_F(ObjectiveModelTest, AreNotLostWhenSavedBeforeTheFirstFrame) {
  SaveDict saved;
  saved.Set("objectiveA", ObjectiveID::objMoney7);
  saved.Set("progressA", 12);
  model = World::Create("Objectives")->Add<ObjectiveModel>();
  model->LoadSaveDict(saved);
  // No frame has run since the model was made, so this save must hand back what was loaded and not
  // what a fresh model would hold.
  const SaveDict again = model->GetSaveDict();
  EXPECT_EQ(again.GetValueOrDefault("objectiveA", ""), "objMoney7");
  EXPECT_EQ(again.GetValueOrDefault("progressA", 0), 12);
}

}  // namespace
