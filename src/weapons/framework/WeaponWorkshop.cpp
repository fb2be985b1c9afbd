/*
 * Keeps the player's stock of weapon parts, draws which part drops, and turns parts and gold into
 * weapons after a wait. The table of parts and the weapons still to be built give a need count for
 * each part; needs and prices become running thresholds, against which one random number picks a
 * drop. Assemblies are stored as end times, not as remaining time. UpdateAssemblyTimers compares
 * them with the clock, hands over what is done and schedules itself for the next end, so whatever
 * changes an end time has to call it afterwards.
 */
#include "weapons/framework/WeaponWorkshop.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "progression/ProgressionEnums.h"
#include "server/SecurityModel.h"
#include "stages/framework/MapModel.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponModel.h"

REGISTER_COMPONENT(WeaponWorkshop);

void WeaponWorkshop::OnCreate() {
  Singleton::OnCreate();
  LoadTable();
}

// Not while loading: the clock may be corrected later.
void WeaponWorkshop::OnFirstFrame() {
  SecurityModel::instance()->TimeSyncedDelegate.Subscribe(this, &WeaponWorkshop::UpdateAssemblyTimers);
  UpdateAssemblyTimers();
}

// Delayed calls stand still while the app is paused; assemblies do not.
void WeaponWorkshop::OnAppPaused(bool paused) {
  if (!paused) UpdateAssemblyTimers();
}

void WeaponWorkshop::LoadTable() {
  // Both OnCreate and Load come here, in whichever order; the first call that fills the table does
  // the work.
  if (!allWeaponPartInfo.empty()) return;
  if (auto table = InfoDocs::GetInfoDoc("WeaponPartInfo")) {
    for (const InfoDocRow& row : *table) {
      auto info = WeaponPartInfo::Read(row);
      // emplace keeps the row that came first; a later one for the same part is only logged.
      if (info && !allWeaponPartInfo.emplace(info->weaponPartID, *info).second) {
        Log::Error("WeaponPartInfo has a second row for {}", ToName(info->weaponPartID));
      }
    }
  }
  // Needs first, since the thresholds are computed from them.
  InitWeaponPartNeedCount();
  UpdateDropChanceArray();
}

int WeaponWorkshop::GetWeaponPartCount(WeaponPartID part) const {
  const auto found = ownedWeaponParts.find(part);
  return found == ownedWeaponParts.end() ? 0 : found->second;
}

void WeaponWorkshop::UpdateWeaponPartCountByOffset(WeaponPartID part, int offset) {
  // A part not owned before starts at 0 here, and listeners get the new total along with the
  // change.
  const int count = ownedWeaponParts[part] += offset;
  weaponPartCountChangedDelegate(part, count, offset);
  if (offset > 0) {
    totalWeaponPartsCollected += offset;
    IncrementWeaponPartNeedCount(part, -offset);
  }
  // A burst of changes costs one computation.
  RestartRoutine("UpdateDropChanceArraySoonAction", UpdateDropChanceArraySoonAction());
}

int WeaponWorkshop::GetWeaponPartBuyPrice(WeaponPartID part) const {
  return allWeaponPartInfo.at(part).GetWeaponPartDiamondCost();
}
int WeaponWorkshop::GetWeaponPartSellPrice(WeaponPartID part) const {
  return allWeaponPartInfo.at(part).sellPrice;
}

void WeaponWorkshop::BuyWeaponPart(WeaponPartID part) {
  const int price = GetWeaponPartBuyPrice(part);
  if (!PlayerModel::instance()->HaveEnoughDiamond(price, true, PurchaseType::WeaponPart, ToName(part)))
    return;
  UpdateWeaponPartCountByOffset(part, 1);
  PlayerModel::instance()->AddDiamond(-price);
  GameController::instance()->ItemPurchasedDelegate(ToName(PurchaseType::WeaponPart) + "." + ToName(part),
                                                    ResourceType::Diamond, price, 1);
}

void WeaponWorkshop::SellWeaponPart(WeaponPartID part) {
  UpdateWeaponPartCountByOffset(part, -1);
  PlayerModel::instance()->AddGold(GetWeaponPartSellPrice(part));
}

