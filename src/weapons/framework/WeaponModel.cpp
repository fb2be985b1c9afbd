#include "weapons/framework/WeaponModel.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "server/SecurityModel.h"
#include "stages/framework/MapModel.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(WeaponModel);
REGISTER_SAVABLE(WeaponModel);

namespace {
DateTime Now() {
  return SecurityModel::instance()->GetCurrentTimeUTC();
}

template <class Map>
auto ValueOr(const Map& map, const typename Map::key_type& key, typename Map::mapped_type otherwise) {
  auto found = map.find(key);
  return found == map.end() ? otherwise : found->second;
}

void PayGold(int cost) {
  AudioController::instance()->PlaySound(SoundEnum::soundPurchase, 1);
  PlayerModel::instance()->AddGold(-cost);
}
}  // namespace

void WeaponModel::OnCreate() {
  Singleton::OnCreate();
  LoadTables();
  UpdateAssemblyTimers();
}

// Delayed calls stand still while the app is paused; assemblies do not.
void WeaponModel::OnAppPaused(bool paused) {
  if (!paused) UpdateAssemblyTimers();
}

void WeaponModel::LoadTables() {
  if (initialized) return;
  initialized = true;
  for (WeaponCategory category : ValuesIn<WeaponCategory>()) orderedWeaponListByCategory[category];
  if (auto table = InfoDocs::GetInfoDoc("WeaponInfo")) {
    for (const InfoDocRow& row : *table) {
      auto info = WeaponInfo::Read(row);
      if (!info) continue;
      if (!allWeaponInfo.emplace(info->weaponID, *info).second) {
        Log::Error("WeaponInfo has a second row for {}", ToName(info->weaponID));
        continue;
      }
      orderedWeaponListByCategory[info->weaponCategory].push_back(info->weaponID);
    }
  }
  if (auto table = InfoDocs::GetInfoDoc("WeaponPartInfo")) {
    for (const InfoDocRow& row : *table) {
      auto info = WeaponPartInfo::Read(row);
      if (info && !allWeaponPartInfo.emplace(info->weaponPartID, *info).second) {
        Log::Error("WeaponPartInfo has a second row for {}", ToName(info->weaponPartID));
      }
    }
  }
  numWeapon = static_cast<int>(allWeaponInfo.size());
  UpdateWeaponCount();
  InitWeaponPartNeedCount();
  UpdateDropChanceArray();
}

const WeaponInfo* WeaponModel::GetWeaponInfo(WeaponID weapon) {
  LoadTables();
  auto found = allWeaponInfo.find(weapon);
  if (found != allWeaponInfo.end()) return &found->second;
  if (GameModel::isTestMode) Log::Error("Weapon info not found: {}", ToName(weapon));
  return nullptr;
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
    if (info != allWeaponInfo.end()) ++numUnlockedWeaponByCategory[info->second.weaponCategory];
  }
  if (const auto player = PlayerModel::instance()) player->upgradedWeapons = GetUpgradedCount();
}

void WeaponModel::GiveWeapon(WeaponID weapon, WeaponLevel level) {
  allWeaponLevels[weapon] = level;
  UpdateWeaponCount();
  GameController::instance()->WeaponLevelChangedDelegate(weapon, level);
}

void WeaponModel::UnlockWeapon(WeaponID weapon) {
  GiveWeapon(weapon, WeaponLevel::Unlocked);
  gotNewWeaponDelegate(weapon);
}

bool WeaponModel::BuyWeapon(WeaponID weapon) {
  const WeaponInfo* info = GetWeaponInfo(weapon);
  if (!info || HasWeapon(weapon) || !PlayerModel::instance()->HaveEnoughGold(info->unlockCost)) return false;
  PayGold(info->unlockCost);
  UnlockWeapon(weapon);
  GameController::instance()->ItemPurchasedDelegate("Weapon." + ToName(weapon), ResourceType::Coin,
                                                    info->unlockCost, 1);
  return true;
}

bool WeaponModel::UpgradeWeapon(WeaponID weapon) {
  const WeaponInfo* info = GetWeaponInfo(weapon);
  if (!info || GetWeaponLevel(weapon) != WeaponLevel::Unlocked) return false;
  if (!PlayerModel::instance()->HaveEnoughGold(info->upgradeCost)) return false;
  PayGold(info->upgradeCost);
  GiveWeapon(weapon, WeaponLevel::Upgraded);
  return true;
}

void WeaponModel::BoughtThoughPanel(WeaponID weapon) {
  if (!HasWeapon(weapon)) UnlockWeapon(weapon);
  GameController::instance()->ItemPurchasedDelegate("Bought Though Panel Weapon." + ToName(weapon),
                                                    ResourceType::Coin, 0, 1);
}

