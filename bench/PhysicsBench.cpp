// A crowded second of play: four six-part ragdolls on their stand-up pushes among 170 loose bodies, as the
// game runs it (60 whole frames without drawing) and as the bare library steps the same bodies (50 steps).
#include <benchmark/benchmark.h>
#include <btBulletDynamicsCommon.h>

#include "platform/Platform.h"

namespace {
constexpr int RAGDOLLS = 4;
constexpr int LOOSE = 170;

struct Part {
  Vec3 position;
  float radius, mass;
};
// The first is the body, which all others hang on.
const Part PARTS[] = {{{0, 1, 0}, 0.4f, 3},       {{0, 2.2f, 0}, 0.7f, 2},     {{-0.7f, 1, 0}, 0.2f, 0.5f},
                      {{0.7f, 1, 0}, 0.2f, 0.5f}, {{-0.3f, 0.3f, 0}, 0.2f, 1}, {{0.3f, 0.3f, 0}, 0.2f, 1}};

Vec3 PlaceOfRagdoll(int index) {
  return {-4.5f + 3 * index, -3.2f, 0};
}
// Rows of twenty, filled from the left and then upwards: body 169 is in column 9 of row 8, at
// (-0.55, 4.5). The spacing is wider than the bodies and the lowest row is above the ragdolls'
// heads, so nothing starts inside anything else.
Vec3 PlaceOfLoose(int index) {
  return {-5.5f + 0.55f * (index % 20), 0.5f + 0.5f * (index / 20), 0};
}

// The size is the full extent, so the room between the walls reaches from -6.5 to 6.5 across and
// from -3.5 to 8.5 in height.
struct Wall {
  Vec3 position, size;
};
const Wall WALLS[] = {
    {{0, -4, 0}, {16, 1, 9}}, {{0, 9, 0}, {16, 1, 9}}, {{-7, 0, 0}, {1, 20, 9}}, {{7, 0, 0}, {1, 20, 9}}};

class StandUp : public Component {
 public:
  void OnFrame() override {
    // An acceleration ignores the mass. At 60 frames a second it is 3200 / 60 = 53.3, just enough
    // to overcome the gravity of 49.
    object->Get<Rigidbody>()->AddForce({0, 3200 * Clock::FrameTime(), 0}, ForceMode::Acceleration);
  }
};
REGISTER_COMPONENT(StandUp);

void FillWorld() {
  for (const Wall& wall : WALLS) {
    auto object = World::Create("Wall");
    object->SetPosition(wall.position);
    object->Add<BoxCollider>()->size = wall.size;
  }
  for (int i = 0; i < RAGDOLLS; ++i) {
    auto boss = World::Create("Boss");
    boss->SetPosition(PlaceOfRagdoll(i));
    Ref<Rigidbody> root;
    for (const Part& part : PARTS) {
      auto object = World::Create("Part", boss);
      object->SetLocalPosition(part.position);
      object->Add<SphereCollider>()->radius = part.radius;
      auto body = object->Add<Rigidbody>();
      body->mass = part.mass;
      // The first part has nothing to hang on and becomes the root. The anchor of the others is
      // halfway to it: for the head (0, -0.6, 0) in its own space.
      if (root) {
        auto joint = object->Add<RagdollJoint>();
        joint->connectedBody = root;
        joint->anchor = (PARTS[0].position - part.position) * 0.5f;
      } else {
        root = body;
      }
      if (&part == &PARTS[1]) object->Add<StandUp>();
    }
  }
  for (int i = 0; i < LOOSE; ++i) {
    auto object = World::Create("Loose");
    object->SetPosition(PlaceOfLoose(i));
    if (i % 2) {
      object->Add<SphereCollider>()->radius = 0.2f;
    } else {
      object->Add<BoxCollider>()->size = Vec3(0.35f);
    }
    object->Add<Rigidbody>();
  }
}

// The order of the members matters, since they are destroyed from the last to the first: the world
// must go before the solver and dispatcher it points to, and the bodies before their shapes.
struct BareWorld {
  btDefaultCollisionConfiguration configuration;
  btCollisionDispatcher dispatcher{&configuration};
  btDbvtBroadphase broadphase;
  btSequentialImpulseConstraintSolver solver;
  btDiscreteDynamicsWorld world{&dispatcher, &broadphase, &solver, &configuration};
  std::vector<std::unique_ptr<btCollisionShape>> shapes;
  std::vector<std::unique_ptr<btRigidBody>> bodies;
  std::vector<std::unique_ptr<btTypedConstraint>> joints;
  std::vector<btRigidBody*> heads;

