// The VIP pass: when it ends, and whether today's delivery is still to be collected.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "platform/time/DateTime.h"

class VipPassModel : public Singleton<VipPassModel>, public ISavable {
 public:
  DateTime LastDeliveryCollectTime, VipExpiryTime;
  Event<> VipUpdatedDelegate;

  bool VipPassActive() const { return DateTime::UtcNow() <= VipExpiryTime; }
  bool CanCollectDailyDelivery() const;
  void UpdateVipDates(DateTime lastDeliveryCollectTime, DateTime vipExpiryTime);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
};
