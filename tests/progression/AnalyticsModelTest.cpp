#include <gtest/gtest.h>

#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "platform/device/AnalyticsService.h"
#include "platform/device/OnPhone.h"
#include "platform/network/LocalServer.h"
#include "progression/AnalyticsModel.h"
#include "progression/IAPModel.h"
#include "server/AccountModel.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {
class AnalyticsModelTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    // The answer has to be in place before the game starts, as the game registers its player with
    // it.
    server.Answer("/player/register", R"({"player_id": "44"})");
    StartGame();
  }
  // What has been told since the last look.
  template <class StandIn>
  std::vector<std::string> News(size_t& seen) {
    // Copies the lines from the last mark to the end and moves the mark, so a second call with
    // nothing sent between gives an empty list.
    const auto& sent = OnPhone<StandIn>().Sent();
    std::vector<std::string> news(sent.begin() + static_cast<long>(seen), sent.end());
    seen = sent.size();
    return news;
  }
  std::vector<std::string> Events() { return News<StandInAnalytics>(seenEvents); }
  std::vector<std::string> Attributions() { return News<StandInAttribution>(seenAttributions); }
  using Lines = std::vector<std::string>;

  LocalServer server;
  // Each service has its own mark, so reading one leaves the other's news untouched.
  size_t seenEvents = 0, seenAttributions = 0;
};

TEST_F(AnalyticsModelTest, TellsWhatIsEarnedAndSpent) {
  // Throws away what the start of the game has sent, so that the next look shows the gold alone.
  Events();
  PlayerModel::instance()->AddGold(50);
  PlayerModel::instance()->AddGold(-20);
  // The 50 earned are reported; the 20 taken away bring no line.
  EXPECT_EQ(Events(), (Lines{"resource Source Coin 50 MISC MISC"}));
  WeaponWorkshop::instance()->UpdateWeaponPartCountByOffset(WeaponPartID::Wood, 1);
  // A part is told twice, once in general and once by its kind.
  EXPECT_EQ(Events(), (Lines{"design WeaponPart:Received", "design WeaponPart:Received:Wood"}));
  WeaponModel::instance()->UnlockWeapon(WeaponID::Whip);
  EXPECT_EQ(Events().back(), "design Weapon:Received:Whip");
}

TEST_F(AnalyticsModelTest, ANewPlayerIsKnownByHisNewId) {
  // Registering takes a trip to the server, so the game has to run until the answer is in.
  ASSERT_TRUE(RunUntil([] { return !AccountModel::instance()->AccountNeedsRegistering(); }));
  // The order counts: the id is known before the service is initialised.
  EXPECT_EQ(Attributions(), (Lines{"user 44", "user 44", "initialise"}));
}

TEST_F(AnalyticsModelTest, SomeThingsAreToldOnceADevice) {
  const Ref<GameController> game = GameController::instance();
  game->XPUpdatedDelegate(5, 0, 100, true);
  // The same level is reported again with other values, and the line must not be sent twice.
  game->XPUpdatedDelegate(5, 10, 100, false);
  const Lines told = Attributions();
  EXPECT_EQ(std::count(told.begin(), told.end(), "LvX"), 1);
}

TEST_F(AnalyticsModelTest, TheFirstPurchaseMakesAPayingPlayer) {
  RunUntil([] { return !AccountModel::instance()->AccountNeedsRegistering(); });
  const ValidPurchase purchase{IAPItem::diamonds2,
                               {"id", 19.99, "$19.99", "USD", "", "", true},
                               "",
                               "",
                               "",
                               PurchaseType::CoinWeapon,
                               "Whip"};
  // Both purchases are alike except for the count, which is set by hand because LogIAP is called
  // directly.
  for (int count : {1, 2}) {
    // Both lists are emptied so that each round sees its own lines only.
    Events();
    Attributions();
    IAPModel::instance()->iapPurchaseCount = count;
    AnalyticsModel::instance()->LogIAP(purchase);
    // The price is sent in cents: 19.99 becomes 1999.
    EXPECT_EQ(Events(),
              (Lines{"purchase USD 1999 Diamonds diamonds2 BANK", "design IAP:Conversion:CoinWeapon:Whip"}));
    // The first purchase brings one attribution line more than the second.
    EXPECT_EQ(Attributions().size(), count == 1 ? 2u : 1u);
  }
}
}  // namespace
