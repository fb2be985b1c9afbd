// Corrects the game's clock by that of the game server, so that setting the device's clock wins nothing.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "platform/time/DateTime.h"
#include "server/ServerResponse.h"

class SecurityModel : public Singleton<SecurityModel>, public ISavable {
 public:
  // The server has answered since the player came back to the game, or there is none to ask. Only then may
  // be judged what a wrong clock would spoil.
  bool isTimeSynced = false;
  Event<> TimeSyncedDelegate;

  void SyncServerTime();  // asks only when there is no answer yet, or an old one

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnFirstFrame() override;
  void OnAppPaused(bool paused) override;

 private:
  void ServerTimeReceived(ServerResponse& response, DateTime askedAt);
  void SetSynced();

  int syncCount = 0;
  DateTime lastSyncedTime;
};
