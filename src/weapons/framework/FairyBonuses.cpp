/*
 * Holds the one shared set of bonuses and works out the damage factor for a weapon's category; 1
 * means no change.
 */
#include "weapons/framework/FairyBonuses.h"

#include "weapons/framework/WeaponModel.h"

FairyBonuses FairyBonuses::active;

float FairyBonuses::GetFairyBonusMagnitudeByCategory(WeaponID currentWeapon) const {
  if (increseDamageCategoryBonus == 1) return 1;
  const WeaponInfo* weapon = WeaponModel::instance()->GetWeaponInfo(currentWeapon);
  return weapon && weapon->weaponCategory == bonusCategory ? increseDamageCategoryBonus : 1;
}
