/*
 * Adds each frame's share of the turn to angles kept here, wrapped at 360 so that they don't grow
 * without end.
 */
#include "core/AutoSpin.h"

REGISTER_COMPONENT(AutoSpinScript);
REGISTER_COMPONENT(RotateLeft);
REGISTER_COMPONENT(RotateRight);

void AutoSpinScript::OnFrame() {
  for (int axis = 0; axis < 3; ++axis) {
    curRotation[axis] = Repeat(curRotation[axis] + spinSpeed[axis] * Clock::FrameTime() * 360, 360);
  }
  object->SetLocalAngles(curRotation);
}
