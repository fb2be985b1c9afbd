// The banner that announces a friend's request, message or invitation, with a button that leads there.
#pragma once
#include "platform/time/DateTime.h"
#include "ui/framework/CenterNotificationContainer.h"

ENUM(FriendNotificationType, GameInvite, FriendInvite, FriendMessage)

struct FriendsNotification {
  DateTime notificationTime;
  FriendNotificationType notificationType;
  std::string loginName;
  std::string chatMessage;  // or the room to join
  std::string password;     // the stage of that room; "party" for what was said to the party
};

class FriendNotificationContainer : public CenterNotificationContainer {
 public:
  Ref<Button> yesButton;
  TEMPLATE_FIELDS(CenterNotificationContainer, yesButton)

  void SetUpNotification(const FriendsNotification& notification);
  void OnFirstFrame() override;

 protected:
  Routine FadeAndDestroySoon() override;

 private:
  void YesButtonPressedHandler();
  FriendsNotification containerNotification;
};
