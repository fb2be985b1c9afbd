/*
 * Turns a crown boss reward into an icon and a line of text, and the time until his return into a
 * countdown.
 */
#include "progression/CrownBossRewardLook.h"

#include "ui/framework/Labels.h"
#include "ui/framework/RewardLook.h"

namespace {
RewardLook LookOf(CrownBossRewardType type) {
  switch (type) {
    case CrownBossRewardType::WeaponPart:
      return WEAPON_PARTS;
    case CrownBossRewardType::MapPart:
      return MAP_PART;
    case CrownBossRewardType::Diamond:
      return DIAMONDS;
    case CrownBossRewardType::Gold:
      return COINS;
    case CrownBossRewardType::DozBadge:
      return DOZ_BADGE;
  }
  // All the reward types return above, so a value outside the enum ends here. A new type needs its
  // own case, or showing it throws.
  throw std::invalid_argument("no such crown boss reward");
}
}  // namespace

void ShowCrownBossReward(const Ref<Sprite>& icon, const Ref<TextMesh>& amount,
                         const CrownBossModel::DailyCrownBossRewardInfo& reward) {
  const RewardLook look = LookOf(reward.crownBossRewardType);
  icon->SetSprite(look.icon);
  // An amount of 5 reads "x5" followed by the name of the thing, for which NameOf is given the
  // amount too.
  if (amount)
    ShowText(amount, fmt::format("x{} {}", reward.rewardAmount,
                                 NameOf(static_cast<float>(reward.rewardAmount), look.nameKey)));
}

std::string CrownBossCountdown() {
  return VNTool::ShowTimeSpanHoursMinutesSeconds(CrownBossModel::instance()->GetCurrentTimeSpan());
}
