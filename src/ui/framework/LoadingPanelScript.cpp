/*
 * Shows a download's progress and notes a cancel press, which the downloader has to look up in
 * cancelPressed.
 */
#include "ui/framework/LoadingPanelScript.h"

#include "ui/framework/Labels.h"

REGISTER_COMPONENT(LoadingPanelScript);

void LoadingPanelScript::OnCreate() {
  OnClick(cancelButton, this, &LoadingPanelScript::CancelButtonHandler);
}

void LoadingPanelScript::SetProgress(float progress) {
  if (!progressText) return;
  const float done = std::clamp(progress, 0.0f, 1.0f);
  progressText->SetText(FormatText("{0:0.00}%", progress * 100));
  // Red turns to green: a quarter done gives (0.75, 0.25, 0).
  progressText->color = Color(1 - done, done, 0);
}

void LoadingPanelScript::CancelButtonHandler() {
  PlayClick();
  cancelPressed = true;
}
