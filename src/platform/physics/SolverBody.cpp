/*
 * Turns colliders and rigid bodies into Bullet bodies and carries their motion both ways. A Piece
 * follows one collider and tells its SolverBody when shape, layer, trigger state or offset have
 * changed; the body only marks itself old then and is built again in its next TakeOver. TakeOver
 * brings settings, place and velocity in before a step, GiveBack writes the results out after it,
 * and KeepPlace repairs what a moving parent disturbed. Bullet works from the centre of mass and
 * the scene from the object's origin, so center_ and centerTurn_ enter each change between the
 * two. The object's MoveCount tells moves by others from the body's own.
 */
#include "platform/physics/SolverBody.h"

#include <algorithm>
#include <cmath>

#include "platform/log/Log.h"
#include "platform/objects/Layers.h"
#include "platform/physics/Physics.h"
#include "platform/time/Clock.h"

namespace {
constexpr float STEP = Clock::PHYSICS_STEP;

// Shortens a vector that is too long and keeps its direction. For limits from 0 up, a zero vector
// is returned before it could be divided by.
Vec3 Limited(const Vec3& vector, float length) {
  const float now = glm::length(vector);
  return now > length ? vector * (length / now) : vector;
}

// A body without solid colliders falls and flies all the same.
btEmptyShape nothing;
}  // namespace

Piece::Piece(Collider& from) : collider(from) {}

bool Piece::MayHaveNewOwner() {
  // A collider on the Rigidbody's own object cannot come below another one. For the rest, only a
  // new MoveCount or a change between solid and trigger leads to a new search.
  if (body && body->rigidbody && &body->object == collider.object) return false;
  const bool wasSolid = !wasTrigger;
  return std::exchange(ownerMove_, collider.object->MoveCount()) != collider.object->MoveCount() ||
         wasSolid != IsSolid();
}

void Piece::Reshape() {
  const Collider::Shape now = collider.WorldShape();
  if (shape && now == form) return;
  const bool isSound = IsFinite(now.size);
  if (!isSound && !sizeIsLost_) {
    Log::Error("the collider of {} got a size that is not a number; it keeps its old one",
               collider.object->Name());
  }
  // Remembered so that a size that stays bad is not logged at every call. The old shape goes on
  // serving; a collider that never had one gets a sphere of size 0.
  sizeIsLost_ = !isSound;
  if (!isSound && shape) return;
  form = isSound ? now : Collider::Shape{Collider::Shape::Sphere, Vec3(0)};
  shape = MakeShape(form);
  // Kept in a field because Placed can reshape between steps too; the next Update must still hear
  // of it and have the body rebuilt.
  changed_ = true;
}

bool Piece::Update() {
  Reshape();
  bool changed = std::exchange(changed_, false);
  if (collider.isTrigger != wasTrigger || collider.object->Layer() != layer) {
    wasTrigger = collider.isTrigger;
    layer = collider.object->Layer();
    changed = true;
  }
  if (!body) return changed;
  const SceneObject& object = *collider.object;
  Vec3 from = object.WorldScale() * collider.center;
  Quat turned(1, 0, 0, 0);
  // From the world back into the body's axes. With the body at (2, 0, 0), turned by 90 degrees
  // about z, and the collider's centre at (2, 1, 0), the difference (0, 1, 0) becomes the offset
  // (1, 0, 0).
  if (&object != &body->object) {
    const Quat back = glm::conjugate(body->object.Rotation());
    from = back * (object.PointToWorld(collider.center) - body->object.Position());
    turned = back * object.Rotation();
  }
  // Moving along with the body changes both by rounding only.
  if (glm::distance(from, offset) > 1e-4f || std::abs(glm::dot(turned, turn)) < 1 - 1e-5f) {
    // Stored only beyond the tolerance, so slow drift adds up against the old values and is
    // noticed in the end. For the turn that is about half a degree; the sign of the dot product is
    // dropped because a quaternion and its negative are the same turn.
    offset = from;
    turn = turned;
    changed = true;
  }
  return changed;
}

const PlacedShape& Piece::Placed() {
  const SceneObject& object = *collider.object;
  Reshape();
  if (placed_.shape != shape.get() || placedMove_ != object.MoveCount() || placedCenter_ != collider.center) {
    placedMove_ = object.MoveCount();
    placedCenter_ = collider.center;
    placed_ = {shape.get(),
               btTransform(ToSolver(object.Rotation()), ToSolver(object.PointToWorld(collider.center)))};
    room_ = placed_.Room();
  }
  return placed_;
}

