// The gifts for knocking the boss out.
#pragma once
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "progression/ProgressionEnums.h"
#include "weapons/framework/WeaponEnums.h"

struct KORandomRewardsInfo {
  KORandomRewardType RandomRewardType = KORandomRewardType::None;
  int Amount = 0;
  float Weight = 0, NormalizedWeight = 0;
};

class KORewardsModel : public Singleton<KORewardsModel> {
 public:
  Event<WeaponID> KOWeaponRewardedDelegate;  // the player owns it by now
};
