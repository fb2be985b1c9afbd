#include "platform/Platform.h"
#include "platform/device/AdService.h"
#include "platform/device/PurchaseService.h"

TEST(PurchaseService, AnOpenPurchaseComesAgainAtTheNextStart) {
  StandInPurchases store;
  auto owner = World::Create("Shop");
  std::vector<std::string> delivered;
  store.Delivered.Subscribe(owner,
                            [&](const Purchase& purchase) { delivered.push_back(purchase.productId); });
  store.Register({{"coins", 0.99}, {"hearts", 1.99}});
  store.Buy("hearts");
  EXPECT_TRUE(delivered.empty()) << "never inside the call";
  World::RunFrame();
  EXPECT_EQ(delivered, std::vector<std::string>{"hearts"});
  // Registering again plays the next start. The purchase was not confirmed, so it is delivered a
  // second time; after Confirm the count stays at 2.
  store.Register({{"coins", 0.99}, {"hearts", 1.99}});
  World::RunFrame();
  EXPECT_EQ(delivered.size(), 2u);
  store.Confirm("hearts");
  store.Register({{"coins", 0.99}, {"hearts", 1.99}});
  World::RunFrame();
  EXPECT_EQ(delivered.size(), 2u);
}

TEST(AdService, TheRewardComesBeforeTheEndAndMayBeLate) {
  StandInAds ads;
  auto owner = World::Create("Ads");
  std::vector<std::string> order;
  ads.RewardReceived.Subscribe(owner,
                               [&](const std::string&, const std::string&) { order.push_back("reward"); });
  ads.Hidden.Subscribe(owner, [&](const std::string&) { order.push_back("hidden"); });
  ads.DisplayFailed.Subscribe(owner, [&](const std::string&, int) { order.push_back("failed"); });
  // Late holds the answer back until AnswerNow, so a frame alone brings nothing.
  ads.answer = StandIn::Answer::Late;
  ads.Show("unit", "Store");
  World::RunFrame();
  EXPECT_TRUE(order.empty());
  ads.AnswerNow();
  World::RunFrame();
  ads.answer = StandIn::Answer::Fail;
  ads.Show("unit", "Store");
  World::RunFrame();
  // The failed ad adds "failed" alone, with neither reward nor end.
  EXPECT_EQ(order, (std::vector<std::string>{"reward", "hidden", "failed"}));
}
