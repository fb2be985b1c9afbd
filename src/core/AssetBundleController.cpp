/*
 * Turns a bundle ID into an opened asset pack and hands it to a callback. The model supplies
 * address and version, which together identify a pack in the local store; a stored pack is opened
 * directly, and anything else is downloaded, stored and then opened from there. The work runs in a
 * routine, so callers get their result through the callback and not on return. After a failed
 * download a ping decides which alert the player sees.
 */
#include "core/AssetBundleController.h"

#include "core/AssetBundleModel.h"
#include "core/GameController.h"
#include "platform/Platform.h"
#include "platform/files/Settings.h"
#include "ui/framework/LoadingPanelScript.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(AssetBundleController);

namespace {
constexpr float SECONDS_BETWEEN_LOOKS = 0.1f;

std::string AddressOf(const AssetBundleInfo& info) {
  // The pieces are joined as they are, so any slash between root and path must already be in one
  // of them.
  return Configuration::Text("packRoot") + info.bundleURL + ".android";
}

const AssetBundleInfo* InfoOf(const std::string& bundleID) {
  return AssetBundleModel::instance()->GetAssetBundleInfo(bundleID);
}

std::string FaultOf(const HttpTransfer& transfer) {
  // The order tells the causes apart. No response leaves the transfer's own fault; a success that
  // still brought us here means the pack could not be stored or opened; anything else reads like
  // "404 Not Found".
  const HttpResponse* response = transfer.Response();
  if (!response) return transfer.Fault();
  return response->IsSuccess() ? "The download is damaged"
                               : std::to_string(response->status) + " " + response->statusText;
}
}  // namespace

bool AssetBundleController::IsBundled(const std::string& bundleID) {
  return InfoOf(bundleID) != nullptr;
}

bool AssetBundleController::isCached(const std::string& bundleID) {
  const AssetBundleInfo* info = InfoOf(bundleID);
  // Only the listed version counts, so raising it in the table makes an older stored pack count as
  // missing.
  return info && AssetPacks::IsStored(AddressOf(*info), info->bundleVersion);
}

void AssetBundleController::DownloadAssetBundle(const std::string& bundleID,
                                                Callback<std::shared_ptr<AssetPack>> callback) {
  StartRoutine("DownloadOrLoadBundleFromCache", DownloadOrLoadBundleFromCache(bundleID, callback));
}

void AssetBundleController::LoadAssetFromBundle(const std::string& bundleID, const std::string& prefabName,
                                                Callback<Ref<SceneObject>> callback) {
  DownloadAssetBundle(bundleID, {this, [=](std::shared_ptr<AssetPack> pack) {
                                   // A missing pack is passed on as a null object, so the caller
                                   // hears back in that case too.
                                   callback(pack ? pack->Load(prefabName) : nullptr);
                                 }});
}

// The parameters are taken by value because the routine outlives the call that started it.
Routine AssetBundleController::DownloadOrLoadBundleFromCache(std::string bundleID,
                                                             Callback<std::shared_ptr<AssetPack>> callback) {
  const AssetBundleInfo* listed = InfoOf(bundleID);
  if (!listed) {
    Log::Error("{} does not exist in infoDoc", bundleID);
    callback(nullptr);
    co_return;
  }
  const std::string address = AddressOf(*listed);
  const int version = listed->bundleVersion;
  if (AssetPacks::IsStored(address, version)) {
    // A stored pack that does not open falls through to a fresh download.
    if (const auto stored = AssetPacks::Open(address, version)) {
      callback(stored);
      co_return;
    }
  }

  // The panel may be missing, so each use of it is guarded and the download runs without it.
  const Ref<LoadingPanelScript> panel = CreateLoadingPanel();
  const auto transfer = Http::Send({.address = address, .mostSeconds = 600});
  while (!transfer->IsDone()) {
    if (panel) panel->SetProgress(transfer->Progress());
    // A cancel is the player's own wish, so it calls back with nothing and shows no alert.
    if (panel && panel->cancelPressed) {
      transfer->Abandon();
      World::Destroy(panel->object);
      callback(nullptr);
      co_return;
    }
    co_await Seconds(SECONDS_BETWEEN_LOOKS);
  }

  std::shared_ptr<AssetPack> pack;
  const HttpResponse* response = transfer->Response();
  // The body is stored first and then opened from the store, the same way a cached pack is.
  if (response && response->IsSuccess() && AssetPacks::Store(address, version, response->body)) {
    pack = AssetPacks::Open(address, version);
  }
  if (!pack) {
    // The fault text is captured by value, since it is shown only after the ping is done. The
    // loading panel stays up until then.
    co_await WaitForInternet(
        {this, [fault = FaultOf(*transfer)](bool isOnline) { ShowFailure(isOnline, fault); }});
  }
  if (panel) World::Destroy(panel->object);
  // The callback comes last, when the loading panel is gone; after a failure it gets null.
  callback(pack);
}

Ref<LoadingPanelScript> AssetBundleController::CreateLoadingPanel() {
  const Vec3 place = GameController::instance()->hudCamera->object->Position() + Vec3(0, 0, 10);
  const Ref<SceneObject> panel = World::Copy(loadingPanelPrefab, place, Roll(0));
  return panel ? panel->Get<LoadingPanelScript>() : nullptr;
}

void AssetBundleController::ShowFailure(bool isOnline, const std::string& fault) {
  if (isOnline) {
    PanelModel::instance()->CreateAlertPanel(fault, "Error", AlertPanelSize::Normal);
  } else {
    PanelModel::instance()->CreateAlertPanel("Please check your internet connection", "Connection Error",
                                             AlertPanelSize::Normal);
  }
}

void AssetBundleController::CheckInternet(Callback<bool> callback) {
  StartRoutine("CheckInternet", WaitForInternet(callback));
}

Routine AssetBundleController::WaitForInternet(Callback<bool> callback) {
  const auto ping = Http::Ping(Configuration::Text("pingAddress"));
  co_await Until([ping] { return ping->IsDone(); });
  // Any response means online, whatever its status.
  callback(ping->Response() != nullptr);
}
