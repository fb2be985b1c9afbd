/*
 * Keeps a column of banners below the top of the screen. A new one is copied, filled, slid in at
 * the top and added to the list, after the older ones have moved down by its height. Those that
 * sink too low are destroyed at once; the rest fade by themselves and are swept up later.
 * Positions depend on the widths kept free at the sides, so a change of these moves the banners
 * too.
 */
#include "ui/framework/NotificationModel.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/VNConst.h"
#include "ui/framework/CenterNotificationContainer.h"

REGISTER_COMPONENT(NotificationModel);

namespace {
constexpr float SWEEP_PERIOD = 5;
constexpr float MOST_COVERED = 0.33f;  // of the screen's height; below are the boss and the player's fingers
const Color WARNING_COLOR(1, 0.45f, 0.45f);
}  // namespace

void NotificationModel::OnFirstFrame() {
  CallRepeatedly(CALL(EmptyNullInList), SWEEP_PERIOD, SWEEP_PERIOD);
}

void NotificationModel::CreateNotification(const std::string& iText, NotificationType iType, bool playSound) {
  if (!centerNotificationPrefab) return;
  // Whoever presses again and again would cover the stage with the same words.
  const auto& banners = allCenterNotificationContainers;
  // Compares with the newest banner only, and no longer once that has begun to fade.
  if (!banners.empty() && banners.back() && banners.back()->Says(iText)) return;
  const auto banner = World::Copy(centerNotificationPrefab)->Get<CenterNotificationContainer>();
  // Must come before PlaceOnTop, which needs the height that is measured here.
  banner->ShowText(iText, iType, playSound);
  if (iType == NotificationType::Alert || iType == NotificationType::Error) banner->SetColor(WARNING_COLOR);
  PlaceOnTop(banner);
}

void NotificationModel::PlaceOnTop(Ref<CenterNotificationContainer> banner) {
  banner->object->SetParent(GameController::instance()->hudCamera->object->Parent());
  const Vec3 place(Middle(), Top() - banner->height / 2, VNConst::CENTER_NOTIFICATION_Z);
  MoveInNotification(banner->object, place);
  // Before the new banner joins the list, or it would be pushed down as well.
  PushAllNotificationsDown(banner->height);
  allCenterNotificationContainers.push_back(banner);
}

// Below the buttons on tablets, which have a free row there, and where an open panel leaves too little room
// between them.
float NotificationModel::Top() const {
  const Ref<Camera> camera = GameController::instance()->hudCamera;
  const bool isBelowButtons = GameModel::IsIPad() || keptFreeLeft + keptFreeRight > 0;
  // With the camera at 0 and a half height of 5, the top is 5, or 3.7 below the buttons.
  return camera->object->LocalPosition().y + camera->halfHeight - (isBelowButtons ? 1.3f : 0);
}

void NotificationModel::MoveInNotification(Ref<SceneObject> notificationGO,
                                           const Vec3& notificationPosition) {
  const float height = notificationGO->Child("BG")->Get<Renderer>()->WorldBounds().Size().y;
  Tween::Stop(notificationGO);
  // Starts one background height above its place, so it comes in from beyond the top.
  Tween::Slide(notificationGO, notificationPosition + Vec3(0, height, 0), notificationPosition, {0.2f});
}

void NotificationModel::MakeRoom(float left, float right) {
  // Read before the new widths are stored, as Top depends on them. The banners then shift by the
  // difference.
  const float oldTop = Top();
  keptFreeLeft = left;
  keptFreeRight = right;
  for (const auto& banner : allCenterNotificationContainers) {
    Tween::Stop(banner->object, true);
    const Vec3 place = banner->object->LocalPosition();
    banner->object->SetLocalPosition({Middle(), place.y + Top() - oldTop, place.z});
  }
}

// The oldest go when they would come to lie over the game.
void NotificationModel::PushAllNotificationsDown(float moveAmount) {
  // With a top of 5 and a half height of 5, this is 5 - 10 * 0.33 = 1.7. A banner of height 1
  // whose centre lands at 2 reaches down to 1.5 and goes.
  const float lowest = Top() - 2 * GameController::instance()->hudCamera->halfHeight * MOST_COVERED;
  std::erase_if(allCenterNotificationContainers, [&](const auto& older) {
    // A slide still running would overwrite the position set below.
    Tween::Stop(older->object, true);
    const Vec3 place = older->object->LocalPosition() - Vec3(0, moveAmount, 0);
    older->object->SetLocalPosition(place);
    const bool isTooLow = place.y - older->height / 2 < lowest;
    if (isTooLow) World::Destroy(older->object);
    return isTooLow;
  });
}

void NotificationModel::EmptyNullInList() {
  auto& banners = allCenterNotificationContainers;
  // One banner that is still showing keeps the finished ones in the list too; they go together at
  // a later sweep.
  if (!std::all_of(banners.begin(), banners.end(),
                   [](const auto& banner) { return !banner || banner->doneShowing; }))
    return;
  for (const auto& banner : banners) World::Destroy(banner->object);
  banners.clear();
}
