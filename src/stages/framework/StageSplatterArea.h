// A surface of a stage that thrown paint sticks to, squashed as the eye sees it there.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"

class StageSplatterArea : public Component {
 public:
  SplatterAreaOrientation orientation = SplatterAreaOrientation::Floor;
  std::vector<std::vector<Vec2>> splatterAreaDefinitions;  // corners of polygons in the stage's plane
  // The far and the near edge: y of floors and ceilings, x of side walls. Measured, unless the template sets
  // them.
  float farthestPoint = 0;
  float closestPoint = 0;
  float squishiness = 0.5f;
  float curviness = 0;  // how much less the squash is at the far edge
  float minPerspectiveScale = 0.5f;
  TEMPLATE_FIELDS(Component, orientation, splatterAreaDefinitions, farthestPoint, closestPoint, squishiness,
                  curviness, minPerspectiveScale)

  bool IsPointInArea(const Vec3& point) const;
  Ref<SceneObject> CreateSplatterObject(Ref<SceneObject> prefab, const Vec3& splatPosition,
                                        const Quat& splatRotation, bool adjustGameObject);
  void Attach(Ref<SceneObject> goToAttach, bool adjustGameObject);
  void ClearAttachedObjects();
  void BakeClosestFarthestPoints();

  void OnCreate() override;

 private:
  Vec3 Squashed(const Vec3& scale, const Vec3& place) const;
  std::vector<Ref<SceneObject>> attachedObjects;
};
