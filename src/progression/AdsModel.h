// Videos that pay for being watched, and the pages of the store that this build was made for. Who shows a
// video pays for it: the events tell him what became of it.
#pragma once
#include "core/Singleton.h"
#include "platform/objects/Enum.h"
#include "platform/objects/Event.h"

// What a video is watched for.
ENUM(VideoTrigger, Fairy, BossDeath, FreeDiamond, FreeCoin, BirdGame, KOWeaponReward, KOWRandomReward, None)

class AdsModel : public Singleton<AdsModel> {
 public:
  Event<> VideoLoadedDelegate;
  Event<VideoTrigger> VideoWatchedDelegate, VideoFailedToDisplayDelegate, VideoDismissedDelegate;
  bool CanShowInterstitial = false;  // after the next knock-out

  bool CanShowRewardedVideo() const;
  void ShowRewardedVideo(VideoTrigger trigger);  // when none is ready, one is loaded and nothing is told
  void LoadRewardedAd();                         // the VIP pass needs none

  static void ShowAppPage();
  static void ShowRateGamePage();
  static void ShowGVXPage();  // our other game

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  VideoTrigger adCurrentlyWatching = VideoTrigger::None;
};
