/*
 * Settles which day of the calendar it is, pays for a win and keeps the progress in the save.
 * CheckCrownBossDay compares the date of the last win with the present one and leaves the day
 * alone, moves it on or sets it back. BeatCrownBoss pays for the current day and records it as
 * beaten, but does not move it on: that waits for a check on a later date. The outfit follows its
 * own count, which moves at the win itself.
 */
#include "progression/CrownBossModel.h"

#include "core/GameModel.h"
#include "core/InfoDocs.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "progression/CrownBossController.h"
#include "progression/LocalNotificationController.h"
#include "progression/panels/CrownBossRewardPanel.h"
#include "server/SecurityModel.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(CrownBossModel);
REGISTER_SAVABLE(CrownBossModel);

namespace {
struct Outfit {
  ClothingID clothes;
  ShoeID shoes;
  HairID hair;
};
// Worn in turn, one win after another.
constexpr std::array<Outfit, 10> crownBossCustomizations = {{
    {ClothingID::DozOffice, ShoeID::DozOffice, HairID::DozOffice},
    {ClothingID::DaveLegal, ShoeID::CarloPunk, HairID::DozOffice},
    {ClothingID::DickLaughing, ShoeID::DozDevil, HairID::DmitryRudolph},
    {ClothingID::ZudidoGraveRobber, ShoeID::GitaR1D1, HairID::ChrisFreeman},
    {ClothingID::CarloVamp, ShoeID::CarloBully, HairID::JustinSteven},
    {ClothingID::BorisDwarf, ShoeID::DozGrandpa, HairID::DozOffice},
    {ClothingID::JackWizard, ShoeID::DozRobo, HairID::MarkOldman},
    {ClothingID::DickPrince, ShoeID::IanScientist, HairID::AlisonChatty},
    {ClothingID::AlwinMerman, ShoeID::CarloChef, HairID::DozZeus},
    {ClothingID::ChrisRichDude, ShoeID::SatoCavity, HairID::EastMonkey},
}};
constexpr int CUSTOMIZATION_COUNT = static_cast<int>(crownBossCustomizations.size());

// The arguments are evaluated in every build, so they should stay cheap and free of side effects;
// isTestMode decides about the output alone.
template <class... Args>
void TestLog(fmt::format_string<Args...> text, Args&&... args) {
  if (GameModel::isTestMode) Log::Debug(text, std::forward<Args>(args)...);
}
}  // namespace

// The calendar.

void CrownBossModel::Initialize() {
  // Set before the table is looked up, so a missing table is not tried again by a later load.
  // Without it every day pays the fallback of GetDailyCrownBossReward.
  initialized = true;
  const auto table = InfoDocs::GetInfoDoc("CrownBossRewardInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    DailyCrownBossRewardInfo info;
    // A row counts when its day, type and amount can all be read; otherwise it is left out and its
    // day has no entry.
    if (!row.TryGetCell("Day", info.rewardDay, true)) {
      Log::Error("Reward day parsing failed.");
    } else if (row.Read("RewardType", info.crownBossRewardType, "CrownBossRewardType") &&
               row.Read("Amount", info.rewardAmount)) {
      row.NoneBelowZero({&info.rewardAmount});
      // With two rows for the same day the first one stays, since emplace does not overwrite.
      dailyRewardInfos.emplace(info.rewardDay, info);
    }
  }
}

void CrownBossModel::OnFirstFrame() {
  // The time may not be synced yet at the first frame, and the check then returns without doing
  // anything. The subscription repeats it once the time is there; the direct call serves the case
  // that it already is.
  SecurityModel::instance()->TimeSyncedDelegate.Subscribe(this, &CrownBossModel::CheckCrownBossDay);
  CheckCrownBossDay();
}

void CrownBossModel::CheckCrownBossDay() {
  // The day must hold still during a battle, even across midnight, because BeatCrownBoss pays for
  // whatever currentCrownBossDay says at the win.
  if (CrownBossController::instance()->isCrownBattle || !SecurityModel::instance()->isTimeSynced) return;
  // A win that lies in the future would give a negative number of days below and so hold the
  // calendar still until that date had passed. It is forgotten instead, and the calendar begins at
  // day 1.
  if (lastDefeatedCrownBossDate > DateTime::UtcNow()) {
    Log::Debug("Last defeated crown boss greater than now!");
    lastDefeatedCrownBossDate = DateTime();
    currentCrownBossDay = 1;
    return;
  }
  UpdateCrownBossDay();
}

