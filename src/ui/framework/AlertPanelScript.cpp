/*
 * Fills in a message box and turns its buttons into callbacks. The first frame lets the base show
 * the panel, binds yes and no where the template has them, and starts following the language. The
 * handlers then share one pattern: click sound, closing where the flags allow it, and last the
 * delegate. So a subscriber may find the panel already on its way out.
 */
#include "ui/framework/AlertPanelScript.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "platform/objects/Placing.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(AlertPanelScript);
REGISTER_OPERATION(AlertPanelScript, BigCloseButtonHandler);

void AlertPanelScript::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  // The pointer to a virtual method still calls the override, so a derived panel only has to
  // override the handler.
  if (yesButton) OnClick(yesButton, this, &AlertPanelScript::YesButtonHandler);
  if (noButton) OnClick(noButton, this, &AlertPanelScript::NoButtonHandler);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, &AlertPanelScript::UpdateLanguage);
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

namespace {
void ShowLabel(Ref<TextMesh> label, const std::string& text) {
  if (label) ShowText(label, text);
}

// A missing label is logged under the panel's and the field's name, then skipped by ShowLabel, so
// a badly filled template does not stop the game.
void ShowLocalized(Ref<TextMesh> label, const char* name, const std::string& key, const SceneObject& panel) {
  if (!label) Log::Error("{}{} is null! Go drag it in!", panel.Name(), name);
  ShowLabel(label, Localized(key));
}
}  // namespace

void AlertPanelScript::SetTitle(const std::string& iString) {
  ShowLocalized(title, "title", iString, *object);
  // An empty title hides the bar, and a later one that is not empty brings it back.
  if (titleBar) titleBar->SetActive(!iString.empty());
}

void AlertPanelScript::SetDescription(const std::string& iDescription) {
  ShowLocalized(description, "description", iDescription, *object);
}

void AlertPanelScript::SetYesButtonText(const std::string& iString) {
  ShowLabel(yesButtonText, iString);
}

void AlertPanelScript::SetNoButtonText(const std::string& iString) {
  ShowLabel(noButtonText, iString);
}

void AlertPanelScript::HideNoButton() {
  noButton->object->SetActive(false);
  // With its neighbour gone, the yes button moves to the middle.
  SetLocalX(yesButton->object, 0);
}

void AlertPanelScript::ShowCloseButton(bool iShow) {
  closeButton->object->SetActive(iShow);
}

void AlertPanelScript::MakePanelNotClosable() {
  ShowCloseButton(false);
  pressButtonDestroyPanel = false;
  bigCloseButtonNeedToDestroyPanel = false;
}

void AlertPanelScript::YesButtonHandler() {
  if (playClickSound) PlayClick();
  if (pressButtonDestroyPanel) HideAndDestroyPanel();
  yesButtonDelegate(this);
}

void AlertPanelScript::NoButtonHandler() {
  if (playClickSound) PlayClick();
  if (pressButtonDestroyPanel) HideAndDestroyPanel();
  noButtonDelegate(this);
}

// Does not call the base, which would click even with playClickSound off.
void AlertPanelScript::CloseButtonClicked() {
  if (playClickSound) AudioController::instance()->PlaySound(SoundEnum::soundButtonClick, 1);
  HideAndDestroyPanel();
  closeButtonDelegate(this);
}

void AlertPanelScript::BigCloseButtonHandler() {
  if (bigCloseButtonNeedToDestroyPanel) {
    if (playClickSound) AudioController::instance()->PlaySound(SoundEnum::soundButtonClick, 1);
    HideAndDestroyPanel();
  }
  // Reported even when the flag keeps the panel open, so the subscriber decides what the press
  // means then.
  closeButtonDelegate(this);
}

void AlertPanelScript::HideAndDestroyPanel() {
  Destroy();
}
