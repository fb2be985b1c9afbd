// Hands the window's events on to Input: touches, the mouse as a finger, keys and the tilt sensor.
#pragma once
#include <SDL_events.h>

#include "platform/maths/Types.h"

class DeviceInput {
 public:
  static void Open();  // the tilt sensor, if there is one
  // Sizes of the window in the mouse's units and in pixels, which differ on sharp screens.
  static void Handle(const SDL_Event& event, const Vec2& windowSize, const Vec2& pixelSize);
};
