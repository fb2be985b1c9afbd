/*
 * Shows what the VIP pass brings, its state and the button to buy it. UpdatePanel writes all the
 * texts, on the first frame and at each change of language. While the pass is active,
 * UpdateTimerText rewrites the time left and schedules itself again; when the pass has run out it
 * goes back to UpdatePanel, which shows the inactive state. A change of the pass reported by
 * VipPassModel closes the panel.
 */
#include "progression/panels/VipPassPanel.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/VNConst.h"
#include "progression/IAPPurchaseButton.h"
#include "progression/VipPassLook.h"
#include "progression/VipPassModel.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(VipPassPanel);
DEFINE_TEMPLATE_FIELDS(VipPassPanel, PanelScript, iapButton, titleText, statusText, descriptionText,
                       instantRewardsText, dailyDeliveryText, noAdsSignText, noAdsRewardBoxText,
                       instantRewardsDiamondText, instantRewardsGoldText, dailyDeliveryDiamondText,
                       dailyDeliveryGoldText, totalRewardsText, totalRewardsGoldText)

namespace {
constexpr const char* DIAMOND_COLOUR_STR = "<color=#61C4E3>";
constexpr const char* GOLD_COLOUR_STR = "<color=#F2AF3F>";
constexpr const char* COLOUR_END_TAG = "</color>";

std::string Diamonds(float amount) {
  // The tag closes before the sprite, so the colour covers the number only.
  return DIAMOND_COLOUR_STR + NumberText(amount) + COLOUR_END_TAG + VNConst::TEXT_SPRITE_DIAMOND;
}
std::string Gold(float amount) {
  return GOLD_COLOUR_STR + NumberText(amount) + COLOUR_END_TAG + VNConst::TEXT_SPRITE_COIN;
}
void ShowRich(const Ref<RichText>& label, const std::string& text) {
  LocalizationModel::instance()->SetFontAndText(label, text, false);
}
}  // namespace

void VipPassPanel::OnCreate() {
  PanelScript::OnCreate();
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { UpdatePanel(); });
  // Any update closes the panel, whether or not the pass is active afterwards.
  VipPassModel::instance()->VipUpdatedDelegate.Subscribe(this, [this] { Destroy(); });
}

void VipPassPanel::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  iapButton->Init(IAPItem::delivery);
  UpdatePanel();
}

void VipPassPanel::UpdatePanel() {
  const Ref<VipPassModel> pass = VipPassModel::instance();
  ShowLocalized(titleText, "VIP_PASS");
  // Drops the call that is still waiting. Without this each change of language would start a
  // second chain of timer calls beside the first.
  CancelCalls("UpdateTimerText");
  statusText->color = pass->VipPassActive() ? VIP_ACTIVE_COLOUR : VIP_INACTIVE_COLOUR;
  if (pass->VipPassActive()) {
    // Writes the status and starts the chain of timer calls.
    UpdateTimerText();
  } else {
    ShowLocalized(statusText, "INACTIVE");
  }
  const std::string noAds = Localized("NO_ADS"), total = Localized("TOTAL_REWARDS");
  // The same text serves twice: its two places for tags stay empty on the sign and get the gold
  // colour on the reward box.
  ShowRich(noAdsSignText, VNTool::Format(noAds, "", ""));
  ShowRich(noAdsRewardBoxText, VNTool::Format(noAds, GOLD_COLOUR_STR, COLOUR_END_TAG));
  ShowRich(instantRewardsDiamondText, Diamonds(pass->GetInstantDiamondAmount()));
  ShowRich(instantRewardsGoldText, Gold(pass->GetInstantGoldAmount()));
  ShowRich(dailyDeliveryDiamondText, Diamonds(pass->GetDailyDiamondAmount()));
  ShowRich(dailyDeliveryGoldText, Gold(pass->GetDailyGoldAmount()));
  // One translated sentence is used for both totals; only the amount put into it differs.
  ShowRich(totalRewardsText, VNTool::Format(total, Diamonds(pass->GetTotalDiamondRewards())));
  ShowRich(totalRewardsGoldText, VNTool::Format(total, Gold(pass->GetTotalGoldRewards())));
  ShowLocalized(instantRewardsText, "GET_THEM_NOW");
  ShowLocalized(dailyDeliveryText, "EVERYDAY");
  // A player with an active pass reads about extending it, others about the pass itself; both
  // texts are given the number of days.
  const std::string description =
      Localized(pass->VipPassActive() ? "VIP_PASS_EXTENSION" : "VIP_PASS_DESCRIPTION");
  ShowText(descriptionText, VNTool::Format(description, pass->GetDurationDays()));
}

void VipPassPanel::UpdateTimerText() {
  if (VipPassModel::instance()->VipPassActive()) {
    ShowText(statusText, VipTimeLeft());
    // The period is asked anew each time, so it can follow the time that is left.
    CallLater(CALL(UpdateTimerText), VipTimerPeriod());
  } else {
    // This cannot go round in circles: UpdatePanel calls back here only while the pass is active.
    UpdatePanel();
  }
}
