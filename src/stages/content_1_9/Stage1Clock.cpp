/*
 * Turns the hands to the local time, 15:20 giving -90 and -120 degrees, until a blast spins them
 * and takes the clock away three seconds later.
 */
#include "stages/content_1_9/Stage1Clock.h"

#include "platform/time/DateTime.h"

REGISTER_COMPONENT(Stage1Clock);

void Stage1Clock::UpdateClock() {
  const TimeSpan now = DateTime::LocalNow().TimeOfDay();
  hourHand->SetLocalAngles({0, 0, -30.0f * static_cast<float>(now.Hours() % 12)});
  minuteHand->SetLocalAngles({0, 0, -6.0f * static_cast<float>(now.Minutes())});
}

void Stage1Clock::BlowUpClock() {
  // A destruction already waiting means that the clock was hit before, so a second blast does
  // nothing.
  if (HasCall("DestroyClock")) return;
  Tween::Spin(hourHand, {0, 0, 1}, 360, 0.25f);
  Tween::Spin(minuteHand, {0, 0, 1}, -360, 0.25f);
  CallLater(CALL(DestroyClock), 3);
}
