// The VIP pass: no advertisements until it ends, and a delivery of diamonds and gold each day. Its times come
// from the game server, which also decides what is paid.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "platform/time/DateTime.h"

class ServerResponse;

class VipPassModel : public Singleton<VipPassModel>, public ISavable {
 public:
  DateTime LastDeliveryCollectTime, VipExpiryTime;
  Event<> VipUpdatedDelegate;  // the times have changed
  int awaitedPayments = 0;     // requests under way whose answers may pay

  bool VipPassActive() const { return DateTime::UtcNow() <= VipExpiryTime; }
  TimeSpan TimeRemaining() const { return VipExpiryTime - DateTime::UtcNow(); }
  bool CanCollectDailyDelivery() const;
  void CollectDailyDelivery(std::function<void()> onCompleteAction);
  void ParseVipServerResponse(ServerResponse& response);  // pays what the server grants
  void Sync(const Json& data);                            // only the times
  void UpdateVipDates(DateTime lastDeliveryCollectTime, DateTime vipExpiryTime);

  // What the pass promises, to show it.
  float GetDailyDiamondAmount() const { return GetVipVar("dailyDiamondAmount"); }
  float GetDailyGoldAmount() const { return GetVipVar("dailyGoldAmount"); }
  float GetInstantRewardMult() const { return GetVipVar("instantRewardMult"); }
  float GetDurationDays() const { return GetVipVar("durationDays"); }
  float GetInstantDiamondAmount() const { return GetDailyDiamondAmount() * GetInstantRewardMult(); }
  float GetInstantGoldAmount() const { return GetDailyGoldAmount() * GetInstantRewardMult(); }
  float GetTotalDiamondRewards() const {
    return GetDailyDiamondAmount() * (GetDurationDays() + GetInstantRewardMult());
  }
  float GetTotalGoldRewards() const {
    return GetDailyGoldAmount() * (GetDurationDays() + GetInstantRewardMult());
  }

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;

 private:
  void LoadVipPassInfo();
  float GetVipVar(const std::string& vipVar) const;
  void DeliveryRefused(const std::string& errorCode);
  void OfferVipPass();
  Routine OfferVipPassSoon();

  std::map<std::string, float> allVipPassInfo;
  bool hasShownVipPopUp = false;  // once a run
};
