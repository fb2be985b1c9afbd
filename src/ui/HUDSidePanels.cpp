// The two panels that slide out from under the weapon list. Each is made when it is first shown, and waits
// out of view while it is not needed.
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/VNTool.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/CustomizationConfirmScript.h"
#include "weapons/panels/AssemblyPanel.h"
#include "weapons/panels/WeaponCustomizationPanel.h"

namespace {
const Vec3 PARKED{0, 100, 0};
constexpr float SHOWN_ON_MAP_Z = -31.6f;

// Narrow phones have less room beside the menu.
float ShownX() {
  return GameModel::IsNarrowPhone() ? -8 : -8.68f;
}
Vec3 ShownScale() {
  return GameModel::IsNarrowPhone() ? Vec3(0.8f, 0.8f, 1) : Vec3(1);
}

Vec3 CustomizationPlace() {
  return {ShownX(), GameModel::IsIPad() ? -3.25f : -1.4f, 0};
}

template <class Panel>
Ref<Panel> Make(const std::string& path, Ref<SceneObject> parent) {
  const Ref<SceneObject> prefab = Templates::Load(path);
  if (!prefab) {
    Log::Debug("There is no {} yet", path);
    return nullptr;
  }
  const Ref<SceneObject> panel = World::Copy(prefab);
  panel->SetParent(parent);
  panel->SetLocalScale(ShownScale());
  return panel->Get<Panel>();
}
}  // namespace

void HUD::ShowWeaponCustomizationPanel(WeaponID weapon) {
  if (assemblyPanelShowing) HideAssemblyPanel();
  if (isUpgrading) UpgradeButtonClicked();
  if (!weaponCustomizationPanel) {
    weaponCustomizationPanel = Make<WeaponCustomizationPanel>("Prefabs/HUD/WeaponCustomizationPanel",
                                                              weaponCustomizationPanelTransform);
    if (!weaponCustomizationPanel) return;
  }
  if (!weaponCustomizationPanelShowing) {
    CancelCalls("MoveWeaponCustomizationPanelOut");
    Tween::MoveTo(weaponCustomizationPanel->object, CustomizationPlace(), {menuShowHideAnimDur / 2});
  }
  weaponCustomizationPanel->SetWeapon(weapon);
  weaponCustomizationPanelShowing = true;
}

bool HUD::HideWeaponCustomizationPanel() {
  if (!weaponCustomizationPanel->NoCustomizationChanges()) {
    PanelModel::Open<CustomizationConfirmScript>("CustomizationConfirmPanel");
    return false;
  }
  ForceHideCustomizationPanel();
  return true;
}

void HUD::ForceHideCustomizationPanel() {
  // Tablets have room for it to slide away; on phones it just goes with the menu.
  const Vec3 aside(GameModel::IsIPad() ? 10 : 0, 0, 0);
  Tween::MoveTo(weaponCustomizationPanel->object, CustomizationPlace() + aside, {menuShowHideAnimDur / 2});
  CallLater(CALL(MoveWeaponCustomizationPanelOut), 0.3f);
  weaponCustomizationPanelShowing = false;
}

void HUD::CheckAndHideCustomizationPanel() {
  if (weaponCustomizationPanelShowing) HideWeaponCustomizationPanel();
}

void HUD::MoveWeaponCustomizationPanelOut() {
  weaponCustomizationPanel->object->SetLocalPosition(PARKED);
}

void HUD::ShowAssemblyPanel(WeaponID weapon, std::function<void()> updateAssemblyTimerAction) {
  if (weaponCustomizationPanelShowing && !HideWeaponCustomizationPanel()) return;
  if (!BringAssemblyPanelIn()) return;
  assemblyPanel->Initialize(weapon, std::move(updateAssemblyTimerAction));
}

void HUD::ShowAssemblySpeedUpPanel(WeaponID weapon, int64_t assemblyEndTime,
                                   std::function<void()> updateAssemblyTimerAction) {
  if (!BringAssemblyPanelIn()) return;
  assemblyPanel->InitializeSpeedUp(weapon, assemblyEndTime, std::move(updateAssemblyTimerAction));
}

// False: there is none.
bool HUD::BringAssemblyPanelIn() {
  if (!assemblyPanel) {
    assemblyPanel = Make<AssemblyPanel>("Prefabs/HUD/AssemblyPanel", assemblyPanelTransform);
    if (!assemblyPanel) return false;
  }
  if (!assemblyPanelShowing) {
    CancelCalls("MoveAssemblyPanelOut");
    const bool isOnMap = GameController::instance()->currentGameState == GameState::Map;
    assemblyPanel->object->SetLocalPosition(Vec3(0));
    Tween::MoveTo(assemblyPanel->object, {ShownX(), 0, isOnMap ? SHOWN_ON_MAP_Z : 0},
                  {menuShowHideAnimDur / 2});
  }
  assemblyPanelShowing = true;
  return true;
}

void HUD::HideAssemblyPanel() {
  Tween::MoveTo(assemblyPanel->object, Vec3(0), {menuShowHideAnimDur / 2});
  CallLater(CALL(MoveAssemblyPanelOut), 0.3f);
  assemblyPanelShowing = false;
}

void HUD::MoveAssemblyPanelOut() {
  assemblyPanel->object->SetLocalPosition(PARKED);
}
