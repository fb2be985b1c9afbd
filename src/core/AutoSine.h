// Things that bob, pulse, rock or breathe for ever along a sine.
#pragma once
#include "platform/Platform.h"

class AutoSineMove : public Component {
 public:
  float xMove = 1, yMove = -1;
  float sineSpeed = 1;  // radians a second
  TEMPLATE_FIELDS(Component, xMove, yMove, sineSpeed)

  void Reset() { sineTimer = 0; }
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  float sineTimer = 0;
  Vec3 startPosition{0};
};

class AutoSineScale : public Component {
 public:
  float xScale = 1, yScale = -1;
  float sineSpeed = 1;
  bool yIsDifferentPhase = false;  // is high when x is wide no more
  TEMPLATE_FIELDS(Component, xScale, yScale, sineSpeed, yIsDifferentPhase)

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  float sineTimer = 0;
  Vec3 startScale{1};
};

class AutoSinRotate : public Component {
 public:
  float rotAmount = 15;  // degrees to either side
  float sineSpeed = 1;
  TEMPLATE_FIELDS(Component, rotAmount, sineSpeed)

  void Reset() { sineTimer = 0; }
  void OnFrame() override;

 private:
  float sineTimer = 0;
};

class AutoSineFadeSprite : public Component {
 public:
  Ref<Sprite> fadeSprite;
  float timerStart = 0;
  float maxAlpha = 1, minAlpha = 0;
  float sineSpeed = 1;
  TEMPLATE_FIELDS(Component, fadeSprite, timerStart, maxAlpha, minAlpha, sineSpeed)

  void OnFirstFrame() override { timer = timerStart; }
  void OnFrame() override;

 private:
  float timer = 0;
};
