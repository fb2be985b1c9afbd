/*
 * Runs single bodies through a known number of steps and compares velocities and places with
 * values worked out by hand. Most tests build a thing from component text, set its body up, step,
 * check, and clear the world before the next case. The expected numbers rest on a step of 0.02
 * seconds and a downward gravity of 49. Later tests cover thin and fast colliders, broken values,
 * sleeping bodies and colliders sized by pictures or scales.
 */
#include <limits>

#include "platform/drawing/Sprite.h"
#include "platform/physics/Things.h"

namespace {
constexpr float NOTHING = std::numeric_limits<float>::quiet_NaN();

// Gravity and angular drag are off, so that a velocity read after a step comes from the test's own
// pushes.
const char* const BALL = R"("SphereCollider": {}, "Rigidbody": {"useGravity": false, "angularDrag": 0})";
}  // namespace

TEST(Bodies, PushesChangeTheVelocityByTheirModeInOneStepOnly) {
  struct Case {
    ForceMode mode;
    float change;
  };
  // The two pushes add up to 100. On mass 4, Force gives 100 * 0.02 / 4 = 0.5 and Impulse 25,
  // while VelocityChange gives 100 and Acceleration 2 whatever the mass.
  for (const Case& c : {Case{ForceMode::Force, 100 * 0.02f / 4}, Case{ForceMode::Impulse, 100.0f / 4},
                        Case{ForceMode::VelocityChange, 100}, Case{ForceMode::Acceleration, 100 * 0.02f}}) {
    auto body = BodyOf(Thing(BALL));
    body->mass = 4;
    body->AddForce({60, 0, 0}, c.mode);
    body->AddForce({40, 0, 0}, c.mode);
    RunSteps(1);
    EXPECT_NEAR(body->velocity.x, c.change, c.change * 1e-4f);
    // The second step must change nothing, since pushes are used up by the step that follows them.
    RunSteps(1);
    EXPECT_NEAR(body->velocity.x, c.change, c.change * 1e-4f);
    World::Clear();
  }
}

TEST(Bodies, TurnsFollowTheSameRules) {
  struct Case {
    ForceMode mode;
    float change;
  };
  // A solid ball has 0.4 * mass * radius squared, here 0.4. A torque of 2 therefore gives 0.1 as
  // Force and 5 as Impulse, but 2 and 0.04 in the modes that ignore inertia.
  const float inertia = 4 * 0.4f * 0.25f;  // of a ball of mass 4 and radius 0.5
  for (const Case& c : {Case{ForceMode::Force, 2 * 0.02f / inertia}, Case{ForceMode::Impulse, 2 / inertia},
                        Case{ForceMode::VelocityChange, 2}, Case{ForceMode::Acceleration, 2 * 0.02f}}) {
    auto body = BodyOf(Thing(BALL));
    body->mass = 4;
    RunSteps(1);
    body->AddTorque({0, 0, 2}, c.mode);
    RunSteps(1);
    EXPECT_NEAR(body->angularVelocity.z, c.change, c.change * 1e-3f) << ToInt(c.mode);
    World::Clear();
  }
}

TEST(Bodies, APushOffTheCentreTurnsTheBodyAndALocalOneFollowsItsAxes) {
  auto body = BodyOf(Thing(BALL));
  RunSteps(1);
  // After a quarter turn the body's own x axis points along the world's y, so the local push of 3
  // shows up in velocity.y.
  body->object->SetAngles({0, 0, 90});
  body->AddLocalForce({3, 0, 0}, ForceMode::VelocityChange);
  // The impulse adds 0.1 to velocity.y on a mass of 1. Its arm of 0.5 also gives a turn of 0.05,
  // which the inertia of 0.1 makes 0.5.
  body->AddForceAtPosition({0, 0.1f, 0}, {0.5f, 0, 0}, ForceMode::Impulse);
  RunSteps(1);
  EXPECT_NEAR(body->velocity.y, 3.1f, 1e-4f);
  EXPECT_NEAR(body->angularVelocity.z, 0.1f * 0.5f / 0.1f, 1e-3f);
}

