/*
 * Follows purchases from the shop through the server's validation to the player's account. The
 * server answers with a list of all purchases so far, and the model pays the difference between
 * that list and what it has already counted. The tests therefore send lists that repeat, arrive
 * late or are damaged, and compare the diamonds before and after. A purchase stays in shop.open
 * until it has been settled, which tells a refusal from an answer that never came.
 */
#include <gtest/gtest.h>

#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "platform/device/AnalyticsService.h"
#include "platform/device/OnPhone.h"
#include "platform/files/Json.h"
#include "platform/network/Http.h"
#include "platform/network/LocalServer.h"
#include "progression/IAPModel.h"
#include "progression/PlayerSync.h"
#include "server/AccountModel.h"
#include "server/ServerRequest.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {
class IAPModelTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    StartGame();
    // Needed before any purchase: without a player ID no receipt is sent to the server.
    AccountModel::instance()->SetPlayerID("44");
    model = IAPModel::instance();
    player = PlayerModel::instance();
  }

  void Buy(IAPItem item, const std::string& reply, int status = 200) {
    server.Answer("/purchase/validate", reply, status);
    const int before = server.Count("/purchase/validate");
    model->PurchaseIAP(item, PurchaseType::Bank, ToName(item));
    // Waiting for an idle connection alone could succeed before the request has even left, so the
    // count must rise first. The short run that follows lets the game deal with the reply.
    ASSERT_TRUE(RunUntil([&] { return server.Count("/purchase/validate") > before && Http::IsIdle(); }));
    World::RunFor(0.2f);
  }
  // What lies on the stage belongs to the player too.
  int Diamonds() {
    // Quitting collects what has been dropped, so this call changes the player as well as reading
    // him.
    GameController::instance()->OnAppQuit();
    return player->diamonds;
  }

  LocalServer server;
  StandInPurchases& shop = OnPhone<StandInPurchases>();
  Ref<IAPModel> model;
  Ref<PlayerModel> player;
};

TEST_F(IAPModelTest, APurchaseIsPaidOnceTheServerHasFoundItGood) {
  const int diamonds = Diamonds();
  Buy(IAPItem::diamonds1, R"({"purchase_valid": true, "all_purchases": "diamonds1"})");
  // One diamonds1 pack is worth 220.
  EXPECT_EQ(Diamonds(), diamonds + 220);
  EXPECT_TRUE(shop.open.empty());
  EXPECT_EQ(model->iapPurchaseCount, 1);
  EXPECT_FLOAT_EQ(model->iapSpendingInUSD, 1.99f);
  const auto& sent = OnPhone<StandInAnalytics>().Sent();
  EXPECT_NE(std::find(sent.begin(), sent.end(), "design IAP:Conversion:Bank:diamonds1"), sent.end());

  model->SyncServerPurchasesByString("diamonds1", false);
  EXPECT_EQ(Diamonds(), diamonds + 220) << "the same list again";
}

TEST_F(IAPModelTest, WithoutAnAnswerThePurchaseStaysOpen) {
  const int diamonds = Diamonds();
  // Only a clear false closes the purchase without paying.
  Buy(IAPItem::diamonds2, R"({"purchase_valid": false, "all_purchases": ""})");
  EXPECT_TRUE(shop.open.empty()) << "a false one is not offered again";
  Buy(IAPItem::diamonds1, "", 500);
  EXPECT_EQ(shop.open.size(), 1u);
  // A reply with status 200 that is not JSON, as from a network that wants a login, decides
  // nothing, and neither does the null further down. Each adds one more open purchase.
  Buy(IAPItem::diamonds3, "<html>Log in to this network</html>");
  EXPECT_EQ(shop.open.size(), 2u);
  Buy(IAPItem::diamonds4, R"({"purchase_valid": null, "all_purchases": ""})");
  EXPECT_EQ(shop.open.size(), 3u);
  EXPECT_EQ(Diamonds(), diamonds);
}

TEST_F(IAPModelTest, AReceiptThatWasRefusedIsCheckedAgainAfterTheNextSync) {
  const int diamonds = Diamonds();
  Buy(IAPItem::diamonds1, "", 401);  // the session has expired
  EXPECT_EQ(Diamonds(), diamonds);
  server.Answer("/purchase/validate", R"({"purchase_valid": true, "all_purchases": "diamonds1"})");
  server.Answer("/player/sync", "{}");
  // Nothing is bought again here: the sync alone must send the waiting receipt once more.
  SyncPlayerData(nullptr);
  ASSERT_TRUE(RunUntil([this] { return shop.open.empty(); }));
  EXPECT_EQ(Diamonds(), diamonds + 220);
}

