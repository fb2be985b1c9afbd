/*
 * Draws one skin in the list with its name, its level lock, the star of an owned skin and the
 * highlight of the chosen one. Initialize fills all of it from the skin's info. A click is only
 * passed on to the panel, which decides whether the skin may be tried on.
 */
#include "weapons/panels/WeaponCustomizationPanelListItem.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "ui/framework/Labels.h"
#include "weapons/framework/WeaponCustomizationModel.h"
#include "weapons/panels/WeaponCustomizationPanel.h"

REGISTER_COMPONENT(WeaponCustomizationPanelListItem);

void WeaponCustomizationPanelListItem::Initialize(WeaponCustomizationID weaponCustomizationID,
                                                  Ref<WeaponCustomizationPanel> ownerPanel) {
  // Set first, because LanguageChanged makes the text key from it.
  customization = weaponCustomizationID;
  GameController::instance()->LanguageChangedDelegate.Subscribe(
      this, &WeaponCustomizationPanelListItem::LanguageChanged);
  LanguageChanged(LocalizationModel::instance()->currentLanguage);
  clickAreaButton->Clicked.Subscribe(ownerPanel,
                                     [=, this](Ref<Button>) { ownerPanel->ButtonPressed(customization); });
  SetSelected(false);
  const WeaponCustomizationInfo* info =
      WeaponCustomizationModel::instance()->GetCustomizationInfo(customization);
  upgradeStar->SetActive(info && info->isUnlocked);
  if (mainSprite) mainSprite->SetCustomization(customization);
  // Without info the level is 0, so "none" shows no lock, just as it gets no star above.
  ShowLevel(info ? info->levelToUnlock : 0);
}

void WeaponCustomizationPanelListItem::ShowLevel(int levelToUnlock) {
  const bool isTooEarly = PlayerModel::instance()->level < levelToUnlock;
  lockedSprite->SetActive(isTooEarly);
  unlockLevelText->object->SetActive(isTooEarly);
  if (!isTooEarly) return;
  unlockLevelText->SetText(std::to_string(levelToUnlock));
  // Needs mainSprite, so an item without one must not have a level above the player's.
  mainSprite->SetMatColor({0.5f, 0.5f, 0.5f, 1});
}

void WeaponCustomizationPanelListItem::LanguageChanged(Language language) {
  ShowLocalized(nameText, ToName(customization) + "_WeaponCustomization");
}
