// What is known of one other player: a friend, somebody who asked or was asked, or somebody in the same room.
#pragma once
#include <memory>
#include <vector>

#include "platform/objects/Event.h"
#include "social/ChatMessage.h"
#include "social/SocialEnums.h"
#include "stages/framework/StageEnums.h"

class ServerResponse;

struct FriendsInfo : std::enable_shared_from_this<FriendsInfo> {
  static constexpr int SAVED_CHATS = 10;  // the newest of each friend
  static inline Event<std::shared_ptr<FriendsInfo>> friendsInfoUpdatedDelegate;

  std::string loginName;
  std::string facebookID, facebookName;  // empty for none; the name is shortened
  int newChat = 0;                       // lines that the player has not read
  int bossTrophies = 0;
  FriendStatus status = FriendStatus::None;
  std::vector<ChatMessage> chatList;  // oldest first

  // Asked for when somebody looks at them.
  int level = 0, bossKills = 0, unlockedMaps = 0, numWeapons = 0;
  float bonusEarnRate = 0;

  std::string activePartyInvite;  // the room that he invites to; empty for none
  StageID partyInviteStage = StageID::None;

  FriendsInfo(const std::string& loginName, const std::string& facebookID, const std::string& facebookName,
              int bossTrophies, FriendStatus status);
  void UpdateFriend(const std::string& newLoginName, const std::string& newFacebookID,
                    const std::string& newFacebookName, int newBossTrophies, FriendStatus newStatus);

  bool isFriend() const {
    return status == FriendStatus::Online || status == FriendStatus::Offline ||
           status == FriendStatus::InParty;
  }
  bool isSelf() const;
  // "Ann Mary B."; empty if odd characters are left in it.
  static std::string FormatFacebookName(const std::string& name);
  int CompareTo(const std::shared_ptr<FriendsInfo>& compareInfo) const;  // below 0: stands before the other
  void LoadExtraFriendInfo();

  void AddChat(DateTime chatMessageTime, const std::string& chatMessageText, const std::string& sender);
  void AddChat(const std::string& chatString);  // from the save
  void SetNewChat(int newChatValue);
  void ClearNewChat();
  std::vector<std::string> GetChatList() const;  // as they are saved

  void AddPartyInvite(const std::string& roomID, StageID stage);
  void ClearPartyInvite() { AddPartyInvite("", StageID::None); }
  bool PartyInviteActive() const { return !activePartyInvite.empty(); }

 private:
  void ExtraInfoArrived(ServerResponse& response);
  void Show(const ChatMessage& chat);

  DateTime lastInfoRequest;
};
