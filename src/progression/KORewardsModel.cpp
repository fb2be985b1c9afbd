#include "progression/KORewardsModel.h"

REGISTER_COMPONENT(KORewardsModel);
