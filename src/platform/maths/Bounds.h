// A box along the world's axes: how much room a collider or a picture takes.
#pragma once
#include "platform/maths/Types.h"

struct Bounds {
  Vec3 min{0}, max{0};

  Vec3 Center() const { return (min + max) * 0.5f; }
  Vec3 Size() const { return max - min; }
  // The box around this one once it has been moved, turned and scaled.
  Bounds Placed(const Mat4& matrix) const {
    const Vec3 center = Vec3(matrix * Vec4(Center(), 1)), half = Size() * 0.5f;
    const Vec3 reach = glm::abs(Vec3(matrix[0])) * half.x + glm::abs(Vec3(matrix[1])) * half.y +
                       glm::abs(Vec3(matrix[2])) * half.z;
    return {center - reach, center + reach};
  }
  Bounds With(const Vec3& point) const { return {glm::min(min, point), glm::max(max, point)}; }
  bool Contains(const Vec3& point) const { return NearestPoint(point) == point; }
  Vec3 NearestPoint(const Vec3& point) const {
    return glm::clamp(point, min, max);
  }  // the point itself inside
};
