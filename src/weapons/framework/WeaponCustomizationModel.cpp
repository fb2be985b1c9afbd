/*
 * Reads the skin table once, on first need, and remembers which skins are unlocked. LoadTable
 * fills the map of skins and, for each category, a list sorted by unlock level; the lookups and
 * LoadSaveDict call it first, so they work before the first frame too. Saved names that match no
 * row go to unknownSkins and are written out again with the next save.
 */
#include "weapons/framework/WeaponCustomizationModel.h"

REGISTER_COMPONENT(WeaponCustomizationModel);
REGISTER_SAVABLE(WeaponCustomizationModel);

void WeaponCustomizationModel::LoadTable() {
  if (initialized) return;
  // Set before reading, so a missing table is not looked for again at every call.
  initialized = true;
  // Indexing creates an empty list for each category, so that at() in GetAllCustomizationInfoFrom
  // does not throw for one without skins.
  for (auto category : ValuesIn<WeaponCustomizationCategory>()) customizationMenuOrder[category];
  auto table = InfoDocs::GetInfoDoc("WeaponCustomizationInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    WeaponCustomizationInfo info;
    const bool isWhole = row.Read("SkinID", info.customizationID, "WeaponCustomizationID") &&
                         row.Read("Category", info.categoryID, "WeaponCustomizationCategory") &&
                         row.Read("UnlockType", info.unlockType, "CustomizationUnlockType");
    if (!isWhole) continue;
    row.TryGetCell("Cost", info.unlockPrice, true);
    row.NoneBelowZero({&info.unlockPrice});
    row.TryGetCell("LevelToUnlock", info.levelToUnlock, true);
    row.TryGetCell("IsSeventeenPlus", info.isSeventeenPlus, true);
    // The first row for a skin wins. A second one is skipped before it reaches the menu order, so
    // no skin is listed twice.
    if (!allCustomizationInfo.emplace(info.customizationID, info).second) {
      Log::Error("WeaponCustomizationInfo has a second row for {}", ToName(info.customizationID));
      continue;
    }
    auto& order = customizationMenuOrder[info.categoryID];
    // Finds the first skin with a higher level and inserts before it: a new level 3 among 1, 3, 5
    // lands between 3 and 5. Equal levels thus keep the order of the table.
    const auto later = std::find_if(order.begin(), order.end(), [&](WeaponCustomizationID other) {
      return allCustomizationInfo.at(other).levelToUnlock > info.levelToUnlock;
    });
    order.insert(later, info.customizationID);
  }
}

WeaponCustomizationInfo* WeaponCustomizationModel::GetCustomizationInfo(
    WeaponCustomizationID iCustomization) {
  LoadTable();
  auto found = allCustomizationInfo.find(iCustomization);
  // The pointer leads into the map itself, so SetToUnlocked through it changes the model;
  // GetAllCustomizationInfoFrom returns copies instead.
  return found == allCustomizationInfo.end() ? nullptr : &found->second;
}

std::vector<WeaponCustomizationInfo> WeaponCustomizationModel::GetAllCustomizationInfoFrom(
    WeaponCustomizationCategory iCategory) {
  LoadTable();
  std::vector<WeaponCustomizationInfo> infos;
  for (WeaponCustomizationID skin : customizationMenuOrder.at(iCategory))
    infos.push_back(allCustomizationInfo.at(skin));
  return infos;
}

int WeaponCustomizationModel::GetTotalUnlocked() const {
  return static_cast<int>(std::count_if(allCustomizationInfo.begin(), allCustomizationInfo.end(),
                                        [](const auto& entry) { return entry.second.isUnlocked; }));
}

SaveDict WeaponCustomizationModel::GetSaveDict() {
  SaveDict saveDict;
  for (const auto& [skin, info] : allCustomizationInfo) {
    if (info.isUnlocked) saveDict.Set(ToName(skin), ToName(skin));
  }
  for (const std::string& skin : unknownSkins) saveDict.Set(skin, skin);
  return saveDict;
}

void WeaponCustomizationModel::LoadSaveDict(const SaveDict& saveDict) {
  LoadTable();
  for (const std::string& key : saveDict.Keys()) {
    // The value names the skin, while the key is what is kept if that name is unknown; GetSaveDict
    // writes the same text to both.
    const auto skin = TryFromName<WeaponCustomizationID>(saveDict.GetValueOrDefault(key, ""));
    if (WeaponCustomizationInfo* info = skin ? GetCustomizationInfo(*skin) : nullptr) {
      info->SetToUnlocked();
    } else {
      unknownSkins.insert(key);
    }
  }
}
