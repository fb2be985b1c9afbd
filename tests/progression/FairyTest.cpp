// The fairy's visits, her gifts, and the notices and offers that go with them.
#include <gtest/gtest.h>

#include "core/GameModel.h"
#include "core/Hand.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/StoreTable.h"
#include "platform/drawing/Window.h"
#include "platform/network/LocalServer.h"
#include "progression/FairyController.h"
#include "progression/FairyModel.h"
#include "progression/FairyNotificationScript.h"
#include "progression/FairyScript.h"
#include "progression/VipPassModel.h"
#include "progression/panels/FairyVideoPanel.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageScript.h"
#include "ui/framework/NotificationModel.h"
#include "weapons/framework/FairyBonuses.h"

namespace {

class FairyTest : public testing::Test {
 protected:
  // Does not start the game: a test does that through Start, once it has chosen its gifts.
  void SetUp() override {
    server.BecomeGameServer();
    DateTime::StopClock(DateTime::Of(2026, 3, 1, 12));
  }
  static Json Row(const char* id, float magnitude, int duration, float chance, bool movie = false) {
    return {{"FairyBonusID", id},
            {"Duration", duration},
            {"Magnitude", magnitude},
            {"Chance", chance},
            {"Movie", movie}};
  }
  // The table is stored before the game starts, so that the gifts are in place from the first
  // frame.
  void Start(const std::vector<Json>& gifts) {
    StoreTable("FairyInfo", gifts);
    StartGame();
    fairy = FairyController::instance();
  }
  // The only gift has chance 1 and needs a video, so the draw is certain and the panel must open.
  // Returns an empty reference if it has not.
  Ref<FairyVideoPanel> OfferDiamondsForAVideo() {
    Start({Row("DiamondsPlus", 10, 0, 1, true)});
    World::RunFor(3);  // a video has been loaded by now
    fairy->ActivateRandomFairyPowerUp(Vec3(0));
    World::RunFor(0.5f);
    return World::FindFirst<FairyVideoPanel>();
  }
  // The clock is stopped and does not follow the world, so both are moved by the same amount.
  // Bonuses run out by the clock, while notices and movements need the world to run.
  static void Wait(float seconds) {
    DateTime::StopClock(DateTime::UtcNow() + TimeSpan::FromSeconds(seconds));
    World::RunFor(seconds);
  }
  static size_t Coins() { return World::FindAll<DroppedCoin>().size(); }

