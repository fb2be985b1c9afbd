#include "server/SecurityModel.h"

#include "core/ServerVarsModel.h"
#include "server/ServerAPI.h"

REGISTER_COMPONENT(SecurityModel);
REGISTER_SAVABLE(SecurityModel);

namespace {
constexpr float SYNC_PERIOD = 10;
constexpr float RETRY_DELAY = 1;
constexpr double SECONDS_BETWEEN_RETRIES = 60;
constexpr int MOST_COUNTED_SYNCS = 100;
}  // namespace

void SecurityModel::OnFirstFrame() {
  CallRepeatedly(CALL(SyncServerTime), 0, SYNC_PERIOD);
}

void SecurityModel::OnAppPaused(bool paused) {
  if (paused) return;
  needToForceSyncServerTime = true;
  SyncServerTime();
}

void SecurityModel::SyncServerTime() {
  if (ServerVarsModel::needToByPassServerTimeSync) {
    isTimeSynced = true;
    return;
  }
  const double age = std::abs((lastSyncedTime - GetCurrentTimeUTC()).TotalMinutes());
  if (!needToForceSyncServerTime && age <= ServerVarsModel::minutesToSyncServerTime) return;
  needToForceSyncServerTime = false;
  syncStartTime = DateTime::UtcNow();
  ServerAPI::ServerTime({this, &SecurityModel::ServerTimeReceived});
}

void SecurityModel::ServerTimeReceived(ServerResponse& response) {
  const DateTime serverTime = response.GetDateTime("server_time");
  if (!response.IsSuccess || serverTime == DateTime::Smallest()) {
    isTimeSynced = false;
    return;
  }
  const TimeSpan roundTrip = DateTime::UtcNow() - syncStartTime;
  if (std::abs(roundTrip.TotalSeconds()) > ServerVarsModel::secondsToRejectTimeSync) {
    isTimeSynced = false;
    RetrySyncTime();
    return;
  }
  syncCount_ = std::min(syncCount_ + 1, MOST_COUNTED_SYNCS);
  isTimeSynced = true;
  // The server read its clock half a round trip ago.
  timeOffset = serverTime + TimeSpan::FromSeconds(roundTrip.TotalSeconds() / 2) - DateTime::UtcNow();
  lastSyncedTime = GetCurrentTimeUTC();
}

void SecurityModel::RetrySyncTime() {
  if ((GetCurrentTimeUTC() - lastResyncTime).TotalSeconds() <= SECONDS_BETWEEN_RETRIES) return;
  lastResyncTime = GetCurrentTimeUTC();
  CallLater(CALL(SyncServerTime), RETRY_DELAY);
}

SaveDict SecurityModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("timeOffset", timeOffset);
  saveDict.Set("syncCount", syncCount_);
  return saveDict;
}

void SecurityModel::LoadSaveDict(const SaveDict& saveDict) {
  timeOffset = saveDict.GetValueOrDefault("timeOffset", TimeSpan());
  syncCount_ = saveDict.GetValueOrDefault("syncCount", 0);
}
