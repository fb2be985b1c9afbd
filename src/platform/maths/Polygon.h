// A flat area with an offset of its own, such as the parts of a wall where splats stick.
#pragma once
#include <vector>

#include "platform/maths/Types.h"

struct Polygon {
  std::vector<Vec2> points;  // the corners in order, either way round
  Vec2 offset{0};

  bool Contains(const Vec2& point) const;
};
