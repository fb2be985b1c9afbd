/*
 * Notes the offset to another object once, then each frame aims to restore it on the enabled axes;
 * the target keeps the object's own z.
 */
#include "core/FollowTransformScript.h"

REGISTER_COMPONENT(FollowTransformScript);

void FollowTransformScript::SetFollowTransform(Ref<SceneObject> iTransform) {
  if (!iTransform) return;
  followTransform = iTransform;
  // Measured at this call, so place both objects first.
  originalDiff = object->Position() - iTransform->Position();
}

void FollowTransformScript::OnFrame() {
  if (!followTransform) return;
  const Vec3 position = object->Position(), wanted = followTransform->Position() + originalDiff;
  const Vec3 target(followX ? wanted.x : position.x, followY ? wanted.y : position.y, position.z);
  object->SetPosition(needToSlerp ? target : Slerp(position, target, slerpAmount));
}
