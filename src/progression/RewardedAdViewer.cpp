/*
 * Shows a rewarded video at once if it can, else blocks the screen, tests the connection with a
 * request to the server and then has a video loaded. The wait ends with the loaded video, a failed
 * answer, the timeout or the end of the component, and StopWaiting clears up after each of these.
 */
#include "progression/RewardedAdViewer.h"

#include "server/ServerAPI.h"
#include "ui/framework/ScreenBlocker.h"

REGISTER_COMPONENT(RewardedAdViewer);

namespace {
constexpr float LONGEST_WAIT = 30;
}  // namespace

void RewardedAdViewer::OnCreate() {
  const Ref<AdsModel> ads = AdsModel::instance();
  // Only events that carry this viewer's trigger get through. The action is looked up when the
  // event comes, so after another Init the new actions run.
  const auto pass = [this](Event<VideoTrigger>& event, Action RewardedAdViewer::* action) {
    event.Subscribe(this, [this, action](VideoTrigger shown) {
      if (shown == trigger && this->*action) (this->*action)();
    });
  };
  ads->VideoLoadedDelegate.Subscribe(this, &RewardedAdViewer::VideoLoaded);
  pass(ads->VideoWatchedDelegate, &RewardedAdViewer::watched);
  pass(ads->VideoFailedToDisplayDelegate, &RewardedAdViewer::failedToDisplay);
  pass(ads->VideoDismissedDelegate, &RewardedAdViewer::dismissed);
}

void RewardedAdViewer::Init(VideoTrigger videoTrigger, Action videoWatchedAction, Action noInternetAction,
                            Action videoTimeoutAction, Action failedToDisplayAction,
                            Action videoDismissedAction) {
  trigger = videoTrigger;
  watched = std::move(videoWatchedAction);
  noInternet = std::move(noInternetAction);
  timeout = std::move(videoTimeoutAction);
  failedToDisplay = std::move(failedToDisplayAction);
  dismissed = std::move(videoDismissedAction);
}

void RewardedAdViewer::ShowRewardedVideo() {
  if (AdsModel::instance()->CanShowRewardedVideo()) {
    AdsModel::instance()->ShowRewardedVideo(trigger);
    return;
  }
  // An earlier wait is ended first, otherwise its blocker's id would be overwritten and that
  // blocker could not be removed.
  StopWaiting();
  isWaitingForAdLoad = true;
  blockerId = ScreenBlocker::instance()->Add();
  // Only to see whether there is a connection.
  ServerAPI::ServerTime({this, &RewardedAdViewer::ServerAnswered});
}

void RewardedAdViewer::ServerAnswered(ServerResponse& response) {
  if (!isWaitingForAdLoad) return;
  if (response.IsSuccess) {
    CancelCalls("CancelWaitingForAdToLoad");
    CallLater(CALL(CancelWaitingForAdToLoad), LONGEST_WAIT);
    AdsModel::instance()->LoadRewardedAd();
  } else {
    StopWaiting();
    noInternet();
  }
}

void RewardedAdViewer::VideoLoaded() {
  if (!isWaitingForAdLoad) return;
  StopWaiting();
  AdsModel::instance()->ShowRewardedVideo(trigger);
}

void RewardedAdViewer::CancelWaitingForAdToLoad() {
  // The wait is over before the action runs, so the action may ask for another video without
  // having its new wait undone.
  StopWaiting();
  timeout();
}

void RewardedAdViewer::StopWaiting() {
  // Whoever comes second finds the flag down and does nothing, so each blocker is removed once.
  if (!std::exchange(isWaitingForAdLoad, false)) return;
  CancelCalls("CancelWaitingForAdToLoad");
  if (const auto blocker = ScreenBlocker::instance()) blocker->Remove(blockerId);
  blockerId = -1;
}