  LocalServer server;
  Ref<FairyController> fairy;
};

TEST_F(FairyTest, SheComesToAdvancedPlayersOnly) {
  Start({});
  for (const int level : {2, 3}) {
    PlayerModel::instance()->level = level;
    bool hasCome = false;
    for (int second = 0; second < 181; ++second) {  // she lets nobody wait longer
      World::RunFor(1);
      // Looked for every second and remembered, since an untouched visitor is gone again after
      // about 23 seconds and could be missed at the end.
      hasCome |= static_cast<bool>(World::FindFirst<FairyScript>());
    }
    EXPECT_EQ(hasCome, level == 3);
  }
}

TEST_F(FairyTest, SheLeavesWhenNobodyTouchesHer) {
  Start({Row("Coins", 5, 0, 1)});
  fairy->TestFairy();
  // Still there after 21.4 seconds and gone after 23.1. The only gift would have been five coins,
  // so none on the stage means that nothing was given.
  World::RunFor(21.4f);
  EXPECT_TRUE(World::FindFirst<FairyScript>());
  World::RunFor(1.7f);
  EXPECT_FALSE(World::FindFirst<FairyScript>());
  EXPECT_EQ(Coins(), 0u);
}

TEST_F(FairyTest, SheStaysInViewOnTablets) {
  Window::SetSize(1024, 768);
  Start({});
  fairy->TestFairy();
  // Leaves her time to arrive before her height is measured. The checks then run from second 3 to
  // second 17, within the time she stays.
  World::RunFor(2);
  for (int second = 0; second < 15; ++second) {
    World::RunFor(1);
    EXPECT_LT(World::FindFirst<FairyScript>()->object->Position().y, StageScript::VisibleTop() - 0.5f);
  }
}

TEST_F(FairyTest, ATouchBringsTheChestDown) {
  // The fraction is dropped, not rounded: 7.9 pays 7 coins.
  Start({Row("Coins", 7.9f, 0, 1)});
  fairy->TestFairy();
  World::RunFor(4);
  const auto visitor = World::FindFirst<FairyScript>();
  visitor->SetFairyTouched();
  // The second touch must not count, or there would be 14 coins or a second chest.
  visitor->SetFairyTouched();
  // After 1.4 seconds the chest is there but still closed, after 2.2 the coins are out and the
  // fairy is gone, and after 3.7 the chest is gone too.
  World::RunFor(1.4f);
  const auto chest = World::FindFirst<FairyChestScript>();
  ASSERT_TRUE(chest);
  EXPECT_EQ(Coins(), 0u);
  World::RunFor(0.8f);
  EXPECT_EQ(Coins(), 7u);
  EXPECT_FALSE(visitor);
  World::RunFor(1.5f);
  EXPECT_FALSE(chest);
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(FairyTest, ABonusLastsForItsTimeAndIsNotGivenTwice) {
  Start({Row("IncreaseDamage", 1.5f, 30, 1)});
  fairy->ActivateRandomFairyPowerUp(Vec3(0));
  EXPECT_EQ(FairyBonuses::Active().increseDamageBonus, 1.5f);
  Wait(17.3f);
  // The only gift is already active, so this call must leave the remaining time alone: 30 - 17.3 =
  // 12.7 seconds, which the notice shows as 12.
  fairy->ActivateRandomFairyPowerUp(Vec3(0));
  EXPECT_EQ(fairy->GetActivePowerUpTime(FairyBonusID::IncreaseDamage), TimeSpan::FromSeconds(30 - 17.3f));
  EXPECT_EQ(World::FindFirst<FairyTimerNotificationScript>()->fairyText->text, "12 s");
  // Now 30.3 seconds have passed, and the factor is back to 1, which changes nothing.
  Wait(13);
  EXPECT_EQ(FairyBonuses::Active().increseDamageBonus, 1);
  World::RunFor(5);
  EXPECT_FALSE(World::FindFirst<FairyTimerNotificationScript>());
}

TEST_F(FairyTest, SheFavoursOneKindOfWeapon) {
  Start({Row("IncreaseDamageCategory", 2, 30, 1)});
  fairy->ActivateRandomFairyPowerUp(Vec3(0));
  int favoured = 0;
  for (const WeaponID weapon : {WeaponID::Luger, WeaponID::Grenade, WeaponID::Dagger, WeaponID::Bee,
                                WeaponID::MagicWand, WeaponID::Pencil, WeaponID::None}) {
    // Adds 1 for each weapon whose factor is the gift's 2. The total must be 1 whichever kind was
    // drawn, so the test does not depend on the draw.
    favoured += FairyBonuses::Active().GetFairyBonusMagnitudeByCategory(weapon) == 2;
  }
  EXPECT_EQ(favoured, 1);
  Wait(31);
  EXPECT_EQ(FairyBonuses::Active().GetFairyBonusMagnitudeByCategory(WeaponID::Luger), 1);
}

TEST_F(FairyTest, TheBestGiftsAreForAVideo) {
  const auto panel = OfferDiamondsForAVideo();
  ASSERT_TRUE(panel);
  EXPECT_EQ(panel->yesButtonText->text, "Watch");
  panel->yesButton->Click();
  World::RunFor(0.2f);
  EXPECT_EQ(panel->yesButtonText->text, "Collect");
  EXPECT_FALSE(panel->closeButton->object->IsActive());
  EXPECT_TRUE(World::FindAll<DroppedDiamond>().empty());
  // With the video watched and the close button hidden, the back key must not close the panel
  // either: the next click still has to find it.
  PressBack();
  panel->yesButton->Click();
  World::RunFor(1);
  EXPECT_EQ(World::FindAll<DroppedDiamond>().size(), 10u);
  EXPECT_FALSE(panel);
}

TEST_F(FairyTest, WhoBuysTheVipPassInsteadNeedsNoVideo) {
  const auto panel = OfferDiamondsForAVideo();
  const DateTime now = DateTime::UtcNow();
  // The pass arrives while the offer is open. No frame runs before the text is read, so the panel
  // has to react to the change at once.
  VipPassModel::instance()->UpdateVipDates(now, now + TimeSpan::FromDays(30));
  EXPECT_EQ(panel->yesButtonText->text, "Collect");
  panel->yesButton->Click();
  World::RunFor(1);
  EXPECT_EQ(World::FindAll<DroppedDiamond>().size(), 10u);
}

TEST_F(FairyTest, WhoWantsNoVideosGetsAnotherGift) {
  // The coins have chance 0 and the diamonds chance 1. With videos off only the coins can be
  // given, so a gift without chance must still be found when it is the last one left.
  Start({Row("Coins", 3, 0, 0), Row("DiamondsPlus", 10, 0, 1, true)});
  GameModel::instance()->showVideoAdds = false;
  fairy->ActivateRandomFairyPowerUp(Vec3(0));
  World::RunFor(0.5f);
  EXPECT_FALSE(World::FindFirst<FairyVideoPanel>());
  EXPECT_EQ(Coins(), 3u);
}

TEST_F(FairyTest, WhoHasWatchedTheVideoIsPaidThoughHeLeavesBeforeCollecting) {
  const auto panel = OfferDiamondsForAVideo();
  const int diamonds = PlayerModel::instance()->diamonds;
  // In the first round nothing has been watched, so the pause pays nothing, and the click then
  // plays the video. In the second the pause itself pays the ten diamonds, although Collect was
  // not pressed.
  for (const int expected : {diamonds, diamonds + 10}) {
    GameController::instance()->OnAppPaused(true);
    GameController::instance()->OnAppPaused(false);
    EXPECT_EQ(PlayerModel::instance()->diamonds, expected);
    if (panel) panel->yesButton->Click();
    World::RunFor(0.2f);
  }
  EXPECT_FALSE(panel);
}

TEST_F(FairyTest, SaysWhatItIs) {
  Start({});
  // A cooldown factor is shown as its inverse, so 2 gives 50%, while damage 1.5 gives 150%. The
  // bird game is always +1, even for magnitude 9. The last row sets no category and gets the
  // default one.
  for (const auto& [id, magnitude, expected] :
       {std::tuple{FairyBonusID::Coins, 7.5f, "+7.5 Coins"},
        {FairyBonusID::DecreaseCooldown, 2, "50% reload time"},
        {FairyBonusID::IncreaseDamage, 1.5f, "150% damage"},
        {FairyBonusID::PirateShip, 9, "+1 free bird game"},
        {FairyBonusID::IncreaseDamageCategory, 2, "200% damage: Animals"}}) {
    EXPECT_EQ(fairy->GetFairyBonusString({.fairyBonusID = id, .magnitude = magnitude}), expected);
  }
}

TEST_F(FairyTest, NoticesMakeRoomForThoseOfBonusesThatLast) {
  Start({Row("Coins", 1, 0, 0.5f), Row("IncreaseDamage", 2, 30, 0.5f)});
  const auto& gifts = FairyModel::instance()->allFairyInfo;
  FairyNotificationScript::Show(*gifts[0]);
  FairyNotificationScript::Show(KORandomRewardType::Hearts, 2);
  FairyNotificationScript::Show(*gifts[1]);
  FairyNotificationScript::Show(KORandomRewardType::None, 2);
  // The heights are compared exactly, so the notices must have come to rest by now.
  World::RunFor(0.5f);
  std::vector<float> heights;
  for (const auto& notice : World::FindAll<FairyNotificationScript>()) {
    heights.push_back(notice->object->LocalPosition().y);
  }
  // Four calls leave three notices, as the reward None shows nothing. The places are 2 apart, and
  // the bonus that lasts takes the top one at -3, above the coins at -5 and the hearts at -7.
  EXPECT_EQ(heights, std::vector<float>({-5, -7, -3}));
}

}  // namespace