void CrownBossModel::UpdateCrownBossDay() {
  // Dates are subtracted, not times: a win at 23:59 and a check at 00:01 are one day apart.
  const int days = (DateTime::UtcNow().Date() - lastDefeatedCrownBossDate.Date()).Days();
  TestLog("Last defeated crown boss day: {}", lastDefeatedCrownBossDay);
  TestLog("Last saved current crown boss day: {}, Days between last deafeat and now: {}", currentCrownBossDay,
          days);
  // A whole date without a win lies between: won on the 3rd and checked on the 5th gives 2.
  if (days >= 2) {
    currentCrownBossDay = 1;
    TestLog("reset crown boss day, days greater than 1");
  } else if (days < 1) {
    // He was beaten today, so the day stays as it was paid until the date changes.
    TestLog("same crown boss day");
  } else if (lastDefeatedCrownBossDay == currentCrownBossDay) {
    // Equal days mean that the last win has not been followed by a step yet. With day 4 beaten
    // yesterday, 4 equals 4 and the day becomes 5; a second check today finds 4 and 5 and leaves
    // it. From day 30 it goes back to 1, as 30 % 30 + 1.
    AdvanceDay();
    TestLog("increase crown boss day");
  } else {
    TestLog("day difference is 1, but we already increased the day");
  }
  // Guards against a loaded day of 0 or less, for which the calendar has no place.
  currentCrownBossDay = std::max(currentCrownBossDay, 1);
}

// After a win at 23:50 UTC he is available again ten minutes later, as the dates are compared and
// not the hours passed.
bool CrownBossModel::IsCrownBossAvailable() const {
  return DateTime::UtcNow().Date() != lastDefeatedCrownBossDate.Date();
}

TimeSpan CrownBossModel::GetCurrentTimeSpan() const {
  const DateTime now = DateTime::UtcNow();
  // The extra second puts the end just past midnight, when the date has surely changed. At
  // 23:59:30 it gives 31 seconds, so the result never drops to zero.
  return now.Date() + TimeSpan::FromDays(1) + TimeSpan::FromSeconds(1) - now;
}

CrownBossModel::DailyCrownBossRewardInfo CrownBossModel::GetDailyCrownBossReward(int day) {
  // A day the table lacks still pays something, one gold, so that callers need not deal with a
  // missing reward.
  if (const auto found = dailyRewardInfos.find(day); found != dailyRewardInfos.end()) return found->second;
  Log::Error("Day {} is not a valid day", day);
  return {day, CrownBossRewardType::Gold, 1};
}

// The fight.

std::shared_ptr<BossInfo> CrownBossModel::GetCurrentBossCustomization() const {
  // Both places that set the index take the remainder by the number of outfits, which keeps it
  // from 0 to 9 for a saved value of -1 or more. An index outside would make at() throw.
  const Outfit& outfit = crownBossCustomizations.at(static_cast<size_t>(currentBossCustomization));
  BossLook look = BossLook::Plain(BossID::Custom);
  look.hatID = HatID::CrownDoz;
  look.clothingID = outfit.clothes;
  look.shoeID = outfit.shoes;
  look.hairID = outfit.hair;
  auto info = std::make_shared<BossInfo>(look);
  info->bossName = LocalizationModel::instance()->GetLocalizedString("CROWN_BOSS");
  return info;
}

bool CrownBossModel::VerifyCrownBossBegin() {
  // Without a synced time the date proves nothing, so the player is asked to go online. When he
  // has already been beaten today the answer is false without a panel.
  if (SecurityModel::instance()->isTimeSynced) return IsCrownBossAvailable();
  PanelModel::instance()->CreateAlertPanel(
      LocalizationModel::instance()->GetLocalizedString("CROWN_BOSS_NEEDS_INTERNET"), AlertPanelSize::Normal);
  return false;
}

