/*
 * Shows one person in the friends list with the buttons that suit the relation: chat, invite,
 * accept or reject. SetFriend is the way in; it switches everything off, then ShowControls,
 * ShowChatCount and UpdateLanguage build the row from the friend's status and the party's state.
 * Pictures are loaded apart from that by LoadFBImage, with facebookLoaded to keep it from loading
 * twice. The button handlers need a friend to be set and pass the work on to the party, the server
 * or the FriendsController.
 */
#include "social/panels/FriendsListItemScript.h"

#include "core/GameController.h"
#include "platform/controls/TypedText.h"
#include "server/ServerAPI.h"
#include "social/FacebookController.h"
#include "social/FriendsController.h"
#include "social/Party.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(FriendsListItemScript);
DEFINE_TEMPLATE_FIELDS(FriendsListItemScript, Component, text1, text2, bossTrophyCount, bossTrophyIcon,
                       partyAddButton, chatButton, chatGrey, chatButtonBig, addFriendButton,
                       rejectFriendButton, addNewFriendButton, partyAcceptButton, partyRejectButton,
                       inviteGrey, inPartyGrey, inviteText, inPartyText, inviteGreyText, rejectFriendText,
                       rejectPartyText, chatCircle, chatCircleNumber, listItemBG, selfColor, facebookPicture,
                       heroPicture, inviteAcceptCooldown)

void FriendsListItemScript::OnCreate() {
  OnClick(partyAddButton, this, &FriendsListItemScript::PartyAddButtonHandler);
  // The three look different but do the same; ShowControls decides which of them can be seen.
  for (const auto& button : {chatButton, chatGrey, chatButtonBig})
    OnClick(button, this, &FriendsListItemScript::ChatButtonHandler);
  OnClick(addFriendButton, this, &FriendsListItemScript::AddFriendButtonHandler);
  OnClick(rejectFriendButton, this, &FriendsListItemScript::RejectFriendButtonHandler);
  OnClick(addNewFriendButton, this, &FriendsListItemScript::AddNewFriendButtonHandler);
  OnClick(partyAcceptButton, this, &FriendsListItemScript::PartyAcceptButtonHandler);
  OnClick(partyRejectButton, this, &FriendsListItemScript::PartyRejectFriendButtonHandler);
  // The language may change before a friend is set, so UpdateLanguage checks for one.
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { UpdateLanguage(); });
}

void FriendsListItemScript::OnAppPaused(bool paused) {
  if (!paused) CheckFacebookLoaded();
}

void FriendsListItemScript::SetFriend(const std::shared_ptr<FriendsInfo>& newFriendInfo) {
  friendInfo = newFriendInfo;
  // The picture belongs to the friend before, so the next LoadFBImage has to load again.
  facebookLoaded = false;
  // ShowControls mostly switches things on, so whatever a former state left visible has to go
  // first. The player's own row stays like this, without buttons.
  for (const auto& button : {partyAddButton, chatButton, chatGrey, chatButtonBig, addFriendButton,
                             rejectFriendButton, addNewFriendButton, partyAcceptButton, partyRejectButton})
    button->object->SetActive(false);
  for (const auto& label : {inviteGrey, inPartyGrey, chatCircle}) label->SetActive(false);
  if (friendInfo->isSelf()) {
    listItemBG->color = selfColor;
  } else {
    ShowControls();
    // Has to follow ShowControls, because it looks at which chat buttons are switched on.
    ShowChatCount();
    CheckFacebookLoaded();
  }
  UpdateLanguage();
}

void FriendsListItemScript::ShowControls() {
  const auto show = [](const Ref<Button>& button) { button->object->SetActive(true); };
  const FriendStatus status = friendInfo->status;
  const bool isInParty = Party::instance()->IsFriendInParty(friendInfo->loginName);
  chatButtonBig->object->SetActive(friendInfo->isFriend());
  // Hidden where an answer to a request or an invitation is asked for instead.
  inPartyGrey->SetActive(isInParty && status != FriendStatus::PendingRecieved &&
                         !friendInfo->PartyInviteActive());

  // The first case that fits wins. An offline friend gets the grey chat button even if an
  // invitation is active, and an invitation comes before None, so somebody who is not a friend can
  // still be answered.
  if (status == FriendStatus::Offline) {
    show(chatGrey);
  } else if (status == FriendStatus::PendingRecieved) {
    show(addFriendButton);
    show(rejectFriendButton);
  } else if (status == FriendStatus::PendingWaiting) {
    // Here the button takes back the player's own request, and UpdateLanguage labels it "CANCEL".
    if (!isInParty) show(rejectFriendButton);
  } else if (friendInfo->PartyInviteActive()) {
    show(partyAcceptButton);
    show(partyRejectButton);
  } else if (status == FriendStatus::None) {
    show(addNewFriendButton);
  } else {
    show(chatButton);
    // The status alone is enough here, even if the friend is not in this player's party.
    if (status == FriendStatus::InParty) {
      inPartyGrey->SetActive(true);
    } else if (!isInParty) {
      // A friend who is online and in no party can be invited; once the party is full, the grey
      // sign takes the button's place.
      const bool isFull = Party::instance()->IsFull();
      partyAddButton->object->SetActive(!isFull);
      inviteGrey->SetActive(isFull);
    }
  }
}

