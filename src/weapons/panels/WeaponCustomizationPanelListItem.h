// One skin in the list of the skin panel.
#pragma once
#include "core/CoreEnums.h"
#include "weapons/framework/WeaponCustomizationSprite.h"

class WeaponCustomizationPanel;

// The panel copies it from a prefab and must call Initialize before anything else. It does not
// remember whether it is selected; the panel tracks that.
class WeaponCustomizationPanelListItem : public Component {
 public:
  Ref<TextMesh> nameText, unlockLevelText;
  Ref<SceneObject> lockedSprite, selectedSprite, upgradeStar;
  Ref<WeaponCustomizationSprite> mainSprite;  // missing for "none"
  Ref<Button> clickAreaButton;
  TEMPLATE_FIELDS(Component, nameText, unlockLevelText, lockedSprite, selectedSprite, upgradeStar, mainSprite,
                  clickAreaButton)

  void Initialize(WeaponCustomizationID weaponCustomizationID, Ref<WeaponCustomizationPanel> ownerPanel);
  // Changes only the picture; the panel unlocks the skin itself before calling this.
  void SetUnlockedStar() { upgradeStar->SetActive(true); }  // the player owns it
  void SetSelected(bool selected) { selectedSprite->SetActive(selected); }

 private:
  void ShowLevel(int levelToUnlock);
  void LanguageChanged(Language language);

  // Read again at each click and change of language, so it has to stay the skin that is shown.
  WeaponCustomizationID customization = WeaponCustomizationID::None;
};
