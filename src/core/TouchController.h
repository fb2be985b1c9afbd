// Turns fingers into touch events at world positions, and remembers where each finger began and how fast it
// moves.
#pragma once
#include "core/CoreEnums.h"
#include "core/Singleton.h"
#include "platform/input/Input.h"
#include "platform/objects/Event.h"

// Finger id, what it did, and where in the world.
using TouchEventDelegate = Event<int, TouchType, Vec3>;

class TouchController : public Singleton<TouchController> {
 public:
  static constexpr int MAX_TOUCHES = 2;

  TouchEventDelegate touchEvent;

  Vec3 GetTouchBeganPosition(int touchIndex) const;
  Vec3 GetTouchVelocity(int touchIndex) const;
  // It has come down at the side of the screen and lain still since: a palm, or the thumb that holds the
  // device.
  bool IsPalm(int touchIndex) const;
  // A touch that another player made; it raises no event.
  void SetProxyTouch(int touchIndex, TouchType touchType, const Vec3& worldPosition);

  void OnFrame() override;
  void OnAfterFrame() override;

 private:
  static constexpr int framesToKeep = 5;
  using Ring = std::array<Vec3, framesToKeep>;  // one place for each of the last frames
  void WatchRest(const Finger& finger);
  void Remember(int touchIndex, const Vec3& position);
  Vec3 Remembered(int touchIndex, int framesAgo) const;

  std::unordered_map<int, Vec3> beginTouchPositions;
  std::unordered_map<int, Ring> previousFrameTouchPositions;
  std::set<int> activeTouchIDs;
  struct Rest {
    Vec2 place;  // on the screen
    float since;
  };
  std::unordered_map<int, Rest> rests;  // of fingers that haven't moved yet
  int currentFrame = 0;
};
