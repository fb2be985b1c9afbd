/*
 * Checks how TouchController turns fingers into events and how DraggableObject pulls a body along.
 * Fingers set through Input are seen by the controller when the World runs its next frame, and the
 * fixture's handler then adds the event to story and keeps its place in last. The drag tests call
 * the draggable directly and need no finger.
 */
#include <gtest/gtest.h>

#include "core/DraggableObject.h"
#include "core/TouchController.h"
#include "platform/Platform.h"

namespace {
// A main camera of half height 5 in a 1600 x 1000 window: a unit is 100 pixels.
class TouchTest : public testing::Test {
 protected:
  void SetUp() override {
    Window::SetSize(1600, 1000);
    auto camera = World::Create("Camera")->Add<Camera>();
    camera->object->tag = "MainCamera";
    camera->object->SetPosition({0, 0, -10});
    controller = World::Create("Touches")->Add<TouchController>();
    controller->touchEvent.Subscribe(controller, [this](int id, TouchType type, Vec3 position) {
      story += std::to_string(id) + ToName(type)[0] + " ";
      last = position;
    });
  }
  // Turns units around the middle of the window into pixels: (1, 2) becomes (900, 700).
  static Vec2 Pixel(float x, float y) { return {x * 100 + 800, y * 100 + 500}; }

  Ref<TouchController> controller;
  std::string story;
  Vec3 last{0};
};

TEST_F(TouchTest, OnlyTwoFingersCountForTheirWholeLife) {
  // Finger 2 comes third and stays unheard, even after finger 0 has lifted and left a place free.
  // Only a finger pressed later, like 7 below, gets that place.
  for (int i = 0; i < 3; ++i) Input::PressFinger(i, Pixel(i, 0));
  World::RunFrame();
  Input::LiftFinger(0, Pixel(0, 0));
  World::RunFrame();
  World::RunFrame();
  EXPECT_EQ(story, "0B 1B 0E 1M 1M ");
  Input::PressFinger(7, Pixel(1, 2));
  World::RunFrame();
  EXPECT_LT(glm::distance(last, Vec3(1, 2, -10)), 0.001f);
}

TEST_F(TouchTest, SpeedIsThatOfTheLastFrames) {
  Input::PressFinger(0, Pixel(0, 0));
  World::RunFrame();
  Vec3 speed(1);
  controller->touchEvent.Subscribe(
      controller, [&](int id, TouchType, Vec3) { speed = controller->GetTouchVelocity(id); });
  for (int i = 1; i <= 6; ++i) {
    Input::MoveFinger(0, Pixel(i * 0.1f, 0));
    World::RunFrame();
  }
  EXPECT_NEAR(speed.x, 0.4f / (5 * Clock::FRAME), 0.01f);  // four steps over five frames
  EXPECT_EQ(controller->GetTouchBeganPosition(0), Vec3(0, 0, -10));
  EXPECT_EQ(controller->GetTouchVelocity(5), Vec3(0));

  // A second Began for the same id does not move the starting point. Ended forgets the touch, and
  // an unknown touch has its start at zero.
  controller->SetProxyTouch(105, TouchType::Began, {1, 1, 0});
  controller->SetProxyTouch(105, TouchType::Began, {2, 2, 0});
  EXPECT_EQ(controller->GetTouchBeganPosition(105), Vec3(1, 1, 0));
  controller->SetProxyTouch(105, TouchType::Ended, {2, 2, 0});
  EXPECT_EQ(controller->GetTouchBeganPosition(105), Vec3(0));
}

TEST_F(TouchTest, ADragPullsTheBodyAndGivesItBackAsItWas) {
  auto thing = World::Create("Thing");
  auto box = thing->Add<BoxCollider>();
  auto body = thing->Add<Rigidbody>();
  body->mass = 3;
  body->drag = 0.5f;
  auto draggable = thing->Add<DraggableObject>();
  draggable->collidersToDisable = {box, nullptr};
  int drags = 0;
  // A begin counts 1 and an end 10, so the 11 expected below means one of each. If finger 1 could
  // begin a second drag, the sum would be 12.
  draggable->draggingObjectDelegate.Subscribe(draggable, [&](bool begins) { drags += begins ? 1 : 10; });

  draggable->TouchAction(0, TouchType::Began, {0, 0, -10});
  draggable->TouchAction(1, TouchType::Began, {0, 0, -10});
  EXPECT_EQ(body->mass, 100);
  EXPECT_FALSE(box->IsEnabled());
  EXPECT_EQ(World::FindFirst<SpringJoint>()->spring, 50000);
  for (int i = 0; i < 120; ++i) {
    draggable->TouchAction(0, TouchType::Moved, {3, 2, -10});
    World::RunFrame();
  }
  EXPECT_NEAR(thing->Position().x, 3, 0.2f);
  EXPECT_NEAR(thing->Position().y, 2, 0.3f);
  // Set in the middle of a drag, the new value must wait: the body keeps its drag of 20 until the
  // finger lifts, and then gets 0.7, not the 0.5 it began with.
  draggable->SetOriginalDrag(0.7f);
  EXPECT_EQ(body->drag, 20);
  draggable->TouchAction(0, TouchType::Ended, Vec3(0));
  World::RunFrame();
  EXPECT_EQ(drags, 11);
  EXPECT_EQ(body->mass, 3);
  EXPECT_EQ(body->drag, 0.7f);
  EXPECT_TRUE(box->IsEnabled());
  EXPECT_FALSE(World::Find("Rigidbody dragger"));

  body->drag = 4;  // it has come into water
  // Without a drag there is nothing to give back, so the 0.7 from the last one must not overwrite
  // the 4.
  draggable->ResetTouch();
  EXPECT_EQ(body->drag, 4) << "no finger had changed it";
}

TEST_F(TouchTest, AFingerThatNeverEndsLetsGoByItself) {
  auto thing = World::Create("Thing");
  thing->Add<Rigidbody>()->useGravity = false;
  auto draggable = thing->Add<DraggableObject>();
  // The limit of one second runs from the begin: at 0.9 the thing is still held, at 1.1 it is
  // free.
  draggable->resetTouchTime = 1;
  draggable->TouchBegan({0, 0, 0});
  World::RunFor(0.9f);
  EXPECT_TRUE(draggable->isBeingDragged);
  World::RunFor(0.2f);
  EXPECT_FALSE(draggable->isBeingDragged);
}
}  // namespace
