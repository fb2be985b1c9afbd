/*
 * Each component advances a phase by its speed times the frame time and sets one property from the
 * sine of it. Position and scale are laid over the value found on the first frame, while rotation
 * and alpha are simply overwritten.
 */
#include "core/AutoSine.h"

REGISTER_COMPONENT(AutoSineMove);
REGISTER_COMPONENT(AutoSineScale);
REGISTER_COMPONENT(AutoSinRotate);
REGISTER_COMPONENT(AutoSineFadeSprite);

void AutoSineMove::OnFirstFrame() {
  startPosition = object->LocalPosition();
}

void AutoSineMove::OnFrame() {
  sineTimer += sineSpeed * Clock::FrameTime();
  object->SetLocalPosition(startPosition + Vec3(xMove, yMove, 0) * std::sin(sineTimer));
}

void AutoSineScale::OnFirstFrame() {
  startScale = object->LocalScale();
}

void AutoSineScale::OnFrame() {
  sineTimer += sineSpeed * Clock::FrameTime();
  // Without a sign the scale moves to one side of its start only: from a height of 1, a yScale of
  // -1 goes down to 0 and back.
  const float x = std::abs(std::sin(sineTimer)), y = yIsDifferentPhase ? std::abs(std::cos(sineTimer)) : x;
  object->SetLocalScale(startScale + Vec3(x * xScale, y * yScale, 0));
}

void AutoSinRotate::OnFrame() {
  sineTimer += sineSpeed * Clock::FrameTime();
  object->SetLocalRotation(Roll(std::sin(sineTimer) * rotAmount));
}

void AutoSineFadeSprite::OnFrame() {
  timer += sineSpeed * Clock::FrameTime();
  // Starts at maxAlpha for a phase of 0. With alphas from 0.2 to 1, a sine of 0.5 gives 0.2 + 0.8
  // * 0.5 = 0.6.
  fadeSprite->color.a = minAlpha + (maxAlpha - minAlpha) * (1 - std::abs(std::sin(timer)));
}
