// The fingers on the screen, the keys and the tilt of the device, as they stand in this frame.
#pragma once
#include <cstdint>
#include <vector>

#include "platform/maths/Types.h"
#include "platform/objects/Enum.h"

enum class FingerPhase { Began, Moved, Ended };

// It begins in one frame, moves in every frame while it is down, even when still, and ends in one frame.
struct Finger {
  int id;  // a small number from 0
  FingerPhase phase;
  Vec2 position;  // pixels from the window's lower left corner
};

// clang-format off
ENUM(Key, Escape, Return, Space, Backspace, Tab, Left, Right, Up, Down, LeftAlt, LeftShift, RightAlt, RightShift,
     A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
     Number0, Number1, Number2, Number3, Number4, Number5, Number6, Number7, Number8, Number9)
// clang-format on

// How far the mouse's wheel was turned in this frame, in notches to the right and up.
struct WheelTurn {
  Vec2 notches{0};
  Vec2 position{0};  // of the mouse
};

class Input {
 public:
  static const std::vector<Finger>& Fingers();  // the first to touch comes first
  // Fingers are wide: this is what one touches beside its middle, the nearest points first. For what is hard
  // to hit it may count as wider.
  static std::vector<Vec2> BesideFinger(const Vec2& middle, float width = 1);
  static bool WentDown(Key key);  // in this frame
  static bool IsHeld(Key key);
  static const WheelTurn& Wheel();
  static Vec3 Tilt();  // where down is, in units of g

  // What happens to the device, or is played by a test. It shows from the next frame on. Thumbs that rest
  // beside the picture mean nothing, and a finger that leaves it stays at its edge.
  static void PressFinger(int64_t touch, const Vec2& position);
  static void MoveFinger(int64_t touch, const Vec2& position);
  static void LiftFinger(int64_t touch, const Vec2& position);
  static void TurnWheel(const Vec2& notches, const Vec2& position);
  static void PressKey(Key key);
  static void LiftKey(Key key);
  static void LiftEverything();  // the window no longer hears of fingers and keys
  static void SetTilt(const Vec3& tilt);

  static void BeginFrame();
  static void Clear();
};
