// What counts towards the objectives, and the panel that pays for them.
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "boss/BossCustomizationController.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/VNConst.h"
#include "platform/input/Fingertip.h"
#include "platform/network/LocalServer.h"
#include "progression/ObjectiveController.h"
#include "progression/panels/ObjectivePanel.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"

namespace {

class ObjectiveControllerTest : public testing::Test {
 protected:
  void SetUp() override {
    // The local server has to stand in before StartGame, because the start can already send
    // requests.
    server.BecomeGameServer();
    StartGame();
    player = PlayerModel::instance();
    // This is the lowest level at which progress counts. One level lower, CountsWhatHappens
    // expects every event to be ignored.
    player->level = VNConst::LEVEL_UNLOCK_OBJECTIVES;
    model = ObjectiveModel::instance();
    objectives = ObjectiveController::instance();
  }
  // Rewrites an objective in place, so the slot in the model keeps the same object and only what
  // it asks for changes. Its reward and skip price stay as they were, so a test that depends on
  // them sets or reads them itself.
  static void Ask(const ObjectiveModel::Objective& objective, ObjectiveCategory category, int total,
                  WeaponID weapon = WeaponID::None) {
    objective->objectiveCategory = category;
    objective->totalProgress = total;
    objective->currentProgress = 0;
    objective->weapon = weapon;
  }
  // Calls the delegate as if a boss had just been knocked out, so no fight has to be played. Only
  // the weapon matters to these tests.
  static void KnockOutWith(WeaponID weapon) {
    BossController::instance()->bossDeathDelegate("", false, weapon, nullptr, false);
  }

