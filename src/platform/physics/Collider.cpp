/*
 * Turns collider settings into world-sized shapes and answers bounds and nearest-point questions
 * with them. Each query builds its shape afresh through WorldShape() and MakeShape, so it follows
 * the object's present scale; Placed adds turn and place. Enabling and disabling put the collider
 * into the Simulation and take it out.
 */
#include "platform/physics/Collider.h"

#include "platform/drawing/Sprite.h"
#include "platform/physics/Shapes.h"
#include "platform/physics/Simulation.h"

REGISTER_COMPONENT(BoxCollider);
REGISTER_COMPONENT(SphereCollider);
REGISTER_COMPONENT(CapsuleCollider);

namespace {
// The result keeps a bare pointer, so the caller's shared_ptr must outlive it.
PlacedShape Placed(const Collider& collider, const std::shared_ptr<btConvexShape>& shape) {
  const SceneObject& object = *collider.object;
  return {shape.get(),
          btTransform(ToSolver(object.Rotation()), ToSolver(object.PointToWorld(collider.center)))};
}
}  // namespace

Ref<Rigidbody> Collider::Body() const {
  return object->GetAbove<Rigidbody>();
}

Bounds Collider::WorldBounds() const {
  const auto shape = MakeShape(WorldShape());
  return Placed(*this, shape).Room();
}

Vec3 Collider::NearestPoint(const Vec3& point) const {
  const auto shape = MakeShape(WorldShape());
  const btSphereShape dot(0);
  const Gap gap =
      GapBetween({&dot, btTransform(btQuaternion::getIdentity(), ToSolver(point))}, Placed(*this, shape));
  return gap.distance == 0 ? point : gap.onSecond;
}

void Collider::OnEnable() {
  Simulation::Add(*this);
}
void Collider::OnDisable() {
  Simulation::Remove(*this);
}

Collider::Shape BoxCollider::WorldShape() const {
  return {Shape::Box, glm::abs(object->WorldScale() * size)};
}

void CapsuleCollider::OnCreate() {
  // One value set by hand is enough to keep them all. Otherwise a picture of 2 by 6 gives axis 1,
  // radius 1 and height 6.
  if (radius != 0 || height != 0) return;
  Bounds picture{Vec3(-0.5f), Vec3(0.5f)};
  if (auto sprite = object->Get<Sprite>()) picture = sprite->LocalBounds();
  const Vec3 size = picture.Size();
  center = Vec3(Vec2(picture.Center()), 0);
  axis = size.x > size.y ? 0 : 1;
  radius = std::min(size.x, size.y) / 2;
  height = std::max(size.x, size.y);
}

// Round shapes stay round: they take the larger scale of the picture plane.
Collider::Shape SphereCollider::WorldShape() const {
  const Vec3 scale = glm::abs(object->WorldScale());
  return {Shape::Sphere, Vec3(2 * radius * std::max(scale.x, scale.y))};
}

Collider::Shape CapsuleCollider::WorldShape() const {
  const Vec3 scale = glm::abs(object->WorldScale());
  // The width follows the scale across the axis: radius 0.5, height 2 and axis 1 at scale (3, 2,
  // 1) give width 3 and length 4.
  const float across = axis == 0 ? scale.y : axis == 1 ? scale.x : std::max(scale.x, scale.y);
  return {Shape::Capsule, Vec3(2 * radius * across, height * scale[std::clamp(axis, 0, 2)], 0), axis};
}
