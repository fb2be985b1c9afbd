// The others in the room, chats, invitations, and what the player has not seen of all that.
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "social/FriendsController.h"
#include "social/panels/FriendsChatPanelScript.h"
#include "social/panels/FriendsPanelScript.h"
#include "ui/HUD.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

namespace {
constexpr const char* PARTY = "party";  // marks the banner of a party line

void PlayNotice() {
  AudioController::instance()->PlaySound(SoundEnum::Click, 1);
}

// The empty reference is tested first, because there is no panel until the player opens it.
bool SeesChat(const Ref<FriendsPanelScript>& panel) {
  return panel && panel->isVisible && panel->chatPanelVisible;
}
}  // namespace

// The party.

bool FriendsController::IsFriendInParty(const std::string& loginName) const {
  return std::ranges::find(partyFriendCodes, loginName) != partyFriendCodes.end();
}

void FriendsController::AddFriendToParty(const std::string& loginName, const Json& friendInfoDic) {
  // The list holds one fewer than partyCount: if that were 4, a GetPartyCount of 3 would already
  // refuse the next one.
  if (GetPartyCount() >= partyCount - 1) return Log::Error("party is full");
  if (IsFriendInParty(loginName)) return Log::Error("friend already in party");
  // Has to come before push_back, as the list is never empty after it and the invitations would
  // stay open.
  if (partyFriendCodes.empty()) ClearPartyInvites();
  partyFriendCodes.push_back(loginName);
  // A player who is already known keeps his record and is only refreshed. Anybody else gets one
  // with the status None, by which RemoveFriendFromParty and ClearParty later recognise a record
  // that was made for the party alone.
  if (const auto known = GetFriendsInfo(loginName)) {
    UpdateFriend(known);
  } else {
    AddPartyFriend(loginName, friendInfoDic);
  }
  if (GetPartyCount() == partyCount - 1) UpdateOnlineFriends();  // nobody else can be invited
  SortFriendsInfoList();
}

void FriendsController::AddPartyFriend(const std::string& loginName, const Json& friendInfoDic) {
  // All three keys are checked before the record is built, so no half-filled one gets into the
  // list.
  for (const char* key : {"facebook_id", "facebook_name", "boss_trophies"}) {
    if (!friendInfoDic.contains(key)) return Log::Error("No info on party friend: {}", loginName);
  }
  AddFriend(std::make_shared<FriendsInfo>(
      loginName, TextOf(friendInfoDic["facebook_id"]), TextOf(friendInfoDic["facebook_name"]),
      VNTool::GetIntFromDict("boss_trophies", friendInfoDic), FriendStatus::None));
}

void FriendsController::RemoveFriendFromParty(const std::string& loginName) {
  if (!IsFriendInParty(loginName)) return Log::Error("friend not in party");
  // Erased first, so that IsFriendInParty already says no for him while the refreshes below run.
  std::erase(partyFriendCodes, loginName);
  const auto known = GetFriendsInfo(loginName);
  // With the status None he was here only for the party, so his whole record goes; a friend or an
  // open request stays in the list.
  if (known && known->status == FriendStatus::None) {
    RemoveFriend(loginName);
  } else {
    UpdateFriend(known);
    SortFriendsInfoList();
  }
  UpdateOnlineFriends();
  // The party's chat lasts as long as one member is left. When the last one goes, the lines and
  // their unread count go together, and the counter must be told.
  if (!partyFriendCodes.empty()) return;
  partyChatList.clear();
  partyChatNotificationCount = 0;
  UpdateNewNotification();
}

void FriendsController::ClearParty(bool clearChat) {
  // The list is emptied before the loop, so nobody counts as a member while the records are
  // refreshed, and the loop has its own copy of the names that no call below can change.
  const auto members = std::exchange(partyFriendCodes, {});
  for (const std::string& loginName : members) {
    BossController::instance()->RemoveBoss(loginName);
    const auto known = GetFriendsInfo(loginName);
    if (known && known->status == FriendStatus::None) {
      RemoveFriend(loginName);
    } else {
      UpdateFriend(known);
    }
  }
  // Without members there is nothing to sort or refresh, but the chat and the counter below are
  // still dealt with.
  if (!members.empty()) {
    UpdateOnlineFriends();
    SortFriendsInfoList();
  }
  // With clearChat false, both the lines and their unread count survive the end of the party.
  if (clearChat) {
    partyChatList.clear();
    partyChatNotificationCount = 0;
  }
  UpdateNewNotification();
}

