// Asks for the login name of somebody who shall become a friend.
#pragma once
#include "ui/framework/AlertPanelScript.h"

class AddFriendPanelScript : public AlertPanelScript {
 public:
  Ref<TextMesh> friendCodeText;
  Ref<TextInput> friendCodeInput;
  TEMPLATE_FIELDS(AlertPanelScript, friendCodeText, friendCodeInput)

  void YesButtonHandler() override;
  void UpdateLanguage(Language language) override;
};
