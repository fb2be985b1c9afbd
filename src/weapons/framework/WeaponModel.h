// Which weapons there are, which of them the player owns and how good they are.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "weapons/framework/WeaponInfo.h"

class WeaponModel : public Singleton<WeaponModel>, public ISavable {
 public:
  Event<WeaponID, WeaponCustomizationID> weaponCustomizationChangedDelegate;
  Event<WeaponID> gotNewWeaponDelegate;

  int numWeapon = 0;
  int numUnlockedWeapon = 0;
  std::map<WeaponCategory, std::vector<WeaponID>> orderedWeaponListByCategory;  // in the table's order

  const WeaponInfo* GetWeaponInfo(WeaponID weapon);
  const std::map<WeaponID, WeaponInfo>& GetAllWeaponInfo();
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
  void TakeAssembledWeapon(WeaponID weapon);
  void SetCustomization(WeaponID weapon, WeaponCustomizationID customization);
  void SetAssembleTimeFromNarrator(WeaponID weapon, float minutes);  // the lesson's weapon is soon ready
  void UpdateWeaponCount();
  void DO_NOT_USE_BuyAllWeapon(bool unlock);  // for test builds: all weapons at once, or none

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;

 private:
  void LoadTables();
  void GiveWeapon(WeaponID weapon, WeaponLevel level);

  bool initialized = false;
  std::map<WeaponID, WeaponInfo> allWeaponInfo;
  std::map<WeaponID, WeaponLevel> allWeaponLevels;
  std::map<WeaponID, WeaponCustomizationID> allWeaponCustomizations;
  std::map<WeaponCategory, int> numUnlockedWeaponByCategory;
};
