/*
 * Answers for the ads without showing any. Loading and showing go through Reply, whose result
 * decides between the events of success and of failure. A unit is ready from a successful Load
 * until the next Show, which uses it up even when displaying fails.
 */
#include "platform/device/AdService.h"

#include "platform/log/Log.h"

std::unique_ptr<AdService> AdService::MakeStandIn() {
  return std::make_unique<StandInAds>();
}

void StandInAds::Initialise(const std::string& key) {
  Reply([this](bool succeeds) {
    if (succeeds) Initialised();
  });
}

void StandInAds::Load(const std::string& unit) {
  Reply([this, unit](bool succeeds) {
    if (succeeds) {
      ready.insert(unit);
      Loaded(unit);
    } else {
      LoadFailed(unit, 204);
    }
  });
}

void StandInAds::Show(const std::string& unit, const std::string& placement) {
  ready.erase(unit);
  shownPlacements.push_back(placement);
  Reply([this, unit](bool succeeds) {
    if (!succeeds) {
      DisplayFailed(unit, -1);
      return;
    }
    Displayed(unit);
    RewardReceived(unit, "reward");
    Hidden(unit);
  });
}

void StandInAds::ShowDebugger() {
  Log::Debug("the debugging screen of the ads would open");
}
