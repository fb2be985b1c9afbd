/*
 * Fills the weapons tab with one scroll list per category and shows the list whose toggle is
 * selected. OnCreate subscribes and sets the layout; the rows, the toggles and the icons for new
 * weapons wait for the first frame. From then on each toggle change goes to WeaponCategoryChanged.
 * Toggles, lists and icons are matched by the number of the category, so their order must be the
 * same.
 */
#include "weapons/panels/WeaponPanel.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/ServerVarsModel.h"
#include "platform/objects/Placing.h"
#include "ui/HUD.h"
#include "ui/MainMenu.h"
#include "ui/framework/Labels.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"
#include "weapons/panels/WeaponPanelRow.h"

REGISTER_COMPONENT(WeaponPanel);

namespace {
// Of the background of the word "EDIT", by language.
constexpr std::array EDIT_WIDTHS{82.0f, 82.0f,  82.0f, 95.0f, 82.0f,  110.0f, 82.0f, 95.0f,
                                 82.0f, 110.0f, 95.0f, 90.0f, 105.0f, 95.0f,  115.0f};
}  // namespace

void WeaponPanel::OnCreate() {
  GameController::instance()->InfoDocUpdatedDelegate.Subscribe(this, &WeaponPanel::InfoDocUpdatedHandler);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, &WeaponPanel::UpdateLanguage);
  closePanelBlocker->Clicked.Subscribe(this, &WeaponPanel::ClosePanelBlockerHandler);
  // The view sizes are set here, before BuildLists adds any rows on the first frame.
  SetLayout();
}

void WeaponPanel::SetLayout() {
  const bool isTablet = GameModel::IsIPad();
  scrollListTransform->SetLocalPosition(isTablet ? MainMenu::weaponScrollListPositionIpad
                                                 : MainMenu::weaponScrollListPosition);
  for (const Ref<ScrollList>& list : weaponScrollLists) {
    list->viewSize =
        isTablet ? MainMenu::weaponScrollListViewableAreaIpad : MainMenu::weaponScrollListViewableArea;
  }
  buttonsTransform->SetLocalPosition({0, isTablet ? -6.53f : -4.37f, -2.5f});
  customizationButtonTransform->SetLocalPosition({-5.1f, isTablet ? 1.07f : -0.03f, 3.75f});
  // On other devices the mask stays where it already is.
  if (isTablet) SetLocalY(bottomMaskTransform, -8.31f);
}

void WeaponPanel::OnFirstFrame() {
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
  BuildLists();
  const auto& toggles = weaponCategoriesGroup->Toggles();
  for (size_t i = 0; i < weaponCategoryNewIcons.size(); ++i) {
    // Found by name below the toggles, so there must be at least as many toggles as icons.
    weaponCategoryNewIcons[i] = toggles[i]->object->Child("NewIcon");
  }
  // A call to SetCategoryNewIcons before this frame found no icons and did nothing, so the current
  // list is applied now.
  SetCategoryNewIcons(WeaponWorkshop::instance()->newAssembledWeapons);
  weaponCategoriesGroup->SetSelectedIndex(ToInt(WeaponCategory::Office));
  // Called by hand because the subscription follows only below. That order also keeps the first
  // selection from making a click sound.
  WeaponCategoryChanged(weaponCategoriesGroup);
  weaponCategoriesGroup->Changed.Subscribe(this, &WeaponPanel::WeaponCategoryChanged);
  weaponCategoriesGroup->Changed.Subscribe(this, [](Ref<ToggleGroup>) { PlayClick(); });
  CallLater(CALL(HideGUNS), 1.7f);
}

void WeaponPanel::BuildLists() {
  const Ref<SceneObject> rowPrefab = Templates::Load("Prefabs/HUD/WeaponPanelRowPrefab");
  for (const auto& [category, weapons] : WeaponModel::instance()->orderedWeaponListByCategory) {
    // A category without a list of its own makes at() throw.
    const Ref<ScrollList> list = weaponScrollLists.at(static_cast<size_t>(category));
    for (size_t i = 0; i < weapons.size(); i += WeaponPanelRow::LENGTH) {
      const Ref<WeaponPanelRow> row = World::Copy(rowPrefab)->Get<WeaponPanelRow>();
      // The last row takes what is left: if LENGTH were 3, seven weapons would give rows of 3, 3
      // and 1. Without the minimum the span would reach past the end of the list.
      row->Initialize(std::span(weapons).subspan(i, std::min(WeaponPanelRow::LENGTH, weapons.size() - i)));
      list->Add(row->object->Get<ScrollItem>());
    }
  }
}

void WeaponPanel::OnFrame() {
  // Checked each frame, so the blocker takes taps only while the main menu is open.
  closePanelBlocker->object->SetActive(HUD::instance()->IsMainMenuOpen());
}

void WeaponPanel::HideGUNS() {
  const auto& toggles = weaponCategoriesGroup->Toggles();
  for (const WeaponCategory category :
       {WeaponCategory::Gun, WeaponCategory::Explosive, WeaponCategory::Melee}) {
    // Works both ways: the toggles come back when hideGuns is off, so this can run again after
    // each change of the server variables.
    toggles.at(static_cast<size_t>(category))->object->SetActive(!ServerVarsModel::hideGuns);
  }
  // With the other three toggles hidden, this one moves from 1.85 to the middle at 0.
  toggles.at(static_cast<size_t>(WeaponCategory::Animal))
      ->object->SetLocalPosition({ServerVarsModel::hideGuns ? 0 : 1.85f, 0, 0});
}

void WeaponPanel::InfoDocUpdatedHandler(std::string docName) {
  if (docName == "ServerVarsInfo") CallLater(CALL(HideGUNS), 2);
}

void WeaponPanel::ClosePanelBlockerHandler(Ref<Button> blocker) {
  HUD::instance()->CloseMainMenu(false);
}

void WeaponPanel::UpdateLanguage(Language iLanguage) {
  const auto index = static_cast<size_t>(iLanguage);
  // A language beyond the end of the table keeps the last width. Index 5, for example, gives 110.
  if (index < EDIT_WIDTHS.size()) editbg->dimensions.x = EDIT_WIDTHS[index];
  LocalizationModel::instance()->SetFont(editText);
  editText->SetText(LocalizationModel::instance()->GetLocalizedString("EDIT"));
}

void WeaponPanel::WeaponCategoryChanged(Ref<ToggleGroup> group) {
  for (size_t i = 0; i < weaponScrollLists.size(); ++i) {
    // An index that fits no list hides them all.
    weaponScrollLists[i]->object->SetActive(static_cast<int>(i) == group->SelectedIndex());
  }
}

void WeaponPanel::SetCategoryNewIcons(const std::vector<WeaponID>& newWeapons) {
  for (size_t i = 0; i < weaponCategoryNewIcons.size(); ++i) {
    if (!weaponCategoryNewIcons[i]) continue;  // not yet on its first frame
    // An icon goes off again once no new weapon belongs to its category; a weapon without info
    // counts for none.
    weaponCategoryNewIcons[i]->SetActive(
        std::any_of(newWeapons.begin(), newWeapons.end(), [&](WeaponID weapon) {
          const WeaponInfo* info = WeaponModel::instance()->GetWeaponInfo(weapon);
          return info && ToInt(info->weaponCategory) == static_cast<int>(i);
        }));
  }
}