  btRigidBody& Add(btCollisionShape* shape, const Vec3& position, float mass) {
    shapes.emplace_back(shape);
    btVector3 inertia(0, 0, 0);
    // A mass of zero makes a body static in Bullet, so walls keep an inertia of zero.
    if (mass > 0) shape->calculateLocalInertia(mass, inertia);
    bodies.push_back(std::make_unique<btRigidBody>(mass, nullptr, shape, inertia));
    btRigidBody& body = *bodies.back();
    body.setWorldTransform(
        btTransform(btQuaternion::getIdentity(), btVector3(position.x, position.y, position.z)));
    // Play is flat: bodies move in x and y and turn about z only.
    body.setLinearFactor({1, 1, 0});
    body.setAngularFactor({0, 0, 1});
    body.setActivationState(DISABLE_DEACTIVATION);
    world.addRigidBody(&body);
    return body;
  }

  BareWorld() {
    world.setGravity({0, -49, 0});
    for (const Wall& wall : WALLS) {
      // Bullet wants half extents, hence the division; the 0.175 of the loose boxes is likewise
      // half of 0.35.
      Add(new btBoxShape(btVector3(wall.size.x, wall.size.y, wall.size.z) / 2), wall.position, 0);
    }
    for (int i = 0; i < RAGDOLLS; ++i) {
      btRigidBody* root = nullptr;
      for (const Part& part : PARTS) {
        btRigidBody& body = Add(new btSphereShape(part.radius), PlaceOfRagdoll(i) + part.position, part.mass);
        if (root) {
          const Vec3 half = (PARTS[0].position - part.position) * 0.5f;
          // Both frames name the same point halfway between the parts. For the head that is (0,
          // 0.6, 0) seen from the body and (0, -0.6, 0) seen from the head.
          const btTransform own(btQuaternion::getIdentity(), {half.x, half.y, half.z});
          const btTransform there(btQuaternion::getIdentity(), {-half.x, -half.y, -half.z});
          joints.push_back(std::make_unique<btGeneric6DofSpring2Constraint>(*root, body, there, own));
          auto& joint = static_cast<btGeneric6DofSpring2Constraint&>(*joints.back());
          // A lower limit above the upper one frees an axis. These are z and the turns about x and
          // y, which the factors of the bodies hold already; x and y keep their default of locked.
          for (int axis = 2; axis < 5; ++axis) joint.setLimit(axis, 1, -1);
          joint.setLimit(5, -0.7f, 0.7f);
          // The flag turns off collisions between the two linked bodies.
          world.addConstraint(&joint, true);
        } else {
          root = &body;
        }
        if (&part == &PARTS[1]) heads.push_back(&body);
      }
    }
    for (int i = 0; i < LOOSE; ++i) {
      btCollisionShape* shape = i % 2 ? static_cast<btCollisionShape*>(new btSphereShape(0.2f))
                                      : new btBoxShape(btVector3(0.175f, 0.175f, 0.175f));
      Add(shape, PlaceOfLoose(i), 1);
    }
  }
  ~BareWorld() {
    // Bullet holds plain pointers, so joints and then bodies leave the world before their owners
    // free them.
    for (auto& joint : joints) world.removeConstraint(joint.get());
    for (auto& body : bodies) world.removeRigidBody(body.get());
  }
  void Step() {
    // The same push as in the game: 3200 * 0.02 = 64, times the head's mass of 2, because this
    // call takes a force.
    for (btRigidBody* head : heads) head->applyCentralForce({0, 64 * 2, 0});
    // With zero substeps Bullet makes one step of exactly the given time, so fifty calls are one
    // second.
    world.stepSimulation(0.02f, 0);
  }
};

void GameSecond(benchmark::State& state) {
  World::Clear();
  FillWorld();
  World::RunFor(2);
  for (auto _ : state) {
    for (int frame = 0; frame < 60; ++frame) {
      // The device is never held quite still, so nothing ever sleeps.
      Physics::SetGravity({0.001f * (frame % 2), -49, 0});
      World::RunFrame();
    }
  }
  World::Clear();
}
BENCHMARK(GameSecond)->Unit(benchmark::kMillisecond);

void BareSecond(benchmark::State& state) {
  BareWorld bare;
  // A hundred steps are two seconds, the same time to settle as the game's world gets.
  for (int step = 0; step < 100; ++step) bare.Step();
  for (auto _ : state) {
    for (int step = 0; step < 50; ++step) bare.Step();
  }
}
BENCHMARK(BareSecond)->Unit(benchmark::kMillisecond);
}  // namespace
