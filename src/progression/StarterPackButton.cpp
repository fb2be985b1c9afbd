/*
 * Fills the offer with the amounts from the server variables, the store's price and a countdown. A
 * change of language or tables fills all of it again, while the store's loading renews the price
 * alone. The countdown looks at the expiry time every ten seconds and stops itself when that has
 * passed.
 */
#include "progression/StarterPackButton.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "progression/IAPModel.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(StarterPackButton);

void StarterPackButton::OnCreate() {
  OnClick(purchaseButton, this, &StarterPackButton::PurchaseButtonPressed);
  IAPModel::instance()->iAPLoadedDelegate.Subscribe(this, &StarterPackButton::LoadPrice);
  const Ref<GameController> game = GameController::instance();
  game->LanguageChangedDelegate.Subscribe(this, [this](Language) { Init(); });
  game->InfoDocUpdatedDelegate.Subscribe(this, [this](std::string) { Init(); });
}

void StarterPackButton::Init() {
  ShowLocalized(titleText, "STARTER_PACK");
  ShowText(diamondText, Counted(ServerVarsModel::specialIAPRewards[0], "DIAMONDS"));
  ShowText(heartText, Counted(ServerVarsModel::specialIAPHeartRewards[0], "HEARTS"));
  ShowText(coinText, Counted(ServerVarsModel::specialIAPCoinRewards[0], "COINS"));
  ShowText(weaponPartText, Counted(weaponPartReward, "WEAPON_PARTS"));
  LoadPrice();
  // Init runs several times, at least twice after the start, and without this each run would add
  // one more countdown beside the others.
  CancelCalls("UpdateTimeLeft");
  constexpr float PERIOD = 10;
  CallRepeatedly(CALL(UpdateTimeLeft), 0, PERIOD);
}

void StarterPackButton::LoadPrice() {
  ShowText(priceText, IAPModel::instance()->GetFormattedPrice(IAPItem::special1));
}

void StarterPackButton::UpdateTimeLeft() {
  const TimeSpan timeLeft = PlayerModel::instance()->starterPackExpireTime - DateTime::UtcNow();
  if (timeLeft > TimeSpan()) {
    ShowText(timeLeftText, fmt::format("{}:{}", timeLeft.Hours(), timeLeft.Minutes()));
    return;
  }
  // The repetition is stopped before the action, which would otherwise run again every ten seconds
  // for as long as the button exists.
  CancelCalls("UpdateTimeLeft");
  if (expiredAction) expiredAction();
}

void StarterPackButton::PurchaseButtonPressed() {
  AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
  IAPModel::instance()->PurchaseIAP(IAPItem::special1, PurchaseType::Bank, ToName(IAPItem::special1));
  // Runs as soon as the request has been handed on; the result of the purchase is not awaited
  // here.
  if (purchasedAction) purchasedAction();
}
