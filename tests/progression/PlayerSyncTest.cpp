/*
 * Checks what a sync with the server pays to the player and what it tells the server. Sync sets
 * the reply, starts SyncPlayerData and waits for its callback, after which the tests read the
 * player and the VIP pass. The player has an ID, saved before the first sync.
 */
#include <gtest/gtest.h>

#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "core/StartGame.h"
#include "platform/files/Json.h"
#include "platform/network/LocalServer.h"
#include "progression/PlayerSync.h"
#include "progression/VipPassModel.h"
#include "server/AccountModel.h"

namespace {
class PlayerSync : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    StartGame();
    AccountModel::instance()->SetPlayerID("17");
    SaveModel::instance()->SaveNow();
    player = PlayerModel::instance();
  }
  void Sync(const std::string& reply) {
    server.Answer("/player/sync", reply);
    bool isDone = false;
    SyncPlayerData([&] { isDone = true; });
    EXPECT_TRUE(RunUntil([&] { return isDone; }));
  }

  LocalServer server;
  Ref<PlayerModel> player;
};

TEST_F(PlayerSync, CreditsWhatTheServerHasGrantedOnce) {
  const int gold = player->gold, diamonds = player->diamonds;
  const std::string reply = R"({"gold_rewards": 5, "diamond_rewards": 2, "gold_received_server": 30,
                                "vip_expiry_time": "2031-01-02 03:04:05"})";
  // The same reply comes twice, but 5 + 30 = 35 gold is added only once.
  Sync(reply);
  Sync(reply);
  EXPECT_EQ(player->gold, gold + 35);
  EXPECT_EQ(player->diamonds, diamonds + 2);
  EXPECT_EQ(VipPassModel::instance()->VipExpiryTime, DateTime::Of(2031, 1, 2, 3, 4, 5));
  // A reply without an expiry time leaves the known one alone.
  Sync("{}");
  EXPECT_EQ(VipPassModel::instance()->VipExpiryTime, DateTime::Of(2031, 1, 2, 3, 4, 5));

  const Json sent = ParseJson(server.Seen().back().body).value();
  EXPECT_EQ(sent["gold"], player->gold);
  EXPECT_EQ(sent["maps_unlocked"], 1);
}

// Its answer may pay the same, but no gifts.
TEST_F(PlayerSync, APurchaseThatStaysOpenHoldsBackOnlyWhatItMayPay) {
  const int gold = player->gold;
  // While a payment is awaited, only the 5 are credited and the 30 wait. Once none is, the same
  // reply adds those 30, which makes 35 and not 40.
  for (const auto& [awaited, credited] : {std::pair(1, 5), {0, 35}}) {
    VipPassModel::instance()->awaitedPayments = awaited;
    Sync(R"({"gold_rewards": 5, "gold_received_server": 30})");
    EXPECT_EQ(player->gold, gold + credited);
  }
}

TEST_F(PlayerSync, TheFirstOneTellsTheBonusToo) {
  // Starts again with the ID that SetUp saved, so this sync is the game's own.
  StartGame();
  ASSERT_TRUE(RunUntil([this] { return server.Count("/player/sync") > 0; }));
  for (const SeenRequest& seen : server.Seen()) {
    if (seen.path == "/player/sync") EXPECT_GT(ParseJson(seen.body).value()["bonus_earn_rate"], 0);
  }
}
}  // namespace
