/*
 * Builds the texts of an objective and fills its two reward places. Texts are looked up by the
 * names of the enum values, then the marks in them give way to the number and the weapon.
 */
#include "progression/ObjectiveLook.h"

#include "core/VNTool.h"
#include "ui/framework/Labels.h"
#include "ui/framework/RewardLook.h"
#include "weapons/framework/WeaponEnums.h"

std::string ObjectiveTitle(const ObjectiveInfo& info) {
  return Localized(ToName(info.objectiveCategory));
}

std::string ObjectiveDescription(const ObjectiveInfo& info) {
  const std::string text = VNTool::ReplaceStringInString(Localized(ToName(info.objectiveID)), "###",
                                                         std::to_string(info.totalProgress));
  // Texts without the mark end here, so only the others need a weapon.
  if (text.find("[WEAPON]") == std::string::npos) return text;
  if (info.weapon == WeaponID::None) Log::Error("No Weapon ID for this Objective");
  return VNTool::ReplaceStringInString(text, "[WEAPON]", Localized(ToName(info.weapon) + "_WEAPON"));
}

void ShowObjectiveRewards(const ObjectiveInfo& info, const RewardPlace& first, const RewardPlace& second) {
  struct Reward {
    const char* icon;
    int amount;
  };
  // There is room for two: experience is always the second, and a later one hides the one before.
  Reward shown[2]{};
  bool hasFirst = false;
  for (const Reward& reward : {Reward{COINS.icon, info.rewardCoin},
                               {DIAMONDS.icon, info.rewardDiamond},
                               {HEARTS.icon, info.rewardHeart}}) {
    // std::exchange gives the old value, so the first reward goes to index 0 and later ones to
    // index 1. 100 coins, 2 diamonds and 5 hearts show as coins and hearts; with 50 experience on
    // top, as coins and experience.
    if (reward.amount > 0) shown[std::exchange(hasFirst, true)] = reward;
  }
  if (info.rewardXP > 0) shown[1] = {EXPERIENCE.icon, info.rewardXP};
  const RewardPlace* places[] = {&first, &second};
  for (int i = 0; i < 2; ++i) {
    // The zero from the initialisation marks an unused place. Experience alone leaves the first
    // place hidden.
    const bool isUsed = shown[i].amount > 0;
    places[i]->icon->object->SetActive(isUsed);
    places[i]->amount->object->SetActive(isUsed);
    if (!isUsed) continue;
    places[i]->icon->SetSprite(shown[i].icon);
    places[i]->amount->SetText(std::to_string(shown[i].amount));
  }
}
