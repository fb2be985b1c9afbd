// One side of a stage. It knocks when a boss is thrown against it.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"

class WallScript : public Component {
 public:
  WallID wallId = WallID::None;
  float collisionSpeed = -1;  // from which it knocks; below 0: what hurts the first boss that comes
  TEMPLATE_FIELDS(Component, wallId, collisionSpeed)

  void OnContactStart(const Contact& contact) override;

 private:
  Routine Cooldown();
  bool hitCooldown = false;
};
