/*
 * Keeps the list of the others in the room, their chat and the invitations that bring friends
 * together. Chat and invitations come in through one subscription to GameController and are sorted
 * by type, while changes to the list are passed on to FriendsController, which holds what is known
 * about each person. An accepted invitation runs through AcceptPartyInvite and GoTo into the
 * routine JoinFriend, which fetches the stage, loads it and enters the room. A failure on that way
 * ends in OnCouldNotJoinRoom, which empties the party.
 */
#include "social/Party.h"

#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "platform/time/Answer.h"
#include "server/AccountModel.h"
#include "social/ChatController.h"
#include "social/FriendsController.h"
#include "social/MultiplayerController.h"
#include "social/panels/FriendsChatPanelScript.h"
#include "social/panels/FriendsPanelScript.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "ui/HUD.h"
#include "ui/framework/NotificationModel.h"

REGISTER_COMPONENT(Party);

void Party::OnFirstFrame() {
  GameController::instance()->ChatMessageRecieved.Subscribe(this, &Party::ChatMessageRecievedHelper);
}

void Party::ChatMessageRecievedHelper(ChatMessageType messageType, std::string sender,
                                      std::shared_ptr<Message> message) {
  if (messageType == ChatMessageType::RoomMessage) PartyChatReceived(sender, *message);
  if (messageType == ChatMessageType::GameInvite) PartyInviteReceived(sender, *message);
}

// Who is there.

bool Party::IsFriendInParty(const std::string& loginName) const {
  return std::ranges::find(partyFriendCodes, loginName) != partyFriendCodes.end();
}

void Party::AddFriendToParty(const std::string& loginName, const Json& friendInfoDic) {
  // The player himself is not in the list, so with a partyCount of 3 it is full at two names.
  if (IsFull()) return Log::Error("party is full");
  if (IsFriendInParty(loginName)) return Log::Error("friend already in party");
  // Has to come before the push, as only the first arrival finds the list empty.
  if (partyFriendCodes.empty()) ClearPartyInvites();
  partyFriendCodes.push_back(loginName);
  const auto friends = FriendsController::instance();
  if (const auto known = friends->GetFriendsInfo(loginName)) {
    known->ClearPartyInvite();  // he has left that room to come here
    friends->UpdateFriend(known);
  } else {
    // A stranger needs an entry among the friends for as long as he is here; its status None marks
    // it for removal later.
    AddPartyFriend(loginName, friendInfoDic);
  }
  if (IsFull()) friends->UpdateOnlineFriends();  // nobody else can be invited
  friends->SortFriendsInfoList();
}

void Party::AddPartyFriend(const std::string& loginName, const Json& friendInfoDic) {
  // If one of the three keys is missing, no entry is made, though the name stays in the party
  // list.
  for (const char* key : {"facebook_id", "facebook_name", "boss_trophies"}) {
    if (!friendInfoDic.contains(key)) return Log::Error("No info on party friend: {}", loginName);
  }
  FriendsController::instance()->AddFriend(std::make_shared<FriendsInfo>(
      loginName, TextOf(friendInfoDic["facebook_id"]), TextOf(friendInfoDic["facebook_name"]),
      VNTool::GetIntFromDict("boss_trophies", friendInfoDic), FriendStatus::None));
}

void Party::RemoveFriendFromParty(const std::string& loginName) {
  if (!IsFriendInParty(loginName)) return Log::Error("friend not in party");
  std::erase(partyFriendCodes, loginName);
  const auto friends = FriendsController::instance();
  const auto known = friends->GetFriendsInfo(loginName);
  // Status None means that he was listed just for being in the room, so his entry goes with him. A
  // real friend keeps his.
  if (known && known->status == FriendStatus::None) {
    friends->RemoveFriend(loginName);
  } else {
    friends->UpdateFriend(known);
    friends->SortFriendsInfoList();
  }
  friends->UpdateOnlineFriends();
  if (partyFriendCodes.empty()) ClearPartyChat();
}

