// The player's level, experience and purse. Everything that earns or spends goes through here, and every
// change is told.
#pragma once
#include "core/InfoDocs.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/time/DateTime.h"

enum class PurchaseType;
enum class WeaponID;
enum class WeaponLevel;

// One level: the experience needed to leave it, and what reaching it pays.
struct LevelInfo {
  int xp = 0;
  int diamondReward = 0;
  int heartReward = 0;
};

class PlayerModel : public Singleton<PlayerModel>, public ISavable {
 public:
  int gold = 0;
  int diamonds = 0;
  int hearts = 0;
  int level = 1;
  int bossTrophies = 0;
  int xp = 0;  // towards the next level
  int gameTicket = 0;
  float bonusEarnRate = 0;
  int upgradedWeapons = 0;  // as the weapon model tells
  int timePurchasedHeart = 0;
  float beginnerBonus = 1;  // of the coins that a hit pays
  // What the server has granted so far and this device has credited.
  int goldRewards = 0, diamondRewards = 0, goldReceivedServer = 0, diamondReceivedServer = 0;
  bool shownAccountCreationPrompt = false;
  int birdGamePlayCount = 0;
  DateTime starterPackExpireTime;
  int64_t nextTicketTimeTicks = 0, videoCountResetTime = 0, freeVideoTime = 0;
  int videoCount = 0;
  bool optionPushNotifications = true;
  int gvxCount = 0;

  void AddGold(int amount);  // below 0 spends; so the next ones
  void AddGold(float amount);
  void AddDiamond(int amount);
  void AddHeart(int amount);
  bool TryUseHeart();
  void AddGameTicket(int amount);
  bool HaveGameTicket() const { return gameTicket > 0; }
  void AddBossTrophy();
  bool HaveEnoughGold(int amount) const { return gold >= amount; }
  bool HaveEnoughDiamond(int diamondNeeded, bool needToShowFundingPanel, PurchaseType iPurchaseType,
                         const std::string& itemName);
  int GetDiamondCostForCoin(int coin) const;
  int GetCoinCostForHearts() const;
  bool BuyHearts();  // false: the gold is not enough
  void BoughtHeartsThoughPanel();

  void ClaimGoldReward(int rewardAmount);
  void ClaimDiamondReward(int rewardAmount);
  void AddGoldReceivedServer(int rewardAmount);
  void AddDiamondReceivedServer(int rewardAmount);
  void ClaimGoldReceivedServer(int rewardAmount);
  void ClaimDiamondReceivedServer(int rewardAmount);

  int LevelUpXP() const;
  void AddXP(int amount);
  void HandleBossDeath();  // of any boss on the stage
  void UpdateBonusEarnRate();
  void SetBeginnerBonus();

  void ClaimFreeTicket();
  DateTime GetNextTicketTime() const { return DateTime(nextTicketTimeTicks); }
  void UpdateNextFreeVideoTime();
  void IncrementBirdGamePlayCount() { ++birdGamePlayCount; }
  TimeSpan GetTimeElapsed();
  void SyncTimeElapsed();

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnAppPaused(bool paused) override;

  // The level table's rows in order; none when the table has gaps.
  static std::vector<LevelInfo> ReadLevels(const InfoDoc& table);

 private:
  void LimitWaits();
  void WeaponLevelChanged(WeaponID weapon, WeaponLevel weaponLevel);
  void LoadLevels();
  void LevelUp();

  static constexpr float maxMultiplier = 2.5f;
  static constexpr float multiplierStep = 0.15f;

  std::vector<LevelInfo> allLevelInfo;
  float fractionalGold = 0;  // what is left of earnings below one coin
  TimeSpan timeElapsed;
  DateTime lastTimeElaspsedSyncTime = DateTime::UtcNow();
};
