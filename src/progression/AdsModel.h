// The one door to the service that shows videos. A rewarded video is asked for by a feature with its own
// trigger, and that feature pays for it; between two fights a video may come by itself. Also opens the pages
// of the store that this build was made for.
#pragma once
#include "boss/BossEnums.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "platform/time/DateTime.h"

// Who asked for a rewarded video.
ENUM(VideoTrigger, Fairy, BossDeath, FreeDiamond, FreeCoin, BirdGame, KOWeaponReward, KOWRandomReward, None)

class AdsModel : public Singleton<AdsModel>, public ISavable {
 public:
  Event<> VideoLoadedDelegate;
  Event<VideoTrigger> VideoWatchedDelegate;  // its reward is due
  Event<VideoTrigger> VideoFailedToDisplayDelegate;
  Event<VideoTrigger> VideoDismissedDelegate;

  int NumRewardedVideosWatched = 0;  // in all runs
  bool CanShowInterstitial = false;  // after the next knock-out

  bool CanShowRewardedVideo() const;
  void ShowRewardedVideo(VideoTrigger trigger);  // only starts loading when none is ready
  void LoadRewardedAd();
  void ShowInterstitial();
  void LoadInterstitial();

  static void ShowAppPage();
  static void ShowRateGamePage();
  static void ShowGorvaths2Panel();  // recommends it now and then
  static void ShowGVXPage();         // our other game

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void Initialised();
  void ApplyMute();
  void AdLoaded(const std::string& unit);
  void AdFailedToLoad(const std::string& unit, int errorCode);
  void LoadAgainLater(NamedCall load, int& retryAttempt, int limit, const char* what);
  void AdFailedToDisplay(const std::string& unit, int errorCode);
  void RewardReceived(const std::string& unit, const std::string& reward);
  void AdHidden(const std::string& unit);
  void BossKilled(BossID boss);

  VideoTrigger adCurrentlyWatching = VideoTrigger::None;
  int retryAttemptRewardedAd = 0, retryAttemptInterstitial = 0;
  DateTime lastAdsShownTime;  // after a knock-out
  float bossDeathAdChance = 0;
};
