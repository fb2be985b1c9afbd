/*
 * Tests how presses, moves and lifts become the fingers and keys of a frame. Events only collect
 * until Input::BeginFrame, which the fixture's Frame calls before it tells the fingers as text.
 * Order therefore matters: what is sent between two frames is seen together in the second.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include "platform/drawing/Window.h"
#include "platform/input/DeviceInput.h"
#include "platform/input/Input.h"

namespace {

class InputTest : public testing::Test {
 protected:
  // One frame, told as "id phase x" of each finger.
  std::string Frame() {
    Input::BeginFrame();
    std::string text;
    for (const Finger& finger : Input::Fingers()) {
      // In the order of the phase enum, whose value is the index.
      const char* phases[] = {"began", "moved", "ended"};
      text += std::to_string(finger.id) + " " + phases[static_cast<int>(finger.phase)] + " " +
              std::to_string(static_cast<int>(finger.position.x)) + "; ";
    }
    return text;
  }
};

}  // namespace

TEST_F(InputTest, AFingerBeginsMovesAndEnds) {
  Input::PressFinger(700, {10, 0});
  EXPECT_EQ(Frame(), "0 began 10; ");
  EXPECT_EQ(Frame(), "0 moved 10; ");
  Input::MoveFinger(700, {20, 0});
  Input::PressFinger(900, {50, 0});
  EXPECT_EQ(Frame(), "0 moved 20; 1 began 50; ");
  // The numbers 700 and 900 are the device's; the game sees small ids of its own, so 700 comes
  // back below as another finger.
  Input::LiftFinger(700, {30, 0});
  EXPECT_EQ(Frame(), "0 ended 30; 1 moved 50; ");
  Input::PressFinger(700, {40, 0});
  EXPECT_EQ(Frame(), "1 moved 50; 2 began 40; ");  // an id rests for a frame
  EXPECT_EQ(Frame(), "1 moved 50; 2 moved 40; ");
}

TEST_F(InputTest, QuickTapsKeepBothPhases) {
  for (float x : {10, 20}) {
    Input::PressFinger(1, {x, 0});
    Input::LiftFinger(1, {x, 0});
  }
  // Both taps were lifted before the frame began, so their ends are held back to the next one and
  // no tap is lost.
  EXPECT_EQ(Frame(), "0 began 10; 1 began 20; ");
  EXPECT_EQ(Frame(), "0 ended 10; 1 ended 20; ");
  EXPECT_EQ(Frame(), "");
}

TEST_F(InputTest, OnlyThePictureFeelsFingers) {
  // The picture is 450 * 16 / 9 = 800 wide, with a bar of 100 on either side, so it reaches from x
  // = 100 to 900. A press in a bar is ignored even if the finger moves in later, while a finger
  // already down is held at the edge: 950 becomes 900.
  Window::SetSize(1000, 450);  // 800 of them picture
  Input::PressFinger(1, {50, 200});
  Input::PressFinger(2, {500, 200});
  EXPECT_EQ(Frame(), "0 began 500; ");
  Input::MoveFinger(1, {300, 200});
  Input::MoveFinger(2, {950, 200});
  EXPECT_EQ(Frame(), "0 moved 900; ");
}

TEST_F(InputTest, LosingTheWindowEndsEverythingOnce) {
  Input::PressFinger(1, {10, 0});
  Input::PressKey(Key::Escape);
  Frame();
  EXPECT_TRUE(Input::WentDown(Key::Escape));
  Input::LiftEverything();
  EXPECT_EQ(Frame(), "0 ended 10; ");
  EXPECT_FALSE(Input::IsHeld(Key::Escape));
  // The late lift of a finger that has already ended must not end it again.
  Input::LiftFinger(1, {10, 0});
  EXPECT_EQ(Frame(), "");
}

TEST_F(InputTest, KeysGoDownOnceAndAreHeld) {
  Input::PressKey(Key::F);
  Input::PressKey(Key::F);  // the keyboard repeats
  Frame();
  EXPECT_TRUE(Input::WentDown(Key::F) && Input::IsHeld(Key::F));
  Input::PressKey(Key::F);
  Frame();
  EXPECT_TRUE(!Input::WentDown(Key::F) && Input::IsHeld(Key::F));
  // Pressed and lifted between two frames, the key still counts as down for one frame.
  Input::PressKey(Key::G);
  Input::LiftKey(Key::G);
  Frame();
  EXPECT_TRUE(Input::WentDown(Key::G));
  Frame();
  EXPECT_FALSE(Input::IsHeld(Key::G));
}

TEST_F(InputTest, ReadsTheWindowsEvents) {
  auto send = [](auto change) {
    SDL_Event event{};
    change(event);
    // The window is 100 by 50 units but 200 by 100 pixels, so places double. With y counted from
    // the bottom, (25, 10) becomes (50, 100 - 20).
    DeviceInput::Handle(event, {100, 50}, {200, 100});
  };
  send([](SDL_Event& e) {
    e.type = SDL_MOUSEBUTTONDOWN;
    e.button.button = SDL_BUTTON_LEFT;
    e.button.x = 25;
    e.button.y = 10;
  });
  send([](SDL_Event& e) {
    e.type = SDL_MOUSEBUTTONDOWN;
    e.button.button = SDL_BUTTON_LEFT;
    e.button.which = SDL_TOUCH_MOUSEID;  // the echo of a touch
  });
  send([](SDL_Event& e) {
    e.type = SDL_KEYDOWN;
    e.key.keysym.scancode = SDL_SCANCODE_LALT;
  });
  send([](SDL_Event& e) {
    e.type = SDL_KEYDOWN;
    e.key.keysym.scancode = SDL_SCANCODE_3;
  });
  Input::BeginFrame();
  ASSERT_EQ(Input::Fingers().size(), 1u);
  EXPECT_EQ(Input::Fingers()[0].position, Vec2(50, 80));
  EXPECT_TRUE(Input::IsHeld(Key::LeftAlt) && Input::IsHeld(Key::Number3));
  EXPECT_EQ(Input::Tilt(), Vec3(0, -1, 0));
}
