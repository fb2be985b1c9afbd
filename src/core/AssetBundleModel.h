// The list of downloadable asset packs, from the table "AssetBundleInfo".
#pragma once
#include "core/Singleton.h"

struct AssetBundleInfo {
  std::string bundleID;
  std::string bundleURL;  // below the pack root, without the ending for the platform
  int bundleVersion = 0;
};

class AssetBundleModel : public Singleton<AssetBundleModel> {
 public:
  const AssetBundleInfo* GetAssetBundleInfo(const std::string& bundleID) const;  // none when it is not listed
  void OnCreate() override;

 private:
  void InitializeModel();

  std::map<std::string, AssetBundleInfo> allBundleInfos;
};
