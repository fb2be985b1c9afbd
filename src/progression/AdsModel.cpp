/*
 * Keeps a rewarded video and an interstitial loaded, shows them and passes the results on to the
 * game. Loading starts when the service reports that it is initialised, and again after an ad was
 * hidden or could not be displayed; failed loads are repeated after growing delays. For a rewarded
 * video the trigger is remembered from the show until the ad is gone, so that the delegates can
 * say who asked for it. Interstitials are decided at a knock-out, by a permission flag, the time
 * since the last one and a chance that grows with each miss.
 */
#include "progression/AdsModel.h"

#include "boss_behaviour/FinisherController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "platform/device/AdService.h"
#include "platform/device/Device.h"
#include "platform/files/Settings.h"
#include "progression/AnalyticsModel.h"
#include "progression/IAPModel.h"
#include "progression/VipPassModel.h"
#include "server/AccountModel.h"
#include "stages/framework/BossBattleController.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(AdsModel);
REGISTER_SAVABLE(AdsModel);

namespace {
constexpr int VIDEOS_OF_A_FAN = 5;
constexpr const char* GVX_BUNDLE_IDENTIFIER = "com.vantrelcorp.gorvaths2";

std::string RewardedUnit() {
  return Configuration::Text("rewardedAdUnit");
}
std::string InterstitialUnit() {
  return Configuration::Text("interstitialAdUnit");
}
}  // namespace

void AdsModel::OnCreate() {
  Singleton::OnCreate();
  // Subscribed here, while the service is started in OnFirstFrame, so that its first events
  // already find their listeners.
  AdService& ads = AdService::Get();
  ads.Initialised.Subscribe(this, &AdsModel::Initialised);
  ads.Loaded.Subscribe(this, &AdsModel::AdLoaded);
  ads.LoadFailed.Subscribe(this, &AdsModel::AdFailedToLoad);
  ads.Displayed.Subscribe(this, [](const std::string& unit) {
    Log::Debug("[AdsModel] OnRewardedAdDisplayedEvent adUnitId: {}", unit);
  });
  ads.DisplayFailed.Subscribe(this, &AdsModel::AdFailedToDisplay);
  ads.Clicked.Subscribe(this, [](const std::string& unit) {
    Log::Debug("[AdsModel] OnRewardedAdClickedEvent adUnitId: {}", unit);
  });
  ads.RewardReceived.Subscribe(this, &AdsModel::RewardReceived);
  ads.Hidden.Subscribe(this, &AdsModel::AdHidden);
  // Covers an id that arrives later; OnFirstFrame passes on one that is already known.
  AccountModel::instance()->PlayerIdSetDelegate.Subscribe(this, [](std::string id) {
    if (!id.empty()) AdService::Get().SetUserId(id);
  });
}

void AdsModel::OnFirstFrame() {
  bossDeathAdChance = ServerVarsModel::bossDeathAdsChance;
  GameController::instance()->BossKilledDelegate.Subscribe(this, &AdsModel::BossKilled);
  GameModel::instance()->VolumeChangedDelegate.Subscribe(this, &AdsModel::ApplyMute);
  const std::string& playerID = AccountModel::instance()->playerID();
  if (!playerID.empty()) AdService::Get().SetUserId(playerID);
  AdService::Get().Initialise(Configuration::Text("adsKey"));
}

void AdsModel::Initialised() {
  AdService::Get().SetConsent(true);  // given before the game began
  ApplyMute();
  LoadRewardedAd();
  LoadInterstitial();
}

void AdsModel::ApplyMute() {
  const Ref<GameModel> options = GameModel::instance();
  // Ads are muted only when both levels are Mute; if either the main or the boss sound can be
  // heard, so can the ads.
  AdService::Get().SetMuted(options->mainSoundLevel == SoundLevel::Mute &&
                            options->bossSoundLevel == SoundLevel::Mute);
}

// Loading.

void AdsModel::LoadRewardedAd() {
  // Holders of the pass load nothing. The retries come through here too, so a pass gained in the
  // meantime ends them.
  if (VipPassModel::instance()->VipPassActive()) return;
  Log::Debug("[AdsModel] Loading RewardedAd...");
  AdService::Get().Load(RewardedUnit());
}

