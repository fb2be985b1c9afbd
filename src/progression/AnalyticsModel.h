// Tells the makers what players do, earn and spend. Nothing of it is saved, and nothing waits for an answer.
#pragma once
#include <string>

#include "core/Singleton.h"
#include "platform/device/PurchaseService.h"
#include "platform/objects/Event.h"
#include "progression/ProgressionEnums.h"

enum class WeaponID;
enum class WeaponPartID;

// The few events by which advertisers learn which players stay and pay.
ENUM(AnalyticsEvent,
     LvX,     // reached level 5
     LvXX,    // saw a rewarded video
     LvXXX,   // saw an advertisement between two fights
     LvXY,    // met a boss from the map
     LvXYZ,   // saw the fifth rewarded video
     PayUser  // paid for the first time
)

// What became of the offer to watch a video for a knock-out reward.
ENUM(KORewardEventType, Shown, Accepted, RewardReceived, NoInternet, Timeout, FailedToDisplay, Dismissed)

struct KORandomRewardsInfo;

// A purchase that the game server has found good.
struct ValidPurchase {
  IAPItem item;
  StoreProduct product;
  std::string storeReceipt;        // all that the store delivered
  std::string receipt, signature;  // of which this proves the payment
  PurchaseType purpose;
  std::string itemName;  // what the player was after
};

class AnalyticsModel : public Singleton<AnalyticsModel> {
 public:
  Event<const ValidPurchase&> IapEventDelegate;

  static void LogEvent(const std::string& name);  // "Fairy.Clicked"
  void LogIAP(const ValidPurchase& purchase);
  static void LogPurchaseItem(const std::string& itemName, ResourceType currency, int cost, int quantity);
  static void LogTutorialStart() { LogEvent("Tutorial.Start"); }
  static void LogTutorialFinished(const std::string& tutorialID) {
    LogEvent("Tutorial.Finished." + tutorialID);
  }
  static void NewObjectiveCompletedEvent(int completedObjectiveCount) {
    LogEvent("Objective.Completed." + std::to_string(completedObjectiveCount));
  }
  static void LogFairyShown() { LogEvent("Fairy.Shown"); }
  static void LogFairyClicked() { LogEvent("Fairy.Clicked"); }
  static void LogFairyVideoShown() { LogEvent("FairyVideo.Shown"); }
  static void LogFairyVideoAccepted() { LogEvent("FairyVideo.Accepted"); }
  static void LogBirdGameVideoCompleted() { LogEvent("BirdGameVideo.Completed"); }
  static void LogFreeDiamondsVideoCompleted() { LogEvent("FreeDiamondVideo.Completed"); }
  static void LogFirstMapBossSpawned() { LogUniqueAttributionEvent(AnalyticsEvent::LvXY); }

  static void LogKORewardVideoEvent(KORewardEventType event, WeaponID weapon);
  static void LogKORewardVideoEvent(KORewardEventType event, const KORandomRewardsInfo& gift);

  static void LogAttributionEvent(AnalyticsEvent event);
  static void LogUniqueAttributionEvent(AnalyticsEvent event);  // once on this device

  void OnFirstFrame() override;

 private:
  void LogIapEvent(const ValidPurchase& purchase);
  void GotNewWeapon(WeaponID weapon);
  void WeaponPartCountChanged(WeaponPartID part, int count, int offset);
  void XPUpdated(int level, int xp, int levelUpXP, bool hasLevelUp);
  void BossTrophyUpdated(int total, int increment);
};
