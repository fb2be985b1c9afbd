/*
 * Presents a knock-out reward and pays it through KORewardsModel. Init copies the current weapon
 * and gift, prepares the video viewer and shows the half of the panel that fits the reward type. A
 * finished video and an active VIP pass both end in VideoWatched, which pays and closes. The
 * refusal paths pay the small gift, and a failed video leaves the panel open for another choice.
 */
#include "progression/panels/KORewardsPanel.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNTool.h"
#include "progression/RewardedAdViewer.h"
#include "progression/VipPassModel.h"
#include "progression/panels/NoAdAvailablePanel.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(KORewardsPanel);
DEFINE_TEMPLATE_FIELDS(KORewardsPanel, PanelScript, rewardedAdViewer, titleText, weaponRewardContainer,
                       weaponIcon, weaponDescriptionText, weaponCollectButton, weaponCollectButtonSprite,
                       weaponCollectButtonIcon, weaponCollectButtonText, weaponDeclineButton,
                       weaponDeclineButtonText, randomRewardContainer, randomRewardIcon,
                       randomRewardAmountText, randomRewardNameText, randomRewardDescriptionText,
                       noVideoCollectButton, videoCollectButton, videoCollectButtonSprite,
                       videoCollectButtonIcon, noVideoCollectButtonText, videoCollectButtonText,
                       videoButtonAnchor, vipButtonAnchor)

namespace {
constexpr const char* WEAPON_NAME_COLOUR_STR = "<color=#4D9A87>";
constexpr const char* COLOUR_END_TAG = "</color>";

bool HasVipPass() {
  return VipPassModel::instance()->VipPassActive();
}
const char* IconOfCollecting() {
  return HasVipPass() ? "star" : "videoIcon";
}
}  // namespace

void KORewardsPanel::OnCreate() {
  OnClick(weaponCollectButton, this, &KORewardsPanel::WeaponCollectButtonClickedHandler);
  OnClick(weaponDeclineButton, this, &KORewardsPanel::CloseButtonClicked);
  OnClick(videoCollectButton, this, &KORewardsPanel::RandomRewardVideoCollectButtonClickedHandler);
  OnClick(noVideoCollectButton, this, &KORewardsPanel::RandomRewardNoVideoCollectButtonClickedHandler);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { UpdateTexts(); });
  VipPassModel::instance()->VipUpdatedDelegate.Subscribe(this, [this] {
    // A pass that becomes active while the panel is open draws the same reward again without its
    // video. Updates that leave the pass inactive change nothing.
    if (HasVipPass()) Init(koRewardType);
  });
  PanelScript::OnCreate();
}

void KORewardsPanel::Init(KORewardType rewardType) {
  koRewardType = rewardType;
  const Ref<KORewardsModel> model = KORewardsModel::instance();
  weapon = model->CurrentKORewardWeaponId;
  // Without a current random reward a default gift stands in. The gift is read for a weapon too,
  // because the decline button names it.
  gift = model->CurrentKORandomReward.value_or(KORandomRewardsInfo());
  const bool isWeapon = rewardType == KORewardType::Weapon;
  // Any other type, such as None, closes the panel before the viewer or the containers are
  // touched.
  if (!isWeapon && rewardType != KORewardType::Random) {
    Log::Error("Invalid KORewardType {}", ToName(rewardType));
    Destroy();
    return;
  }
  // Only the first callback pays. The next three report why no video could be shown, and the last
  // one just logs that the player broke it off; after any of these four the panel stays open.
  rewardedAdViewer->Init(
      isWeapon ? VideoTrigger::KOWeaponReward : VideoTrigger::KOWRandomReward, [this] { VideoWatched(); },
      [this] { NoVideo(KORewardEventType::NoInternet); }, [this] { NoVideo(KORewardEventType::Timeout); },
      [this] { NoVideo(KORewardEventType::FailedToDisplay); },
      [this] { LogKORewardAnalyticsEvent(KORewardEventType::Dismissed); });
  weaponRewardContainer->SetActive(isWeapon);
  randomRewardContainer->SetActive(!isWeapon);
  // A random gift has no cross, so the player leaves by one of the collect buttons and is paid in
  // either case.
  closeButton->object->SetActive(isWeapon);
  isWeapon ? ShowWeaponReward() : ShowRandomReward();
  UpdateTexts();
  // When Init runs again because of the pass, this logs nothing, so a reward is not counted as
  // shown twice.
  LogKORewardAnalyticsEvent(KORewardEventType::Shown);
}

void KORewardsPanel::ShowWeaponReward() {
  weaponIcon->SetSprite("weaponIcon" + ToName(weapon));
  weaponCollectButtonSprite->SetSprite(HasVipPass() ? "vipCollectButton" : "videoCollectButton");
  weaponCollectButtonIcon->SetSprite(IconOfCollecting());
  // With the pass the decline button is hidden, so the collect button moves to the place meant for
  // a single button.
  const Ref<SceneObject> place = HasVipPass() ? vipButtonAnchor : videoButtonAnchor;
  weaponCollectButton->object->SetLocalPosition(place->LocalPosition());
  weaponDeclineButton->object->SetActive(!HasVipPass());
}

