/*
 * Keeps the weapon table together with the player's levels and skins, and sells, upgrades and
 * gives away weapons. The table is read once, on first need, by OnCreate, a getter or the loading
 * of a save. A change of level is followed by UpdateWeaponCount, which derives the counts anew,
 * and GiveWeapon also tells the listeners. A weapon without an entry in allWeaponLevels is locked.
 * Saving and loading also carry the workshop's state.
 */
#include "weapons/framework/WeaponModel.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "progression/ProgressionEnums.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(WeaponModel);
REGISTER_SAVABLE(WeaponModel);

namespace {
template <class Map>
auto ValueOr(const Map& map, const typename Map::key_type& key, typename Map::mapped_type otherwise) {
  // Unlike the [] operator, find adds no entry for a missing key, so asking leaves the saved maps
  // as they are.
  auto found = map.find(key);
  return found == map.end() ? otherwise : found->second;
}

// Does not look at the balance: callers check HaveEnoughGold first.
void PayGold(int cost) {
  AudioController::instance()->PlaySound(SoundEnum::soundPurchase, 1);
  PlayerModel::instance()->AddGold(-cost);
}
}  // namespace

void WeaponModel::OnCreate() {
  Singleton::OnCreate();
  LoadTables();
}

void WeaponModel::LoadTables() {
  if (initialized) return;
  // Set before reading, so the table is not read again, even when it could not be found.
  initialized = true;
  // Gives each category a list, which stays empty if no row belongs to it.
  for (WeaponCategory category : ValuesIn<WeaponCategory>()) orderedWeaponListByCategory[category];
  if (auto table = InfoDocs::GetInfoDoc("WeaponInfo")) {
    for (const InfoDocRow& row : *table) {
      auto info = WeaponInfo::Read(row);
      if (!info) continue;
      // emplace keeps the first row of a weapon; a second is logged and left out of the lists.
      if (!allWeaponInfo.emplace(info->weaponID, *info).second) {
        Log::Error("WeaponInfo has a second row for {}", ToName(info->weaponID));
        continue;
      }
      orderedWeaponListByCategory[info->weaponCategory].push_back(info->weaponID);
    }
  }
  numWeapon = static_cast<int>(allWeaponInfo.size());
  UpdateWeaponCount();
}

const WeaponInfo* WeaponModel::GetWeaponInfo(WeaponID weapon) {
  LoadTables();
  auto found = allWeaponInfo.find(weapon);
  if (found != allWeaponInfo.end()) return &found->second;
  if (GameModel::isTestMode) Log::Error("Weapon info not found: {}", ToName(weapon));
  return nullptr;
}

const std::map<WeaponID, WeaponInfo>& WeaponModel::GetAllWeaponInfo() {
  LoadTables();
  return allWeaponInfo;
}

WeaponLevel WeaponModel::GetWeaponLevel(WeaponID weapon) const {
  return ValueOr(allWeaponLevels, weapon, WeaponLevel::Locked);
}

WeaponCustomizationID WeaponModel::GetCustomization(WeaponID weapon) const {
  return ValueOr(allWeaponCustomizations, weapon, WeaponCustomizationID::None);
}

bool WeaponModel::IsCustomizable(WeaponID weapon) {
  const WeaponInfo* info = GetWeaponInfo(weapon);
  return info && info->isCustomizable;
}

int WeaponModel::GetWeaponCategoryCount(WeaponCategory category) const {
  return ValueOr(numUnlockedWeaponByCategory, category, 0);
}

int WeaponModel::GetUpgradedCount() const {
  return static_cast<int>(
      std::count_if(allWeaponLevels.begin(), allWeaponLevels.end(),
                    [](const auto& entry) { return entry.second == WeaponLevel::Upgraded; }));
}

void WeaponModel::UpdateWeaponCount() {
  numUnlockedWeapon = 0;
  numUnlockedWeaponByCategory.clear();
  for (const auto& [weapon, level] : allWeaponLevels) {
    if (level == WeaponLevel::Locked) continue;
    ++numUnlockedWeapon;
    auto info = allWeaponInfo.find(weapon);
    // A weapon that has an entry but no table row counts in the total, not in a category.
    if (info != allWeaponInfo.end()) ++numUnlockedWeaponByCategory[info->second.weaponCategory];
  }
  // The player model may not exist yet when the tables are loaded.
  if (const auto player = PlayerModel::instance()) player->upgradedWeapons = GetUpgradedCount();
}

void WeaponModel::GiveWeapon(WeaponID weapon, WeaponLevel level) {
  allWeaponLevels[weapon] = level;
  // Before the event, so that its listeners already see the new counts.
  UpdateWeaponCount();
  GameController::instance()->WeaponLevelChangedDelegate(weapon, level);
}

