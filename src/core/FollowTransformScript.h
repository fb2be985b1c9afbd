// Keeps its object at a fixed distance from another one.
#pragma once
#include "platform/Platform.h"

class FollowTransformScript : public Component {
 public:
  bool followX = true, followY = true;
  bool needToSlerp = false;  // goes straight to its place; else it is drawn there by slerpAmount
  float slerpAmount = 2;     // the share of the way in each frame; 1 and more is all of it
  TEMPLATE_FIELDS(Component, followX, followY, needToSlerp, slerpAmount)

  void SetFollowTransform(Ref<SceneObject> iTransform);
  void OnFrame() override;

 private:
  Ref<SceneObject> followTransform;
  Vec3 originalDiff{0};
};
