/*
 * Captions the tabs and fits the frame of the menu to the screen. The sheet is placed once, on the
 * first frame, while the layout methods swap the frame's scale and fill whenever another tab comes
 * up. Captions are written on the first frame and again after each change of language.
 */
#include "ui/MainMenu.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "platform/objects/Placing.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(MainMenu);

void MainMenu::OnCreate() {
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, &MainMenu::UpdateLanguage);
}

void MainMenu::OnFirstFrame() {
  SetIpadLayout();
  // The delegate tells only of changes, so the first captions have to be asked for here.
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

// The parameter is not read: Localized asks LocalizationModel for the texts.
void MainMenu::UpdateLanguage(Language language) {
  ShowLocalized(weaponTabText, "WEAPON_TAB");
  ShowLocalized(bossTabText, "BOSS_TAB");
  ShowLocalized(storeTabText, "STORE_TAB");
}

void MainMenu::SetIpadLayout() {
  const bool isTablet = GameModel::IsIPad();
  bg->object->SetLocalPosition(isTablet ? bgPositionIpad : bgPosition);
  bg->scale = isTablet ? bgScaleIpad : bgScale;
  menuBodyBorder->object->SetLocalPosition(isTablet ? menuBodyBorderPositionIpad : menuBodyBorderPosition);
  // Phones keep the tabs as the template has them.
  if (!isTablet) return;
  const Ref<SceneObject> tabs = object->Child("Top/Tabs");
  for (const Ref<Toggle>& tab : tabs->GetAllBelow<Toggle>()) {
    SetLocalY(tab->object, 0.67f);
  }
  // The tabs take the same scale as the background, so both grow alike.
  for (const Ref<Sprite>& sprite : tabs->GetAllBelow<Sprite>(true)) sprite->scale = bgScaleIpad;
}

void MainMenu::SetWeaponPanelLayout() {
  const bool isTablet = GameModel::IsIPad();
  categoryBG->scale = categoryBGScaleWeapon;
  menuBodyBorder->scale = isTablet ? menuBodyBorderScaleWeaponIpad : menuBodyBorderScaleWeapon;
  menuBodyFill->dimensions = isTablet ? menuBodyFillDimensionsWeaponIpad : menuBodyFillDimensionsWeapon;
}

void MainMenu::SetBossPanelLayout() {
  const bool isTablet = GameModel::IsIPad();
  categoryBG->scale = categoryBGScaleBoss;
  menuBodyBorder->scale = isTablet ? menuBodyBorderScaleBossIpad : menuBodyBorderScaleBoss;
  menuBodyFill->dimensions = isTablet ? menuBodyFillDimensionsBossIpad : menuBodyFillDimensionsBoss;
}
