// Gravity and questions to the world: what does a ray hit, what lies in a circle. Queries see every
// object where it is now, also one that was moved a moment ago.
#pragma once
#include <limits>
#include <optional>
#include <vector>

#include "platform/physics/Contact.h"
#include "platform/physics/Joint.h"

struct RayHit {
  Ref<Collider> collider;
  Vec3 point{0};
  Vec3 normal{0};
  float distance = 0;
};

class Physics {
 public:
  static constexpr int ALL_LAYERS = -1;
  static constexpr float ENDLESS = std::numeric_limits<float>::infinity();

  static Vec3 Gravity();                        // (0, -49, 0) at the start of each scene
  static void SetGravity(const Vec3& gravity);  // bodies wake when it changes

  // Triggers count in every query. A layer mask has the bit 1 << layer.
  // The first collider on the way; one that contains the origin is not hit.
  static std::optional<RayHit> Ray(const Vec3& origin, const Vec3& direction, float length = ENDLESS,
                                   int layerMask = ALL_LAYERS);
  // Every collider that reaches into the sphere, in the order of their making.
  static std::vector<Ref<Collider>> OverlapSphere(const Vec3& center, float radius,
                                                  int layerMask = ALL_LAYERS);
  // Everything a moving sphere touches, nearest first; what it touches at its start has distance 0.
  static std::vector<RayHit> SweepSphere(const Vec3& origin, float radius, const Vec3& direction,
                                         float length = ENDLESS, int layerMask = ALL_LAYERS);

  // For the frame itself: one step of the solver, and then the contact and trigger reports it left.
  static void Step();
  static void Report();
};
