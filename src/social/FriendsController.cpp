// The list of friends, and requests.
#include "social/FriendsController.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "platform/controls/TypedText.h"
#include "server/AccountModel.h"
#include "server/ServerAPI.h"
#include "server/panels/LoginPanelScript.h"
#include "social/BackgroundMessageController.h"
#include "social/FacebookController.h"
#include "social/Party.h"
#include "social/panels/FriendsChatPanelScript.h"
#include "social/panels/FriendsPanelScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(FriendsController);
REGISTER_SAVABLE(FriendsController);

namespace {
constexpr int SHORTEST_NAME = 5;

// Words other than these two, an empty one included, count as offline.
FriendStatus StatusFor(const std::string& word) {
  if (word == "online") return FriendStatus::Online;
  return word == "party" ? FriendStatus::InParty : FriendStatus::Offline;
}

// The login name is passed apart from the data, so that for an arriving message it is the name of
// the sender and not one that the data claims.
std::shared_ptr<FriendsInfo> FriendIn(const std::string& loginName, const Json& data, FriendStatus status) {
  return std::make_shared<FriendsInfo>(loginName, TextOf(Member(data, "facebook_id")),
                                       TextOf(Member(data, "facebook_name")),
                                       VNTool::GetValueOrEmpty<int>("boss_trophies", data), status);
}

void TellWhyNot(const std::string& title) {
  PanelModel::instance()->CreateAlertPanel(Localized("FRIENDS_PANEL_ADD"), title, AlertPanelSize::Normal);
}
}  // namespace

void FriendsController::OnFirstFrame() {
  GameController::instance()->ChatMessageRecieved.Subscribe(this,
                                                            &FriendsController::ChatMessageRecievedHelper);
  const auto hub = BackgroundMessageController::instance();
  // Changes sent while the connection was down may have been missed, so the list is fetched again
  // when it returns. The flag is cleared in the same step, so one break leads to one request.
  hub->OnDisconnected.Subscribe(this, [this] { hasMissedNews = true; });
  hub->OnConnected.Subscribe(this, [this] {
    if (std::exchange(hasMissedNews, false)) UpdateFriendsList();
  });
  GameController::instance()->BossTrophyUpdatedDelegate.Subscribe(this, [this](int, int) {
    // Before the first list this can wait: ApplyFriendList enters the player then, with the
    // trophies he has at that time.
    if (initialized) UpdateSelfInfo();
  });
  // The account is tested here although GetFriendList does so, too, because without one that
  // method would open a dialog, and a mere start should not. The same holds after a resume.
  if (AccountModel::AccountExists()) GetFriendList();
}

void FriendsController::OnAppPaused(bool paused) {
  // Stopping the old routine first means that quick changes between pause and resume leave one
  // fetch waiting at most, and that a pause cancels it.
  StopRoutine("GetFriendsSoon");
  if (!paused) StartRoutine("GetFriendsSoon", GetFriendsSoon());
}

Routine FriendsController::GetFriendsSoon() {
  co_await Seconds(1);
  if (AccountModel::AccountExists()) GetFriendList();
}

// Null for an unknown name. The player himself can be found as well, since UpdateSelfInfo enters
// him like a friend.
std::shared_ptr<FriendsInfo> FriendsController::GetFriendsInfo(const std::string& friendID) const {
  const auto found = friendsDictionary.find(friendID);
  return found == friendsDictionary.end() ? nullptr : found->second;
}

// The list.

void FriendsController::GetFriendList() {
  if (AccountModel::AccountExists()) {
    ServerAPI::FriendList({instance().Get(), &FriendsController::FriendListArrived});
    return;
  }
  const auto createAccount = [] {
    // GetFriendList passes itself on as the next step, so the list is fetched as soon as the
    // account has been created.
    LoginPanelScript::Open(LoginPanelMode::CreateAccount, {instance(), GetFriendList});
  };
  PanelModel::instance()->CreateConfirmationPanel({instance(), createAccount}, nullptr,
                                                  "CREATE_ACCOUNT_FIRST");
}

void FriendsController::FriendListArrived(ServerResponse& response) {
  if (response.IsSuccess) {
    const auto connection = BackgroundMessageController::instance();
    // The name must be set before Connect, which connects afresh only when the name has changed.
    connection->loginCredentials = AccountModel::instance()->loginName;
    connection->Connect();
    ApplyFriendList(response);
    return;
  }
  if (friendsPanel) friendsPanel->SetConnected();
  if (response.ErrorCode == "401") {
    // After the new login the request is simply repeated. Other failures are only logged, and the
    // list stays as it was.
    LoginPanelScript::Relogin({this, GetFriendList});
  } else {
    Log::Write(LogKind::Warning, "No friend list: " + response.ErrorMessage);
  }
}

