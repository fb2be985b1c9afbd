// The VIP button of the display: collects the day's delivery when there is one, else leads to the pass.
#pragma once
#include "platform/Platform.h"

class VipPassButton : public Component {
 public:
  Ref<Button> vipPassButton;
  Ref<SceneObject> vipPassIcon, collectDeliveryIcon;
  Ref<TextMesh> vipIconText, collectText;
  TEMPLATE_FIELDS(Component, vipPassButton, vipPassIcon, collectDeliveryIcon, vipIconText, collectText)

  void UpdateButtonState();
  void UpdateTimerText();
  void VipPassButtonClickedHandler();

  void OnCreate() override;
  void OnFirstFrame() override { UpdateButtonState(); }
};
