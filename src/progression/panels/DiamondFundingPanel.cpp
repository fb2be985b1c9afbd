/*
 * Offers two diamond packs chosen for the missing amount and passes the chosen one to IAPModel.
 * InitializePanel picks the packs and fills in the texts, and the buttons then buy what it stored.
 * A starter pack on offer covers the first pack until it is bought or expires.
 */
#include "progression/panels/DiamondFundingPanel.h"

#include "core/AudioController.h"
#include "progression/IAPModel.h"
#include "progression/StarterPackButton.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(DiamondFundingPanel);
DEFINE_TEMPLATE_FIELDS(DiamondFundingPanel, AlertPanelScript, bestValueButton, justEnoughButton, fundingTitle,
                       bestValueTitle, bestValueReward, bestValueBuy, bestValueCost, justEnoughTitle,
                       justEnoughReward, justEnoughBuy, justEnoughCost, bestValueGO)

void DiamondFundingPanel::OnFirstFrame() {
  OnClick(bestValueButton, this, &DiamondFundingPanel::BestValueButtonHandler);
  OnClick(justEnoughButton, this, &DiamondFundingPanel::JustEnoughButtonHandler);
  AlertPanelScript::OnFirstFrame();
}

void DiamondFundingPanel::InitializePanel(int iJustEnough, PurchaseType _purchaseType,
                                          const std::string& _itemName) {
  // Kept until a pack is bought, so that the purchase can be reported together with what the
  // diamonds were needed for.
  purchaseType = _purchaseType;
  itemName = _itemName;
  const Ref<IAPModel> shop = IAPModel::instance();
  valueIAP = shop->GetValueDiamondPack(iJustEnough);
  cheapIAP = shop->GetCheapDiamondPack(iJustEnough);
  ShowLocalized(fundingTitle, "DIAMOND_FUNDING_TITLE");
  ShowLocalized(bestValueTitle, "BEST_VALUE");
  ShowLocalized(justEnoughTitle, "JUST_ENOUGH");
  for (const Ref<TextMesh>& buy : {bestValueBuy, justEnoughBuy}) ShowLocalized(buy, "BUY");
  const std::string reward = WithColon("REWARD") + " ";
  ShowText(bestValueReward, reward + std::to_string(IAPModel::GetIAPAmount(valueIAP)));
  ShowText(justEnoughReward, reward + std::to_string(IAPModel::GetIAPAmount(cheapIAP)));
  ShowText(bestValueCost, shop->GetFormattedPrice(valueIAP));
  ShowText(justEnoughCost, shop->GetFormattedPrice(cheapIAP));
  // Comes last and only hides the first offer, whose texts are already filled in, so it can be
  // shown again as it is.
  if (shop->StarterPackOnOffer()) OfferStarterPack();
}

void DiamondFundingPanel::OfferStarterPack() {
  starterPack = World::Copy(Templates::Load("Prefabs/HUD/FundingPanelStarterPack"), object);
  starterPack->SetLocalPosition({0, 0.9f, -0.1f});
  bestValueGO->SetActive(false);
  const Ref<StarterPackButton> button = starterPack->Get<StarterPackButton>();
  // Buying the starter pack closes the whole panel, just as buying one of the other packs does.
  button->purchasedAction = [this] { CloseButtonClicked(); };
  // If the offer runs out while the panel is open, the hidden pack returns to its place and the
  // player still has two choices.
  button->expiredAction = [this] {
    starterPack->SetActive(false);
    bestValueGO->SetActive(true);
  };
}

void DiamondFundingPanel::Buy(IAPItem pack) {
  AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
  // The panel closes before the purchase begins and does not wait for its outcome.
  CloseButtonClicked();
  IAPModel::instance()->PurchaseIAP(pack, purchaseType, itemName);
}
