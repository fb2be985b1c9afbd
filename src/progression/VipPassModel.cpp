#include "progression/VipPassModel.h"

REGISTER_COMPONENT(VipPassModel);
REGISTER_SAVABLE(VipPassModel);

// One delivery each day, by the date in UTC; the last one is due on the day on which the pass ends.
bool VipPassModel::CanCollectDailyDelivery() const {
  return DateTime::UtcNow().Date() > LastDeliveryCollectTime.Date() &&
         LastDeliveryCollectTime.Date() < VipExpiryTime.Date();
}

void VipPassModel::UpdateVipDates(DateTime lastDeliveryCollectTime, DateTime vipExpiryTime) {
  LastDeliveryCollectTime = lastDeliveryCollectTime;
  VipExpiryTime = vipExpiryTime;
  VipUpdatedDelegate();
}

SaveDict VipPassModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("LastDeliveryCollectTime", LastDeliveryCollectTime);
  saveDict.Set("VipExpiryTime", VipExpiryTime);
  return saveDict;
}

void VipPassModel::LoadSaveDict(const SaveDict& saveDict) {
  LastDeliveryCollectTime = saveDict.GetValueOrDefault("LastDeliveryCollectTime", LastDeliveryCollectTime);
  VipExpiryTime = saveDict.GetValueOrDefault("VipExpiryTime", VipExpiryTime);
}
