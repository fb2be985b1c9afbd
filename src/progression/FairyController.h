// The fairy's bonuses, as the rest of the game reads them. They are neutral while no bonus runs.
#pragma once
#include "weapons/framework/WeaponEnums.h"

class FairyController {
 public:
  static inline float increseDamageBonus = 1;
  static inline float decreaseCooldownBonus = 1;
  static inline float decreaseReviveTimeBonus = 1;
  static inline float coinBossHitBonus = 0;
  // More than 1 for weapons of the category that she favours; she has no such bonus to give yet.
  static float GetFairyBonusMagnitudeByCategory(WeaponID) { return 1; }
};
