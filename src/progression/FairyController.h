// The fairy's bonuses, as the rest of the game reads them. They are neutral while no bonus runs.
#pragma once

class FairyController {
 public:
  static inline float increseDamageBonus = 1;
  static inline float decreaseCooldownBonus = 1;
  static inline float decreaseReviveTimeBonus = 1;
  static inline float coinBossHitBonus = 0;
};
