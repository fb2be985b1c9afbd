// The bubble that a defending boss holds in front of himself. It takes his hits, shows a ripple where it is
// struck or touched, and shatters when its hit points are used up.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"

class SheildSphereScript;

class SheildSphereCollisionProxy : public Component {
 public:
  Ref<SheildSphereScript> shieldScript;
  float shieldHP = 50;
  TEMPLATE_FIELDS(Component, shieldScript, shieldHP)

  void DamageShield(float damageAmount, const Vec3& attackPosition);
};

// The outer layer with its ripple, which is counted in frames.
class SheildSphereScript : public Component {
 public:
  float alphaDecay = 0.03f;  // a frame
  float framesLengeth = 20;
  float hitRadius = 2.7f;  // for touches
  Ref<SceneObject> SphereShatter;
  TEMPLATE_FIELDS(Component, alphaDecay, framesLengeth, hitRadius, SphereShatter)

  void ShowShieldAttack(const Vec3& position);
  void TriggerExplosion() { World::Copy(SphereShatter, object->Position(), Roll(0)); }
  void OnSheildHit(int touchIndex, TouchType touchType, Vec3 position);

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  bool isActive = false;
  float texOffset = 0, alphaOffset = 0;
};

// The inner layer, which always turns and shimmers.
class SheildSphereDimScript : public Component {
 public:
  float texOffsetVar = 3;
  float rotOffsetVar = 2;  // degrees a frame
  TEMPLATE_FIELDS(Component, texOffsetVar, rotOffsetVar)

  void OnFrame() override;
};
