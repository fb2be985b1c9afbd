// One of the nine prizes of a bird game. What it is worth decides how seldom it is drawn.
#pragma once
#include <string>

#include "platform/objects/Enum.h"
#include "weapons/framework/WeaponEnums.h"

ENUM(BirdPrizeType, None, Heart1, Coin1, Diamond1, Heart2, Coin2, Diamond2, CommonPart, MapPart, DozBadge)

struct BirdGamePrize {
  BirdPrizeType birdPrizeType = BirdPrizeType::None;
  int prizeCount = 0;
  int diamondCost = 0;  // its worth
  WeaponPartID weaponPartID = WeaponPartID::None;
  bool rewarded = false;

  void SetupPrize(BirdPrizeType type);
  int GetDiamondWeight() const;  // it comes half as often as one with half of this
  void RewardPrize();
  std::string PrizeName() const;
};
