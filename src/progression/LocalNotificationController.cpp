#include "progression/LocalNotificationController.h"

#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "platform/device/NotificationService.h"

REGISTER_COMPONENT(LocalNotificationController);

namespace {
constexpr int SECONDS_PER_DAY = 86400;

constexpr const char* funnyJokes[] = {"StartUpComment_8",   "StartUpComment_13",  "StartUpComment_45",
                                      "StartUpComment_47",  "StartUpComment_110", "StartUpComment_121",
                                      "StartUpComment_126", "StartUpComment_130", "StartUpComment_132",
                                      "StartUpComment_149", "StartUpComment_157", "StartUpComment_158",
                                      "StartUpComment_161", "StartUpComment_165", "StartUpComment_176"};
}  // namespace

void LocalNotificationController::SetLocalNotification(int waitTime, const std::string& title,
                                                       const std::string& body, LocalNotificationType type) {
  if (type == LocalNotificationType::None) return;
  NotificationService::Get().Schedule(static_cast<int>(type), waitTime, title, body);
}

void LocalNotificationController::SetRetentionNotification(int days, LocalNotificationType type) {
  const Ref<LocalizationModel> texts = LocalizationModel::instance();
  const char* title = GameModel::deviceType == DeviceType::android ? "NOTIFICATION_RETENTION_ANDROID_TITLE"
                                                                   : "NOTIFICATION_RETENTION_IOS_SWIPE";
  SetLocalNotification(days * SECONDS_PER_DAY, texts->GetLocalizedString(title),
                       texts->GetLocalizedString(Random::Pick(funnyJokes)), type);
}

void LocalNotificationController::ClearAllLocalNotifications() {
  NotificationService::Get().CancelAll();
}

void LocalNotificationController::RegisterLocalNotifications() {
  NotificationService::Get().AskPermission();
}
