/*
 * Works through the store panel as a buyer would: free videos, the starter pack, purchases, hearts
 * and the pages that pay a bonus. SetUp starts the game against the local server and opens the
 * store from the HUD, then the tests click its buttons and read the labels and the player's
 * account. Rewards may still lie on the stage after a click, so Diamonds gathers them before it
 * counts. The clock and the ads are controlled by the tests.
 */
#include <gtest/gtest.h>

#include "boss/BossCustomizationModel.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/StoreTable.h"
#include "platform/device/AdService.h"
#include "platform/device/OnPhone.h"
#include "platform/input/Fingertip.h"
#include "platform/network/Http.h"
#include "platform/network/LocalServer.h"
#include "progression/IAPModel.h"
#include "progression/IAPPurchaseButton.h"
#include "progression/StarterPackButton.h"
#include "progression/panels/CoinFundingPanel.h"
#include "progression/panels/DiamondFundingPanel.h"
#include "progression/panels/StorePanel.h"
#include "progression/panels/StoreScrollList.h"
#include "server/AccountModel.h"
#include "social/SocialMediaModel.h"
#include "ui/HUD.h"
#include "ui/framework/NoInternetPanel.h"
#include "ui/framework/PanelModel.h"
#include "ui/framework/ScreenBlocker.h"

namespace {
class StorePanelTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    // Works out the reply at each request, so the server's time follows when a test moves the
    // clock.
    server.Answer("/server_time", [](const SeenRequest&) {
      return ServerReply{200, R"({"server_time": ")" + DateTime::UtcNow().ToIso() + "\"}"};
    });
    StartGame();
    HUD::instance()->MenuButtonClicked();
    HUD::instance()->storeTab->SetOn(true);
    // Lets the menu and the store tab finish opening before their parts are looked up.
    World::RunFor(2);
    store = HUD::instance()->storePanel->Get<StorePanel>();
    player = PlayerModel::instance();
  }

  template <class T>
  Ref<T> Find() {
    return store->object->GetBelow<T>(true);
  }
  static bool IsBlocked() { return ScreenBlocker::instance()->cover->IsActive(); }
  // What lies on the stage belongs to the player too.
  int Diamonds() {
    GameController::instance()->OnAppQuit();
    return player->diamonds;
  }

  LocalServer server;
  Ref<StorePanel> store;
  Ref<PlayerModel> player;
};

TEST_F(StorePanelTest, VideosPayDiamondsSomeTimesInARow) {
  const Ref<StoreScrollList> list = Find<StoreScrollList>();
  const int diamonds = Diamonds();
  // Seven clicks, of which only the first five pay: 5 * 5 = 25. The other two come during the
  // pause.
  for (int i = 0; i < 7; ++i) {
    list->freeDiamondsButton->Click();
    World::RunFor(1);
  }
  EXPECT_EQ(Diamonds(), diamonds + 25) << "five videos of five diamonds";
  const std::string countdown = list->freeDiamondsLabel->text;
  // The last digit is cut off because the seconds keep running, so anything from 09:50 to 09:59
  // will do.
  EXPECT_EQ(countdown.substr(0, countdown.size() - 1), "Next reward:\n09:5");
  // Skips the whole pause, after which one more video pays its 5.
  DateTime::StopClock(DateTime::UtcNow() + TimeSpan::FromMinutes(10));
  World::RunFor(1);
  list->freeDiamondsButton->Click();
  World::RunFor(1);
  EXPECT_EQ(Diamonds(), diamonds + 30);
}

TEST_F(StorePanelTest, WaitingInVainForAVideoPaysToo) {
  // No video is ready and none will come, so the request can only wait.
  OnPhone<StandInAds>().ready.clear();
  OnPhone<StandInAds>().answer = StandIn::Answer::Late;
  const int diamonds = Diamonds();
  Find<StoreScrollList>()->freeDiamondsButton->Click();
  RunUntil([] { return Http::IsIdle(); });
  World::RunFor(1);
  EXPECT_TRUE(IsBlocked());
  // With the second before, this makes 31, by when the viewer has given up. The player gets the
  // five diamonds all the same.
  World::RunFor(30);
  EXPECT_FALSE(IsBlocked());
  EXPECT_EQ(Diamonds(), diamonds + 5);
}

TEST_F(StorePanelTest, TheStarterPackLeavesWhenItIsBoughtOrOver) {
  ASSERT_TRUE(Find<StarterPackButton>());
  EXPECT_EQ(Find<StarterPackButton>()->priceText->text, "$9.99");
  player->starterPackExpireTime = DateTime::UtcNow();
  // The pack isn't removed at the moment it expires, so the test waits long enough for the store
  // to notice.
  World::RunFor(11);
  EXPECT_FALSE(Find<StarterPackButton>());
}

