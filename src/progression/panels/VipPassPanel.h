// Sells the VIP pass, or more days of it: what it brings at once, each day and in all.
#pragma once
#include "ui/framework/PanelScript.h"

class GeneralIapButton;

class VipPassPanel : public PanelScript {
 public:
  Ref<GeneralIapButton> iapButton;
  Ref<TextMesh> titleText, statusText, descriptionText, instantRewardsText, dailyDeliveryText;
  Ref<RichText> noAdsSignText, noAdsRewardBoxText, instantRewardsDiamondText, instantRewardsGoldText,
      dailyDeliveryDiamondText, dailyDeliveryGoldText, totalRewardsText, totalRewardsGoldText;
  HAS_TEMPLATE_FIELDS

  void UpdatePanel();
  void UpdateTimerText();

  void OnCreate() override;
  void OnFirstFrame() override;
};
