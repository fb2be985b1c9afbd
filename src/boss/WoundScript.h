// A wound on a piece of a boss. It grows worse when it is hit again and fades when it is left alone.
#pragma once
#include "boss/BossEnums.h"
#include "platform/Platform.h"

class Sprite;

class WoundScript : public Component {
 public:
  float defaultWoundLastTime = 5;  // seconds that it shows fully after the last hit
  float defaultFadeOutTime = 0.5f;
  Ref<Sprite> woundSprite;
  HAS_TEMPLATE_FIELDS

  int woundLevel = -1;

  void ApplyWound(WoundID woundID, BodyPartType bodyPartType);
  // A level without a picture of its own keeps the last one.
  void SetWoundLevel(WoundID woundID, BodyPartType bodyPartType, int woundLevel);
  void ResetWoundTimer();
  void FadeAndRemoveWound(float time);
  void RemoveWound() { World::Destroy(object); }

  void OnCreate() override;
  void OnFrame() override;

 private:
  float woundLastTime = 5, fadeOutTime = 0.5f;
  float woundLastTimer = 5, fadeOutTimer = 0.5f;
  bool isFadingOut = false;
};
