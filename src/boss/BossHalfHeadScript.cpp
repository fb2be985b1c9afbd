#include "boss/BossHalfHeadScript.h"

REGISTER_COMPONENT(BossHalfHeadScript);

// It wears what its boss wears, since both draw from the same sheet.
void BossHalfHeadScript::OnFirstFrame() {
  faceLWFSprite->PlayAnimation(BossAnimations::DeadLoop, LWFAnimationClipType::Stop, 0);
  skinLWFSprite->PlayAnimation(BossAnimations::Head, LWFAnimationClipType::Stop, 0);
}
