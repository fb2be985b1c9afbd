// The starter pack, which new players can buy for some hours: what is in it, its price and the time left.
#pragma once
#include "platform/Platform.h"

class StarterPackButton : public Component {
 public:
  Ref<Button> purchaseButton;
  Ref<TextMesh> titleText, priceText, timeLeftText, diamondText, heartText, coinText, weaponPartText;
  int weaponPartReward = 15;
  TEMPLATE_FIELDS(Component, purchaseButton, titleText, priceText, timeLeftText, diamondText, heartText,
                  coinText, weaponPartText, weaponPartReward)

  std::function<void()> purchasedAction;  // the store has been asked for it
  std::function<void()> expiredAction;    // the offer is over

  void Init();
  void LoadPrice();
  void UpdateTimeLeft();
  void PurchaseButtonPressed();

  void OnCreate() override;
  void OnFirstFrame() override {
    Init();
    CallLater(CALL(Init), 1);  // the server's amounts have been read by then
  }
};
