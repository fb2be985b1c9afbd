#include "boss/BossDraggableObject.h"

REGISTER_COMPONENT(BossDraggableObject);

void BossDraggableObject::OnCreate() {
  DraggableObject::OnCreate();
  joint = object->Get<RagdollJoint>();
}

void BossDraggableObject::TouchBegan(const Vec3& position) {
  joint->xMotion = JointMotion::Limited;
  DraggableObject::TouchBegan(position);
}

void BossDraggableObject::TouchEnded(const Vec3& position) {
  joint->xMotion = JointMotion::Locked;
  DraggableObject::TouchEnded(position);
}
