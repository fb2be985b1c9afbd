// Turns fingers into touch events at world positions, and remembers where each finger began and how fast it
// moves.
#pragma once
#include "core/CoreEnums.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"

// Finger id, what it did, and where in the world.
using TouchEventDelegate = Event<int, TouchType, Vec3>;

class TouchController : public Singleton<TouchController> {
 public:
  static constexpr int MAX_TOUCHES = 2;

  TouchEventDelegate touchEvent;

  Vec3 GetTouchBeganPosition(int touchIndex) const;
  Vec3 GetLastFramePosition(int touchIndex) const;
  Vec3 GetTouchVelocity(int touchIndex) const;
  // A touch that another player made; it raises no event.
  void SetProxyTouch(int touchIndex, TouchType touchType, const Vec3& worldPosition);

  void OnFrame() override;
  void OnAfterFrame() override;

 private:
  static constexpr int framesToKeep = 5;
  using Ring = std::array<Vec3, framesToKeep>;  // one place for each of the last frames
  void Remember(int touchIndex, const Vec3& position);
  Vec3 Remembered(int touchIndex, int framesAgo) const;

  std::unordered_map<int, Vec3> beginTouchPositions;
  std::unordered_map<int, Ring> previousFrameTouchPositions;
  std::set<int> activeTouchIDs;
  int currentFrame = 0;
};
