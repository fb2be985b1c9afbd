// Shows short messages that need no answer: banners that slide in at the top of the screen and fade by
// themselves.
#pragma once
#include "core/Singleton.h"
#include "ui/UiEnums.h"

class CenterNotificationContainer;

class NotificationModel : public Singleton<NotificationModel> {
 public:
  Ref<SceneObject> centerNotificationPrefab;
  TEMPLATE_FIELDS(Singleton<NotificationModel>, centerNotificationPrefab)

  std::vector<Ref<CenterNotificationContainer>> allCenterNotificationContainers;  // the oldest first

  // The text may be a key or a ready text.
  void CreateNotification(const std::string& iText, NotificationType iType = NotificationType::Normal,
                          bool playSound = true);
  // For a banner of another kind, once it shows its text.
  void PlaceOnTop(Ref<CenterNotificationContainer> banner);

  // Banners and speech bubbles leave so much of a side to what is open there.
  void KeepLeftFree(float width) { MakeRoom(width, keptFreeRight); }
  void KeepRightFree(float width) { MakeRoom(keptFreeLeft, width); }
  float KeptFreeLeft() const { return keptFreeLeft; }
  float KeptFreeRight() const { return keptFreeRight; }
  float quickBarWidth = 0;  // of the open one, which lies over speech bubbles but under no banner

  void OnFirstFrame() override;

 private:
  float Middle() const { return (keptFreeLeft - keptFreeRight) / 2; }
  float Top() const;
  void MakeRoom(float left, float right);
  void MoveInNotification(Ref<SceneObject> notificationGO, const Vec3& notificationPosition);
  void PushAllNotificationsDown(float moveAmount);
  void EmptyNullInList();

  float keptFreeLeft = 0, keptFreeRight = 0;
};
