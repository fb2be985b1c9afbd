// One look in the lists of the boss tab. A tap puts it on, or shows what it would look like; another one buys
// it.
#pragma once
#include "boss/BossCustomizationModel.h"
#include "core/CoreEnums.h"
#include "platform/Platform.h"

class BossesItem : public Component {
 public:
  Ref<Sprite> mainIcon, headIcon;  // the look, and the head that it belongs on
  Ref<Button> selectButton;        // all of it
  Ref<SceneObject> buyButton;      // the price
  Ref<SceneObject> buyIcon;        // marks the look that the next tap buys
  Ref<SceneObject> selectorIcon, lockedIcon, newIcon, buyButtonCostIcon;
  Ref<TextMesh> itemNum, buyButtonCost, buyButtonTitle, itemName;
  TEMPLATE_FIELDS(Component, mainIcon, headIcon, selectButton, buyButton, buyIcon, selectorIcon, lockedIcon,
                  newIcon, buyButtonCostIcon, itemNum, buyButtonCost, buyButtonTitle, itemName)

  BossCustomizationCategory category{};
  int customization = 0;  // its number in the category's enumeration

  void Initialize(int iItemNum, const BossCustomizationInfo& iInfo);
  void UpdateLocalization(Language iLanguage);
  void LockedBy(CustomizationUnlockType iType, int iPrice);
  void ShowBuyButton(bool iShow);
  void Unlocked() { ShowBuyButton(false); }
  void Hide() { object->SetActive(false); }
  void ShowBuyIcon(bool iShow) { buyIcon->SetActive(iShow); }
  void ShowNewIcon(bool iShow) { newIcon->SetActive(iShow); }
  void ShowSelector(bool iShow) { selectorIcon->SetActive(iShow); }

 private:
  void LoadImage();
  void SelectedButtonClicked(Ref<Button>);
};

// A row of them.
class BossesContainer : public Component {
 public:
  Ref<BossesItem> item1, item2, item3;
  TEMPLATE_FIELDS(Component, item1, item2, item3)
};

// Says which looks a tab of the boss tab is for.
class BossesTab : public Component {
 public:
  BossCustomizationCategory category{};
  Ref<SceneObject> glow;  // while it is on show; may be missing
  TEMPLATE_FIELDS(Component, category, glow)

  void SetGlow(bool iShow) {
    if (glow) glow->SetActive(iShow);
  }
};
