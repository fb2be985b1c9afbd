#include "ui/framework/NotificationModel.h"

#include "core/VNConst.h"
#include "core/VNTool.h"
#include "progression/FairyNotificationScript.h"
#include "social/FriendNotificationContainer.h"
#include "ui/HUD.h"
#include "ui/framework/CenterNotificationContainer.h"

REGISTER_COMPONENT(NotificationModel);

namespace {
constexpr float SWEEP_PERIOD = 5;
const Color WARNING_COLOR(1, 0.45f, 0.45f);

template <class Notice>
Ref<Notice> CopyOf(Ref<SceneObject> prefab) {
  const Ref<SceneObject> notification = prefab ? World::Copy(prefab) : nullptr;
  return notification ? notification->Get<Notice>() : nullptr;
}

template <class Notice>
void Take(Ref<Notice> notification, std::vector<Ref<Notice>>& list) {
  std::erase(list, notification);
  World::Destroy(notification->object);
}
}  // namespace

void NotificationModel::OnFirstFrame() {
  CallRepeatedly(CALL(EmptyNullInList), SWEEP_PERIOD, SWEEP_PERIOD);
}

void NotificationModel::CreateNotification(const std::string& iText, NotificationType iType, bool playSound) {
  const auto banner = CopyOf<CenterNotificationContainer>(centerNotificationPrefab);
  if (!banner) return;
  banner->ShowText(iText, iType, playSound);
  if (iType == NotificationType::Alert || iType == NotificationType::Error) banner->SetColor(WARNING_COLOR);
  PlaceOnTop(banner);
}

void NotificationModel::CreateFriendNotification(const FriendsNotification& newNotification) {
  const auto banner = CopyOf<FriendNotificationContainer>(friendsNotificationPrefab);
  if (!banner) return;
  banner->SetUpNotification(newNotification);
  PlaceOnTop(banner);
}

void NotificationModel::PlaceOnTop(Ref<CenterNotificationContainer> banner) {
  banner->object->SetParent(HUD::instance()->object);
  const Ref<Camera> camera = HUD::instance()->hudCamera;
  const float top = camera->object->LocalPosition().y + camera->halfHeight;
  MoveInNotification(banner->object, {0, top - banner->height / 2, VNConst::CENTER_NOTIFICATION_Z});
  PushAllNotificationsDown(banner->height);
  allCenterNotificationContainers.push_back(banner);
}

void NotificationModel::MoveInNotification(Ref<SceneObject> notificationGO,
                                           const Vec3& notificationPosition) {
  const float height = notificationGO->Child("BG")->Get<Renderer>()->WorldBounds().Size().y;
  Tween::Stop(notificationGO);
  Tween::Slide(notificationGO, notificationPosition + Vec3(0, height, 0), notificationPosition, {0.2f});
}

void NotificationModel::PushAllNotificationsDown(float moveAmount) {
  for (const auto& older : allCenterNotificationContainers) {
    Tween::Stop(older->object, true);
    older->object->SetLocalPosition(older->object->LocalPosition() - Vec3(0, moveAmount, 0));
  }
}

void NotificationModel::EmptyNullInList() {
  auto& banners = allCenterNotificationContainers;
  if (!std::all_of(banners.begin(), banners.end(),
                   [](const auto& banner) { return !banner || banner->doneShowing; }))
    return;
  for (const auto& banner : banners) World::Destroy(banner->object);
  banners.clear();
}

void NotificationModel::CreateFairyNotification(std::shared_ptr<FairyBonusInfo> fairyInfo) {
  if (!fairyInfo) return;
  if (const auto notification = CopyOf<FairyNotificationScript>(fairyNotificationPrefab)) {
    notification->InitializeNotification(fairyInfo);
    allFairyNotifications.push_back(notification);
  }
  if (fairyInfo->duration < 1) return;
  if (const auto timer = CopyOf<FairyTimerNotificationScript>(fairyTimerNotificationPrefab)) {
    timer->InitializeNotification(fairyInfo);
    allFairyTimeNotifications.push_back(timer);
  }
}

void NotificationModel::CreateKoRandomRewardNotification(KORandomRewardType koRandomRewardType,
                                                         float amount) {
  if (const auto notification = CopyOf<FairyNotificationScript>(fairyNotificationPrefab)) {
    notification->InitializeNotification(koRandomRewardType, amount);
    allFairyNotifications.push_back(notification);
  }
}

void NotificationModel::DestroyFairyNotification(Ref<FairyNotificationScript> notification) {
  Take(notification, allFairyNotifications);
}

void NotificationModel::DestroyFairyTimeNotification(Ref<FairyTimerNotificationScript> notification) {
  Take(notification, allFairyTimeNotifications);
}
