#include "stages/content_1_9/DinoLWFScript.h"

REGISTER_COMPONENT(DinoLWFScript);

void DinoLWFScript::OnFirstFrame() {
  for (const auto& layer : {dinoSpriteBack, dinoSpriteFront}) layer->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
  const Vec3 place = dinoSpriteFront->object->Position();
  dinoSpriteFront->object->SetPosition({place.x, place.y, -0.5f});
}

bool DinoLWFScript::PlayAnimation(const std::string& newAnimation) {
  if (!dinoSpriteBack->currentAnimationClip || dinoSpriteBack->currentAnimation() != "Idle") return false;
  for (const auto& layer : {dinoSpriteBack, dinoSpriteFront}) {
    layer->PlayAnimation(newAnimation, LWFAnimationClipType::PlayOnce, 0);
    layer->QueueAnimation("Idle", LWFAnimationClipType::Loop, 0);
  }
  return true;
}
