/*
 * Turns table rows into records, cell by cell, and gives none for a row with a failed read. The
 * getters work out the shown name and the diamond price from such a record.
 */
#include "weapons/framework/WeaponInfo.h"

#include "core/LocalizationModel.h"
#include "core/ServerVarsModel.h"

std::optional<WeaponInfo> WeaponInfo::Read(const InfoDocRow& row) {
  WeaponInfo info;
  // The && chain stops at the first failed read, so the fields after it keep their defaults.
  bool isWhole = row.Read("WeaponID", info.weaponID) && row.Read("WeaponCategory", info.weaponCategory) &&
                 row.Read("UnlockCost", info.unlockCost) && row.Read("UpgradeCost", info.upgradeCost) &&
                 row.Read("AssembleTime", info.assembleTime) && row.Read("IsRatedR", info.isRatedR) &&
                 row.Read("IsCustomizable", info.isCustomizable);
  for (size_t slot = 0; slot < info.weaponParts.size(); ++slot) {
    // Slots count from 0 and columns from 1: slot 0 reads WeaponPart1 and WeaponPart1Count.
    const std::string column = "WeaponPart" + std::to_string(slot + 1);
    isWhole = isWhole && row.Read(column, info.weaponParts[slot].weaponPartID) &&
              row.Read(column + "Count", info.weaponParts[slot].weaponPartCount);
    row.NoneBelowZero({&info.weaponParts[slot].weaponPartCount});
  }
  row.NoneBelowZero({&info.unlockCost, &info.upgradeCost});
  return isWhole ? std::optional(info) : std::nullopt;
}

std::string WeaponInfo::GetWeaponName() const {
  return LocalizationModel::instance()->GetLocalizedString(ToName(weaponID) + "_WEAPON");
}

std::optional<WeaponPartInfo> WeaponPartInfo::Read(const InfoDocRow& row) {
  WeaponPartInfo info;
  const bool isWhole = row.Read("WeaponPartID", info.weaponPartID) &&
                       row.Read("BuyDiamonds", info.costDiamond) && row.Read("SellCoins", info.sellPrice) &&
                       row.Read("Count", info.totalCount);
  row.NoneBelowZero({&info.costDiamond, &info.sellPrice});
  return isWhole ? std::optional(info) : std::nullopt;
}

int WeaponPartInfo::GetWeaponPartDiamondCost() const {
  // The price of this one part comes from the server variables, whatever its table row says.
  return weaponPartID == WeaponPartID::DozBadge ? ServerVarsModel::dozBadgeDiamondCost : costDiamond;
}
