// The half of a head that falls when a boss's head is cut: for show only.
#pragma once
#include "boss/BossLWFSprite.h"

class BossHalfHeadScript : public Component {
 public:
  Ref<BossLWFSprite> faceLWFSprite, skinLWFSprite;
  TEMPLATE_FIELDS(Component, faceLWFSprite, skinLWFSprite)

  void OnFirstFrame() override;
};
