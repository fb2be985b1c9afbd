// Shows what the crown boss has paid for his defeat. When it is confirmed the player's own boss comes back.
#pragma once
#include "ui/framework/PanelScript.h"

class CrownBossRewardPanel : public PanelScript {
 public:
  Ref<TextMesh> titleText, description, okayButtonText, rewardAmount;
  Ref<Button> okayButton;
  Ref<Sprite> rewardIcon;
  TEMPLATE_FIELDS(PanelScript, titleText, description, okayButtonText, rewardAmount, okayButton, rewardIcon)

  int whichDay = -1;

  void Initialize(int iWhichDay);
  void HandleOkayButton();
  void Destroy() override;
};
