// The store tab of the main menu: a list of what can be had there.
#pragma once
#include "platform/Platform.h"

class StorePanel : public Component {
 public:
  Ref<ScrollList> storeScollList;
  Ref<SceneObject> bottomMaskTransform;
  Ref<SceneObject> birdGameButtonGO, crownBossButtonGO;  // the entries, each a template
  Ref<TextMesh> heartsPriceText;
  TEMPLATE_FIELDS(Component, storeScollList, bottomMaskTransform, birdGameButtonGO, crownBossButtonGO,
                  heartsPriceText)

  void ShowScrollList(bool iShow) { storeScollList->object->SetActive(iShow); }
  void RemoveStarterPackButton();  // it is bought, or the offer is over

  void OnFirstFrame() override;

 private:
  void SetLayout();
  Ref<ScrollItem> starterPackButtonListItem;  // while it is on offer
};
