// The heads-up display: the frame of buttons, counters and menu around all play, on a stage and on the map.
// It says what every button does and moves the pieces in and out. Its .cpp files each hold one side of it.
#pragma once
#include "core/CoreEnums.h"
#include "core/Singleton.h"
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"
#include "ui/SidePanel.h"

class AssemblyPanel;
class BodyPart;
class DateTime;
class FavouritesPanelScript;
class LoadingAnimationScript;
class MainMenu;
class Narrator;
class ObjectiveReminderScript;
class StorePanel;
enum class WeaponID;
enum class GameState;

// Where a piece of the display stands: in view, and out of the way of play.
struct SlidePlaces {
  Vec3 in{0}, out{0};
};

class HUD : public Singleton<HUD> {
 public:
  // What others point at, listen to or fill.
  Ref<Camera> hudCamera;
  Ref<Narrator> narrator;
  Ref<Button> menuButton, mapButton, resetButton, objectivesButton, multiplayerButton;
  Ref<Toggle> weaponsTab, bossTab, storeTab;
  Ref<SceneObject> weaponsPanel, storePanel;
  Ref<SceneObject> favouritesPanel;
  Ref<SceneObject> KoRewardsBar;
  Ref<ObjectiveReminderScript> objectiveReminder;
  HAS_TEMPLATE_FIELDS

  // The whole display.
  void ShowHUD();
  void HideHUD();
  // Called when nothing shows any more.
  void ShowLoadingScreen(std::function<void()> animationFinishedDelegate);
  void HideLoadingScreen(std::function<void()> animationFinishedDelegate);  // called when all shows again

  // The main menu.
  bool IsMainMenuOpen() const { return mainMenuOpen; }
  bool IsShowing(Ref<Toggle> tab) const { return mainMenuOpen && tab->IsOn(); }
  void MenuButtonClicked();
  // Without a click when the stage is left. False: the player is asked about an unsaved weapon skin first.
  bool CloseMainMenu(bool leaveStage);
  void CloseMainMenuForOnClickButton() { CloseMainMenu(false); }
  void CloseMainMenuNow();  // for what cannot wait, such as a battle: an unsaved skin is dropped
  void MapMenuButtonClicked();
  static bool MenuOpensOnMap();  // not before the first boss there is beaten
  void UpdateStorePanelNewIcon();

  // The buttons.
  void MapButtonClicked();
  void UpgradeButtonClicked();  // from then on a tap on an owned weapon upgrades it, or no longer
  bool IsUpgrading() const { return isUpgrading; }
  void MultiplayerButtonClicked();
  void ObjectivesButtonClicked();
  void ObjectivePanelClosed() { showingObjectivePanel = false; }
  void UpdateMultiplayerCounter(int count);
  void ObjectiveCompleteIcon(bool iShow);

  // The two panels beside the weapon list; one shows at a time.
  void ShowWeaponCustomizationPanel(WeaponID weapon);
  bool HideWeaponCustomizationPanel();  // false: the player is asked about an unsaved choice first
  void ForceHideCustomizationPanel();
  bool WeaponCustomizationPanelShowing() const { return customizationSlot->IsShowing(); }
  void ShowAssemblyPanel(WeaponID weapon, std::function<void()> updateAssemblyTimerAction);
  void ShowAssemblySpeedUpPanel(WeaponID weapon, DateTime assemblyEndTime,
                                std::function<void()> updateAssemblyTimerAction);
  void HideAssemblyPanel();
  bool AssemblyPanelShowing() const { return assemblySlot->IsShowing(); }

  // Progress and lessons hide the pieces and bring them in. Times are in seconds; 0 is at once.
  void SetCurrentGoldHidden(bool hidden, float animTime);
  void SetCurrentDiamondHidden(bool hidden, float animTime);
  // Shows it where it rests, with the menu open too.
  void SetCurrentDiamondHidden2(bool hidden, float animTime);
  void SetMenuButtonHidden(bool hidden, float animTime);
  void SetOptionsButtonHidden(bool hidden, float animTime);
  void SetMapButtonHidden(bool hidden);
  void SetPlayerInfoButtonHidden(bool hidden, float animTime);
  void SetMultiplayerButtonHidden(bool hidden, float animTime);
  void SetObjectiveButtonHidden(bool hidden, float animTime);
  bool IsObjectiveButtonHidden() const { return IsHidden(OBJECTIVES); }
  void SetFavouritesPanelHidden(bool hidden);
  void SetHeartButtonHidden(bool hidden, float animTime);
  void SetVipPassButtonHidden(bool hidden, float animTime);
  void MoveMultiplayerButtonOut();
  void MovePlayerInfoButtonOut();

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  static constexpr float menuShowHideAnimDur = 0.3f;

