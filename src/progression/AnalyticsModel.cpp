/*
 * Translates what happens in the game into messages for the analytics service: resources earned
 * and spent, purchases, progress and named events. Most arrive through delegates subscribed in the
 * first frame, others through the static functions. The few attribution events and the purchases
 * also go on to AttributionModel, the former by a direct call and the latter through
 * IapEventDelegate. Unique events leave a mark in the settings so that they are sent once.
 */
#include "progression/AnalyticsModel.h"

#include "core/GameController.h"
#include "platform/device/AnalyticsService.h"
#include "platform/files/Settings.h"
#include "platform/maths/Decimal.h"
#include "progression/AttributionModel.h"
#include "progression/IAPModel.h"
#include "progression/KORewardsModel.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(AnalyticsModel);

namespace {
constexpr const char* MISC = "MISC";
constexpr int LEVEL_OF_REGULARS = 5;

void LogEarned(ResourceType currency, int amount) {
  if (amount <= 0) return;  // what was spent is told by whoever sold something
  AnalyticsService::Get().SendResource(ResourceFlow::Source, ToName(currency), static_cast<float>(amount),
                                       MISC, MISC);
}
}  // namespace

void AnalyticsModel::OnFirstFrame() {
  // Before the subscriptions, so that none of these handlers sends to a service that has not been
  // initialised.
  AnalyticsService::Get().Initialise();
  const Ref<GameController> game = GameController::instance();
  game->GoldUpdatedDelegate.Subscribe(this, [](int, int change) { LogEarned(ResourceType::Coin, change); });
  game->DiamondUpdatedDelegate.Subscribe(this,
                                         [](int, int change) { LogEarned(ResourceType::Diamond, change); });
  game->HeartUpdatedDelegate.Subscribe(this, [](int, int change) { LogEarned(ResourceType::Heart, change); });
  game->ItemPurchasedDelegate.Subscribe(this, &AnalyticsModel::LogPurchaseItem);
  game->BossTrophyUpdatedDelegate.Subscribe(this, &AnalyticsModel::BossTrophyUpdated);
  game->XPUpdatedDelegate.Subscribe(this, &AnalyticsModel::XPUpdated);
  WeaponModel::instance()->gotNewWeaponDelegate.Subscribe(this, &AnalyticsModel::GotNewWeapon);
  WeaponWorkshop::instance()->weaponPartCountChangedDelegate.Subscribe(
      this, &AnalyticsModel::WeaponPartCountChanged);
}

void AnalyticsModel::LogEvent(const std::string& name) {
  std::string sent = name;
  // Callers separate the parts with dots and the service gets colons: "Fairy.Clicked" is sent as
  // "Fairy:Clicked". A dot inside a part would split it as well.
  std::replace(sent.begin(), sent.end(), '.', ':');
  AnalyticsService::Get().SendDesign(sent);
}

void AnalyticsModel::LogPurchaseItem(const std::string& itemName, ResourceType currency, int cost, int) {
  AnalyticsService::Get().SendResource(ResourceFlow::Sink, ToName(currency), static_cast<float>(cost), MISC,
                                       itemName);
}

void AnalyticsModel::LogIAP(const ValidPurchase& purchase) {
  // Worked out in Decimal because 19.99 * 100 in binary floating point falls just short of 1999
  // and would be cut to 1998.
  const int64_t cents = (Decimal::FromDouble(purchase.product.price) * 100).Whole();
  AnalyticsService::Get().SendPurchase(purchase.product.currencyCode, static_cast<int>(cents), "Diamonds",
                                       ToName(purchase.item), "BANK", purchase.receipt, purchase.signature);
  // The dot belongs to the name, so an empty name leaves no empty part at the end.
  const std::string itemName = purchase.itemName.empty() ? "" : "." + purchase.itemName;
  LogEvent("IAP.Conversion." + ToName(purchase.purpose) + itemName);
  LogIapEvent(purchase);
}

void AnalyticsModel::LogIapEvent(const ValidPurchase& purchase) {
  // Relies on the count already including this purchase when LogIAP is called; at 0 or 2 the event
  // is not sent.
  if (IAPModel::instance()->iapPurchaseCount == 1) LogUniqueAttributionEvent(AnalyticsEvent::PayUser);
  IapEventDelegate(purchase);
}

void AnalyticsModel::LogAttributionEvent(AnalyticsEvent event) {
  AttributionModel::LogEvent(event);
}

void AnalyticsModel::LogUniqueAttributionEvent(AnalyticsEvent event) {
  // The mark is stored under the event's name, so an event that is renamed would be sent once
  // more.
  const std::string key = "analytics_event_" + ToName(event);
  if (Settings::Has(key)) return;
  Settings::Set(key, 1);
  LogAttributionEvent(event);
}

void AnalyticsModel::GotNewWeapon(WeaponID weapon) {
  const WeaponInfo* info = WeaponModel::instance()->GetWeaponInfo(weapon);
  // A weapon without info is reported as a coin weapon.
  LogEvent(info && info->RequireAssembly() ? "Weapon.Unique.Unlocked" : "Weapon.Coin.Unlocked");
  LogEvent("Weapon.Received." + ToName(weapon));
}

// Reports that parts came or went, not how many: an offset of 3 sends the same two events as an
// offset of 1.
void AnalyticsModel::WeaponPartCountChanged(WeaponPartID part, int, int offset) {
  if (offset == 0) return;
  const std::string name = offset > 0 ? "WeaponPart.Received" : "WeaponPart.Spent";
  LogEvent(name);
  LogEvent(name + "." + ToName(part));
}

void AnalyticsModel::XPUpdated(int level, int, int, bool hasLevelUp) {
  if (hasLevelUp) LogEvent("Player.LeveledUp." + std::to_string(level));
  // Asked at every XP change during that level; the unique event lets the first one through.
  if (level == LEVEL_OF_REGULARS) LogUniqueAttributionEvent(AnalyticsEvent::LvX);
}

// The new total also names the step of progress, so the twelfth trophy completes "boss12".
void AnalyticsModel::BossTrophyUpdated(int total, int) {
  LogEvent("BossTrophy.Received." + std::to_string(total));
  AnalyticsService::Get().SendProgression("Complete", "boss" + std::to_string(total));
}

void AnalyticsModel::LogKORewardVideoEvent(KORewardEventType event, WeaponID weapon) {
  LogEvent(fmt::format("KOWeaponRewardVideo.{}.{}", ToName(event), ToName(weapon)));
}

// The amount is part of the name, so the same gift in two sizes gives two different events.
void AnalyticsModel::LogKORewardVideoEvent(KORewardEventType event, const KORandomRewardsInfo& gift) {
  LogEvent(
      fmt::format("KORandomRewardVideo.{}.{}.{}", ToName(event), ToName(gift.RandomRewardType), gift.Amount));
}
