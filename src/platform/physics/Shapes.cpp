/*
 * Builds Bullet shapes and measures with them directly, without a collision world: the gap between
 * two shapes, a ray against one, a moving sphere against one. The ray and the sweep first cut
 * their line down to the part that can meet the target's bounding box, then settle the start
 * through GapBetween, and only then let Bullet cast along that part. Its fractions are turned back
 * into distances from the origin, which are right only for a direction of length 1.
 */
#include "platform/physics/Shapes.h"

#include <BulletCollision/NarrowPhaseCollision/btGjkEpa2.h>

#include <algorithm>
#include <cmath>

std::shared_ptr<btConvexShape> MakeShape(const Collider::Shape& form) {
  constexpr float LEAST = 0.001f;  // shapes without any size upset the solver
  const Vec3 size = glm::max(form.size, Vec3(LEAST));
  if (form.kind == Collider::Shape::Box) return std::make_shared<btBoxShape>(ToSolver(size * 0.5f));
  if (form.kind == Collider::Shape::Sphere) return std::make_shared<btSphereShape>(size.x / 2);
  // Bullet's capsule length leaves out the round ends: width 1 and length 3 make radius 0.5 and a
  // straight part of 2. One wider than long becomes a ball.
  const float straight = std::max(size.y - size.x, 0.0f);
  if (form.axis == 0) return std::make_shared<btCapsuleShapeX>(size.x / 2, straight);
  if (form.axis == 2) return std::make_shared<btCapsuleShapeZ>(size.x / 2, straight);
  return std::make_shared<btCapsuleShape>(size.x / 2, straight);
}

Bounds PlacedShape::Room() const {
  btVector3 lower, upper;
  shape->getAabb(place, lower, upper);
  return {FromSolver(lower), FromSolver(upper)};
}

Gap GapBetween(const PlacedShape& first, const PlacedShape& second) {
  // The solver measures between the cores of shapes, which are smaller by their margins.
  btGjkEpaSolver2::sResults cores;
  const btVector3 guess = second.place.getOrigin() - first.place.getOrigin();
  if (!btGjkEpaSolver2::Distance(first.shape, first.place, second.shape, second.place, guess, cores))
    return {};
  const btVector3 between = cores.witnesses[1] - cores.witnesses[0];
  const float length = between.length();
  // Cores 1 apart with margins of 0.04 each leave 0.92. The core of a sphere is its centre and its
  // margin the radius.
  const float distance = length - first.shape->getMargin() - second.shape->getMargin();
  if (distance <= 0) return {};
  const btVector3 way = between / length;
  return {distance, FromSolver(cores.witnesses[0] + way * first.shape->getMargin()),
          FromSolver(cores.witnesses[1] - way * second.shape->getMargin())};
}

namespace {
// The part of a line that can touch a box, as distances from its origin; none when it misses.
std::optional<std::pair<float, float>> PartWithin(const Bounds& box, const Vec3& origin,
                                                  const Vec3& direction, float length) {
  float from = 0, to = length;
  for (int axis = 0; axis < 3; ++axis) {
    const float low = box.min[axis] - origin[axis], high = box.max[axis] - origin[axis];
    // A line parallel to these two faces lies between them all the way or nowhere, and must not be
    // divided by 0.
    if (direction[axis] == 0) {
      if (low > 0 || high < 0) return std::nullopt;
      continue;
    }
    const float a = low / direction[axis], b = high / direction[axis];
    // Going backwards swaps the near and far face, hence min and max. Faces at 2 and 4 with length
    // 3 leave the part from 2 to 3.
    from = std::max(from, std::min(a, b));
    to = std::min(to, std::max(a, b));
  }
  if (from > to) return std::nullopt;
  return std::pair(from, to);
}

btTransform At(const Vec3& point) {
  return btTransform(btQuaternion::getIdentity(), ToSolver(point));
}

const btSphereShape POINT(0);
}  // namespace

std::optional<ShapeHit> RayAgainst(const PlacedShape& target, const Vec3& origin, const Vec3& direction,
                                   float length) {
  const auto part = PartWithin(target.Room(), origin, direction, length);
  if (!part || GapBetween({&POINT, At(origin)}, target).distance == 0) return std::nullopt;
  // A little outside of the room that the shape takes: from its very skin a ray finds nothing.
  const float start = std::max(part->first - 0.1f, 0.0f), end = part->second + 0.1f;
  const btVector3 from = ToSolver(origin + direction * start);
  const btVector3 to = ToSolver(origin + direction * end);
  btCollisionObject object;
  btCollisionWorld::ClosestRayResultCallback hit(from, to);
  btCollisionWorld::rayTestSingle(At(FromSolver(from)), At(FromSolver(to)), &object, target.shape,
                                  target.place, hit);
  if (!hit.hasHit()) return std::nullopt;
  const float distance = start + hit.m_closestHitFraction * (end - start);
  // The cast runs 0.1 past the part, so a hit can lie beyond the length asked for.
  if (distance > length) return std::nullopt;
  return ShapeHit{distance, origin + direction * distance, FromSolver(hit.m_hitNormalWorld)};
}

std::optional<ShapeHit> SphereAgainst(const PlacedShape& target, const Vec3& origin, float radius,
                                      const Vec3& direction, float length) {
  Bounds room = target.Room();
  // Grown by the radius, the box can be tested with the path of the sphere's centre alone.
  room.min -= radius;
  room.max += radius;
  const auto part = PartWithin(room, origin, direction, length);
  if (!part) return std::nullopt;
  const Gap start = GapBetween({&POINT, At(origin)}, target);
  // Touching at the start is settled here, with the normal set against the direction since no cast
  // has found one.
  if (start.distance <= radius) {
    return ShapeHit{0, start.distance == 0 ? origin : start.onSecond, -direction};
  }
  const btSphereShape sphere(radius);
  const btTransform from = At(origin + direction * part->first), to = At(origin + direction * part->second);
  btCollisionObject object;
  btCollisionWorld::ClosestConvexResultCallback hit(from.getOrigin(), to.getOrigin());
  btCollisionWorld::objectQuerySingle(&sphere, from, to, &object, target.shape, target.place, hit, 0);
  if (!hit.hasHit()) return std::nullopt;
  // A part from 4 to 8 and a fraction of 0.25 give distance 5.
  return ShapeHit{part->first + hit.m_closestHitFraction * (part->second - part->first),
                  FromSolver(hit.m_hitPointWorld), FromSolver(hit.m_hitNormalWorld)};
}
