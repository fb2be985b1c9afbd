#include "core/TouchController.h"

#include "platform/Platform.h"

REGISTER_COMPONENT(TouchController);

namespace {
TouchType TypeOf(FingerPhase phase) {
  switch (phase) {
    case FingerPhase::Began:
      return TouchType::Began;
    case FingerPhase::Ended:
      return TouchType::Ended;
    default:
      return TouchType::Moved;
  }
}
}  // namespace

void TouchController::OnFrame() {
  if (Input::Fingers().empty()) return;
  const Ref<Camera> camera = Camera::Main();
  const std::vector<Finger> fingers = Input::Fingers();
  for (const Finger& finger : fingers) {
    const TouchType type = TypeOf(finger.phase);
    if (type == TouchType::Began && activeTouchIDs.size() < MAX_TOUCHES) activeTouchIDs.insert(finger.id);
    if (!activeTouchIDs.contains(finger.id)) continue;  // for its whole life
    if (type == TouchType::Ended) activeTouchIDs.erase(finger.id);

    const Vec3 position = camera->ScreenToWorld(finger.position);
    if (type == TouchType::Began) {
      beginTouchPositions[finger.id] = position;
      previousFrameTouchPositions.erase(finger.id);
    }
    Remember(finger.id, position);
    touchEvent(finger.id, type, position);
  }
}

void TouchController::OnAfterFrame() {
  currentFrame = (currentFrame + 1) % framesToKeep;
}

void TouchController::Remember(int touchIndex, const Vec3& position) {
  auto [ring, isNew] = previousFrameTouchPositions.try_emplace(touchIndex);
  if (isNew) ring->second.fill(position);
  ring->second[static_cast<size_t>(currentFrame)] = position;
}

void TouchController::SetProxyTouch(int touchIndex, TouchType touchType, const Vec3& worldPosition) {
  if (touchType == TouchType::Began || touchType == TouchType::Moved) {
    beginTouchPositions.try_emplace(touchIndex, worldPosition);
    Remember(touchIndex, worldPosition);
  } else {
    beginTouchPositions.erase(touchIndex);
    previousFrameTouchPositions.erase(touchIndex);
  }
}

Vec3 TouchController::GetTouchBeganPosition(int touchIndex) const {
  const auto found = beginTouchPositions.find(touchIndex);
  return found == beginTouchPositions.end() ? Vec3(0) : found->second;
}

Vec3 TouchController::Remembered(int touchIndex, int framesAgo) const {
  const auto found = previousFrameTouchPositions.find(touchIndex);
  if (found == previousFrameTouchPositions.end()) return Vec3(0);
  return found->second[static_cast<size_t>((currentFrame + framesToKeep - framesAgo) % framesToKeep)];
}

Vec3 TouchController::GetLastFramePosition(int touchIndex) const {
  return Remembered(touchIndex, 1);
}

Vec3 TouchController::GetTouchVelocity(int touchIndex) const {
  const Vec3 way = Remembered(touchIndex, 0) - Remembered(touchIndex, framesToKeep - 1);
  return way / (Clock::FrameTime() * framesToKeep);
}