void WeaponModel::UnlockWeapon(WeaponID weapon) {
  GiveWeapon(weapon, WeaponLevel::Unlocked);
  gotNewWeaponDelegate(weapon);
}

bool WeaponModel::BuyWeapon(WeaponID weapon) {
  const WeaponInfo* info = GetWeaponInfo(weapon);
  // Everything is checked before gold is taken; a weapon already owned is refused and costs
  // nothing.
  if (!info || HasWeapon(weapon) || !PlayerModel::instance()->HaveEnoughGold(info->unlockCost)) return false;
  PayGold(info->unlockCost);
  UnlockWeapon(weapon);
  GameController::instance()->ItemPurchasedDelegate("Weapon." + ToName(weapon), ResourceType::Coin,
                                                    info->unlockCost, 1);
  return true;
}

bool WeaponModel::UpgradeWeapon(WeaponID weapon) {
  const WeaponInfo* info = GetWeaponInfo(weapon);
  // Locked and upgraded weapons are both refused: the step goes from Unlocked to Upgraded.
  if (!info || GetWeaponLevel(weapon) != WeaponLevel::Unlocked) return false;
  if (!PlayerModel::instance()->HaveEnoughGold(info->upgradeCost)) return false;
  PayGold(info->upgradeCost);
  GiveWeapon(weapon, WeaponLevel::Upgraded);
  return true;
}

void WeaponModel::BoughtThoughPanel(WeaponID weapon) {
  if (!HasWeapon(weapon)) UnlockWeapon(weapon);
  // Reported with a price of 0, also when the weapon was owned before.
  GameController::instance()->ItemPurchasedDelegate("Bought Though Panel Weapon." + ToName(weapon),
                                                    ResourceType::Coin, 0, 1);
}

void WeaponModel::UpgradeThoughPanel(WeaponID weapon) {
  if (GetWeaponLevel(weapon) != WeaponLevel::Unlocked) return;
  // Sounds like a purchase but takes no gold here.
  AudioController::instance()->PlaySound(SoundEnum::soundPurchase, 1);
  GiveWeapon(weapon, WeaponLevel::Upgraded);
}

bool WeaponModel::RewardWeapon(WeaponID weapon) {
  if (HasWeapon(weapon)) {
    Log::Error("{} cannot be unlocked because it is not in Locked state.", ToName(weapon));
    return false;
  }
  UnlockWeapon(weapon);
  return true;
}

void WeaponModel::TakeAssembledWeapon(WeaponID weapon) {
  // Unlike UnlockWeapon this raises no WeaponLevelChangedDelegate, just the event for new weapons.
  allWeaponLevels[weapon] = WeaponLevel::Unlocked;
  UpdateWeaponCount();
  gotNewWeaponDelegate(weapon);
}

void WeaponModel::SetCustomization(WeaponID weapon, WeaponCustomizationID customization) {
  allWeaponCustomizations[weapon] = customization;
  weaponCustomizationChangedDelegate(weapon, customization);
}

void WeaponModel::SetAssembleTimeFromNarrator(WeaponID weapon, float minutes) {
  // The weapon needs a row in the loaded table: at() throws std::out_of_range without one.
  allWeaponInfo.at(weapon).assembleTime = minutes;
}

void WeaponModel::DO_NOT_USE_BuyAllWeapon(bool unlock) {
  for (const auto& [weapon, info] : allWeaponInfo) {
    // Sets the level outright, so an upgraded weapon drops back to Unlocked.
    allWeaponLevels[weapon] = unlock ? WeaponLevel::Unlocked : WeaponLevel::Locked;
    if (unlock) GameController::instance()->WeaponLevelChangedDelegate(weapon, WeaponLevel::Unlocked);
  }
  UpdateWeaponCount();
}

SaveDict WeaponModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("allWeaponLevels", allWeaponLevels);
  saveDict.Set("allWeaponCustomizations", allWeaponCustomizations);
  WeaponWorkshop::instance()->AddTo(saveDict);
  return saveDict;
}

void WeaponModel::LoadSaveDict(const SaveDict& saveDict) {
  // UpdateWeaponCount below looks up categories in the table, so that has to be there first.
  LoadTables();
  // Replaces the levels as a whole: a save without this key leaves all weapons locked.
  allWeaponLevels = saveDict.GetValueOrEmpty<std::map<WeaponID, WeaponLevel>>("allWeaponLevels");
  allWeaponCustomizations =
      saveDict.GetValueOrEmpty<std::map<WeaponID, WeaponCustomizationID>>("allWeaponCustomizations");
  UpdateWeaponCount();
  WeaponWorkshop::instance()->Load(saveDict);
}
