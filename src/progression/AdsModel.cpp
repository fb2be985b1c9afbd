#include "progression/AdsModel.h"

#include "core/GameModel.h"
#include "platform/device/Device.h"
#include "platform/log/Log.h"

namespace {
constexpr const char* GVX_BUNDLE_IDENTIFIER = "com.vantrelcorp.gorvaths2";

std::string StorePage(const std::string& bundle) {
  return (GameModel::isAmazonAppStore ? "amzn://apps/android?p=" : "market://details?id=") + bundle;
}
}  // namespace

void AdsModel::ShowAppPage() {
  Device::OpenAddress(StorePage(GameModel::bundleIdentifier));
}

void AdsModel::ShowRateGamePage() {
  const std::string page = StorePage(GameModel::bundleIdentifier);
  if (GameModel::isTestMode) Log::Debug("Opening Rate game page:{}", page);
  Device::OpenAddress(page);
}

void AdsModel::ShowGVXPage() {
  const std::string page = StorePage(GVX_BUNDLE_IDENTIFIER);
  if (GameModel::isTestMode) Log::Debug("Opening GVX game page:{}", page);
  Device::OpenAddress(page);
}