void Party::ClearParty() {
  // Goes through a copy, because RemoveFriendFromParty erases from the list itself and would upset
  // the loop.
  for (const std::string& loginName : std::vector(partyFriendCodes)) {
    BossController::instance()->RemoveBoss(loginName);
    RemoveFriendFromParty(loginName);
  }
  // With an empty party the loop does nothing, and lines or a count left over would remain without
  // this.
  ClearPartyChat();
}

// What is said.

void Party::PartyChatReceived(const std::string& sender, const Message& message) {
  const auto friends = FriendsController::instance();
  const Json& text = Member(message.GetData(), "message");
  if (!IsFriendInParty(sender) || !friends->IsFriend(sender) || text.is_null()) return;
  AudioController::instance()->PlaySound(SoundEnum::Click, 1);
  // The text comes from another client, so its length is cut here before it is stored or shown.
  const ChatMessage chat{message.GetTimestamp(), CutText(TextOf(text), FriendsChatPanelScript::LONGEST_TEXT),
                         sender};
  AddToPartyChat(chat);
  const bool isSelected = friends->friendsChatPanel && friends->friendsChatPanel->partySelected;
  if (isSelected) friends->friendsChatPanel->AddMessage(chat);
  // Three cases: a party tab that is open and in sight needs no notice; one that is selected but
  // out of sight gets the notice without the count; otherwise the count rises too, say from 2 to
  // 3.
  if (isSelected && friends->SeesChat()) return;
  friends->AddFriendsNotification(FriendNotificationType::FriendMessage, sender, chat.chatMessageText,
                                  "party");
  if (!isSelected) SetPartyChatNotification(partyChatNotificationCount + 1);
}

void Party::SetPartyChatNotification(int count) {
  // Stored before the panel is told, and kept even when there is no panel.
  partyChatNotificationCount = count;
  if (const auto panel = FriendsController::instance()->friendsPanel) panel->UpdatePartyChatCount();
}

void Party::RemovePartyChatNotification() {
  SetPartyChatNotification(0);
}

void Party::ClearPartyChat() {
  partyChatList.clear();
  RemovePartyChatNotification();
}

// Invitations.

void Party::InviteFriendToParty(const std::string& loginName) {
  if (GameController::instance()->currentGameState != GameState::InGame) {
    NotificationModel::instance()->CreateNotification("ERRROR_GROUP_MAP");
    return;
  }
  const auto rooms = MultiplayerController::instance();
  // Holds the name by value, since JoinFriendlyRoom may call it after this method has returned.
  const auto invite = [loginName](bool) { ChatController::instance()->SendRoomInvite(loginName); };
  // An invitation needs a friendly room. A player who is alone or in a random room, or on his way
  // to one, goes to a friendly one first; one who is just joining a friendly room sends nothing.
  switch (GameController::instance()->roomState) {
    case RoomState::SinglePlayer:
    case RoomState::JoiningRandom:
    case RoomState::InRandom:
      return rooms->JoinFriendlyRoom("", invite);
    case RoomState::InFriendly:
      if (!rooms->isRoomFull()) invite(true);
      return;
    default:
      return;
  }
}

void Party::PartyInviteReceived(const std::string& sender, const Message& message) {
  const Json& name = Member(message.GetData(), "stage");
  // A missing name gives None and passes, an unknown one gives no value and is dropped. With None
  // the invitation is still shown, but AcceptPartyInvite will turn it down.
  const auto stage = name.is_null() ? StageID::None : TryFromName<StageID>(TextOf(name));
  if (!stage) return Log::Warning("Dropped an invitation to a stage that does not exist");
  AudioController::instance()->PlaySound(SoundEnum::Click, 1);
  const auto friends = FriendsController::instance();
  friends->AddFriendsNotification(FriendNotificationType::GameInvite, sender, message.Room, ToName(*stage));
  const auto known = friends->GetFriendsInfo(sender);
  // The notification above appears even for a sender without an entry, but there is nowhere to
  // keep his invitation.
  if (!known) return;
  // Whoever sends an invitation must be online, whatever his last known status says.
  if (known->status == FriendStatus::Offline)
    friends->FriendStatusUpdateHandler(sender, FriendStatus::Online);
  known->AddPartyInvite(message.Room, *stage);
  friends->UpdateFriend(known);
}

