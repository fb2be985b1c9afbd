// What a behaviour is told when solid colliders touch: a plain value that may be kept and handed on.
#pragma once
#include <vector>

#include "platform/physics/Collider.h"

struct ContactPoint {
  Vec3 position{0};
  Vec3 normal{0};  // away from the other side
};

struct Contact {
  Ref<Collider> own;
  Ref<Collider> other;
  Vec3 relativeVelocity{0};          // the other side's minus the own, before the hit was resolved
  std::vector<ContactPoint> points;  // possibly none

  Ref<SceneObject> OtherObject() const { return other->object; }
  float Speed() const { return glm::length(relativeVelocity); }
};