TEST(Bodies, AnExplosionFallsOffToTheNearestPointOfABody) {
  struct Case {
    const char* what;
    Vec3 center;
    float radius, upward;
    Vec3 velocity;
  };
  // The ball's radius is 0.5, so its nearest point is half a unit nearer than its middle.
  for (const Case& c : {
           // The strength is 10 * (1 - distance / radius), measured to the nearest point. From 2.5
           // away that point is 2 off, so half of 10 is left; from 5 away it is 4.5 off, beyond
           // the radius of 4. The upward value lowers the centre for the direction only: the push
           // comes from (2.5, -2.5), hence the 0.7071 on both axes, yet its strength is still 5.
           Case{"inside: full", {0.2f, 0, 0}, 4, 0, {-10, 0, 0}},
           Case{"half way out", {2.5f, 0, 0}, 4, 0, {-5, 0, 0}},
           Case{"out of reach", {5, 0, 0}, 4, 0, {0, 0, 0}},
           Case{"without a radius it does not fall off", {50, 0, 0}, 0, 0, {-10, 0, 0}},
           Case{"from below", {2.5f, 0, 0}, 4, 2.5f, {-5 * 0.7071f, 5 * 0.7071f, 0}},
       }) {
    auto body = BodyOf(Thing(BALL));
    body->AddExplosionForce(10, c.center, c.radius, c.upward, ForceMode::VelocityChange);
    RunSteps(1);
    EXPECT_LT(glm::distance(body->velocity, c.velocity), 0.01f)
        << c.what << ": " << body->velocity.x << ", " << body->velocity.y;
    World::Clear();
  }
}

TEST(Bodies, DragHasNoUpperEnd) {
  for (float drag : {0.0f, 1.0f, 20.0f, 60.0f, 1000.0f}) {
    auto body = BodyOf(Thing(BALL));
    body->drag = drag;
    body->velocity = {10, 0, 0};
    // Fifty steps make one second, so the speed should be 10 * exp(-drag). At drag 60 a plain
    // factor of 1 - drag * 0.02 would be -0.2 and turn the body round, and at 1000 it would grow
    // without end.
    RunSteps(50);
    EXPECT_NEAR(body->velocity.x, 10 * std::exp(-drag), 0.01f) << drag;
    World::Clear();
  }
}

TEST(Bodies, FreezeFlagsBindTheSolverOnly) {
  auto object = Thing(R"("BoxCollider": {}, "Rigidbody": {"freeze": 74})");  // x, z and the turn in the plane
  auto body = BodyOf(object);
  body->velocity = {5, 0, 5};
  body->angularVelocity = {0, 0, 5};
  // Placing the object by hand works on the frozen axes too. The steps then leave x and z where
  // they were put, and only y falls.
  object->SetPosition({1, 2, 3});
  RunSteps(5);
  EXPECT_EQ(object->Position().x, 1);
  EXPECT_EQ(object->Position().z, 3);
  EXPECT_LT(object->Position().y, 2);
  EXPECT_NEAR(object->Angles().z, 0, 1e-4f);
}

TEST(Bodies, KinematicOnesRideWithTheirParentAndIgnorePushes) {
  auto cart = World::Create("Cart");
  auto rider = Thing(R"("BoxCollider": {}, "Rigidbody": {"isKinematic": true})", {1, 0, 0});
  rider->SetParent(cart);
  // This impulse must be dropped and not saved up: once the rider is no longer kinematic, its x
  // velocity is still 0.
  BodyOf(rider)->AddForce({100, 0, 0}, ForceMode::Impulse);
  cart->SetPosition({0, 5, 0});
  RunSteps(3);
  EXPECT_EQ(rider->Position(), Vec3(1, 5, 0));
  BodyOf(rider)->isKinematic = false;
  RunSteps(1);
  // One step of gravity, 49 * 0.02 = 0.98, shows that the body starts from rest and not with the
  // speed of the cart's jump.
  EXPECT_NEAR(BodyOf(rider)->velocity.y, -49 * 0.02f, 1e-4f);
  EXPECT_EQ(BodyOf(rider)->velocity.x, 0);
}

