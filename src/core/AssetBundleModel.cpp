/*
 * Reads the pack table once at creation into a map by bundle ID, which later lookups only read.
 * Without the table the map stays empty and no pack is found.
 */
#include "core/AssetBundleModel.h"

#include "core/InfoDocs.h"

REGISTER_COMPONENT(AssetBundleModel);

void AssetBundleModel::OnCreate() {
  Singleton::OnCreate();
  InitializeModel();
}

void AssetBundleModel::InitializeModel() {
  const auto table = InfoDocs::GetInfoDoc("AssetBundleInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    AssetBundleInfo info;
    // A row enters the map only when all three cells can be read. For a repeated ID the first row
    // stays.
    if (!row.TryGetCell("BundleID", info.bundleID, true)) {
      Log::Error("Parsing failed at {}", info.bundleID);
    } else if (row.Read("BundleURL", info.bundleURL, "bundleURL") &&
               row.Read("BundleVersion", info.bundleVersion, "bundleVersion") &&
               !allBundleInfos.emplace(info.bundleID, info).second) {
      Log::Error("AssetBundleInfo has a second row for {}", info.bundleID);
    }
  }
}

const AssetBundleInfo* AssetBundleModel::GetAssetBundleInfo(const std::string& bundleID) const {
  const auto found = allBundleInfos.find(bundleID);
  // The pointer leads into the map itself, whose entries do not move when others are added.
  return found == allBundleInfos.end() ? nullptr : &found->second;
}
