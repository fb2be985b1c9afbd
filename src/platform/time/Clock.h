// Game time, frame time and step time. They move by whole frames only, so a test can advance the game by
// hand.
#pragma once

class Clock {
 public:
  static constexpr float FRAME = 1.0f / 60;
  static constexpr float PHYSICS_STEP = 0.02f;

  static float Time();  // game time in seconds: above 0 from the first frame, one value a frame
  static double ExactTime();
  static float FrameTime();  // the step time while a physics step runs; never 0
  static int FrameCount();
  static double RealTime();  // runs on in the background and ignores the time scale

  // Stretches game time; always above 0.
  static void SetTimeScale(float scale);

  // For the frame itself and for tests.
  static void BeginFrame();
  static void BeginPhysicsStep();
  static void EndPhysicsStep();
  static void Reset();
};
