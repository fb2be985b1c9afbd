// Shows a video on behalf of a panel or controller that pays for watching it. When none has been loaded the
// player waits behind a screen blocker, for half a minute at most.
#pragma once
#include "progression/AdsModel.h"

class ServerResponse;

class RewardedAdViewer : public Component {
 public:
  using Action = std::function<void()>;

  // The last action may be left out. May be called again, for another video.
  void Init(VideoTrigger videoTrigger, Action videoWatchedAction, Action noInternetAction,
            Action videoTimeoutAction, Action failedToDisplayAction, Action videoDismissedAction);
  void ShowRewardedVideo();

  void OnCreate() override;
  void OnDestroy() override { StopWaiting(); }

 private:
  void ServerAnswered(ServerResponse& response);
  void VideoLoaded();
  void CancelWaitingForAdToLoad();
  void StopWaiting();

  VideoTrigger trigger = VideoTrigger::None;
  Action watched, noInternet, timeout, failedToDisplay, dismissed;
  bool isWaitingForAdLoad = false;
  int blockerId = -1;  // none
};
