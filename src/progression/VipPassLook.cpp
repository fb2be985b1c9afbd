/*
 * Turns what is left of the pass into a text and tells how often to renew it; both change their
 * manner at one whole day.
 */
#include "progression/VipPassLook.h"

#include "progression/VipPassModel.h"
#include "ui/framework/Labels.h"

std::string VipTimeLeft() {
  const TimeSpan left = VipPassModel::instance()->TimeRemaining();
  // Halves go to the even number.
  if (left.Days() >= 1) return VNTool::Format(Localized("NUM_DAYS"), std::nearbyint(left.TotalDays()));
  return fmt::format("{:02}:{:02}:{:02}", left.Hours(), left.Minutes(), left.Seconds());
}

float VipTimerPeriod() {
  return VipPassModel::instance()->TimeRemaining().Days() >= 1 ? 3600 : 1;
}
