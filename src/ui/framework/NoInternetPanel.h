// Tells that something only works online.
#pragma once
#include "ui/framework/PanelScript.h"

class NoInternetPanel : public PanelScript {
 public:
  // UpdatePanel writes both, so whatever words the template holds are replaced on the first frame.
  Ref<RichText> titleText, internetRequiredText;
  TEMPLATE_FIELDS(PanelScript, titleText, internetRequiredText)

  void UpdatePanel();

  void OnCreate() override;
  void OnFirstFrame() override;
};
