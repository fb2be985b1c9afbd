/*
 * Sends a friend request to the name typed in, read before the base panel handles the press, and
 * labels the panel in the current language.
 */
#include "social/panels/AddFriendPanelScript.h"

#include "social/FriendsController.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(AddFriendPanelScript);

void AddFriendPanelScript::YesButtonHandler() {
  FriendsController::instance()->SendFriendRequest(friendCodeInput->Text());
  AlertPanelScript::YesButtonHandler();
}

void AddFriendPanelScript::UpdateLanguage(Language) {
  ShowLocalized(title, "FRIENDS_PANEL_ADD");
  ShowLocalized(yesButtonText, "ADD");
  ShowText(friendCodeText, WithColon("USERNAME"));
}
