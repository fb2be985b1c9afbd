// A box along the world's axes: how much room a collider or a picture takes.
#pragma once
#include "platform/maths/Types.h"

struct Bounds {
  Vec3 min{0}, max{0};

  Vec3 Center() const { return (min + max) * 0.5f; }
  Vec3 Size() const { return max - min; }
  bool Contains(const Vec3& point) const { return NearestPoint(point) == point; }
  Vec3 NearestPoint(const Vec3& point) const {
    return glm::clamp(point, min, max);
  }  // the point itself inside
};
