// The store tab of the main menu.
#pragma once
#include "platform/Platform.h"

class StorePanel : public Component {
 public:
  Ref<SceneObject> storeScollList;
  Ref<TextMesh> heartsPriceText;
  TEMPLATE_FIELDS(Component, storeScollList, heartsPriceText)

  void ShowScrollList(bool iShow) { storeScollList->SetActive(iShow); }
};
