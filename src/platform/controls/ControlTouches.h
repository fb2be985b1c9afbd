// Brings every finger to the control it began on. Runs in each frame, right after the input.
#pragma once
#include "platform/controls/Control.h"

class ControlTouches {
 public:
  static void RunFrame();
  static void Clear();
  // The control that a touch at this screen point would reach, or none.
  static Ref<Control> ControlAt(const Vec2& screenPoint);

 private:
  struct Grip;  // a finger that began on a control
  static std::vector<Grip> grips;
  static std::vector<Grip>::iterator GripOf(int finger);
  static void Tell(Grip grip, ControlAction action, const Vec2& position);
  static void Move(Grip& grip, const Vec2& position);
};