void Party::ClearPartyInvites() {
  const auto friends = FriendsController::instance();
  for (const auto& info : friends->friendsInfoList) {
    info->ClearPartyInvite();
    friends->UpdateFriend(info);
  }
}

void Party::AcceptPartyInvite(const std::shared_ptr<FriendsInfo>& host) {
  if (!host->PartyInviteActive() || host->partyInviteStage == StageID::None) return host->ClearPartyInvite();
  // Two who accept each other's invitations at the same moment would swap rooms. The first by name stays in
  // that of the other, who comes back.
  const auto rooms = MultiplayerController::instance();
  // If anna and ben accept each other, ben finds anna < ben and takes his own room along as the
  // way back. Anna takes none and stays in his room, where he joins her again.
  const bool comesBack = rooms->isInRoom() && host->loginName < AccountModel::instance()->loginName;
  GoTo({host->activePartyInvite, host->partyInviteStage},
       comesBack ? Meeting{rooms->currentRoomId, StageController::instance()->currentStage->stageID}
                 : Meeting());
}

void Party::GoTo(const Meeting& meeting, const Meeting& orBack) {
  // Copies both meetings, because the callers pass temporaries that are gone if LeavesFirst runs
  // this later.
  const auto join = [=, this] { RestartRoutine("JoinFriend", JoinFriend(meeting, orBack)); };
  if (!MultiplayerController::instance()->LeavesFirst(join, nullptr)) join();
}

// Takes its meetings by value: the routine is suspended at each co_await, and references could
// outlive what they point to.
Routine Party::JoinFriend(Meeting meeting, Meeting orBack) {
  const auto& [room, stage] = meeting;
  const auto rooms = MultiplayerController::instance();
  const auto stages = StageController::instance();
  // Downloads before the loading screen is up and the room state changes, so a failure here has
  // neither to undo.
  if (!co_await Answer<bool>([=](auto tell) { stages->DownloadStage(stage, tell); })) {
    OnCouldNotJoinRoom(room);
    co_return;
  }
  // ShowLoadingScreen calls back without a value, so the lambda supplies the true that Answer
  // waits for.
  co_await Answer<bool>([](auto tell) { HUD::instance()->ShowLoadingScreen([=] { tell(true); }); });
  rooms->UpdateRoomState(RoomState::JoiningFriendly);
  if (co_await Answer<bool>([=](auto tell) { stages->LoadStage(stage, tell); })) {
    BossController::instance()->SpawnLastBoss();
    if (co_await Answer<bool>([=](auto tell) { rooms->JoinFriendlyRoom(room, tell); })) {
      // A count of 1 is the player himself: the host has left, perhaps to accept an invitation the
      // other way. The empty second meeting keeps GoTo from sending him back and forth.
      const bool isEmpty = BackgroundMessageController::instance()->GetPlayerRoomCount(room) == 1;
      if (isEmpty && !orBack.room.empty()) GoTo(orBack, {});
      co_return;
    }
  } else {
    // Takes back JoiningFriendly, which was set before loading.
    rooms->UpdateRoomState(RoomState::SinglePlayer);
  }
  HUD::instance()->HideLoadingScreen(nullptr);
  OnCouldNotJoinRoom(room);
}

void Party::OnCouldNotJoinRoom(const std::string& roomId) {
  const auto friends = FriendsController::instance();
  for (const auto& info : friends->GetFriendsOnlineList()) {
    // Other invitations stay open; just those to the room that failed are withdrawn.
    if (info->activePartyInvite != roomId) continue;
    info->ClearPartyInvite();
    friends->UpdateFriend(info);
  }
  ClearParty();
  NotificationModel::instance()->CreateNotification("MULT_ERROR_JOIN_FAIL", NotificationType::Alert, false);
}
