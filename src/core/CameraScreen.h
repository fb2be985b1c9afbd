// A screen in the world: its mesh shows what another camera sees. That camera sees what the main one does.
#pragma once
#include "platform/Platform.h"

class CameraScreen : public Component {
 public:
  Ref<Camera> camera;
  Ref<MeshRenderer> screen;
  Vec2 pixels{256, 256};
  TEMPLATE_FIELDS(Component, camera, screen, pixels)

  void OnCreate() override;
};
