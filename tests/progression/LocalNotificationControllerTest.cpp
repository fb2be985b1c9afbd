/*
 * Checks which notices the phone holds while the game is paused and that they are gone on return.
 * The clock is stopped at 23:00 before the game starts, so waiting times can be compared to the
 * second. PendingAfterPause pauses the world and returns the kinds pending, and a test must resume
 * before it pauses again.
 */
#include <gtest/gtest.h>

#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/VNConst.h"
#include "platform/device/NotificationService.h"
#include "platform/device/OnPhone.h"
#include "progression/CrownBossModel.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {
// What the phone shows while the game is away.
class DeviceNotifications : public testing::Test {
 protected:
  void SetUp() override {
    DateTime::StopClock(DateTime::Of(2026, 3, 1, 23));
    StartGame();
  }
  std::vector<int> PendingAfterPause() {
    World::SetPaused(true);
    std::vector<int> kinds;
    for (const auto& [kind, message] : phone.pending) kinds.push_back(kind);
    return kinds;
  }

  StandInNotifications& phone = OnPhone<StandInNotifications>();
};

TEST_F(DeviceNotifications, TellWhatIsReadyAndAreGoneOnReturn) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  player->level = VNConst::LEVEL_UNLOCK_CROWN_BOSS;
  CrownBossModel::instance()->BeatCrownBoss();
  player->nextTicketTimeTicks = (DateTime::UtcNow() + TimeSpan::FromMinutes(5)).Ticks();
  // The Boombox is listed second but ready first, so its 10 minutes give the 600 seconds and its
  // name the text.
  WeaponWorkshop::instance()->weaponAssemblyTimers = {
      {WeaponID::Whip, DateTime::UtcNow() + TimeSpan::FromMinutes(20)},
      {WeaponID::Boombox, DateTime::UtcNow() + TimeSpan::FromMinutes(10)}};

  EXPECT_EQ(PendingAfterPause(), (std::vector<int>{0, 1, 2, 3, 4, 5}));
  const std::string boombox = LocalizationModel::instance()->GetLocalizedString("Boombox_WEAPON");
  EXPECT_EQ(phone.pending[3].seconds, 600);
  EXPECT_NE(phone.pending[3].text.find(boombox), std::string::npos) << phone.pending[3].text;
  // One hour to midnight and one second more.
  EXPECT_EQ(phone.pending[4].seconds, 3601);
  EXPECT_EQ(phone.pending[5].seconds, 300);
  EXPECT_EQ(phone.pending[0].seconds, 2 * 86400);
  for (const auto& [kind, message] : phone.pending) {
    for (const std::string& text : {message.title, message.text}) {
      // An underscore betrays a key shown in place of its words, such as Boombox_WEAPON.
      EXPECT_FALSE(text.empty() || text.find('_') != std::string::npos) << "no words: " << text;
    }
  }

  World::SetPaused(false);
  EXPECT_TRUE(phone.pending.empty());
}

TEST_F(DeviceNotifications, WithNothingUnderWayOnlyTheBossCalls) {
  // Kinds 3, 4 and 5 need a weapon, a beaten crown boss or a ticket to wait for.
  EXPECT_EQ(PendingAfterPause(), (std::vector<int>{0, 1, 2}));
  World::SetPaused(false);
  PlayerModel::instance()->optionPushNotifications = false;
  EXPECT_EQ(PendingAfterPause(), std::vector<int>{});
}
}  // namespace
