// The gifts for knocking the boss out.
#pragma once
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "weapons/framework/WeaponEnums.h"

class KORewardsModel : public Singleton<KORewardsModel> {
 public:
  Event<WeaponID> KOWeaponRewardedDelegate;  // the player owns it by now
};
