// The curves along which motions run.
#pragma once
#include "platform/objects/Enum.h"

// In starts gently, Out ends gently, InOut both, OutIn neither.
// clang-format off
ENUM(Easing, Default = -1, Linear = 0,
     BackIn, BackOut, BackInOut, BackOutIn,
     BounceIn, BounceOut, BounceInOut, BounceOutIn,
     CircularIn, CircularOut, CircularInOut, CircularOutIn,
     CubicIn, CubicOut, CubicInOut, CubicOutIn,
     ElasticIn, ElasticOut, ElasticInOut, ElasticOutIn,
     ExponentialIn, ExponentialOut, ExponentialInOut, ExponentialOutIn,
     QuadraticIn, QuadraticOut, QuadraticInOut, QuadraticOutIn,
     QuarticIn, QuarticOut, QuarticInOut, QuarticOutIn,
     QuinticIn, QuinticOut, QuinticInOut, QuinticOutIn,
     SinusoidalIn, SinusoidalOut, SinusoidalInOut, SinusoidalOutIn,
     Spring)
// clang-format on

// How much of the way is done when that much of the time has passed. It may overshoot, but is 0 at 0 and 1
// at 1.
float Ease(Easing easing, float time);