// Works on the places and boxes that Placed stored last, so Placed has to be called on both pieces
// before. The boxes are compared first, as the exact distance costs far more; mere touching counts
// as inside.
bool Piece::IsInside(const Piece& trigger) const {
  const bool isSameThing = body ? body == trigger.body : collider.object == trigger.collider.object;
  auto isDetected = [](const Piece& p) {
    return !p.body || !p.body->rigidbody || p.body->rigidbody->detectCollisions;
  };
  if (isSameThing || !Layers::DoMeet(layer, trigger.layer) || !isDetected(*this) || !isDetected(trigger)) {
    return false;
  }
  const Bounds &a = room_, &b = trigger.room_;
  const bool isNear = a.min.x <= b.max.x && b.min.x <= a.max.x && a.min.y <= b.max.y && b.min.y <= a.max.y &&
                      a.min.z <= b.max.z && b.min.z <= a.max.z;
  return isNear && GapBetween(placed_, trigger.placed_).distance == 0;
}

SolverBody::SolverBody(btDiscreteDynamicsWorld& world, SceneObject& itsObject, Rigidbody* itsRigidbody)
    : object(itsObject), rigidbody(itsRigidbody), world_(world) {
  btRigidBody::btRigidBodyConstructionInfo info(0, nullptr, &nothing);
  solver_ = std::make_unique<btRigidBody>(info);
  solver_->setUserPointer(this);
  // Gravity comes from TakeOverMotion for each body by itself; the world's own would be added on
  // top.
  solver_->setFlags(BT_DISABLE_WORLD_GRAVITY);
  solver_->setSleepingThresholds(0.1f, 0.1f);  // the usual ones would stop what still rolls on slowly
}

SolverBody::~SolverBody() {
  if (!inWorld_) return;
  // Sleeping bodies that rest on this one would otherwise hang in the air once it has gone.
  WakeNeighbours();
  world_.removeRigidBody(solver_.get());
}

// One of the two must be pushed, their layers must meet, and they may not hang in the same chain:
// a hand on an arm on a chest and a leg on that chest all end at the chest and pass through each
// other. Layers are asked in one direction only, which counts on DoMeet answering alike both ways.
bool SolverBody::CanTouch(const SolverBody& other) const {
  return (IsPushed() || other.IsPushed()) && (layers_ & other.meets_) != 0 &&
         &TopOfChain() != &other.TopOfChain();
}

void SolverBody::HangOn(const SolverBody* other) {
  if (hangsOn_ == other) return;
  hangsOn_ = other;
  // Bullet asks the filter when a pair first overlaps and then keeps the pair, so the body has to
  // be entered afresh for the new answer to count.
  if (inWorld_) world_.refreshBroadphaseProxy(solver_.get());
}

const SolverBody& SolverBody::TopOfChain() const {
  const SolverBody* top = this;
  // The count ends the walk when joints form a ring.
  for (int link = 0; top->hangsOn_ && link < 100; ++link) top = top->hangsOn_;
  return *top;
}

void SolverBody::Wake() {
  if (IsPushed()) solver_->activate();
}

void SolverBody::WakeNeighbours() {
  struct Waker : btBroadphaseAabbCallback {
    bool process(const btBroadphaseProxy* proxy) override {
      static_cast<btCollisionObject*>(proxy->m_clientObject)->activate();
      return true;
    }
  } waker;
  if (solid_.empty()) return;
  btVector3 lower, upper;
  solver_->getAabb(lower, upper);
  const btVector3 margin(0.1f, 0.1f, 0.1f);
  world_.getBroadphase()->aabbTest(lower - margin, upper + margin, waker);
}

btTransform SolverBody::FromCenter(const Vec3& offset, const Quat& turn) const {
  // With the centre at (1, 0, 0) and no turn, a point at (1, 2, 0) from the object lies at (0, 2,
  // 0) for the solver.
  const Quat back = glm::conjugate(centerTurn_);
  return btTransform(ToSolver(back * turn), ToSolver(back * (offset - center_)));
}

// The steps build on each other: the shape needs the solid pieces, the inertia needs the shape,
// and the place needs the centre that the shape has set. Bullet must not hold the body while its
// shape and mass change.
void SolverBody::Build() {
  if (inWorld_) {
    WakeNeighbours();
    world_.removeRigidBody(solver_.get());
  }
  isOld_ = false;
  ++buildCount_;
  CollectSolidPieces();
  BuildShape();
  SetMass();
  if (!solid_.empty()) SetSurface();
  Teleport();
  // Which bodies meet is decided by CanTouch.
  world_.addRigidBody(solver_.get(), btBroadphaseProxy::DefaultFilter, btBroadphaseProxy::AllFilter);
  inWorld_ = true;
  // After the adding, since Bullet puts static bodies to sleep there, and it tests no pair in
  // which both sides sleep.
  solver_->forceActivationState(ACTIVE_TAG);
  solver_->activate(true);
}

