// A conversation, with one friend or with the party.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"
#include "social/FriendsInfo.h"

class FriendsChatPanelScript : public Component {
 public:
  static constexpr int LONGEST_TEXT = 300;

  Ref<ScrollList> chatScrollList;
  Ref<SceneObject> chatItemPrefab;
  Ref<TextInput> chatTextInput;
  Ref<Button> chatSendButton, deleteFriendButton, backButton;
  Ref<SceneObject> facebookImage, avatarImage;
  Ref<TextMesh> offlineText;  // in place of the input
  Ref<TextMesh> nameText, levelText, bossKillText, weaponsText, trophyText, bonusEarnText, mapsText,
      deleteText, sendText;
  Ref<SceneObject> footer;          // about the friend
  Ref<SceneObject> chatListBottom;  // the input and its button
  Ref<SlicedSprite> panelBG, panelListBG;
  HAS_TEMPLATE_FIELDS

  bool partySelected = false;
  std::shared_ptr<FriendsInfo> selectedFriend;  // none while the party talks

  void LoadChatTab(const std::string& friendID);
  void LoadChatTabParty();
  void ChangeChatPanelPlayerStatus(const std::string& loginName);
  void AddChatMessage(const ChatMessage& message);  // if it belongs to the friend who is shown
  void AddMessage(const ChatMessage& message);
  void UpdateLanguage(Language language);

  void OnFirstFrame() override;
  void OnAppPaused(bool paused) override;

 private:
  void SetPanel(bool isParty);
  void SetPlayerOnline(bool isOnline);
  void ShowPicture();
  void Fill(const std::vector<ChatMessage>& chats);
  void SendChat();
  void SendButtonHandler();
  void DeleteFriendButtonHandler();
  void BackButtonHandler();
};
