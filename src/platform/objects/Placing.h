// Moves an object along one axis only.
#pragma once
#include "platform/maths/Vectors.h"
#include "platform/objects/SceneObject.h"

inline void SetLocalX(const Ref<SceneObject>& object, float x) {
  const Vec3 place = object->LocalPosition();
  object->SetLocalPosition({x, place.y, place.z});
}
inline void SetLocalY(const Ref<SceneObject>& object, float y) {
  const Vec3 place = object->LocalPosition();
  object->SetLocalPosition({place.x, y, place.z});
}

inline void SetLocalZ(const Ref<SceneObject>& object, float z) {
  object->SetLocalPosition(AtDepth(object->LocalPosition(), z));
}

// How near it is drawn, in the world: the smaller, the nearer.
inline void SetDepth(const Ref<SceneObject>& object, float z) {
  object->SetPosition(AtDepth(object->Position(), z));
}
