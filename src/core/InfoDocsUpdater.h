// Asks the game server once a start which data tables are newer than the device's, and stores those.
#pragma once
#include <string>

class ServerResponse;

class InfoDocsUpdater {
 public:
  static void Run();

 private:
  static void CompareVersions(const ServerResponse& response);
  static void DownloadInfoFoc(const std::string& infoDocName, const std::string& downloadUrl,
                              const std::string& hash);
  static void Store(const std::string& infoDocName, const std::string& text);
};
