// The row below the party: talk to everybody in it, or leave.
#pragma once
#include "platform/Platform.h"

class FriendsPartyListItemScript : public Component {
 public:
  Ref<Button> partyChatButton, partyLeaveButton;
  Ref<TextMesh> partyChatText, partyLeaveText;
  Ref<SceneObject> chatCircle;  // how many lines are new
  Ref<TextMesh> chatCircleNumber;
  TEMPLATE_FIELDS(Component, partyChatButton, partyLeaveButton, partyChatText, partyLeaveText, chatCircle,
                  chatCircleNumber)

  void UpdateChatCount();
  void OnFirstFrame() override;

 private:
  void UpdateLanguage();
  void PartyChatButtonHandler();
  void PartyLeaveButtonHandler();
};
