// The point of a picture, text or control that lies on its object's place.
#pragma once
#include "platform/maths/Types.h"
#include "platform/objects/Enum.h"

ENUM(Anchor, TopLeft = 1, TopCenter = 2, TopRight = 3, CenterLeft = 4, Center = 5, CenterRight = 6,
     BottomLeft = 7, BottomCenter = 8, BottomRight = 9)

// From (0, 0), the lower left corner, to (1, 1).
inline Vec2 FractionOf(Anchor anchor) {
  const int place = ToInt(anchor) - 1;
  return {static_cast<float>(place % 3) / 2, 1 - static_cast<float>(place / 3) / 2};
}
