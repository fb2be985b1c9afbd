// Sends the faults of this run to the game server, each once. When the server wants it, a fault also keeps
// the game from saving a broken state and ends it soon.
#pragma once
#include "platform/log/Log.h"
#include "platform/objects/Component.h"

class ExceptionHandlerScript : public Component {
 public:
  // On the scene object "ExceptionHandler"; none when the scene lacks it.
  static Ref<ExceptionHandlerScript> instance();

  // Hears every entry of the log, and passes over all that are no exceptions.
  void HandleException(const std::string& condition, const std::string& stackTrace, LogKind type);
  // Logs and sends a fault that somebody has caught.
  static void Report(const std::string& text);
  static std::string GetDeviceInfoString();

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnDestroy() override;

 private:
  void SendOnce(const std::string& report);
  void StopGame(const std::string& report);
  Routine CrashSoon();

  std::vector<std::string> messageHashes;  // of what has been sent
};
