// Rotations in degrees. A turn about several axes is made about z first, then x, then y; a pure roll reads
// back as (0, 0, z) all the way round.
#pragma once
#include "platform/maths/Types.h"

Quat FromEuler(const Vec3& degrees);
Vec3 EulerAngles(const Quat& rotation);  // each from 0 up to 360
Quat Roll(float degrees);                // in the picture plane; anticlockwise
Quat FromAxis(const Vec3& axis, float degrees);
Quat FromTo(const Vec3& from, const Vec3& to);  // the shortest turn from one direction to another

// The turn in the picture plane that points a thing's own top along a direction, or its own bottom. No
// direction, no turn.
Quat PlaneTurn(const Vec3& top);
Quat PlaneTurnUpsideDown(const Vec3& bottom);
// Own +z along the direction and own +y as near to up as can be.
Quat LookRotation(const Vec3& direction, const Vec3& up = {0, 1, 0});

// Blends go the short way and clamp their fraction to 0 to 1.
Quat Lerp(const Quat& from, const Quat& to, float fraction);
Quat Slerp(const Quat& from, const Quat& to, float fraction);
Quat TurnTowards(const Quat& from, const Quat& to, float degrees);  // by at most that much
float AngleBetween(const Quat& a, const Quat& b);                   // degrees, 0 to 180
