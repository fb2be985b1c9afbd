// The number, vector, rotation and colour types that everything else is written in.
#pragma once
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Quat = glm::quat;
using Mat4 = glm::mat4;

// Red, green, blue and alpha from 0 to 1. Sums and factors may leave that range; drawing clamps them.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;

  constexpr Color() = default;
  constexpr Color(float red, float green, float blue, float alpha = 1) : r(red), g(green), b(blue), a(alpha) {}
  friend constexpr bool operator==(const Color&, const Color&) = default;
};
