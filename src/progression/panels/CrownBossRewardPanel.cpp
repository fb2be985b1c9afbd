/*
 * Shows the reward of one calendar day and, on confirmation, has the controller clean up the
 * battle before the panel goes. The amount is looked up by day; nothing is paid here.
 */
#include "progression/panels/CrownBossRewardPanel.h"

#include "progression/CrownBossController.h"
#include "progression/CrownBossRewardLook.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(CrownBossRewardPanel);

void CrownBossRewardPanel::Initialize(int iWhichDay) {
  whichDay = iWhichDay;
  OnClick(okayButton, this, &CrownBossRewardPanel::HandleOkayButton);
  ShowLocalized(titleText, "CROWN_BOSS_REWARD");
  ShowLocalized(okayButtonText, "PANEL_OKAY");
  ShowLocalized(description, "CROWN_BOSS_REWARD_DESCRIPTION");
  ShowCrownBossReward(rewardIcon, rewardAmount,
                      CrownBossModel::instance()->GetDailyCrownBossReward(whichDay));
}

void CrownBossRewardPanel::HandleOkayButton() {
  PlayClick();
  CrownBossController::instance()->CleanUpCrownBossBattle();
  Destroy();
}

void CrownBossRewardPanel::Destroy() {
  // The closing state is asked before the base class acts on the call, so a repeated Destroy
  // during closing does not open the alert again. Only the last calendar day brings it up.
  if (!IsClosing() && whichDay == CrownBossModel::CALENDAR_DAYS) {
    PanelModel::instance()->CreateAlertPanel("CROWN_BOSS_30_DAYS_ALERT", "CROWN_BOSS",
                                             AlertPanelSize::Normal);
  }
  PanelScript::Destroy();
}
