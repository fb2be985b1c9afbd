#include "progression/RewardedAdViewer.h"

#include "server/ServerAPI.h"
#include "ui/HUD.h"

REGISTER_COMPONENT(RewardedAdViewer);

namespace {
constexpr float LONGEST_WAIT = 30;

void Run(const RewardedAdViewer::Action& action) {
  if (action) action();
}
}  // namespace

void RewardedAdViewer::OnCreate() {
  const Ref<AdsModel> ads = AdsModel::instance();
  ads->VideoLoadedDelegate.Subscribe(this, &RewardedAdViewer::VideoLoaded);
  ads->VideoWatchedDelegate.Subscribe(this, [this](VideoTrigger t) { Forward(t, VideoWatchedAction); });
  ads->VideoFailedToDisplayDelegate.Subscribe(this,
                                              [this](VideoTrigger t) { Forward(t, FailedToDisplayAction); });
  ads->VideoDismissedDelegate.Subscribe(this, [this](VideoTrigger t) { Forward(t, VideoDismissedAction); });
}

void RewardedAdViewer::Init(VideoTrigger videoTrigger, Action videoWatchedAction, Action noInternetAction,
                            Action videoTimeoutAction, Action failedToDisplayAction,
                            Action videoDismissedAction) {
  trigger = videoTrigger;
  VideoWatchedAction = std::move(videoWatchedAction);
  NoInternetAction = std::move(noInternetAction);
  VideoTimeoutAction = std::move(videoTimeoutAction);
  FailedToDisplayAction = std::move(failedToDisplayAction);
  VideoDismissedAction = std::move(videoDismissedAction);
}

void RewardedAdViewer::ShowRewardedVideo() {
  if (AdsModel::instance()->CanShowRewardedVideo()) {
    AdsModel::instance()->ShowRewardedVideo(trigger);
    return;
  }
  StopWaiting();
  blockerId = HUD::instance()->AddScreenBlocker();
  // Without a connection there is no use in waiting.
  ServerAPI::ServerTime({this, [this](ServerResponse& response) { ServerAnswered(response.IsSuccess); }});
}

void RewardedAdViewer::ServerAnswered(bool isReachable) {
  if (!isReachable) {
    StopWaiting();
    Run(NoInternetAction);
    return;
  }
  CancelCalls("CancelWaitingForAdToLoad");
  CallLater(CALL(CancelWaitingForAdToLoad), LONGEST_WAIT);
  AdsModel::instance()->LoadRewardedAd();
}

void RewardedAdViewer::VideoLoaded() {
  if (!blockerId) return;
  StopWaiting();
  AdsModel::instance()->ShowRewardedVideo(trigger);
}

void RewardedAdViewer::CancelWaitingForAdToLoad() {
  StopWaiting();
  Run(VideoTimeoutAction);
}

void RewardedAdViewer::StopWaiting() {
  CancelCalls("CancelWaitingForAdToLoad");
  if (const Ref<HUD> hud = HUD::instance(); hud && blockerId) hud->RemoveScreenBlocker(*blockerId);
  blockerId.reset();
}

void RewardedAdViewer::Forward(VideoTrigger watched, const Action& action) const {
  if (watched == trigger) Run(action);
}
