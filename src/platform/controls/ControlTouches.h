// Brings every finger to the control it began on. Runs in each frame, right after the input.
#pragma once
#include "platform/controls/Control.h"

class ControlTouches {
 public:
  static void RunFrame();
  static void Clear();
  // The control that would take a touch at this screen point, or none.
  static Ref<Control> ControlAt(const Vec2& screenPoint);
  // Whether a finger is held by a control or screen blocker since it began.
  static bool IsTaken(int finger);
};
