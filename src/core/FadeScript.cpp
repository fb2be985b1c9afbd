/*
 * Moves the opacity of whichever of three drawable components the object has. The public calls
 * find these targets and hand Start a range and a duration; OnFrame then advances the fade until
 * EndFade removes the component or begins a hold. After the hold, RunHold starts the same fade
 * backwards, with removal now switched on. Loop, fade and hold all count on the one fadeTimer.
 */
#include "core/FadeScript.h"

REGISTER_COMPONENT(FadeScript);

void FadeScript::FadeObject(float iOpacity, float iDuration) {
  FindTargets();
  Start(Opacity(), iOpacity, iDuration);
}

void FadeScript::FadeObject(float iOriginalOpacity, float iOpacity, float iInDuration, float iStayDuration,
                            float iOutDuration) {
  // Makes the first EndFade hold instead of removing the component. With (0, 1, 0.5, 2, 1) opacity
  // rises to 1 in 0.5, stays for 2 and falls back to 0 in 1.
  destroyInFadeObjectEnum = false;
  holdTime = iStayDuration;
  fadeOutTime = iOutDuration;
  FindTargets();
  Start(iOriginalOpacity, iOpacity, iInDuration);
}

void FadeScript::Start(float from, float to, float duration) {
  startOpacity = from;
  endOpacity = to;
  fadeTime = duration;
  fadeTimer = 0;
  isFading = true;
  // A fade without length ends within this call, unless a delay is configured; then OnFrame ends
  // it once the delay is over.
  if (duration <= 0 && delayStart == 0) EndFade();
}

void FadeScript::FindTargets() {
  // Looks up only what is still unset, so repeated calls keep the targets already found.
  if (!baseSprite) baseSprite = object->Get<Sprite>();
  if (!baseText) baseText = object->Get<TextRenderer>();
  if (!baseLWFSprite) baseLWFSprite = object->Get<LWFSprite>();
}

// Of the last target, where there are several.
float FadeScript::Opacity() const {
  if (baseLWFSprite) return baseLWFSprite->Look().ColorOf("_Color").a;
  if (baseText) return baseText->color.a;
  return baseSprite ? baseSprite->color.a : 0;
}

void FadeScript::SetOpacity(float opacity) {
  if (baseSprite) SetNewColor(baseSprite, baseSprite->color.WithAlpha(opacity));
  if (baseText) SetNewColor(baseText, baseText->color.WithAlpha(opacity));
  if (baseLWFSprite) SetNewColor(baseLWFSprite, baseLWFSprite->Look().ColorOf("_Color").WithAlpha(opacity));
}

void FadeScript::SetNewColor(Ref<Sprite> iBaseSprite, const Color& iColor) {
  if (iBaseSprite) iBaseSprite->color = iColor;
}
void FadeScript::SetNewColor(Ref<TextRenderer> iBaseText, const Color& iColor) {
  if (iBaseText) iBaseText->color = iColor;
}
void FadeScript::SetNewColor(Ref<LWFSprite> iBaseLWFSprite, const Color& iColor) {
  if (iBaseLWFSprite) iBaseLWFSprite->Look().Set("_Color", iColor);
}

void FadeScript::OnFirstFrame() {
  if (delayStart != 0) {
    isDelayed = true;
    StartRoutine("DelayStart", DelayStart(delayStart));
  }
  FindTargets();
  if (startFaded && (baseSprite || baseText || baseLWFSprite)) {
    SetOpacity(fadeOutAmount);
    // Lets a loop rise from the faded state; without startFaded it begins at fadeInAmount and
    // falls.
    isFadingIn = true;
  }
}

Routine FadeScript::DelayStart(float delayTime) {
  co_await Seconds(delayTime);
  isDelayed = false;
}

void FadeScript::OnFrame() {
  if (isDelayed) return;
  if (loopFade) RunLoop();
  if (isFading) RunFade();
  if (isHolding) RunHold();
}

void FadeScript::RunLoop() {
  fadeTimer += Clock::FrameTime();
  if (fadeTimer >= loopFadeDuration) {
    fadeTimer = 0;
    isFadingIn = !isFadingIn;
    return;
  }
  const float way = fadeTimer / loopFadeDuration;
  // With the default amounts and 5 for each way, a timer at 1.25 gives 0.25 on the way in and 0.75
  // on the way out.
  SetOpacity(Lerp(fadeOutAmount, fadeInAmount, isFadingIn ? way : 1 - way));
}

void FadeScript::RunFade() {
  fadeTimer += Clock::FrameTime();
  if (fadeTimer > fadeTime) return EndFade();
  SetOpacity(Lerp(startOpacity, endOpacity, Progress(fadeTimer, fadeTime)));
}

void FadeScript::EndFade() {
  fadeTimer = 0;
  isFading = false;
  // The last step has overshot the duration, so the exact end value is set here, before the
  // component can be removed.
  SetOpacity(endOpacity);
  if (destroyInFadeObjectEnum) {
    World::Remove(this);
  } else {
    isHolding = true;
    // RunHold measures against fadeTime too. OnFrame calls it right after RunFade, so the hold
    // already counts the current frame.
    fadeTime = holdTime;
  }
}

void FadeScript::RunHold() {
  fadeTimer += Clock::FrameTime();
  if (fadeTimer < fadeTime) return;
  isHolding = false;
  // Must precede Start, which may run EndFade at once when fadeOutTime is 0.
  destroyInFadeObjectEnum = true;
  Start(endOpacity, startOpacity, fadeOutTime);
}