// The quiet form of GetFriendList: it neither connects nor asks for a login, and after a failure
// the list stays as it was.
void FriendsController::UpdateFriendsList() {
  ServerAPI::FriendList({instance(), [](ServerResponse& response) {
                           if (response.IsSuccess) instance()->ApplyFriendList(response);
                         }});
}

// Merges the answer into the known entries instead of building a new list, so that entries held by
// others remain the same objects.
void FriendsController::ApplyFriendList(const ServerResponse& response) {
  // The status is a function of the item because only friends bring a word for it; the two lists
  // of requests get a fixed one.
  const auto addAll = [&](const char* list, auto status) {
    for (const Json& item : response.GetList(list)) {
      const std::string loginName = TextOf(Member(item, "login_name"));
      if (!loginName.empty()) AddFriend(FriendIn(loginName, item, status(item)));
    }
  };
  addAll("friends", [](const Json& item) { return StatusFor(TextOf(Member(item, "status"))); });
  addAll("requests_received", [](const Json&) { return FriendStatus::PendingRecieved; });
  addAll("requests_send", [](const Json&) { return FriendStatus::PendingWaiting; });
  // Runs for the first list alone, and after the friends have been entered. From then on the
  // trophy event may update the player's own entry, too.
  if (!std::exchange(initialized, true)) {
    ApplySavedChats();
    UpdateSelfInfo();
  }
  SortFriendsInfoList();
}

// Keeps one shared entry for each login name, in both the list and the dictionary. A known name is
// updated in place, so whoever holds the entry sees the change and an open panel is told. A new
// one is appended to both, and showing it in the right place is left to the caller, who asks for a
// new sort.
void FriendsController::AddFriend(const std::shared_ptr<FriendsInfo>& newFriend) {
  if (!newFriend) return;
  if (const auto known = GetFriendsInfo(newFriend->loginName)) {
    known->UpdateFriend(newFriend->loginName, newFriend->facebookID, newFriend->facebookName,
                        newFriend->bossTrophies, newFriend->status);
    UpdateFriend(known);
    return;
  }
  friendsInfoList.push_back(newFriend);
  friendsDictionary[newFriend->loginName] = newFriend;
}

void FriendsController::UpdateFriend(const std::shared_ptr<FriendsInfo>& updateFriend) {
  if (updateFriend && friendsPanel) friendsPanel->UpdateFriendContainer(updateFriend);
}

// Enters the player in his own list, or refreshes his entry there. Code that counts or searches
// the list must reckon with him.
void FriendsController::UpdateSelfInfo() {
  if (!AccountModel::AccountExists()) return;
  AddFriend(std::make_shared<FriendsInfo>(AccountModel::instance()->loginName,
                                          FacebookController::GetUserID(), "",
                                          PlayerModel::instance()->bossTrophies, FriendStatus::Online));
}

// Somebody who is still in the party keeps his entry with the status None, and
// RequestFriendSuccessful can revive it. Others leave both the list and the dictionary, and only
// then are the open panels told.
void FriendsController::RemoveFriend(const std::string& loginName) {
  if (const auto known = GetFriendsInfo(loginName)) {
    known->SetNewChat(0);  // nobody could read his lines any more
    if (Party::instance()->IsFriendInParty(loginName)) {
      known->status = FriendStatus::None;  // stays until he leaves the room
      UpdateFriend(known);
    } else {
      // The local pointer keeps the entry alive while both collections let go of it, so the name
      // stays valid for the panels even when it refers to the entry's own.
      std::erase(friendsInfoList, known);
      friendsDictionary.erase(loginName);
      if (friendsPanel) friendsPanel->RemoveFriend(loginName);
      if (friendsChatPanel) friendsChatPanel->ChangeChatPanelPlayerStatus(loginName);
    }
  }
  SortFriendsInfoList();
}

void FriendsController::FriendStatusUpdateHandler(const std::string& user, FriendStatus status) {
  const auto known = GetFriendsInfo(user);
  // The exchange stores the new status and yields the old one. News that changes nothing ends
  // here, without touching the panels.
  if (!known || std::exchange(known->status, status) == status) return;
  if (status == FriendStatus::Offline) known->ClearPartyInvite();
  UpdateFriend(known);
  if (friendsChatPanel) friendsChatPanel->ChangeChatPanelPlayerStatus(user);
  SortFriendsInfoList();
}

// Sorts nothing itself but marks an open panel. The list here stays in the order in which its
// entries were added.
void FriendsController::SortFriendsInfoList() {
  if (friendsPanel) friendsPanel->needToResort = true;
}

