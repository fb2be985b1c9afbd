// Shows short messages that need no answer: banners that slide in at the top of the screen and fade by
// themselves.
#pragma once
#include "core/Singleton.h"
#include "progression/ProgressionEnums.h"
#include "ui/UiEnums.h"

class CenterNotificationContainer;
class FairyNotificationScript;
class FairyTimerNotificationScript;
struct FairyBonusInfo;
struct FriendsNotification;

class NotificationModel : public Singleton<NotificationModel> {
 public:
  Ref<SceneObject> centerNotificationPrefab, friendsNotificationPrefab, fairyNotificationPrefab,
      fairyTimerNotificationPrefab;
  TEMPLATE_FIELDS(Singleton<NotificationModel>, centerNotificationPrefab, friendsNotificationPrefab,
                  fairyNotificationPrefab, fairyTimerNotificationPrefab)

  std::vector<Ref<CenterNotificationContainer>> allCenterNotificationContainers;  // the oldest first
  std::vector<Ref<FairyNotificationScript>> allFairyNotifications;
  std::vector<Ref<FairyTimerNotificationScript>> allFairyTimeNotifications;

  // The text may be a key or a ready text.
  void CreateNotification(const std::string& iText, NotificationType iType = NotificationType::Normal,
                          bool playSound = true);
  void CreateFriendNotification(const FriendsNotification& newNotification);
  void CreateFairyNotification(std::shared_ptr<FairyBonusInfo> fairyInfo);
  void CreateKoRandomRewardNotification(KORandomRewardType koRandomRewardType, float amount);
  // Called by those notifications when they have faded.
  void DestroyFairyNotification(Ref<FairyNotificationScript> notification);
  void DestroyFairyTimeNotification(Ref<FairyTimerNotificationScript> notification);

  void OnFirstFrame() override;

 private:
  void PlaceOnTop(Ref<CenterNotificationContainer> banner);
  void MoveInNotification(Ref<SceneObject> notificationGO, const Vec3& notificationPosition);
  void PushAllNotificationsDown(float moveAmount);
  void EmptyNullInList();
};
