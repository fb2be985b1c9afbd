// What the fairy's gifts change in the fight for a while. Everybody reads it, and she alone writes it.
#pragma once
#include "weapons/framework/WeaponEnums.h"

struct FairyBonuses {
  float increseDamageBonus = 1;
  float decreaseCooldownBonus = 1;  // how many times as fast
  float increseDamageCategoryBonus = 1;
  WeaponCategory bonusCategory = WeaponCategory::Animal;  // that the last one is for
  float decreaseReviveTimeBonus = 1;
  float coinBossHitBonus = 0;

  static const FairyBonuses& Active() { return active; }
  float GetFairyBonusMagnitudeByCategory(WeaponID currentWeapon) const;  // of the damage

 private:
  friend class FairyController;
  static FairyBonuses active;
};
