// Asks whether a friend shall be a friend no more.
#pragma once
#include "social/FriendsInfo.h"
#include "ui/framework/AlertPanelScript.h"

class DeleteFriendPanelScript : public AlertPanelScript {
 public:
  void SetupDeleteFriendPanel(
      const std::shared_ptr<FriendsInfo>& newFriend);  // without one it closes at once

  void YesButtonHandler() override;
  void UpdateLanguage(Language language) override;

 private:
  std::shared_ptr<FriendsInfo> deleteFriend;
};
