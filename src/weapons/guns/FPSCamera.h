// The second, overlay view: first-person launchers stand before the stage in a world of their own. Points go
// from one to the other through the screen.
#pragma once
#include "core/Singleton.h"
#include "platform/Platform.h"

class FPSCamera : public Singleton<FPSCamera> {
 public:
  Ref<Camera> camera;
  TEMPLATE_FIELDS(Singleton<FPSCamera>, camera)

  Vec3 cameraPos() const { return camera ? camera->object->Position() : Vec3(0); }
  Vec3 FromStage(const Vec3& stagePoint) const;
  Vec3 ToStage(const Vec3& overlayPoint) const;
};
