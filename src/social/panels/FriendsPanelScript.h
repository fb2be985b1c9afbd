// The panel that slides in from the left: the party, the friends and the open requests in one list, and the
// switches for playing together.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"
#include "social/panels/FriendsChatPanelScript.h"

class FriendsCategoryListItemScript;
class FriendsListItemScript;
class FriendsPartyListItemScript;
struct FriendsInfo;

class FriendsPanelScript : public Component {
 public:
  static constexpr float SLIDE_TIME = 0.2f;

  Ref<ScrollList> friendsScrollList;
  Ref<FriendsChatPanelScript> chatPanel;  // lies over this one when a friend is chosen
  Ref<SceneObject> friendPrefab, categoryPrefab, partyOptionsPrefab;  // the rows
  Ref<Button> addFriend, importButton, reconnectButton, toggleButton;
  Ref<Button> publicMatchButton;  // plays with whoever is there
  Ref<TextMesh> addFriendText, importText, reconnectText, publicMatchText, publicMatchStatus, noFriends;
  Ref<SceneObject> reconnect;        // in place of the list while there is no connection
  Ref<SceneObject> connectIconGrey;  // over the icon of public matches that are off
  Ref<SceneObject> facebookLogo, facebookPicture;
  Ref<SlicedSprite> panelBG, listBG;
  Ref<SceneObject> footer;
  float refreshFriendTimeSeconds = 600;  // the list is not asked for more often
  HAS_TEMPLATE_FIELDS

  bool isVisible = false, chatPanelVisible = false;
  bool needToResort = false;  // something has changed since the list was last put in order

  void MovePanelIn();
  void MovePanelOut();
  void ToggleButtonHandler();
  void SetConnected();

  void UpdateFriendContainer(const std::shared_ptr<FriendsInfo>& friendInfo);
  void RemoveFriend(const std::string& loginName);
  void UpdatePartyChatCount();
  void ScrollListToTop() { friendsScrollList->ScrollTo(0); }

  void ShowFriendsChatPanel(const std::shared_ptr<FriendsInfo>& chatFriend);
  void ShowFriendsChatPanelParty();
  void HideFriendsChatPanel();

  void UpdatePanel() { UpdateLanguage(); }
  void FacebookUpdated() { UpdateLanguage(); }

  void OnFirstFrame() override;
  void OnFrame() override;
  void OnAppPaused(bool paused) override;

 private:
  void TakePosition();
  void TakeTabletLayout();
  void UpdateLanguage();
  void ShowOwnPicture();
  void ResyncData();
  void ReorderFriendsList();
  void ShowChat();
  Ref<ScrollItem> RowOf(const std::shared_ptr<FriendsInfo>& info);
  Ref<ScrollItem> HeaderFor(const FriendsInfo& info);
  void OnConnectionChange();
  void RoomStateChangedHelper(RoomState newState);

  void AddFriendButtonHandler();
  void ImportFriendsButtonHandler();
  void ReconnectButtonHandler();
  void PublicMatchButtonHandler();

  Vec3 inPosition{0}, outPosition{0};
  DateTime lastSyncTime;
  std::map<std::string, Ref<FriendsListItemScript>> friendScrollDictionary;  // by login name
  // Only there while they are in the list.
  Ref<FriendsCategoryListItemScript> partyContainer, onlineContainer, offlineContainer, pendingContainer;
  Ref<FriendsPartyListItemScript> partyOptionsContainer;
};

// Loads the pictures of those friends only who come into view.
class FriendPanelScrollList : public ScrollList {
 protected:
  void OnItemsInView(int first, int last) override;
};

// The line above a group of friends.
class FriendsCategoryListItemScript : public Component {
 public:
  Ref<TextMesh> title;
  TEMPLATE_FIELDS(Component, title)

  void SetCategoryParty() { SetTitle("MY_PARTY"); }
  void SetCategoryOnline() { SetTitle("FRIENDS_ONLINE"); }
  void SetCategoryOffline() { SetTitle("FRIENDS_OFFLINE"); }
  void SetCategoryPending() { SetTitle("FRIENDS_PENDING"); }

 private:
  void SetTitle(const std::string& key);
};
