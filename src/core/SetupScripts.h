// Things that set something up when their object comes into the world.
#pragma once
#include "platform/Platform.h"

// Smaller on narrow screens.
class AutoResizeScript : public Component {
 public:
  float originalAspect = 1.777f;  // from this shape of the screen on it has its full size
  TEMPLATE_FIELDS(Component, originalAspect)

  void OnCreate() override;
};

// The whole world falls by this gravity as long as the object exists.
class LowGravityPhysicsScript : public Component {
 public:
  float gravity = 1;
  TEMPLATE_FIELDS(Component, gravity)

  void OnFirstFrame() override;
  void OnDisable() override;
};

// Draws the object's mesh with another shader.
class ChangeShaderStartScript : public Component {
 public:
  std::string newShaderName;
  TEMPLATE_FIELDS(Component, newShaderName)

  void OnFirstFrame() override;
};
