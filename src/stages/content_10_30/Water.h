// The surface of the water on a stage: a row of springy points that ripple when something falls in.
#pragma once
#include "platform/Platform.h"
#include "platform/drawing/LineRenderer.h"
#include "platform/drawing/Mesh.h"

class Water : public Component {
 public:
  Ref<LineRenderer> Body;  // the line along the surface
  Ref<MeshRenderer> watermesh;
  Ref<SceneObject> splash;
  Color surfaceColor{1, 1, 1, 0.6f}, deepColor{0.3f, 0.6f, 0.8f, 0.7f};
  float meshTopOffset = 0;  // the level of the water above its object
  TEMPLATE_FIELDS(Component, Body, watermesh, splash, surfaceColor, deepColor, meshTopOffset)

  // Pushes the surface at that place of the world.
  void Splash(float xpos, float velocity);
  void SetTopOffset(float newOffset) { meshTopOffset = newOffset; }

  void OnCreate() override { SpawnWater(-15, 30, 0, -15); }
  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;  // of a flat box along the surface

 private:
  void SpawnWater(float Left, float Width, float Top, float Bottom);
  void Spread();
  void UpdateMeshes();

  std::vector<float> xpositions, ypositions, velocities;  // of the points
  float baseheight = 0, bottom = 0;
};
