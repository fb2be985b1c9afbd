/*
 * Buttons that show an item's price and start its purchase through IAPModel. The price is filled
 * in by Init and again when iAPLoadedDelegate fires, since the store may answer after the button
 * was made. The diamond button also renews its amount and label when the language or the info docs
 * change.
 */
#include "progression/IAPPurchaseButton.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "progression/IAPModel.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(GeneralIapButton);
REGISTER_COMPONENT(IAPPurchaseButton);

void GeneralIapButton::OnCreate() {
  OnClick(purchaseButton, this, &GeneralIapButton::PurchaseButtonClickHandler);
  // Until the store has answered, UpdateText shows the word that GetFormattedPrice returns for an
  // unknown product.
  IAPModel::instance()->iAPLoadedDelegate.Subscribe(this, &GeneralIapButton::UpdateText);
}

void GeneralIapButton::Init(IAPItem iapItem) {
  IapItem = iapItem;
  UpdateText();
}

void GeneralIapButton::UpdateText() {
  ShowText(priceText, IAPModel::instance()->GetFormattedPrice(IapItem));
}

void GeneralIapButton::PurchaseButtonClickHandler() {
  AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
  IAPModel::instance()->PurchaseIAP(IapItem, PurchaseType::Bank, ToName(IapItem));
}

void IAPPurchaseButton::OnFirstFrame() {
  CallLater(CALL(Initialize), 1);  // the server's amounts have been read by then
  const Ref<GameController> game = GameController::instance();
  game->LanguageChangedDelegate.Subscribe(this, [this](Language) { Initialize(); });
  game->InfoDocUpdatedDelegate.Subscribe(this, [this](std::string) { Initialize(); });
}

void IAPPurchaseButton::Initialize() {
  UpdateText();
  const int amount = IAPModel::GetIAPAmount(IapItem);
  ShowText(amountText, std::to_string(amount));
  ShowText(diamonds, NameOf(amount, "DIAMONDS"));
}
