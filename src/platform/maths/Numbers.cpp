/*
 * Wraps, angles and rounding for plain numbers. PingPong and AngleDifference fold what Repeat
 * gives, and SmoothDampAngle builds on AngleDifference. Both roundings end in ToInt, which throws
 * for what an int can't hold.
 */
#include "platform/maths/Numbers.h"

#include <fmt/format.h>

#include <limits>
#include <stdexcept>

namespace {

int ToInt(double whole) {
  // A negated test, so that NaN, for which both comparisons are false, throws too.
  if (!(whole >= std::numeric_limits<int>::min() && whole <= std::numeric_limits<int>::max())) {
    throw std::range_error(fmt::format("{} is no whole number that fits", whole));
  }
  return static_cast<int>(whole);
}

}  // namespace

float Repeat(float value, float length) {
  if (length <= 0) return 0;
  // -90 over 360 floors to -1 and gives 270; the clamp catches rounding just outside the range.
  return std::clamp(value - std::floor(value / length) * length, 0.0f, length);
}

float PingPong(float value, float length) {
  return length - std::abs(Repeat(value, length * 2) - length);
}

float AngleDifference(float from, float to) {
  const float difference = Repeat(to - from, 360);
  return difference > 180 ? difference - 360 : difference;
}

float SmoothDampAngle(float angle, float target, float& velocity, float smoothTime, float frameTime) {
  // The exact course of a critically damped spring over this frame, so that the frame rate does not matter.
  const float pull = 2 / std::max(smoothTime, 0.0001f);
  const float distance = AngleDifference(target, angle);
  const float decay = std::exp(-pull * frameTime);
  const float push = velocity + pull * distance;
  velocity = (velocity - pull * push * frameTime) * decay;
  // Counted from the target, so the result may lie outside 0 to 360: from 350 towards 10 the
  // course starts at -10.
  return target + (distance + push * frameTime) * decay;
}

int RoundToInt(double value) {
  return ToInt(std::nearbyint(value));
}
int CutToInt(double value) {
  return ToInt(std::trunc(value));
}
