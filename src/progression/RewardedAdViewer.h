// Shows a rewarded video for one feature. When none is ready, the player waits up to half a minute for it
// behind a blocked screen.
#pragma once
#include "platform/Platform.h"
#include "progression/AdsModel.h"

class RewardedAdViewer : public Component {
 public:
  using Action = std::function<void()>;

  // Actions may be none. A viewer can be given others later.
  void Init(VideoTrigger videoTrigger, Action videoWatchedAction, Action noInternetAction,
            Action videoTimeoutAction, Action failedToDisplayAction, Action videoDismissedAction);
  void ShowRewardedVideo();

  void OnCreate() override;
  void OnDestroy() override { StopWaiting(); }

 private:
  void ServerAnswered(bool isReachable);
  void VideoLoaded();
  void CancelWaitingForAdToLoad();
  void StopWaiting();
  void Forward(VideoTrigger trigger, const Action& action) const;

  VideoTrigger trigger = VideoTrigger::None;
  Action VideoWatchedAction, NoInternetAction, VideoTimeoutAction, FailedToDisplayAction,
      VideoDismissedAction;
  std::optional<int> blockerId;  // while it waits
};
