// The fight against the daily crown boss, from the calendar to the reward.
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "platform/network/LocalServer.h"
#include "progression/CrownBossController.h"
#include "progression/CrownBossModel.h"
#include "progression/panels/CrownBossPanel.h"
#include "progression/panels/CrownBossRewardPanel.h"
#include "server/SecurityModel.h"
#include "ui/framework/PanelModel.h"
#include "weapons/melee_thrown_explosive/BossSpell.h"

namespace {

// Brings up the game with a server that tells the time, and waits until the clocks agree, since
// the daily boss depends on that. Tests then set the day of the calendar, begin a fight and look
// at the boss, the panels and the saved state.
class CrownBossBattleTest : public testing::Test {
 protected:
  void SetUp() override {
    // The reply is built anew for each request, so the server's time follows the game's own clock.
    server.Answer("/server_time", [](const SeenRequest&) {
      return ServerReply{200, R"({"server_time": ")" + DateTime::UtcNow().ToIso() + "\"}"};
    });
    server.BecomeGameServer();
    StartGame();
    PlayerModel::instance()->level = 20;  // one knock-out brings no new one
    ASSERT_TRUE(RunUntil([] { return SecurityModel::instance()->isTimeSynced; }));
    model = CrownBossModel::instance();
    fight = CrownBossController::instance();
  }
  // The player has come to this day of the calendar and not fought yet.
  void ComeToDay(int day) {
    const DateTime yesterday = DateTime::UtcNow() - TimeSpan::FromDays(1);
    SaveDict saved;
    saved.Set("lastDefeatedCrownBossDate", yesterday.Ticks());
    saved.Set("lastDefeatedCrownBossDayNew", day - 1);
    saved.Set("currentCrownBossDay", day);
    model->LoadSaveDict(saved);
  }
  static Ref<BossScript> Boss() { return BossController::instance()->GetLocalBoss(); }
  static Ref<CrownBossPanel> OpenCalendar() {
    const Ref<CrownBossPanel> panel = PanelModel::Open<CrownBossPanel>("CrownBossPanel");
    World::RunFor(0.5f);
    return panel;
  }
  // Asks the model for what it would save now, without writing or reading a file.
  static std::string SavedState() {
    return GameModel::instance()->GetSaveDict().GetValueOrDefault("lastGameState", "");
  }

  LocalServer server;
  Ref<CrownBossModel> model;
  Ref<CrownBossController> fight;
};

