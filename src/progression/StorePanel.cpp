/*
 * Places and sizes the store's list for a phone or a tablet, then fills it with copies of the
 * entry templates.
 */
#include "progression/StorePanel.h"

#include "core/GameModel.h"
#include "ui/MainMenu.h"

REGISTER_COMPONENT(StorePanel);

void StorePanel::OnFirstFrame() {
  SetLayout();
  for (const Ref<SceneObject>& entry : {birdGameButtonGO, crownBossButtonGO}) {
    // The copy goes into the list and the template stays outside it. A template that is not set is
    // passed over.
    if (entry) storeScollList->Add(World::Copy(entry)->Get<ScrollItem>());
  }
}

void StorePanel::SetLayout() {
  const bool isTablet = GameModel::IsIPad();
  storeScollList->object->SetLocalPosition(isTablet ? MainMenu::weaponScrollListPositionIpad
                                                    : MainMenu::weaponScrollListPosition);
  storeScollList->SetViewSize(isTablet ? MainMenu::weaponScrollListViewableAreaIpad
                                       : MainMenu::weaponScrollListViewableArea);
  // The bottom mask keeps its place on phones; on tablets only its height changes.
  if (!isTablet) return;
  const Vec3 mask = bottomMaskTransform->LocalPosition();
  bottomMaskTransform->SetLocalPosition({mask.x, -8.31f, mask.z});
}

void StorePanel::RemoveStarterPackButton() {
  if (starterPackButtonListItem) storeScollList->Remove(starterPackButtonListItem, true);
}
