#include "boss/BossDraggableObject.h"

#include "boss/BodyPart.h"

REGISTER_COMPONENT(BossDraggableObject);

void BossDraggableObject::OnCreate() {
  DraggableObject::OnCreate();
  joint = object->Get<RagdollJoint>();
}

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
