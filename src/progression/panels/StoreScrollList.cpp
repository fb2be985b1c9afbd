/*
 * Hands out free diamonds for watched videos, up to a limit per cycle, and shows a countdown once
 * the limit is reached. A press locks the button and either pays at once, for VIP players, or
 * starts a video whose callbacks pay or unlock it. The count and the end of the cycle live in
 * PlayerModel; a repeated update compares them with the clock and sets button and label.
 */
#include "progression/panels/StoreScrollList.h"

#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "progression/AnalyticsModel.h"
#include "progression/RewardedAdViewer.h"
#include "progression/VipPassModel.h"
#include "stages/framework/StageController.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NoInternetPanel.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(StoreScrollList);
DEFINE_TEMPLATE_FIELDS(StoreScrollList, Component, freeDiamondsButton, freeDiamondsSprite, freeDiamondsLabel,
                       adViewer)

namespace {
const Color INACTIVE(0.78f, 0.78f, 0.78f);
}  // namespace

void StoreScrollList::OnCreate() {
  OnClick(freeDiamondsButton, this, &StoreScrollList::FreeDiamondsButtonPressed);
  const auto reward = [this] { RewardFreeDiamonds(); };
  const auto activate = [this] { SetButtonActive(true); };
  const auto watched = [reward] {
    reward();
    AnalyticsModel::LogFreeDiamondsVideoCompleted();
  };
  const auto noInternet = [activate] {
    activate();
    PanelModel::Open<NoInternetPanel>("NoInternetPanel");
  };
  // A player who waited in vain for a video gets his diamonds all the same.
  adViewer->Init(VideoTrigger::FreeDiamond, watched, noInternet, reward, activate, activate);
  // Starts after one second and runs twice a second, which keeps the countdown from skipping
  // seconds.
  CallRepeatedly(CALL(UpdateFreeDiamonds), 1, 0.5f);
}

void StoreScrollList::UpdateFreeDiamonds() {
  if (!GameModel::instance()->gameLoaded) return;
  const Ref<PlayerModel> player = PlayerModel::instance();
  const TimeSpan timeLeft = DateTime(player->freeVideoTime) - DateTime::UtcNow();
  // Once the time has passed the count starts anew, so the countdown below is reached only with
  // time left.
  if (timeLeft <= TimeSpan()) player->videoCount = 0;
  // With a limit of 3, counts of 0 to 2 leave the button active and 3 brings the countdown.
  if (player->videoCount < ServerVarsModel::videoMaxPerCycle) {
    SetButtonActive(true);
    ShowLocalized(freeDiamondsLabel, "FREE_DIAMONDS");
  } else {
    SetButtonActive(false);
    ShowCountdown(timeLeft);
  }
}

void StoreScrollList::ShowCountdown(TimeSpan timeLeft) {
  const std::string hours = timeLeft.Hours() > 0 ? std::to_string(timeLeft.Hours()) + ":" : "";
  // 1 hour, 5 minutes and 9 seconds give "1:05:09"; without the hour it is "05:09".
  const std::string time = fmt::format("{}{:02}:{:02}", hours, timeLeft.Minutes(), timeLeft.Seconds());
  ShowText(freeDiamondsLabel, WithColon("NEXT_REWARD") + "\n" + time);
}

void StoreScrollList::SetButtonActive(bool active) {
  isFreeDiamondPressed = !active;
  freeDiamondsSprite->color = active ? Color() : INACTIVE;
}

void StoreScrollList::FreeDiamondsButtonPressed() {
  PlayClick();
  // The press is ignored while a video is under way or the countdown runs.
  if (isFreeDiamondPressed) return;
  SetButtonActive(false);
  if (VipPassModel::instance()->VipPassActive()) {
    RewardFreeDiamonds();  // for them no videos are loaded
  } else {
    adViewer->ShowRewardedVideo();
  }
}

void StoreScrollList::RewardFreeDiamonds() {
  const Ref<PlayerModel> player = PlayerModel::instance();
  // Only the first reward of a cycle sets its end, so further videos do not push the next cycle
  // back.
  if (++player->videoCount == 1) player->UpdateNextFreeVideoTime();
  SetButtonActive(true);
  StageController::instance()->DropDiamonds(ServerVarsModel::diamondsPerVideo, Vec2(0), false);
}
