// The game server's clock. Every countdown and daily reset goes by it, so that setting the device's clock
// wins nothing.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/time/DateTime.h"
#include "server/ServerResponse.h"

class SecurityModel : public Singleton<SecurityModel>, public ISavable {
 public:
  bool isTimeSynced = false;  // the last attempt of this run was accepted

  DateTime GetCurrentTimeUTC() const { return DateTime::UtcNow() + timeOffset; }
  DateTime GetCurrentTime() const { return DateTime::LocalNow() + timeOffset; }
  bool IsSyncedToServer() const { return isTimeSynced; }
  int syncCount() const { return syncCount_; }
  void SyncServerTime();  // asks only when the last answer is old, or after the app was away

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnFirstFrame() override;
  void OnAppPaused(bool paused) override;

 private:
  void ServerTimeReceived(ServerResponse& response);
  void RetrySyncTime();

  TimeSpan timeOffset;  // server time less device time
  int syncCount_ = 0;
  DateTime lastSyncedTime, lastResyncTime, syncStartTime;
  bool needToForceSyncServerTime = false;
};
