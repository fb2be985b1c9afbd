// A finger as people have it: it lands a little beside the place it means, rests there for a moment and is
// never quite still. Places are pixels of the window, and all of it takes the time that it takes people.
#pragma once
#include <random>

#include "platform/Platform.h"

class Fingertip {
 public:
  explicit Fingertip(int64_t number = 1) : touch(number) {}

  void Press(const Vec2& meant) {
    constexpr float MISS = 1.7f, TOO_LOW = 0.5f;
    std::normal_distribution<float> miss(0, MISS);
    const float right = miss(luck), up = miss(luck) - TOO_LOW;
    place = meant + Vec2(right, up) * Window::Millimetre();
    Input::PressFinger(touch, place);
    World::RunFrame();
  }
  void MoveTo(const Vec2& to, float seconds) {
    const Vec2 from = place;
    for (float t = Clock::FRAME; t < seconds + Clock::FRAME; t += Clock::FRAME) {
      place = glm::mix(from, to, std::min(t / seconds, 1.0f));
      Input::MoveFinger(touch, place);
      World::RunFrame();
    }
  }
  void Lift() {
    Input::LiftFinger(touch, place);
    World::RunFrame();
  }

  void Tap(const Vec2& meant) {
    Press(meant);
    const Vec3 slip = Roll(Between(0, 360)) * Vec3(Between(0.3f, 1.5f), 0, 0);
    MoveTo(place + Vec2(slip) * Window::Millimetre(), Between(0.06f, 0.14f));
    Lift();
  }
  void Swipe(const Vec2& from, const Vec2& to, float seconds) {
    Press(from);
    MoveTo(to, seconds);
    Lift();
  }

 private:
  float Between(float low, float high) { return std::uniform_real_distribution<float>(low, high)(luck); }

  int64_t touch;
  Vec2 place{0};
  std::mt19937 luck{7};  // of its own, so that it changes nothing in the game
};
