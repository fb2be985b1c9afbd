/*
 * Runs the crown boss calendar through wins, date changes and reloads, and checks the panel, store
 * entry, rewards and phone notice that depend on it. The fixture makes the local server the game
 * server and stops the clock before it starts the game, so time moves only when a test calls
 * SetTime. Tests set currentCrownBossDay directly, report a win with BeatCrownBoss, move the clock
 * and then read the model or the screen.
 */
#include <gtest/gtest.h>

#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "platform/device/NotificationService.h"
#include "platform/device/OnPhone.h"
#include "platform/network/LocalServer.h"
#include "progression/CrownBossButton.h"
#include "progression/CrownBossController.h"
#include "progression/CrownBossModel.h"
#include "progression/LocalNotificationController.h"
#include "progression/panels/CrownBossPanel.h"
#include "server/SecurityModel.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {

class CrownBossModelTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    SetTime(5, 12);
    StartGame();
    model = CrownBossModel::instance();
  }

  // Days count from 1 March and may run past the month: day 36 is 1 March plus 35 days, which is 5
  // April.
  static void SetTime(int day, int hour, int minute = 0) {
    DateTime::StopClock(DateTime::Of(2026, 3, 1, hour, minute) + TimeSpan::FromDays(day - 1));
  }
  // As at the next start of the game.
  void LoadAgain() {
    // Feeds the model its own save, then runs the first-frame step, so whatever is missing from
    // the save shows up as a changed result.
    model->LoadSaveDict(model->GetSaveDict());
    model->OnFirstFrame();
  }

  LocalServer server;
  Ref<CrownBossModel> model;
};

TEST_F(CrownBossModelTest, TheCalendarGoesOnFromDayToDayWithoutAGap) {
  struct Case {
    int beatenOn, now, calendarDay, expected;
  };
  // In order: the same day keeps 5, the next day gives 6, a skipped day falls back to 1, 5 April
  // has the same day of the month as the win yet also gives 1, and day 30 is followed by 1.
  for (const auto& [beatenOn, now, calendarDay, expected] :
       {Case{5, 5, 5, 5}, {5, 6, 5, 6}, {5, 7, 5, 1}, {5, 36, 5, 1}, {5, 6, 30, 1}}) {
    SetTime(beatenOn, 23, 59);
    model->currentCrownBossDay = calendarDay;
    model->BeatCrownBoss();
    EXPECT_FALSE(model->IsCrownBossAvailable());
    SetTime(now, 23, 59);
    model->CheckCrownBossDay();
    model->CheckCrownBossDay();  // looking twice moves it once
    EXPECT_EQ(model->currentCrownBossDay, expected)
        << calendarDay << " beaten on " << beatenOn << ", now " << now;
    LoadAgain();
    EXPECT_EQ(model->currentCrownBossDay, expected);
    // He can be fought again on any later date, even when the calendar has fallen back to 1.
    EXPECT_EQ(model->IsCrownBossAvailable(), now != beatenOn);
  }
}

TEST_F(CrownBossModelTest, ItsOpenPanelOffersTheFightOfTheNextDay) {
  SetTime(5, 23, 59);
  model->currentCrownBossDay = 5;
  model->BeatCrownBoss();
  PanelModel::Open<CrownBossPanel>("CrownBossPanel");
  World::RunFor(1);
  EXPECT_FALSE(World::FindFirst<CrownBossPanel>()->enageButton->IsEnabled());
  // Only one minute passes, from 23:59 to 0:00, so the date decides and not a full day of waiting.
  SetTime(6, 0);
  World::RunFor(1);
  // Searched for again because the panel may have been replaced by a new one; there must still be
  // exactly one.
  const auto panels = World::FindAll<CrownBossPanel>();
  ASSERT_EQ(panels.size(), 1u);
  EXPECT_TRUE(panels[0]->enageButton->IsEnabled());
  EXPECT_EQ(panels[0]->currentCalendarItem->whichDay, 6);
}

TEST_F(CrownBossModelTest, TheStoreShowsTheNewDayAsSoonAsItIsKnown) {
  HUD::instance()->MenuButtonClicked();
  HUD::instance()->storeTab->SetOn(true);
  World::RunFor(1);
  const auto entry = World::FindFirst<CrownBossButton>();
  model->currentCrownBossDay = 5;
  model->BeatCrownBoss();
  SetTime(6, 12);
  // No frame runs between this call and the check, so the entry has to change its text within the
  // delegate itself.
  SecurityModel::instance()->TimeSyncedDelegate();
  EXPECT_NE(entry->dayCountText->text.find('6'), std::string::npos) << entry->dayCountText->text;
}

