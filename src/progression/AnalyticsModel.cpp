#include "progression/AnalyticsModel.h"

#include "platform/device/AnalyticsService.h"
#include "progression/ProgressionEnums.h"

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
