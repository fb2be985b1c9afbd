/*
 * Replaces data tables that differ from the server's. Run asks for the current hashes,
 * CompareVersions sets them against the text in use, and each table that differs is downloaded,
 * checked and stored in the cache that InfoDocs reads first. A failure at any step leaves the
 * table as it was.
 */
#include "core/InfoDocsUpdater.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/InfoDocs.h"
#include "core/VNConst.h"
#include "core/VNEncryption.h"
#include "platform/files/Files.h"
#include "server/ServerAPI.h"
#include "ui/framework/NotificationModel.h"

void InfoDocsUpdater::Run() {
  ServerAPI::InfoFilesVersion(
      RequestFinishedDelegate::Always([](const ServerResponse& response) { CompareVersions(response); }));
}

void InfoDocsUpdater::CompareVersions(const ServerResponse& response) {
  if (!response.IsSuccess) return;
  std::string changed;
  for (const std::string& name : VNConst::SERVER_INFO_FILES) {
    const auto entry = response.GetServerResponse(name);
    if (!entry) {
      Log::Debug("No infodoc hash found in the server response for {}", name);
      continue;
    }
    const std::string hash = entry->GetString("hash");
    // Hashes the plain text, cached or built in, not the scrambled file. A table deleted as
    // damaged is thus judged by its built-in text and can be fetched again.
    if (hash == VNEncryption::Md5Sum(InfoDocs::LoadAsText(name))) continue;
    if (GameModel::isTestMode) Log::Debug("New version of {} found in server.", name);
    // Lists what differs, whether or not its download then succeeds.
    changed += name + ",";
    DownloadInfoFoc(name, entry->GetString("url"), hash);
  }
  if (GameModel::isTestMode && !changed.empty())
    NotificationModel::instance()->CreateNotification(changed + " changed");
}

void InfoDocsUpdater::DownloadInfoFoc(const std::string& infoDocName, const std::string& downloadUrl,
                                      const std::string& hash) {
  if (!downloadUrl.starts_with("http")) return;
  Http::Send(
      {.address = downloadUrl},
      Callback<const HttpResponse*>::Always([infoDocName, hash](const HttpResponse* response) {
        if (!response || !response->IsSuccess()) return;
        // Both must hold before anything is written: the body matches the announced hash, and it
        // parses as a table.
        if (VNEncryption::Md5Sum(response->body) != hash || !InfoDocs::ParseJSONInfoDoc(response->body)) {
          Log::Error("The server's {} is damaged and not used", infoDocName);
          return;
        }
        if (GameModel::isTestMode) Log::Debug("{} info file downloaded", infoDocName);
        Store(infoDocName, response->body);
      }));
}

void InfoDocsUpdater::Store(const std::string& infoDocName, const std::string& text) {
  Files::Write(InfoDocs::CachePath(infoDocName), VNEncryption::SimpleEncrypt(text));
  // Raised after the write, so a subscriber that reads the table again gets the new text.
  if (const Ref<GameController> game = GameController::instance()) game->InfoDocUpdatedDelegate(infoDocName);
}
