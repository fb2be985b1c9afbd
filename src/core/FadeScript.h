// Fades its object: once, in and out again, or back and forth for ever. VNTool::FadeTo puts it on.
#pragma once
#include "core/LWFSprite.h"

class FadeScript : public Component {
 public:
  bool startFaded = false;     // begins at fadeOutAmount
  bool loopFade = false;       // for ever between fadeOutAmount and fadeInAmount
  float loopFadeDuration = 5;  // each way
  float fadeOutAmount = 0, fadeInAmount = 1;
  float delayStart = 0;                 // does nothing for so long
  bool destroyInFadeObjectEnum = true;  // goes when a fade ends; the object keeps its last opacity
  TEMPLATE_FIELDS(Component, startFaded, loopFade, loopFadeDuration, fadeOutAmount, fadeInAmount, delayStart,
                  destroyInFadeObjectEnum)

  void FadeObject(float iOpacity, float iDuration);
  // In, hold, and back to where it began.
  void FadeObject(float iOriginalOpacity, float iOpacity, float iInDuration, float iStayDuration,
                  float iOutDuration);
  void FadeObject(float iOpacity, float iInDuration, float iStayDuration, float iOutDuration) {
    FadeObject(0, iOpacity, iInDuration, iStayDuration, iOutDuration);
  }

  static void SetNewColor(Ref<Sprite> iBaseSprite, const Color& iColor);
  static void SetNewColor(Ref<TextRenderer> iBaseText, const Color& iColor);
  static void SetNewColor(Ref<LWFSprite> iBaseLWFSprite, const Color& iColor);

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  Routine DelayStart(float delayTime);
  void FindTargets();
  float Opacity() const;
  void SetOpacity(float opacity);
  void Start(float from, float to, float duration);
  void RunLoop();
  void RunFade();
  void EndFade();
  void RunHold();

  Ref<Sprite> baseSprite;
  Ref<TextRenderer> baseText;
  Ref<LWFSprite> baseLWFSprite;
  bool isDelayed = false, isFadingIn = false, isFading = false, isHolding = false;
  float fadeTimer = 0, fadeTime = 0, startOpacity = 0, endOpacity = 0, holdTime = 0, fadeOutTime = 0;
};
