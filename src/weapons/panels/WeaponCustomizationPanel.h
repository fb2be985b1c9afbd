// The panel beside the weapon list in which a weapon gets another skin: the weapon as it would look, and the
// skins to choose from.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"
#include "weapons/framework/WeaponEnums.h"

class WeaponCustomizationPanelListItem;
class WeaponCustomizationWeaponPrefab;
struct WeaponCustomizationInfo;

class WeaponCustomizationPanel : public Component {
 public:
  Ref<Button> closeButton, paintButton;
  // In the order of WeaponCustomizationCategory.
  std::vector<Ref<Button>> categoryButtons;
  std::vector<Ref<SceneObject>> categorySelectors;
  std::vector<Ref<ScrollList>> scrollLists;
  Ref<Sprite> paintButtonSprite, paintButtonCostIcon;
  Ref<TextMesh> paintButtonTextApply, paintButtonTextPurchase, paintButtonCoinCostText,
      paintButtonDiamondCostText;
  Ref<SceneObject> coinCostContainer, customizationPrefabTransform;
  Ref<SceneObject> customizationNoneListItemPrefab, customizationListItemPrefab;
  TEMPLATE_FIELDS(Component, closeButton, paintButton, categoryButtons, categorySelectors, scrollLists,
                  paintButtonSprite, paintButtonCostIcon, paintButtonTextApply, paintButtonTextPurchase,
                  paintButtonCoinCostText, paintButtonDiamondCostText, coinCostContainer,
                  customizationPrefabTransform, customizationNoneListItemPrefab, customizationListItemPrefab)

  std::map<WeaponCustomizationID, Ref<WeaponCustomizationPanelListItem>> listIndex;
  WeaponID currentWeapon = WeaponID::None;  // none: this one cannot be painted
  WeaponCustomizationID currentCustomization = WeaponCustomizationID::None;

  void SetWeapon(WeaponID weaponID);
  // The chosen skin is the one that it opened with.
  bool NoCustomizationChanges() const { return currentCustomization == startingCustomizationID; }
  void ButtonPressed(WeaponCustomizationID customization);  // only tries it on
  void PaintButtonPressed();
  void BoughtCustomizationThoughPanel();  // the payment has been taken

 private:
  void Build();
  Ref<WeaponCustomizationPanelListItem> AddItem(Ref<SceneObject> prefab, Ref<ScrollList> list,
                                                WeaponCustomizationID customization);
  void SwitchCategory(size_t category);
  void ShowCategory(size_t category);
  void LoadWeaponPrefab(WeaponID weaponID);
  void SwitchToCustomization(WeaponCustomizationID weaponCustomizationID);
  void UpdateButtonContents();
  bool TakePayment(const WeaponCustomizationInfo& info);
  void Apply();
  void ClosePanel();
  void LanguageChanged(Language language);

  Ref<WeaponCustomizationWeaponPrefab> currentPrefab;
  WeaponCustomizationID startingCustomizationID = WeaponCustomizationID::None;
};