class StoreOnTablet : public StorePanelTest {
 protected:
  void SetUp() override {
    // The window gets its size before the store is built, so the panel is laid out for the squarer
    // screen from the start.
    Window::SetSize(1024, 768);
    StorePanelTest::SetUp();
  }
};

TEST_F(StoreOnTablet, ShowsAllOfTheStarterPack) {
  const Bounds pack = Find<StarterPackButton>()->object->Child("Plate")->Get<Renderer>()->WorldBounds();
  // The bottom of the pack must lie above the upper edge of the mask, or part of it would be
  // covered.
  EXPECT_GT(pack.min.y, store->bottomMaskTransform->Get<Renderer>()->WorldBounds().max.y);
}

// It is scrolled past, and small children tap everywhere.
TEST_F(StorePanelTest, OnlyItsPriceOrdersTheStarterPackAndOnlyOnce) {
  int orders = 0;
  const Ref<StarterPackButton> pack = Find<StarterPackButton>();
  const Ref<ScrollList> list = pack->object->GetAbove<ScrollList>();
  // Real touches only hit what is on the screen, so the pack is scrolled into view first.
  list->ScrollToItem(list->IndexOf(pack->object->Get<ScrollItem>()));
  World::RunFor(0.5f);
  // Counts clicks on the price button itself, so a tap elsewhere that set it off would be counted
  // too.
  pack->purchaseButton->Clicked.Subscribe(pack, [&](Ref<Button>) { ++orders; });
  Fingertip finger;
  // Two taps 0.1 seconds apart, as from an impatient finger. The longer wait afterwards separates
  // one part from the next.
  const auto tapTwice = [&](const Ref<SceneObject>& part) {
    const Vec2 place(GameController::instance()->hudCamera->WorldToScreen(part->Position()));
    finger.Tap(place);
    World::RunFor(0.1f);
    finger.Tap(place);
    World::RunFor(0.5f);
  };
  for (const char* part : {"Title", "Diamonds", "Parts"}) tapTwice(pack->object->Child(part));
  EXPECT_EQ(orders, 0);
  tapTwice(pack->purchaseButton->object);
  EXPECT_EQ(orders, 1);
}

TEST_F(StorePanelTest, ABuyerIsRegisteredFirst) {
  server.Answer("/purchase/validate", R"({"purchase_valid": true, "all_purchases": "diamonds1"})");
  const auto offer = PanelModel::Open<DiamondFundingPanel>("DiamondFundingPanel");
  offer->InitializePanel(10, PurchaseType::Unknown, "");
  // Three ways to buy, and each must try to register the player before anything is ordered. While
  // registration fails, the buyer sees the notice about the internet and no purchase reaches
  // validation.
  for (const Ref<Button>& button : {Find<StarterPackButton>()->purchaseButton, offer->justEnoughButton,
                                    Find<IAPPurchaseButton>()->purchaseButton}) {
    server.Answer("/player/register", "", 500);
    AccountModel::instance()->SetPlayerID("");
    button->Click();
    ASSERT_TRUE(RunUntil([] { return static_cast<bool>(World::FindFirst<NoInternetPanel>()); }));
    // Removed so that the next round can't take this notice for its own.
    World::Destroy(World::FindFirst<NoInternetPanel>()->object);
    EXPECT_EQ(server.Count("/purchase/validate"), 0);
  }
  // Once registration succeeds, the same kind of click goes all the way through, and the player
  // has the ID from the reply.
  server.Answer("/player/register", R"({"player_id": "44"})");
  Find<IAPPurchaseButton>()->purchaseButton->Click();
  ASSERT_TRUE(RunUntil([&] { return IAPModel::instance()->iapPurchaseCount == 1; }));
  EXPECT_EQ(AccountModel::instance()->playerID(), "44");
  EXPECT_FALSE(IsBlocked());
}

TEST_F(StorePanelTest, AnOfferForDiamondsShowsTheLookThatItIsAbout) {
  const auto wardrobe = BossCustomizationModel::instance();
  for (const auto category : ValuesIn<BossCustomizationCategory>()) {
    // NewBoss is left out. In the other categories the first look sold for coins is used, so each
    // of them must have one.
    if (category == BossCustomizationCategory::NewBoss) continue;
    const auto looks = wardrobe->GetAllCustomizationInfoFrom(category);
    const auto look =
        std::ranges::find(looks, CustomizationUnlockType::Coin, &BossCustomizationInfo::unlockType);
    const auto offer = PanelModel::Open<CoinFundingPanel>("CoinFundingPanel");
    offer->InitializeCustomizationPanel(category, (*look)->customizationID);
    // The icon has to come from the collection of the same category, or the offer would show a
    // different thing from the one wanted.
    EXPECT_EQ(offer->wantToBuyIcon->Collection()->Name(), "Boss" + ToName(category) + "IconCollection");
  }
}

