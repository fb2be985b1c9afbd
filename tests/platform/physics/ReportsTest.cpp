/*
 * Checks which news of contacts and triggers reaches the listeners on both sides, in what order
 * and how often. Things are built from PARTS, given a Listener each, and stepped; the lines heard
 * are then compared. News is given after the physics of a step, so a listener may change
 * velocities or destroy objects, and the tests do both. Where something is removed or destroyed,
 * the world is run for a moment in place of bare steps.
 */
#include "platform/physics/Things.h"

namespace {
// The order matters: IsTrigger takes the last three for triggers, and the tests pick parts by
// index, with 0 the only one that is moved by forces.
const char* const PARTS[][2] = {
    {"dynamic", R"("BoxCollider": {}, "Rigidbody": {"useGravity": false})"},
    {"kinematic", R"("BoxCollider": {}, "Rigidbody": {"isKinematic": true})"},
    {"fixed", R"("BoxCollider": {})"},
    {"dynamic trigger", R"("BoxCollider": {"isTrigger": true}, "Rigidbody": {"useGravity": false})"},
    {"kinematic trigger", R"("BoxCollider": {"isTrigger": true}, "Rigidbody": {"isKinematic": true})"},
    {"fixed trigger", R"("BoxCollider": {"isTrigger": true})"},
};
bool IsTrigger(int part) {
  return part >= 3;
}
}  // namespace

TEST(Reports, TellBothSidesOfEveryPairThatMeets) {
  for (int a = 0; a < 6; ++a) {
    for (int b = 0; b < 6; ++b) {
      auto first = Thing(PARTS[a][1]), second = Thing(PARTS[b][1], {0.9f, 0, 0});
      auto one = Listen(first, "first"), two = Listen(second, "second");
      RunSteps(1);
      // Solid parts meet only if one of them is dynamic, so a kinematic box in a fixed one stays
      // silent. A trigger notices every kind, even another fixed trigger.
      const bool touch = !IsTrigger(a) && !IsTrigger(b) && (a == 0 || b == 0);
      const bool overlap = IsTrigger(a) || IsTrigger(b);
      const std::string news = touch ? "start " : "enter ";
      // The condition serves as the length: one line if they meet, an empty list if not.
      const std::vector<std::string> heardByFirst(touch || overlap, news + "second"),
          heardBySecond(touch || overlap, news + "first");
      EXPECT_EQ(one->heard, heardByFirst) << PARTS[a][0] << " and " << PARTS[b][0];
      EXPECT_EQ(two->heard, heardBySecond) << PARTS[a][0] << " and " << PARTS[b][0];
      World::Clear();
    }
  }
}

TEST(Reports, AContactStartsOnceStaysEveryStepAndEnds) {
  auto floor = Thing(R"("BoxCollider": {"size": [20, 1, 5]})", {0, -1, 0});
  // The gap is 0.4 and the box moves 0.2 in a step, so the contact starts early and leaves room
  // for at least 7 stays in 10 steps.
  auto box = Thing(PARTS[0][1], {0, 0.4f, 0});
  BodyOf(box)->velocity = {0, -10, 0};
  auto below = Listen(floor, "floor"), above = Listen(box, "box");
  RunSteps(10);
  ASSERT_EQ(above->Count("start floor"), 1);
  EXPECT_GE(above->Count("stay floor"), 7);
  // The relative velocity is the other's less one's own, 0 - (-10) for the box, and the normal
  // points towards the listener. Both therefore change sign for the floor.
  EXPECT_NEAR(above->contacts[0].relativeVelocity.y, 10, 0.01f);
  EXPECT_NEAR(below->contacts[0].relativeVelocity.y, -10, 0.01f);
  ASSERT_FALSE(above->contacts[0].points.empty());
  EXPECT_NEAR(above->contacts[0].points[0].normal.y, 1, 0.01f);
  EXPECT_NEAR(below->contacts[0].points[0].normal.y, -1, 0.01f);
  // A jump far away, without any push, must still end the contact for both sides.
  box->SetPosition({1000, 1000, 1000});
  RunSteps(2);
  EXPECT_EQ(above->Count("end floor"), 1);
  EXPECT_EQ(below->heard.back(), "end box");
}

TEST(Reports, AVelocitySetInAReportIsTheOneTheBodyLeavesWith) {
  Thing(R"("BoxCollider": {"size": [1, 10, 10]})");
  auto disc = Thing(PARTS[0][1], {3, 0, 0});
  auto listener = Listen(disc, "disc");
  BodyOf(disc)->velocity = {-30, 0, 0};
  // This runs once the solver has dealt with the hit, so the new velocity must not be overwritten
  // by the bounce.
  listener->onContact = [&] { BodyOf(disc)->velocity = {0, 25, 0}; };
  RunSteps(10);
  EXPECT_NEAR(BodyOf(disc)->velocity.y, 25, 0.5f);
}

