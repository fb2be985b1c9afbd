// The forms of colliders as the solver sees them, and questions to a single one.
#pragma once
#include <btBulletCollisionCommon.h>

#include <memory>
#include <optional>

#include "platform/physics/Collider.h"

inline btVector3 ToSolver(const Vec3& v) {
  return {v.x, v.y, v.z};
}
inline btQuaternion ToSolver(const Quat& q) {
  return {q.x, q.y, q.z, q.w};
}
inline Vec3 FromSolver(const btVector3& v) {
  return {v.x(), v.y(), v.z()};
}
inline Quat FromSolver(const btQuaternion& q) {
  return Quat(q.w(), q.x(), q.y(), q.z());
}

inline bool IsFinite(const Vec3& v) {
  return std::isfinite(v.x) && std::isfinite(v.y) && std::isfinite(v.z);
}
inline bool IsFinite(const Quat& q) {
  return std::isfinite(q.w + q.x + q.y + q.z);
}

std::shared_ptr<btConvexShape> MakeShape(const Collider::Shape& form);

// A shape at its place in the world.
struct PlacedShape {
  const btConvexShape* shape;
  btTransform place;

  Bounds Room() const;
};

// How far apart two shapes are, 0 when they meet, with the nearest points on both.
struct Gap {
  float distance = 0;
  Vec3 onFirst{0}, onSecond{0};
};
Gap GapBetween(const PlacedShape& first, const PlacedShape& second);

struct ShapeHit {
  float distance;
  Vec3 point, normal;
};
std::optional<ShapeHit> RayAgainst(const PlacedShape& target, const Vec3& origin, const Vec3& direction,
                                   float length);
std::optional<ShapeHit> SphereAgainst(const PlacedShape& target, const Vec3& origin, float radius,
                                      const Vec3& direction, float length);
