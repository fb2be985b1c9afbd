// The player lacks gold for something. This panel offers it for diamonds, and hands it over.
#pragma once
#include "boss/BossEnums.h"
#include "progression/ProgressionEnums.h"
#include "ui/framework/AlertPanelScript.h"
#include "weapons/framework/WeaponInfo.h"

class CoinFundingPanel : public AlertPanelScript {
 public:
  Ref<Button> buyButton;
  Ref<TextMesh> coinTitle, coinDec, diamondsText;
  Ref<Sprite> wantToBuyIcon;
  HAS_TEMPLATE_FIELDS

  void InitializeWeaponPanel(const WeaponInfo& weapon);
  void InitializeWeaponUpgradePanel(const WeaponInfo& weapon);
  void InitializeCustomizationPanel(BossCustomizationCategory iCategory, int iCustomization);
  void InitializeHeartPanel(int iCoinForHeart);
  void InitializeEditPanel(int iCoinNeeded);  // a weapon's own paint
  void BuyButtonHandler();

  void OnFirstFrame() override;

 private:
  void SetPrice(int gold);
  void AskFor(const std::string& name);
  void OfferWeapon(const WeaponInfo& weapon, int gold);

  int diamondCost = 1;
  PurchaseType purchaseType = PurchaseType::Unknown;
  std::string itemName;
  std::function<void()> handOver;  // once it is paid
};
