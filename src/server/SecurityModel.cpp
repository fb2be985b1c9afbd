/*
 * Asks the server for its time, works out how far the device's clock is off and saves that
 * difference. A check runs every ten seconds and on return to the game, but sends a request only
 * if there is no valid answer or the last one is too old.
 */
#include "server/SecurityModel.h"

#include "core/ServerVarsModel.h"
#include "server/ServerAPI.h"

REGISTER_COMPONENT(SecurityModel);
REGISTER_SAVABLE(SecurityModel);

namespace {
constexpr float SYNC_PERIOD = 10;
constexpr int MOST_COUNTED_SYNCS = 100;
}  // namespace

void SecurityModel::OnFirstFrame() {
  CallRepeatedly(CALL(SyncServerTime), 0, SYNC_PERIOD);
}

void SecurityModel::OnAppPaused(bool paused) {
  isTimeSynced = false;  // the device's clock may be set meanwhile
  if (!paused) SyncServerTime();
}

void SecurityModel::SyncServerTime() {
  if (ServerVarsModel::needToByPassServerTimeSync) return SetSynced();
  // The absolute value counts, so a last sync that seems to lie in the future also becomes too
  // old.
  const double age = std::abs((lastSyncedTime - DateTime::UtcNow()).TotalMinutes());
  if (isTimeSynced && age <= ServerVarsModel::minutesToSyncServerTime) return;
  ServerAPI::ServerTime({this, [this, askedAt = DateTime::PhoneNow()](ServerResponse& response) {
                           ServerTimeReceived(response, askedAt);
                         }});
}

// Asked at 12:00:00 and answered at 12:00:04 with a server time of 12:10:00, the server's clock
// now stands at 12:10:02, and clockError becomes 9 minutes 58 seconds.
void SecurityModel::ServerTimeReceived(ServerResponse& response, DateTime askedAt) {
  const DateTime serverTime = response.GetDateTime("server_time");
  const double roundTrip = (DateTime::PhoneNow() - askedAt).TotalSeconds();
  // A rejected answer leaves the former clockError in place. The absolute value also catches a
  // device clock that was set back during the request.
  if (!response.IsSuccess || serverTime == DateTime::Smallest() ||
      std::abs(roundTrip) > ServerVarsModel::secondsToRejectTimeSync) {
    isTimeSynced = false;
    return;
  }
  // The server read its clock half a round trip ago.
  DateTime::clockError = serverTime + TimeSpan::FromSeconds(roundTrip / 2) - DateTime::PhoneNow();
  lastSyncedTime = DateTime::UtcNow();
  syncCount = std::min(syncCount + 1, MOST_COUNTED_SYNCS);
  SetSynced();
}

void SecurityModel::SetSynced() {
  // Listeners are told only when the state changes to synced, not at each later sync.
  if (!std::exchange(isTimeSynced, true)) TimeSyncedDelegate();
}

SaveDict SecurityModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("timeOffset", DateTime::clockError);
  saveDict.Set("syncCount", syncCount);
  return saveDict;
}

void SecurityModel::LoadSaveDict(const SaveDict& saveDict) {
  // The saved difference applies from the start, but isTimeSynced stays false until the server has
  // answered.
  DateTime::clockError = saveDict.GetValueOrDefault("timeOffset", TimeSpan());
  syncCount = saveDict.GetValueOrDefault("syncCount", 0);
}