void SolverBody::CollectSolidPieces() {
  solid_.clear();
  layers_ = meets_ = 0;
  for (Piece* piece : pieces) {
    if (!piece->IsSolid()) continue;
    solid_.push_back(piece);
    // The piece still counts for shape and mass; with both masks left at 0 the body touches
    // nothing.
    if (!settings_.detectCollisions) continue;
    layers_ |= 1u << piece->layer;
    for (int layer = 0; layer < 32; ++layer) {
      // A piece on layer 2 that meets layers 0 and 5 gives layers_ 4 and meets_ 33. With several
      // pieces the bits add up, so one fitting layer lets the whole body touch.
      meets_ |= unsigned{Layers::DoMeet(piece->layer, layer)} << layer;
    }
  }
}

// One collider gives its own shape to the body, whose centre it then is. Several hang about their middle.
void SolverBody::BuildShape() {
  // The solver uses the old ones until it has the new.
  const auto oldShapes = std::exchange(shapes_, {});
  const auto oldCompound = std::move(compound_);
  center_ = Vec3(0);
  centerTurn_ = Quat(1, 0, 0, 0);
  btCollisionShape* shape = &nothing;
  if (solid_.size() == 1) {
    center_ = solid_[0]->offset;
    centerTurn_ = solid_[0]->turn;
    shape = solid_[0]->shape.get();
  } else if (!solid_.empty()) {
    center_ = MiddleOfPieces();
    compound_ = std::make_unique<btCompoundShape>(true, static_cast<int>(solid_.size()));
    for (Piece* piece : solid_) {
      compound_->addChildShape(FromCenter(piece->offset, piece->turn), piece->shape.get());
    }
    shape = compound_.get();
  }
  for (Piece* piece : solid_) shapes_.push_back(piece->shape);
  solver_->setCollisionShape(shape);
}

Vec3 SolverBody::MiddleOfPieces() const {
  Vec3 middle(0);
  float whole = 0;
  for (const Piece* piece : solid_) {
    const Vec3 size = glm::max(piece->form.size, Vec3(0.001f));
    // Pieces weigh by their size: one of 1 by 1 at x = 0 has the share 1, one of 2 by 1 at x = 3
    // has 2 * 2 = 4, and the middle is 12 / 5 = 2.4. The least size above keeps the sum from being
    // 0.
    const float share = size.x * std::max(size.y, size.x);
    middle += piece->offset * share;
    whole += share;
  }
  return middle / whole;
}

void SolverBody::SetMass() {
  int flags = 0;
  btVector3 inertia(1, 1, 1);
  float mass = 0;
  if (IsFixed()) {
    flags = btCollisionObject::CF_STATIC_OBJECT;
  } else if (settings_.isKinematic) {
    flags = btCollisionObject::CF_KINEMATIC_OBJECT;
  } else {
    mass = settings_.mass;
    if (solid_.empty()) {
      inertia *= mass;
    } else {
      solver_->getCollisionShape()->calculateLocalInertia(mass, inertia);
    }
    // Bullet reads an inertia of 0 as an axis that nothing can turn.
    inertia *= FreeTurns();
  }
  solver_->setMassProps(mass, inertia);
  // Must follow setMassProps, which marks a body of mass 0 as static; a kinematic one would keep
  // that mark.
  solver_->setCollisionFlags(flags);
}

// 1 for each own axis that it can turn about, and 0 for the others, which joints and contacts would otherwise
// reckon with. Those of a body that lies across the picture plane are no world axes, and count as free.
btVector3 SolverBody::FreeTurns() const {
  const float upright = (object.Rotation() * centerTurn_ * Vec3(0, 0, 1)).z;
  if (std::abs(upright) < 0.999f) return btVector3(1, 1, 1);
  constexpr int OUT_OF_PLANE = Rigidbody::FREEZE_TURN_X | Rigidbody::FREEZE_TURN_Y;
  // The body's own x and y axes may point anywhere within the picture plane, so a freeze of world
  // X or Y alone fits neither of them. Only both together hold for both.
  const btScalar out = (settings_.freeze & OUT_OF_PLANE) == OUT_OF_PLANE ? 0 : 1;
  return btVector3(out, out, settings_.freeze & Rigidbody::FREEZE_TURN_Z ? 0 : 1);
}