  Ref<SceneObject> topLeftGO, topRightGO, leftGO;  // the screen's edges
  Ref<SceneObject> menuPosGO;                      // the menu's sheet
  Ref<MainMenu> mainMenu;
  Ref<Button> menuCloseButton, upgradeButton, weaponCustomizationButton, bloodButton;
  Ref<Sprite> weaponCustomizationIcon;
  Ref<SceneObject> bossPanel;
  Ref<SceneObject> weaponsPanelNewIcon, storePanelNewIcon;
  Ref<SidePanel> customizationSlot, assemblySlot;
  Ref<SceneObject> currentResource, currentGold, currentDiamond;  // all counters; two of them
  Ref<SceneObject> HUDTopLeftButtons;
  Ref<Button> objectivesButton2, heartButton, optionsButton, playerInfoButton, vipPassButton;
  Ref<SceneObject> multiplayerCounter;
  Ref<TextMesh> multiplayerCounterText;
  Ref<SceneObject> objectiveCheckMark;
  Ref<SceneObject> bossTrophyIcon;
  Ref<TextMesh> bossTrophyText;
  Ref<SceneObject> mapMenuMaskForWeaponPanel;
  Ref<SceneObject> brellBlocker;  // covers the boss tab while it is being filled
  Ref<TextMesh> brellBlockerText;
  Ref<SceneObject> loadingGamePrefab;

  void BindButtons();
  void SubscribeToEvents();
  void SubscribeToStage();
  void UpdateLanguage(Language language);
  void HandleBossKilled(std::string iOwnerID, bool iIsDramaticKill, WeaponID iWeaponID,
                        Ref<BodyPart> iBodyPart, bool iHadCrown);
  void GameStateChangedHandler(GameState newState);
  void VipUpdatedHandler();
  void LoadingAnimationOutFinished();
  void LoadingAnimationFinished();

  void CheckAndSetUpProgressBasedHiding();
  void RefreshUIForMapAndInGame(GameState iGameState);
  void MakeIPADLayout();
  void AdjustTopLeftButtonHelper();
  void NoteSideButtonHomes();
  void MoveSideButtonsOut(bool multiplayerToo);
  void MoveVipPassButtonIn();
  void MoveVipPassButtonOut();
  void MoveHeartIn();
  void MoveHeartOut();
  void DimHeart(bool isDim);

  void OnWeaponsTabToggle(Ref<Toggle> toggle);
  void OnBossTabToggle(Ref<Toggle> toggle);
  void OnStoreTabToggle(Ref<Toggle> toggle);
  void DisplayButtonsAndTabs(bool isDisplay);
  void UpdateWeaponPanelNewIcons();
  void ShowTab(Ref<Toggle> toggle, Ref<SceneObject> panel);
  Routine ShowBossTabEnum(bool show);
  Ref<AssemblyPanel> BringAssemblyPanelIn();

  void SetUpgrading(bool nowUpgrading);
  void ResetButtonClicked();
  void HeartButtonClicked();
  void OptionsButtonClicked();
  void BloodButtonClicked();
  void WeaponCustomizationButtonClicked();
  void UpdateWeaponCustomizationIcon(WeaponID weaponID);

  // The counters, as the player's finds fly to them.
  void ItemDropped(Collectible item);
  void ItemCollecting(Collectible item);
  void ItemCollected(Collectible item);
  void PulseCoinIcon();
  void CollectingDiamond();
  void CollectedDiamond();
  void MoveDiamondOut();
  void CollectingHeart();
  void CollectedHeart();
  void PrimeBossTrophyCollectAnimation();
  void PlayBossTrophyCollectAnimation();
  Routine BossTrophyAnimation();
  void BossTrophyUpdateHandler(int numTrophies, int increment);

  Vec3 menuButtonInPosition{0};
  SlidePlaces menuPlaces{{-3.97f, -5, 0}, {8, -5, 0}};
  // The gold counter is in while the menu is open, the diamond counter while diamonds fly to it.
  SlidePlaces goldPlaces{{0, 0.36f, -3}, {-5.97f, 0.36f, -3}};
  SlidePlaces diamondPlaces{{-5.97f, -0.36f, -3}, {0, -0.36f, -3}};
  Vec3 bossTrophyGamePlace{-3.2f, -2.24777f, 2}, bossTrophyMapPlace{-0.93f, -1.05f, -15};

  // The buttons along the upper left edge.
  enum SideButton { PLAYER_INFO, OBJECTIVES, HEART, MULTIPLAYER, OPTIONS, VIP_PASS, SIDE_BUTTON_COUNT };
  struct SideButtonKind;
  static const std::array<SideButtonKind, SIDE_BUTTON_COUNT> sideButtonKinds;
  Ref<SceneObject> ObjectOf(SideButton button) const;
  bool IsHidden(SideButton button) const { return hiddenSideButtons[button]; }
  void SlideIn(SideButton button);
  void SlideOut(SideButton button);
  void SetSideButtonHidden(SideButton button, bool hidden, float animTime);
  std::array<Vec3, SIDE_BUTTON_COUNT> sideButtonHomes;  // where the template has them
  std::array<SlidePlaces, SIDE_BUTTON_COUNT> sideButtonPlaces;
  std::array<bool, SIDE_BUTTON_COUNT> hiddenSideButtons{};

  bool hideGold = false, hideDiamond = false, hideMenuButton = false, hideMapButton = false,
       hideFavouritesPanel = false;

  bool mainMenuOpen = false;
  bool isUpgrading = false;
  bool showingObjectiveComplete = false, showingObjectivePanel = false;
  bool multiplayerButtonAlwaysShow = false;  // the player has an account and friends to look after
  Ref<StorePanel> storePanel2;
  Ref<LoadingAnimationScript> currentLoadingPrefab;
  int collectingDiamondCount = 0, collectingHeartCount = 0;  // on their way to the counters
};
