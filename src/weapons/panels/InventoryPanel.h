// The player's weapon parts. He can buy and sell the one that he has chosen.
#pragma once
#include "ui/framework/PanelScript.h"
#include "weapons/framework/WeaponEnums.h"

class InventoryPanel;

// One kind of part, and how many the player has.
class InventoryPanelItem : public Component {
 public:
  Ref<Sprite> itemSprite;
  Ref<TextMesh> itemCountText;
  Ref<SceneObject> bracket;  // around the chosen one
  Ref<Button> button;
  TEMPLATE_FIELDS(Component, itemSprite, itemCountText, bracket, button)

  void Initialize(WeaponPartID weaponPartID, Ref<InventoryPanel> inventoryPanel);
  void UpdateCount();

 private:
  WeaponPartID part = WeaponPartID::None;
};

class InventoryPanel : public PanelScript {
 public:
  Ref<TextMesh> titleText, buyText, sellText, selectedPartText, buyPriceText, sellPriceText;
  Ref<Button> buyButton, sellButton;
  Ref<Sprite> selectedItemSprite;
  Ref<SceneObject> panelItemsTransform, inventoryPanelItemPrefab;
  float inventoryItemSpacing = 1.52f;
  TEMPLATE_FIELDS(PanelScript, titleText, buyText, sellText, selectedPartText, buyPriceText, sellPriceText,
                  buyButton, sellButton, selectedItemSprite, panelItemsTransform, inventoryPanelItemPrefab,
                  inventoryItemSpacing)

  std::map<WeaponPartID, Ref<InventoryPanelItem>> allItems;
  WeaponPartID selectedPartID = WeaponPartID::Gold;

  void SelectedPart(WeaponPartID weaponPartID);
  void BuyButtonClicked();
  void SellButtonClicked();

  void OnCreate() override;

 private:
  void UpdateSellButtonStatus();
};
