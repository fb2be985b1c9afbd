#include "progression/CrownBossRewardLook.h"

#include "ui/framework/Labels.h"

namespace {
struct RewardLook {
  const char* icon;
  const char* nameKey;
};
RewardLook LookOf(CrownBossRewardType type) {
  switch (type) {
    case CrownBossRewardType::WeaponPart:
      return {"gotchaBallClosed", "WEAPON_PARTS"};
    case CrownBossRewardType::MapPart:
      return {"MapPartRandom", "MAP_PART"};
    case CrownBossRewardType::Diamond:
      return {"diamondIcon", "DIAMONDS"};
    case CrownBossRewardType::Gold:
      return {"goldIcon", "GOLD"};
    case CrownBossRewardType::DozBadge:
      return {"weaponPartDozBadge", "WeaponPartDozBadge"};
  }
  throw std::invalid_argument("no such crown boss reward");
}
}  // namespace

void ShowCrownBossReward(const Ref<Sprite>& icon, const Ref<TextMesh>& amount,
                         const CrownBossModel::DailyCrownBossRewardInfo& reward) {
  const RewardLook look = LookOf(reward.crownBossRewardType);
  icon->SetSprite(look.icon);
  if (amount)
    ShowText(amount, fmt::format("x{} {}", reward.rewardAmount,
                                 NameOf(static_cast<float>(reward.rewardAmount), look.nameKey)));
}

std::string CrownBossCountdown() {
  return VNTool::ShowTimeSpanHoursMinutesSeconds(CrownBossModel::instance()->GetCurrentTimeSpan());
}
