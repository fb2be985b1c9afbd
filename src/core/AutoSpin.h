// Things that turn for ever.
#pragma once
#include "platform/Platform.h"

class AutoSpinScript : public Component {
 public:
  Vec3 spinSpeed{1, 0, 0};  // turns a second about x, y and z
  TEMPLATE_FIELDS(Component, spinSpeed)

  void OnFirstFrame() override { curRotation = object->LocalAngles(); }
  void OnFrame() override;

 private:
  Vec3 curRotation{0};
};

// About their own upright axis.
class RotateLeft : public Component {
 public:
  float Speed = 1;  // tens of degrees a second
  TEMPLATE_FIELDS(Component, Speed)

  void OnFrame() override { object->Turn({0, -10 * Speed * Clock::FrameTime(), 0}); }
};

class RotateRight : public Component {
 public:
  float Speed = 1;
  TEMPLATE_FIELDS(Component, Speed)

  void OnFrame() override { object->Turn({0, 10 * Speed * Clock::FrameTime(), 0}); }
};
