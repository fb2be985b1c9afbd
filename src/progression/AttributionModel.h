// Lets the advertisers' service know which of its players stay and pay, under the id that the game server
// gave them.
#pragma once
#include "progression/AnalyticsModel.h"

class AttributionModel : public Singleton<AttributionModel> {
 public:
  static void LogEvent(AnalyticsEvent event);

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void InitAttribution();
};
