/*
 * Shows the player's weapon parts in a grid and lets him buy or sell the chosen one through
 * WeaponWorkshop. OnCreate makes an item for each part and files it in allItems. A click on an
 * item comes back to SelectedPart, which moves the bracket and redraws the prices and both
 * buttons. Counts and prices are read from the workshop whenever they are drawn.
 */
#include "weapons/panels/InventoryPanel.h"

#include "core/AudioController.h"
#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "progression/ProgressionEnums.h"
#include "ui/framework/Labels.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(InventoryPanel);
REGISTER_COMPONENT(InventoryPanelItem);

namespace {
constexpr int COLUMNS = 5;
}

void InventoryPanelItem::Initialize(WeaponPartID weaponPartID, Ref<InventoryPanel> inventoryPanel) {
  part = weaponPartID;
  itemSprite->SetSprite("weaponPart" + ToName(part));
  bracket->SetActive(false);
  UpdateCount();
  // The handler keeps its own copy of the part, so it does not read the item when the click comes.
  button->Clicked.Subscribe(
      inventoryPanel, [inventoryPanel, chosen = part](Ref<Button>) { inventoryPanel->SelectedPart(chosen); });
}

void InventoryPanelItem::UpdateCount() {
  itemCountText->SetText(std::to_string(WeaponWorkshop::instance()->GetWeaponPartCount(part)));
}

void InventoryPanel::OnCreate() {
  PanelScript::OnCreate();
  OnClick(buyButton, this, &InventoryPanel::BuyButtonClicked);
  OnClick(sellButton, this, &InventoryPanel::SellButtonClicked);
  ShowLocalized(titleText, "INVENTORY_TITLE");
  ShowLocalized(buyText, "BUY");
  ShowLocalized(sellText, "SELL");
  // The ids run from 1 up to and including Map10, as the cast below adds 1. They have to be
  // consecutive.
  for (int i = 0; i < ToInt(WeaponPartID::Map10); ++i) {
    const auto item = World::Copy(inventoryPanelItemPrefab)->Get<InventoryPanelItem>();
    item->object->SetParent(panelItemsTransform, false);
    // Rows grow downwards: i = 7 gives column 2 of row 1, which at a spacing of 1.52 is (3.04,
    // -1.52, 0).
    item->object->SetLocalPosition(Vec3(i % COLUMNS, -(i / COLUMNS), 0) * inventoryItemSpacing);
    const auto part = static_cast<WeaponPartID>(i + 1);
    item->Initialize(part, this);
    allItems[part] = item;
  }
  // Only after the loop, because SelectedPart looks parts up with at(), which throws for one that
  // is not filed.
  SelectedPart(WeaponPartID::Gold);
}

void InventoryPanel::SelectedPart(WeaponPartID weaponPartID) {
  PlayClick();
  // The old bracket goes off before the new one comes on, so choosing the same part twice leaves
  // it marked.
  allItems.at(selectedPartID)->bracket->SetActive(false);
  selectedPartID = weaponPartID;
  allItems.at(selectedPartID)->bracket->SetActive(true);
  selectedItemSprite->SetSprite("weaponPart" + ToName(selectedPartID));
  ShowLocalized(selectedPartText, "WeaponPart" + ToName(selectedPartID));
  const Ref<WeaponWorkshop> workshop = WeaponWorkshop::instance();
  buyPriceText->SetText(std::to_string(workshop->GetWeaponPartBuyPrice(selectedPartID)));
  sellPriceText->SetText(std::to_string(workshop->GetWeaponPartSellPrice(selectedPartID)));
  const bool canPay = PlayerModel::instance()->HaveEnoughDiamond(
      workshop->GetWeaponPartBuyPrice(selectedPartID), false, PurchaseType::WeaponPart, "");
  // A DozBadge cannot be bought, however many diamonds there are, but it can be sold like the
  // others.
  VNTool::SetEnableWithAlpha(buyButton, selectedPartID != WeaponPartID::DozBadge && canPay);
  UpdateSellButtonStatus();
}

void InventoryPanel::UpdateSellButtonStatus() {
  VNTool::SetEnableWithAlpha(sellButton, WeaponWorkshop::instance()->GetWeaponPartCount(selectedPartID) > 0);
}

void InventoryPanel::BuyButtonClicked() {
  AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
  WeaponWorkshop::instance()->BuyWeaponPart(selectedPartID);
  allItems.at(selectedPartID)->UpdateCount();
  UpdateSellButtonStatus();
}

void InventoryPanel::SellButtonClicked() {
  AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
  WeaponWorkshop::instance()->SellWeaponPart(selectedPartID);
  allItems.at(selectedPartID)->UpdateCount();
  // Selling the last one brings the count to 0, and this then disables the button.
  UpdateSellButtonStatus();
}