void SolverBody::SetSurface() {
  const PhysicsSurface& surface = solid_[0]->collider.surface;
  solver_->setFriction(surface.friction);
  solver_->setRestitution(surface.bounce);
  // What moves by more than half its width in one step is swept, so that it cannot pass through thin things.
  float width = std::numeric_limits<float>::max();
  for (const Piece* piece : solid_) width = std::min({width, piece->form.size.x, piece->form.size.y});
  // With a narrowest size of 0.4, a step longer than 0.2 is swept with a sphere of radius 0.1. A
  // size of 0 turns sweeping off.
  solver_->setCcdMotionThreshold(width / 2);
  solver_->setCcdSweptSphereRadius(width / 4);
}

void SolverBody::Teleport() {
  if (!IsFinite(object.Position()) || !IsFinite(object.Rotation())) {
    Log::Error("{} was moved to a place that is not a number; it stays where it was", object.Name());
    object.SetRotation(rotation_);
    object.SetPosition(position_);
    if (rigidbody) rigidbody->velocity = rigidbody->angularVelocity = Vec3(0);
  }
  position_ = object.Position();
  rotation_ = object.Rotation();
  moveCount_ = object.MoveCount();
  const btTransform place(ToSolver(rotation_ * centerTurn_), ToSolver(position_ + rotation_ * center_));
  solver_->setWorldTransform(place);
  // Bullet takes a kinematic body's speed from the difference of the two places; with both set, a
  // jump gives none.
  solver_->setInterpolationWorldTransform(place);
}

Vec3 SolverBody::Turned(const Vec3& impulse) const {
  return FromSolver(solver_->getInvInertiaTensorWorld() * ToSolver(impulse));
}

void SolverBody::TakeOver() {
  Settings now;
  if (rigidbody) {
    now = {std::isfinite(rigidbody->mass) ? std::max(rigidbody->mass, 1e-4f) : 1,
           rigidbody->freeze,
           rigidbody->isKinematic,
           rigidbody->useGravity,
           rigidbody->detectCollisions,
           Physics::Gravity()};
  }
  const bool changed = now != settings_;
  if (changed) {
    // These three need a whole rebuild. A new freeze only changes the inertia, and gravity is read
    // at every step.
    isOld_ |= now.mass != settings_.mass || now.isKinematic != settings_.isKinematic ||
              now.detectCollisions != settings_.detectCollisions;
    const bool turnsOtherwise = now.freeze != settings_.freeze;
    settings_ = now;
    if (turnsOtherwise && !isOld_) SetMass();
  }
  // Read before Build or Teleport, as both renew moveCount_. The joints ask for it later in the
  // same step.
  wasMoved_ = object.MoveCount() != moveCount_;
  if (isOld_) {
    Build();
  } else if (wasMoved_) {
    // Bodies around the old place are woken before the jump and those around the new one after it,
    // as the search starts from where the solver body stands.
    if (!IsPushed()) WakeNeighbours();
    Teleport();
    if (!IsPushed()) {
      solver_->forceActivationState(ACTIVE_TAG);
      world_.updateSingleAabb(solver_.get());
      WakeNeighbours();
    }
    Wake();
  }
  if (rigidbody) TakeOverMotion(changed);
}

