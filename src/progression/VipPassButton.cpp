/*
 * Shows one of three states: a delivery to collect, an active pass with its time left, or an
 * inactive pass. UpdateButtonState chooses among them after a change of language or VIP times,
 * after a collection and when the timer finds the pass ended.
 */
#include "progression/VipPassButton.h"

#include "core/GameController.h"
#include "progression/VipPassLook.h"
#include "progression/VipPassModel.h"
#include "progression/panels/VipPassPanel.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "ui/framework/ScreenBlocker.h"

REGISTER_COMPONENT(VipPassButton);

namespace {
const Color COLLECT_COLOUR = Color::FromBytes(254, 255, 255, 255);
}

void VipPassButton::OnCreate() {
  OnClick(vipPassButton, this, &VipPassButton::VipPassButtonClickedHandler);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this,
                                                                [this](Language) { UpdateButtonState(); });
  VipPassModel::instance()->VipUpdatedDelegate.Subscribe(this, &VipPassButton::UpdateButtonState);
}

void VipPassButton::UpdateButtonState() {
  // UpdateTimerText schedules its own next run, so a pending one is dropped; otherwise every
  // update would leave another chain of timers running.
  CancelCalls("UpdateTimerText");
  const Ref<VipPassModel> pass = VipPassModel::instance();
  const bool canCollect = pass->CanCollectDailyDelivery();
  collectDeliveryIcon->SetActive(canCollect);
  vipPassIcon->SetActive(!canCollect);
  // A due delivery goes before the state of the pass, since it can still be due when the pass has
  // run out.
  if (canCollect) {
    collectText->color = COLLECT_COLOUR;
    ShowLocalized(collectText, "COLLECT");
  } else if (pass->VipPassActive()) {
    vipIconText->color = VIP_ACTIVE_COLOUR;
    UpdateTimerText();
  } else {
    vipIconText->color = VIP_INACTIVE_COLOUR;
    ShowLocalized(vipIconText, "INACTIVE");
  }
}

void VipPassButton::UpdateTimerText() {
  if (VipPassModel::instance()->VipPassActive()) {
    ShowText(vipIconText, VipTimeLeft());
    CallLater(CALL(UpdateTimerText), VipTimerPeriod());
  } else {
    // The pass ended while the timer was running. This cannot go round in circles, as
    // UpdateButtonState returns here only for an active pass.
    UpdateButtonState();
  }
}

void VipPassButton::VipPassButtonClickedHandler() {
  PlayClick();
  if (!VipPassModel::instance()->CanCollectDailyDelivery()) {
    PanelModel::Open<VipPassPanel>("VipPassPanel");
    return;
  }
  const int blocker = ScreenBlocker::instance()->Add();
  VipPassModel::instance()->CollectDailyDelivery([this, blocker] {
    // The action runs after a refusal as well as after a success, so the blocker goes in both
    // cases.
    ScreenBlocker::instance()->Remove(blocker);
    UpdateButtonState();
  });
}
