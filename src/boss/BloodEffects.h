// What a bleeding boss loses: drops in the colour of his blood, or gears.
#pragma once
#include "platform/Platform.h"

class ParticleSystem;
class Sprite;

class DefaultBloodPrefab : public Component {
 public:
  std::vector<Ref<Sprite>> bloodSprites;
  std::vector<Ref<ParticleSystem>> bloodParticleSystems;
  HAS_TEMPLATE_FIELDS

  void SetColor(const Color& color);
};

// A gear that jumps out of a mechanical boss.
class GearBloodOnBossPhysicsScript : public Component {
 public:
  Ref<Rigidbody> myRigidBody;
  Ref<Sprite> sprite;
  std::vector<std::string> spriteImages;                   // one is drawn
  float minX = -300, maxX = 300, minY = 500, maxY = 1000;  // of the push, in its own axes
  HAS_TEMPLATE_FIELDS

  void OnFirstFrame() override;
};
