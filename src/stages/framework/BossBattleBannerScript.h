// What a boss battle shows: the red edge of the screen while it lasts, the banner that celebrates a win, and
// the panel after a defeat.
#pragma once
#include "core/TypedLWFSprite.h"
#include "ui/framework/AlertPanelScript.h"

ENUM(BannerAnimations, None, BannerStart, BannerEnd, BannerLoop)

// Goes by itself after five seconds.
class BossBattleBannerScript : public TypedLWFSprite<BannerAnimations, BannerAnimations::BannerLoop> {
 public:
  Ref<TextMesh> congratulationsText;
  Ref<TextMesh> unlockedTextWhite, unlockedTextBlack;  // the second line and its shadow
  Ref<SlicedSprite> unlockedPlate;                     // behind them
  TEMPLATE_FIELDS(LWFSprite, congratulationsText, unlockedTextWhite, unlockedTextBlack, unlockedPlate)

  std::string rewardText;  // to be set before its first frame
  static inline Ref<BossBattleBannerScript> shown;

  void OnFirstFrame() override;

 private:
  Routine RunTimetable();
  void ShowReward(float opacity, float scale);
};

class BossBattleRedBorder : public Component {
 public:
  std::vector<Ref<Sprite>> allSprites;
  float maxAlpha = 0.6f, minAlpha = 0;
  float flashTime = 1;  // from one to the other
  TEMPLATE_FIELDS(Component, allSprites, maxAlpha, minAlpha, flashTime)

  void FadeOut(float time);

  void OnFrame() override;

 private:
  Routine FadeOutSoon(float time);
  void SetAlpha(float alpha);
  float timer = 0;
  float strength = 1;
};

class BossBattleFailedPanelScript : public AlertPanelScript {
 public:
  Ref<TextMesh> speechBubbleText;
  TEMPLATE_FIELDS(AlertPanelScript, speechBubbleText)

  void UpdateLanguage(Language language) override;
};
