// The store tab of the main menu: a list of what can be had there, and below it hearts for gold and the
// inventory.
#pragma once
#include "platform/Platform.h"

class StorePanel : public Component {
 public:
  Ref<ScrollList> storeScollList;
  Ref<SceneObject> bottomMaskTransform;
  // The entries, each a template.
  Ref<SceneObject> birdGameButtonGO, crownBossButtonGO, starterPackGO, socialMediaGO, IAPpackagesGO;
  Ref<Button> buyHeartButton, inventoryButton;
  Ref<TextMesh> heartsPriceText;
  TEMPLATE_FIELDS(Component, storeScollList, bottomMaskTransform, birdGameButtonGO, crownBossButtonGO,
                  starterPackGO, socialMediaGO, IAPpackagesGO, buyHeartButton, inventoryButton,
                  heartsPriceText)

  void ShowScrollList(bool iShow) { storeScollList->object->SetActive(iShow); }
  void RemoveStarterPackButton();  // it is bought, or the offer is over
  void BuyHearts();

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void SetLayout();
  Ref<ScrollItem> AddEntry(const Ref<SceneObject>& entry);
  void AddStarterPack();
  void OpenInventory();
  void ShowHeartPrice();

  Ref<ScrollItem> starterPackButtonListItem;  // while it is on offer
};
