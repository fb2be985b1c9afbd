// One of the fairy's gifts.
#pragma once
#include "platform/objects/Enum.h"

ENUM(FairyBonusID, Coins, Diamonds, Hearts, IncreaseDamage, DecreaseCooldown, IncreaseDamageCategory,
     DecreaseReviveTime, DiamondsPlus, CoinBossHit, PirateShip)

struct FairyBonusInfo {
  FairyBonusID fairyBonusID = FairyBonusID::Coins;
  int duration = 0;  // seconds; 0 for what is given at once
  float magnitude = 0;
  float chance = 0;
  bool movie = false;  // for watching a video
};
