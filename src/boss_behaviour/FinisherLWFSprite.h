// The moving pictures of a finisher: the boss and the scene around him, the signs that tell the player what
// to do, and the coins that he gets for it.
#pragma once
#include "core/LWFSprite.h"

class FinisherLWFSprite : public LWFSprite {
 public:
  int scenesInFinisher = 0;  // a mash counts as one
  void Initialize() override;
};

ENUM(FinisherInputAnimations, None, Swipe_Init, Swipe_Fail, Swipe_Win, Tap_Init, Tap_Fail, Tap_Win, MultiTap)

class FinisherInputLWFSprite : public LWFSprite {};

class FinisherCoinUI : public Component {
 public:
  Ref<TextMesh> coinText;
  Ref<Sprite> coinSprite;
  Ref<SoundSource> successChime;  // climbs towards the last cue of a group
  float moveSpeed = 2;
  TEMPLATE_FIELDS(Component, coinText, coinSprite, successChime, moveSpeed)

  void Initialize(int coinAmount, int orderInSequence);  // how many cues are still to come

 private:
  Routine DoAnimation();
};
