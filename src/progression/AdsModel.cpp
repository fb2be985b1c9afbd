#include "progression/AdsModel.h"

#include "core/GameModel.h"
#include "platform/device/AdService.h"
#include "platform/device/Device.h"
#include "platform/files/Settings.h"
#include "progression/VipPassModel.h"

REGISTER_COMPONENT(AdsModel);

namespace {
constexpr const char* GVX_BUNDLE_IDENTIFIER = "com.vantrelcorp.gorvaths2";

std::string StorePage(const std::string& bundle) {
  return (GameModel::isAmazonAppStore ? "amzn://apps/android?p=" : "market://details?id=") + bundle;
}

std::string RewardedAdUnit() {
  return Configuration::Text("rewardedAdUnit");
}
}  // namespace

void AdsModel::OnCreate() {
  Singleton::OnCreate();
  AdService& ads = AdService::Get();
  ads.Initialised.Subscribe(this, &AdsModel::LoadRewardedAd);
  ads.Loaded.Subscribe(this, [this](const std::string& unit) {
    if (unit == RewardedAdUnit()) VideoLoadedDelegate();
  });
  ads.RewardReceived.Subscribe(
      this, [this](const std::string&, const std::string&) { VideoWatchedDelegate(adCurrentlyWatching); });
  const auto isOver = [this](const std::string& unit, Event<VideoTrigger>& told) {
    if (unit != RewardedAdUnit()) return;
    LoadRewardedAd();
    told(std::exchange(adCurrentlyWatching, VideoTrigger::None));
  };
  ads.Hidden.Subscribe(this,
                       [this, isOver](const std::string& unit) { isOver(unit, VideoDismissedDelegate); });
  ads.DisplayFailed.Subscribe(
      this, [this, isOver](const std::string& unit, int) { isOver(unit, VideoFailedToDisplayDelegate); });
}

void AdsModel::OnFirstFrame() {
  AdService::Get().Initialise(Configuration::Text("adsKey"));
}

bool AdsModel::CanShowRewardedVideo() const {
  return AdService::Get().IsReady(RewardedAdUnit());
}

void AdsModel::LoadRewardedAd() {
  if (!VipPassModel::instance()->VipPassActive()) AdService::Get().Load(RewardedAdUnit());
}

void AdsModel::ShowRewardedVideo(VideoTrigger trigger) {
  if (!CanShowRewardedVideo()) {
    LoadRewardedAd();
    return;
  }
  adCurrentlyWatching = trigger;
  AdService::Get().Show(RewardedAdUnit(), "QVZ_RV_" + ToName(trigger));
}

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
