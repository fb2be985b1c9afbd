/*
 * Asks before a friend is removed. SetupDeleteFriendPanel has to come first, since both the
 * question and the yes button use the friend it stores.
 */
#include "social/panels/DeleteFriendPanelScript.h"

#include "core/LocalizationModel.h"
#include "core/VNTool.h"
#include "platform/controls/TypedText.h"
#include "server/ServerAPI.h"
#include "social/FriendsController.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(DeleteFriendPanelScript);

void DeleteFriendPanelScript::SetupDeleteFriendPanel(const std::shared_ptr<FriendsInfo>& newFriend) {
  deleteFriend = newFriend;
  if (deleteFriend) {
    UpdateLanguage(LocalizationModel::instance()->currentLanguage);
  } else {
    HideAndDestroyPanel();
  }
}

void DeleteFriendPanelScript::YesButtonHandler() {
  AlertPanelScript::YesButtonHandler();
  // The answer goes to the FriendsController and not to this panel, so handling it does not need
  // the panel to stay open.
  ServerAPI::FriendRemove(deleteFriend->loginName,
                          {FriendsController::instance().Get(), &FriendsController::RemoveFriendSuccessful});
}

void DeleteFriendPanelScript::UpdateLanguage(Language) {
  // The question needs a name, so the labels wait until SetupDeleteFriendPanel has a friend and
  // calls this again.
  if (!deleteFriend) return;
  ShowLocalized(title, "DELETE_FRIEND");
  ShowText(description, VNTool::ReplaceStringInString(Localized("DELETE_PANEL_TEXT"), "[XXX]",
                                                      AsTyped(deleteFriend->loginName)));
  ShowText(yesButtonText, UpperCase(Localized("PANEL_YES")));
}
