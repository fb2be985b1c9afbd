// Asks whether a friend shall be a friend no more.
#pragma once
#include "social/FriendsInfo.h"
#include "ui/framework/AlertPanelScript.h"

class DeleteFriendPanelScript : public AlertPanelScript {
 public:
  // Without one it closes at once.
  void SetupDeleteFriendPanel(const std::shared_ptr<FriendsInfo>& newFriend);

  void YesButtonHandler() override;
  void UpdateLanguage(Language language) override;

 private:
  std::shared_ptr<FriendsInfo> deleteFriend;
};
