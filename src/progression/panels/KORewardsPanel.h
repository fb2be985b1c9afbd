// Lets the player collect what a knock-out has earned him: a weapon for a video, or a small gift, which a
// video multiplies. With the VIP pass he needs no videos.
#pragma once
#include "progression/AnalyticsModel.h"
#include "progression/KORewardsModel.h"
#include "ui/framework/PanelScript.h"

class RewardedAdViewer;

class KORewardsPanel : public PanelScript {
 public:
  Ref<RewardedAdViewer> rewardedAdViewer;
  Ref<TextMesh> titleText;

  Ref<SceneObject> weaponRewardContainer;
  Ref<Sprite> weaponIcon;
  Ref<RichText> weaponDescriptionText;
  Ref<Button> weaponCollectButton;
  Ref<Sprite> weaponCollectButtonSprite, weaponCollectButtonIcon;
  Ref<TextMesh> weaponCollectButtonText;
  Ref<Button> weaponDeclineButton;  // for the small gift instead; so does the cross
  Ref<TextMesh> weaponDeclineButtonText;

  Ref<SceneObject> randomRewardContainer;
  Ref<Sprite> randomRewardIcon;
  Ref<TextMesh> randomRewardAmountText, randomRewardNameText, randomRewardDescriptionText;
  Ref<Button> noVideoCollectButton, videoCollectButton;
  Ref<Sprite> videoCollectButtonSprite, videoCollectButtonIcon;
  Ref<TextMesh> noVideoCollectButtonText, videoCollectButtonText;
  Ref<SceneObject> videoButtonAnchor, vipButtonAnchor;  // beside the other button, and alone
  HAS_TEMPLATE_FIELDS

  void Init(KORewardType rewardType);
  void WeaponCollectButtonClickedHandler() { CollectWithVideo(); }
  void RandomRewardVideoCollectButtonClickedHandler() { CollectWithVideo(); }
  void RandomRewardNoVideoCollectButtonClickedHandler();
  void CloseButtonClicked() override;

  void OnCreate() override;

 private:
  void ShowRandomReward();
  void ShowWeaponReward();
  void UpdateTexts();
  void CollectWithVideo();
  void VideoWatched();
  void NoVideo(KORewardEventType reason);
  void Pay();
  void LogKORewardAnalyticsEvent(KORewardEventType event);

  KORewardType koRewardType = KORewardType::None;
  WeaponID weapon = WeaponID::None;  // the model goes on to the next reward as soon as it has paid
  KORandomRewardsInfo gift;
};
