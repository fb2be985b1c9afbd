// The great dinosaur, in two layers: one behind the boss, one before him. It does one thing at a time.
#pragma once
#include "core/LWFSprite.h"

class DinoLWFScript : public Component {
 public:
  Ref<LWFSprite> dinoSpriteFront, dinoSpriteBack;
  TEMPLATE_FIELDS(Component, dinoSpriteFront, dinoSpriteBack)

  // Whether it had time for that.
  bool PlayAnimation(const std::string& newAnimation);

  void OnFirstFrame() override;
};
