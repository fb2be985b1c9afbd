// One player in the friends list, with the buttons that fit how he stands to this one.
#pragma once
#include "platform/Platform.h"
#include "social/FriendsInfo.h"

class FriendsListItemScript : public Component {
 public:
  static constexpr float INVITE_PAUSE = 5;  // seconds before the same friend can be invited again

  Ref<TextMesh> text1, text2, bossTrophyCount;
  Ref<SceneObject> bossTrophyIcon;
  Ref<Button> partyAddButton;                        // invites him
  Ref<Button> chatButton, chatGrey;                  // grey while he is offline
  Ref<Button> chatButtonBig;                         // the row itself
  Ref<Button> addFriendButton, rejectFriendButton;   // his request
  Ref<Button> addNewFriendButton;                    // asks a stranger in the party
  Ref<Button> partyAcceptButton, partyRejectButton;  // his invitation
  Ref<SceneObject> inviteGrey, inPartyGrey;          // labels in place of a button
  Ref<TextMesh> inviteText, inPartyText, inviteGreyText, rejectFriendText, rejectPartyText;
  Ref<SceneObject> chatCircle;  // how many lines are new
  Ref<TextMesh> chatCircleNumber;
  Ref<SlicedSprite> listItemBG;
  Color selfColor;
  Ref<SceneObject> facebookPicture, heroPicture;
  float inviteAcceptCooldown = 5;
  HAS_TEMPLATE_FIELDS

  std::shared_ptr<FriendsInfo> friendInfo;

  void SetFriend(const std::shared_ptr<FriendsInfo>& newFriendInfo);
  void LoadFBImage();  // when it comes into view
  void CheckFacebookLoaded();

  void OnCreate() override;
  void OnAppPaused(bool paused) override;

 private:
  void UpdateLanguage();
  void ShowControls();
  void ShowChatCount();

  void PartyAddButtonHandler();
  void ResetSoon() { SetFriend(friendInfo); }
  void ChatButtonHandler();
  void AddFriendButtonHandler();
  void RejectFriendButtonHandler();
  void AddNewFriendButtonHandler();
  void PartyAcceptButtonHandler();
  void PartyRejectFriendButtonHandler();

  static inline DateTime lastInviteAcceptTime;  // of all rows: nobody joins two rooms at once
  bool facebookLoaded = false;                  // the picture has been asked for
};
