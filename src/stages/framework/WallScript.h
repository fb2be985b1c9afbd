// A wall of a stage: knocks when a boss slams into it.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"

class WallScript : public Component {
 public:
  WallID wallId = WallID::None;
  float collisionSpeed = -1;  // from which it knocks; below 0: as the first boss that touches it says
  TEMPLATE_FIELDS(Component, wallId, collisionSpeed)

  // None for a thing that is no wall.
  static WallID IdOf(const SceneObject& thing) {
    const Ref<WallScript> wall = thing.Get<WallScript>();
    return wall ? wall->wallId : WallID::None;
  }

  void OnContactStart(const Contact& contact) override;

 private:
  Routine HitCooldown();
  bool hitCooldown = false;
};
