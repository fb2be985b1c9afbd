// The hand axe, and other blades that draw blood once they are upgraded.
#pragma once
#include "weapons/melee_thrown_explosive/BloodyBlade.h"

class HandAxeWeaponScript : public BloodyBlade {
 public:
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override;
};

class MacheteWeaponScript : public HandAxeWeaponScript {};

// Flies at the boss when it is let go, and brings lightning.
class VikingAxeWeaponScript : public HandAxeWeaponScript {
 public:
  float shakeDuration = 0, shakeMagnitude = 0;
  float launchForce = 10;
  Ref<SceneObject> lightingBolt;
  TEMPLATE_FIELDS(HandAxeWeaponScript, shakeDuration, shakeMagnitude, launchForce, lightingBolt)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override;
  void OnDragEnded() override;

 private:
  bool nextAttackBossLightning = false;
};
