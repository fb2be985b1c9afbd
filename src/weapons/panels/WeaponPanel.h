// The weapons tab of the main menu: a list of weapons for each category, and the buttons that choose the
// category.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"
#include "weapons/framework/WeaponEnums.h"

class WeaponPanel : public Component {
 public:
  Ref<ToggleGroup> weaponCategoriesGroup;  // its toggles and the lists are in the order of WeaponCategory
  std::vector<Ref<ScrollList>> weaponScrollLists;
  Ref<SceneObject> scrollListTransform, buttonsTransform, bottomMaskTransform, customizationButtonTransform;
  Ref<TextMesh> editText;
  Ref<SlicedSprite> editbg;
  Ref<Button> closePanelBlocker;  // the room beside the menu
  TEMPLATE_FIELDS(Component, weaponCategoriesGroup, weaponScrollLists, scrollListTransform, buttonsTransform,
                  bottomMaskTransform, customizationButtonTransform, editText, editbg, closePanelBlocker)

  std::array<Ref<SceneObject>, 6> weaponCategoryNewIcons;

  void HideGUNS();  // where the store wants none to be seen
  void SetCategoryNewIcons(const std::vector<WeaponID>& newWeapons);

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  void SetLayout();
  void BuildLists();
  void InfoDocUpdatedHandler(std::string docName);
  void ClosePanelBlockerHandler(Ref<Button> blocker);
  void UpdateLanguage(Language iLanguage);
  void WeaponCategoryChanged(Ref<ToggleGroup> group);
};
