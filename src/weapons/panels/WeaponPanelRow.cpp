/*
 * Fills one row of the weapon list: for up to three weapons, it copies a cell prefab under the row
 * and hands the copy its weapon.
 */
#include "weapons/panels/WeaponPanelRow.h"

#include "core/ServerVarsModel.h"
#include "weapons/panels/WeaponPanelItem.h"

REGISTER_COMPONENT(WeaponPanelRow);

namespace {
constexpr float CELL_DISTANCE = 2.25f;

// What those who admit games to a store should not come across.
bool IsHiddenInReview(WeaponID weapon) {
  return weapon == WeaponID::NailGun || weapon == WeaponID::Needle || weapon == WeaponID::FPSHamsterGun ||
         weapon == WeaponID::DiarrheaGun || weapon == WeaponID::PoopOnStick;
}
}  // namespace

void WeaponPanelRow::Initialize(std::span<const WeaponID> weapons) {
  const Ref<SceneObject> cellPrefab = Templates::Load("Prefabs/HUD/WeaponPanelItemPrefab");
  for (size_t i = 0; i < std::min(weapons.size(), LENGTH); ++i) {
    if (ServerVarsModel::inReview && IsHiddenInReview(weapons[i])) continue;
    const Ref<SceneObject> cell = World::Copy(cellPrefab, object);
    // The middle cell sits on the row's origin: indexes 0, 1 and 2 give x -2.25, 0 and 2.25. A
    // skipped weapon keeps its index and so leaves a gap.
    cell->SetLocalPosition({(static_cast<float>(i) - 1) * CELL_DISTANCE, 0, 0});
    cell->Get<WeaponPanelItem>()->Initialize(weapons[i]);
  }
}
