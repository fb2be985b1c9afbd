// Rotations in degrees. A turn about several axes is made about z first, then x, then y; a pure roll reads back as
// (0, 0, z) all the way round.
#pragma once
#include "platform/maths/Types.h"

Quat FromEuler(const Vec3& degrees);
Vec3 EulerAngles(const Quat& rotation);  // each from 0 up to 360
