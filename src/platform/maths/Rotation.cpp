/*
 * Builds, reads and blends quaternions from angles in degrees. FromAxis is the base of FromEuler
 * and Roll, and PlaneTurn goes through Roll; a direction too short to normalise gives no turn
 * instead of NaN. The blends normalise what they mix, while a fraction of 1 or more hands back the
 * target untouched.
 */
#include "platform/maths/Rotation.h"

#include <cmath>
#include <glm/gtx/quaternion.hpp>

#include "platform/maths/Vectors.h"

Quat FromEuler(const Vec3& degrees) {
  // A product of quaternions applies its right factor first, hence z, then x, then y.
  return FromAxis({0, 1, 0}, degrees.y) * FromAxis({1, 0, 0}, degrees.x) * FromAxis({0, 0, 1}, degrees.z);
}

Vec3 EulerAngles(const Quat& rotation) {
  const glm::mat3 m = glm::mat3_cast(glm::normalize(rotation));
  // The turned z axis has -sin(x) as its height. Rounding may push that past 1, where asin gives
  // NaN.
  const float x = std::asin(glm::clamp(-m[2][1], -1.0f, 1.0f));
  // Straight up or down, turns about y and z are the same, and all of them count as y.
  const bool isUpright = std::abs(m[2][1]) > 0.999999f;
  const float y = isUpright ? std::atan2(-m[0][2], m[0][0]) : std::atan2(m[2][0], m[2][2]);
  const float z = isUpright ? 0 : std::atan2(m[0][1], m[1][1]);
  auto full = [](float radians) {
    float degrees = glm::degrees(radians);
    if (degrees < 0) degrees += 360;
    return degrees >= 359.99995f || degrees < 1e-5f ? 0.0f : degrees;
  };
  return {full(x), full(y), full(z)};
}

Quat Roll(float degrees) {
  return FromAxis({0, 0, 1}, degrees);
}

Quat FromAxis(const Vec3& axis, float degrees) {
  const Vec3 direction = Normalized(axis);
  return direction == Vec3(0) ? Quat(1, 0, 0, 0) : glm::angleAxis(glm::radians(degrees), direction);
}

Quat FromTo(const Vec3& from, const Vec3& to) {
  const Vec3 start = Normalized(from), end = Normalized(to);
  return start == Vec3(0) || end == Vec3(0) ? Quat(1, 0, 0, 0) : glm::normalize(glm::rotation(start, end));
}

Quat PlaneTurn(const Vec3& top) {
  if (Normalized(Vec2(top)) == Vec2(0)) return Quat(1, 0, 0, 0);
  // The own top is +y, at 90 degrees: a direction of (1, 0) is at 0 and gives -90, a quarter turn
  // clockwise.
  return Roll(glm::degrees(std::atan2(top.y, top.x)) - 90);
}

Quat PlaneTurnUpsideDown(const Vec3& bottom) {
  return PlaneTurn(-bottom);
}

Quat LookRotation(const Vec3& direction, const Vec3& up) {
  const Vec3 forward = Normalized(direction);
  if (forward == Vec3(0)) return Quat(1, 0, 0, 0);
  const Vec3 right = Normalized(glm::cross(up, forward));
  // An up along the direction leaves the roll open, so the shortest turn from +z decides.
  if (right == Vec3(0)) return FromTo({0, 0, 1}, forward);
  return glm::normalize(glm::quat_cast(glm::mat3(right, glm::cross(forward, right), forward)));
}

Quat Lerp(const Quat& from, const Quat& to, float fraction) {
  // q and -q are the same rotation; the one with a positive dot product lies the shorter way.
  const Quat near = glm::dot(from, to) < 0 ? -to : to;
  if (fraction >= 1) return to;
  return glm::normalize(fraction > 0 ? from * (1 - fraction) + near * fraction : from);
}

Quat Slerp(const Quat& from, const Quat& to, float fraction) {
  if (fraction >= 1) return to;
  return glm::normalize(fraction > 0 ? glm::slerp(from, to, fraction) : from);
}

Quat TurnTowards(const Quat& from, const Quat& to, float degrees) {
  const float angle = AngleBetween(from, to);
  // 30 of 90 degrees is a fraction of a third. Equal rotations end in the first branch, before a
  // division by 0.
  return angle <= degrees ? to : Slerp(from, to, degrees / angle);
}

float AngleBetween(const Quat& a, const Quat& b) {
  // The absolute w makes q and -q count as one and keeps the angle within 180. atan2 stays precise
  // for tiny angles, where acos would not.
  const Quat difference = glm::conjugate(a) * b;
  return glm::degrees(
      2 * std::atan2(glm::length(Vec3(difference.x, difference.y, difference.z)), std::abs(difference.w)));
}
