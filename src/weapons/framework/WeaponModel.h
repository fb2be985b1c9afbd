// The player's weapons: which he owns, how far each has come, and how many there are of a kind.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "weapons/framework/WeaponEnums.h"

class WeaponModel : public Singleton<WeaponModel>, public ISavable {
 public:
  int numUnlockedWeapon = 0;

  WeaponLevel GetWeaponLevel(WeaponID weapon) const;
  int GetWeaponCategoryCount(WeaponCategory category) const;  // of those he owns
  void UpdateWeaponCount();

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;

 private:
  std::map<WeaponID, WeaponCategory> allWeaponInfo;
  std::map<WeaponID, WeaponLevel> allWeaponLevels;  // those without an entry are locked
  std::map<WeaponCategory, int> numUnlockedWeaponByCategory;
};
