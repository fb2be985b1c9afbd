// Rows of the weapon tables: what a weapon costs and takes to assemble, and what its parts are worth.
#pragma once
#include "core/InfoDocs.h"
#include "weapons/framework/WeaponEnums.h"

struct WeaponPart {
  WeaponPartID weaponPartID = WeaponPartID::None;
  int weaponPartCount = 0;

  bool IsNone() const { return weaponPartID == WeaponPartID::None && weaponPartCount == 0; }
};

struct WeaponInfo {
  WeaponID weaponID = WeaponID::None;
  WeaponCategory weaponCategory = WeaponCategory::Gun;
  int unlockCost = 0;  // coins to buy it, or to assemble it
  int upgradeCost = 0;
  float assembleTime = 0;  // minutes
  bool isRatedR = false;
  bool isCustomizable = false;
  std::array<WeaponPart, 3> weaponParts;

  // None when a cell is missing or wrong; the log says which.
  static std::optional<WeaponInfo> Read(const InfoDocRow& row);

  bool RequireAssembly() const { return weaponParts[0].weaponPartCount != 0; }
  std::string GetWeaponName() const;
};

struct WeaponPartInfo {
  WeaponPartID weaponPartID = WeaponPartID::None;
  int costDiamond = 0;
  int sellPrice = 0;
  int totalCount = 0;

  static std::optional<WeaponPartInfo> Read(const InfoDocRow& row);

  int GetWeaponPartDiamondCost() const;
};
