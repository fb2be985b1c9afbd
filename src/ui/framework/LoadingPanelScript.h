// How far a download has come, with a button to give it up. Whoever downloads makes, feeds and removes it.
#pragma once
#include "platform/Platform.h"

class LoadingPanelScript : public Component {
 public:
  Ref<TextMesh> progressText;
  Ref<Button> cancelButton;
  TEMPLATE_FIELDS(Component, progressText, cancelButton)

  bool cancelPressed = false;
  void SetProgress(float progress);  // from 0 to 1
  void CancelButtonHandler();

  void OnCreate() override;
};
