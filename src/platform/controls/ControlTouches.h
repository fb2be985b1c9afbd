// Brings every finger to the control it began on. Runs in each frame, right after the input.
#pragma once
#include "platform/controls/Control.h"

class ControlTouches {
 public:
  static void RunFrame();
  // What a finger would reach whose middle is there. It is wider than a point.
  static Ref<Control> ControlUnderFinger(const Vec2& middle);
  static void Clear();
  // The control that a touch at this screen point would reach, or none.
  static Ref<Control> ControlAt(const Vec2& screenPoint);

 private:
  struct Grip;  // a finger that began on a control
  struct LastTap {
    Ref<Control> control;
    Vec2 position;
    int frame = 0;
  };
  // Touches in a quick row that reached no control, such as those that hit the boss.
  struct Hammering {
    int first = 0, last = 0;  // frames
  };
  static std::vector<Grip> grips;
  static LastTap lastTap;
  static Hammering hammering;
  static std::vector<Grip>::iterator GripOf(int finger);
  static bool IsTooSoon(const Control& control, const Vec2& position);
  static void Tell(Grip grip, ControlAction action, const Vec2& position);
  static void Move(Grip& grip, const Vec2& position);
};