TEST_F(CrownBossModelTest, AClockSetBackBeginsAnew) {
  model->currentCrownBossDay = 9;
  model->BeatCrownBoss();
  // The win is on 5 March and the clock now says 4 March. Without the fallback he would stay
  // locked, or the calendar would go on to 10.
  SetTime(4, 12);
  LoadAgain();
  EXPECT_TRUE(model->IsCrownBossAvailable());
  EXPECT_EQ(model->currentCrownBossDay, 1);
}

TEST_F(CrownBossModelTest, ComesBackASecondAfterMidnight) {
  SetTime(5, 23);
  // From 23:00 to midnight is 3600 seconds, and one more puts it inside the new day.
  EXPECT_EQ(model->GetCurrentTimeSpan(), TimeSpan::FromSeconds(3601));
}

// The clock stands still during all ten wins, so the outfit follows the number of wins and not the
// date. Reloading after each win shows that this number is saved.
TEST_F(CrownBossModelTest, TakesTurnsWithTenOutfits) {
  std::set<ClothingID> clothes;
  for (int win = 0; win < 10; ++win) {
    const auto look = model->GetCurrentBossCustomization();
    EXPECT_EQ(look->hatID, HatID::CrownDoz);
    clothes.insert(look->clothingID);
    model->BeatCrownBoss();
    LoadAgain();
  }
  EXPECT_EQ(clothes.size(), 10u);
  EXPECT_EQ(model->GetCurrentBossCustomization()->clothingID, ClothingID::DozOffice);
}

TEST_F(CrownBossModelTest, EveryDayPaysWhatTheCalendarSays) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  const Ref<WeaponWorkshop> workshop = WeaponWorkshop::instance();
  const auto owned = [&](CrownBossRewardType type) {
    if (type == CrownBossRewardType::Gold) return player->gold;
    if (type == CrownBossRewardType::Diamond) return player->diamonds;
    if (type == CrownBossRewardType::DozBadge) return workshop->GetWeaponPartCount(WeaponPartID::DozBadge);
    // Any other type is measured as the sum over all weapon parts, so the test need not know which
    // part was paid.
    int parts = 0;
    for (const WeaponPartID part : ValuesIn<WeaponPartID>()) parts += workshop->GetWeaponPartCount(part);
    return parts;
  };
  std::set<CrownBossRewardType> types;
  for (int day = 1; day <= CrownBossModel::CALENDAR_DAYS; ++day) {
    const auto reward = model->GetDailyCrownBossReward(day);
    ASSERT_EQ(reward.rewardDay, day);
    types.insert(reward.crownBossRewardType);
    model->currentCrownBossDay = day;
    const int before = owned(reward.crownBossRewardType);
    model->BeatCrownBoss();
    EXPECT_EQ(owned(reward.crownBossRewardType) - before, reward.rewardAmount) << day;
  }
  // Three types have a branch of their own in owned, so at least two of the five are measured by
  // the sum of parts.
  EXPECT_EQ(types.size(), 5u);
}

TEST_F(CrownBossModelTest, ThePhoneTellsWhenHeIsBack) {
  auto& phone = OnPhone<StandInNotifications>();
  // The key under which the notice of his return is pending.
  const int kind = 4;
  struct Case {
    int level;
    bool beaten, wanted, told;
  };
  // The first row meets every condition; each of the others breaks just one: the level, the win or
  // the player's wish.
  for (const auto& [level, beaten, wanted, told] : {Case{10, true, true, true},
                                                    {9, true, true, false},
                                                    {10, false, true, false},
                                                    {10, true, false, false}}) {
    // Without a win the clock stands on day 9, where the win of day 8 no longer keeps him away.
    // With one it is set to day 8 again.
    SetTime(beaten ? 8 : 9, 21);
    PlayerModel::instance()->level = level;
    if (beaten) model->BeatCrownBoss();
    model->crownBossNotificationsEnabled = wanted;
    LocalNotificationController::instance()->SetNotifications();
    ASSERT_EQ(phone.pending.contains(kind), told) << level << beaten << wanted;
    if (told) {
      // From 21:00 it is three hours to midnight, plus the one second: 10801.
      EXPECT_EQ(phone.pending[kind].seconds, 3 * 3600 + 1);
    }
  }
}

}  // namespace