TEST(Bodies, OneBelowAnotherMovesOnItsOwn) {
  auto parent = Thing(BALL), child = Thing(BALL, {5, 0, 0});
  child->SetParent(parent);
  BodyOf(parent)->velocity = {0, 50, 0};
  // The parent travels 50 units in this second. The child has a body of its own, so it must not be
  // carried along.
  RunSteps(50);
  EXPECT_NEAR(parent->Position().y, 50, 0.01f);
  EXPECT_NEAR(child->Position().y, 0, 0.01f);
}

TEST(Bodies, FastSmallBulletsHitThinLimbs) {
  for (float speed : {20.0f, 60.0f, 150.0f, 400.0f}) {
    // At 400 a bullet covers 8 units in a step, while the limb is 0.16 thick. The odd stride of
    // 0.37 shifts where the steps land, so a hit cannot depend on a lucky start.
    for (float start = 5; start < 8; start += 0.37f) {
      auto limb =
          Thing(R"("CapsuleCollider": {"radius": 0.08, "height": 0.6}, "Rigidbody": {"useGravity": false})");
      auto bullet =
          Thing(R"("SphereCollider": {"radius": 0.05}, "Rigidbody": {"mass": 0.1, "useGravity": false})",
                {start, 0.03f, 0});
      auto listener = Listen(limb, "limb");
      BodyOf(bullet)->velocity = {-speed, 0, 0};
      for (int i = 0; i < 60 && listener->heard.empty(); ++i) RunSteps(1);
      ASSERT_EQ(listener->Count("start "), 1) << speed << " from " << start;
      // The contact must hold the speed before the hit, seen from the limb, and not what the
      // solver left of it.
      EXPECT_NEAR(listener->contacts[0].relativeVelocity.x, -speed, speed * 0.01f);
      RunSteps(5);
      // The bullet must not have slipped through to the far side.
      EXPECT_GT(bullet->Position().x, limb->Position().x) << speed << " from " << start;
      World::Clear();
    }
  }
}

TEST(Bodies, AFastBallBouncesOffAWall) {
  Thing(R"("BoxCollider": {"size": [1, 10, 10]})");
  auto ball = Thing(
      R"("SphereCollider": {"radius": 0.2, "surface": {"bounce": 0.8}}, "Rigidbody": {"useGravity": false})",
      {5, 0, 0});
  BodyOf(ball)->velocity = {-100, 0, 0};
  RunSteps(10);
  // A bounce of 0.8 turns 100 into 80. The margin is wide, but a ball that is stopped or gets
  // through the wall fails.
  EXPECT_NEAR(BodyOf(ball)->velocity.x, 80, 15);
}

TEST(Bodies, ValuesThatAreNotNumbersAreReportedAndDoNotSpread) {
  struct Case {
    const char* what;
    void (*spoil)(Rigidbody&);
  };
  for (const Case& c : {
           Case{"place", [](Rigidbody& b) { b.object->SetPosition({NOTHING, 0, 0}); }},
           Case{"velocity", [](Rigidbody& b) { b.velocity = {0, NOTHING, 0}; }},
           Case{"push", [](Rigidbody& b) { b.AddForce({std::numeric_limits<float>::infinity(), 0, 0}); }},
           Case{"size", [](Rigidbody& b) { b.object->Get<SphereCollider>()->radius = NOTHING; }},
       }) {
    Log::ClearEntries();
    // The balls are 0.9 apart with radii of 0.5, so they overlap. A bad value in one could reach
    // the other through their contact.
    auto object = Thing(BALL, {0, 3, 0}), neighbour = Thing(BALL, {0.9f, 3, 0});
    RunSteps(1);
    c.spoil(*BodyOf(object));
    RunSteps(3);
    EXPECT_LT(glm::distance(object->Position(), Vec3(0, 3, 0)), 1) << c.what;
    EXPECT_LT(glm::distance(neighbour->Position(), Vec3(0.9f, 3, 0)), 1) << c.what;
    EXPECT_TRUE(std::isfinite(BodyOf(object)->velocity.x + BodyOf(object)->velocity.y)) << c.what;
    // Three steps pass after the spoiling, yet only one entry may appear: the fault is reported
    // once, not at each step.
    EXPECT_EQ(Log::Entries().size(), 1u) << c.what;
    World::Clear();
  }
}

