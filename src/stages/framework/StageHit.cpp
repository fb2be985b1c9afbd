#include "stages/framework/StageHit.h"

#include "boss/BodyPartKinds.h"
#include "core/VNConst.h"

void StageHit::Land(const Ref<BodyPart>& part) const {
  part->bossScript->AttackBoss(damage, 0, woundID, WeaponID::StageWeapon, part, static_cast<float>(dropCoins),
                               BossActionStateID::Ouch);
}

Ref<BodyPart> StageHit::PartOf(const Collider& collider) {
  if (collider.object->tag != VNConst::TAG_BODY_PART) return nullptr;
  const auto part = collider.object->Get<BodyPart>();
  return part && part->bossScript ? part : nullptr;
}

void StageHit::Push(const Ref<BodyPart>& part, const Vec3& impulse) {
  part->bossScript->body->AddForce(impulse, ForceMode::Impulse);
}
