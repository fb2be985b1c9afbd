/*
 * The effect of the latest explosion is kept, and a hit that lands hands it to the blood that
 * starts at the tip.
 */
#include "boss/BloodObject.h"
#include "boss/BodyPart.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Lets out a little blood at its tip.
class NeedleWeaponScript : public ProjectileWeaponScript {
 public:
  Ref<SceneObject> needleTip;
  TEMPLATE_FIELDS(ProjectileWeaponScript, needleTip)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!ProjectileWeaponScript::AttackBoss(bodyPart, position)) return false;
    // Comes after the base attack, so a refused hit draws no blood. The effect may be null when no
    // explosion has returned one.
    BloodObject::RunFrom(*bodyPart, needleTip->Position(), lastExplosionGO);
    return true;
  }
  using ProjectileWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    blast.forceMode = ForceMode::Force;
    lastExplosionGO = ProjectileWeaponScript::DoExplosion(blast);
    return lastExplosionGO;
  }

 private:
  Ref<SceneObject> lastExplosionGO;
};
REGISTER_COMPONENT(NeedleWeaponScript);
