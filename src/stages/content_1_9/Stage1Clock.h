// The office clock. It shows the player's time until a time bomb blows it off the wall.
#pragma once
#include "platform/Platform.h"

class Stage1Clock : public Component {
 public:
  Ref<SceneObject> hourHand, minuteHand;
  TEMPLATE_FIELDS(Component, hourHand, minuteHand)

  void BlowUpClock();
  void UpdateClock();
  void DestroyClock() { World::Destroy(object); }

  void OnFirstFrame() override { CallRepeatedly(CALL(UpdateClock), 0, 20); }
};
