// Congratulates the player on a new level. What he has earned drops onto the stage when he has read it.
#pragma once
#include "ui/framework/PanelScript.h"

class LevelUpPanel : public PanelScript {
 public:
  Ref<TextMesh> titleText, bonusEarnRateText, diamondRewardText, heartRewardText;
  Ref<Button> okButton;
  TEMPLATE_FIELDS(PanelScript, titleText, bonusEarnRateText, diamondRewardText, heartRewardText, okButton)

  // The panel shows the totals and pays what is dropped; the difference has been credited.
  void Initialize(int level, float oldBonusEarnRate, float bonusEarnRate, int diamondRewardTotal,
                  int heartRewardTotal, int diamondRewardDropped, int heartRewardDropped);
  void OkButtonClicked();
  void PayReward();  // without dropping it

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  int diamondRewardDropped = 0, heartRewardDropped = 0;
};