void FriendsController::ClearPartyInvites() {
  // UpdateFriend runs inside the loop over friendsInfoList, so it must not add or remove entries
  // there. It is needed for each one because ClearPartyInvite only changes the fields and shows
  // nothing.
  for (const auto& info : friendsInfoList) {
    info->ClearPartyInvite();
    UpdateFriend(info);
  }
  UpdateNewNotification();
}

void FriendsController::OnCouldNotJoinRoom(const std::string& roomId) {
  for (const auto& info : GetFriendsOnlineList()) {
    // Only invitations to the room that failed are void; one to another room stays open. The
    // counter is brought up to date by ClearParty afterwards.
    if (info->activePartyInvite != roomId) continue;
    info->ClearPartyInvite();
    UpdateFriend(info);
  }
  ClearParty(true);
  NotificationModel::instance()->CreateNotification("MULT_ERROR_JOIN_FAIL", NotificationType::Alert, false);
}

// What arrives.

void FriendsController::PartyInviteReceived(const std::string& sender, const Message& message) {
  const Json& name = Member(message.GetData(), "stage");
  // Three cases: no stage given counts as StageID::None and goes on, a known name gives its stage,
  // and an unknown name gives no value, which ends the method before anything is shown or stored.
  const auto stage = name.is_null() ? StageID::None : TryFromName<StageID>(TextOf(name));
  if (!stage) return Log::Warning("Dropped an invitation to a stage that does not exist");
  PlayNotice();
  // An invitation uses the banner's fields in its own way: the room travels as the message and the
  // stage's name as the password.
  AddFriendsNotification(FriendNotificationType::GameInvite, sender, message.Room, ToName(*stage));
  // The banner appears for a sender without a record, too, but only a known one can keep the
  // invitation and be counted for it.
  if (const auto known = GetFriendsInfo(sender)) {
    // Somebody who invites cannot be offline, so the status is put right before the invitation is
    // stored.
    if (known->status == FriendStatus::Offline) FriendStatusUpdateHandler(sender, FriendStatus::Online);
    known->AddPartyInvite(message.Room, *stage);
    UpdateFriend(known);
  }
  UpdateNewNotification();
}

void FriendsController::AddFriendChatMessage(const std::string& friendID, const Message& message) {
  const auto known = GetFriendsInfo(friendID);
  const Json& text = Member(message.GetData(), "message");
  // Without a record there is no chat to put the line into. The player's own lines are kept out
  // because AddChat would send them again.
  if (!known || known->isSelf() || text.is_null()) return;
  PlayNotice();
  // He may have come while the list was on its way.
  if (known->status == FriendStatus::Offline) FriendStatusUpdateHandler(friendID, FriendStatus::Online);
  const std::string line = CutText(TextOf(text), FriendsChatPanelScript::LONGEST_TEXT);
  known->AddChat(message.GetTimestamp(), line, friendID);
  // The records themselves are compared, not the names. AddChat has stored the line by now, so
  // leaving here skips nothing but the banner.
  if (friendsChatPanel && friendsChatPanel->selectedFriend == known && SeesChat(friendsPanel)) return;
  AddFriendsNotification(FriendNotificationType::FriendMessage, friendID, line);
}

void FriendsController::AddFriendPartyChatMessage(const std::string& friendID, const Message& message) {
  const Json& text = Member(message.GetData(), "message");
  // The sender must be a member and have a record; a line from anybody else is dropped without a
  // sound.
  if (!IsFriendInParty(friendID) || !IsFriend(friendID) || text.is_null()) return;
  PlayNotice();
  const ChatMessage chat{message.GetTimestamp(), CutText(TextOf(text), FriendsChatPanelScript::LONGEST_TEXT),
                         friendID};
  partyChatList.push_back(chat);
  const bool isPartySelected = friendsChatPanel && friendsChatPanel->partySelected;
  // The selected party chat gets the line even while the panel is hidden; only if it is in view,
  // too, is the banner left out.
  if (isPartySelected) friendsChatPanel->AddMessage(chat);
  if (isPartySelected && SeesChat(friendsPanel)) return;
  // PARTY goes into the password field, which a friend's own line leaves empty; that tells the two
  // kinds of FriendMessage banner apart.
  AddFriendsNotification(FriendNotificationType::FriendMessage, friendID, chat.chatMessageText, PARTY);
  AddPartyChatNotification();
}

// What the player has not seen.

