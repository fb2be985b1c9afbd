/*
 * Keeps the player's purse, level and waiting times, and turns play, purchases and server grants
 * into changes of them. AddGold, AddDiamond, AddHeart and AddGameTicket hold the total within the
 * int limits and then pass it to a GameController delegate. Experience enters through AddXP, which
 * calls LevelUp for each level gained and needs the table that OnCreate loads. Tickets and videos
 * wait for end times stored as UTC ticks.
 */
#include "core/PlayerModel.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "server/AccountModel.h"
#include "server/SecurityModel.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(PlayerModel);
REGISTER_SAVABLE(PlayerModel);

namespace {
// A purse is full at some point; it never starts again from below 0.
int Sum(int a, int b) {
  // Widening before the addition keeps the sum itself from overflowing: INT_MAX plus 1 fits in 64
  // bits, and the clamp brings it back to INT_MAX.
  return static_cast<int>(std::clamp<int64_t>(int64_t{a} + b, INT_MIN, INT_MAX));
}

constexpr int HEARTS_PER_PACK = 5;
GameController& Hub() {
  return *GameController::instance();
}
}  // namespace

void PlayerModel::OnCreate() {
  Singleton::OnCreate();
  Hub().WeaponLevelChangedDelegate.Subscribe(this, &PlayerModel::WeaponLevelChanged);
  LoadLevels();
}

void PlayerModel::OnFirstFrame() {
  SecurityModel::instance()->TimeSyncedDelegate.Subscribe(this, &PlayerModel::LimitWaits);
}

void PlayerModel::OnAppPaused(bool paused) {
  if (paused) return;
  lastTimeElaspsedSyncTime = DateTime::UtcNow();  // the pause is no play time
}

// There are as many slots as rows, so a level above the row count is refused, as is a second row
// for the same level. If level 3 of four is unusable, the gap makes the result empty; if only
// level 4 is, levels 1 to 3 are returned.
std::vector<LevelInfo> PlayerModel::ReadLevels(const InfoDoc& table) {
  std::vector<std::optional<LevelInfo>> levels(static_cast<size_t>(table.GetRowCount()));
  for (const InfoDocRow& row : table) {
    int level = 0;
    LevelInfo info;
    // The range checks stand before the look into the slots, so the index is in bounds when it is
    // used.
    if (!row.TryGetCell("Level", level, true) || !row.TryGetCell("XP", info.xp, true) ||
        !row.TryGetCell("DiamondReward", info.diamondReward, true) ||
        !row.TryGetCell("HeartReward", info.heartReward, true) || level < 1 ||
        level > static_cast<int>(levels.size()) || info.xp <= 0 || levels[static_cast<size_t>(level - 1)]) {
      Log::Error("LevelInfo: the row of level {} is not usable", level);
      continue;
    }
    row.NoneBelowZero({&info.diamondReward, &info.heartReward});
    levels[static_cast<size_t>(level - 1)] = info;
  }
  while (!levels.empty() && !levels.back()) levels.pop_back();
  std::vector<LevelInfo> complete;
  for (const auto& info : levels) {
    if (!info) return {};
    complete.push_back(*info);
  }
  return complete;
}

void PlayerModel::LoadLevels() {
  if (auto table = InfoDocs::GetInfoDoc("LevelInfo")) allLevelInfo = ReadLevels(*table);
  if (!allLevelInfo.empty()) return;
  Log::Error("LevelInfo has gaps: the built-in levels are used");
  if (auto table = InfoDocs::GetBuiltInInfoDoc("LevelInfo")) allLevelInfo = ReadLevels(*table);
  // LevelUpXP needs at least one row to clamp its index to, so a single level remains when both
  // tables fail.
  if (allLevelInfo.empty()) allLevelInfo = {LevelInfo{100, 0, 0}};
}

void PlayerModel::AddGoldReceivedServer(int rewardAmount) {
  goldReceivedServer = Sum(goldReceivedServer, rewardAmount);
}

void PlayerModel::AddDiamondReceivedServer(int rewardAmount) {
  diamondReceivedServer = Sum(diamondReceivedServer, rewardAmount);
}

void PlayerModel::AddGold(int amount) {
  gold = Sum(gold, amount);
  Hub().GoldUpdatedDelegate(gold, amount);
}

// Carries the part below one coin over to the next call: 0.6 left over and 0.7 earned make 1.3, of
// which 1 is paid and about 0.3 kept.
void PlayerModel::AddGold(float amount) {
  if (fractionalGold > 1) fractionalGold = 0;
  const float sum = fractionalGold + amount;
  const int whole = CutToInt(sum);
  fractionalGold = sum - static_cast<float>(whole);
  AddGold(whole);
}

