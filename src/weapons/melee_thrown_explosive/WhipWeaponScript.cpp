/*
 * Plays the attack clip once per attack and, after the base class has accepted a hit, knocks the
 * body part away; a refused hit has no such effect.
 */
#include "weapons/framework/HeldWeapon.h"

ENUM(WhipAnimation, Default = 0, Attack = 1)

// Cracks, and throws far back what it hits.
class WhipWeaponScript : public HeldLWFWeaponScript {
 public:
  void StartAttack() override {
    lwfSprite->PlayAnimation(WhipAnimation::Attack, LWFAnimationClipType::PlayOnce, 0);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!HeldLWFWeaponScript::AttackBoss(bodyPart, position)) return false;
    KnockAway(bodyPart, 15);
    return true;
  }
};
REGISTER_COMPONENT(WhipWeaponScript);