void AdsModel::LoadInterstitial() {
  if (VipPassModel::instance()->VipPassActive()) return;
  Log::Debug("[AdsModel] Loading Interstitial...");
  AdService::Get().Load(InterstitialUnit());
}

void AdsModel::AdLoaded(const std::string& unit) {
  if (unit == InterstitialUnit()) {
    retryAttemptInterstitial = 0;
    return;
  }
  Log::Debug("[AdsModel] OnRewardedAdLoadedEvent adUnitId: {}", unit);
  // The next failure starts again with the shortest delay.
  retryAttemptRewardedAd = 0;
  VideoLoadedDelegate();
}

void AdsModel::AdFailedToLoad(const std::string& unit, int errorCode) {
  if (unit == InterstitialUnit()) {
    LoadAgainLater(CALL(LoadInterstitial), retryAttemptInterstitial,
                   ServerVarsModel::maxNumInterstitialAdRetries, "interstitial");
    return;
  }
  Log::Debug("[AdsModel] OnRewardedAdFailedEvent adUnitId: {}, errorCode: {}", unit, errorCode);
  LoadAgainLater(CALL(LoadRewardedAd), retryAttemptRewardedAd, ServerVarsModel::maxNumRewardedAdRetries,
                 "rewarded ad");
}

// After 2 seconds, then 4, 8 and so on.
void AdsModel::LoadAgainLater(NamedCall load, int& retryAttempt, int limit, const char* what) {
  // The counter belongs to the caller, one per kind of ad, and goes back to 0 only in AdLoaded.
  // Once past the limit, a further failed load is not repeated until some load has succeeded.
  if (retryAttempt > limit) {
    Log::Debug("We've retried loading failed {} {} times now, stop retrying.", what, limit);
    return;
  }
  // Raised before the delay is worked out, so the first retry waits 2 to the power of 1, which is
  // 2 seconds.
  ++retryAttempt;
  CallLater(std::move(load), std::exp2(static_cast<float>(retryAttempt)));
}

// Rewarded videos.

bool AdsModel::CanShowRewardedVideo() const {
  return AdService::Get().IsReady(RewardedUnit());
}

void AdsModel::ShowRewardedVideo(VideoTrigger trigger) {
  // Nothing is reported to the caller in this case: no delegate fires for the trigger, and the
  // video does not start by itself once it is loaded. VideoLoadedDelegate tells when asking again
  // makes sense.
  if (!CanShowRewardedVideo()) {
    LoadRewardedAd();
    return;
  }
  // Set before Show, so that an event raised during that call already carries the right trigger.
  adCurrentlyWatching = trigger;
  AdService::Get().Show(RewardedUnit(), "QVZ_RV_" + ToName(trigger));
  // Counted when the video is started, without waiting for the reward.
  ++NumRewardedVideosWatched;
  AnalyticsModel::LogAttributionEvent(AnalyticsEvent::LvXX);
  if (NumRewardedVideosWatched == VIDEOS_OF_A_FAN)
    AnalyticsModel::LogUniqueAttributionEvent(AnalyticsEvent::LvXYZ);
}

void AdsModel::RewardReceived(const std::string& unit, const std::string& reward) {
  if (unit != RewardedUnit()) return;
  Log::Debug("[AdsModel] OnRewardedAdReceivedRewardEvent adUnitId: {}, reward: {}", unit, reward);
  // The trigger is not cleared yet, because AdHidden still has to report it.
  VideoWatchedDelegate(adCurrentlyWatching);
}

void AdsModel::AdHidden(const std::string& unit) {
  if (unit == InterstitialUnit()) {
    LoadInterstitial();
    return;
  }
  Log::Debug("[AdsModel] OnRewardedAdDismissedEvent adUnitId: {}", unit);
  LoadRewardedAd();
  // The listeners are told before the trigger is cleared, otherwise they would receive None.
  VideoDismissedDelegate(adCurrentlyWatching);
  adCurrentlyWatching = VideoTrigger::None;
}

void AdsModel::AdFailedToDisplay(const std::string& unit, int errorCode) {
  if (unit == InterstitialUnit()) {
    LoadInterstitial();
    return;
  }
  Log::Debug("[AdsModel] OnRewardedAdFailedToDisplayEvent adUnitId: {}, errorCode: {}", unit, errorCode);
  LoadRewardedAd();
  VideoFailedToDisplayDelegate(adCurrentlyWatching);
  adCurrentlyWatching = VideoTrigger::None;
}

