#include "weapons/melee_thrown_explosive/BloodyBlade.h"

#include "boss/BodyPart.h"
#include "boss/BossScript.h"
#include "core/VNMotionTool.h"

namespace {
constexpr double CUT_HEAD_CHANCE = 0.1;
constexpr float HEAD_STAYS_CUT = 5;
}  // namespace

void BloodyBlade::InitWeapon(int level) {
  MeleeWeaponScript::InitWeapon(level);
  CancelCalls("SubHitCount");
  CallRepeatedly(CALL(SubHitCount), subHitTime, subHitTime);
}

void BloodyBlade::SubHitCount() {
  if (hitCount > 0) --hitCount;
}

void BloodyBlade::MaybeCutHead(const Ref<BodyPart>& bodyPart) {
  if (weaponLevel == 1 && bodyPart->bodyPartType == BodyPartType::Head && Random::Chance(CUT_HEAD_CHANCE)) {
    bodyPart->bossScript->CutInHalf(BodyPartType::Head, HEAD_STAYS_CUT);
  }
}

// The fresh blood dries while it fades.
void BloodyBlade::AddBlood() {
  if (hitCount <= MOST_BLOOD * hitsPerLevel) {
    ++hitCount;
    UpdateBlood();
  }
  bloodImage->Get<Sprite>()->color = Color();
  VNMotionTool::FadeTo(bloodImage, 0.1f, 5);
}

void BloodyBlade::UpdateBlood() {
  const int level = hitCount / hitsPerLevel;
  if (level == currentBloodLevel) return;
  currentBloodLevel = level;
  bloodImage->Get<Sprite>()->SetSprite(bloodSprites + std::to_string(level));
}