TEST_F(CrownBossBattleTest, IsFoughtAndWonFromTheCalendar) {
  // The last day is chosen because winning it also brings the message about the full calendar.
  ComeToDay(CrownBossModel::CALENDAR_DAYS);
  // The look of the player's own boss is noted before the fight, to be compared when he returns.
  const auto ownLook = Boss()->CurrentBossInfo()->Look();
  OpenCalendar()->enageButton->Click();
  World::RunFor(1);
  EXPECT_TRUE(Boss()->IsCrownBoss());
  EXPECT_EQ(Boss()->CurrentHP(), ServerVarsModel::crownBossHealth);
  // While the fight is on, the saved state is "Map", not "InGame", which returns after the reward
  // is taken.
  EXPECT_EQ(SavedState(), "Map");

  BossController::instance()->ResetBoss(Boss());  // which the fight outlasts
  World::RunFor(1);
  Boss()->KillBoss(true);
  // Half a minute is ample time for a boss who would revive.
  World::RunFor(30);
  EXPECT_TRUE(Boss()->IsDead()) << "he must not get up again";
  const auto reward = World::FindFirst<CrownBossRewardPanel>();
  ASSERT_TRUE(reward);
  EXPECT_EQ(reward->rewardAmount->text, "x2 Doz Badge");
  EXPECT_FALSE(model->IsCrownBossAvailable());

  // The fight lasts until the reward is accepted; this button ends it and brings the player's own
  // boss back.
  reward->okayButton->Click();
  World::RunFor(1);
  EXPECT_FALSE(fight->isCrownBattle);
  EXPECT_EQ(Boss()->CurrentBossInfo()->Look(), ownLook);
  EXPECT_EQ(SavedState(), "InGame");
  const auto alert = World::FindFirst<AlertPanelScript>();
  ASSERT_TRUE(alert);
  EXPECT_TRUE(alert->description->text.starts_with("Thirty days")) << alert->description->text;
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(CrownBossBattleTest, HeDefendsHimselfAfterAWhile) {
  fight->StartCrownBossBattle();
  // Either state counts, as he may defend himself in one way or the other.
  const auto isActing = [] {
    const BossActionStateID state = Boss()->bossActionMachine->CurrentStateID();
    return state == BossActionStateID::BossDefend || state == BossActionStateID::RunAroundScreen;
  };
  // The two runs add up to 15.2 seconds, so the defence has to start between 14.8 and 15.2 seconds
  // into the fight.
  World::RunFor(14.8f);
  EXPECT_FALSE(isActing());
  World::RunFor(0.4f);
  EXPECT_TRUE(isActing());
}

TEST_F(CrownBossBattleTest, StaysHimselfInEveryShapeAndNeverBecomesThePlayersOwn) {
  const auto ownLook = Boss()->CurrentBossInfo()->Look();
  fight->StartCrownBossBattle();
  const auto bosses = BossController::instance();
  // Four ways to replace or reshape a boss: a reset at a place, a change of type, a spell and a
  // reset of all. The fight has to outlast each, and they run one after another in the same fight.
  const std::function<void()> changes[] = {
      [=] {
        bosses->ResetBoss(Boss(), {1, 0, 0});
      },
      [=] { bosses->ChangeBoss(Boss(), BossSpecialType::SKELETON, Vec3(0)); },
      [=] { BossSpell::Cast(Boss(), BossSpecialType::FROG, Vec3(0)); }, [=] { bosses->ResetAllBosses(); }};
  for (const auto& change : changes) {
    change();
    World::RunFor(1);
    // The difference of the two addresses is the index of the change, which names the one that
    // failed.
    EXPECT_TRUE(fight->isCrownBattle && Boss()->IsCrownBoss()) << &change - changes;
    // The boss remembered as the player's last must stay his own, or the crown boss would come
    // back after the fight.
    EXPECT_EQ(BossModel::instance()->lastBossInfo->Look(), ownLook) << &change - changes;
  }
}

TEST_F(CrownBossBattleTest, EndsWhenAnotherBossTakesHisPlace) {
  fight->StartCrownBossBattle();
  World::RunFor(1);
  BossController::instance()->SpawnLastBoss();
  World::RunFor(1);
  EXPECT_FALSE(fight->isCrownBattle);
  // A fight broken off does not count as won, so the boss can be tried again the same day.
  EXPECT_TRUE(model->IsCrownBossAvailable());
}

TEST_F(CrownBossBattleTest, TheCalendarTellsWhatHasBeenTaken) {
  ComeToDay(5);
  for (const bool isBeaten : {false, true}) {
    if (isBeaten) model->BeatCrownBoss();
    const Ref<CrownBossPanel> panel = OpenCalendar();
    ASSERT_EQ(panel->calendarItems.size(), 30u);
    for (const auto& day : panel->calendarItems) {
      // The bool adds 0 or 1: days 1 to 4 are ticked before the fight, and day 5 as well once he
      // is beaten.
      EXPECT_EQ(day->checkMarkGO->IsActive(), day->whichDay < 5 + isBeaten) << day->whichDay;
    }
    EXPECT_EQ(panel->enageButton->IsEnabled(), !isBeaten);
    EXPECT_EQ(panel->infoColumnTimerText->text == "Now!", !isBeaten);
    // Choosing another day shows its reward and takes the selection away from today's item, the
    // fifth, at index 4.
    panel->calendarItems[6]->button->Click();
    EXPECT_EQ(panel->rewardAmount->text, "x15 Diamonds");
    EXPECT_FALSE(panel->calendarItems[4]->selectedGO->IsActive());
    panel->closeButton->Click();
    World::RunFor(0.5f);
  }
}

TEST_F(CrownBossBattleTest, NeedsTheServersClock) {
  // The start of the game has synced the clock, so this is undone to show that the player then
  // gets a message in place of a fight.
  SecurityModel::instance()->isTimeSynced = false;
  fight->EngageCrownBossBattle();
  EXPECT_FALSE(fight->isCrownBattle);
  EXPECT_TRUE(World::FindFirst<AlertPanelScript>());
}

}  // namespace