// Videos between two fights.

void AdsModel::ShowInterstitial() {
  // The permission is kept when nothing is ready, so a later knock-out may try again.
  if (!AdService::Get().IsReady(InterstitialUnit())) {
    LoadInterstitial();
    return;
  }
  // One permission is good for one video; nothing in this class grants it anew.
  CanShowInterstitial = false;
  AdService::Get().Show(InterstitialUnit(), "");
  AnalyticsModel::LogAttributionEvent(AnalyticsEvent::LvXXX);
}

void AdsModel::BossKilled(BossID) {
  if (!CanShowInterstitial) return;
  if (VipPassModel::instance()->VipPassActive()) {
    Log::Debug("[AdsModel] Skipping interstitial because the player has the VIP Pass");
    return;
  }
  if (BossBattleController::IsDoingBattleSequence() ||
      FinisherController::instance()->isDoingFinisherSequence())
    return;
  const DateTime now = DateTime::UtcNow();
  // One draw serves both kinds of player below; a video comes when it lies under the chance that
  // applies.
  const float drawn = Random::Range(0.0f, 1.0f);
  // These players have a fixed chance of their own, with no minimum gap and no growth.
  if (IAPModel::instance()->IsPlayerVERYCheap()) {
    if (drawn >= ServerVarsModel::bossDeathAdsChanceForVeryCheap) return;
    lastAdsShownTime = now;
    ShowInterstitial();
    return;
  }
  // A knock-out inside the gap ends here, before the chance is touched, so quick fights do not add
  // up to a certain video.
  if (now - lastAdsShownTime < TimeSpan::FromMinutes(ServerVarsModel::minAdShownGapMinutes2)) return;
  // Each miss makes the next video likelier: from 0.2 with an increment of 0.1, draws of 0.5 and
  // 0.4 both miss and leave the chance at 0.4, so a draw of 0.35 then shows a video and puts the
  // chance back to 0.2.
  if (drawn >= bossDeathAdChance) {
    bossDeathAdChance += ServerVarsModel::bossDeathAdsChanceIncrement;
    return;
  }
  lastAdsShownTime = now;
  ShowInterstitial();
  bossDeathAdChance = ServerVarsModel::bossDeathAdsChance;
}

// The store's pages.

void AdsModel::ShowAppPage() {
  Device::OpenAddress(GameModel::StorePage());
}

void AdsModel::ShowRateGamePage() {
  const std::string page = GameModel::StorePage();
  if (GameModel::isTestMode) Log::Debug("Opening Rate game page:{}", page);
  Device::OpenAddress(page);
}

void AdsModel::ShowGorvaths2Panel() {
  const Ref<PlayerModel> player = PlayerModel::instance();
  // Counts the times it was offered: with a limit of 3 the panel opens at counts 0, 1 and 2.
  const bool isOver = player->gvxCount >= ServerVarsModel::gvxPromoToShow;
  if (isOver || !GameModel::instance()->gameLoaded || player->level <= 1 || !Random::Chance(0.5)) return;
  const auto panel = PanelModel::Open<AlertPanelScript>("GvxPanel");
  panel->SetYesButtonText(Localized("FREE"));
  // The panel is its own subscriber, as this function is static and has no component to offer.
  panel->yesButtonDelegate.Subscribe(panel, [](Ref<AlertPanelScript>) { ShowGVXPage(); });
  PanelModel::instance()->ShowInTurn(panel->object);
  ++player->gvxCount;
}

void AdsModel::ShowGVXPage() {
  const std::string page = GameModel::StorePage(GVX_BUNDLE_IDENTIFIER);
  if (GameModel::isTestMode) Log::Debug("Opening GVX game page:{}", page);
  Device::OpenAddress(page);
}

// What is kept.

SaveDict AdsModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("NumRewardedVideosWatched", NumRewardedVideosWatched);
  return saveDict;
}

void AdsModel::LoadSaveDict(const SaveDict& saveDict) {
  // The key must match the one in GetSaveDict. A save without it starts at 0.
  NumRewardedVideosWatched = saveDict.GetValueOrDefault("NumRewardedVideosWatched", 0);
}
