/*
 * Checks the player's purse and the times he waits for, in a fully started game. The clock is
 * stopped at chosen moments, so that jumps forward and back can be played through. Pausing and
 * resuming the world stands for leaving the app and coming back, which is when a changed clock has
 * to be dealt with.
 */
#include <gtest/gtest.h>

#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "server/SecurityModel.h"

namespace {
class Player : public testing::Test {
 protected:
  void SetUp() override {
    StartGame();
    player = PlayerModel::instance();
  }
  Ref<PlayerModel> player;
};
}  // namespace

TEST_F(Player, APurseIsFullAtSomePoint) {
  player->gold = 5000;
  // A plain sum would overflow here, so the purse stays at the largest int.
  player->AddGold(std::numeric_limits<int>::max());
  EXPECT_EQ(player->gold, std::numeric_limits<int>::max());
}

TEST_F(Player, AClockThatJumpsIsNoPlayTime) {
  const DateTime today = DateTime::Of(2026, 12, 1);
  DateTime::StopClock(DateTime::Of(1970, 1, 1));
  player->SyncTimeElapsed();
  const TimeSpan before = player->GetTimeElapsed();
  DateTime::StopClock(today);
  // The jump from 1970 to 2026 falls between two syncs and must add nothing. Only the five minutes
  // after it count.
  player->SyncTimeElapsed();
  DateTime::StopClock(today + TimeSpan::FromMinutes(5));
  EXPECT_EQ(player->GetTimeElapsed() - before, TimeSpan::FromMinutes(5));
}

// Or whoever sets it back while he is away would get everything at once when it is put right.
TEST_F(Player, AClockThatTheServerHasNotConfirmedCutsNoWaitShort) {
  ServerVarsModel::needToByPassServerTimeSync = false;
  const DateTime now = DateTime::UtcNow(), due = now + TimeSpan::FromHours(ServerVarsModel::hoursPerTicket);
  player->nextTicketTimeTicks = due.Ticks();
  World::SetPaused(true);
  DateTime::StopClock(now - TimeSpan::FromHours(12));
  World::SetPaused(false);
  EXPECT_EQ(player->GetNextTicketTime(), due);
}

TEST_F(Player, AClockThatWasAheadMakesNobodyWaitForYears) {
  SaveDict saved = player->GetSaveDict();
  // Both times lie about ten years ahead, as if saved while the clock was wrong.
  for (const char* time : {"nextTicketTimeTicks", "freeVideoTime"})
    saved.Set(time, (DateTime::UtcNow() + TimeSpan::FromDays(3652)).Ticks());
  player->LoadSaveDict(saved);
  // With 0 the clock stays, and the loaded times themselves must be cut. With 3 it goes back
  // during the pause, which leaves even the times just cut far ahead again.
  for (const int yearsBack : {0, 3}) {  // put right before the game began, and during a pause
    World::SetPaused(true);
    DateTime::StopClock(DateTime::UtcNow() - TimeSpan::FromDays(365 * yearsBack));
    World::SetPaused(false);
    EXPECT_LT(player->GetNextTicketTime(), DateTime::UtcNow() + TimeSpan::FromDays(2));
    EXPECT_LT(DateTime(player->freeVideoTime), DateTime::UtcNow() + TimeSpan::FromDays(2));
  }
}
