#include "weapons/framework/WeaponModel.h"

#include "core/InfoDocs.h"

REGISTER_COMPONENT(WeaponModel);
REGISTER_SAVABLE(WeaponModel);

void WeaponModel::OnCreate() {
  Singleton::OnCreate();
  if (const auto table = InfoDocs::GetInfoDoc("WeaponInfo")) {
    for (const InfoDocRow& row : *table) {
      WeaponID weapon;
      WeaponCategory category;
      if (row.TryGetCell("WeaponID", weapon, true) && row.TryGetCell("WeaponCategory", category, true)) {
        allWeaponInfo[weapon] = category;
      }
    }
  }
  UpdateWeaponCount();
}

WeaponLevel WeaponModel::GetWeaponLevel(WeaponID weapon) const {
  const auto level = allWeaponLevels.find(weapon);
  return level != allWeaponLevels.end() ? level->second : WeaponLevel::Locked;
}

int WeaponModel::GetWeaponCategoryCount(WeaponCategory category) const {
  const auto count = numUnlockedWeaponByCategory.find(category);
  return count != numUnlockedWeaponByCategory.end() ? count->second : 0;
}

void WeaponModel::UpdateWeaponCount() {
  numUnlockedWeapon = 0;
  numUnlockedWeaponByCategory.clear();
  for (const auto& [weapon, level] : allWeaponLevels) {
    if (level == WeaponLevel::Locked) continue;
    ++numUnlockedWeapon;
    if (const auto info = allWeaponInfo.find(weapon); info != allWeaponInfo.end()) {
      ++numUnlockedWeaponByCategory[info->second];
    }
  }
}

SaveDict WeaponModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("allWeaponLevels", allWeaponLevels);
  return saveDict;
}

void WeaponModel::LoadSaveDict(const SaveDict& saveDict) {
  allWeaponLevels = saveDict.GetValueOrEmpty<std::map<WeaponID, WeaponLevel>>("allWeaponLevels");
  UpdateWeaponCount();
}
