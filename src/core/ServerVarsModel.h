// The values that the game's makers tune from the server: prices, chances, times, switches. Each has a
// built-in default; the table "ServerVarsInfo" overrides them.
#pragma once
#include <array>
#include <functional>
#include <variant>

#include "core/Singleton.h"
#include "core/VNConst.h"
#include "platform/files/Json.h"

class AlertPanelScript;

class ServerVarsModel : public Singleton<ServerVarsModel> {
 public:
  // The app and its switches.
  static inline std::string minVersion = "1.0.0";
  static inline std::string publicVersion = "1.0.0";
  static inline std::string privacyURL = "https://thumpwick.example/privacy";
  static inline bool inReview = true;
  static inline bool hideGuns = false;
  static inline bool canDoBlood = false;
  static inline bool multiplayerEnabled = false;
  static inline bool checkFriendListsFrequently = true;
  static inline bool ABTestingFlag = true;
  static inline bool nullRefNeedsToCrashGame = false;
  static inline int minuteToAutoSave = 2;
  static inline int minCharForFeedback = 50;

  // The server's clock.
  static inline bool needToByPassServerTimeSync = false;
  static inline int minutesToSyncServerTime = 10;
  static inline int secondsToRejectTimeSync = 10;

  // Weapon parts.
  static inline float weaponPartDropChanceBase = 0.49f;
  static inline float weaponPartDropChanceMin = 0.13f;
  static inline float weaponPartDropChanceLevelSlope = -0.03f;
  static inline float speedUpCostMultiplier = 20;
  static inline int dozBadgeDiamondCost = 500;
  static inline float dozBadgeChance = 0.01f;
  static inline float mapPartChance = 0.05f;
  static inline int levelBeforePartsDrops = 5;  // not from the table

  // What a new player owns, and what things cost.
  static inline int startingCoin = 1000;
  static inline int startingTrophyCount = 1;
  static inline int startingDiamond = 0;
  static inline int startingHeart = 5;
  static inline int coinDiamondRatio = 25;
  static inline int heartPriceBase = 250;
  static inline int heartPriceIncrement = 20;
  static inline int facebookDiamond = 100;
  static inline int finisherRewardCoins = 20;
  static inline float KORandomRewardsAdBoostedMult = 2;

  // Purchases: what the packs hold. 0 until the table has been read.
  static inline std::array<int, VNConst::IAP_TYPE_COUNT> iapRewards{};
  static inline std::array<int, 2> specialIAPRewards{}, specialIAPCoinRewards{}, specialIAPHeartRewards{};
  static inline int veryCheapPlayerLevel = 10;
  static inline bool needToVerifyIAP = true;
  static inline float swrvePercentage = 0.2f;

  // Boss and battles.
  static inline float bossBattleHP = 250;
  static inline float bossBattleHPIncrements = 8.4f;  // not from the table, nor the next
  static inline float bossMaxCapHP = 400;
  static inline float battleTime = 60;
  static inline float crownBossHealth = 300;
  static inline int crownBossDiamond = 5;
  static inline int crownBossBonusDiamond = 5;
  static inline int morningBattleHour = 9;
  static inline int eveningBattleHour = 18;
  static inline int hoursCrownBossAvailable = 2;
  float reviveTimeMin = 12;
  float reviveTimeMax = 20;
  float reviveTimeIncreaseRate = 0.25f;
  float bossBattleNerf = 0.33f;
  float bossDuplicateChance = 0.808f;
  bool canDoWeaponButton = true;

  // Fairy and bird game.
  static inline float minFairySeconds = 120;
  static inline float maxFairySeconds = 180;
  static inline float randomRange = 0.5f;
  static inline int prizeCoin1 = 200;
  static inline int prizeCoin2 = 500;
  static inline int prizeHeart1 = 3;
  static inline int prizeHeart2 = 5;
  static inline int prizeDiamond1 = 10;
  static inline int prizeDiamond2 = 40;
  static inline float birdGameCoinDiamondRatio = 30;
  static inline int birdGameDozBadgeDiamondCost = 200;
  static inline float birdGameHeartCost = 1;
  static inline float hoursPerTicket = 6;
  static inline std::array<int, 8> birdGameContinueCost{};  // 0 until the table has been read
  static inline float birdGameEarlyGameMultiplier = 0.1f;
  static inline int birdGameEarlyGameCount = 10;
  static inline std::string birdGameDropChanceInfoURL = "https://thumpwick.example/drop-chances";

  // Ads and videos.
  static inline float bossDeathAdsChance = 0.4f;
  static inline float bossDeathAdsChanceForVeryCheap = 0.6f;
  static inline float bossDeathAdsChanceIncrement = 0.08f;
  static inline float kiipChance = 0.05f;
  static inline int minAdShownGapMinutes = 2;
  static inline double minAdShownGapMinutes2 = 1.2f;
  static inline int maxNumRewardedAdRetries = 8;
  static inline int maxNumInterstitialAdRetries = 8;
  static inline int videoMaxPerCycle = 5;
  static inline int videoCycleMins = 10;
  static inline int diamondsPerVideo = 5;
  static inline int diamondsPerFairyVideo = 10;
  static inline int gvxPromoToShow = 3;
  static inline std::string startMsgTitle;
  static inline std::string startMsgDesc;
  static inline bool startMsgCanClose = true;

  void LoadServerVarsFromInfoDoc();
  static bool IsNewer(const std::string& version, const std::string& than);  // not, if one is no version
  // Asks for an update, with a panel that cannot be closed, when the client is older than the server allows.
  void CheckVersions(const std::string& clientVersionString, const std::string& serverVersionString);

  void OnCreate() override;
  void OnFirstFrame() override { LoadServerVarsFromInfoDoc(); }

 private:
  enum class Lowest {
    Any,
    Zero,      // it pays or charges, and below 0 the wrong way round
    AboveZero  // something is divided by it, or repeated after it
  };
  struct Variable {
    const char* key;
    std::variant<std::string*, bool*, int*, float*, double*> field;
    Lowest lowest = Lowest::Any;
  };
  std::vector<Variable> Variables();
  void InfoDocUpdatedHandler(std::string docName);
  void CloseForceUpdatePanel();
  template <class T>
  void TryGetValue(T& variable, const std::string& key, T defaultValue, Lowest lowest);
  static bool IsAllowed(double value, Lowest lowest);

  std::map<std::string, std::string> allServerVars;  // the texts of the current store, by key
  Ref<AlertPanelScript> forceUpdatePanel;
};