void WeaponModel::UpgradeThoughPanel(WeaponID weapon) {
  if (GetWeaponLevel(weapon) != WeaponLevel::Unlocked) return;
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

void WeaponModel::SetCustomization(WeaponID weapon, WeaponCustomizationID customization) {
  allWeaponCustomizations[weapon] = customization;
  weaponCustomizationChangedDelegate(weapon, customization);
}

void WeaponModel::DO_NOT_USE_BuyAllWeapon(bool unlock) {
  for (const auto& [weapon, info] : allWeaponInfo) {
    allWeaponLevels[weapon] = unlock ? WeaponLevel::Unlocked : WeaponLevel::Locked;
    if (unlock) GameController::instance()->WeaponLevelChangedDelegate(weapon, WeaponLevel::Unlocked);
  }
  UpdateWeaponCount();
}

int WeaponModel::GetWeaponPartCount(WeaponPartID part) const {
  return ValueOr(ownedWeaponParts, part, 0);
}

void WeaponModel::UpdateWeaponPartCountByOffset(WeaponPartID part, int offset) {
  const int count = ownedWeaponParts[part] += offset;
  weaponPartCountChangedDelegate(part, count, offset);
  if (offset > 0) {
    totalWeaponPartsCollected += offset;
    IncrementWeaponPartNeedCount(part, -offset);
  }
  // A burst of changes costs one computation.
  StopRoutine("UpdateDropChanceArraySoonAction");
  StartRoutine("UpdateDropChanceArraySoonAction", UpdateDropChanceArraySoonAction());
}

int WeaponModel::GetWeaponPartBuyPrice(WeaponPartID part) const {
  return allWeaponPartInfo.at(part).GetWeaponPartDiamondCost();
}
int WeaponModel::GetWeaponPartSellPrice(WeaponPartID part) const {
  return allWeaponPartInfo.at(part).sellPrice;
}

void WeaponModel::BuyWeaponPart(WeaponPartID part) {
  const int price = GetWeaponPartBuyPrice(part);
  if (!PlayerModel::instance()->HaveEnoughDiamond(price, true, PurchaseType::WeaponPart, ToName(part)))
    return;
  UpdateWeaponPartCountByOffset(part, 1);
  PlayerModel::instance()->AddDiamond(-price);
  GameController::instance()->ItemPurchasedDelegate(ToName(PurchaseType::WeaponPart) + "." + ToName(part),
                                                    ResourceType::Diamond, price, 1);
}

void WeaponModel::SellWeaponPart(WeaponPartID part) {
  UpdateWeaponPartCountByOffset(part, -1);
  PlayerModel::instance()->AddGold(GetWeaponPartSellPrice(part));
}

float WeaponModel::GetWeaponPartDropChance() const {
  const int level = PlayerModel::instance()->level;
  if (level < VNConst::LEVEL_UNLOCK_WORKSHOP) return 0;
  return std::max(ServerVarsModel::weaponPartDropChanceBase +
                      ServerVarsModel::weaponPartDropChanceLevelSlope * static_cast<float>(level),
                  ServerVarsModel::weaponPartDropChanceMin);
}

WeaponPartID WeaponModel::GetRandomDroppedWeaponPart(int partFromMapID) {
  const float drawn = Random::Range(0.0f, 1.0f);
  if (drawn < ServerVarsModel::dozBadgeChance) return WeaponPartID::DozBadge;
  if (drawn < ServerVarsModel::dozBadgeChance + ServerVarsModel::mapPartChance) {
    return partFromMapID >= 0 ? static_cast<WeaponPartID>(partFromMapID) : GetCrownRewardRandomMapPart();
  }
  return GetRandomCommonPart();
}

WeaponPartID WeaponModel::GetCrownRewardRandomMapPart() {
  const int unlockedMaps = std::min(MapModel::instance()->UnlockedMapsCount(), 10);
  const int first = ToInt(WeaponPartID::Map1);
  return static_cast<WeaponPartID>(Random::Range(first, first + unlockedMaps));
}

WeaponPartID WeaponModel::GetRandomCommonPart() const {
  const float drawn = Random::Range(0.0f, 1.0f);
  for (size_t part = 1; part < dropChanceArray.size(); ++part) {
    if (drawn < dropChanceArray[part]) return static_cast<WeaponPartID>(part);
  }
  return WeaponPartID::Gold;
}

void WeaponModel::InitWeaponPartNeedCount() {
  weaponPartNeedCount.clear();
  for (const auto& [part, info] : allWeaponPartInfo) {
    if (part != WeaponPartID::None) weaponPartNeedCount[part] = 0;
  }
  for (const auto& [weapon, info] : allWeaponInfo) {
    if (!info.RequireAssembly() || HasWeapon(weapon) || IsWeaponAssembling(weapon)) continue;
    for (const WeaponPart& part : info.weaponParts)
      IncrementWeaponPartNeedCount(part.weaponPartID, part.weaponPartCount);
  }
  for (const auto& [part, count] : ownedWeaponParts) IncrementWeaponPartNeedCount(part, -count);
}

void WeaponModel::IncrementWeaponPartNeedCount(WeaponPartID part, int offset) {
  if (part == WeaponPartID::None) return;
  int& need = weaponPartNeedCount[part];
  need = std::max(0, need + offset);
}

void WeaponModel::UpdateDropChanceArray() {
  dropChanceArray.fill(0);
  auto weigh = [this](auto isDrawn, auto weightOf) {
    float sum = 0;
    for (const auto& [part, need] : weaponPartNeedCount) {
      if (!isDrawn(part) || !allWeaponPartInfo.contains(part)) continue;
      const float weight = weightOf(need) / static_cast<float>(std::max(1, GetWeaponPartBuyPrice(part)));
      dropChanceArray[static_cast<size_t>(part)] = weight;
      sum += weight;
    }
    return sum;
  };
  float sum = weigh([](WeaponPartID part) { return IsCommonWeaponPart(part); },
                    [](int need) { return static_cast<float>(std::max(need, 1)); });
  if (sum <= 0) sum = weigh([](WeaponPartID) { return true; }, [](int) { return 1.0f; });
  if (sum <= 0) return;
  float passed = 0;
  for (float& chance : dropChanceArray) chance = passed += chance / sum;
}

Routine WeaponModel::UpdateDropChanceArraySoonAction() {
  co_await Seconds(1);
  UpdateDropChanceArray();
}

bool WeaponModel::CanAssemble(WeaponID weapon) {
  const WeaponInfo* info = GetWeaponInfo(weapon);
  return info && PlayerModel::instance()->HaveEnoughGold(info->unlockCost) &&
         std::all_of(info->weaponParts.begin(), info->weaponParts.end(), [this](const WeaponPart& part) {
           return GetWeaponPartCount(part.weaponPartID) >= part.weaponPartCount;
         });
}

DateTime WeaponModel::AssembleWeapon(WeaponID weapon, bool skipAssembleTime) {
  const WeaponInfo* info = GetWeaponInfo(weapon);
  const char* refusal = !info || !info->RequireAssembly() ? "Weapon does not require assembly: "
                        : HasWeapon(weapon)               ? "Weapon is already unlocked: "
                        : IsWeaponAssembling(weapon)      ? "Weapon is already assembling: "
                                                          : nullptr;
  if (refusal) {
    Log::Error("{}{}", refusal, ToName(weapon));
    return DateTime();
  }
  const DateTime end = skipAssembleTime ? Now() : Now() + TimeSpan::FromMinutes(info->assembleTime);
  weaponAssemblyTimers[weapon] = end;
  UpdateAssemblyTimers();
  if (++totalAssembleWeaponCount == 2 && GameModel::deviceType == DeviceType::iOS) {
    PanelModel::Open<AlertPanelScript>("NewWeaponsNotificationPanel");
  }
  PlayerModel::instance()->AddGold(-info->unlockCost);
  GameController::instance()->ItemPurchasedDelegate("Weapon." + ToName(weapon), ResourceType::Coin,
                                                    info->unlockCost, 1);
  for (const WeaponPart& part : info->weaponParts)
    ownedWeaponParts[part.weaponPartID] -= part.weaponPartCount;
  return end;
}

DateTime WeaponModel::GetWeaponAssemblyEndTime(WeaponID weapon) const {
  return ValueOr(weaponAssemblyTimers, weapon, DateTime());
}

void WeaponModel::UpdateAssemblyTimers() {
  CancelCalls("UpdateAssemblyTimers");
  const DateTime now = Now();
  DateTime next = DateTime::Largest();
  std::vector<WeaponID> finished;
  for (const auto& [weapon, end] : weaponAssemblyTimers) {
    if ((end - now).TotalSeconds() < 1) {
      finished.push_back(weapon);
    } else {
      next = std::min(next, end);
    }
  }
  for (WeaponID weapon : finished) {
    weaponAssemblyTimers.erase(weapon);
    AssembleWeaponFinished(weapon);
  }
  if (next < DateTime::Largest()) {
    CallLater(CALL(UpdateAssemblyTimers), static_cast<float>((next - now).TotalSeconds()));
  }
}

void WeaponModel::AssembleWeaponFinished(WeaponID weapon) {
  if (HasWeapon(weapon)) return;
  allWeaponLevels[weapon] = WeaponLevel::Unlocked;
  newAssembledWeapons.push_back(weapon);
  UpdateWeaponCount();
  newAssembledWeaponsChangedDelegate();
  Log::Debug("weapon {} doen assemble", ToName(weapon));
  gotNewWeaponDelegate(weapon);
}

int WeaponModel::GetAssemblySpeedUpDiamondCost(WeaponID weapon) const {
  if (!IsWeaponAssembling(weapon)) return 0;
  const auto minutes = static_cast<float>((GetWeaponAssemblyEndTime(weapon) - Now()).TotalMinutes());
  if (minutes <= 1) return 0;  // the logarithm would pay the player
  return RoundToInt(std::log10(minutes) * ServerVarsModel::speedUpCostMultiplier);
}

void WeaponModel::SpeedUpAssembly(WeaponID weapon) {
  if (!IsWeaponAssembling(weapon)) return;
  const int cost = GetAssemblySpeedUpDiamondCost(weapon);
  Ref<PlayerModel> player = PlayerModel::instance();
  if (!player->HaveEnoughDiamond(cost, true, PurchaseType::WeaponAssemblySpeedup, ToName(weapon))) return;
  AudioController::instance()->PlaySound(SoundEnum::soundPurchase, 1);
  player->AddDiamond(-cost);
  GameController::instance()->ItemPurchasedDelegate(
      ToName(PurchaseType::WeaponAssemblySpeedup) + "." + ToName(weapon), ResourceType::Diamond, cost, 1);
  weaponAssemblyTimers[weapon] = Now();
  UpdateAssemblyTimers();
}

void WeaponModel::SetAssembleTimeFromNarrator(WeaponID weapon, float minutes) {
  allWeaponInfo.at(weapon).assembleTime = minutes;
}

bool WeaponModel::WeaponIsNew(WeaponID weapon) const {
  return std::find(newAssembledWeapons.begin(), newAssembledWeapons.end(), weapon) !=
         newAssembledWeapons.end();
}

void WeaponModel::WeaponSelected(WeaponID weapon) {
  if (GameController::instance()->currentGameState != GameState::InGame) return;
  std::erase(newAssembledWeapons, weapon);
  newAssembledWeaponsChangedDelegate();
}

SaveDict WeaponModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("allWeaponLevels", allWeaponLevels);
  saveDict.Set("ownedWeaponParts", ownedWeaponParts);
  saveDict.Set("allWeaponCustomizations", allWeaponCustomizations);
  saveDict.Set("weaponAssemblyTimers", weaponAssemblyTimers);
  saveDict.Set("newAssembledWeapons", newAssembledWeapons);
  saveDict.Set("totalWaponPartsCollected", totalWeaponPartsCollected);
  saveDict.Set("totalAssembleWeaponCount", totalAssembleWeaponCount);
  return saveDict;
}

