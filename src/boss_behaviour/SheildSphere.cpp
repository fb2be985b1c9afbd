/*
 * Hits and touches both end in ShowShieldAttack, which tilts the outer layer and restarts the
 * ripple that OnFrame then plays out. A hit restarts a ripple already running, while a touch is
 * ignored until it is over.
 */
#include "boss_behaviour/SheildSphere.h"

#include "core/TouchController.h"
#include "platform/drawing/Renderer.h"

REGISTER_COMPONENT(SheildSphereCollisionProxy);
REGISTER_COMPONENT(SheildSphereScript);
REGISTER_COMPONENT(SheildSphereDimScript);

void SheildSphereCollisionProxy::DamageShield(float damageAmount, const Vec3& attackPosition) {
  shieldHP -= damageAmount;
  if (shieldHP <= 0) {
    shieldScript->TriggerExplosion();
    World::Destroy(object);
  }
  shieldScript->ShowShieldAttack(attackPosition);
}

void SheildSphereScript::OnFirstFrame() {
  TouchController::instance()->touchEvent.Subscribe(this, &SheildSphereScript::OnSheildHit);
}

void SheildSphereScript::OnSheildHit(int, TouchType touchType, Vec3 position) {
  // Measured in x and y only, so the depth of the touch does not matter.
  const float distance = glm::distance(Vec2(object->Position()), Vec2(position));
  if (touchType == TouchType::Began && distance < hitRadius && !isActive) ShowShieldAttack(position);
}

void SheildSphereScript::ShowShieldAttack(const Vec3& position) {
  const Vec3 away = object->Position() - position;
  // Tilts 50 degrees a unit: struck 0.4 above the centre, away.y is -0.4 and the x angle 110.
  object->SetLocalAngles({90 - away.y * 50, away.x * 50, 0});
  alphaOffset = 1;
  texOffset = 0.4f;
  isActive = true;
}

void SheildSphereScript::OnFrame() {
  if (!isActive) return;
  Material& look = *object->Get<Renderer>()->OwnMaterial();
  // With the default fields the offset falls by 0.04 a frame, about twenty frames from 0.4 to
  // -0.4. Alpha has then only dropped to about 0.4, so the other branch must blank it.
  if (texOffset > -0.4f) {
    look.SetOffset("_MainTex", {0, texOffset});
    look.Set("_Alpha", alphaOffset);
    alphaOffset -= alphaDecay;
    texOffset -= 0.8f / framesLengeth;
  } else {
    look.Set("_Alpha", 0.0f);
    isActive = false;
  }
}

void SheildSphereDimScript::OnFrame() {
  object->Turn({0, 0, rotOffsetVar});
  object->Get<Renderer>()->OwnMaterial()->SetOffset("_MainTex", {0, std::sin(Clock::Time()) * texOffsetVar});
}
