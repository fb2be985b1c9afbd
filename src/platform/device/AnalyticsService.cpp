#include "platform/device/AnalyticsService.h"

#include <fmt/format.h>

std::unique_ptr<AnalyticsService> AnalyticsService::MakeStandIn() {
  return std::make_unique<StandInAnalytics>();
}
std::unique_ptr<AttributionService> AttributionService::MakeStandIn() {
  return std::make_unique<StandInAttribution>();
}

void SentEvents::Keep(std::string event) {
  constexpr size_t MOST = 1000;
  // At 1000 events the oldest 500 go in one step and the new one makes 501, so the costly move to
  // the front is rare.
  if (sent_.size() >= MOST) sent_.erase(sent_.begin(), sent_.begin() + MOST / 2);
  sent_.push_back(std::move(event));
}

void StandInAnalytics::SendDesign(const std::string& name) {
  Keep("design " + name);
}

void StandInAnalytics::SendResource(ResourceFlow flow, const std::string& currency, float amount,
                                    const std::string& itemType, const std::string& itemId) {
  Keep(fmt::format("resource {} {} {} {} {}", ToName(flow), currency, amount, itemType, itemId));
}

void StandInAnalytics::SendPurchase(const std::string& currencyCode, int amount, const std::string& itemType,
                                    const std::string& itemId, const std::string& cartType,
                                    const std::string&, const std::string&) {
  // The amount stays in hundredths, so 499 is written as 499; receipt and signature are left out
  // of the line.
  Keep(fmt::format("purchase {} {} {} {} {}", currencyCode, amount, itemType, itemId, cartType));
}

void StandInAnalytics::SendProgression(const std::string& status, const std::string& name) {
  Keep("progression " + status + " " + name);
}

void StandInAttribution::SendPurchase(const StoreProduct& product, const std::string&) {
  Keep(fmt::format("purchase {} {} {}", product.id, product.price, product.currencyCode));
}