void SolverBody::TakeOverMotion(bool changed) {
  Rigidbody& body = *rigidbody;
  // Emptied at every step, even for a kinematic body, so a push works for one step only.
  const Rigidbody::Pushes pushes = std::exchange(body.pushes_, {}), turns = std::exchange(body.turns_, {});
  if (body.isKinematic) {
    body.velocity = body.angularVelocity = velocity_ = turning_ = velocityBefore_ = Vec3(0);
    return;
  }
  // Compared with what GiveBack wrote last: a difference means that game code has set a velocity.
  if (changed || body.velocity != velocity_ || body.angularVelocity != turning_ ||
      pushes != Rigidbody::Pushes{} || turns != Rigidbody::Pushes{}) {
    Wake();
  }
  if (!solver_->isActive()) return;

  const Vec3 gravity = settings_.useGravity ? settings_.gravity : Vec3(0);
  Vec3 velocity = body.velocity + pushes.velocityChange + pushes.impulse / settings_.mass;
  Vec3 acceleration = gravity + pushes.acceleration + pushes.force / settings_.mass;
  Vec3 turning = body.angularVelocity + turns.velocityChange + turns.acceleration * STEP +
                 Turned(turns.impulse + turns.force * STEP);
  if (!IsFinite(velocity) || !IsFinite(acceleration) || !IsFinite(turning)) {
    Log::Error("{} was pushed by something that is not a number; it goes on as before", object.Name());
    velocity = velocity_;
    acceleration = gravity;
    turning = turning_;
  }
  if (body.drag > 0) {
    // Exact for any drag: a falling body comes to its final speed and never past it.
    const float left = std::exp(-body.drag * STEP);
    velocity *= left;
    // With drag 2 and an acceleration of 10 the final speed is 5: a step keeps 5 * left and adds
    // 10 * (1 - left) / 2, which is 5 again.
    acceleration *= (1 - left) / (body.drag * STEP);
  }
  turning = Limited(body.angularDrag > 0 ? turning * std::exp(-body.angularDrag * STEP) : turning,
                    body.maxAngularVelocity);
  const int freeze = settings_.freeze;
  const Vec3 free(!(freeze & Rigidbody::FREEZE_X), !(freeze & Rigidbody::FREEZE_Y),
                  !(freeze & Rigidbody::FREEZE_Z));
  const Vec3 freeTurn(!(freeze & Rigidbody::FREEZE_TURN_X), !(freeze & Rigidbody::FREEZE_TURN_Y),
                      !(freeze & Rigidbody::FREEZE_TURN_Z));
  solver_->setLinearFactor(ToSolver(free));
  solver_->setAngularFactor(ToSolver(freeTurn));
  // The factors above hold back only new forces and impulses, so speed already there along a
  // frozen axis is taken out here.
  velocityBefore_ = velocity * free;
  solver_->setLinearVelocity(ToSolver(velocityBefore_));
  solver_->setAngularVelocity(ToSolver(turning * freeTurn));
  // As a force, so that what lies on the ground under gravity does not count as falling onto it.
  solver_->applyCentralForce(ToSolver(acceleration * settings_.mass));
}

void SolverBody::GiveBack() {
  if (!IsPushed()) return;
  if (!solver_->isActive()) {
    rigidbody->velocity = rigidbody->angularVelocity = velocity_ = turning_ = Vec3(0);
    return;
  }
  const btTransform& place = solver_->getWorldTransform();
  // The reverse of Teleport: a centre of mass at (5, 0, 0) with center_ (1, 0, 0) and no turn puts
  // the object at (4, 0, 0).
  const Quat rotation = FromSolver(place.getRotation()) * glm::conjugate(centerTurn_);
  const Vec3 position = FromSolver(place.getOrigin()) - rotation * center_;
  const Vec3 velocity = FromSolver(solver_->getLinearVelocity()),
             turning = FromSolver(solver_->getAngularVelocity());
  if (!IsFinite(position) || !IsFinite(rotation) || !IsFinite(velocity) || !IsFinite(turning)) {
    Log::Error("{} was thrown out of the world; it stays where it was", object.Name());
    rigidbody->velocity = rigidbody->angularVelocity = velocity_ = turning_ = Vec3(0);
    // The next TakeOver builds the body again from the object's place, which has not been touched.
    isOld_ = true;
    return;
  }
  velocity_ = rigidbody->velocity = velocity;
  turning_ = rigidbody->angularVelocity = Limited(turning, rigidbody->maxAngularVelocity);
  position_ = position;
  rotation_ = rotation;
  object.SetRotation(rotation);
  object.SetPosition(position);
  // Taken after both setters, so that the body's own writing does not pass for a move by code.
  moveCount_ = object.MoveCount();
}

bool SolverBody::KeepPlace() {
  if (!IsPushed() || object.MoveCount() == moveCount_) return false;
  object.SetRotation(rotation_);
  object.SetPosition(position_);
  moveCount_ = object.MoveCount();
  return true;
}

Piece* SolverBody::PieceAt(int index, const Vec3& point) const {
  if (solid_.size() == 1) return solid_[0];
  // A compound's children were added in the order of solid_, so the child index fits. For other
  // indexes the piece nearest to the point is taken, and none if there are no solid pieces.
  if (index >= 0 && index < static_cast<int>(solid_.size())) return solid_[index];
  Piece* nearest = nullptr;
  float least = std::numeric_limits<float>::max();
  for (Piece* piece : solid_) {
    const float distance = glm::distance(piece->collider.NearestPoint(point), point);
    if (distance >= least) continue;
    least = distance;
    nearest = piece;
  }
  return nearest;
}
