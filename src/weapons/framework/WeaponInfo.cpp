#include "weapons/framework/WeaponInfo.h"

#include "core/LocalizationModel.h"
#include "core/ServerVarsModel.h"

namespace {
// Reads cells in order; the first that fails names its column and the row, and ends the reading.
class CellReader {
 public:
  explicit CellReader(const InfoDocRow& row) : row(row) {}

  template <class T>
  CellReader& Read(const std::string& column, T& cell) {
    if (!failed && !row.TryGetCell(column, cell, true)) {
      failed = true;
      Log::Error("{} parsing failed at {}", column, name);
    }
    return *this;
  }
  template <class T>
  CellReader& ReadKey(const std::string& column, T& cell) {
    row.TryGetCell(column, name, false);
    return Read(column, cell);
  }
  bool Succeeded() const { return !failed; }

 private:
  const InfoDocRow& row;
  std::string name;
  bool failed = false;
};
}  // namespace

std::optional<WeaponInfo> WeaponInfo::Read(const InfoDocRow& row) {
  WeaponInfo info;
  CellReader cells(row);
  cells.ReadKey("WeaponID", info.weaponID)
      .Read("WeaponCategory", info.weaponCategory)
      .Read("UnlockCost", info.unlockCost)
      .Read("UpgradeCost", info.upgradeCost)
      .Read("AssembleTime", info.assembleTime)
      .Read("IsRatedR", info.isRatedR)
      .Read("IsCustomizable", info.isCustomizable);
  for (size_t slot = 0; slot < info.weaponParts.size(); ++slot) {
    const std::string column = "WeaponPart" + std::to_string(slot + 1);
    cells.Read(column, info.weaponParts[slot].weaponPartID)
        .Read(column + "Count", info.weaponParts[slot].weaponPartCount);
  }
  return cells.Succeeded() ? std::optional(info) : std::nullopt;
}

std::string WeaponInfo::GetWeaponName() const {
  return LocalizationModel::instance()->GetLocalizedString(ToName(weaponID) + "_WEAPON");
}

std::optional<WeaponPartInfo> WeaponPartInfo::Read(const InfoDocRow& row) {
  WeaponPartInfo info;
  CellReader cells(row);
  cells.ReadKey("WeaponPartID", info.weaponPartID)
      .Read("BuyDiamonds", info.costDiamond)
      .Read("SellCoins", info.sellPrice)
      .Read("Count", info.totalCount);
  return cells.Succeeded() ? std::optional(info) : std::nullopt;
}

int WeaponPartInfo::GetWeaponPartDiamondCost() const {
  return weaponPartID == WeaponPartID::DozBadge ? ServerVarsModel::dozBadgeDiamondCost : costDiamond;
}
