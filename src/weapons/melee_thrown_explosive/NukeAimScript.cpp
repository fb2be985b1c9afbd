/*
 * One timer drives the reticle: it climbs while aiming, sinks otherwise, and at launchDuration the
 * aim is locked. The marks and counters are placed from it anew in each frame, while the sprites
 * fade at a speed of their own.
 */
#include "weapons/melee_thrown_explosive/NukeAimScript.h"

REGISTER_COMPONENT(NukeAimScript);

namespace {
constexpr float FADE_SPEED = 0.5f;
constexpr float STRONGEST = 0.9f;
}  // namespace

void NukeAimScript::StartAiming(Ref<SceneObject> iHead) {
  isAiming = true;
  head = iHead;
}

void NukeAimScript::ResetAiming() {
  isAiming = false;
  timer = 0;
}

void NukeAimScript::OnFirstFrame() {
  // Must be read before the first frame moves the marks.
  for (Mark& aim : aims) aim.beginPos = aim.mark->LocalPosition();
  for (const auto& sprite : allSprites) sprite->color.a = 0;
}

void NukeAimScript::OnFrame() {
  const float step = Clock::FrameTime();
  if (head) object->SetPosition({head->Position().x, head->Position().y, -1});
  timer = std::clamp(timer + (isAiming ? step : -step), 0.0f, launchDuration);
  float turn = (isAiming ? -1 : 1) * circleRotateSpeed * step;
  // The exchange flips the sign after each circle, so neighbours turn opposite ways.
  for (const auto& circle : circles) circle->Turn({0, 0, std::exchange(turn, -turn)});
  for (const Mark& aim : aims)
    aim.mark->SetLocalPosition(Lerp(aim.beginPos, aim.endPos, timer / launchDuration));
  SetOpacity(step);
}

void NukeAimScript::SetOpacity(float iDeltaTime) {
  for (const auto& sprite : allSprites) {
    sprite->color.a = MoveTowards(sprite->color.a, isAiming ? STRONGEST : 0, iDeltaTime * FADE_SPEED);
  }
  // With 7 seconds and 7 counters, 2.5 seconds in lights the first three. launchDuration must be
  // above 0.
  const float lit = timer / launchDuration * static_cast<float>(allCounters.size());
  for (size_t i = 0; i < allCounters.size(); ++i)
    allCounters[i]->color.a = lit > static_cast<float>(i) ? 1 : 0;
}