TEST(Reports, TriggersNoticeWhatIsSwitchedOnGrownOrMovedOverSomething) {
  struct Case {
    const char* what;
    void (*change)(const Ref<SceneObject>& trigger);
  };
  for (const Case& c : {
           Case{"switched on", [](const Ref<SceneObject>& t) { t->SetActive(true); }},
           Case{"moved", [](const Ref<SceneObject>& t) { t->SetActive(true), t->SetPosition({0.5f, 0, 0}); }},
           Case{
               "grown",
               [](const Ref<SceneObject>& t) { t->SetActive(true), t->Get<BoxCollider>()->size = Vec3(15); }},
       }) {
    auto wall = Thing(PARTS[2][1]);
    // The text is compared through std::string, as == on two char pointers would compare
    // addresses. Only the first case starts over the wall; the others must get there by moving, or
    // by growing to reach 7.5 from 5 away.
    auto trigger = Thing(PARTS[5][1], {c.what == std::string("switched on") ? 0.5f : 5, 0, 0});
    auto listener = Listen(wall, "wall");
    trigger->tag = "trigger";
    trigger->SetActive(false);
    RunSteps(2);
    EXPECT_TRUE(listener->heard.empty());
    c.change(trigger);
    RunSteps(2);
    // Neither object has a body, yet the first step must bring the entry and the second the stay.
    EXPECT_EQ(listener->heard, (std::vector<std::string>{"enter trigger", "inside trigger"})) << c.what;
    World::Clear();
  }
}

TEST(Reports, WhoeverEntersATriggerAlsoLeavesIt) {
  struct Case {
    const char* what;
    void (*leave)(const Ref<SceneObject>& fish);
  };
  for (const Case& c : {
           Case{"parked", [](const Ref<SceneObject>& f) { f->SetPosition({1000, 1000, 1000}); }},
           Case{"switched off", [](const Ref<SceneObject>& f) { f->SetActive(false); }},
           Case{"collider off", [](const Ref<SceneObject>& f) { f->Get<Collider>()->SetEnabled(false); }},
           Case{"collider removed", [](const Ref<SceneObject>& f) { World::Remove(f->Get<BoxCollider>()); }},
           Case{"destroyed", [](const Ref<SceneObject>& f) { World::Destroy(f); }},
           Case{"not detected", [](const Ref<SceneObject>& f) { BodyOf(f)->detectCollisions = false; }},
           Case{"shrunk", [](const Ref<SceneObject>& f) { f->SetLocalScale(Vec3(0)), f->Move({0, 3, 0}); }},
       }) {
    auto water = Thing(R"("BoxCollider": {"isTrigger": true, "size": [4, 4, 4]})");
    auto fish = Thing(PARTS[0][1]);
    auto listener = Listen(water, "water");
    fish->tag = "fish";
    World::RunFor(0.05f);
    EXPECT_EQ(listener->Count("enter fish"), 1);
    c.leave(fish);
    World::RunFor(0.05f);
    // However the fish goes, the water must hear one exit with its tag, even if the fish has been
    // destroyed, and no "inside" may follow it.
    EXPECT_EQ(listener->Count("exit fish"), 1) << c.what;
    EXPECT_EQ(listener->heard.back(), "exit fish") << c.what;
    World::Clear();
  }
}

TEST(Reports, ATriggerTellsOfEachColliderOfABody) {
  auto water = Thing(R"("BoxCollider": {"isTrigger": true, "size": [9, 9, 9]})");
  auto boss = Thing(R"("SphereCollider": {}, "Rigidbody": {"useGravity": false})");
  auto hand = Thing(R"("SphereCollider": {})", {1, 0, 0});
  // Without a Rigidbody of its own, the hand becomes a part of the boss's body.
  hand->SetParent(boss);
  hand->tag = "hand";
  auto listener = Listen(water, "water"), whole = Listen(boss, "boss");
  RunSteps(2);
  EXPECT_EQ(listener->heard,
            (std::vector<std::string>{"enter boss", "enter hand", "inside boss", "inside hand"}));
  // The listener on the body is told once for each of its two colliders, both for the same step.
  EXPECT_EQ(whole->Count("inside water"), 2);
}

TEST(Reports, AreDroppedWhenAPartyHasGoneByThen) {
  auto bomb = Thing(PARTS[0][1]), wall = Thing(PARTS[2][1], {0.9f, 0, 0});
  auto first = Listen(bomb, "bomb"), second = Listen(wall, "wall");
  // The bomb destroys itself in its own report. The wall's news of the same contact is then
  // dropped, so that it is never handed a partner that has gone.
  first->onContact = [&] { World::Destroy(bomb); };
  RunSteps(2);
  EXPECT_EQ(first->heard, std::vector<std::string>{"start wall"});
  EXPECT_TRUE(second->heard.empty());
}

TEST(Reports, LayersDecideWhoMeets) {
  Layers::SetMeet(3, 4, false);
  for (int layer : {4, 5}) {
    auto one = Thing(PARTS[0][1]), two = Thing(PARTS[2][1], {0.9f, 0, 0});
    one->SetLayer(3);
    two->SetLayer(0);
    auto listener = Listen(one, "one");
    two->tag = "two";
    RunSteps(1);
    EXPECT_EQ(listener->Count("start two"), 1);
    one->SetPosition({0, 5, 0});
    // A step apart ends the first contact, so that meeting again can count as a new start.
    RunSteps(1);
    two->SetLayer(layer);
    one->SetPosition({0, 0, 0});
    RunSteps(1);
    EXPECT_EQ(listener->Count("start two"), layer == 5 ? 2 : 1);
    World::Clear();
  }
  // The rule is not tied to the objects of this test and is put back for those that follow.
  Layers::SetMeet(3, 4, true);
}
