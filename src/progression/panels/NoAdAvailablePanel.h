// There is no video to watch. The VIP pass does without.
#pragma once
#include "ui/framework/PanelScript.h"

class NoAdAvailablePanel : public PanelScript {
 public:
  Ref<RichText> titleText, noAdAvailableText;
  Ref<Button> getVipButton;
  Ref<TextMesh> getVipButtonText;
  TEMPLATE_FIELDS(PanelScript, titleText, noAdAvailableText, getVipButton, getVipButtonText)

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void UpdateTexts();
  void GetVipButtonClicked();
};
