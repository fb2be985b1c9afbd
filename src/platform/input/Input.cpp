/*
 * Gathers what the device reports between frames and shows it to the game as a picture that holds
 * for one frame. Presses, moves and wheel turns collect in touches, pressed and turning;
 * BeginFrame carries them over into fingers, wentDown and turned, which the questions read. It
 * must therefore run once per frame, before the game asks. Held keys and tilt are read directly.
 */
#include "platform/input/Input.h"

#include <algorithm>
#include <set>

#include "platform/drawing/Window.h"

namespace {

struct Touch {
  int64_t touch;  // the device's own number, which it may use again at once
  Finger finger;
  Vec2 position;  // the newest one
  bool isNew = true, isLifted = false;
};

const Vec3 UPRIGHT(0, -1, 0);
std::vector<Touch> touches;
std::vector<Finger> fingers;
std::set<Key> pressed, wentDown, held;
WheelTurn turning, turned;
Vec3 tilt = UPRIGHT;

Touch* FindTouch(int64_t touch) {
  // Lifted touches are passed over: one may still wait to show its end while the device already
  // uses its number for a new touch.
  auto found = std::find_if(touches.begin(), touches.end(),
                            [&](const Touch& t) { return t.touch == touch && !t.isLifted; });
  return found == touches.end() ? nullptr : &*found;
}

int FreeId() {
  // The smallest number not in use: with 0 and 2 taken it is 1. A lifted touch keeps its own until
  // BeginFrame drops it.
  int id = 0;
  while (std::any_of(touches.begin(), touches.end(), [&](const Touch& t) { return t.finger.id == id; })) ++id;
  return id;
}

}  // namespace

const std::vector<Finger>& Input::Fingers() {
  return fingers;
}
std::vector<Vec2> Input::BesideFinger(const Vec2& middle, float width) {
  constexpr float FINGERTIP = 1.5f;  // mm, from its middle
  std::vector<Vec2> points;
  for (const float share : {0.5f, 1.0f}) {
    // Two rings of twelve points, the inner one first. With width 2 they lie 1.5 and 3 mm from the
    // middle.
    const Vec3 way(share * width * FINGERTIP * Window::Millimetre(), 0, 0);
    for (int turn = 0; turn < 360; turn += 30) {
      points.push_back(middle + Vec2(Roll(static_cast<float>(turn)) * way));
    }
  }
  return points;
}
bool Input::WentDown(Key key) {
  return wentDown.contains(key);
}
bool Input::IsHeld(Key key) {
  // A key pressed and lifted between two frames is no longer in held, yet counts for the one frame
  // that shows it.
  return held.contains(key) || wentDown.contains(key);
}
const WheelTurn& Input::Wheel() {
  return turned;
}
Vec3 Input::Tilt() {
  return tilt;
}

void Input::PressFinger(int64_t touch, const Vec2& position) {
  LiftFinger(touch, position);  // unless the device has forgotten to
  // A point outside the picture is moved by NearestInPicture and so differs from itself.
  if (position != Window::NearestInPicture(position)) return;
  touches.push_back({touch, {FreeId(), FingerPhase::Began, position}, position});
}

void Input::MoveFinger(int64_t touch, const Vec2& position) {
  if (Touch* known = FindTouch(touch)) known->position = Window::NearestInPicture(position);
}

void Input::LiftFinger(int64_t touch, const Vec2& position) {
  // The last position must be stored first, since FindTouch no longer finds a lifted touch.
  MoveFinger(touch, position);
  if (Touch* known = FindTouch(touch)) known->isLifted = true;
}

void Input::TurnWheel(const Vec2& notches, const Vec2& position) {
  // Several turns within a frame add up, while the newest position wins.
  turning = {turning.notches + notches, position};
}

void Input::PressKey(Key key) {
  // Repeats find the key in held already, so it goes down once until it is lifted.
  if (held.insert(key).second) pressed.insert(key);
}

void Input::LiftKey(Key key) {
  held.erase(key);
}

void Input::LiftEverything() {
  for (Touch& touch : touches) touch.isLifted = true;
  // Keys in pressed stay there, so a press just before still shows in the next frame.
  held.clear();
}

void Input::SetTilt(const Vec3& newTilt) {
  tilt = newTilt;
}

void Input::BeginFrame() {
  wentDown = std::exchange(pressed, {});
  turned = std::exchange(turning, {});
  // These have had their one frame as Ended; dropping them frees their ids.
  std::erase_if(touches, [](const Touch& touch) { return touch.finger.phase == FingerPhase::Ended; });
  fingers.clear();
  for (Touch& touch : touches) {
    // A tap shorter than a frame begins in one and ends in the next.
    if (!std::exchange(touch.isNew, false)) {
      // Skipped in a touch's first frame, which shows Began at the place of the press. Whatever
      // moved or lifted it since then shows one frame later.
      touch.finger.phase = touch.isLifted ? FingerPhase::Ended : FingerPhase::Moved;
      touch.finger.position = touch.position;
    }
    fingers.push_back(touch.finger);
  }
}

void Input::Clear() {
  touches.clear();
  fingers.clear();
  pressed.clear();
  wentDown.clear();
  held.clear();
  turning = turned = {};
  tilt = UPRIGHT;
}
