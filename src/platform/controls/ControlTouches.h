// Brings every finger to the control it began on. Runs in each frame, right after the input.
#pragma once
#include "platform/controls/Control.h"

class ControlTouches {
 public:
  static void RunFrame();
  static void Clear();
  // The control that a touch at this screen point would reach, or none.
  static Ref<Control> ControlAt(const Vec2& screenPoint);
};
