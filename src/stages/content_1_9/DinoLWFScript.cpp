/*
 * Plays clips on two sprite layers as if they were one: both idle in a loop, and a requested clip
 * runs once on both with the idle loop queued behind it.
 */
#include "stages/content_1_9/DinoLWFScript.h"

#include "platform/objects/Placing.h"

REGISTER_COMPONENT(DinoLWFScript);

void DinoLWFScript::OnFirstFrame() {
  for (const auto& layer : {dinoSpriteBack, dinoSpriteFront})
    layer->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
  SetDepth(dinoSpriteFront->object, -0.5f);
}

bool DinoLWFScript::PlayAnimation(const std::string& newAnimation) {
  // The back layer speaks for both, as they are given the same clips together. A request during
  // another clip is turned down, not queued.
  if (!dinoSpriteBack->currentAnimationClip || dinoSpriteBack->currentAnimation() != "Idle") return false;
  for (const auto& layer : {dinoSpriteBack, dinoSpriteFront}) {
    layer->PlayAnimation(newAnimation, LWFAnimationClipType::PlayOnce, 0);
    layer->QueueAnimation("Idle", LWFAnimationClipType::Loop, 0);
  }
  return true;
}
