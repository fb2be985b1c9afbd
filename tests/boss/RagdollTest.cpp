/*
 * Tries out the boss's jointed body alone, without his script. Run moves time and, while isAwake
 * is set, pushes head and body upwards each frame; KnockOut merely stops those pushes and shoves
 * it over. Afterwards the tests measure speed, the gaps in the joints and the stance. Many blows
 * are random, so limits leave some room.
 */
#include "platform/maths/Random.h"
#include "platform/physics/Things.h"

namespace {
// The names of the children in the prefab; Piece looks them up by these.
const char* const PIECES[] = {"head", "body", "leftHand", "rightHand", "leftFoot", "rightFoot"};
// Inner parts of a JSON object without its braces, which are put around them where they are used.
const char* const SHOT = R"("SphereCollider": {"radius": 0.15}, "Rigidbody": {"mass": 2})";
const char* const CRATE = R"("BoxCollider": {"size": [1.2, 1.2, 1]}, "Rigidbody": {"mass": 20})";
}  // namespace

// A boss in a closed room of the stage's size, on the pushes that hold it up while it is awake.
class Ragdoll : public testing::Test {
 protected:
  Ref<SceneObject> boss;
  bool isAwake = true;

  // Walls are 1 thick around these centres, so the floor's surface is at -3.8 + 0.5 = -3.3, the
  // ceiling at 3.3 and the sides at 6.4 either way.
  void SetUp() override {
    Wall({0, -3.8f, 0}, {16, 1, 9});
    Wall({0, 3.8f, 0}, {16, 1, 9});
    Wall({-6.9f, 0, 0}, {1, 12, 9});
    Wall({6.9f, 0, 0}, {1, 12, 9});
    boss = World::Copy(Templates::Load("Prefabs/Boss/Ragdoll"));
  }
  void Wall(const Vec3& position, const Vec3& size) {
    auto wall = World::Create("Wall");
    wall->SetPosition(position);
    wall->SetLayer(Layers::Number("Wall"));
    wall->Add<BoxCollider>()->size = size;
  }
  Ref<Rigidbody> Piece(const char* name) { return boss->Child(name)->Get<Rigidbody>(); }
  Ref<Rigidbody> AnyPiece() { return Piece(Random::Pick(PIECES)); }

  void Run(float seconds) {
    // Counts frames, sixty to a second. A tiny time still gives one frame: 0.01 * 60 = 0.6, and
    // frame 0 is below that.
    for (int frame = 0; frame < seconds * 60; ++frame) {
      if (isAwake) {
        // An acceleration, so the weight of the piece does not matter. It must be given anew each
        // frame, or the body sinks.
        Piece("head")->AddForce({0, 3200 * Clock::FrameTime(), 0}, ForceMode::Acceleration);
        Piece("body")->AddForce({0, 1800 * Clock::FrameTime(), 0}, ForceMode::Acceleration);
      }
      World::RunFrame();
    }
  }
  void KnockOut() {
    isAwake = false;
    // A push to the side, so that it topples over instead of sinking onto its feet.
    for (const char* name : {"head", "body"}) Piece(name)->AddForce({10, 0, 0}, ForceMode::VelocityChange);
  }
  float TopSpeed() {
    float top = 0;
    for (const char* name : PIECES) top = std::max(top, glm::length(Piece(name)->velocity));
    return top;
  }
  // The two anchors of a joint should meet in the world. Their distance shows how far the joint
  // was pulled apart; 0 is perfect.
  float WidestGap() {
    float widest = 0;
    for (const auto& joint : boss->GetAllBelow<RagdollJoint>()) {
      const Vec3 there = joint->connectedBody->object->PointToWorld(joint->connectedAnchor);
      widest = std::max(widest, glm::distance(joint->object->PointToWorld(joint->anchor), there));
    }
    return widest;
  }
  bool IsStanding() {
    const Vec3 up = Piece("head")->object->Position() - Piece("body")->object->Position();
    const float feet =
        std::min(Piece("leftFoot")->object->Position().y, Piece("rightFoot")->object->Position().y);
    // The head is more than 1 above the body and less than 0.7 aside, and the lower foot is near
    // the floor at -3.3. One raised foot is allowed.
    return up.y > 1 && std::abs(up.x) < 0.7f && feet < -2.9f && feet > -3.4f;
  }
};

TEST_F(Ragdoll, StandsByItselfFallsWhenKnockedOutAndGetsUpAgain) {
  Run(4);
  EXPECT_TRUE(IsStanding());
  EXPECT_LT(TopSpeed(), 0.5f);
  KnockOut();
  Run(5);
  EXPECT_LT(Piece("head")->object->Position().y, -2.2f) << "its head lies on the ground";
  EXPECT_LT(TopSpeed(), 0.2f);
  // Nothing else helps it up; the pushes in Run begin again and must do it alone.
  isAwake = true;
  Run(3);
  EXPECT_TRUE(IsStanding());
}