// The player's own entry is online as well, so it is among the results once it has been added.
std::vector<std::shared_ptr<FriendsInfo>> FriendsController::GetFriendsOnlineList() const {
  std::vector<std::shared_ptr<FriendsInfo>> online;
  std::ranges::copy_if(friendsInfoList, std::back_inserter(online), [](const auto& info) {
    return info->status == FriendStatus::Online || info->status == FriendStatus::InParty;
  });
  return online;
}

void FriendsController::UpdateOnlineFriends() {
  for (const auto& info : GetFriendsOnlineList()) UpdateFriend(info);
}

std::vector<std::string> FriendsController::NamesWith(FriendStatus status) const {
  std::vector<std::string> names;
  for (const auto& info : friendsInfoList) {
    if (info->status == status) names.push_back(info->loginName);
  }
  return names;
}

// Requests.

void FriendsController::SendFriendRequest(const std::string& loginName) {
  // The name is brought into one form before the lookup and the request: Robin7 with blanks around
  // it becomes robin7.
  const std::string name = LowerCase(Trimmed(loginName));
  const auto known = GetFriendsInfo(name);
  // The list holds the player himself and open requests, too. With a limit of 100, say, 99 others
  // and himself make 100 and he may still ask; one more makes 101 and he may not.
  if (friendsInfoList.size() > maxFriendCount) return TellWhyNot("FRIENDS_MAX_FRIENDS_ME");
  // Blanks at the ends are gone by now, so four letters with blanks around them are still too
  // short.
  if (CharacterCount(name) < SHORTEST_NAME) return TellWhyNot("INVALID_CODE");
  // The status None belongs to a former friend who is still in the party; he can be asked again
  // like a stranger.
  if (!known || known->status == FriendStatus::None) {
    ServerAPI::FriendRequest(name, {this, &FriendsController::RequestFriendSuccessful});
  } else if (known->status == FriendStatus::PendingWaiting) {
    TellWhyNot("FRIENDS_REQUEST_ALREADY");
  } else if (known->status == FriendStatus::PendingRecieved) {
    // The other has asked already, so his request is accepted instead of sending one that would
    // cross it.
    ServerAPI::FriendAcceptRequest(known->loginName, {this, &FriendsController::AddFriendSuccessful});
  } else {
    // The player finds himself here when he types his own name, because he has an entry in the
    // list.
    TellWhyNot(known->isSelf() ? "FRIENDS_CANT_ADD_SELF" : "FRIENDS_ALREADY");
  }
}

// Refusals arrive here, too. The data about the person asked is read before the result is looked
// at, because the messages for refusals depend on it.
void FriendsController::RequestFriendSuccessful(ServerResponse& result) {
  const Json& asked = Member(result.GetData(), "friend");
  const std::string loginName = TextOf(Member(asked, "login_name"));
  const auto known = GetFriendsInfo(loginName);
  if (result.IsSuccess) {
    if (!known && !loginName.empty()) AddFriend(FriendIn(loginName, asked, FriendStatus::PendingWaiting));
    // Only a former friend's entry is changed. If news that came before this answer has given him
    // another status, that one stays.
    if (known && known->status == FriendStatus::None) {
      known->status = FriendStatus::PendingWaiting;
      UpdateFriend(known);
    }
    SortFriendsInfoList();
  } else if (!asked.is_object()) {
    // A failure that says nothing about the person asked is passed over in silence.
    return;
  } else if (result.ErrorCode == "404") {
    PanelModel::instance()->CreateAlertPanel(AsTyped(loginName), AsTyped(loginName), AlertPanelSize::Normal);
  } else if (result.ErrorCode == "403") {
    TellWhyNot(Localized("FRIEND_IS_BLOCKED"));
  } else if (result.ErrorCode == "405" && friendsInfoList.size() < maxFriendCount) {
    // One error code serves for both limits. While the player's own list is below its limit, the
    // refusal is put down to the other's.
    const std::string text = Localized("FRIENDS_MAX_FRIENDS");
    TellWhyNot(known ? VNTool::ReplaceStringInString(text, "[XXX]", AsTyped(known->loginName)) : text);
  } else if (result.ErrorCode == "405") {
    TellWhyNot(Localized("FRIENDS_MAX_FRIENDS_ME"));
  } else if (result.ErrorCode == "409") {
    TellWhyNot(Localized("FRIENDS_ALREADY"));
  }
}

