/*
 * Counts damage down to a break, shows the broken picture for stayTime, then fades it out over
 * healTime. isActed stays set from the break to the end of the fade, and hits in that time are
 * ignored.
 */
#include "weapons/guns/FPSInteractionScript.h"

#include "core/AudioController.h"

REGISTER_COMPONENT(FPSInteractionScript);

void FPSInteractionScript::OnFirstFrame() {
  ShowBroken(false);
  currentHP = hp;
}

void FPSInteractionScript::ShowBroken(bool isBroken) {
  if (interactedSprite) interactedSprite->visible = isBroken;
}

void FPSInteractionScript::AttackObject(float attackValue) {
  if (isActed) return;
  currentHP -= attackValue;
  if (currentHP <= 0) TriggerInteraction();
}

void FPSInteractionScript::TriggerInteraction() {
  if (isActed) return;
  isActed = true;
  ShowBroken(true);
  AudioController::instance()->PlaySound(interactSound, object->Position(), 1);
  CallLater(CALL(HealInteraction), stayTime);
}

Routine FPSInteractionScript::HealInteractionOverTime() {
  for (float left = healTime; left > 0; left -= Clock::FrameTime()) {
    // With healTime 5 and 2 s left, the alpha is 0.4.
    if (interactedSprite) interactedSprite->color.a = left / healTime;
    co_await NextFrame();
  }
  isActed = false;
  ShowBroken(false);
  // Opaque again while hidden, ready for the next break.
  if (interactedSprite) interactedSprite->color.a = 1;
}
