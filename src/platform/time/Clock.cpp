/*
 * Holds one game time for the whole program, which moves only in BeginFrame. Between
 * BeginPhysicsStep and EndPhysicsStep, FrameTime gives the fixed step, which the time scale does
 * not change.
 */
#include "platform/time/Clock.h"

#include <algorithm>
#include <chrono>

namespace {
double gameTime = 0;
float timeScale = 1;
int frameCount = 0;
bool inPhysicsStep = false;
}  // namespace

float Clock::Time() {
  return static_cast<float>(gameTime);
}
double Clock::ExactTime() {
  return gameTime;
}
float Clock::FrameTime() {
  return inPhysicsStep ? PHYSICS_STEP : FRAME * timeScale;
}
int Clock::FrameCount() {
  return frameCount;
}

double Clock::RealTime() {
  using namespace std::chrono;
  return duration<double>(steady_clock::now().time_since_epoch()).count();
}

void Clock::SetTimeScale(float scale) {
  timeScale = std::max(scale, 0.0001f);
}

void Clock::BeginFrame() {
  // Summed as a double, since a float would lose more and more of each small step as the game time
  // grows.
  gameTime += double{FRAME} * timeScale;
  ++frameCount;
}
void Clock::BeginPhysicsStep() {
  inPhysicsStep = true;
}
void Clock::EndPhysicsStep() {
  inPhysicsStep = false;
}

void Clock::Reset() {
  gameTime = 0;
  timeScale = 1;
  frameCount = 0;
  inPhysicsStep = false;
}
