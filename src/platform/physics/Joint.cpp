/*
 * Enters joints in the Simulation while they are enabled and records the pose they hold to.
 */
#include "platform/physics/Joint.h"

#include "platform/physics/Simulation.h"

REGISTER_COMPONENT(FixedJoint);
REGISTER_COMPONENT(RagdollJoint);
REGISTER_COMPONENT(SpringJoint);

void Joint::OnEnable() {
  Simulation::Add(*this);
}
void Joint::OnDisable() {
  Simulation::Remove(*this);
}

void Joint::Tie() {
  hasRestPose_ = true;
  const Vec3 place = object->PointToWorld(anchor);
  const Ref<Rigidbody> other = connectedBody;
  if (findConnectedAnchor) connectedAnchor = other ? other->object->PointToLocal(place) : place;
  // Own turn 50 and other turn 30 degrees about one axis leave 20.
  restTurn_ = other ? glm::conjugate(other->object->Rotation()) * object->Rotation() : object->Rotation();
}
