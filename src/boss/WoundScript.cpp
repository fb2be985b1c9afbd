/*
 * Each hit raises the level, shows the picture for it and starts the time anew. OnFrame counts
 * down the full showing first, then the fading, and destroys the object at the end.
 */
#include "boss/WoundScript.h"

#include "platform/drawing/Sprite.h"

REGISTER_COMPONENT(WoundScript);

DEFINE_TEMPLATE_FIELDS(WoundScript, Component, defaultWoundLastTime, defaultFadeOutTime, woundSprite)

void WoundScript::OnCreate() {
  woundLastTime = woundLastTimer = defaultWoundLastTime;
  fadeOutTime = fadeOutTimer = defaultFadeOutTime;
}

void WoundScript::ApplyWound(WoundID woundID, BodyPartType bodyPartType) {
  ++woundLevel;
  SetWoundLevel(woundID, bodyPartType, woundLevel);
}

void WoundScript::SetWoundLevel(WoundID woundID, BodyPartType bodyPartType, int level) {
  // Done before the picture is looked up, so a hit also brings back a fading wound that has no
  // worse picture.
  ResetWoundTimer();
  const std::string name = fmt::format("Wound_{}_{}_{}", ToName(woundID), ToName(bodyPartType), level);
  if (woundSprite->Collection()->IdOf(name) == 0) return;
  woundLevel = level;
  woundSprite->SetSprite(name);
}

void WoundScript::ResetWoundTimer() {
  isFadingOut = false;
  woundSprite->color = Color();
  woundLastTimer = woundLastTime;
  fadeOutTimer = fadeOutTime;
}

void WoundScript::FadeAndRemoveWound(float time) {
  // With a time of 0 the next OnFrame removes the wound before it would divide by fadeOutTime.
  fadeOutTime = fadeOutTimer = time;
  isFadingOut = true;
}

void WoundScript::OnFrame() {
  if (!isFadingOut) {
    woundLastTimer -= Clock::FrameTime();
    if (woundLastTimer > 0) return;
    isFadingOut = true;
    fadeOutTimer = fadeOutTime;
    return;
  }
  fadeOutTimer -= Clock::FrameTime();
  if (fadeOutTimer <= 0) {
    RemoveWound();
  } else {
    // With 0.2 of 0.5 seconds left, the alpha is 0.4.
    woundSprite->color = {1, 1, 1, fadeOutTimer / fadeOutTime};
  }
}