// Pays at each call without asking whether he is available, so it must be called once for a
// battle. The panel and the payment both read currentCrownBossDay and therefore agree on the day.
void CrownBossModel::BeatCrownBoss() {
  const DateTime now = DateTime::UtcNow();
  const auto panel = PanelModel::Open<CrownBossRewardPanel>("CrownBossRewardPanel");
  panel->Initialize(currentCrownBossDay);
  PanelModel::instance()->ShowInTurn(panel->object);
  Pay(GetDailyCrownBossReward(currentCrownBossDay));
  lastDefeatedBossCustomization = currentBossCustomization;
  // After the last outfit comes the first again: (9 + 1) % 10 is 0. A missed day does not touch
  // this count.
  currentBossCustomization = (currentBossCustomization + 1) % CUSTOMIZATION_COUNT;
  lastDefeatedCrownBossDate = now;
  // Making the two days equal is the mark by which UpdateCrownBossDay knows tomorrow that it has
  // to move on.
  lastDefeatedCrownBossDay = currentCrownBossDay;
}

void CrownBossModel::Pay(const DailyCrownBossRewardInfo& reward) {
  const Ref<WeaponWorkshop> workshop = WeaponWorkshop::instance();
  const int amount = reward.rewardAmount;
  switch (reward.crownBossRewardType) {
    case CrownBossRewardType::WeaponPart:
      // Parts are drawn one at a time, so an amount of 3 can bring three different ones. Badges
      // are of a single kind and are added in one go below.
      for (int i = 0; i < amount; ++i)
        workshop->UpdateWeaponPartCountByOffset(workshop->GetRandomCommonPart(), 1);
      break;
    case CrownBossRewardType::MapPart:
      for (int i = 0; i < amount; ++i)
        workshop->UpdateWeaponPartCountByOffset(workshop->GetCrownRewardRandomMapPart(), 1);
      break;
    case CrownBossRewardType::Diamond:
      PlayerModel::instance()->AddDiamond(amount);
      break;
    case CrownBossRewardType::Gold:
      PlayerModel::instance()->AddGold(amount);
      break;
    case CrownBossRewardType::DozBadge:
      workshop->UpdateWeaponPartCountByOffset(WeaponPartID::DozBadge, amount);
      break;
  }
}

void CrownBossModel::ToggleCrownBossNotifications() {
  crownBossNotificationsEnabled = !crownBossNotificationsEnabled;
  // Switching on registers at once; switching off changes nothing here but the flag.
  if (crownBossNotificationsEnabled) LocalNotificationController::instance()->RegisterLocalNotifications();
}

void CrownBossModel::ClearLastDefeatTime() {
  if (!GameModel::isTestMode) return;
  Log::Debug("Resetting crown boss defeat");
  // The empty date differs from today's, which makes him available again at once. The calendar day
  // stays until the next check.
  lastDefeatedCrownBossDate = DateTime();
}

void CrownBossModel::IncreaseRewardDay() {
  if (!GameModel::isTestMode) return;
  AdvanceDay();
  Log::Debug("Crown boss day now {}", currentCrownBossDay);
}

// What is kept.

SaveDict CrownBossModel::GetSaveDict() {
  // LoadSaveDict reads the same keys, so a key must change in both methods or the value falls back
  // to its default there.
  SaveDict saveDict;
  saveDict.Set("lastDefeatedCrownBossDate", lastDefeatedCrownBossDate.Ticks());
  saveDict.Set("lastDefeatedCrownBossDayNew", lastDefeatedCrownBossDay);
  saveDict.Set("lastDefeatedBossCustomization", lastDefeatedBossCustomization);
  saveDict.Set("crownBossNotificationsEnabled", crownBossNotificationsEnabled);
  saveDict.Set("currentCrownBossDay", currentCrownBossDay);
  return saveDict;
}

void CrownBossModel::LoadSaveDict(const SaveDict& saveDict) {
  // The reward table is read here, at the first load; the flag keeps later loads from reading it
  // again.
  if (!initialized) Initialize();
  lastDefeatedCrownBossDate = DateTime(saveDict.GetValueOrDefault("lastDefeatedCrownBossDate", int64_t{0}));
  lastDefeatedCrownBossDay = saveDict.GetValueOrDefault("lastDefeatedCrownBossDayNew", 0);
  lastDefeatedBossCustomization = saveDict.GetValueOrDefault("lastDefeatedBossCustomization", -1);
  crownBossNotificationsEnabled =
      saveDict.GetValueOrDefault("crownBossNotificationsEnabled", crownBossNotificationsEnabled);
  currentCrownBossDay = saveDict.GetValueOrDefault("currentCrownBossDay", 1);
  // The outfit to come is not saved but follows from the last one beaten: 3 leads to 4, and -1,
  // for no win yet, leads to 0.
  currentBossCustomization = (lastDefeatedBossCustomization + 1) % CUSTOMIZATION_COUNT;
}
