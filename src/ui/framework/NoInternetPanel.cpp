/*
 * Writes the panel's two texts on the first frame and again whenever the language changes.
 */
#include "ui/framework/NoInternetPanel.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"

REGISTER_COMPONENT(NoInternetPanel);

void NoInternetPanel::OnCreate() {
  // The base finds the cross and binds its click, so without this call the panel would lose it.
  PanelScript::OnCreate();
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { UpdatePanel(); });
}

void NoInternetPanel::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  UpdatePanel();
}

void NoInternetPanel::UpdatePanel() {
  const Ref<LocalizationModel> texts = LocalizationModel::instance();
  texts->SetFontAndText(titleText, "INTERNET_REQUIRED_SHORT", true);
  texts->SetFontAndText(internetRequiredText, "INTERNET_REQUIRED", true);
}
