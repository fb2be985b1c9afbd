#include <gtest/gtest.h>

#include "boss/BossModel.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "platform/device/AdService.h"
#include "platform/device/AnalyticsService.h"
#include "platform/device/OnPhone.h"
#include "progression/AdsModel.h"
#include "progression/VipPassModel.h"

namespace {
class AdsModelTest : public testing::Test {
 protected:
  void SetUp() override {
    StartGame();
    ads = AdsModel::instance();
  }
  // Clearing the log first makes the result count just the loads that begin within this span, not
  // earlier ones.
  int LoadsWithin(float seconds) {
    Log::ClearEntries();
    World::RunFor(seconds);
    const auto& entries = Log::Entries();
    return static_cast<int>(std::count_if(entries.begin(), entries.end(), [](const LogEntry& entry) {
      return entry.text == "[AdsModel] Loading RewardedAd...";
    }));
  }
  // Whether a video comes after a knock-out.
  bool KnockOutShowsVideo() {
    // Comparing the number of placements before and after tells whether this knock-out brought
    // one, whatever was shown earlier.
    const size_t before = phone.shownPlacements.size();
    GameController::instance()->BossKilledDelegate(BossID::DozOffice);
    World::RunFrame();
    return phone.shownPlacements.size() > before;
  }

  StandInAds& phone = OnPhone<StandInAds>();
  Ref<AdsModel> ads;
};

TEST_F(AdsModelTest, TellsWhoAskedForAVideoWhatBecameOfIt) {
  std::string told;
  ads->VideoWatchedDelegate.Subscribe(ads,
                                      [&](VideoTrigger trigger) { told += "watched " + ToName(trigger); });
  // The leading comma makes the order visible: a video has to be reported as watched before it is
  // reported as over.
  ads->VideoDismissedDelegate.Subscribe(ads,
                                        [&](VideoTrigger trigger) { told += ", over " + ToName(trigger); });
  ads->VideoFailedToDisplayDelegate.Subscribe(
      ads, [&](VideoTrigger trigger) { told += ", failed " + ToName(trigger); });
  for (int video = 1; video <= 6; ++video) {
    told.clear();
    ads->ShowRewardedVideo(VideoTrigger::BirdGame);
    World::RunFrame();
    EXPECT_EQ(told, "watched BirdGame, over BirdGame");
    World::RunFrame();
  }
  EXPECT_EQ(phone.shownPlacements.back(), "QVZ_RV_BirdGame");
  const auto& sent = OnPhone<StandInAttribution>().Sent();
  // One of the two attribution events is sent for each of the six videos, the other a single time.
  EXPECT_EQ(std::count(sent.begin(), sent.end(), "LvXX"), 6);
  EXPECT_EQ(std::count(sent.begin(), sent.end(), "LvXYZ"), 1);

  phone.answer = StandIn::Answer::Fail;
  told.clear();
  ads->ShowRewardedVideo(VideoTrigger::Fairy);
  World::RunFrame();
  // A failure is told alone, with neither "watched" nor "over".
  EXPECT_EQ(told, ", failed Fairy");
}

TEST_F(AdsModelTest, TriesLessAndLessOftenToLoad) {
  phone.answer = StandIn::Answer::Fail;
  ServerVarsModel::maxNumRewardedAdRetries = 2;
  ads->LoadRewardedAd();
  World::RunFrame();
  // The first new try comes about 2 seconds after the failure: none by 1.9, one by 2.1.
  EXPECT_EQ(LoadsWithin(1.9f), 0);
  EXPECT_EQ(LoadsWithin(0.2f), 1);
  // The next wait is about twice as long: nothing by 5.9 seconds in all, one by 6.2.
  EXPECT_EQ(LoadsWithin(3.8f), 0);
  EXPECT_EQ(LoadsWithin(0.3f), 1);
  EXPECT_EQ(LoadsWithin(60), 1);  // the last
}

TEST_F(AdsModelTest, AKnockOutMayBringAVideo) {
  // With the clock standing still, the time between two videos is whatever the test sets.
  DateTime::StopClock(DateTime::UtcNow());
  // A chance of 1 takes the luck out of it.
  ServerVarsModel::bossDeathAdsChance = 1;
  ads->OnFirstFrame();
  EXPECT_FALSE(KnockOutShowsVideo()) << "only after a gift that was taken without one";
  ads->CanShowInterstitial = true;
  EXPECT_TRUE(KnockOutShowsVideo());
  // The video has used up the permission, so it must be given again.
  EXPECT_FALSE(ads->CanShowInterstitial);
  ads->CanShowInterstitial = true;
  EXPECT_FALSE(KnockOutShowsVideo()) << "so soon after the last";
  // This is long enough after the last video, so the VIP pass alone is what holds back the next
  // one.
  DateTime::StopClock(DateTime::UtcNow() + TimeSpan::FromMinutes(1.3));
  VipPassModel::instance()->VipExpiryTime = DateTime::Largest();
  EXPECT_FALSE(KnockOutShowsVideo());
  VipPassModel::instance()->VipExpiryTime = DateTime();
  // The permission given above still stands, since the two refusals did not use it up.
  EXPECT_TRUE(KnockOutShowsVideo());
}

TEST_F(AdsModelTest, AreSilentWhenAllSoundIsOff) {
  const Ref<GameModel> options = GameModel::instance();
  options->SetMainSoundLevel(SoundLevel::Mute);
  // The boss can still be heard, so the ads keep their sound until his level is mute as well.
  options->SetBossSoundLevel(SoundLevel::Low);
  EXPECT_FALSE(phone.muted);
  options->SetBossSoundLevel(SoundLevel::Mute);
  EXPECT_TRUE(phone.muted);
}
}  // namespace
