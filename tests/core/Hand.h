// A finger on the glass: what it does goes through the device's input, the camera and all that may lie in the
// way, and takes the time that a finger takes. It touches exact places of the stage; where the touch itself is
// the subject, take a Fingertip.
#pragma once
#include "core/GameController.h"
#include "platform/Platform.h"

inline Vec2 OnScreen(const Vec3& place) {
  return Vec2(Camera::Main()->WorldToScreen(place));
}

class Hand {
 public:
  void Press(const Vec3& to) {
    place = to;
    Input::PressFinger(TOUCH, Pixel());
    World::RunFrame();
  }
  void MoveTo(const Vec3& to, float seconds) {
    const Vec3 from = place;
    for (float t = Clock::FRAME; t < seconds + Clock::FRAME; t += Clock::FRAME) {
      place = glm::mix(from, to, std::min(t / seconds, 1.0f));
      Input::MoveFinger(TOUCH, Pixel());
      World::RunFrame();
    }
  }
  void Hold(float seconds) { MoveTo(place, seconds); }
  void Lift() {
    Input::LiftFinger(TOUCH, Pixel());
    World::RunFrame();
  }

  void Tap(const Vec3& to) {
    Press(to);
    Lift();
  }
  // On the display, which lies before the stage.
  void Tap(const Ref<Button>& button) {
    const Vec3 pixel = GameController::instance()->hudCamera->WorldToScreen(button->object->Position());
    Tap(Camera::Main()->ScreenToWorld(Vec2(pixel)));
  }
  void Swipe(const Vec3& from, const Vec3& to) {
    Drag(from, to, 0.1f);
    Lift();
  }
  // And holds it there.
  void Drag(const Vec3& from, const Vec3& to, float seconds) {
    Press(from);
    MoveTo(to, seconds);
  }

 private:
  static constexpr int64_t TOUCH = 1;
  Vec2 Pixel() const { return OnScreen(place); }

  Vec3 place{0};
};

// The key that phones have for going back.
inline void PressBack() {
  Input::PressKey(Key::Escape);
  World::RunFrame();
  Input::LiftKey(Key::Escape);
  World::RunFrame();
}