void KORewardsPanel::ShowRandomReward() {
  const bool hasPass = HasVipPass();
  randomRewardIcon->SetSprite(LookOf(gift.RandomRewardType).bigIcon);
  videoCollectButtonSprite->SetSprite(hasPass ? "vipCollectButton" : "videoCollectButtonBorder");
  videoCollectButtonIcon->SetSprite(IconOfCollecting());
  const Ref<SceneObject> place = hasPass ? vipButtonAnchor : videoButtonAnchor;
  videoCollectButton->object->SetLocalPosition(place->LocalPosition());
  // With the pass the multiplied gift costs no video, so there is no reason to offer the plain
  // one.
  noVideoCollectButton->object->SetActive(!hasPass);
}

void KORewardsPanel::UpdateTexts() {
  ShowLocalized(titleText, KORewardsModel::instance()->HasBossFallen() ? "COLLECT_REWARD" : "REWARD");
  ShowLocalized(weaponCollectButtonText, "COLLECT");
  // The button shows what declining brings, the amount and name of the small gift, instead of a
  // word for refusal.
  ShowText(weaponDeclineButtonText,
           Counted(static_cast<float>(gift.Amount), LookOf(gift.RandomRewardType).nameKey));
  // The tags colour only the weapon's name inside the translated sentence.
  const std::string name = WEAPON_NAME_COLOUR_STR + Localized(ToName(weapon) + "_WEAPON") + COLOUR_END_TAG;
  LocalizationModel::instance()->SetFontAndText(
      weaponDescriptionText, VNTool::Format(Localized("KO_WEAPON_REWARD_DESC"), name), false);
  ShowLocalized(randomRewardDescriptionText, "KO_RANDOM_REWARD_DESC");
  ShowLocalized(noVideoCollectButtonText, "COLLECT");
  // The multiplier stands on the button alone; the amount shown below it is the plain one, as paid
  // without a video.
  ShowText(videoCollectButtonText,
           VNTool::Format(Localized("MULTIPLE_COLLECT"), ServerVarsModel::KORandomRewardsAdBoostedMult));
  randomRewardAmountText->SetText(std::to_string(gift.Amount));
  ShowText(randomRewardNameText,
           NameOf(static_cast<float>(gift.Amount), LookOf(gift.RandomRewardType).nameKey));
}

// Collecting.

void KORewardsPanel::CollectWithVideo() {
  PlayClick();
  if (HasVipPass()) {
    // The pass takes the same path as a finished video, so both pay and close alike.
    VideoWatched();
  } else {
    rewardedAdViewer->ShowRewardedVideo();
    LogKORewardAnalyticsEvent(KORewardEventType::Accepted);
  }
}

void KORewardsPanel::VideoWatched() {
  if (IsClosing()) return;  // it has paid something else
  LogKORewardAnalyticsEvent(KORewardEventType::RewardReceived);
  // Uses koRewardType, which Init has set, to choose what the model pays.
  Pay();
  Destroy();
}

void KORewardsPanel::Pay() {
  const Ref<KORewardsModel> model = KORewardsModel::instance();
  // True asks for the gift as multiplied by a video; the paths without a video pass false.
  koRewardType == KORewardType::Weapon ? model->RewardWeapon() : model->RewardRandomReward(true);
}

void KORewardsPanel::RandomRewardNoVideoCollectButtonClickedHandler() {
  PlayClick();
  KORewardsModel::instance()->RewardRandomReward(false);
  Destroy();
}

// Who declines the weapon's video gets the small gift instead.
void KORewardsPanel::CloseButtonClicked() {
  // The closing is begun before anything is paid, so that a video callback arriving later meets
  // the check in VideoWatched and does not pay again.
  PanelScript::CloseButtonClicked();
  // Pass holders lose nothing by closing: they get the full reward, a weapon included, since no
  // video was being declined.
  HasVipPass() ? Pay() : KORewardsModel::instance()->RewardRandomReward(false);
}

void KORewardsPanel::NoVideo(KORewardEventType reason) {
  // The reward remains unpaid and this panel stays open beneath, so the player can try again or
  // take the small gift.
  PanelModel::Open<NoAdAvailablePanel>("NoAdAvailablePanel");
  LogKORewardAnalyticsEvent(reason);
}

void KORewardsPanel::LogKORewardAnalyticsEvent(KORewardEventType event) {
  // These events measure how the video offer is received, and with the pass no video is offered.
  if (HasVipPass()) return;
  koRewardType == KORewardType::Weapon ? AnalyticsModel::LogKORewardVideoEvent(event, weapon)
                                       : AnalyticsModel::LogKORewardVideoEvent(event, gift);
}
