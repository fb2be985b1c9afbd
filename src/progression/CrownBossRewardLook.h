// How the crown boss's rewards are shown, wherever they are.
#pragma once
#include "platform/Platform.h"
#include "progression/CrownBossModel.h"

void ShowCrownBossReward(
    const Ref<Sprite>& icon, const Ref<TextMesh>& amount,
    const CrownBossModel::DailyCrownBossRewardInfo& reward);  // there may be no amount label
std::string CrownBossCountdown();                             // until he is back