  LocalServer server;
  Ref<PlayerModel> player;
  Ref<ObjectiveModel> model;
  Ref<ObjectiveController> objectives;
};

// Each row runs its event twice on the same objective. One level too low it must leave the
// progress at 0, and at the unlocking level it must add exactly the expected amount. The total of
// 1000 is far above what any row adds, so none completes the objective.
TEST_F(ObjectiveControllerTest, CountsWhatHappens) {
  using enum ObjectiveCategory;
  const auto bosses = BossController::instance();
  // The weapon here is the one that the objective asks for. The one that strikes is inside the
  // event, so a row can pair an Apple knock-out with an Egg objective and expect 0.
  struct Case {
    ObjectiveCategory category;
    std::function<void()> event;
    int progress;
    WeaponID weapon = WeaponID::None;
  };
  // Apple counts for an Egg objective by category but not by weapon, while Luger counts for
  // neither. Spending gold takes nothing off the progress. A Level objective shows the level
  // reached, not the number of events, so a single point of XP brings it to the player's whole
  // level.
  const std::vector<Case> cases{
      {BossKill, [] { KnockOutWith(WeaponID::Egg); }, 1},
      {WeaponKill, [] { KnockOutWith(WeaponID::Egg); }, 1, WeaponID::Egg},
      {WeaponKill, [] { KnockOutWith(WeaponID::Apple); }, 0, WeaponID::Egg},
      {WeaponCategoryKill, [] { KnockOutWith(WeaponID::Apple); }, 1, WeaponID::Egg},
      {WeaponCategoryKill, [] { KnockOutWith(WeaponID::Luger); }, 0, WeaponID::Egg},
      {WeaponCategoryKill, [] { KnockOutWith(WeaponID::None); }, 0, WeaponID::Egg},
      {BossWakeUp, [&] { player->TryUseHeart(); }, 1},
      {BossWakeUp, [&] { bosses->ReviveAllBosses(); }, 0},  // as a finisher does
      {Money, [&] { player->AddGold(120); }, 120},
      {Money, [&] { player->AddGold(-120); }, 0},
      {BirdSpin, [&] { objectives->AddToBirdSpins(true); }, 1},
      {BirdSecondSpin, [&] { objectives->AddToBirdSpins(true); }, 0},
      {BirdSecondSpin, [&] { objectives->AddToBirdSpins(false); }, 1},
      {Level, [&] { player->AddXP(1); }, VNConst::LEVEL_UNLOCK_OBJECTIVES},
  };
  for (const Case& c : cases) {
    Ask(model->objectiveB, c.category, 1000, c.weapon);
    // The rows share one player, so XP and level are set again before each event rather than left
    // as the previous row made them.
    player->xp = 0;
    player->level = VNConst::LEVEL_UNLOCK_OBJECTIVES - 1;
    c.event();
    EXPECT_EQ(model->objectiveB->currentProgress, 0) << "a beginner: " << ToName(c.category);
    player->level = VNConst::LEVEL_UNLOCK_OBJECTIVES;
    c.event();
    EXPECT_EQ(model->objectiveB->currentProgress, c.progress) << ToName(c.category);
  }
}

TEST_F(ObjectiveControllerTest, PayAndMakeRoomForTheNext) {
  // Keeps the old objective alive after another has taken its slot, so that the later calls can
  // offer it again.
  const auto first = model->objectiveA;
  Ask(first, ObjectiveCategory::Money, 10);
  first->rewardCoin = 500;
  // The other slot wants coins as well, so the reward of 500 must show up there as 500 of 1000.
  Ask(model->objectiveB, ObjectiveCategory::Money, 1000);
  const int gold = player->gold;
  EXPECT_TRUE(objectives->CollectObjective(first));
  EXPECT_EQ(player->gold - gold, 500);
  EXPECT_EQ(model->objectiveB->currentProgress, 500);
  EXPECT_NE(model->objectiveA, first);
  EXPECT_FALSE(objectives->CollectObjective(first)) << "it pays once";
  EXPECT_FALSE(objectives->PayToSkipObjective(first));
  EXPECT_EQ(player->gold - gold, 500);

  // One diamond short is refused. The next one makes the price exact, which is enough and leaves
  // 0.
  player->diamonds = model->objectiveB->skipDiamond - 1;
  EXPECT_FALSE(objectives->PayToSkipObjective(model->objectiveB));
  ++player->diamonds;
  EXPECT_TRUE(objectives->PayToSkipObjective(model->objectiveB));
  EXPECT_EQ(player->diamonds, 0);
  // Skipping makes room but pays no coins, so the gold still stands at the one reward of 500.
  EXPECT_EQ(player->gold - gold, 500);
}

TEST_F(ObjectiveControllerTest, NothingIsToBeCollectedOnceAllAreDone) {
  // Pointers to the slots are needed here, as the loop puts a new object into each slot instead of
  // changing the old one.
  for (const auto slot : {&model->objectiveA, &model->objectiveB, &model->objectiveC}) {
    *slot = std::make_shared<ObjectiveInfo>();
  }
  KnockOutWith(WeaponID::Egg);
  EXPECT_FALSE(HUD::instance()->objectivesButton->object->Child("CheckMark")->IsSwitchedOn());
}

// Collecting the first card pays 500 coins, which completes the second one's 400 while the panel
// is open. The second card must then offer its own reward without moving or changing its text.
TEST_F(ObjectiveControllerTest, TheNextCardTakesThePlaceOfACollectedOne) {
  model->objectiveA->SetProgress(model->objectiveA->totalProgress);
  model->objectiveA->rewardCoin = 500;
  Ask(model->objectiveB, ObjectiveCategory::Money, 400);
  EXPECT_TRUE(HUD::instance()->objectivesButton->object->Child("CheckMark")->IsSwitchedOn());
  HUD::instance()->ObjectivesButtonClicked();
  // Gives the panel time to open. While it is open, the check mark on the HUD button stays hidden.
  World::RunFor(0.5f);
  EXPECT_FALSE(HUD::instance()->objectivesButton->object->Child("CheckMark")->IsSwitchedOn());
  const auto panel = World::FindFirst<ObjectivePanel>();
  ASSERT_TRUE(panel);
  // Held on to so that the test can tell later that the same card is still in the second place.
  const auto second = panel->containers[1];
  EXPECT_FALSE(second->collectText->object->IsActive());
  const std::string asked = second->description->text;
  panel->containers[0]->skipCollectButton->Click();
  World::RunFor(0.7f);
  EXPECT_EQ(panel->containers[0]->objInfo, model->objectiveA);
  EXPECT_EQ(panel->containers[1], second);
  EXPECT_TRUE(second->collectText->object->IsActive()) << "the first one's coins have completed it";
  EXPECT_EQ(second->description->text, asked) << "not \"Earn coins: 0\"";
  panel->Destroy();
  World::RunFor(0.5f);
  HUD::instance()->ObjectiveCompleteIcon(true);  // shows again now that the panel has gone
  EXPECT_TRUE(HUD::instance()->objectivesButton->object->Child("CheckMark")->IsSwitchedOn());
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

// One button both collects a finished objective and skips an unfinished one for diamonds. When the
// next card slides in under a tapping finger, the taps meant for the reward must not buy a skip.
TEST_F(ObjectiveControllerTest, WhoHammersOnTheRewardPaysNothingForTheNextCard) {
  // Enough diamonds to afford a skip, so an unwanted one would really be charged and noticed.
  player->diamonds = 1000;
  model->objectiveA->SetProgress(model->objectiveA->totalProgress);
  HUD::instance()->ObjectivesButtonClicked();
  World::RunFor(1);
  const auto panel = World::FindFirst<ObjectivePanel>();
  const Ref<Button> collect = panel->containers[0]->skipCollectButton;
  // Measured once, because the finger keeps to this spot whatever card comes under it.
  const Vec2 place(GameController::instance()->hudCamera->WorldToScreen(collect->object->Position()));
  Fingertip finger;
  // With the pauses alone the taps go on for 12 * 0.12 = 1.44 seconds, longer than the 0.7 that
  // the test above gives the next card to arrive.
  for (int i = 0; i < 12; ++i) {
    finger.Tap(place);
    World::RunFor(0.12f);
  }
  EXPECT_EQ(panel->completeText->text, "1 ");
  EXPECT_EQ(player->diamonds, 1000);
}

}  // namespace