TEST(Bodies, RestingOnesWakeWhenTheirWorldChanges) {
  struct Case {
    const char* what;
    void (*change)(const Ref<SceneObject>& floor, const Ref<SceneObject>& box);
  };
  for (const Case& c : {
           Case{"floor taken away",
                [](const Ref<SceneObject>& floor, const Ref<SceneObject>&) { floor->SetActive(false); }},
           Case{"floor moved",
                [](const Ref<SceneObject>& floor, const Ref<SceneObject>&) { floor->Move({0, -9, 0}); }},
           Case{"floor a trigger", [](const Ref<SceneObject>& floor,
                                      const Ref<SceneObject>&) { floor->Get<Collider>()->isTrigger = true; }},
           Case{"gravity turned",
                [](const Ref<SceneObject>&, const Ref<SceneObject>&) { Physics::SetGravity({49, 49, 0}); }},
           Case{"pushed",
                [](const Ref<SceneObject>&, const Ref<SceneObject>& box) {
                  BodyOf(box)->AddForce({0, 500, 0}, ForceMode::Impulse);
                }},
       }) {
    auto floor = Thing(R"("BoxCollider": {"size": [20, 1, 5]})", {0, -1, 0});
    auto box = Thing(R"("BoxCollider": {}, "Rigidbody": {})", {0, 0.1f, 0});
    RunSteps(300);
    const Vec3 rest = box->Position();
    EXPECT_NEAR(rest.y, 0, 0.05f);
    RunSteps(50);
    // Exact equality is meant here. A body at rest must not creep at all, otherwise the wake-up
    // below would prove little.
    EXPECT_EQ(box->Position(), rest) << "still moving";
    c.change(floor, box);
    // Five steps are enough: a free fall covers about 0.29 units in them, well over the 0.1 asked
    // for.
    RunSteps(5);
    EXPECT_GT(glm::distance(box->Position(), rest), 0.1f) << c.what;
    World::Clear();
  }
}

TEST(Bodies, ACapsuleAddedToASpriteTakesThePicturesSize) {
  auto splinter = World::Create("Splinter");
  // The picture must be set before the capsule is added, because the capsule takes its size from
  // it.
  splinter->Add<Sprite>()->SetSprite(SpriteCollection::Load("Weapons"),
                                     SpriteCollection::Load("Weapons")->NameOf(1));
  const Bounds picture = splinter->Get<Sprite>()->WorldBounds();
  auto capsule = splinter->Add<CapsuleCollider>();
  ASSERT_GT(picture.Size().x, 0);
  EXPECT_LT(glm::distance(Vec2(capsule->WorldBounds().min), Vec2(picture.min)), 0.01f);
  EXPECT_LT(glm::distance(Vec2(capsule->WorldBounds().max), Vec2(picture.max)), 0.01f);
}

TEST(Bodies, MirroredAndScaledObjectsTakeTheirCollidersAlong) {
  auto parent = World::Create("Mirrored");
  parent->SetLocalScale({-2, 2, 1});
  auto box =
      Thing(R"("BoxCollider": {"center": [1, 0], "size": [1, 0.5, 1]}, "Rigidbody": {"useGravity": false})");
  // With false the box keeps its local place and so takes on the parent's scale. Its centre goes
  // from 1 to -2 and its width from 1 to 2, which gives -3 to -1 along x.
  box->SetParent(parent, false);
  const Bounds room = box->Get<Collider>()->WorldBounds();
  EXPECT_LT(glm::distance(room.min, Vec3(-3, -0.5f, -0.5f)), 1e-4f);
  EXPECT_LT(glm::distance(room.max, Vec3(-1, 0.5f, 0.5f)), 1e-4f);
  RunSteps(2);
  EXPECT_LT(glm::distance(box->Position(), Vec3(0)), 1e-4f);
  // The centre of mass lies in the mirrored collider, two units from the object's own position.
  EXPECT_LT(glm::distance(BodyOf(box)->CenterOfMass(), Vec3(-2, 0, 0)), 1e-4f);
}
