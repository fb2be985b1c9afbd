// Conversations, what the player has not seen yet, and the panels.
#include "core/AudioController.h"
#include "core/GameController.h"
#include "social/FriendsController.h"
#include "social/Party.h"
#include "social/panels/FriendsChatPanelScript.h"
#include "social/panels/FriendsPanelScript.h"
#include "ui/HUD.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

void FriendsController::AddFriendChatMessage(const std::string& friendID, const Message& message) {
  const auto known = GetFriendsInfo(friendID);
  const Json& text = Member(message.GetData(), "message");
  // A line under the player's own name must stop here, since AddChat would take it for one that he
  // has written and send it out through ChatController.
  if (!known || known->isSelf() || text.is_null()) return;
  AudioController::instance()->PlaySound(SoundEnum::Click, 1);
  // He may have come while the list was on its way.
  if (known->status == FriendStatus::Offline) FriendStatusUpdateHandler(friendID, FriendStatus::Online);
  // Cut before it is stored, so that the chat, the save and the banner all hold the same text.
  const std::string line = CutText(TextOf(text), FriendsChatPanelScript::LONGEST_TEXT);
  known->AddChat(message.GetTimestamp(), line, friendID);
  // The banner is left out only if this very friend is selected and the chat is in view; another
  // friend's open chat does not count.
  if (friendsChatPanel && friendsChatPanel->selectedFriend == known && SeesChat()) return;
  AddFriendsNotification(FriendNotificationType::FriendMessage, friendID, line);
}

// What the player has not seen.

// Counted anew in each frame, since much can change it.
void FriendsController::UpdateNewNotification() {
  int count = Party::instance()->PartyChatNotificationCount();
  for (const auto& info : friendsInfoList) {
    // One friend can add several: 3 unread lines, an open invitation and a received request make
    // 5.
    count +=
        info->newChat + int{info->PartyInviteActive()} + int{info->status == FriendStatus::PendingRecieved};
  }
  // The exchange stores the new count and hands back the old one, so the HUD is called only on a
  // change. As shownNews starts at -1, the first frame reports even a count of 0.
  if (std::exchange(shownNews, count) != count) HUD::instance()->UpdateMultiplayerCounter(count);
}

void FriendsController::AddFriendsNotification(FriendNotificationType notificationType,
                                               const std::string& friendID, const std::string& message,
                                               const std::string& password) {
  const auto banner =
      World::Copy(Templates::Load("Prefabs/HUD/FriendNotification"))->Get<FriendNotificationContainer>();
  banner->SetUpNotification({DateTime::UtcNow(), notificationType, friendID, message, password});
  NotificationModel::instance()->PlaceOnTop(banner);
}

// What is kept.

SaveDict FriendsController::GetSaveDict() {
  // Starts with what ApplySavedChats has not handed out yet; otherwise a save made before the
  // friends are known would lose the old chats. Known friends then replace their entries by name.
  SavedChats chats = chatMessageSaveDictionary;
  ChatCounts counts = chatNotificationSaveDictionary;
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
  // The exchange empties the member and the loop runs over the returned map, so a second call adds
  // no line twice. Chats of names that are not known are dropped.
  for (const auto& [loginName, chats] : std::exchange(chatMessageSaveDictionary, {})) {
    const auto known = GetFriendsInfo(loginName);
    for (const std::string& chat : chats) {
      if (known) known->AddChat(chat);
    }
  }
  // Restored lines leave newChat alone, so the unread counts have to be set separately.
  for (const auto& [loginName, unread] : std::exchange(chatNotificationSaveDictionary, {})) {
    if (const auto known = GetFriendsInfo(loginName)) known->SetNewChat(unread);
  }
}

// The panels.

void FriendsController::MakeFriendsPanel() {
  if (friendsPanel) return;
  friendsPanel = PanelModel::Open<FriendsPanelScript>("FriendsPanel");
  friendsChatPanel = friendsPanel->chatPanel;
}

bool FriendsController::SeesChat() const {
  return friendsPanel && friendsPanel->isVisible && friendsPanel->chatPanelVisible;
}

void FriendsController::ShowFriendsPanel(bool toggle) {
  // The first call opens the panel whatever toggle says; only later calls tell the two apart.
  if (!friendsPanel) {
    MakeFriendsPanel();
  } else if (toggle) {
    friendsPanel->ToggleButtonHandler();
  } else {
    friendsPanel->MovePanelIn();
  }
}

void FriendsController::ShowFriendsChatPanel(bool isParty, const std::shared_ptr<FriendsInfo>& chatFriend) {
  MakeFriendsPanel();
  if (!friendsPanel) return;
  if (isParty) {
    friendsPanel->ShowFriendsChatPanelParty();
  } else {
    friendsPanel->ShowFriendsChatPanel(chatFriend);
  }
}
