// The player lacks diamonds: this panel sells some. While the starter pack is on offer it takes the place of
// the largest pack.
#pragma once
#include "progression/ProgressionEnums.h"
#include "ui/framework/AlertPanelScript.h"

class DiamondFundingPanel : public AlertPanelScript {
 public:
  Ref<Button> bestValueButton, justEnoughButton;
  Ref<TextMesh> fundingTitle;
  Ref<TextMesh> bestValueTitle, bestValueReward, bestValueBuy, bestValueCost;
  Ref<TextMesh> justEnoughTitle, justEnoughReward, justEnoughBuy, justEnoughCost;
  Ref<SceneObject> bestValueGO;  // all of the first offer
  HAS_TEMPLATE_FIELDS

  // How many diamonds are missing, and what for.
  void InitializePanel(int iJustEnough, PurchaseType _purchaseType, const std::string& _itemName);
  void BestValueButtonHandler() { Buy(valueIAP); }
  void JustEnoughButtonHandler() { Buy(cheapIAP); }

  void OnFirstFrame() override;

 private:
  void OfferStarterPack();
  void Buy(IAPItem pack);

  Ref<SceneObject> starterPack;
  IAPItem valueIAP = IAPItem::diamonds6, cheapIAP = IAPItem::diamonds1;
  PurchaseType purchaseType = PurchaseType::Unknown;
  std::string itemName;
};
