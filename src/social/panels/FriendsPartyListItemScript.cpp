/*
 * Runs the row that closes the party in the friends list: it shows the number of new chat lines,
 * opens the party's conversation, and leaves the party in a way that depends on the kind of room.
 */
#include "social/panels/FriendsPartyListItemScript.h"

#include "core/GameController.h"
#include "social/FriendsController.h"
#include "social/MultiplayerController.h"
#include "social/Party.h"
#include "social/panels/FriendsPanelScript.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(FriendsPartyListItemScript);

void FriendsPartyListItemScript::OnFirstFrame() {
  OnClick(partyChatButton, this, &FriendsPartyListItemScript::PartyChatButtonHandler);
  OnClick(partyLeaveButton, this, &FriendsPartyListItemScript::PartyLeaveButtonHandler);
  // A new row reads the count itself; later changes arrive through the panel's
  // UpdatePartyChatCount.
  UpdateChatCount();
  UpdateLanguage();
}

void FriendsPartyListItemScript::UpdateLanguage() {
  ShowLocalized(partyLeaveText, "LEAVE_PARTY");
  ShowLocalized(partyChatText, "PARTY_CHAT");
}

void FriendsPartyListItemScript::UpdateChatCount() {
  const int count = Party::instance()->PartyChatNotificationCount();
  chatCircle->SetActive(count >= 1);
  chatCircleNumber->SetText(std::to_string(count));
}

void FriendsPartyListItemScript::PartyChatButtonHandler() {
  PlayClick();
  FriendsController::instance()->ShowFriendsChatPanel(true, nullptr);
}

void FriendsPartyListItemScript::PartyLeaveButtonHandler() {
  PlayClick();
  const auto rooms = MultiplayerController::instance();
  if (GameController::instance()->roomState == RoomState::InFriendly) {
    // The search for strangers is handed over as the step that follows leaving.
    rooms->LeaveRoom([rooms] { rooms->LookForStrangers(); });
  } else if (GameController::instance()->roomState == RoomState::InRandom) {
    rooms->SetRandomMatching(false);
    // Public matching has just been switched off, so the panel has to redraw its switch.
    if (const auto panel = FriendsController::instance()->friendsPanel) panel->UpdatePanel();
  }
}
