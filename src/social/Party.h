// The party: the others in the player's room, what they say there, and how friends invite each other into it.
#pragma once
#include "core/Singleton.h"
#include "social/ChatMessage.h"
#include "social/Message.h"
#include "social/SocialEnums.h"
#include "stages/framework/StageEnums.h"

struct FriendsInfo;

class Party : public Singleton<Party> {
 public:
  static constexpr int partyCount = 3;  // players in a party, the player himself included

  // Who is there.
  void AddFriendToParty(const std::string& loginName, const Json& friendInfoDic);
  void RemoveFriendFromParty(const std::string& loginName);
  bool IsFriendInParty(const std::string& loginName) const;
  bool IsFull() const { return GetPartyCount() >= partyCount - 1; }
  int GetPartyCount() const { return static_cast<int>(partyFriendCodes.size()); }
  const std::vector<std::string>& GetPartyList() const { return partyFriendCodes; }

  // What is said.
  const std::vector<ChatMessage>& PartyChatList() const { return partyChatList; }
  void AddToPartyChat(const ChatMessage& newChatMessage) { partyChatList.push_back(newChatMessage); }
  int PartyChatNotificationCount() const { return partyChatNotificationCount; }
  void RemovePartyChatNotification();

  // Invitations.
  void InviteFriendToParty(const std::string& loginName);
  void AcceptPartyInvite(const std::shared_ptr<FriendsInfo>& host);
  void ClearPartyInvites();

  void OnFirstFrame() override;

 private:
  void ChatMessageRecievedHelper(ChatMessageType messageType, std::string sender,
                                 std::shared_ptr<Message> message);
  void PartyChatReceived(const std::string& sender, const Message& message);
  void PartyInviteReceived(const std::string& sender, const Message& message);
  void AddPartyFriend(const std::string& loginName, const Json& friendInfoDic);
  void SetPartyChatNotification(int count);
  void ClearParty();
  void ClearPartyChat();
  struct Meeting {
    std::string room;  // empty for none
    StageID stage{};
  };
  void GoTo(const Meeting& meeting, const Meeting& orBack);
  Routine JoinFriend(Meeting meeting, Meeting orBack);
  void OnCouldNotJoinRoom(const std::string& roomId);

  std::vector<std::string> partyFriendCodes;  // login names, in the order in which they came
  std::vector<ChatMessage> partyChatList;     // oldest first
  int partyChatNotificationCount = 0;         // lines that the player has not read
};