void FriendsController::AddPartyChatNotification() {
  // A line counts as unread only if the party chat is not the selected one, or if there is no
  // panel yet.
  if (friendsChatPanel && friendsChatPanel->partySelected) return;
  ++partyChatNotificationCount;
  UpdateNewNotification();
  if (friendsPanel) friendsPanel->UpdatePartyChatCount();
}

void FriendsController::RemovePartyChatNotification() {
  // Reading the chat settles all its lines at once, so the count drops to 0 and the HUD and the
  // panel are both told.
  partyChatNotificationCount = 0;
  UpdateNewNotification();
  if (friendsPanel) friendsPanel->UpdatePartyChatCount();
}

int FriendsController::PartyInvitesAndPendingCount() const {
  int count = 0;
  for (const auto& info : friendsInfoList)
    count += int{info->PartyInviteActive()} + int{info->status == FriendStatus::PendingRecieved};
  return count;
}

void FriendsController::UpdateNewNotification() {
  int count = partyChatNotificationCount + PartyInvitesAndPendingCount();
  // Unread lines are added one by one: 2 from the party, 1 invitation and 3 from friends show as
  // 6.
  for (const auto& info : friendsInfoList) count += info->newChat;
  if (const auto hud = HUD::instance()) hud->UpdateMultiplayerCounter(count);
}

void FriendsController::AddFriendsNotification(FriendNotificationType notificationType,
                                               const std::string& friendID, const std::string& message,
                                               const std::string& password) {
  // Asked before the template is copied, so no banner is made that could not be placed.
  if (!NotificationModel::instance()->HasRoom()) return;
  const auto banner =
      World::Copy(Templates::Load("Prefabs/HUD/FriendNotification"))->Get<FriendNotificationContainer>();
  banner->SetUpNotification(
      {GameController::instance()->GetCurrentTimeUTC(), notificationType, friendID, message, password});
  NotificationModel::instance()->PlaceOnTop(banner);
}

// What is kept.

SaveDict FriendsController::GetSaveDict() {
  SavedChats chats = chatMessageSaveDictionary;
  ChatCounts counts = chatNotificationSaveDictionary;
  // Overwrites only names with something to keep, so an entry that still waits for its friend is
  // not replaced by an empty one.
  for (const auto& [loginName, info] : friendsDictionary) {
    if (!info->chatList.empty()) chats[loginName] = info->GetChatList();
    if (info->newChat > 0) counts[loginName] = info->newChat;
  }
  SaveDict saveDict;
  saveDict.Set("chatMessages", chats);
  saveDict.Set("chatNotification", counts);
  return saveDict;
}

void FriendsController::LoadSaveDict(const SaveDict& saveDict) {
  chatMessageSaveDictionary = saveDict.GetValueOrEmpty<SavedChats>("chatMessages");
  chatNotificationSaveDictionary = saveDict.GetValueOrEmpty<ChatCounts>("chatNotification");
}

void FriendsController::ApplySavedChats() {
  for (const auto& [loginName, chats] : std::exchange(chatMessageSaveDictionary, {})) {
    const auto known = GetFriendsInfo(loginName);
    for (const std::string& chat : chats) {
      if (known) known->AddChat(chat);
    }
  }
  // Comes with its own map, since a friend may have saved lines and no unread ones.
  for (const auto& [loginName, unread] : std::exchange(chatNotificationSaveDictionary, {})) {
    if (const auto known = GetFriendsInfo(loginName)) known->SetNewChat(unread);
  }
  // The restored counts change the sum, so it is taken once after all of them.
  UpdateNewNotification();
}

// The panels.

void FriendsController::MakeFriendsPanel() {
  if (friendsPanel) return;
  friendsPanel = PanelModel::Open<FriendsPanelScript>("FriendsPanel");
  friendsChatPanel = friendsPanel->chatPanel;
}

void FriendsController::ShowFriendsPanel(bool toggle) {
  if (!friendsPanel) {
    MakeFriendsPanel();
  } else if (toggle) {
    friendsPanel->ToggleButtonHandler();
  } else {
    friendsPanel->MovePanelIn();
  }
  UpdateNewNotification();
}

void FriendsController::ShowFriendsChatPanel(bool isParty, const std::shared_ptr<FriendsInfo>& chatFriend) {
  // Does nothing if the panel exists, so a chat can be opened directly from elsewhere without the
  // friends panel having been shown before.
  MakeFriendsPanel();
  if (!friendsPanel) return;
  if (isParty) {
    friendsPanel->ShowFriendsChatPanelParty();
  } else {
    friendsPanel->ShowFriendsChatPanel(chatFriend);
  }
}
