// The scenery of the block world: clouds that drift, trees that sway. Night and rain darken it all.
#pragma once
#include "core/LWFSprite.h"

class Stage19Scenery : public Component {
 public:
  std::vector<Ref<Sprite>> clouds, trees, worldSprites;
  Ref<LWFSprite> waterfallLWF;
  std::vector<Ref<ParticleSystem>> effects;
  int rotAmount = 2, maxRot = 18, minRot = -16;  // of the trees, in degrees
  TEMPLATE_FIELDS(Component, clouds, trees, worldSprites, waterfallLWF, effects, rotAmount, maxRot, minRot)

  struct Tint {
    Color clouds, trees, world;
    RECORD_FIELDS(clouds, trees, world)
  };
  bool isDark = false;  // night or rain: there is only one at a time

  // Within five seconds. The overlays fade in with the dark; the code hears how dark it is, 0 to 1.
  Routine Darken(Tint tint, std::vector<Ref<Sprite>> overlays, std::function<void(float)> code = {});
  Routine Brighten(Tint tint, std::vector<Ref<Sprite>> overlays, std::function<void(float)> code = {});

  void OnFirstFrame() override;

 private:
  void Apply(const Tint& tint, const std::vector<Ref<Sprite>>& overlays, float darkness);
  Routine MoveClouds();
  Routine MoveTrees();
};
