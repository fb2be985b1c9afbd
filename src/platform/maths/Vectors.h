// What the game does with points and directions beyond GLM's own operations.
#pragma once
#include "platform/maths/Numbers.h"
#include "platform/maths/Types.h"

// The same place in the picture, nearer or farther.
inline Vec3 AtDepth(const Vec3& place, float z) {
  return {place.x, place.y, z};
}
// What is left of it in the picture plane.
inline Vec3 Flat(const Vec3& vector) {
  return AtDepth(vector, 0);
}

// Points closer than this are the same, and a shorter vector has no direction.
constexpr float SAME_PLACE = 0.00001f;

template <int N>
bool IsSamePlace(const glm::vec<N, float>& a, const glm::vec<N, float>& b) {
  return glm::distance(a, b) < SAME_PLACE;
}
// The unit vector; zero for a (nearly) zero one.
template <int N>
glm::vec<N, float> Normalized(const glm::vec<N, float>& vector) {
  const float length = glm::length(vector);
  return length < SAME_PLACE ? glm::vec<N, float>(0) : vector / length;
}
// The same direction, no longer than that, or no shorter.
template <int N>
glm::vec<N, float> AtMost(const glm::vec<N, float>& vector, float length) {
  return glm::length(vector) > length ? Normalized(vector) * length : vector;
}
template <int N>
glm::vec<N, float> AtLeast(const glm::vec<N, float>& vector, float length) {
  return glm::length(vector) < length ? Normalized(vector) * length : vector;
}
// A point moved by at most that much, never past its target.
template <int N>
glm::vec<N, float> MoveTowards(const glm::vec<N, float>& from, const glm::vec<N, float>& to, float step) {
  const float distance = glm::distance(from, to);
  return distance <= step || distance == 0 ? to : from + (to - from) * (step / distance);
}

// A blend seen from the world's origin: the direction turns while the length changes by the same fraction.
Vec3 Slerp(const Vec3& from, const Vec3& to, float fraction);
// The same vector turned by at most so many radians; its length stays.
Vec3 TurnTowards(const Vec3& from, const Vec3& to, float radians);
float AngleBetween(const Vec3& a, const Vec3& b);  // degrees, 0 to 180
Vec3 Reflect(const Vec3& direction, const Vec3& normal);
