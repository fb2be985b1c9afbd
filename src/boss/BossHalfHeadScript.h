// The half of a head that falls when a boss's head is cut: for show only.
#pragma once
#include "boss/BossLWFSprite.h"

class BossScript;

class BossHalfHeadScript : public Component {
 public:
  Ref<BossLWFSprite> faceLWFSprite, skinLWFSprite;
  TEMPLATE_FIELDS(Component, faceLWFSprite, skinLWFSprite)

  // Both draw from the same sheet then.
  void WearLookOf(const BossScript& boss);

  void OnFirstFrame() override;
};
