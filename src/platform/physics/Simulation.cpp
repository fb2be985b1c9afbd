/*
 * Keeps one Bullet world and moves it by one fixed step at a time for the colliders, bodies and
 * joints of the scene. A single Solver object holds it all. Add only lists a component, and the
 * real work waits for Step. Step has a set order: colliders find their bodies, bodies take over
 * what game code changed, joints follow, Bullet runs, and then places, contacts and broken joints
 * come back. What Reports gathers during Step is handed out in Report.
 */
#include "platform/physics/Simulation.h"

#include <algorithm>

#include "platform/log/Log.h"
#include "platform/objects/Layers.h"
#include "platform/physics/Physics.h"
#include "platform/physics/Reports.h"
#include "platform/physics/SolverJoint.h"
#include "platform/time/Clock.h"

namespace {
// Stands in for Bullet's own group and mask test. It reads a SolverBody from the user pointer,
// which that class sets in its constructor, so an object without one must not enter this world.
struct WhoMeets : btOverlapFilterCallback {
  bool needBroadphaseCollision(btBroadphaseProxy* a, btBroadphaseProxy* b) const override {
    auto body = [](btBroadphaseProxy* proxy) {
      return static_cast<SolverBody*>(
          static_cast<btCollisionObject*>(proxy->m_clientObject)->getUserPointer());
    };
    return body(a)->CanTouch(*body(b));
  }
};

// Bullet would take 4 MB for contacts at the start. Where these don't do, it asks for more one by one.
btDefaultCollisionConstructionInfo FewContacts() {
  btDefaultCollisionConstructionInfo info;
  info.m_defaultMaxPersistentManifoldPoolSize = info.m_defaultMaxCollisionAlgorithmPoolSize = 500;
  return info;
}

struct Solver {
  btDefaultCollisionConfiguration configuration{FewContacts()};
  btCollisionDispatcher dispatcher{&configuration};
  btDbvtBroadphase broadphase;
  btSequentialImpulseConstraintSolver solver;
  btDiscreteDynamicsWorld world{&dispatcher, &broadphase, &solver, &configuration};
  WhoMeets whoMeets;

  std::vector<std::unique_ptr<Piece>> pieces;
  std::vector<std::unique_ptr<SolverBody>> bodies;
  std::vector<std::unique_ptr<SolverJoint>> joints;
  Reports reports;
  // Set when a Rigidbody comes or goes: even colliders that have not moved may then belong to
  // another body.
  bool ownersAreOld = false;
  unsigned layerChange = 0;

  Solver() {
    broadphase.getOverlappingPairCache()->setOverlapFilterCallback(&whoMeets);
    world.getSolverInfo().m_numIterations = 20;  // ragdolls that a finger swings would come apart with fewer
    // Fast things bounce off what they are swept against.
    world.setApplySpeculativeContactRestitution(true);
    gCalculateCombinedRestitutionCallback = [](const btCollisionObject* a, const btCollisionObject* b) {
      return std::max(a->getRestitution(), b->getRestitution());
    };
    gCalculateCombinedFrictionCallback = [](const btCollisionObject* a, const btCollisionObject* b) {
      return std::sqrt(a->getFriction() * b->getFriction());
    };
  }
};

// Never destroyed: the last components go after the static objects of this file.
Solver& TheSolver() {
  static auto* solver = new Solver;
  return *solver;
}

// What the solver remembers of earlier bodies would order the new ones otherwise.
const bool startsAfresh = (World::OnNewScene([] {
                             TheSolver().broadphase.resetPool(&TheSolver().dispatcher);
                             TheSolver().solver.reset();
                           }),
                           true);

template <class List, class Test>
void EraseFirst(List& list, Test test) {
  auto found = std::find_if(list.begin(), list.end(), test);
  if (found != list.end()) list.erase(found);
}

// Cuts the tie on both sides. A fixed body serves one collider alone, so it goes with it, while
// the body of a Rigidbody stays and is built again without the piece.
void Leave(Piece& piece) {
  SolverBody* body = std::exchange(piece.body, nullptr);
  if (!body) return;
  std::erase(body->pieces, &piece);
  body->PutTogetherAnew();
  if (body->IsFixed()) {
    EraseFirst(TheSolver().bodies, [&](const auto& each) { return each.get() == body; });
  }
}

// The body that a collider belongs to: that of the nearest Rigidbody above it, or a fixed one of its own.
void FindOwner(Piece& piece) {
  Solver& solver = TheSolver();
  SolverBody* above = nullptr;
  // A Rigidbody that is off has no solver body, so the search goes on past it to the next one
  // further up.
  for (const SceneObject* at = piece.collider.object; at && !above; at = at->Parent().Get()) {
    above = Simulation::BodyOf(at->Get<Rigidbody>());
  }
  const bool standsFixed = !above && piece.IsSolid();
  const bool isFixed = piece.body && piece.body->IsFixed();
  if (standsFixed ? isFixed : piece.body == above) return;
  Leave(piece);
  if (standsFixed) {
    solver.bodies.push_back(std::make_unique<SolverBody>(solver.world, *piece.collider.object, nullptr));
    above = solver.bodies.back().get();
  }
  if (!above) return;
  piece.body = above;
  above->pieces.push_back(&piece);
  above->PutTogetherAnew();
}
}  // namespace

