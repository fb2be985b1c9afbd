/*
 * Shows a notice with a button that leads to the VIP pass panel, and closes itself once the pass
 * is active. The texts are filled on the first frame and again at each change of language.
 */
#include "progression/panels/NoAdAvailablePanel.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "progression/VipPassModel.h"
#include "progression/panels/VipPassPanel.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(NoAdAvailablePanel);

void NoAdAvailablePanel::OnCreate() {
  PanelScript::OnCreate();
  OnClick(getVipButton, this, &NoAdAvailablePanel::GetVipButtonClicked);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { UpdateTexts(); });
  VipPassModel::instance()->VipUpdatedDelegate.Subscribe(this, [this] {
    // The event carries no state, so the model is asked; while the pass is inactive the notice
    // stays open.
    if (VipPassModel::instance()->VipPassActive()) Destroy();
  });
}

void NoAdAvailablePanel::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  UpdateTexts();
}

void NoAdAvailablePanel::UpdateTexts() {
  const Ref<LocalizationModel> texts = LocalizationModel::instance();
  texts->SetFontAndText(titleText, "NO_AD_AVAILABLE", true);
  texts->SetFontAndText(noAdAvailableText, "UNABLE_TO_LOAD_VIDEO", true);
  ShowLocalized(getVipButtonText, "REMOVE_ADS");
}

void NoAdAvailablePanel::GetVipButtonClicked() {
  PlayClick();
  PanelModel::Open<VipPassPanel>("VipPassPanel");
}
