// Fetches stages and maps that are not built in: from the store of downloaded packs, or from the network
// behind a loading panel that the player can cancel.
#pragma once
#include "core/Singleton.h"
#include "platform/files/AssetPacks.h"

struct AssetBundleInfo;
class LoadingPanelScript;

class AssetBundleController : public Singleton<AssetBundleController> {
 public:
  Ref<SceneObject> loadingPanelPrefab;
  TEMPLATE_FIELDS(Singleton<AssetBundleController>, loadingPanelPrefab)

  static bool IsBundled(const std::string& bundleID);
  static bool isCached(const std::string& bundleID);
  static void ClearCache() { AssetPacks::Clear(); }

  // All of these call back with nothing after a failure, which the player has been told, or a cancel.
  void DownloadAssetBundle(const std::string& bundleID, Callback<std::shared_ptr<AssetPack>> callback);
  void LoadAssetFromBundle(const std::string& bundleID, const std::string& prefabName,
                           Callback<Ref<SceneObject>> callback);
  void CheckInternet(Callback<bool> callback);

 private:
  Routine DownloadOrLoadBundleFromCache(std::string bundleID, Callback<std::shared_ptr<AssetPack>> callback);
  Routine WaitForInternet(Callback<bool> callback);
  Ref<LoadingPanelScript> CreateLoadingPanel();
  static void ShowFailure(bool isOnline, const std::string& fault);
};
