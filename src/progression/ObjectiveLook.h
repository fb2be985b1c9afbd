// How objectives are told and what they pay is shown, on their cards and in the reminder.
#pragma once
#include "platform/Platform.h"
#include "progression/ObjectiveModel.h"

// The place for one reward: an icon with a number beside it.
struct RewardPlace {
  Ref<Sprite> icon;
  Ref<TextMesh> amount;
};

std::string ObjectiveTitle(const ObjectiveInfo& info);
std::string ObjectiveDescription(const ObjectiveInfo& info);
void ShowObjectiveRewards(const ObjectiveInfo& info, const RewardPlace& first, const RewardPlace& second);
