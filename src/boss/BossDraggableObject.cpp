/*
 * Loosens a part's joint sideways for the length of a drag, and weakens the finger's spring as the
 * part is pulled beyond its reach.
 */
#include "boss/BossDraggableObject.h"

#include "boss/BodyPart.h"

REGISTER_COMPONENT(BossDraggableObject);

void BossDraggableObject::OnCreate() {
  DraggableObject::OnCreate();
  joint = object->Get<RagdollJoint>();
  // Measured while the part is still in place, with 0.2 of slack.
  reach = DistanceFromBody() + 0.2f;
}

float BossDraggableObject::DistanceFromBody() const {
  return glm::distance(joint->connectedBody->object->Position(), object->Position());
}

// A blade at the finger pushes his body away while the finger pulls his head.
void BossDraggableObject::OnPhysicsStep() {
  constexpr float SOFTNESS = 30;
  if (!dragger || object->Get<BodyPart>()->bodyPartSevered) return;
  // Full strength within reach; 0.1 beyond it the divisor is 1 + 30 * 0.1 = 4, which leaves a
  // quarter.
  const float tornApart = std::max(0.0f, DistanceFromBody() - reach);
  dragger->Get<SpringJoint>()->spring = springMultiplier * modifiedMass / (1 + SOFTNESS * tornApart);
}

// A severed part's joint is left as it is.
void BossDraggableObject::GiveToTheSide(JointMotion motion) {
  if (!object->Get<BodyPart>()->bodyPartSevered) joint->xMotion = motion;
}

void BossDraggableObject::TouchBegan(const Vec3& position) {
  GiveToTheSide(JointMotion::Limited);
  DraggableObject::TouchBegan(position);
}

void BossDraggableObject::TouchEnded(const Vec3& position) {
  GiveToTheSide(JointMotion::Locked);
  DraggableObject::TouchEnded(position);
}
