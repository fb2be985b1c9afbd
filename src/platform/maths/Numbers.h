// Blends, rounding and angles of plain numbers.
#pragma once
#include <algorithm>
#include <cmath>
#include <numbers>

constexpr float PI = std::numbers::pi_v<float>;

// Blends clamp their fraction to 0 to 1 and reach the end value exactly. For numbers, vectors and colours.
template <class T>
T Lerp(const T& from, const T& to, float fraction) {
  if (!(fraction > 0)) return from;
  return fraction < 1 ? from + (to - from) * fraction : to;
}
// How much of a duration has passed, from 0 to 1. A duration of nothing is over at once.
inline float Progress(float elapsed, float duration) {
  return duration > 0 ? std::clamp(elapsed / duration, 0.0f, 1.0f) : 1.0f;
}
// Where a value lies between two others, from 0 to 1.
inline float InverseLerp(float from, float to, float value) {
  return from == to ? 0.0f : std::clamp((value - from) / (to - from), 0.0f, 1.0f);
}

inline float MoveTowards(float from, float to, float step) {
  return std::abs(to - from) <= step ? to : from + std::copysign(step, to - from);
}
float Repeat(float value, float length);    // from 0 up to length, then from 0 again
float PingPong(float value, float length);  // from 0 up to length and back

// Angles in degrees. The difference is the shorter way from one to the other, -180 to 180.
float AngleDifference(float from, float to);
// Follows an angle the short way round, as if on a damped spring. The caller keeps the velocity.
float SmoothDampAngle(float angle, float target, float& velocity, float smoothTime, float frameTime);

// To the nearest whole number, halves to the even one; or with the fraction cut off. Out of range throws.
int RoundToInt(double value);
int CutToInt(double value);
