// Which weapons the player owns and how good they are, their parts, and the weapons being assembled.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "weapons/framework/WeaponInfo.h"

class WeaponModel : public Singleton<WeaponModel>, public ISavable {
 public:
  Event<WeaponID, WeaponCustomizationID> weaponCustomizationChangedDelegate;
  Event<WeaponID> gotNewWeaponDelegate;
  Event<> newAssembledWeaponsChangedDelegate;
  Event<WeaponPartID, int, int> weaponPartCountChangedDelegate;  // part, new count, change

  int numWeapon = 0;
  int numUnlockedWeapon = 0;
  std::map<WeaponCategory, std::vector<WeaponID>> orderedWeaponListByCategory;  // in the table's order
  std::map<WeaponID, DateTime> weaponAssemblyTimers;  // when each assembly ends, UTC
  std::vector<WeaponID> newAssembledWeapons;          // and not selected since
  int totalWeaponPartsCollected = 0;
  int totalAssembleWeaponCount = 0;

  const WeaponInfo* GetWeaponInfo(WeaponID weapon);
  WeaponLevel GetWeaponLevel(WeaponID weapon) const;
  bool HasWeapon(WeaponID weapon) const { return GetWeaponLevel(weapon) != WeaponLevel::Locked; }
  WeaponCustomizationID GetCustomization(WeaponID weapon) const;
  bool IsCustomizable(WeaponID weapon);
  int GetWeaponCategoryCount(WeaponCategory category) const;
  int GetUpgradedCount() const;

  // False for whoever lacks the gold. The panel that sells him the rest hands over by the other two.
  bool BuyWeapon(WeaponID weapon);
  bool UpgradeWeapon(WeaponID weapon);
  void BoughtThoughPanel(WeaponID weapon);
  void UpgradeThoughPanel(WeaponID weapon);
  void UnlockWeapon(WeaponID weapon);
  bool RewardWeapon(WeaponID weapon);
  void SetCustomization(WeaponID weapon, WeaponCustomizationID customization);
  void UpdateWeaponCount();
  void DO_NOT_USE_BuyAllWeapon(bool unlock);  // for test builds: all weapons at once, or none

  // Parts.
  int GetWeaponPartCount(WeaponPartID part) const;
  void UpdateWeaponPartCountByOffset(WeaponPartID part, int offset);
  int GetWeaponPartBuyPrice(WeaponPartID part) const;
  int GetWeaponPartSellPrice(WeaponPartID part) const;
  void BuyWeaponPart(WeaponPartID part);
  void SellWeaponPart(WeaponPartID part);
  static bool IsCommonWeaponPart(WeaponPartID part) { return part > WeaponPartID::DozBadge; }
  float GetWeaponPartDropChance() const;
  WeaponPartID GetRandomDroppedWeaponPart(int partFromMapID);
  WeaponPartID GetCrownRewardRandomMapPart();
  WeaponPartID GetRandomCommonPart() const;

  // Assembly.
  bool CanAssemble(WeaponID weapon);                                // enough gold and parts
  DateTime AssembleWeapon(WeaponID weapon, bool skipAssembleTime);  // when it ends; "never" for a refusal
  DateTime GetWeaponAssemblyEndTime(WeaponID weapon) const;
  bool IsWeaponAssembling(WeaponID weapon) const { return weaponAssemblyTimers.contains(weapon); }
  void UpdateAssemblyTimers();
  int GetAssemblySpeedUpDiamondCost(WeaponID weapon) const;
  void SpeedUpAssembly(WeaponID weapon);
  void SetAssembleTimeFromNarrator(WeaponID weapon, float minutes);  // the lesson's weapon is soon ready
  bool WeaponIsNew(WeaponID weapon) const;
  void WeaponSelected(WeaponID weapon);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;
  void OnAppPaused(bool paused) override;

 private:
  void LoadTables();
  void AssembleWeaponFinished(WeaponID weapon);
  void GiveWeapon(WeaponID weapon, WeaponLevel level);
  void InitWeaponPartNeedCount();
  void IncrementWeaponPartNeedCount(WeaponPartID part, int offset);
  void UpdateDropChanceArray();
  Routine UpdateDropChanceArraySoonAction();

  bool initialized = false;
  std::map<WeaponID, WeaponInfo> allWeaponInfo;
  std::map<WeaponPartID, WeaponPartInfo> allWeaponPartInfo;
  std::map<WeaponID, WeaponLevel> allWeaponLevels;
  std::map<WeaponID, WeaponCustomizationID> allWeaponCustomizations;
  std::map<WeaponPartID, int> ownedWeaponParts;
  std::map<WeaponCategory, int> numUnlockedWeaponByCategory;
  std::map<WeaponPartID, int> weaponPartNeedCount;  // for all weapons still to be assembled
  std::array<float, 26> dropChanceArray{};          // by part: the chance that the drawn one comes no later
};