TEST_F(IAPModelTest, AReceiptWaitsUntilTheServerKnowsThePlayer) {
  AccountModel::instance()->SetPlayerID("");  // a new installation, to which the store delivers again
  server.Answer("/purchase/validate", R"({"purchase_valid": true, "all_purchases": "diamonds1"})");
  shop.Buy(IAPModel::GetIAPIdentifier(IAPItem::diamonds1));
  World::RunFor(1);
  // The receipt is held back, not sent with an empty ID. Setting the ID is enough to release it.
  EXPECT_EQ(server.Count("/purchase/validate"), 0);
  AccountModel::instance()->SetPlayerID("45");
  ASSERT_TRUE(RunUntil([this] { return shop.open.empty(); }));
  EXPECT_EQ(ParseJson(server.Seen().back().body).value()["player_id"], "45");
}

TEST_F(IAPModelTest, PaysWhatTheServerCountsMoreOften) {
  model->SyncServerPurchasesByString("diamonds1", true);
  // Diamonds() has to come first: it collects what lies on the stage, and only then are gold and
  // hearts read.
  const int diamonds = Diamonds(), gold = player->gold, hearts = player->hearts;
  const int wood = WeaponWorkshop::instance()->GetWeaponPartCount(WeaponPartID(1));
  Log::ClearEntries();
  // One diamonds1 is already counted, so of the two only one is paid: 220, plus 1500 from
  // special1. The unknown hats is logged and skipped without stopping the rest.
  model->SyncServerPurchasesByString("diamonds1,hats,special1,diamonds1", false);
  EXPECT_EQ(Log::Entries().at(0).text, "hats is not a valid iap item");
  EXPECT_EQ(Diamonds(), diamonds + 220 + 1500);
  EXPECT_EQ(player->gold, gold + 7500);
  EXPECT_EQ(player->hearts, hearts + 15);
  EXPECT_EQ(WeaponWorkshop::instance()->GetWeaponPartCount(WeaponPartID(1)), wood + 1);
  EXPECT_TRUE(model->BoughtStarterPack());

  const SaveDict saved = model->GetSaveDict();
  model->LoadSaveDict(SaveDict());
  EXPECT_FALSE(model->BoughtStarterPack());
  model->LoadSaveDict(saved);
  // The same counts in another order pay nothing, which shows that the counts were saved and that
  // order does not matter.
  model->SyncServerPurchasesByString("special1,diamonds1,diamonds1", false);
  EXPECT_EQ(Diamonds(), diamonds + 220 + 1500);
}

TEST_F(IAPModelTest, PaysOnceWhateverComesLateOrDamaged) {
  const auto answer = [this](int number, const char* list) {
    ServerResponse response({{"all_purchases", list}});
    response.RequestNumber = number;
    model->SyncServerPurchases(response);
  };
  const int start = Diamonds(), asked = ServerRequest::sentCount, askedLater = asked + 1;
  answer(asked, "diamonds1");
  // An older request with a longer list still pays: two are listed, one was counted, so 220 more.
  answer(asked - 1, "diamonds1,diamonds1");  // overtaken, but it brings news
  EXPECT_EQ(Diamonds(), start + 2 * 220);
  // A shorter list under this number must not lower the count, nor may the damaged one after it.
  // Otherwise the two packs in the next answer would be paid again.
  answer(asked, "diamonds1");
  answer(askedLater, "[]");
  answer(askedLater, "diamonds1,diamonds1");
  EXPECT_EQ(Diamonds(), start + 2 * 220);
  // Here the shorter list is believed and the count falls to 1, so the next list of two pays once
  // more: 3 * 220 = 660.
  answer(askedLater, "diamonds1");  // one was given back
  answer(askedLater, "diamonds1,diamonds1");
  EXPECT_EQ(Diamonds(), start + 3 * 220);
}

TEST_F(IAPModelTest, ChoosesPacksThatAreLargeEnough) {
  EXPECT_EQ(model->GetCheapDiamondPack(219), IAPItem::diamonds1);
  // A pack must hold more than is asked for: 220 is not enough for 220.
  EXPECT_EQ(model->GetCheapDiamondPack(220), IAPItem::diamonds2);
  EXPECT_EQ(model->GetCheapDiamondPack(6600), IAPItem::diamonds6);
  // Asked twenty times, so that a choice that varies from call to call would show.
  for (int i = 0; i < 20; ++i) EXPECT_EQ(model->GetValueDiamondPack(6600), IAPItem::diamonds6);
}
}  // namespace
