// The shards of a broken boss shield fade while an animated object sinks, and go with it.
#pragma once
#include "platform/Platform.h"

class BossShieldExplodeScript : public Component {
 public:
  Ref<SceneObject> transparency;  // half of its local height is how much of the shield shows
  Ref<Renderer> bossShieldMaterial;
  TEMPLATE_FIELDS(Component, transparency, bossShieldMaterial)

  void OnFrame() override;
};
