/*
 * Keeps the two texts and the two actions given to Init, and runs one of the actions when the
 * player answers. Init does not show the texts; UpdateLanguage does.
 */
#include "ui/framework/TextInputPanelScript.h"

#include "ui/framework/Labels.h"

REGISTER_COMPONENT(TextInputPanelScript);

void TextInputPanelScript::Init(const std::string& description, const std::string& label, Action onSubmit,
                                Action onCancel) {
  inputDescription = description;
  inputLabel = label;
  submitAction = std::move(onSubmit);
  cancelAction = std::move(onCancel);
}

void TextInputPanelScript::UpdateLanguage(Language) {
  ShowLocalized(description, inputDescription);
  ShowLocalized(textLabel, inputLabel);
  ShowLocalized(yesButtonText, "Submit");
}

void TextInputPanelScript::YesButtonHandler() {
  // The base handler goes first, so the action runs after the panel's own response. It is handed
  // the panel, to read the typed text from.
  AlertPanelScript::YesButtonHandler();
  submitAction(this);
}

void TextInputPanelScript::NoButtonHandler() {
  AlertPanelScript::NoButtonHandler();
  cancelAction(this);
}