// A straight line over the level that never falls below the minimum. With a base of 0.5, a slope
// of -0.01 and a minimum of 0.2, level 20 would get 0.3 and level 40 the minimum.
float WeaponWorkshop::GetWeaponPartDropChance() {
  const int level = PlayerModel::instance()->level;
  if (level < VNConst::LEVEL_UNLOCK_WORKSHOP) return 0;
  return std::max(ServerVarsModel::weaponPartDropChanceBase +
                      ServerVarsModel::weaponPartDropChanceLevelSlope * static_cast<float>(level),
                  ServerVarsModel::weaponPartDropChanceMin);
}

WeaponPartID WeaponWorkshop::GetRandomDroppedWeaponPart(int partFromMapID) const {
  // One draw serves both tests, so each chance is a share of the whole. With 0.02 for the badge
  // and 0.1 for maps, a draw of 0.05 gives a map part and 0.12 or more a common one. A negative
  // partFromMapID leaves the choice of map to chance.
  const float drawn = Random::Range(0.0f, 1.0f);
  if (drawn < ServerVarsModel::dozBadgeChance) return WeaponPartID::DozBadge;
  if (drawn < ServerVarsModel::dozBadgeChance + ServerVarsModel::mapPartChance) {
    return partFromMapID >= 0 ? static_cast<WeaponPartID>(partFromMapID) : GetCrownRewardRandomMapPart();
  }
  return GetRandomCommonPart();
}

WeaponPartID WeaponWorkshop::GetCrownRewardRandomMapPart() {
  const int unlockedMaps = std::min(MapModel::instance()->UnlockedMapsCount(), 10);
  const int first = ToInt(WeaponPartID::Map1);
  // The upper bound is exclusive: three unlocked maps give Map1 or one of the two values after it.
  // This needs the map parts to have consecutive enum values.
  return static_cast<WeaponPartID>(Random::Range(first, first + unlockedMaps));
}

WeaponPartID WeaponWorkshop::GetRandomCommonPart() const {
  const float drawn = Random::Range(0.0f, 1.0f);
  // The array holds running sums indexed by part, so the first threshold above the draw wins. A
  // part without weight repeats the threshold before it and can't be drawn. If no threshold is
  // above the draw, as when the array is all zeros, Gold is the answer.
  for (size_t part = 1; part < dropChanceArray.size(); ++part) {
    if (drawn < dropChanceArray[part]) return static_cast<WeaponPartID>(part);
  }
  return WeaponPartID::Gold;
}

void WeaponWorkshop::InitWeaponPartNeedCount() {
  weaponPartNeedCount.clear();
  for (const auto& [part, info] : allWeaponPartInfo) {
    // Parts that no weapon lacks get an entry too, because UpdateDropChanceArray goes over this
    // map and would otherwise leave them out.
    if (part != WeaponPartID::None) weaponPartNeedCount[part] = 0;
  }
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  for (const auto& [weapon, info] : weapons->GetAllWeaponInfo()) {
    // A weapon being assembled has already taken its parts out of the stock, so it needs no more.
    if (!info.RequireAssembly() || weapons->HasWeapon(weapon) || IsWeaponAssembling(weapon)) continue;
    for (const WeaponPart& part : info.weaponParts)
      IncrementWeaponPartNeedCount(part.weaponPartID, part.weaponPartCount);
  }
  // Stock comes off only after all needs are added, because the count stops at 0. Needs of 3 and 2
  // with 4 owned leave 1; subtracting first would leave 5.
  for (const auto& [part, count] : ownedWeaponParts) IncrementWeaponPartNeedCount(part, -count);
}

void WeaponWorkshop::IncrementWeaponPartNeedCount(WeaponPartID part, int offset) {
  if (part == WeaponPartID::None) return;
  int& need = weaponPartNeedCount[part];
  need = std::max(0, need + offset);
}

