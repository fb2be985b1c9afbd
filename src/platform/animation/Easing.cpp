/*
 * Maps the share of time passed to the share of the way done. The ends, the spring and the
 * straight line are settled first. Every other curve comes from one In curve per family, with the
 * position in the enumeration giving both family and kind.
 */
#include "platform/animation/Easing.h"

#include "platform/maths/Numbers.h"

namespace {

float Bounce(float t) {
  constexpr float HEIGHT = 7.5625f, WIDTH = 2.75f;
  if (t < 1 / WIDTH) return HEIGHT * t * t;
  if (t < 2 / WIDTH) return HEIGHT * (t - 1.5f / WIDTH) * (t - 1.5f / WIDTH) + 0.75f;
  if (t < 2.5f / WIDTH) return HEIGHT * (t - 2.25f / WIDTH) * (t - 2.25f / WIDTH) + 0.9375f;
  return HEIGHT * (t - 2.625f / WIDTH) * (t - 2.625f / WIDTH) + 0.984375f;
}

// The In curve of each family, in the order of the enumeration. The other three kinds follow from it.
using Curve = float (*)(float);
constexpr Curve IN_CURVES[] = {
    [](float t) { return t * t * (2.70158f * t - 1.70158f); },                                  // back
    [](float t) { return 1 - Bounce(1 - t); },                                                  // bounce
    [](float t) { return 1 - std::sqrt(1 - t * t); },                                           // circular
    [](float t) { return t * t * t; },                                                          // cubic
    [](float t) { return -std::exp2(10 * (t - 1)) * std::sin((t - 1.075f) * 2 * PI / 0.3f); },  // elastic
    [](float t) { return std::exp2(10 * (t - 1)); },                                            // exponential
    [](float t) { return t * t; },                                                              // quadratic
    [](float t) { return t * t * t * t; },                                                      // quartic
    [](float t) { return t * t * t * t * t; },                                                  // quintic
    [](float t) { return 1 - std::cos(t * PI / 2); },                                           // sinusoidal
};

// The swing fades out with the power of 1 - t, which leaves 1 at the end. Above 1 that power would
// be of a negative number and give NaN, so Ease must settle the ends first.
float Spring(float t) {
  return (std::sin(t * PI * (0.2f + 2.5f * t * t * t)) * std::pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
}

}  // namespace

float Ease(Easing easing, float time) {
  // Written as a negation so that NaN gives 0 too. The early return also matters for curves that
  // don't start at zero: the exponential one would give 2 to the -10, about 0.001.
  if (!(time > 0)) return 0;
  if (time >= 1) return 1;
  if (easing == Easing::Spring) return Spring(time);
  // Default, Linear and numbers outside the enumeration run evenly, and never reach the table.
  if (easing < Easing::BackIn || easing > Easing::Spring) return time;

  const int number = ToInt(easing) - ToInt(Easing::BackIn);
  // Each family has four kinds in a row: CubicOut is 13 places after BackIn, 13 / 4 is entry 3,
  // cubic, and the remainder 1 is Out.
  const Curve in = IN_CURVES[number / 4];
  // The In curve turned half round: quadratic at 0.25 gives 1 - 0.75 * 0.75 = 0.4375.
  const auto out = [in](float t) { return 1 - in(1 - t); };
  const bool isFirstHalf = time < 0.5f;
  switch (number % 4) {
    case 0:
      return in(time);
    case 1:
      return out(time);
    case 2:
      return isFirstHalf ? in(2 * time) / 2 : 0.5f + out(2 * time - 1) / 2;
    default:
      return isFirstHalf ? out(2 * time) / 2 : 0.5f + in(2 * time - 1) / 2;
  }
}
