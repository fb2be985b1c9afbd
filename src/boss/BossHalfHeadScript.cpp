/*
 * Points a face and a skin movie at a boss's texture folder, initializes them again after the
 * change, and starts each on its own stopped animation at the first frame.
 */
#include "boss/BossHalfHeadScript.h"

#include "boss/BossScript.h"

REGISTER_COMPONENT(BossHalfHeadScript);

void BossHalfHeadScript::WearLookOf(const BossScript& boss) {
  for (const auto& picture : {faceLWFSprite, skinLWFSprite}) {
    picture->animationTextureFolder = boss.bossLWFSprite->animationTextureFolder;
    picture->Initialize();
  }
}

void BossHalfHeadScript::OnFirstFrame() {
  faceLWFSprite->PlayAnimation(BossAnimations::DeadLoop, LWFAnimationClipType::Stop, 0);
  skinLWFSprite->PlayAnimation(BossAnimations::Head, LWFAnimationClipType::Stop, 0);
}
