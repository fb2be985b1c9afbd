/*
 * Tints the sprites and particles of a blood effect alike, and starts each gear off with one
 * random push and picture.
 */
#include "boss/BloodEffects.h"

#include "platform/drawing/ParticleSystem.h"
#include "platform/drawing/Sprite.h"
#include "platform/maths/Random.h"

REGISTER_COMPONENT(DefaultBloodPrefab);
REGISTER_COMPONENT(GearBloodOnBossPhysicsScript);

DEFINE_TEMPLATE_FIELDS(DefaultBloodPrefab, Component, bloodSprites, bloodParticleSystems)
DEFINE_TEMPLATE_FIELDS(GearBloodOnBossPhysicsScript, Component, myRigidBody, sprite, spriteImages, minX, maxX,
                       minY, maxY)

void DefaultBloodPrefab::SetColor(const Color& color) {
  for (const auto& sprite : bloodSprites) sprite->color = color;
  for (const auto& particles : bloodParticleSystems) particles->startColor = color;
}

void GearBloodOnBossPhysicsScript::OnFirstFrame() {
  // With the default ranges the gear goes up to 300 to either side but at least 500 along its own
  // y axis.
  myRigidBody->AddLocalForce({Random::Range(minX, maxX), Random::Range(minY, maxY), 0});
  sprite->SetSprite(Random::Pick(spriteImages));
}