void WeaponWorkshop::UpdateDropChanceArray() {
  dropChanceArray.fill(0);
  auto weigh = [this](auto isDrawn, auto weightOf) {
    float sum = 0;
    for (const auto& [part, need] : weaponPartNeedCount) {
      // The price lookup throws for a part outside the table, and a stock entry can bring such a
      // part into the need map.
      if (!isDrawn(part) || !allWeaponPartInfo.contains(part)) continue;
      const float weight = weightOf(need) / static_cast<float>(std::max(1, GetWeaponPartBuyPrice(part)));
      dropChanceArray[static_cast<size_t>(part)] = weight;
      sum += weight;
    }
    return sum;
  };
  // Weight is need divided by price, with a need of 0 counting as 1. A part needed 4 times at
  // price 2 weighs 2, one not needed at price 1 weighs 1; the thresholds become 0.67 and 1.
  float sum = weigh([](WeaponPartID part) { return IsCommonWeaponPart(part); },
                    [](int need) { return static_cast<float>(std::max(need, 1)); });
  // A sum of 0 means that no common part was weighed and the array is still zero, so every part of
  // the table joins in, weighted by price alone.
  if (sum <= 0) sum = weigh([](WeaponPartID) { return true; }, [](int) { return 1.0f; });
  if (sum <= 0) return;
  float passed = 0;
  for (float& chance : dropChanceArray) {
    passed += chance / sum;
    chance = passed;
  }
}

Routine WeaponWorkshop::UpdateDropChanceArraySoonAction() {
  // Until the wait is over, draws still use the old thresholds.
  co_await Seconds(1);
  UpdateDropChanceArray();
}

bool WeaponWorkshop::CanAssemble(WeaponID weapon) const {
  const WeaponInfo* info = WeaponModel::instance()->GetWeaponInfo(weapon);
  return info && PlayerModel::instance()->HaveEnoughGold(info->unlockCost) &&
         std::all_of(info->weaponParts.begin(), info->weaponParts.end(), [this](const WeaponPart& part) {
           return GetWeaponPartCount(part.weaponPartID) >= part.weaponPartCount;
         });
}

