/*
 * Keeps the gravity of the scene and answers rays, sphere overlaps and sphere sweeps. Each query
 * walks through Simulation::Pieces(), drops those outside the layer mask and lets the functions of
 * Shapes measure against the piece's placed shape. Step and Report pass straight on to Simulation;
 * the reports are those a step has left, so Step goes first.
 */
#include "platform/physics/Physics.h"

#include <algorithm>

#include "platform/maths/Vectors.h"
#include "platform/objects/World.h"
#include "platform/physics/Shapes.h"
#include "platform/physics/Simulation.h"

namespace {
constexpr Vec3 USUAL_GRAVITY(0, -49, 0);
Vec3 gravity = USUAL_GRAVITY;
// The comma expression registers the reset during static initialisation; the constant itself is
// just the means.
const bool gravityIsOfOneScene = (World::OnNewScene([] { gravity = USUAL_GRAVITY; }), true);

bool IsIn(const Piece& piece, int layerMask) {
  // Mask 4 takes layer 2 alone: 4 >> 2 & 1 is 1.
  return layerMask >> piece.collider.object->Layer() & 1;
}
}  // namespace

Vec3 Physics::Gravity() {
  return gravity;
}

void Physics::SetGravity(const Vec3& now) {
  if (IsFinite(now)) {
    gravity = now;
  } else {
    Log::Error("gravity cannot be {}, {}, {}", now.x, now.y, now.z);
  }
}

std::optional<RayHit> Physics::Ray(const Vec3& origin, const Vec3& direction, float length, int layerMask) {
  const Vec3 way = Normalized(direction);
  std::optional<RayHit> first;
  for (const auto& piece : Simulation::Pieces()) {
    if (!IsIn(*piece, layerMask)) continue;
    // Each nearer hit shortens the ray for the pieces after it; at equal distance the earlier
    // piece stays.
    const auto hit = RayAgainst(piece->Placed(), origin, way, first ? first->distance : length);
    if (hit && (!first || hit->distance < first->distance)) {
      first = RayHit{&piece->collider, hit->point, hit->normal, hit->distance};
    }
  }
  return first;
}

std::vector<Ref<Collider>> Physics::OverlapSphere(const Vec3& center, float radius, int layerMask) {
  std::vector<Ref<Collider>> found;
  const btSphereShape sphere(radius);
  const PlacedShape area{&sphere, btTransform(btQuaternion::getIdentity(), ToSolver(center))};
  for (const auto& piece : Simulation::Pieces()) {
    if (!IsIn(*piece, layerMask)) continue;
    const PlacedShape& placed = piece->Placed();
    const Vec3 nearest = placed.Room().NearestPoint(center);
    // The bounding box rules out distant pieces before the dearer exact measure.
    if (glm::distance(nearest, center) > radius || GapBetween(area, placed).distance > 0) continue;
    found.push_back(&piece->collider);
  }
  return found;
}

std::vector<RayHit> Physics::SweepSphere(const Vec3& origin, float radius, const Vec3& direction,
                                         float length, int layerMask) {
  const Vec3 way = Normalized(direction);
  std::vector<RayHit> hits;
  for (const auto& piece : Simulation::Pieces()) {
    if (!IsIn(*piece, layerMask)) continue;
    if (auto hit = SphereAgainst(piece->Placed(), origin, radius, way, length)) {
      hits.push_back({&piece->collider, hit->point, hit->normal, hit->distance});
    }
  }
  // Stable, so hits at equal distance keep the order of the pieces.
  std::stable_sort(hits.begin(), hits.end(),
                   [](const RayHit& a, const RayHit& b) { return a.distance < b.distance; });
  return hits;
}

void Physics::Step() {
  Simulation::Step();
}
void Physics::Report() {
  Simulation::Report();
}
