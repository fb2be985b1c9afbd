/*
 * Turns directions about the cross product of two vectors, which need not be of unit length,
 * because atan2 takes both products at the same scale. Slerp and TurnTowards each have their own
 * way out where that axis vanishes.
 */
#include "platform/maths/Vectors.h"

#include <glm/gtx/rotate_vector.hpp>

Vec3 Slerp(const Vec3& from, const Vec3& to, float fraction) {
  if (!(fraction > 0)) return from;
  if (fraction >= 1) return to;
  const Vec3 axis = glm::cross(from, to);
  const float lengths = glm::length(from) * glm::length(to);
  // Parallel, opposite or tiny vectors have no usable axis, and normalising a zero one would give
  // NaN.
  if (lengths < SAME_PLACE * SAME_PLACE || glm::length(axis) < lengths * SAME_PLACE)
    return Lerp(from, to, fraction);
  const float angle = std::atan2(glm::length(axis), glm::dot(from, to));
  // Halfway from length 1 to length 3 the factor is 2.
  return glm::rotate(from, angle * fraction, glm::normalize(axis)) *
         (Lerp(glm::length(from), glm::length(to), fraction) / glm::length(from));
}

Vec3 TurnTowards(const Vec3& from, const Vec3& to, float radians) {
  const float angle = glm::radians(AngleBetween(from, to));
  // A zero vector ends here as well, before the division by its square below.
  if (angle == 0) return from;
  if (angle <= radians) return Normalized(to) * glm::length(from);
  Vec3 axis = Normalized(glm::cross(from, to));
  // Opposite vectors leave the way round open; in the picture plane it is about the line of sight.
  if (axis == Vec3(0)) axis = Normalized(Vec3(0, 0, 1) - from * (from.z / glm::dot(from, from)));
  // Here from lies along z itself, so nothing of z was left.
  if (axis == Vec3(0)) axis = Vec3(0, 1, 0);
  return glm::rotate(from, radians, axis);
}

float AngleBetween(const Vec3& a, const Vec3& b) {
  return glm::degrees(std::atan2(glm::length(glm::cross(a, b)), glm::dot(a, b)));
}

Vec3 Reflect(const Vec3& direction, const Vec3& normal) {
  return glm::reflect(direction, normal);
}
