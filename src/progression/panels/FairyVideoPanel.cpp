/*
 * Shows one fairy gift in two states, before and after the video, told apart by videoWatched. That
 * flag decides the description and the button's label, so SetVideoWatched redraws the texts. An
 * active VIP pass sets it without a video.
 */
#include "progression/panels/FairyVideoPanel.h"

#include "core/LocalizationModel.h"
#include "core/VNTool.h"
#include "progression/FairyController.h"
#include "progression/VipPassModel.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(FairyVideoPanel);

void FairyVideoPanel::InitializePanel(std::shared_ptr<FairyBonusInfo> iPanelInfo) {
  panelInfo = std::move(iPanelInfo);
  fairyBonusIcon->SetSprite("fairyVideoIcon" + ToName(panelInfo->fairyBonusID));
  const auto collectWithPass = [this] {
    if (VipPassModel::instance()->VipPassActive()) SetVideoWatched();
  };
  VipPassModel::instance()->VipUpdatedDelegate.Subscribe(this, collectWithPass);
  // The subscription only reports later changes, so a pass that is already active has to be
  // checked for here.
  collectWithPass();
}

void FairyVideoPanel::UpdateLanguage(Language) {
  ShowLocalized(title, "REWARD");
  const std::string bonus = FairyController::instance()->GetFairyBonusString(*panelInfo);
  ShowText(description, videoWatched ? bonus
                                     : VNTool::ReplaceStringInString(Localized("FAIRY_PANEL_DESCRIPTION"),
                                                                     "[XXX]", bonus));
  ShowLocalized(yesButtonText, videoWatched ? "COLLECT" : "WATCH");
}

void FairyVideoPanel::SetVideoWatched() {
  // Exchange sets the flag and returns its old value: the first call gets false and redraws, later
  // ones get true and stop. Both the pass and a video may lead here.
  if (std::exchange(videoWatched, true)) return;
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

// The fairy closes it, once the gift has been collected.
void FairyVideoPanel::YesButtonHandler() {
  if (playClickSound) PlayClick();
  yesButtonDelegate(this);
}
