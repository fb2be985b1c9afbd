// The solid or trigger shape of an object. Colliders of an object and its children without a body of their
// own make one body; those with no Rigidbody above them stand fixed. SetEnabled(false) takes one out of the
// world.
#pragma once
#include <memory>
#include <vector>

#include "platform/maths/Bounds.h"
#include "platform/objects/SceneObject.h"

class Rigidbody;

// How a collider's skin behaves. Two that touch rub by the square root of the product and bounce by the
// larger value.
struct PhysicsSurface {
  float friction = 0.6f;
  float bounce = 0;  // 0 to 1
  RECORD_FIELDS(friction, bounce)
};

// All values can change at any time; the next physics step and every query see them.
class Collider : public Component {
 public:
  Vec3 center{0};  // in the object's own axes and scale
  bool isTrigger = false;
  PhysicsSurface surface;
  TEMPLATE_FIELDS(Component, center, isTrigger, surface)

  Ref<Rigidbody> Body() const;  // the body it belongs to; none when it stands fixed
  Bounds WorldBounds() const;
  Vec3 NearestPoint(const Vec3& point) const;  // on the shape itself; the point when that lies inside

  void OnEnable() override;
  void OnDisable() override;

  // For the solver: form and size in the world, as the object's scale makes them.
  struct Shape {
    enum Kind { Box, Sphere, Capsule } kind;
    Vec3 size;  // a box's edges, a sphere's diameter, a capsule's width and whole length
    int axis = 1;
    friend bool operator==(const Shape&, const Shape&) = default;
  };
  virtual Shape WorldShape() const = 0;
};

class BoxCollider : public Collider {
 public:
  Vec3 size{1};
  TEMPLATE_FIELDS(Collider, size)
  Shape WorldShape() const override;
};

class SphereCollider : public Collider {
 public:
  float radius = 0.5f;
  TEMPLATE_FIELDS(Collider, radius)
  Shape WorldShape() const override;
};

class CapsuleCollider : public Collider {
 public:
  // Where radius and height are left out, it takes the place and size of its object's picture.
  float radius = 0;
  float height = 0;  // from end to end, round ends included
  int axis = 1;      // 0, 1 or 2: along x, y or z
  TEMPLATE_FIELDS(Collider, radius, height, axis)
  void OnCreate() override;
  Shape WorldShape() const override;
};