void FriendsListItemScript::ShowChatCount() {
  // chatButtonBig does not count, so a friend for whom it is the one chat button shown gets no
  // circle.
  const bool canChat = chatButton->object->IsSwitchedOn() || chatGrey->object->IsSwitchedOn();
  chatCircle->SetActive(canChat && friendInfo->newChat >= 1);
  chatCircleNumber->SetText(std::to_string(friendInfo->newChat));
}

void FriendsListItemScript::UpdateLanguage() {
  if (friendInfo) {
    const bool isInvitation = friendInfo->PartyInviteActive();
    const bool isWaiting = friendInfo->status == FriendStatus::PendingWaiting;
    const bool isRequest = friendInfo->status == FriendStatus::PendingRecieved;
    const std::string name = AsTyped(friendInfo->loginName), realName = AsTyped(friendInfo->facebookName);
    // Without a notice, the login name is on the first line and the real name on the second. A
    // notice takes the second line, so the real name moves up in brackets, as in "login (real
    // name)", unless it is empty.
    const bool isQuiet = !isInvitation && !isWaiting && !isRequest;
    ShowText(text1, isQuiet || realName.empty() ? name : name + " (" + realName + ")");
    // More than one of these can be true; an active invitation is named first, as it asks for an
    // answer.
    ShowText(text2, isInvitation ? Localized("PENDING_INVITE")
                    : isWaiting  ? Localized("FRIEND_REQUEST_WAITING_REPLY")
                    : isRequest  ? Localized("FRIEND_REQUEST")
                                 : realName);
    ShowLocalized(rejectFriendText, isWaiting ? "CANCEL" : "REJECT");
    bossTrophyIcon->SetActive(isQuiet);
    bossTrophyCount->SetText(std::to_string(friendInfo->bossTrophies));
  }
  ShowLocalized(inviteText, "INVITE");
  ShowLocalized(inviteGreyText, "INVITE");
  ShowLocalized(inPartyText, "IN_PARTY");
  ShowLocalized(rejectPartyText, "REJECT");
}

// Pictures.

void FriendsListItemScript::LoadFBImage() {
  // The exchange sets the flag and returns what it was, so the first call loads and later ones
  // return at once. A call before there is a friend sets it too, but SetFriend clears it.
  if (std::exchange(facebookLoaded, true) || !friendInfo) return;
  RestartRoutine("GetFBPic",
                 FacebookController::GetFBPicOr(heroPicture, friendInfo->facebookID, facebookPicture));
}

void FriendsListItemScript::CheckFacebookLoaded() {
  // Neither picture showing means that loading did not finish. This just clears the flag; the next
  // LoadFBImage does the loading.
  if (!facebookPicture->IsSwitchedOn() && !heroPicture->IsSwitchedOn()) facebookLoaded = false;
}

// Buttons.

void FriendsListItemScript::PartyAddButtonHandler() {
  PlayClick();
  Party::instance()->InviteFriendToParty(friendInfo->loginName);
  // The button is swapped at once, without waiting for an answer, so that a second press cannot
  // send another invitation. ResetSoon is called after INVITE_PAUSE.
  inviteGrey->SetActive(true);
  partyAddButton->object->SetActive(false);
  CallLater(CALL(ResetSoon), INVITE_PAUSE);
}

void FriendsListItemScript::ChatButtonHandler() {
  PlayClick();
  FriendsController::instance()->ShowFriendsChatPanel(false, friendInfo);
}

void FriendsListItemScript::AddFriendButtonHandler() {
  PlayClick();
  // The FriendsController gets the answer, since this row may show somebody else by then.
  ServerAPI::FriendAcceptRequest(
      friendInfo->loginName, {FriendsController::instance().Get(), &FriendsController::AddFriendSuccessful});
}

void FriendsListItemScript::RejectFriendButtonHandler() {
  PlayClick();
  // Serves both uses of the button: refusing a request that came in and taking back one that is
  // waiting.
  ServerAPI::FriendRemoveRequest(friendInfo->loginName, {FriendsController::instance().Get(),
                                                         &FriendsController::RemoveFriendSuccessful});
}

void FriendsListItemScript::AddNewFriendButtonHandler() {
  PlayClick();
  FriendsController::instance()->SendFriendRequest(friendInfo->loginName);
}

void FriendsListItemScript::PartyAcceptButtonHandler() {
  const DateTime now = DateTime::UtcNow();
  // The absolute value matters when the clock is set back: an hour back gives -3600 seconds, which
  // would stay below a cooldown of 5 and block the button until the clock caught up. Presses
  // within the cooldown are ignored without a click.
  if (std::abs((now - lastInviteAcceptTime).TotalSeconds()) < inviteAcceptCooldown) return;
  PlayClick();
  Party::instance()->AcceptPartyInvite(friendInfo);
  lastInviteAcceptTime = now;
}

void FriendsListItemScript::PartyRejectFriendButtonHandler() {
  friendInfo->ClearPartyInvite();
  // Setting the same friend again rebuilds the row, so the buttons and the text follow the cleared
  // invitation.
  SetFriend(friendInfo);
  PlayClick();
}
