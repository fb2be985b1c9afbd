// A rectangle along the axes.
#pragma once
#include "platform/maths/Types.h"

struct Area {
  Vec2 min{0}, max{0};

  Vec2 Size() const { return max - min; }
  // The point at these fractions of it, and the part between two such points.
  Vec2 At(const Vec2& fractions) const { return glm::mix(min, max, fractions); }
  Area Part(const Area& fractions) const { return {At(fractions.min), At(fractions.max)}; }
};
