// What a building on the map has to offer: its stage, the three bosses who can be met there, what each of
// them asks for and pays, and the button that leads to him.
#pragma once
#include "boss/BossInfo.h"
#include "stages/framework/StageEnums.h"
#include "ui/framework/AlertPanelScript.h"

class MapBuildingInfoPanelScript : public AlertPanelScript {
 public:
  Ref<TextMesh> bossText, bossDescriptionText;
  Ref<Sprite> stageIcon;
  Ref<SceneObject> selectedBossBG, selectedBossArrow;
  Ref<TextMesh> playButtonText, lockedPlayButtonText;
  Ref<Button> playButton;
  Ref<SceneObject> playButtonBattle, lockedPlayButton;
  // By boss.
  std::vector<Ref<Sprite>> bossHead;
  std::vector<Ref<SceneObject>> bossRed, bossLock;  // he waits for his battle; he can't be met yet
  std::vector<Ref<Button>> bossButtons;
  std::vector<Ref<TextMesh>> bossFightText;
  Ref<Button> launchMainMenuButton;  // to the weapons that he asks for
  Ref<SceneObject> launchMainMenuSprite;
  Ref<TextMesh> requirementsText, requirementString;
  Ref<Sprite> requirementImageWeapon, requirementImageHUD;
  Ref<SceneObject> checkedRequirementsSprite, uncheckedRequiremntsSprite;
  // By reward.
  Ref<TextMesh> rewardsText;
  std::vector<Ref<Sprite>> rewardImagesHUD, rewardImagesWeaponPart;
  std::vector<Ref<TextMesh>> rewardTexts;
  std::vector<Ref<SceneObject>> rewardCollected;
  HAS_TEMPLATE_FIELDS

  void InitializePanel(const Vec3& startPosition, StageID panelStage,
                       BossID selectedBoss);  // None: a sensible one
  void UpdateLanguage(Language language) override;

 private:
  void SelectBoss(size_t slot);
  void ShowState();
  void ShowReward(size_t slot, BossRewardType rewardType, int count, WeaponPartID rewardID);
  void SetUpBossRequirement();
  void ShowRequirement(const std::string& text, const std::string& weaponIcon, const std::string& hudIcon);
  std::string Owned(int owned) const;
  void PlayButtonPressed();
  void LaunchMainMenuButtonHandler();
  void ShowNeededWeapons();

  StageID panelStage = StageID::None;
  std::shared_ptr<BossInfo> panelBoss;
  float arrowMovetime = 0;
};
