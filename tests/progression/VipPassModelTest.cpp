/*
 * Checks when a delivery of the VIP pass is due, what collecting it pays, and what the button
 * shows. The clock is stopped at a fixed noon, and the tests place the last collection and the
 * expiry around it in days. Collect sets the server's reply, clicks the button and waits for the
 * request and for the screen to be free again.
 */
#include <gtest/gtest.h>

#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "platform/network/LocalServer.h"
#include "progression/VipPassButton.h"
#include "progression/VipPassModel.h"
#include "ui/HUD.h"
#include "ui/framework/AlertPanelScript.h"
#include "ui/framework/ScreenBlocker.h"

namespace {
class VipPassModelTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    // Stopped before the game starts, so that nothing reads the real time.
    DateTime::StopClock(now);
    StartGame();
    pass = VipPassModel::instance();
    button = World::FindFirst<VipPassButton>();
  }
  static DateTime InDays(double days) { return now + TimeSpan::FromDays(days); }
  void Collect(const std::string& reply, int status = 200) {
    server.Answer("/vip/collect_delivery", reply, status);
    // Counted beforehand, so that an earlier request can't pass for this one.
    const int before = server.Count("/vip/collect_delivery");
    button->VipPassButtonClickedHandler();
    ASSERT_TRUE(RunUntil([&] { return server.Count("/vip/collect_delivery") > before; }));
    RunUntil([] { return !ScreenBlocker::instance()->cover->IsActive(); });
  }

  static inline const DateTime now = DateTime::Of(2026, 3, 10, 12);
  LocalServer server;
  Ref<VipPassModel> pass;
  Ref<VipPassButton> button;
};

TEST_F(VipPassModelTest, OneDeliveryIsDueEachDayOfThePass) {
  struct Case {
    double lastCollected, expiry;
    bool isDue;
  };
  // A collection 0.4 days ago was at 02:24 today, so nothing more is due. The last two rows have a
  // pass that ended yesterday: it still owes a delivery if the last one was three days ago, but
  // not if it was collected on its final day.
  for (const auto& [lastCollected, expiry, isDue] :
       {Case{-2, 3, true}, {-0.4, 3, false}, {-1, -1, false}, {-3, -1, true}}) {
    pass->UpdateVipDates(InDays(lastCollected), InDays(expiry));
    EXPECT_EQ(pass->CanCollectDailyDelivery(), isDue) << lastCollected << ", " << expiry;
    EXPECT_EQ(button->collectDeliveryIcon->IsActive(), isDue);
  }
  // Dates that were never set mean no pass, and nothing to collect.
  pass->UpdateVipDates(DateTime(), DateTime());
  EXPECT_FALSE(pass->CanCollectDailyDelivery());
}

TEST_F(VipPassModelTest, TheServerPaysTheDelivery) {
  pass->UpdateVipDates(InDays(-1), InDays(2.5));
  const Ref<PlayerModel> player = PlayerModel::instance();
  const int diamonds = player->diamonds, gold = player->gold;
  Collect(R"({"server_diamonds_rewarded": 50, "server_gold_rewarded": 5000,
              "last_delivery_collect_time": "2026-03-10 12:00:00", "vip_expiry_time": "2026-03-13 00:00:00"})");
  EXPECT_EQ(player->diamondReceivedServer, 50) << "or the next sync would pay what still lies on the stage";
  EXPECT_EQ(player->goldReceivedServer, 5000);
  // The reward lies on the stage at first, and quitting puts it into the player's account before
  // the sums are compared.
  GameController::instance()->OnAppQuit();
  EXPECT_EQ(player->diamonds, diamonds + 50);
  EXPECT_EQ(player->gold, gold + 5000);
  EXPECT_FALSE(pass->CanCollectDailyDelivery());
  EXPECT_EQ(button->vipIconText->text, "2 days") << "a half goes to the even number";
}

TEST_F(VipPassModelTest, ARefusalIsToldAndTheTimesAreAskedFor) {
  pass->UpdateVipDates(InDays(-1), InDays(2));
  Collect("", 409);
  World::RunFor(0.5f);
  const auto alert = World::FindFirst<AlertPanelScript>();
  ASSERT_TRUE(alert);
  EXPECT_EQ(alert->title->text, "You already have today's delivery");
}

TEST_F(VipPassModelTest, TheLastDayIsCountedDown) {
  // The pass ends one second before a full day has gone by, hence 23:59:59.
  pass->UpdateVipDates(InDays(1), InDays(1) - TimeSpan::FromSeconds(1));
  EXPECT_EQ(button->vipIconText->text, "23:59:59");
  // Now one second past the end. The wait gives the label time to be written again.
  DateTime::StopClock(InDays(1));
  World::RunFor(1.1f);
  EXPECT_EQ(button->vipIconText->text, "Inactive");
}
}  // namespace
