/*
 * Hits raise hitCount, a repeating timer lowers it, and the count divided by hitsPerLevel picks
 * the picture of the blood layer.
 */
#include "weapons/melee_thrown_explosive/BloodyBlade.h"

#include "core/VNTool.h"

void BloodyBlade::InitWeapon(int level) {
  MeleeWeaponScript::InitWeapon(level);
  CallRepeatedly(CALL(SubHitCount), subHitTime, subHitTime);
}

void BloodyBlade::SubHitCount() {
  if (hitCount > 0) --hitCount;
}

// The fresh blood dries while it fades.
void BloodyBlade::AddBlood() {
  // With 3 hits per level the count can still rise from 9 to 10, and 10 / 3 is level 3.
  if (hitCount <= MOST_BLOOD * hitsPerLevel) {
    ++hitCount;
    UpdateBlood();
  }
  bloodImage->Get<Sprite>()->color = Color();
  VNTool::FadeTo(bloodImage, 0.1f, 5);
}

void BloodyBlade::UpdateBlood() {
  const int level = hitCount / hitsPerLevel;
  if (level == currentBloodLevel) return;
  currentBloodLevel = level;
  bloodImage->Get<Sprite>()->SetSprite(bloodSprites + std::to_string(level));
}