SolverBody* Simulation::BodyOf(const Ref<Rigidbody>& body) {
  const Rigidbody* found = body.Get();
  return found ? found->solver_ : nullptr;
}

const std::vector<std::unique_ptr<Piece>>& Simulation::Pieces() {
  return TheSolver().pieces;
}

void Simulation::Add(Collider& collider) {
  TheSolver().pieces.push_back(std::make_unique<Piece>(collider));
}

void Simulation::Remove(Collider& collider) {
  auto& pieces = TheSolver().pieces;
  auto found = std::find_if(pieces.begin(), pieces.end(),
                            [&](const auto& each) { return &each->collider == &collider; });
  if (found == pieces.end()) return;
  // The body holds a plain pointer to the piece and has to let go before the piece is erased.
  Leave(**found);
  pieces.erase(found);
  TheSolver().reports.Leave(collider);
}

void Simulation::Add(Rigidbody& body) {
  Solver& solver = TheSolver();
  solver.bodies.push_back(std::make_unique<SolverBody>(solver.world, *body.object, &body));
  body.solver_ = solver.bodies.back().get();
  solver.ownersAreOld = true;
}

void Simulation::Remove(Rigidbody& body) {
  Solver& solver = TheSolver();
  SolverBody* gone = std::exchange(body.solver_, nullptr);
  if (!gone) return;
  // Bullet's constraints point at this body, so they go before it does. Its pieces stay without a
  // body until the next Step finds them one.
  for (auto& joint : solver.joints) {
    if (joint->Ties(*gone)) joint->Release();
  }
  for (Piece* piece : gone->pieces) piece->body = nullptr;
  EraseFirst(solver.bodies, [&](const auto& each) { return each.get() == gone; });
  solver.ownersAreOld = true;
}

void Simulation::Add(Joint& joint) {
  TheSolver().joints.push_back(std::make_unique<SolverJoint>(TheSolver().world, joint));
}

void Simulation::Remove(Joint& joint) {
  EraseFirst(TheSolver().joints, [&](const auto& each) { return &each->joint == &joint; });
}

void Simulation::Step() {
  Solver& solver = TheSolver();
  const bool ownersAreOld = std::exchange(solver.ownersAreOld, false);
  for (auto& piece : solver.pieces) {
    // The owner comes first: the check needs the old trigger state, which Update overwrites, and
    // Update measures the offset from the owner.
    if (ownersAreOld || piece->MayHaveNewOwner()) FindOwner(*piece);
    if (piece->Update() && piece->body) piece->body->PutTogetherAnew();
  }
  if (std::exchange(solver.layerChange, Layers::ChangeCount()) != Layers::ChangeCount()) {
    for (auto& body : solver.bodies) body->PutTogetherAnew();
  }
  // Bodies go before joints: a body that is built anew raises its build count, and by that its
  // joints see that they must be made again.
  for (auto& body : solver.bodies) body->TakeOver();
  for (auto& joint : solver.joints) joint->TakeOver();

  // With 0 substeps Bullet runs exactly one step of the given length and carries no time over.
  solver.world.stepSimulation(Clock::PHYSICS_STEP, 0);

  for (auto& body : solver.bodies) body->GiveBack();
  // A body below another one was carried along when that one was placed.
  for (bool moved = true; moved;) {
    // Putting a body back carries those below it once more, so this goes on until a whole pass
    // moves none. With C below B below A, listed in the order C, B, A, the first pass places C,
    // then B, which drags C along; the second places C again; the third finds nothing to do.
    moved = false;
    for (auto& body : solver.bodies) moved |= body->KeepPlace();
  }
  solver.reports.Collect(solver.dispatcher, solver.pieces);
  for (auto& joint : solver.joints) {
    if (auto force = joint->Broken()) {
      solver.reports.JointBroke(joint->joint, *force);
      joint->Release();
    }
  }
}

void Simulation::Report() {
  TheSolver().reports.Deliver();
}