void WeaponModel::LoadSaveDict(const SaveDict& saveDict) {
  LoadTables();
  allWeaponLevels = saveDict.GetValueOrEmpty<std::map<WeaponID, WeaponLevel>>("allWeaponLevels");
  ownedWeaponParts = saveDict.GetValueOrEmpty<std::map<WeaponPartID, int>>("ownedWeaponParts");
  allWeaponCustomizations =
      saveDict.GetValueOrEmpty<std::map<WeaponID, WeaponCustomizationID>>("allWeaponCustomizations");
  weaponAssemblyTimers = saveDict.GetValueOrEmpty<std::map<WeaponID, DateTime>>("weaponAssemblyTimers");
  for (auto& [weapon, end] : weaponAssemblyTimers) {  // a clock that was ahead makes nobody wait longer
    const WeaponInfo* info = GetWeaponInfo(weapon);
    if (info) end = std::min(end, DateTime::UtcNow() + TimeSpan::FromMinutes(info->assembleTime));
  }
  newAssembledWeapons = saveDict.GetValueOrEmpty<std::vector<WeaponID>>("newAssembledWeapons");
  totalWeaponPartsCollected = saveDict.GetValueOrEmpty<int>("totalWaponPartsCollected");
  totalAssembleWeaponCount = saveDict.GetValueOrEmpty<int>("totalAssembleWeaponCount");
  UpdateWeaponCount();
  InitWeaponPartNeedCount();
  UpdateDropChanceArray();
  UpdateAssemblyTimers();
}
