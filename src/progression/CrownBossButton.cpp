/*
 * Keeps the crown boss's store entry up to date and opens his panel on a click. Day and reward are
 * rewritten on the first frame, on a language change and when the time is synced, while the timer
 * is refreshed every second. Both are read afresh from CrownBossModel, and nothing is stored here.
 */
#include "progression/CrownBossButton.h"

#include "core/GameController.h"
#include "core/VNTool.h"
#include "progression/CrownBossRewardLook.h"
#include "progression/panels/CrownBossPanel.h"
#include "server/SecurityModel.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(CrownBossButton);

void CrownBossButton::OnCreate() {
  OnClick(crownBossButton, this, &CrownBossButton::CrownBossButtonPressed);
  // Fills in the timer at once, as the repeat below first comes after a second.
  UpdateTimer();
  CallRepeatedly(CALL(UpdateTimer), 1, 1);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { UpdateTexts(); });
}

void CrownBossButton::OnFirstFrame() {
  UpdateTexts();
  // The calendar has subscribed before, and knows the new day by then.
  SecurityModel::instance()->TimeSyncedDelegate.Subscribe(this, &CrownBossButton::UpdateTexts);
}

void CrownBossButton::UpdateTexts() {
  const Ref<CrownBossModel> model = CrownBossModel::instance();
  // Read once, so the day number and the reward shown belong to the same day.
  const int today = model->currentCrownBossDay;
  ShowText(dayCountText, VNTool::Format(Localized("DAY_NUMBER"), today));
  ShowText(nextRewardLabel, WithColon("NEXT_REWARD"));
  ShowLocalized(buttonTitle, "CROWN_BOSS");
  ShowText(buttonDescription, Exclaimed("DAILY_REWARDS"));
  ShowCrownBossReward(rewardIcon, nullptr, model->GetDailyCrownBossReward(today));
}

void CrownBossButton::UpdateTimer() {
  const bool isAvailable = CrownBossModel::instance()->IsCrownBossAvailable();
  ShowText(timeLeft, isAvailable ? Exclaimed("NOW") : CrownBossCountdown());
}

void CrownBossButton::CrownBossButtonPressed() {
  PlayClick();
  PanelModel::Open<CrownBossPanel>("CrownBossPanel");
}
