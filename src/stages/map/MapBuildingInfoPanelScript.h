// What a building on the map has to offer: its stage, the three bosses who can be met there, what each of
// them asks for and pays, and the button that leads to him.
#pragma once
#include "boss/BossInfo.h"
#include "stages/framework/StageEnums.h"
#include "ui/framework/AlertPanelScript.h"

// One of its bosses, to be chosen by a tap.
class MapPanelBoss : public Component {
 public:
  Ref<Button> bossButton;
  Ref<Sprite> bossHead;
  Ref<SceneObject> bossRed, bossLock;  // he waits for his battle; he can't be met yet
  Ref<TextMesh> bossFightText;
  TEMPLATE_FIELDS(Component, bossButton, bossHead, bossRed, bossLock, bossFightText)
};

// One thing that the chosen one pays.
class MapPanelReward : public Component {
 public:
  Ref<Sprite> rewardImageHUD, rewardImageWeaponPart;
  Ref<TextMesh> rewardText;
  Ref<SceneObject> rewardCollected;
  TEMPLATE_FIELDS(Component, rewardImageHUD, rewardImageWeaponPart, rewardText, rewardCollected)

  void Show(BossRewardType type, int count, WeaponPartID part, bool isCollected);
};

class MapBuildingInfoPanelScript : public AlertPanelScript {
 public:
  Ref<TextMesh> bossText, bossDescriptionText;
  Ref<Sprite> stageIcon;
  Ref<SceneObject> selectedBossBG, selectedBossArrow;
  Ref<TextMesh> playButtonText, lockedPlayButtonText;
  Ref<Button> playButton;
  Ref<SceneObject> playButtonBattle, lockedPlayButton;
  std::vector<Ref<MapPanelBoss>> bosses;
  Ref<Button> launchMainMenuButton;  // to the weapons that he asks for
  Ref<SceneObject> launchMainMenuSprite;
  Ref<TextMesh> requirementsText, requirementString;
  Ref<Sprite> requirementImageWeapon, requirementImageHUD;
  Ref<SceneObject> checkedRequirementsSprite, uncheckedRequiremntsSprite;
  Ref<TextMesh> rewardsText;
  std::vector<Ref<MapPanelReward>> rewards;
  HAS_TEMPLATE_FIELDS

  // None: a sensible one.
  void InitializePanel(const Vec3& startPosition, StageID panelStage, BossID selectedBoss);
  void UpdateLanguage(Language language) override;

 private:
  void SelectBoss(size_t slot);
  void ShowState();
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
