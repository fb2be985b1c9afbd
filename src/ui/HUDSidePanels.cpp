// The two panels beside the weapon list: the skins of a weapon, and how it is put together.
#include "core/GameController.h"
#include "core/GameModel.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/CustomizationConfirmScript.h"
#include "weapons/panels/AssemblyPanel.h"
#include "weapons/panels/WeaponCustomizationPanel.h"

namespace {
constexpr float SHOWN_ON_MAP_Z = -31.6f;

float ShownX() {
  return GameModel::IsNarrowPhone() ? -8 : -8.68f;
}

// Where there is no room beside the buttons on the left, they lie behind the panel.
float ShownZ() {
  return GameModel::IsNarrowPhone() ? -19 : 0;
}

Vec3 CustomizationPlace() {
  return {ShownX(), GameModel::IsIPad() ? -3.25f : -1.4f, ShownZ()};
}
}  // namespace

void HUD::ShowWeaponCustomizationPanel(WeaponID weapon) {
  HideAssemblyPanel();
  SetUpgrading(false);
  customizationSlot->Show(CustomizationPlace())->Get<WeaponCustomizationPanel>()->SetWeapon(weapon);
}

bool HUD::HideWeaponCustomizationPanel() {
  const auto panel = customizationSlot->object->GetBelow<WeaponCustomizationPanel>();
  if (WeaponCustomizationPanelShowing() && !panel->NoCustomizationChanges()) {
    PanelModel::Open<CustomizationConfirmScript>("CustomizationConfirmPanel");
    return false;
  }
  ForceHideCustomizationPanel();
  return true;
}

void HUD::ForceHideCustomizationPanel() {
  // Tablets have room for it to slide away; on phones it just goes with the menu.
  customizationSlot->Hide(CustomizationPlace() + Vec3(GameModel::IsIPad() ? 10 : 0, 0, 0));
}

void HUD::ShowAssemblyPanel(WeaponID weapon, std::function<void()> updateAssemblyTimerAction) {
  if (!HideWeaponCustomizationPanel()) return;
  BringAssemblyPanelIn()->Initialize(weapon, std::move(updateAssemblyTimerAction));
}

void HUD::ShowAssemblySpeedUpPanel(WeaponID weapon, DateTime assemblyEndTime,
                                   std::function<void()> updateAssemblyTimerAction) {
  if (!HideWeaponCustomizationPanel()) return;
  BringAssemblyPanelIn()->InitializeSpeedUp(weapon, assemblyEndTime, std::move(updateAssemblyTimerAction));
}

Ref<AssemblyPanel> HUD::BringAssemblyPanelIn() {
  const bool isOnMap = GameController::instance()->currentGameState == GameState::Map;
  const Vec3 place(ShownX(), 0, isOnMap ? SHOWN_ON_MAP_Z : ShownZ());
  return assemblySlot->Show(place, Vec3(0))->Get<AssemblyPanel>();
}

void HUD::HideAssemblyPanel() {
  assemblySlot->Hide(Vec3(0));
}
