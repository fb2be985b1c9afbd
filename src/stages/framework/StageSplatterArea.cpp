/*
 * Tests points against an area's polygons, copies splats onto it and scales them by how near they
 * lie. OnCreate settles closestPoint and farthestPoint, from which Squashed later works out the
 * scale. Each splat hangs under a holder of its own, listed in attachedObjects for
 * ClearAttachedObjects to destroy.
 */
#include "stages/framework/StageSplatterArea.h"

#include "core/TimedRemoval.h"
#include "platform/maths/Polygon.h"

REGISTER_COMPONENT(StageSplatterArea);

void StageSplatterArea::OnCreate() {
  // Equal values are taken as a range not yet set; values that differ are kept.
  if (farthestPoint == closestPoint) BakeClosestFarthestPoints();
}

void StageSplatterArea::BakeClosestFarthestPoints() {
  using enum SplatterAreaOrientation;
  if (orientation == BackWall) return;
  const int axis = orientation == LeftWall || orientation == RightWall ? 0 : 1;
  std::vector<float> places;
  for (const auto& corners : splatterAreaDefinitions) {
    for (const Vec2& corner : corners) places.push_back(object->Position()[axis] + corner[axis]);
  }
  if (places.empty()) return;
  const auto [lowest, highest] = std::ranges::minmax(places);
  // A floor with corners at heights -6 and -4 gets farthest -4 and closest -6; a ceiling from 4 to
  // 6 gets farthest 4 and closest 6.
  const bool isFarAbove = orientation == Floor || orientation == LeftWall;
  farthestPoint = isFarAbove ? highest : lowest;
  closestPoint = isFarAbove ? lowest : highest;
}

bool StageSplatterArea::IsPointInArea(const Vec3& point) const {
  return std::any_of(splatterAreaDefinitions.begin(), splatterAreaDefinitions.end(),
                     [&](const auto& corners) {
                       return Polygon{corners, Vec2(object->Position())}.Contains(Vec2(point));
                     });
}

Ref<SceneObject> StageSplatterArea::CreateSplatterObject(Ref<SceneObject> prefab, const Vec3& splatPosition,
                                                         const Quat& splatRotation, bool adjustGameObject) {
  if (!prefab || !IsPointInArea(splatPosition)) return nullptr;
  const Vec3 place = AtDepth(splatPosition, object->Position().z);
  Ref<SceneObject> splat = World::Copy(prefab, place, splatRotation);
  if (splat) Attach(splat, adjustGameObject);
  return splat;
}

// The squash lies on a holder, so that it never changes the splat's own place.
void StageSplatterArea::Attach(Ref<SceneObject> goToAttach, bool adjustGameObject) {
  Ref<SceneObject> holder = World::Create("splatterGO", object);
  holder->SetPosition(goToAttach->Position());
  goToAttach->SetParent(holder);
  holder->Add<DestroyListener>()->observedComponent = goToAttach;
  // Drops holders that are already gone, or the list would grow with each splat.
  std::erase_if(attachedObjects, [](const auto& attached) { return !attached; });
  attachedObjects.push_back(holder);
  if (adjustGameObject) holder->SetLocalScale(Squashed(holder->LocalScale(), holder->Position()));
}

Vec3 StageSplatterArea::Squashed(const Vec3& scale, const Vec3& place) const {
  if (orientation == SplatterAreaOrientation::BackWall) return scale * squishiness;
  const bool isSideWall =
      orientation == SplatterAreaOrientation::LeftWall || orientation == SplatterAreaOrientation::RightWall;
  const float depth = closestPoint - farthestPoint;
  // A range of zero would divide by zero, so the splat then counts as nearest.
  const float nearness = depth == 0 ? 1 : ((isSideWall ? place.x : place.y) - farthestPoint) / depth;
  // On a floor from -4 (farthest) to -6, a splat at -5 has nearness 0.5. With squishiness 0.5,
  // curviness 0.4 and minPerspectiveScale 0.6, squash is 0.5 * (1 - 0.4 * 0.5) = 0.4 and the last
  // factor 0.6 + 0.5 * 0.4 = 0.8, so a scale of 1 becomes 0.8 wide and 0.32 high.
  const float squash = squishiness * (1 - curviness * (1 - nearness));
  const Vec3 squashed =
      isSideWall ? Vec3(scale.x * squash, scale.y, scale.z) : Vec3(scale.x, scale.y * squash, scale.z);
  return squashed * (minPerspectiveScale + nearness * (1 - minPerspectiveScale));
}

void StageSplatterArea::ClearAttachedObjects() {
  // The list is emptied first, so code that runs during the destruction finds no stale holders in
  // it.
  for (const auto& holder : std::exchange(attachedObjects, {})) World::Destroy(holder);
}
