// The bird game from the first bird to the last, and its entry in the store.
#include <gtest/gtest.h>

#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "platform/network/LocalServer.h"
#include "progression/BirdGame.h"
#include "progression/BirdGameButton.h"
#include "progression/VipPassModel.h"
#include "server/SecurityModel.h"
#include "stages/framework/BossBattleController.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"

namespace {

// Starts the game on a local server with the clock stopped at noon, so that tickets and passes
// fall due just when a test moves the clock. Tests open the bird game through its entry in the
// store and press its buttons as a player would.
class BirdGameTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    // The clock is stopped before the start, so what the game reads on starting is already the
    // fixed time.
    DateTime::StopClock(DateTime::Of(2026, 3, 1, 12));
    StartGame();
    player = PlayerModel::instance();
  }
  static Ref<BirdGameButton> Entry() { return World::FindFirst<BirdGameButton>(); }
  // Half a second lets the panel open. The result is empty if the game did not open, which the
  // boss battle test relies on.
  static Ref<BirdGame> Open() {
    Entry()->birdGameButton->Click();
    World::RunFor(0.5f);
    return World::FindFirst<BirdGame>();
  }

  LocalServer server;
  Ref<PlayerModel> player;
};

TEST_F(BirdGameTest, AllNinePrizesCostATicketAndMoreAndMoreDiamonds) {
  // Opening the game collects the waiting free ticket, and that ticket pays for the first bird.
  player->gameTicket = 0;  // the free one waits
  player->diamonds = 2000;
  const Ref<BirdGame> game = Open();
  ASSERT_TRUE(game);
  const auto prizes = game->allPrizes;
  // Diamonds among the prizes flow back into the purse, so they are added up here for the sum at
  // the end.
  int won = 0;
  for (const auto& prize : prizes) {
    if (prize->birdPrizeType == BirdPrizeType::Diamond1 || prize->birdPrizeType == BirdPrizeType::Diamond2)
      won += prize->prizeCount;
  }
  for (size_t bird = 0; bird < prizes.size(); ++bird) {
    // Each bird is paid for with the centre button before a slot can be chosen.
    game->centerButton->Click();
    World::RunFor(bird == 0 || bird == 8 ? 0.5f : 6.5f);  // the first and the last need no spin
    ASSERT_EQ(game->gameState, BirdGameState::BirdPicking) << bird;
    game->allSlots[bird]->slotButton->Click();
    // The neighbouring slot is pressed at once, while the first choice is still being played out,
    // and must be ignored. The % 9 leads from the last slot back to the first.
    game->allSlots[(bird + 1) % 9]->slotButton->Click();  // one at a time
    World::RunFor(4.5f);
  }
  for (const auto& prize : prizes) EXPECT_TRUE(prize->rewarded) << ToName(prize->birdPrizeType);
  EXPECT_EQ(player->gameTicket, 0);
  // After the ticket for the first bird, the other eight cost 801 diamonds together.
  EXPECT_EQ(player->diamonds, 2000 - 801 + won);
  EXPECT_EQ(game->gameState, BirdGameState::Start);

  game->newSpinButton->Click();
  World::RunFor(0.5f);
  EXPECT_EQ(game->gameState, BirdGameState::BirdPicking);
  // No ticket is left, so the first bird of a new game costs 50 diamonds.
  EXPECT_EQ(player->diamonds, 2000 - 801 + won - 50);
  EXPECT_EQ(player->birdGamePlayCount, 1);
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(BirdGameTest, WhatWasPaidForNoBirdIsGivenBack) {
  // Takes the free ticket now, so that opening the game does not add one and upset the sums. With
  // the clock stopped no other falls due.
  player->ClaimFreeTicket();
  player->diamonds = 1000;
  const auto purse = [this] { return std::pair(player->gameTicket, player->diamonds); };
  // Reads what a save made at this moment would hold, which may differ from the purse while a paid
  // bird is not yet chosen.
  const auto saved = [this] {
    const SaveDict dict = player->GetSaveDict();
    return std::pair(dict.GetValueOrDefault("gameTicket", 0), dict.GetValueOrDefault("diamonds", 0));
  };
  // With a ticket the first bird costs that ticket, without one it costs 50 diamonds.
  for (const int tickets : {1, 0}) {
    // With 0 the player leaves before choosing a bird; with 1 he chooses one, pays for the next
    // and then leaves.
    for (const int birds : {0, 1}) {  // chosen before he pays again
      player->gameTicket = tickets;
      const Ref<BirdGame> game = Open();
      game->centerButton->Click();
      World::RunFor(0.5f);
      if (birds > 0) {
        game->allSlots[0]->slotButton->Click();
        World::RunFor(4.5f);
        EXPECT_EQ(saved(), purse()) << "this one was chosen";
      }
      // If no bird was chosen, the payment has already been made, so the earlier purse is worked
      // out: the ticket is put back, or the 50 diamonds are added. Otherwise the purse is read
      // after the first prize and before the second payment.
      const auto before = birds > 0 ? purse() : std::pair(tickets, player->diamonds + (tickets ? 0 : 50));
      if (birds > 0) game->centerButton->Click();
      EXPECT_NE(purse(), before);
      // The save still holds the amount from before the payment, so a game that ends here costs
      // the player nothing.
      EXPECT_EQ(saved(), before);
      // Closing puts the payment back, and the purse and the save agree again.
      game->closeButton->Click();
      World::RunFor(0.5f);
      EXPECT_EQ(purse(), before);
      EXPECT_EQ(saved(), before);
    }
  }
}

TEST_F(BirdGameTest, APrizeTakesNothingAwayHoweverWideTheRange) {
  // The range is a static value shared by all tests, so the old one is kept and put back at the
  // end.
  const float usual = std::exchange(ServerVarsModel::randomRange, 50);  // meant as percent
  // The count is drawn at random, so one try would prove little.
  for (int i = 0; i < 50; ++i) {
    BirdGamePrize prize;
    prize.SetupPrize(BirdPrizeType::Diamond2);
    EXPECT_GE(prize.prizeCount, 0);
  }
  ServerVarsModel::randomRange = usual;
}

TEST_F(BirdGameTest, BeginnersFindMoreParts) {
  BirdGamePrize badge, part, gold;
  badge.SetupPrize(BirdPrizeType::DozBadge);
  part.SetupPrize(BirdPrizeType::CommonPart);
  part.diamondCost = 5;
  gold.SetupPrize(BirdPrizeType::Coin2);
  gold.diamondCost = 20;
  // The change lies between 10 and 11 games played: the badge goes from 20 to 200 and the part
  // from 1 to its full cost of 5, while the gold stays at 20.
  for (const auto& [games, badgeWeight, partWeight] : {std::tuple{10, 20, 1}, {11, 200, 5}}) {
    player->birdGamePlayCount = games;
    EXPECT_EQ(badge.GetDiamondWeight(), badgeWeight);
    EXPECT_EQ(part.GetDiamondWeight(), partWeight);
    EXPECT_EQ(gold.GetDiamondWeight(), 20);
  }
}

TEST_F(BirdGameTest, AFreeTicketComesEverySixHours) {
  const Ref<BirdGameButton> entry = Entry();
  // Tickets are given out by the server's time, so the clock has to count as synced.
  SecurityModel::instance()->isTimeSynced = true;
  player->gameTicket = 0;
  EXPECT_TRUE(entry->claimTicketGroup->IsSwitchedOn());
  entry->claimTicketButton->Click();
  EXPECT_EQ(player->gameTicket, 1);
  EXPECT_TRUE(entry->forFreeText->object->IsSwitchedOn());
  EXPECT_FALSE(entry->claimTicketGroup->IsSwitchedOn());
  // The clock stands still, so the full six hours are left.
  EXPECT_EQ(entry->freeTicketTimeLeftText->text, "6:00:00");
  // Moves the clock by 5.5 of the 6 hours; the short run afterwards gives the entry time to renew
  // its text.
  DateTime::StopClock(DateTime::UtcNow() + TimeSpan::FromHours(5.5));
  World::RunFor(0.6f);
  EXPECT_EQ(entry->freeTicketTimeLeftText->text, "0:30:00");
  // The last half hour completes the six, and the ticket can be claimed again.
  DateTime::StopClock(DateTime::UtcNow() + TimeSpan::FromHours(0.5));
  World::RunFor(0.6f);
  EXPECT_TRUE(entry->claimTicketGroup->IsSwitchedOn());
}

TEST_F(BirdGameTest, AFreeTicketThatWaitsIsCollectedWithTheFirstGame) {
  player->gameTicket = 0;
  // Offline the ticket stays where it is. The first opening online collects it, and the second
  // finds no other, so the count stays at 1.
  for (const bool isOnline : {false, true, true}) {
    SecurityModel::instance()->isTimeSynced = isOnline;
    const Ref<BirdGame> game = Open();
    EXPECT_EQ(player->gameTicket, isOnline ? 1 : 0);
    EXPECT_EQ(game->playCostTicket->IsSwitchedOn(), isOnline);
    game->closeButton->Click();
    World::RunFor(0.5f);
  }
  EXPECT_FALSE(Entry()->claimTicketGroup->IsSwitchedOn());
}

TEST_F(BirdGameTest, NoVideoIsOfferedWithTheVipPass) {
  const DateTime now = DateTime::UtcNow();
  VipPassModel::instance()->UpdateVipDates(now, now + TimeSpan::FromDays(1));
  HUD::instance()->MenuButtonClicked();
  HUD::instance()->storeTab->SetOn(true);
  // On day 0 the pass of one day is valid and hides the button; on day 2 it has run out and the
  // button is back.
  for (const int days : {0, 2}) {
    DateTime::StopClock(now + TimeSpan::FromDays(days));
    World::RunFor(0.5f);
    EXPECT_EQ(Entry()->freeDiamondsButton->object->IsSwitchedOn(), days > 0);
  }
}

TEST_F(BirdGameTest, TheBirdsAvoidBossBattles) {
  // The entry is clicked as usual, but during a battle sequence no game may appear.
  BossBattleController::instance()->isDoingBattleSequence = true;
  EXPECT_FALSE(Open());
}

}  // namespace
