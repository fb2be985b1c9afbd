#include "platform/maths/Polygon.h"

bool Polygon::Contains(const Vec2& point) const {
  const Vec2 p = point - offset;
  bool inside = false;
  for (size_t i = 0; i < points.size(); ++i) {
    // Every side that a line to the right of the point crosses changes in to out.
    const Vec2 &a = points[i], &b = points[(i + 1) % points.size()];
    if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (b.x - a.x) * (p.y - a.y) / (b.y - a.y)) inside = !inside;
  }
  return inside;
}