void PlayerModel::AddDiamond(int amount) {
  diamonds = Sum(diamonds, amount);
  Hub().DiamondUpdatedDelegate(diamonds, amount);
}

void PlayerModel::AddHeart(int amount) {
  hearts = Sum(hearts, amount);
  Hub().HeartUpdatedDelegate(hearts, amount);
}

bool PlayerModel::TryUseHeart() {
  if (hearts < 1) return false;
  AddHeart(-1);
  return true;
}

void PlayerModel::AddGameTicket(int amount) {
  gameTicket = Sum(gameTicket, amount);
  Hub().GameTicketUpdatedDelegate(gameTicket);
}

void PlayerModel::AddBossTrophy() {
  ++bossTrophies;
  Hub().BossTrophyUpdatedDelegate(bossTrophies, 1);
}

bool PlayerModel::HaveEnoughDiamond(int diamondNeeded, bool needToShowFundingPanel,
                                    PurchaseType iPurchaseType, const std::string& itemName) {
  if (diamonds >= diamondNeeded) return true;
  if (needToShowFundingPanel) {
    // The delegate is told the shortfall, not the price: 30 diamonds against a need of 50 report
    // 20.
    Hub().DiamondsMissingDelegate(diamondNeeded - diamonds, iPurchaseType, itemName);
  }
  return false;
}

int PlayerModel::GetDiamondCostForCoin(int coin) const {
  return RoundToInt(static_cast<float>(coin) / static_cast<float>(ServerVarsModel::coinDiamondRatio));
}

int PlayerModel::GetCoinCostForHearts() const {
  // Every pack already bought adds one increment: a base of 100, an increment of 50 and two packs
  // make 200. BuyHearts pays before the purchase is counted, so the rise applies from the next
  // pack.
  return ServerVarsModel::heartPriceBase + timePurchasedHeart * ServerVarsModel::heartPriceIncrement;
}

bool PlayerModel::BuyHearts() {
  const int price = GetCoinCostForHearts();
  if (!HaveEnoughGold(price)) return false;
  AddGold(-price);
  BoughtHeartsThoughPanel();
  return true;
}

void PlayerModel::BoughtHeartsThoughPanel() {
  ++timePurchasedHeart;
  AddHeart(HEARTS_PER_PACK);
}

void PlayerModel::ClaimGoldReward(int rewardAmount) {
  // This total grows beside the purse, and spending through AddGold does not lower it.
  goldRewards = Sum(goldRewards, rewardAmount);
  AddGold(rewardAmount);
}

void PlayerModel::ClaimDiamondReward(int rewardAmount) {
  diamondRewards = Sum(diamondRewards, rewardAmount);
  AddDiamond(rewardAmount);
}

void PlayerModel::ClaimGoldReceivedServer(int rewardAmount) {
  AddGoldReceivedServer(rewardAmount);
  AddGold(rewardAmount);
}

void PlayerModel::ClaimDiamondReceivedServer(int rewardAmount) {
  AddDiamondReceivedServer(rewardAmount);
  AddDiamond(rewardAmount);
}

int PlayerModel::LevelUpXP() const {
  const int last = static_cast<int>(allLevelInfo.size()) - 1;
  // Level 1 is row 0. A level beyond the end of the table uses the last row, so a saved level
  // still works with a shorter table.
  return allLevelInfo.at(static_cast<size_t>(std::clamp(level - 1, 0, last))).xp;
}

// One large amount can pass several levels. If levels 1 and 2 need 100 and 150, then 270 from a
// fresh start leaves 20 at level 3. At the highest level the experience is held at that level's
// own need.
void PlayerModel::AddXP(int amount) {
  xp += amount;
  const int highest = static_cast<int>(allLevelInfo.size());
  if (level >= highest) {
    xp = std::min(xp, LevelUpXP());
    return;
  }
  bool hasLevelUp = false;
  while (level < highest && xp >= LevelUpXP()) {
    LevelUp();
    hasLevelUp = true;
  }
  Hub().XPUpdatedDelegate(level, xp, LevelUpXP(), hasLevelUp);
}

