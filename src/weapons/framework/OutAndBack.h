// How recoils, slides and shell covers move: out quickly and back slowly.
#pragma once
#include "platform/maths/Numbers.h"
#include "platform/maths/Types.h"

// The place after so many seconds. The way out takes a tenth of the time, or the share given.
inline Vec3 OutAndBack(const Vec3& rest, const Vec3& far, float elapsed, float duration,
                       float wayOut = 0.1f) {
  if (elapsed >= duration) return rest;
  const float fraction = elapsed / duration;
  return fraction <= wayOut ? Lerp(rest, far, fraction / wayOut)
                            : Lerp(far, rest, (fraction - wayOut) / (1 - wayOut));
}
