#include "social/AddFriendPanelScript.h"

#include "social/FriendsController.h"
#include "ui/Labels.h"

REGISTER_COMPONENT(AddFriendPanelScript);

void AddFriendPanelScript::YesButtonHandler() {
  FriendsController::instance()->SendFriendRequest(friendCodeInput->Text());
  AlertPanelScript::YesButtonHandler();
}

void AddFriendPanelScript::UpdateLanguage(Language) {
  ShowLocalized(title, "FRIENDS_PANEL_ADD");
  ShowLocalized(yesButtonText, "ADD");
  ShowText(friendCodeText, Localized("USERNAME") + ":");
}
