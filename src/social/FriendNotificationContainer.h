// The banner that announces a friend's request, message or invitation.
#pragma once
#include "platform/time/DateTime.h"
#include "ui/CenterNotificationContainer.h"

ENUM(FriendNotificationType, GameInvite, FriendInvite, FriendMessage)

struct FriendsNotification {
  DateTime notificationTime;
  FriendNotificationType notificationType;
  std::string loginName;
  std::string chatMessage;  // or the room to join
  std::string password;     // of that room
};

class FriendNotificationContainer : public CenterNotificationContainer {
 public:
  virtual void SetUpNotification(const FriendsNotification& newNotification) = 0;
};
