/*
 * Follows at most MAX_TOUCHES fingers and raises an event for each of them in every frame in which
 * the input lists them. OnFrame updates the start, rest and recent positions before the event, so
 * listeners can ask for them at once. Proxy touches fill the same start and position maps under
 * their own ids. OnAfterFrame then moves the shared ring index on, after the frame's positions are
 * written.
 */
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
  // The loop's own list, which listeners of touchEvent can't change under it.
  const std::vector<Finger> fingers = Input::Fingers();
  for (const Finger& finger : fingers) {
    const TouchType type = TypeOf(finger.phase);
    if (type == TouchType::Began && activeTouchIDs.size() < MAX_TOUCHES) activeTouchIDs.insert(finger.id);
    // Only Began admits an id. A third finger that lands while two are held stays ignored even
    // after one of them lifts.
    if (!activeTouchIDs.contains(finger.id)) continue;  // for its whole life
    // Frees the place for fingers later in this same loop; the Ended event below still goes out.
    if (type == TouchType::Ended) activeTouchIDs.erase(finger.id);

    WatchRest(finger);
    const Vec3 position = camera->ScreenToWorld(finger.position);
    if (type == TouchType::Began) {
      beginTouchPositions[finger.id] = position;
      // An id may be used again. Without this the new touch would take its speed from the old
      // one's places.
      previousFrameTouchPositions.erase(finger.id);
    }
    Remember(finger.id, position);
    touchEvent(finger.id, type, position);
  }
}

void TouchController::WatchRest(const Finger& finger) {
  constexpr float STILL = 1.5f;  // mm; no finger lies quite still
  if (finger.phase == FingerPhase::Began) {
    rests[finger.id] = {finger.position, Clock::Time()};
  } else if (rests.contains(finger.id) &&
             glm::distance(finger.position, rests[finger.id].place) > STILL * Window::Millimetre()) {
    rests.erase(finger.id);
  }
}

bool TouchController::IsPalm(int touchIndex) const {
  constexpr float LONGEST_TAP = 0.24f, REACH = 8;  // mm from the side
  const auto rest = rests.find(touchIndex);
  if (rest == rests.end() || Clock::Time() - rest->second.since < LONGEST_TAP) return false;
  // Measured from the picture's left edge, not the window's. In a picture 1000 wide, a finger at
  // 980 is 20 from the nearer side; at 5 pixels a millimetre the reach is 40, so it counts.
  const float place = rest->second.place.x - Window::PictureCorner().x;
  return std::min(place, Window::PictureSize().x - place) < REACH * Window::Millimetre();
}

void TouchController::OnAfterFrame() {
  currentFrame = (currentFrame + 1) % framesToKeep;
}

void TouchController::Remember(int touchIndex, const Vec3& position) {
  auto [ring, isNew] = previousFrameTouchPositions.try_emplace(touchIndex);
  // A new touch fills the whole ring with its first position, so its speed starts at zero instead
  // of leaping from the origin.
  if (isNew) ring->second.fill(position);
  ring->second[static_cast<size_t>(currentFrame)] = position;
}

void TouchController::SetProxyTouch(int touchIndex, TouchType touchType, const Vec3& worldPosition) {
  if (touchType == TouchType::Began || touchType == TouchType::Moved) {
    // Keeps a start that is already known, and lets a touch first heard of as Moved begin there.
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

// framesAgo runs from 0 to framesToKeep - 1. With currentFrame 1, four frames ago is (1 + 5 - 4) %
// 5 = 2, the slot written next and so the oldest. An unknown id gives the origin for any age.
Vec3 TouchController::Remembered(int touchIndex, int framesAgo) const {
  const auto found = previousFrameTouchPositions.find(touchIndex);
  if (found == previousFrameTouchPositions.end()) return Vec3(0);
  return found->second[static_cast<size_t>((currentFrame + framesToKeep - framesAgo) % framesToKeep)];
}

Vec3 TouchController::GetTouchVelocity(int touchIndex) const {
  const Vec3 way = Remembered(touchIndex, 0) - Remembered(touchIndex, framesToKeep - 1);
  return way / (Clock::FrameTime() * framesToKeep);
}
