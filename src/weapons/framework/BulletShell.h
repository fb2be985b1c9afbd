// A spent shell on its way out of a gun.
#pragma once
#include "platform/Platform.h"

// Throws it out, tumbling at up to the given radians a second; it lies about for its lifetime.
void ThrowShell(const Ref<SceneObject>& shell, const Vec3& localSpeed, float torque, float lifetime);
