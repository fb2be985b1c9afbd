// Asks the player for one line of text.
#pragma once
#include "platform/objects/Callback.h"
#include "ui/framework/AlertPanelScript.h"

class TextInputPanelScript : public AlertPanelScript {
 public:
  using Action = Callback<Ref<TextInputPanelScript>>;

  Ref<TextMesh> textLabel;
  Ref<TextInput> textInput;
  Ref<SceneObject> textInputLine;
  TEMPLATE_FIELDS(AlertPanelScript, textLabel, textInput, textInputLine)

  // The actions run after the answer. What was typed can still be read.
  void Init(const std::string& description, const std::string& label, Action submitAction,
            Action cancelAction);
  std::string GetTextInput() const { return textInput->Text(); }
  void SetTextInput(const std::string& text) { textInput->SetText(text); }
  void SetCancelable(bool canCancel) { ShowCloseButton(canCancel); }

  void YesButtonHandler() override;
  void NoButtonHandler() override;
  void UpdateLanguage(Language language) override;

 private:
  std::string inputDescription, inputLabel;
  Action submitAction, cancelAction;
};