TEST_F(Ragdoll, HopsALittleAndLandsOnItsFeet) {
  Run(4);
  const float ground = Piece("leftFoot")->object->Position().y;
  for (const char* name : {"head", "body"}) Piece(name)->AddForce({0, 900, 0}, ForceMode::Acceleration);
  float top = ground;
  for (int frame = 0; frame < 60; ++frame) {
    // One frame at a time, so the highest point of the foot is not missed between two looks.
    Run(0.01f);
    top = std::max(top, Piece("leftFoot")->object->Position().y);
  }
  EXPECT_GT(top - ground, 0.2f);
  EXPECT_LT(top - ground, 1.5f);
  Run(1);
  EXPECT_TRUE(IsStanding());
}

TEST_F(Ragdoll, StandsOnFlatFeetAfterAThrow) {
  int flat = 0;
  for (int thrown = 0; thrown < 40; ++thrown) {
    for (const char* name : PIECES)
      Piece(name)->velocity = {Random::Range(-15.0f, 15.0f), Random::Range(0.0f, 15.0f), 0};
    Run(4);
    const auto slant = [&](const char* foot) {
      // Height of the foot's own sideways axis: 0 when flat, 1 when on edge. Below 0.25 it leans
      // less than about 15 degrees.
      return std::abs(Piece(foot)->object->DirectionToWorld({1, 0, 0}).y);
    };
    flat += std::max(slant("leftFoot"), slant("rightFoot")) < 0.25f;
  }
  // Four throws in forty may end badly, since they are random.
  EXPECT_GE(flat, 36);
}

TEST_F(Ragdoll, CanBeSwungByAnyPiece) {
  for (const char* name : PIECES) {
    Run(2);
    auto piece = Piece(name);
    const float mass = piece->mass, drag = piece->drag;
    // A held piece is made heavy and sluggish. The same body is used for the next piece, so both
    // values are put back below.
    piece->mass = 100;
    piece->drag = 20;
    auto finger = Thing(
        R"("Rigidbody": {"isKinematic": true}, "SpringJoint": {"spring": 50000, "findConnectedAnchor": false})",
        piece->object->Position());
    finger->Get<SpringJoint>()->connectedBody = piece;
    const Vec3 start = finger->Position();
    float widest = 0;
    for (int frame = 0; frame < 180; ++frame) {
      const float t = frame / 60.0f;
      finger->SetPosition(
          glm::mix(start, Vec3(4 * std::sin(4 * t), 1.5f * std::cos(3 * t), 0), std::min(4 * t, 1.0f)));
      Run(0.01f);
      widest = std::max(widest, WidestGap());
    }
    EXPECT_LT(widest, 0.5f) << name;
    EXPECT_LT(glm::distance(piece->object->Position(), finger->Position()), 2) << name;
    // Lets go before the piece gets its own weight back.
    World::Destroy(finger);
    piece->mass = mass;
    piece->drag = drag;
  }
  Run(3);
  EXPECT_TRUE(IsStanding());
}

TEST_F(Ragdoll, SurvivesALongRoughFight) {
  for (int round = 0; round < 60; ++round) {
    for (int blow = 0; blow < 8; ++blow) {
      const Vec3 somewhere(Random::Range(-5.0f, 5.0f), Random::Range(-2.5f, 2.5f), 0);
      switch (Random::Range(0, 6)) {
        case 0:
          AnyPiece()->AddForce(Vec3(Random::InCircle(), 0) * 20000.0f, ForceMode::Acceleration);
          break;
        case 1:
          AnyPiece()->AddForce(Vec3(Random::InCircle(), 0) * 20000.0f);
          break;
        case 2:
          for (const char* name : PIECES) Piece(name)->AddExplosionForce(8000, somewhere, 4, 1);
          break;
        case 3: {
          auto shot = World::Copy(
              Templates::Read("Tests/Shot", std::string("{\"components\": {") + SHOT + "}}"), somewhere);
          // Aimed at where the head is now, and faster the farther it has to fly: it covers the
          // distance in a thirtieth of a second.
          shot->Get<Rigidbody>()->velocity = (Piece("head")->object->Position() - somewhere) * 30.0f;
          // Shots last 2 seconds and crates 3, so both are gone before the 6 quiet seconds end and
          // the stance is judged.
          World::Destroy(shot, 2);
          break;
        }
        case 4:
          World::Destroy(Thing(CRATE, somewhere), 3);
          break;
        case 5:
          AnyPiece()->AddTorque({0, 0, Random::Range(-3000.0f, 3000.0f)});
          break;
      }
      Run(0.1f);
    }
    // Every fifth round, beginning with the first, it stays down. The blows of the round after
    // that then strike a limp body.
    isAwake = round % 5 != 0;
    Run(6);
    // Stops at the first failure, because a torn body would spoil all later rounds.
    ASSERT_LT(WidestGap(), 0.2f) << "round " << round;
    for (const char* name : PIECES) {
      const Vec3 at = Piece(name)->object->Position();
      // The walls begin at 6.4 and 3.3, so a piece whose middle is beyond these limits is inside
      // or behind one.
      ASSERT_TRUE(std::abs(at.x) < 6.5f && std::abs(at.y) < 3.4f)
          << name << " has left the room in round " << round;
    }
    if (isAwake) {
      ASSERT_TRUE(IsStanding()) << "round " << round;
      ASSERT_LT(TopSpeed(), 1) << "round " << round;
    }
  }
  EXPECT_EQ(Log::ExceptionCount(), 0);
}
