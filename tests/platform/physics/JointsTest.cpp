/*
 * Ties bodies to the world or to other bodies, lets gravity, torque or a moved anchor pull at
 * them, and checks where they end up. The hanging box weighs 5 * 49 = 245, the number that decides
 * which joints break. Joints are also changed while in use: freed and locked, given a limit, or
 * tied to another body. Plain steps suffice for motion, while checks that follow a break or a
 * destroyed object let the world run.
 */
#include "platform/physics/Things.h"

namespace {
const char* const WEIGHT = R"("BoxCollider": {}, "Rigidbody": {"mass": 5})";

Ref<SceneObject> Hanging(const std::string& joint) {
  return Thing(std::string(WEIGHT) + ", " + joint);
}
}  // namespace

TEST(Joints, AFixedOneHoldsABodyToTheWorldOrToAnother) {
  auto pinned = Hanging(R"("FixedJoint": {})");
  RunSteps(100);
  EXPECT_LT(glm::distance(pinned->Position(), Vec3(0)), 0.02f);

  auto board = Thing(R"("Rigidbody": {"isKinematic": true})");
  auto dart = Thing(WEIGHT, {2, 0, 0});
  dart->SetParent(board);
  // Being a child does not carry a body that moves by itself, so it is the joint that must bring
  // the dart round from (2, 0) to (0, 2).
  dart->Add<FixedJoint>()->connectedBody = BodyOf(board);
  RunSteps(2);
  board->SetAngles({0, 0, 90});
  RunSteps(50);
  EXPECT_LT(glm::distance(dart->Position(), Vec3(0, 2, 0)), 0.1f);
  EXPECT_NEAR(dart->Angles().z, 90, 2);
}

TEST(Joints, BreakWhenTheyAreToldTo) {
  struct Case {
    float limit;
    bool breaks;
  };
  for (const Case& c :
       {Case{UNBREAKABLE, false}, Case{400, false}, Case{100, true}, Case{0, true}}) {  // it weighs 245
    auto object = Hanging(R"("FixedJoint": {})");
    auto listener = Listen(object, "weight");
    RunSteps(20);
    EXPECT_TRUE(listener->heard.empty());
    // The limit is set only after 20 quiet steps, so a break comes from the steady load and not
    // from the joint's first moments.
    object->Get<FixedJoint>()->breakForce = c.limit;
    RunSteps(2);
    // The flag counts as 0 or 1, so a broken joint must be told of exactly once.
    EXPECT_EQ(listener->Count("joint broken"), c.breaks) << c.limit;
    World::RunFor(0.5f);
    EXPECT_EQ(!object->Get<FixedJoint>(), c.breaks) << c.limit;
    EXPECT_EQ(object->Position().y < -1, c.breaks) << c.limit;
    World::Clear();
  }
}

TEST(Joints, ARagdollJointLimitsTheTurn) {
  for (float limit : {40.0f, 90.0f, 180.0f}) {
    auto arm =
        Thing(R"("BoxCollider": {"size": [2, 0.2, 1]}, "Rigidbody": {"useGravity": false, "angularDrag": 0},
                        "RagdollJoint": {"anchor": [-1, 0]})",
              {1, 0, 0});
    arm->Get<RagdollJoint>()->angularZLimit = limit;
    float most = 0;
    for (int i = 0; i < 100; ++i) {
      BodyOf(arm)->AddTorque({0, 0, 10}, ForceMode::Acceleration);
      RunSteps(1);
      const float angle = arm->Angles().z;
      // Angles just below zero read as nearly 360. They are taken as 0, or a slight swing
      // backwards would count as the widest turn.
      most = std::max(most, angle > 350 ? 0 : angle);
      // The arm's left end is its anchor and must stay at the origin while the torque turns the
      // rest.
      EXPECT_LT(glm::distance(arm->PointToWorld({-1, 0, 0}), Vec3(0)), 0.1f);
    }
    if (limit < 180) {
      EXPECT_NEAR(most, limit, 3);
    } else {
      EXPECT_GT(most, 100);
    }
    World::Clear();
  }
}

TEST(Joints, AFreedJointLetsGoAndALockedOnePullsBack) {
  auto hand = Thing(R"("SphereCollider": {}, "Rigidbody": {}, "RagdollJoint": {})");
  auto joint = hand->Get<RagdollJoint>();
  RunSteps(10);
  joint->xMotion = joint->yMotion = JointMotion::Free;
  RunSteps(20);
  EXPECT_LT(hand->Position().y, -1);
  // Locking again must bring the hand back to its old place, not hold it where it has fallen to.
  joint->xMotion = joint->yMotion = JointMotion::Locked;
  RunSteps(100);
  EXPECT_LT(glm::distance(hand->Position(), Vec3(0)), 0.1f);
}

TEST(Joints, SpringsHoldHoweverStrongAndHoweverLightTheBody) {
  for (float strength : {2000.0f, 50000.0f, 1e9f}) {
    for (float mass : {0.1f, 5.0f, 100.0f}) {
      auto anchor = Thing(R"("Rigidbody": {"isKinematic": true})", {0, 2, 0});
      auto object = Thing(R"("BoxCollider": {}, "Rigidbody": {"drag": 20})");
      BodyOf(object)->mass = mass;
      auto spring = anchor->Add<SpringJoint>();
      spring->findConnectedAnchor = false;
      spring->spring = strength;
      spring->connectedBody = BodyOf(object);
      RunSteps(300);
      // At rest the spring's pull equals the weight: mass 100 on strength 2000 sags 2.45, while at
      // 1e9 almost nothing is left.
      const float sag = mass * 49 / strength;
      EXPECT_NEAR(object->Position().y, 2 - sag, 0.05f + sag * 0.2f) << strength << " on " << mass;
      anchor->SetPosition({3, 2, 0});
      RunSteps(300);
      EXPECT_NEAR(object->Position().x, 3, 0.05f) << strength << " on " << mass;
      // A low speed shows that even the stiffest spring has come to rest and does not swing about
      // its goal.
      EXPECT_LT(glm::length(BodyOf(object)->velocity), 0.1f) << strength << " on " << mass;
      World::Clear();
    }
  }
}

TEST(Joints, CanBeTiedToAnotherBodyInPlay) {
  auto first = Thing(R"("Rigidbody": {"isKinematic": true})"),
       second = Thing(R"("Rigidbody": {"isKinematic": true})", {4, 0, 0});
  auto rope = Thing(WEIGHT, {0, -1, 0});
  auto joint = rope->Add<RagdollJoint>();
  joint->connectedBody = BodyOf(first);
  joint->angularZMotion = JointMotion::Free;
  RunSteps(10);
  EXPECT_NEAR(rope->Position().y, -1, 0.05f);
  // The rope is moved before it is tied again. It must then hang 2 below the second body, so the
  // joint takes the new distance and not the earlier 1.
  rope->SetPosition({4, -2, 0});
  joint->connectedBody = BodyOf(second);
  RunSteps(50);
  EXPECT_LT(glm::distance(rope->Position(), Vec3(4, -2, 0)), 0.05f);
  World::Destroy(second);
  World::RunFor(0.5f);
  EXPECT_LT(rope->Position().y, -3) << "it hangs on nothing";
}