TEST_F(StorePanelTest, ShowsWhatANewTableAsks) {
  const auto pack = Find<IAPPurchaseButton>();
  const auto list = store->storeScollList;
  // Scrolled into view first, so that the pack's label is on show when the tables change.
  list->ScrollToItem(list->IndexOf(pack->object->GetAbove<ScrollItem>()));
  World::RunFor(2);
  // The second table has no row for diamonds1, so the label must follow whatever amount the model
  // falls back on. That is why the expected texts are asked from the models and not written out.
  for (const char* table : {R"([{"ServerVarsKey": "heartPriceBase", "Google": "333", "Amazon": "333"},
                                {"ServerVarsKey": "diamonds1", "Google": "444", "Amazon": "444"}])",
                            R"([{"ServerVarsKey": "heartPriceBase", "Google": "250", "Amazon": "250"}])"}) {
    StoreTable("ServerVarsInfo", Json::parse(table));
    // Storing a table doesn't tell the panel by itself. This call announces the change.
    GameController::instance()->InfoDocUpdatedDelegate("ServerVarsInfo");
    EXPECT_EQ(store->heartsPriceText->text, std::to_string(player->GetCoinCostForHearts()));
    EXPECT_EQ(pack->amountText->text, std::to_string(IAPModel::GetIAPAmount(pack->IapItem)));
  }
}

// The price rises by 20 with each purchase: 250, 270, 290. The first takes all the gold, the
// second is paid with diamonds, and the third finds neither, so the offer for coins gives way to
// one for diamonds.
TEST_F(StorePanelTest, HeartsCanBePaidWithDiamonds) {
  player->gold = 250;
  player->diamonds = 2;
  const int hearts = player->hearts;
  store->buyHeartButton->Click();
  EXPECT_EQ(player->gold, 0);
  EXPECT_EQ(store->heartsPriceText->text, "270");
  store->buyHeartButton->Click();
  World::RunFor(1);
  const auto offer = World::FindFirst<CoinFundingPanel>();
  ASSERT_TRUE(offer);
  // A hundredth of 270 is 2.7, shown and charged as 2, which is just what the player has.
  EXPECT_EQ(offer->diamondsText->text, "2") << "a hundredth, without the fraction";
  offer->buyButton->Click();
  World::RunFor(1);
  EXPECT_EQ(player->diamonds, 0);
  // Ten for both purchases together.
  EXPECT_EQ(player->hearts, hearts + 10);
  EXPECT_EQ(store->heartsPriceText->text, "290");

  store->buyHeartButton->Click();
  World::RunFor(1);
  World::FindFirst<CoinFundingPanel>()->buyButton->Click();
  World::RunFor(1);
  // The coin offer has to close itself when it hands over to the diamond packs.
  EXPECT_FALSE(World::FindFirst<CoinFundingPanel>());
  const auto packs = World::FindFirst<DiamondFundingPanel>();
  ASSERT_TRUE(packs);
  EXPECT_EQ(packs->justEnoughReward->text, "Reward: 220");
  EXPECT_FALSE(packs->bestValueGO->IsActive()) << "the starter pack is on offer";
}

TEST_F(StorePanelTest, EachPageIsPaidForOnce) {
  const auto buttons = store->object->GetAllBelow<Button>(true);
  const Ref<Button> page = *std::find_if(buttons.begin(), buttons.end(), [](const Ref<Button>& button) {
    return button->object->Name() == "Facebook";
  });
  const int diamonds = player->diamonds;
  page->Click();
  // The second click opens the page again but must not pay another 25.
  page->Click();
  EXPECT_EQ(player->diamonds, diamonds + 25);
  const Ref<SocialMediaModel> bonuses = SocialMediaModel::instance();
  // Goes through a save and back, to show that the payment is remembered in it.
  bonuses->LoadSaveDict(bonuses->GetSaveDict());
  EXPECT_TRUE(bonuses->IsPaid(SocialMediaType::FACEBOOK));
  // Only this page has been paid, so there is still a bonus to earn from the others.
  EXPECT_TRUE(bonuses->HasUnpaidBonus());
}
}  // namespace
