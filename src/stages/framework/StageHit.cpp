/*
 * Carries a strike to a boss: PartOf filters what was touched, and Land and Push act on the part
 * it returns through its bossScript.
 */
#include "stages/framework/StageHit.h"

#include "boss/BodyPartKinds.h"
#include "core/VNConst.h"
#include "weapons/framework/WeaponEnums.h"

void StageHit::Land(const Ref<BodyPart>& part) const {
  part->bossScript->AttackBoss(damage, coin, woundID, WeaponID::StageWeapon, part,
                               static_cast<float>(dropCoins), BossActionStateID::Ouch);
}

Ref<BodyPart> StageHit::PartOf(const Collider& collider) {
  if (collider.object->tag != VNConst::TAG_BODY_PART) return nullptr;
  const auto part = collider.object->Get<BodyPart>();
  // A part without a bossScript counts as none, since Land and Push use it unchecked.
  return part && part->bossScript && !part->bossScript->IsBossDoingFinisher() ? part : nullptr;
}

// All of him at once: one part alone would be shot through the wall.
void StageHit::Push(const Ref<BodyPart>& part, const Vec3& impulse) {
  constexpr float WEIGHT = 50;
  for (const auto type : {BodyPartType::Head, BodyPartType::Body, BodyPartType::LeftHand,
                          BodyPartType::RightHand, BodyPartType::LeftFoot, BodyPartType::RightFoot}) {
    // VelocityChange ignores mass: an impulse of 100 adds a speed of 2 to each of the six parts.
    part->bossScript->GetBodyPart(type)->AddForce(impulse / WEIGHT, ForceMode::VelocityChange);
  }
}
