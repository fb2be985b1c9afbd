/*
 * Plays the next of five strokes at each attack and, on a hit, knocks the part away and may cut
 * the head. A hit that brings the boss down may also free a soul.
 */
#include "boss/BodyPart.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "weapons/framework/HeldWeapon.h"

ENUM(SamuraiSwordAnimation, Anim1 = 1, Anim2, Anim3, Anim4, Anim5)

// Knows five strokes and goes through them in turn.
class SamuraiSwordWeaponScript : public HeldLWFWeaponScript {
 public:
  Sounds swingSounds;
  Ref<SceneObject> soulPS1, soulPS2;  // what may leave a boss whom it has beaten
  TEMPLATE_FIELDS(HeldLWFWeaponScript, swingSounds, soulPS1, soulPS2)

  void StartAttack() override {
    lwfSprite->PlayAnimation(static_cast<SamuraiSwordAnimation>(counter), LWFAnimationClipType::PlayOnce, 0);
    // Runs from 1 to 5 and back to 1, as 5 % 5 + 1 is 1, in step with the enum.
    counter = counter % 5 + 1;
    AudioController::instance()->PlaySound(swingSounds, object, 1);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    const Ref<BossScript> victim = bodyPart ? bodyPart->bossScript : nullptr;
    // Read before the hit, which may itself kill him: afterwards a fresh kill would look like an
    // old one and leave no soul.
    const bool wasBeaten = victim && victim->IsDead();
    if (!HeldLWFWeaponScript::AttackBoss(bodyPart, position)) return false;
    if (wasBeaten) return true;
    if (victim->CurrentHP() <= victim->DEAD_HP && Random::Chance(0.75)) {
      World::Copy(Random::Chance(0.5) ? soulPS1 : soulPS2, AtDepth(position, VNConst::WEAPON_FRONT_PS_Z));
    }
    KnockAway(bodyPart, 4);
    MaybeCutHead(bodyPart);
    return true;
  }

 private:
  int counter = 1;
};
REGISTER_COMPONENT(SamuraiSwordWeaponScript);
