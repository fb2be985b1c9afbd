// The beam of light that comes down where the player's boss gets up. It belongs to the stage scene.
#pragma once
#include "core/LWFSprite.h"

class RespawnAnimationScript : public Component {
 public:
  Ref<LWFSprite> lightBeam;
  Ref<ParticleSystem> groundPs;
  TEMPLATE_FIELDS(Component, lightBeam, groundPs)

  void BossRespawnHandler(std::string ownerId, bool isRevived) { PlayRespawnAnimation(); }
  void PlayRespawnAnimation();
  void LightBeamAnimationCompleteHandler(std::string animation) { lightBeam->object->SetActive(false); }

  void OnFirstFrame() override;

 private:
  Routine ColorBeam();

  Vec3 respawnPos{0};
};