void PlayerModel::LevelUp() {
  // The cost is that of the level being left, so it must be taken off before the level rises.
  xp -= LevelUpXP();
  // Rows start at 0, so the current level is the index of the next one: at level 3, index 3 is the
  // row of level 4. AddXP calls this only below the highest level, which keeps the index valid.
  const LevelInfo& reached = allLevelInfo.at(static_cast<size_t>(level));
  // The player picks up what fits on the stage; the rest is credited at once.
  const int droppedDiamonds = std::min(reached.diamondReward, VNConst::MAX_DROPPED_DIAMOND_COUNT);
  const int droppedHearts = std::min(reached.heartReward, VNConst::MAX_DROPPED_HEART_COUNT);
  // With a reward of 12 and a limit of 10, 2 are credited here and 10 are passed to the delegate
  // as dropped.
  diamonds += reached.diamondReward - droppedDiamonds;
  hearts += reached.heartReward - droppedHearts;
  const float oldBonusEarnRate = bonusEarnRate;
  // Both bonuses are worked out from the level, so it rises first; the old rate was put aside for
  // the delegate.
  ++level;
  SetBeginnerBonus();
  UpdateBonusEarnRate();
  Hub().LevelUpDelegate(level, oldBonusEarnRate, bonusEarnRate, reached.diamondReward, reached.heartReward,
                        droppedDiamonds, droppedHearts);
}

void PlayerModel::HandleBossDeath() {
  const float share = GameController::instance()->GetMultiplayerNerfAmount();
  // A kill pays at least 1 point, however small the multiplayer share is.
  AddXP(std::max(1, CutToInt(static_cast<float>(VNConst::XP_PER_BOSS_KILL) * share)));
}

void PlayerModel::WeaponLevelChanged(WeaponID, WeaponLevel weaponLevel) {
  if (weaponLevel == WeaponLevel::Upgraded) UpdateBonusEarnRate();
}

void PlayerModel::UpdateBonusEarnRate() {
  // One percent for each level and each upgraded weapon: level 12 with 3 weapons gives 0.15. The
  // weapon count must be up to date before this is called.
  bonusEarnRate = static_cast<float>(level + upgradedWeapons) * 0.01f;
}

void PlayerModel::SetBeginnerBonus() {
  // Falls from 2.35 at level 1 to 1 at level 10, and stays there.
  beginnerBonus = std::max(1.0f, maxMultiplier - multiplierStep * static_cast<float>(level));
}

void PlayerModel::ClaimFreeTicket() {
  if (GetNextTicketTime() > DateTime::UtcNow()) {
    Log::Error("Tried to claim ticket when time's not up.");
  } else if (SecurityModel::instance()->isTimeSynced) {
    // The next wait begins only when a ticket is really given; a refused claim leaves the end time
    // as it was.
    nextTicketTimeTicks = (DateTime::UtcNow() + TimeSpan::FromHours(ServerVarsModel::hoursPerTicket)).Ticks();
    AddGameTicket(1);
  } else {
    PanelModel::instance()->CreateAlertPanel("Please connect to internet to claim free ticket.",
                                             AlertPanelSize::Normal);
  }
}

void PlayerModel::UpdateNextFreeVideoTime() {
  freeVideoTime =
      (DateTime::UtcNow() + TimeSpan::FromMinutes(static_cast<double>(ServerVarsModel::videoCycleMins)))
          .Ticks();
}

// If the clock was ahead, the wait is at most a whole one from now.
void PlayerModel::LimitWaits() {
  const auto limit = [](int64_t& end, TimeSpan longestWait) {
    // This can only shorten a wait. With a longest wait of 4 hours, an end 30 hours away becomes 4
    // hours from now, while one already past stays past.
    end = std::min(end, (DateTime::UtcNow() + longestWait).Ticks());
  };
  limit(nextTicketTimeTicks, TimeSpan::FromHours(ServerVarsModel::hoursPerTicket));
  limit(freeVideoTime, TimeSpan::FromMinutes(static_cast<double>(ServerVarsModel::videoCycleMins)));
}

TimeSpan PlayerModel::GetTimeElapsed() {
  SyncTimeElapsed();
  return timeElapsed;
}

void PlayerModel::SyncTimeElapsed() {
  const DateTime now = DateTime::UtcNow();
  // The game saves every few minutes, so a longer step is a clock that was put right.
  const TimeSpan passed = now - lastTimeElaspsedSyncTime;
  // Steps backwards or of an hour and more are left out of the play time.
  if (passed > TimeSpan() && passed < TimeSpan::FromHours(1)) timeElapsed = timeElapsed + passed;
  // Moves on even when the step was left out, so that the next one is measured from the corrected
  // clock.
  lastTimeElaspsedSyncTime = now;
}

