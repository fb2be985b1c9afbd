// Leaves messages with the phone, which it shows while the game is not running: a weapon is built, the crown
// boss is back, the boss misses you.
#pragma once
#include <string>

#include "core/Singleton.h"

class LocalNotificationController : public Singleton<LocalNotificationController> {
 public:
  // One of each can be pending.
  enum class LocalNotificationType {
    None = -1,  // never scheduled
    Retention1,
    Retention2,
    Retention3,
    General1,  // a weapon has been assembled
    General2,  // the crown boss is back
    General3,  // a ticket for the bird game is ready
    General4,
    General5
  };

  void SetNotifications();  // of all that is under way, in place of the old ones
  void SetLocalNotification(int waitTime, const std::string& title, const std::string& body,
                            LocalNotificationType type);
  void SetRetentionNotification(int days, LocalNotificationType type);  // one of the boss's jokes
  void ClearAllLocalNotifications();
  void RegisterLocalNotifications();  // asks the player for permission

  void OnAppPaused(bool paused) override;
};
