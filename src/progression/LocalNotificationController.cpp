/*
 * Swaps the phone's pending notices as the app goes to the background and comes back. A pause
 * leads to SetNotifications, which drops the old set and works out a new one from the player, the
 * crown boss and the workshop as they stand at that moment; a return only clears. The notices go
 * through SetLocalNotification, which hands them to NotificationService under the number of their
 * type. Nothing is remembered here between calls.
 */
#include "progression/LocalNotificationController.h"

#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"
#include "platform/device/NotificationService.h"
#include "progression/CrownBossModel.h"
#include "ui/framework/Labels.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(LocalNotificationController);

namespace {
constexpr int SECONDS_PER_DAY = 86400;

// Keys of texts, not the texts: SetRetentionNotification draws one and has it localized. Each
// notice draws for itself, so two of them may tell the same joke.
constexpr const char* funnyJokes[] = {"StartUpComment_8",   "StartUpComment_13",  "StartUpComment_45",
                                      "StartUpComment_47",  "StartUpComment_110", "StartUpComment_121",
                                      "StartUpComment_126", "StartUpComment_130", "StartUpComment_132",
                                      "StartUpComment_149", "StartUpComment_157", "StartUpComment_158",
                                      "StartUpComment_161", "StartUpComment_165", "StartUpComment_176"};

// Each phone system words its notices in its own way.
std::string TitleFor(const char* iosKey) {
  return Localized(GameModel::deviceType == DeviceType::iOS ? iosKey
                                                            : "NOTIFICATION_RETENTION_ANDROID_TITLE");
}
std::string BodyFor(const char* iosKey, const char* androidKey) {
  return Localized(GameModel::deviceType == DeviceType::iOS ? iosKey : androidKey);
}
// The fraction is cut off: 59.9 seconds become 59.
int WholeSeconds(TimeSpan span) {
  return static_cast<int>(span.TotalSeconds());
}
}  // namespace

void LocalNotificationController::OnAppPaused(bool paused) {
  paused ? SetNotifications() : ClearAllLocalNotifications();
}

void LocalNotificationController::SetNotifications() {
  using enum LocalNotificationType;
  ClearAllLocalNotifications();
  const Ref<PlayerModel> player = PlayerModel::instance();
  const Ref<CrownBossModel> crownBoss = CrownBossModel::instance();
  // Stands before the check of optionPushNotifications and has a switch of its own, so this notice
  // is left even when the general option is off. Once the boss is available there is nothing to
  // wait for.
  if (player->level >= VNConst::LEVEL_UNLOCK_CROWN_BOSS && crownBoss->crownBossNotificationsEnabled &&
      !crownBoss->IsCrownBossAvailable()) {
    SetLocalNotification(
        WholeSeconds(crownBoss->GetCurrentTimeSpan()), TitleFor("NOTIFICATION_CROWN_BOSS_TITLE_IOS"),
        BodyFor("NOTIFICATION_CROWN_BOSS_BODY_IOS", "NOTIFICATION_CROWN_BOSS_BODY_ANDROID"), General2);
  }
  if (!player->optionPushNotifications) return;
  SetRetentionNotification(2, Retention1);
  SetRetentionNotification(5, Retention2);
  SetRetentionNotification(7, Retention3);
  const DateTime now = DateTime::UtcNow();
  const auto& timers = WeaponWorkshop::instance()->weaponAssemblyTimers;
  // The timers hold the moment of completion, so the smallest belongs to the weapon that is built
  // first. Only that one gets a notice, as General1 is a single number; without timers min_element
  // gives end() and there is none.
  const auto first = std::min_element(timers.begin(), timers.end(),
                                      [](const auto& a, const auto& b) { return a.second < b.second; });
  if (first != timers.end()) {
    const std::string body =
        BodyFor("NOTIFICATION_ASSEMBLY_DONE_IOS_BODY", "NOTIFICATION_ASSEMBLY_DONE_ANDROID_BODY");
    SetLocalNotification(
        WholeSeconds(first->second - now), TitleFor("NOTIFICATION_ASSEMBLY_DONE_IOS_SWIPE"),
        VNTool::ReplaceStringInString(body, "[XXX]", Localized(ToName(first->first) + "_WEAPON")), General1);
  }
  // A ticket whose time has come gives a span of zero or less and needs no notice.
  if (const TimeSpan untilTicket = player->GetNextTicketTime() - now; untilTicket > TimeSpan()) {
    SetLocalNotification(WholeSeconds(untilTicket), TitleFor("NOTIFICATION_RETENTION_IOS_SWIPE"),
                         Localized("NOTIFICATION_BIRD_GAME"), General3);
  }
}

void LocalNotificationController::SetLocalNotification(int waitTime, const std::string& title,
                                                       const std::string& body, LocalNotificationType type) {
  // None is -1 and must not reach the service; Retention1 goes out as 0 and General1 as 3.
  if (type == LocalNotificationType::None) return;
  NotificationService::Get().Schedule(static_cast<int>(type), waitTime, title, body);
}

void LocalNotificationController::SetRetentionNotification(int days, LocalNotificationType type) {
  const Ref<LocalizationModel> texts = LocalizationModel::instance();
  const char* title = GameModel::deviceType == DeviceType::android ? "NOTIFICATION_RETENTION_ANDROID_TITLE"
                                                                   : "NOTIFICATION_RETENTION_IOS_SWIPE";
  // Counted from the moment of this call: 2 days are 2 * 86400 = 172800 seconds.
  SetLocalNotification(days * SECONDS_PER_DAY, texts->GetLocalizedString(title),
                       texts->GetLocalizedString(Random::Pick(funnyJokes)), type);
}

void LocalNotificationController::ClearAllLocalNotifications() {
  NotificationService::Get().CancelAll();
}

void LocalNotificationController::RegisterLocalNotifications() {
  NotificationService::Get().AskPermission();
}
