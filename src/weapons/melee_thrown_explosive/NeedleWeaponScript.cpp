#include "boss/BloodObject.h"
#include "boss/BodyPart.h"
#include "core/VNConst.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Lets out a little blood at its tip.
class NeedleWeaponScript : public ProjectileWeaponScript {
 public:
  Ref<SceneObject> needleTip;
  TEMPLATE_FIELDS(ProjectileWeaponScript, needleTip)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!ProjectileWeaponScript::AttackBoss(bodyPart, position)) return false;
    const Ref<BloodObject> blood = lastExplosionGO ? lastExplosionGO->GetBelow<BloodObject>() : nullptr;
    if (!blood) return true;
    const Vec3 tip = needleTip->Position();
    if (const auto drops = blood->CreateBlood({tip.x, tip.y, VNConst::WEAPON_FRONT_PS_Z}, Roll(0))) {
      bodyPart->AttachGameObject(drops, false);
    }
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
