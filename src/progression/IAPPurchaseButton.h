// The buttons that sell something for real money.
#pragma once
#include "platform/Platform.h"
#include "progression/ProgressionEnums.h"

// Any item, at the store's price.
class GeneralIapButton : public Component {
 public:
  Ref<Button> purchaseButton;
  Ref<TextMesh> priceText;
  IAPItem IapItem = IAPItem::diamonds1;
  TEMPLATE_FIELDS(Component, purchaseButton, priceText, IapItem)

  void Init(IAPItem iapItem);
  void UpdateText();
  void PurchaseButtonClickHandler();

  void OnCreate() override;
};

// One pack of diamonds.
class IAPPurchaseButton : public GeneralIapButton {
 public:
  Ref<TextMesh> amountText, diamonds;
  TEMPLATE_FIELDS(GeneralIapButton, amountText, diamonds)

  void Initialize();

  void OnFirstFrame() override;
};
