// A thing in the background of a stage that first-person bullets can break. After a while it is whole again.
#pragma once
#include "platform/Platform.h"

class SoundClip;

class FPSInteractionScript : public Component {
 public:
  static constexpr const char* TAG = "FPSInteraction";

  float hp = 25;
  float stayTime = 15;  // seconds until it heals
  float healTime = 5;
  Ref<Sprite> interactedSprite;  // how it looks broken
  std::shared_ptr<SoundClip> interactSound;
  TEMPLATE_FIELDS(Component, hp, stayTime, healTime, interactedSprite, interactSound)

  virtual void AttackObject(float attackValue);
  virtual void TriggerInteraction();

  void OnFirstFrame() override;

 protected:
  float currentHP = 0;  // once at 0, the next hit after each healing is enough
  bool isActed = false;

 private:
  void ShowBroken(bool isBroken);
  void HealInteraction() { StartRoutine("HealInteractionOverTime", HealInteractionOverTime()); }
  Routine HealInteractionOverTime();
};
