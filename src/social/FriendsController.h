// The player's friends: who they are and what they do, requests in both directions, and what was said.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "server/ServerRequest.h"
#include "social/FriendNotificationContainer.h"
#include "social/FriendsInfo.h"
#include "social/Message.h"

class FriendsChatPanelScript;
class FriendsPanelScript;

class FriendsController : public Singleton<FriendsController>, public ISavable {
 public:
  static constexpr int maxFriendCount = 50;

  Ref<FriendsPanelScript> friendsPanel;  // none until the player opens it; so the next
  Ref<FriendsChatPanelScript> friendsChatPanel;
  std::vector<std::shared_ptr<FriendsInfo>> friendsInfoList;  // in the order in which the panel shows them

  std::shared_ptr<FriendsInfo> GetFriendsInfo(const std::string& friendID) const;
  bool IsFriend(const std::string& friendID) const { return GetFriendsInfo(friendID) != nullptr; }

  // The list, as the game server knows it.
  static void GetFriendList();      // connects to the other players, too
  static void UpdateFriendsList();  // only the list
  void AddFriend(const std::shared_ptr<FriendsInfo>& newFriend);
  void UpdateFriend(const std::shared_ptr<FriendsInfo>& updateFriend);  // shows what has changed
  void UpdateSelfInfo();
  void RemoveFriend(const std::string& loginName);
  void FriendStatusUpdateHandler(const std::string& user, FriendStatus status);
  void SortFriendsInfoList();  // in the panel's next frame, once for all that has changed until then
  std::vector<std::shared_ptr<FriendsInfo>> GetFriendsOnlineList() const;
  void UpdateOnlineFriends();
  std::vector<std::string> GetFriendsPendingWaitingList() const {
    return NamesWith(FriendStatus::PendingWaiting);
  }
  std::vector<std::string> GetFriendsPendingRecievedList() const {
    return NamesWith(FriendStatus::PendingRecieved);
  }

  // Requests, and what the server says to them.
  void SendFriendRequest(const std::string& loginName);
  void RequestFriendSuccessful(ServerResponse& result);
  void AddFriendSuccessful(ServerResponse& result);
  void RemoveFriendSuccessful(ServerResponse& result);

  // Shows a banner.
  void AddFriendsNotification(FriendNotificationType notificationType, const std::string& friendID,
                              const std::string& message = "", const std::string& password = "");

  void ShowFriendsPanel(bool toggle);
  void ShowFriendsPanelWrapper() { ShowFriendsPanel(true); }
  void ShowFriendsChatPanel(bool isParty, const std::shared_ptr<FriendsInfo>& chatFriend);
  bool SeesChat() const;

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnFirstFrame() override;
  void OnFrame() override { UpdateNewNotification(); }
  void OnAppPaused(bool paused) override;

 private:
  using SavedChats = std::map<std::string, std::vector<std::string>>;  // by login name, like the next
  using ChatCounts = std::map<std::string, int>;

  void FriendListArrived(ServerResponse& response);
  void ApplyFriendList(const ServerResponse& response);
  void ApplySavedChats();
  Routine GetFriendsSoon();
  std::vector<std::string> NamesWith(FriendStatus status) const;
  void MakeFriendsPanel();

  void ChatMessageRecievedHelper(ChatMessageType messageType, std::string sender,
                                 std::shared_ptr<Message> message);
  void FriendRequestReceivedHelper(const std::string& sender, const Json& data);
  void FriendRequestAddedHelper(const std::string& sender, const Json& data);
  void FriendInfoUpdatedHelper(const std::string& sender, const Json& data);
  void StatusUpdated(const std::string& sender, const std::string& type);
  void AddFriendChatMessage(const std::string& friendID, const Message& message);
  void UpdateNewNotification();

  std::map<std::string, std::shared_ptr<FriendsInfo>> friendsDictionary;
  int shownNews = -1;
  // From the save, until the friends themselves are known.
  SavedChats chatMessageSaveDictionary;
  ChatCounts chatNotificationSaveDictionary;
  bool initialized = false;
  bool hasMissedNews = false;  // there was no connection for a while
};
