/*
 * Starts the first attack on the first frame and queues the other clips behind it, so the order of
 * calls is the order shown. Looping clips are given a count of three.
 */
#include "core/PlayerLWFSprite.h"

REGISTER_COMPONENT(PlayerLWFSprite);

void PlayerLWFSprite::OnFirstFrame() {
  using enum PlayerAnimations;
  constexpr int LOOPS = 3;
  PlayAnimation(Attack1, LWFAnimationClipType::PlayOnce, 0);
  for (const PlayerAnimations next : {Attack2, Attack3, Attack4, Attack5, ShadowStart}) {
    QueueAnimation(next, LWFAnimationClipType::PlayOnce, 0);
  }
  QueueAnimation(ShadowLoop, LWFAnimationClipType::Loop, LOOPS);
  QueueAnimation(ShadowEnd, LWFAnimationClipType::PlayOnce, 0);
  QueueAnimation(Victory, LWFAnimationClipType::Loop, LOOPS);
}
