// Tells the makers what players spend their money on and how far their lessons have come.
#pragma once
#include <string>

#include "platform/objects/Enum.h"
#include "weapons/framework/WeaponEnums.h"

struct KORandomRewardsInfo;

// What became of the offer to watch a video for a knock-out reward.
ENUM(KORewardEventType, Shown, Accepted, RewardReceived, NoInternet, Timeout, FailedToDisplay, Dismissed)

class AnalyticsModel {
 public:
  static void LogPurchaseItem(const std::string& itemName, bool withDiamonds, int cost, int quantity);
  static void LogTutorialStart();
  static void LogTutorialFinished(const std::string& tutorialID);
  static void NewObjectiveCompletedEvent(int completedObjectiveCount);
  static void LogFairyShown();
  static void LogFairyClicked();
  static void LogFairyVideoShown();
  static void LogFairyVideoAccepted();
  static void LogBirdGameVideoCompleted();
  static void LogKORewardVideoEvent(KORewardEventType event, WeaponID weapon);
  static void LogKORewardVideoEvent(KORewardEventType event, const KORandomRewardsInfo& gift);
};
