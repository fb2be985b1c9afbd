// The weapon parts that the player owns, trades and finds, and the weapons being assembled from them.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "platform/time/DateTime.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponInfo.h"

class WeaponWorkshop : public Singleton<WeaponWorkshop> {
 public:
  Event<> newAssembledWeaponsChangedDelegate;
  Event<WeaponPartID, int, int> weaponPartCountChangedDelegate;  // part, new count, change

  std::map<WeaponID, DateTime> weaponAssemblyTimers;  // when each assembly ends, UTC
  std::vector<WeaponID> newAssembledWeapons;          // and not selected since
  int totalWeaponPartsCollected = 0;
  int totalAssembleWeaponCount = 0;

  // Parts.
  int GetWeaponPartCount(WeaponPartID part) const;
  void UpdateWeaponPartCountByOffset(WeaponPartID part, int offset);
  int GetWeaponPartBuyPrice(WeaponPartID part) const;
  int GetWeaponPartSellPrice(WeaponPartID part) const;
  void BuyWeaponPart(WeaponPartID part);
  void SellWeaponPart(WeaponPartID part);

  // Draws.
  static bool IsCommonWeaponPart(WeaponPartID part) { return part > WeaponPartID::DozBadge; }
  static float GetWeaponPartDropChance();
  WeaponPartID GetRandomDroppedWeaponPart(int partFromMapID) const;
  static WeaponPartID GetCrownRewardRandomMapPart();
  WeaponPartID GetRandomCommonPart() const;

  // Assembly.
  bool CanAssemble(WeaponID weapon) const;                          // enough gold and parts
  DateTime AssembleWeapon(WeaponID weapon, bool skipAssembleTime);  // when it ends; "never" for a refusal
  DateTime GetWeaponAssemblyEndTime(WeaponID weapon) const;
  bool IsWeaponAssembling(WeaponID weapon) const { return weaponAssemblyTimers.contains(weapon); }
  void UpdateAssemblyTimers();
  int GetAssemblySpeedUpDiamondCost(WeaponID weapon) const;
  void SpeedUpAssembly(WeaponID weapon);
  bool WeaponIsNew(WeaponID weapon) const;
  void WeaponSelected(WeaponID weapon);

  // Its data stands among that of the weapons, whose levels have to be known before.
  void AddTo(SaveDict& weaponModel) const;
  void Load(const SaveDict& weaponModel);
  void OnCreate() override;
  void OnFirstFrame() override;
  void OnAppPaused(bool paused) override;

 private:
  void LoadTable();
  void AssembleWeaponFinished(WeaponID weapon);
  void InitWeaponPartNeedCount();
  void IncrementWeaponPartNeedCount(WeaponPartID part, int offset);
  void UpdateDropChanceArray();
  Routine UpdateDropChanceArraySoonAction();

  std::map<WeaponPartID, WeaponPartInfo> allWeaponPartInfo;
  std::map<WeaponPartID, int> ownedWeaponParts;
  std::map<WeaponPartID, int> weaponPartNeedCount;  // for all weapons still to be assembled
  // By part: the chance that the drawn one comes no later.
  std::array<float, ToInt(WeaponPartID::Map10) + 1> dropChanceArray{};
};
