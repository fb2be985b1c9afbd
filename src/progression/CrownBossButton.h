// The crown boss's entry in the store list: today's reward, and when he can be fought.
#pragma once
#include "platform/Platform.h"

class CrownBossButton : public Component {
 public:
  Ref<Button> crownBossButton;
  Ref<TextMesh> dayCountText, nextRewardLabel, timeLeft, buttonTitle, buttonDescription;
  Ref<Sprite> rewardIcon;
  TEMPLATE_FIELDS(Component, crownBossButton, dayCountText, nextRewardLabel, timeLeft, buttonTitle,
                  buttonDescription, rewardIcon)

  void UpdateTimer();
  void CrownBossButtonPressed();

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void UpdateTexts();
};
