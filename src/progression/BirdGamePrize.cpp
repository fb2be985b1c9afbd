/*
 * Fills a prize from its type, weighs it for the draw, names it and pays it. SetupPrize has to run
 * first, since the other methods read the type, count, worth or weapon part it stores. Currency
 * amounts vary at random around server values, while a weapon part comes singly at its own price.
 */
#include "progression/BirdGamePrize.h"

#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "ui/framework/Labels.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {
// About as many as the base says, in whole steps. A prize takes nothing away, however wide the range.
int DrawCount(int base, int step) {
  const float factor = Random::Range(1 - ServerVarsModel::randomRange, 1 + ServerVarsModel::randomRange);
  // The base is divided in whole numbers first, then the product is cut again. With base 55, step
  // 10 and factor 1.3 that is 5, then 6.5 cut to 6, so 60. A base smaller than the step gives 0.
  return CutToInt(std::max(0.0f, factor) * static_cast<float>(base / step)) * step;
}

int RoundUp(float value) {
  return static_cast<int>(std::ceil(value));
}
}  // namespace

void BirdGamePrize::SetupPrize(BirdPrizeType type) {
  using Vars = ServerVarsModel;
  const Ref<WeaponWorkshop> workshop = WeaponWorkshop::instance();
  birdPrizeType = type;
  switch (type) {
    case BirdPrizeType::Heart1:
    case BirdPrizeType::Heart2:
      prizeCount = DrawCount(type == BirdPrizeType::Heart1 ? Vars::prizeHeart1 : Vars::prizeHeart2, 1);
      diamondCost = RoundUp(Vars::birdGameHeartCost * static_cast<float>(prizeCount));
      return;
    case BirdPrizeType::Coin1:
    case BirdPrizeType::Coin2:
      prizeCount = DrawCount(type == BirdPrizeType::Coin1 ? Vars::prizeCoin1 : Vars::prizeCoin2, 10);
      // The ratio is coins per diamond: 50 coins at a ratio of 20 make 2.5, rounded up to a worth
      // of 3.
      diamondCost = RoundUp(static_cast<float>(prizeCount) / Vars::birdGameCoinDiamondRatio);
      return;
    case BirdPrizeType::Diamond1:
    case BirdPrizeType::Diamond2:
      prizeCount = DrawCount(type == BirdPrizeType::Diamond1 ? Vars::prizeDiamond1 : Vars::prizeDiamond2, 5);
      diamondCost = prizeCount;
      return;
    case BirdPrizeType::CommonPart:
      weaponPartID = workshop->GetRandomCommonPart();
      break;
    case BirdPrizeType::MapPart:
      weaponPartID = workshop->GetCrownRewardRandomMapPart();
      break;
    case BirdPrizeType::DozBadge:
      weaponPartID = WeaponPartID::DozBadge;
      break;
    case BirdPrizeType::None:
      return;
  }
  // Just the weapon part types get here; the currencies and None have returned above. A new
  // currency type must return too, or its count becomes 1.
  prizeCount = 1;
  diamondCost = type == BirdPrizeType::DozBadge ? Vars::birdGameDozBadgeDiamondCost
                                                : workshop->GetWeaponPartBuyPrice(weaponPartID);
}

// Beginners find more weapon parts.
int BirdGamePrize::GetDiamondWeight() const {
  const bool isEarly = PlayerModel::instance()->birdGamePlayCount <= ServerVarsModel::birdGameEarlyGameCount;
  const bool isEasier = isEarly && weaponPartID != WeaponPartID::None;
  const float factor = isEasier ? ServerVarsModel::birdGameEarlyGameMultiplier : 1;
  // A lower weight means a more frequent prize. With a multiplier of 0.5, an early part worth 40
  // weighs 20 and comes twice as often as it would at 40. The floor of 1 covers a worth of 0,
  // which a currency count drawn as 0 leads to.
  return std::max(1, CutToInt(static_cast<float>(diamondCost) * factor));
}

void BirdGamePrize::RewardPrize() {
  // The flag is set before anything is paid, so a second call on the same prize logs an error and
  // adds nothing.
  if (std::exchange(rewarded, true)) {
    Log::Error("Attempt to reward prize twice!");
    return;
  }
  const Ref<PlayerModel> player = PlayerModel::instance();
  switch (birdPrizeType) {
    case BirdPrizeType::Heart1:
    case BirdPrizeType::Heart2:
      player->AddHeart(prizeCount);
      break;
    case BirdPrizeType::Coin1:
    case BirdPrizeType::Coin2:
      player->AddGold(prizeCount);
      break;
    case BirdPrizeType::Diamond1:
    case BirdPrizeType::Diamond2:
      player->AddDiamond(prizeCount);
      break;
    case BirdPrizeType::CommonPart:
    case BirdPrizeType::MapPart:
    case BirdPrizeType::DozBadge:
      WeaponWorkshop::instance()->UpdateWeaponPartCountByOffset(weaponPartID, prizeCount);
      break;
    case BirdPrizeType::None:
      break;
  }
}

std::string BirdGamePrize::PrizeName() const {
  switch (birdPrizeType) {
    case BirdPrizeType::Heart1:
    case BirdPrizeType::Heart2:
      return Localized("HEART");
    case BirdPrizeType::Coin1:
    case BirdPrizeType::Coin2:
      return Localized("GOLD");
    case BirdPrizeType::Diamond1:
    case BirdPrizeType::Diamond2:
      return Localized("DIAMOND");
    default:
      // The key is built from the enumerator's name, so renaming a weapon part also changes the
      // text it looks up.
      return Localized("WeaponPart" + ToName(weaponPartID));
  }
}
