/*
 * Draws from one shared Mersenne Twister, so that after Seed the same calls in the same order give
 * the same values. Chance builds on Fraction; the circle, the sphere and the roll build on the
 * float Range.
 */
#include "platform/maths/Random.h"

#include <algorithm>
#include <random>

#include "platform/maths/Numbers.h"
#include "platform/maths/Rotation.h"

namespace {

std::mt19937& Generator() {
  static std::mt19937 generator{std::random_device{}()};
  return generator;
}

}  // namespace

void Random::Seed(uint32_t seed) {
  Generator().seed(seed);
}

float Random::Range(float lowest, float highest) {
  // The generator's own highest number stands for the highest value, so that both ends can come.
  constexpr double most = std::mt19937::max();
  // Reckoned in double, because the span between two large floats can overflow a float.
  const double drawn = lowest + (static_cast<double>(highest) - lowest) * (Generator()() / most);
  return std::clamp(static_cast<float>(drawn), std::min(lowest, highest), std::max(lowest, highest));
}

int Random::Range(int lowest, int end) {
  // An empty range gives lowest and draws nothing, so the sequence does not move on.
  return lowest < end ? std::uniform_int_distribution<int>(lowest, end - 1)(Generator()) : lowest;
}

double Random::Fraction() {
  return std::generate_canonical<double, 53>(Generator());
}

bool Random::Chance(double chance) {
  return Fraction() < chance;
}

Vec2 Random::InCircle() {
  const float angle = Range(0.0f, 2 * PI);
  // The root spreads points evenly over the area: draws up to 0.25, a quarter of them, land within
  // radius 0.5, a quarter of the disc.
  return Vec2(std::cos(angle), std::sin(angle)) * std::sqrt(Range(0.0f, 1.0f));
}

Vec3 Random::InSphere() {
  Vec3 point;
  // Draws from the cube until a point lies in the ball, which takes about two tries.
  do {
    point = Vec3(Range(-1.0f, 1.0f), Range(-1.0f, 1.0f), Range(-1.0f, 1.0f));
  } while (glm::dot(point, point) > 1);
  return point;
}

Quat Random::Rotation() {
  // Four normal draws have no favourite direction.
  std::normal_distribution<float> normal;
  const Quat drawn(normal(Generator()), normal(Generator()), normal(Generator()), normal(Generator()));
  return glm::length(drawn) > 0 ? glm::normalize(drawn) : Quat(1, 0, 0, 0);
}

Quat Random::Roll() {
  return ::Roll(Range(0.0f, 360.0f));
}
