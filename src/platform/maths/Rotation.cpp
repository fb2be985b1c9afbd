#include "platform/maths/Rotation.h"

#include <cmath>

Quat FromEuler(const Vec3& degrees) {
  const Vec3 radians = glm::radians(degrees);
  return glm::angleAxis(radians.y, Vec3(0, 1, 0)) * glm::angleAxis(radians.x, Vec3(1, 0, 0)) *
         glm::angleAxis(radians.z, Vec3(0, 0, 1));
}

Vec3 EulerAngles(const Quat& rotation) {
  const glm::mat3 m = glm::mat3_cast(glm::normalize(rotation));
  const float x = std::asin(glm::clamp(-m[2][1], -1.0f, 1.0f));
  const float y = std::atan2(m[2][0], m[2][2]);
  const float z = std::atan2(m[0][1], m[1][1]);
  auto full = [](float radians) {
    float degrees = glm::degrees(radians);
    if (degrees < 0) degrees += 360;
    return degrees >= 359.99995f || degrees < 1e-5f ? 0.0f : degrees;
  };
  return {full(x), full(y), full(z)};
}