void FriendsController::AddFriendSuccessful(ServerResponse& result) {
  const auto known = result.IsSuccess ? GetFriendsInfo(result.GetString("login_name")) : nullptr;
  if (!known) return;
  // A successful answer does not yet mean a new friend: without the added mark the entry is
  // removed.
  if (!result.GetBool("added", false)) {
    RemoveFriend(std::string(known->loginName));
  } else if (!known->isFriend()) {
    // Skipped when he is a friend by now, since the message about the new friendship may have come
    // before this answer and brought a newer status.
    FriendStatusUpdateHandler(known->loginName, StatusFor(result.GetString("friend_status")));
  }
}

void FriendsController::RemoveFriendSuccessful(ServerResponse& result) {
  if (!result.IsSuccess) return;
  RemoveFriend(result.GetString("login_name"));
  // The conversation is closed even when the friend keeps his entry because he is in the party.
  if (friendsPanel) friendsPanel->HideFriendsChatPanel();
}

// What arrives from the others.

void FriendsController::ChatMessageRecievedHelper(ChatMessageType messageType, std::string sender,
                                                  std::shared_ptr<Message> message) {
  switch (messageType) {
    case ChatMessageType::DirectMessage:
      return AddFriendChatMessage(sender, *message);
    case ChatMessageType::RoomMessage:
    case ChatMessageType::GameInvite:
      return;  // the party's
    case ChatMessageType::FriendInvite:
      return;
    case ChatMessageType::FriendRequest:
      return FriendRequestReceivedHelper(sender, message->GetData());
    case ChatMessageType::FriendAdded:
      return FriendRequestAddedHelper(sender, message->GetData());
    case ChatMessageType::FriendRemoved:
      // Besides an ended friendship this covers a request that was taken back and a block.
      return RemoveFriend(sender);
    case ChatMessageType::StatusUpdate:
      return StatusUpdated(sender, message->Type);
    case ChatMessageType::FriendInfoUpdated:
      return FriendInfoUpdatedHelper(sender, message->GetData());
  }
}

void FriendsController::FriendRequestReceivedHelper(const std::string& sender, const Json& data) {
  // The sender's name is the key of his entry, so a message without one is dropped before anything
  // sounds or is shown.
  if (!data.is_object() || sender.empty()) return;
  AudioController::instance()->PlaySound(SoundEnum::Click, 1);
  AddFriend(FriendIn(sender, data, FriendStatus::PendingRecieved));
  SortFriendsInfoList();
  AddFriendsNotification(FriendNotificationType::FriendInvite, sender);
}

void FriendsController::FriendRequestAddedHelper(const std::string& sender, const Json& data) {
  if (!data.is_object() || sender.empty()) return;
  const FriendStatus status = StatusFor(TextOf(Member(data, "status")));
  if (IsFriend(sender)) {
    FriendStatusUpdateHandler(sender, status);
  } else {
    // An entry that was waiting for an answer is not doubled: AddFriend finds it by name and gives
    // it the new status.
    AddFriend(FriendIn(sender, data, status));
    SortFriendsInfoList();
  }
  NotificationModel::instance()->CreateNotification(
      VNTool::ReplaceStringInString(Localized("NEW_FRIEND_MSG"), "[XXX]", AsTyped(sender)));
}

// Takes over the network id, the name there and the trophies. Login name and status are passed
// back as they were, and a sender who is not in the list is not entered.
void FriendsController::FriendInfoUpdatedHelper(const std::string& sender, const Json& data) {
  const auto known = GetFriendsInfo(sender);
  if (!known || !data.is_object()) return;
  // A name of his own choice could be that of another friend.
  known->UpdateFriend(std::string(known->loginName), TextOf(Member(data, "facebook_id")),
                      TextOf(Member(data, "facebook_name")),
                      VNTool::GetValueOrEmpty<int>("boss_trophies", data), known->status);
  UpdateFriend(known);
}

// When going offline is reported before leaving the room, the late message would turn Offline back
// into Online, so it is dropped. In the other order he goes from InParty to Online and then to
// Offline, and both messages count.
void FriendsController::StatusUpdated(const std::string& sender, const std::string& type) {
  const auto known = GetFriendsInfo(sender);
  // Who goes offline leaves his room, too, and the two messages may come in either order.
  if (!known || (type == MessageTypes::FriendLeaveRoom && known->status == FriendStatus::Offline)) return;
  // Leaving a room makes him Online, since he is still connected. What is left after the three
  // types tested here is FriendOffline.
  FriendStatusUpdateHandler(sender,
                            type == MessageTypes::FriendJoinRoom ? FriendStatus::InParty
                            : type == MessageTypes::FriendLeaveRoom || type == MessageTypes::FriendOnline
                                ? FriendStatus::Online
                                : FriendStatus::Offline);
}