SaveDict PlayerModel::GetSaveDict() {
  // Rewards still owed are added to the saved amounts only; the live purse does not change, so
  // saving repeatedly does not pay them twice.
  const OwedRewards owed = Hub().WhatIsOwed();
  SaveDict saveDict;
  saveDict.Set("level", level);
  saveDict.Set("xp", xp);
  saveDict.Set("gold", Sum(gold, owed.gold));
  saveDict.Set("diamonds", Sum(diamonds, owed.diamonds));
  saveDict.Set("hearts", Sum(hearts, owed.hearts));
  saveDict.Set("bossTrophies", bossTrophies);
  saveDict.Set("gameTicket", Sum(gameTicket, owed.gameTickets));
  saveDict.Set("nextTicketTimeTicks", nextTicketTimeTicks);
  saveDict.Set("gvxCount", gvxCount);
  saveDict.Set("timePurchasedHeart", timePurchasedHeart);
  // GetTimeElapsed first adds the time since the last sync, so saving also advances the play time.
  // Fractions of a second are not written.
  saveDict.Set("timeElapsed", static_cast<int64_t>(GetTimeElapsed().TotalSeconds()));
  saveDict.Set("lastAdID", AccountModel::instance()->GetAdvertisingID());
  saveDict.Set("shownAccountCreationPrompt", shownAccountCreationPrompt);
  saveDict.Set("goldRewards", goldRewards);
  saveDict.Set("diamondRewards", diamondRewards);
  saveDict.Set("goldReceivedServer", goldReceivedServer);
  saveDict.Set("diamondReceivedServer", diamondReceivedServer);
  saveDict.Set("birdGamePlayCount", birdGamePlayCount);
  saveDict.Set("starterPackExpireTime", starterPackExpireTime);
  saveDict.Set("optionPushNotifications", optionPushNotifications);
  saveDict.Set("videoCountResetTime", videoCountResetTime);
  saveDict.Set("freeVideoTime", freeVideoTime);
  saveDict.Set("videoCount", videoCount);
  return saveDict;
}

void PlayerModel::LoadSaveDict(const SaveDict& saveDict) {
  level = std::max(1, saveDict.GetValueOrDefault("level", 1));
  xp = saveDict.GetValueOrDefault("xp", 0);
  // In a new game the dictionary is empty, and the purse starts with the amounts from
  // ServerVarsModel.
  gold = saveDict.GetValueOrDefault("gold", ServerVarsModel::startingCoin);
  diamonds = saveDict.GetValueOrDefault("diamonds", ServerVarsModel::startingDiamond);
  hearts = saveDict.GetValueOrDefault("hearts", ServerVarsModel::startingHeart);
  bossTrophies = saveDict.GetValueOrDefault("bossTrophies", ServerVarsModel::startingTrophyCount);
  gameTicket = saveDict.GetValueOrDefault("gameTicket", 0);
  nextTicketTimeTicks = saveDict.GetValueOrDefault<int64_t>("nextTicketTimeTicks", 0);
  freeVideoTime = saveDict.GetValueOrDefault<int64_t>("freeVideoTime", 0);
  gvxCount = saveDict.GetValueOrDefault("gvxCount", 0);
  timePurchasedHeart = saveDict.GetValueOrDefault("timePurchasedHeart", 0);
  timeElapsed =
      TimeSpan::FromSeconds(static_cast<double>(saveDict.GetValueOrDefault<int64_t>("timeElapsed", 0)));
  shownAccountCreationPrompt = saveDict.GetValueOrDefault("shownAccountCreationPrompt", false);
  goldRewards = saveDict.GetValueOrDefault("goldRewards", 0);
  diamondRewards = saveDict.GetValueOrDefault("diamondRewards", 0);
  goldReceivedServer = saveDict.GetValueOrDefault("goldReceivedServer", 0);
  diamondReceivedServer = saveDict.GetValueOrDefault("diamondReceivedServer", 0);
  birdGamePlayCount = saveDict.GetValueOrDefault("birdGamePlayCount", 0);
  // Without a stored end, the offer's time starts to run at this load.
  starterPackExpireTime = saveDict.GetValueOrDefault(
      "starterPackExpireTime",
      DateTime::UtcNow() + TimeSpan::FromHours(VNConst::STARTER_PACK_AVAILABLE_HOURS));
  optionPushNotifications = saveDict.GetValueOrDefault("optionPushNotifications", true);
  videoCountResetTime = saveDict.GetValueOrDefault<int64_t>("videoCountResetTime", 0);
  videoCount = saveDict.GetValueOrDefault("videoCount", 0);
  // The bonus is not saved, so it has to follow from the level just read.
  SetBeginnerBonus();
}
