// The player's own fighter, who shows off what he can do.
#pragma once
#include "core/TypedLWFSprite.h"

ENUM(PlayerAnimations, None, Stand, Idle, Attack1, Attack2, Attack3, Attack4, Attack5, Burst, BurstEnd,
     ShadowStart, ShadowLoop, ShadowEnd, HoldPowerStand, HoldPowerAttack, Victory, Summon, HalfMonsterHP,
     HalfMonsterHPEnd, Prestige)

class PlayerLWFSprite : public TypedLWFSprite<PlayerAnimations, PlayerAnimations::Stand> {
 public:
  void OnFirstFrame() override;
};
