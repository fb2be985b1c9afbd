#include "progression/AnalyticsModel.h"

#include "platform/device/AnalyticsService.h"
#include "progression/KORewardsModel.h"

void AnalyticsModel::LogPurchaseItem(const std::string& itemName, bool withDiamonds, int cost, int) {
  const ResourceType currency = withDiamonds ? ResourceType::Diamond : ResourceType::Coin;
  AnalyticsService::Get().SendResource(ResourceFlow::Sink, ToName(currency), static_cast<float>(cost), "MISC",
                                       itemName);
}

void AnalyticsModel::LogTutorialStart() {
  AnalyticsService::Get().SendDesign("Tutorial.Start");
}

void AnalyticsModel::LogTutorialFinished(const std::string& tutorialID) {
  AnalyticsService::Get().SendDesign("Tutorial.Finished." + tutorialID);
}

void AnalyticsModel::NewObjectiveCompletedEvent(int completedObjectiveCount) {
  AnalyticsService::Get().SendDesign("Objective.Completed." + std::to_string(completedObjectiveCount));
}

void AnalyticsModel::LogFairyShown() {
  AnalyticsService::Get().SendDesign("Fairy.Shown");
}

void AnalyticsModel::LogFairyClicked() {
  AnalyticsService::Get().SendDesign("Fairy.Clicked");
}

void AnalyticsModel::LogFairyVideoShown() {
  AnalyticsService::Get().SendDesign("FairyVideo.Shown");
}

void AnalyticsModel::LogFairyVideoAccepted() {
  AnalyticsService::Get().SendDesign("FairyVideo.Accepted");
}

void AnalyticsModel::LogBirdGameVideoCompleted() {
  AnalyticsService::Get().SendDesign("BirdGameVideo.Completed");
}

void AnalyticsModel::LogKORewardVideoEvent(KORewardEventType event, WeaponID weapon) {
  AnalyticsService::Get().SendDesign(fmt::format("KOWeaponRewardVideo.{}.{}", ToName(event), ToName(weapon)));
}

void AnalyticsModel::LogKORewardVideoEvent(KORewardEventType event, const KORandomRewardsInfo& gift) {
  AnalyticsService::Get().SendDesign(
      fmt::format("KORandomRewardVideo.{}.{}.{}", ToName(event), ToName(gift.RandomRewardType), gift.Amount));
}
