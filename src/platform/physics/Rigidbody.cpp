/*
 * Gathers pushes and turns for a body until the next step, and measures the body's centre and
 * nearest solid point. Every way of pushing ends in AddForce or AddTorque, which drop what comes
 * while isKinematic is set and otherwise add it up by ForceMode in pushes_ and turns_.
 * AddExplosionForce builds on NearestPoint and AddForceAtPosition, so a blast off the centre also
 * turns the body.
 */
#include "platform/physics/Rigidbody.h"

#include "platform/maths/Vectors.h"
#include "platform/physics/Shapes.h"
#include "platform/physics/Simulation.h"

REGISTER_COMPONENT(Rigidbody);

void Rigidbody::Pushes::Add(const Vec3& push, ForceMode mode) {
  switch (mode) {
    case ForceMode::Force:
      force += push;
      break;
    case ForceMode::Impulse:
      impulse += push;
      break;
    case ForceMode::VelocityChange:
      velocityChange += push;
      break;
    case ForceMode::Acceleration:
      acceleration += push;
      break;
  }
}

void Rigidbody::AddForce(const Vec3& push, ForceMode mode) {
  if (!isKinematic) pushes_.Add(push, mode);
}

void Rigidbody::AddTorque(const Vec3& turn, ForceMode mode) {
  if (!isKinematic) turns_.Add(turn, mode);
}

void Rigidbody::AddForceAtPosition(const Vec3& push, const Vec3& point, ForceMode mode) {
  AddForce(push, mode);
  const Vec3 turn = glm::cross(point - CenterOfMass(), push);
  // Off the centre a change of speed turns the body as much as the force that would make it.
  if (mode == ForceMode::VelocityChange) {
    // With mass 2, a change of (0, 3, 0) one unit to the right of the centre gives the turn (0, 0,
    // 3) and the impulse (0, 0, 6).
    AddTorque(turn * mass, ForceMode::Impulse);
  } else if (mode == ForceMode::Acceleration) {
    AddTorque(turn * mass, ForceMode::Force);
  } else {
    AddTorque(turn, mode);
  }
}

void Rigidbody::AddLocalForce(const Vec3& push, ForceMode mode) {
  AddForce(object->DirectionToWorld(push), mode);
}

void Rigidbody::AddExplosionForce(float force, const Vec3& center, float radius, float upward,
                                  ForceMode mode) {
  const Vec3 nearest = NearestPoint(center);
  // With radius 4 and the nearest point 1 away the share is 0.75; from the radius on nothing is
  // left.
  const float share = radius > 0 ? 1 - glm::distance(nearest, center) / radius : 1;
  if (share <= 0) return;
  const Vec3 from = center - Vec3(0, upward, 0);
  const Vec3 away = Normalized(CenterOfMass() - from);
  // Right in the middle there is no way but up.
  AddForceAtPosition((away == Vec3(0) ? Vec3(0, 1, 0) : away) * force * share, nearest, mode);
}

Vec3 Rigidbody::CenterOfMass() const {
  return solver_ ? solver_->CenterOfMass() : object->Position();
}

Vec3 Rigidbody::NearestPoint(const Vec3& point) const {
  Vec3 nearest = CenterOfMass();
  float least = std::numeric_limits<float>::max();
  for (const Ref<Collider>& collider : object->GetAllBelow<Collider>()) {
    // Colliders further down may belong to a body of their own.
    if (collider->isTrigger || !collider->IsActive() || collider->Body() != this) continue;
    const Vec3 own = collider->NearestPoint(point);
    if (const float distance = glm::distance(own, point); distance < least) {
      least = distance;
      nearest = own;
    }
  }
  return nearest;
}

void Rigidbody::OnEnable() {
  Simulation::Add(*this);
}

void Rigidbody::OnDisable() {
  Simulation::Remove(*this);
  // Old motion and waiting pushes are not carried over to the next time it is enabled.
  velocity = angularVelocity = Vec3(0);
  pushes_ = turns_ = {};
}
