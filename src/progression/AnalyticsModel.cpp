#include "progression/AnalyticsModel.h"

#include "platform/device/AnalyticsService.h"
#include "progression/ProgressionEnums.h"

void AnalyticsModel::LogPurchaseItem(const std::string& itemName, bool withDiamonds, int cost, int) {
  const ResourceType currency = withDiamonds ? ResourceType::Diamond : ResourceType::Coin;
  AnalyticsService::Get().SendResource(ResourceFlow::Sink, ToName(currency), static_cast<float>(cost), "MISC",
                                       itemName);
}