// Gives the end time, or a default DateTime when refused. Neither gold nor parts are checked here,
// so CanAssemble has to be asked first.
DateTime WeaponWorkshop::AssembleWeapon(WeaponID weapon, bool skipAssembleTime) {
  const WeaponInfo* info = WeaponModel::instance()->GetWeaponInfo(weapon);
  const char* refusal = !info || !info->RequireAssembly()            ? "Weapon does not require assembly: "
                        : WeaponModel::instance()->HasWeapon(weapon) ? "Weapon is already unlocked: "
                        : IsWeaponAssembling(weapon)                 ? "Weapon is already assembling: "
                                                                     : nullptr;
  if (refusal) {
    Log::Error("{}{}", refusal, ToName(weapon));
    return DateTime();
  }
  const DateTime end =
      skipAssembleTime ? DateTime::UtcNow() : DateTime::UtcNow() + TimeSpan::FromMinutes(info->assembleTime);
  // The entry must be there before the update, which schedules its end. With skipAssembleTime the
  // end is already reached, so the weapon is handed over within that call and its entry is gone
  // again.
  weaponAssemblyTimers[weapon] = end;
  UpdateAssemblyTimers();
  // The counter is saved with the game, so this matches the second assembly overall, not the
  // second of a session.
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

DateTime WeaponWorkshop::GetWeaponAssemblyEndTime(WeaponID weapon) const {
  const auto found = weaponAssemblyTimers.find(weapon);
  return found == weaponAssemblyTimers.end() ? DateTime() : found->second;
}

void WeaponWorkshop::UpdateAssemblyTimers() {
  // Several events lead here; dropping the pending call keeps just one scheduled.
  CancelCalls("UpdateAssemblyTimers");
  const DateTime now = DateTime::UtcNow();
  const bool mayCutShort = SecurityModel::instance()->isTimeSynced;
  DateTime next = DateTime::Largest();
  // Collected first, since erasing inside the loop would invalidate its iterator.
  std::vector<WeaponID> finished;
  for (auto& [weapon, end] : weaponAssemblyTimers) {
    // A clock that was ahead makes nobody wait longer.
    const WeaponInfo* info = WeaponModel::instance()->GetWeaponInfo(weapon);
    // Only ever moves an end closer: with 30 minutes of assembly time, an end 3 hours away becomes
    // 30 minutes from now, and one 10 minutes away stays.
    if (info && mayCutShort) end = std::min(end, now + TimeSpan::FromMinutes(info->assembleTime));
    // Less than a second left counts as done, so a call that fires slightly early needn't schedule
    // a tiny remainder.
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

void WeaponWorkshop::AssembleWeaponFinished(WeaponID weapon) {
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  // A weapon the player already has is neither announced nor handed over again.
  if (weapons->HasWeapon(weapon)) return;
  newAssembledWeapons.push_back(weapon);
  newAssembledWeaponsChangedDelegate();
  Log::Debug("weapon {} doen assemble", ToName(weapon));
  weapons->TakeAssembledWeapon(weapon);
}

int WeaponWorkshop::GetAssemblySpeedUpDiamondCost(WeaponID weapon) const {
  if (!IsWeaponAssembling(weapon)) return 0;
  const auto minutes =
      static_cast<float>((GetWeaponAssemblyEndTime(weapon) - DateTime::UtcNow()).TotalMinutes());
  if (minutes <= 1) return 0;  // the logarithm would pay the player
  // The price grows by one multiplier for each tenfold of time: 100 minutes left cost two
  // multipliers, 1000 minutes three.
  return RoundToInt(std::log10(minutes) * ServerVarsModel::speedUpCostMultiplier);
}

void WeaponWorkshop::SpeedUpAssembly(WeaponID weapon) {
  if (!IsWeaponAssembling(weapon)) return;
  // Read once, because it falls as time passes: the amount checked must be the amount charged.
  const int cost = GetAssemblySpeedUpDiamondCost(weapon);
  Ref<PlayerModel> player = PlayerModel::instance();
  if (!player->HaveEnoughDiamond(cost, true, PurchaseType::WeaponAssemblySpeedup, ToName(weapon))) return;
  AudioController::instance()->PlaySound(SoundEnum::soundPurchase, 1);
  player->AddDiamond(-cost);
  GameController::instance()->ItemPurchasedDelegate(
      ToName(PurchaseType::WeaponAssemblySpeedup) + "." + ToName(weapon), ResourceType::Diamond, cost, 1);
  // Ending it now lets UpdateAssemblyTimers finish it like any other, at once.
  weaponAssemblyTimers[weapon] = DateTime::UtcNow();
  UpdateAssemblyTimers();
}

bool WeaponWorkshop::WeaponIsNew(WeaponID weapon) const {
  return std::find(newAssembledWeapons.begin(), newAssembledWeapons.end(), weapon) !=
         newAssembledWeapons.end();
}

void WeaponWorkshop::WeaponSelected(WeaponID weapon) {
  if (GameController::instance()->currentGameState != GameState::InGame) return;
  std::erase(newAssembledWeapons, weapon);
  newAssembledWeaponsChangedDelegate();
}

void WeaponWorkshop::AddTo(SaveDict& weaponModel) const {
  // Parts still owed are drawn into a copy, so the save contains them while the running stock
  // stays unchanged.
  auto parts = ownedWeaponParts;
  for (int i = GameController::instance()->WhatIsOwed().weaponParts; i > 0; --i) {
    ++parts[GetRandomDroppedWeaponPart(-1)];
  }
  weaponModel.Set("ownedWeaponParts", parts);
  weaponModel.Set("weaponAssemblyTimers", weaponAssemblyTimers);
  weaponModel.Set("newAssembledWeapons", newAssembledWeapons);
  // Load reads this exact spelling; changing it would lose the count in existing saves.
  weaponModel.Set("totalWaponPartsCollected", totalWeaponPartsCollected);
  weaponModel.Set("totalAssembleWeaponCount", totalAssembleWeaponCount);
}

void WeaponWorkshop::Load(const SaveDict& weaponModel) {
  LoadTable();
  ownedWeaponParts = weaponModel.GetValueOrEmpty<std::map<WeaponPartID, int>>("ownedWeaponParts");
  weaponAssemblyTimers = weaponModel.GetValueOrEmpty<std::map<WeaponID, DateTime>>("weaponAssemblyTimers");
  newAssembledWeapons = weaponModel.GetValueOrEmpty<std::vector<WeaponID>>("newAssembledWeapons");
  totalWeaponPartsCollected = weaponModel.GetValueOrEmpty<int>("totalWaponPartsCollected");
  totalAssembleWeaponCount = weaponModel.GetValueOrEmpty<int>("totalAssembleWeaponCount");
  // Needs and thresholds aren't saved. They are rebuilt once stock and timers are in place, and
  // WeaponModel must already know which weapons are owned.
  InitWeaponPartNeedCount();
  UpdateDropChanceArray();
}
