/*
 * Connects the buttons, tabs and icons around the screen with the rest of the game, and keeps the
 * cover that hides loading. OnCreate places the parts and subscribes to the events, and
 * OnFirstFrame then applies the states that were there before any event could tell of them. From
 * then on the handlers move, show or hide parts as the game state, bosses, stages and purchases
 * change. ShowLoadingScreen and HideLoadingScreen work as a pair on currentLoadingPrefab, which
 * holds one cover at most.
 */
#include "ui/HUD.h"

#include "boss/BossController.h"
#include "boss_behaviour/narrator/Narrator.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNTool.h"
#include "progression/ObjectiveReminderScript.h"
#include "progression/VipPassModel.h"
#include "progression/panels/StorePanel.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "ui/MainMenu.h"
#include "ui/framework/Labels.h"
#include "ui/framework/LoadingAnimationScript.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/LevelUpPanel.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"

// Right after the game controller, which raises the first game state.
REGISTER_COMPONENT_FIRST(HUD, -1);
DEFINE_TEMPLATE_FIELDS(HUD, Singleton<HUD>, hudCamera, narrator, menuButton, mapButton, resetButton,
                       objectivesButton, multiplayerButton, weaponsTab, bossTab, storeTab, weaponsPanel,
                       storePanel, favouritesPanel, KoRewardsBar, topLeftGO, topRightGO, leftGO, menuPosGO,
                       mainMenu, menuCloseButton, upgradeButton, weaponCustomizationButton, bloodButton,
                       weaponCustomizationIcon, bossPanel, weaponsPanelNewIcon, storePanelNewIcon,
                       customizationSlot, assemblySlot, currentResource, currentGold, currentDiamond,
                       HUDTopLeftButtons, objectivesButton2, heartButton, optionsButton, playerInfoButton,
                       vipPassButton, multiplayerCounter, multiplayerCounterText, objectiveCheckMark,
                       objectiveReminder, bossTrophyIcon, bossTrophyText, mapMenuMaskForWeaponPanel,
                       brellBlocker, brellBlockerText, loadingGamePrefab)

void HUD::OnCreate() {
  Singleton::OnCreate();
  for (const Ref<SceneObject>& edge : {topLeftGO, topRightGO, leftGO}) VNTool::MoveIn(edge);
  const Vec3 corner = HUDTopLeftButtons->LocalPosition();
  // Just the depth is changed; the place on the screen stays as the template has it.
  HUDTopLeftButtons->SetLocalPosition({corner.x, corner.y, -15});
  NoteSideButtonHomes();
  BindButtons();
  SubscribeToEvents();
  // As a child of this edge the display is shown and hidden with it by ShowHUD and HideHUD.
  if (GameModel::IsIPad()) currentResource->SetParent(topRightGO);
  bossTrophyIcon->SetLocalPosition(bossTrophyMapPlace);
  storePanel2 = storePanel->Get<StorePanel>();
  mapMenuMaskForWeaponPanel->SetActive(false);
  brellBlocker->SetActive(false);
}

void HUD::BindButtons() {
  OnClick(menuButton, this, &HUD::MenuButtonClicked);
  OnClick(menuCloseButton, this, &HUD::CloseMainMenuForOnClickButton);
  OnClick(mapButton, this, &HUD::MapButtonClicked);
  OnClick(upgradeButton, this, &HUD::UpgradeButtonClicked);
  OnClick(resetButton, this, &HUD::ResetButtonClicked);
  OnClick(weaponCustomizationButton, this, &HUD::WeaponCustomizationButtonClicked);
  OnClick(objectivesButton, this, &HUD::ObjectivesButtonClicked);
  OnClick(objectivesButton2, this, &HUD::ObjectivesButtonClicked);
  OnClick(heartButton, this, &HUD::HeartButtonClicked);
  OnClick(multiplayerButton, this, &HUD::MultiplayerButtonClicked);
  OnClick(optionsButton, this, &HUD::OptionsButtonClicked);
  OnClick(bloodButton, this, &HUD::BloodButtonClicked);
  weaponsTab->Changed.Subscribe(this, &HUD::OnWeaponsTabToggle);
  bossTab->Changed.Subscribe(this, &HUD::OnBossTabToggle);
  storeTab->Changed.Subscribe(this, &HUD::OnStoreTabToggle);
}

void HUD::SubscribeToEvents() {
  const Ref<GameController> game = GameController::instance();
  game->LanguageChangedDelegate.Subscribe(this, &HUD::UpdateLanguage);
  game->GameStateUpdatedDelegate.Subscribe(this, &HUD::GameStateChangedHandler);
  game->BossTrophyUpdatedDelegate.Subscribe(this, &HUD::BossTrophyUpdateHandler);
  BossController::instance()->bossDeathDelegate.Subscribe(this, &HUD::HandleBossKilled);
  // The heart button goes out when a boss wakes or is spawned, and HandleBossKilled brings it
  // back. The facts of these events are not needed, so the handlers take any arguments.
  BossController::instance()->bossWokeUpDelegate.Subscribe(this, [this](auto...) { MoveHeartOut(); });
  game->BossSpawnedDelegate.Subscribe(this, [this](auto...) { MoveHeartOut(); });
  game->WeaponChangedDelegate.Subscribe(this, &HUD::UpdateWeaponCustomizationIcon);
  VipPassModel::instance()->VipUpdatedDelegate.Subscribe(this, &HUD::VipUpdatedHandler);
  // The menu is closed at once, without waiting for a slide, before the edges vanish for the
  // finisher. ShowHUD brings the edges back at its end, but the menu stays closed.
  game->BossFinisherStarted.Subscribe(this, [this] {
    CloseMainMenuNow();
    HideHUD();
  });
  game->BossFinisherEnded.Subscribe(this, &HUD::ShowHUD);
  BossBattleController::instance()->BossBattleOpeningDelegate.Subscribe(this, &HUD::CloseMainMenuNow);
  // The facts of the event are passed on to the panel unchanged. ShowInTurn gets the panel after
  // it is filled, so it is complete whenever its turn comes.
  game->LevelUpDelegate.Subscribe(this, [](auto... facts) {
    const auto panel = PanelModel::Open<LevelUpPanel>("LevelUpPanel");
    panel->Initialize(facts...);
    PanelModel::instance()->ShowInTurn(panel->object);
  });
  WeaponModel::instance()->gotNewWeaponDelegate.Subscribe(
      this, [this](WeaponID) { SetFavouritesPanelHidden(false); });
  WeaponWorkshop::instance()->newAssembledWeaponsChangedDelegate.Subscribe(this,
                                                                           &HUD::UpdateWeaponPanelNewIcons);
  SubscribeToStage();
}

void HUD::SubscribeToStage() {
  const Ref<StageController> stages = StageController::instance();
  // On tablets MapScript hides the menu button while a map is shown; here it comes back for the
  // stage.
  stages->stageLoadingDelegate.Subscribe(this, [this] { SetMenuButtonHidden(false, 0.1f); });
  stages->stageLoadedDelegate.Subscribe(this, [this] { HideLoadingScreen(nullptr); });
  stages->itemDroppedDelegate.Subscribe(this, &HUD::ItemDropped);
  stages->itemCollectingDelegate.Subscribe(this, &HUD::ItemCollecting);
  stages->itemCollectedDelegate.Subscribe(this, &HUD::ItemCollected);
  // Trophies and weapon parts have no counter of their own in this list and share the one for
  // gold. The first entry spells out std::pair, which gives the braced ones their type.
  for (const auto& [item, counter] : {std::pair(Collectible::Coin, currentGold),
                                      {Collectible::Diamond, currentDiamond},
                                      {Collectible::Heart, heartButton->object},
                                      {Collectible::Trophy, currentGold},
                                      {Collectible::WeaponPart, currentGold}}) {
    // StageController is given a child of the counter, not the counter itself, so each template
    // must have a child of this name.
    stages->counters[item] = counter->Child("MainCameraPosition");
  }
}

void HUD::OnFirstFrame() {
  // The server variables have been read by now.
  if (!ServerVarsModel::multiplayerEnabled) {
    Log::Debug("Hiding multiplayer button because it's disabled");
    multiplayerButton->object->SetActive(false);
  }
  // The subscription tells of later changes alone, so the current language is applied once by
  // hand.
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
  if (GameModel::IsIPad()) MakeIPADLayout();
  CheckAndSetUpProgressBasedHiding();
  UpdateWeaponPanelNewIcons();
  // The tabs have reported no change yet, so their handlers are called directly to bring the
  // panels in line with the state each tab starts in.
  OnWeaponsTabToggle(weaponsTab);
  OnBossTabToggle(bossTab);
  OnStoreTabToggle(storeTab);
  CloseMainMenu(true);  // without a click
}

void HUD::UpdateLanguage(Language language) {
  ShowLocalized(brellBlockerText, "LOADING");
}

void HUD::GameStateChangedHandler(GameState newState) {
  CloseMainMenuNow();
  // A new game leaves the trophy icon as it was. In other states it takes the place for map or
  // game, but is visible on the map alone, where its number is read afresh.
  if (newState != GameState::NewGame) {
    const bool isOnMap = newState == GameState::Map;
    bossTrophyIcon->SetLocalPosition(isOnMap ? bossTrophyMapPlace : bossTrophyGamePlace);
    bossTrophyIcon->SetActive(isOnMap);
    if (isOnMap) bossTrophyText->SetText(std::to_string(PlayerModel::instance()->bossTrophies));
  }
  // This runs for every state, the new game included.
  RefreshUIForMapAndInGame(newState);
}

// The facts of the kill make no difference here: whoever died and however, the heart button
// returns.
void HUD::HandleBossKilled(std::string iOwnerID, bool iIsDramaticKill, WeaponID iWeaponID,
                           Ref<BodyPart> iBodyPart, bool iHadCrown) {
  MoveHeartIn();
}

void HUD::VipUpdatedHandler() {
  // The button stays in view while there is a delivery to collect, and also as long as the main
  // menu is open, even with nothing to collect.
  if (VipPassModel::instance()->CanCollectDailyDelivery() || mainMenuOpen) {
    MoveVipPassButtonIn();
  } else {
    MoveVipPassButtonOut();
  }
}

void HUD::ShowHUD() {
  for (const Ref<SceneObject>& edge : {leftGO, topRightGO, topLeftGO}) edge->SetActive(true);
}

// Switches off the three edges with all that hangs on them; parts of the HUD outside them are not
// touched. ShowHUD is the exact reverse.
void HUD::HideHUD() {
  for (const Ref<SceneObject>& edge : {leftGO, topRightGO, topLeftGO}) edge->SetActive(false);
}

void HUD::ShowLoadingScreen(std::function<void()> animationFinishedDelegate) {
  // A cover that is still up, even one on its way out, is removed first, so two are not shown at
  // once.
  LoadingAnimationOutFinished();
  const Ref<SceneObject> transition = World::Copy(loadingGamePrefab, Vec3(0, 100, -80), Roll(0));
  if (!transition) return;
  currentLoadingPrefab = transition->Get<LoadingAnimationScript>();
  // The delegate runs when the cover has closed, which is the moment to swap what lies behind it.
  // It is subscribed before the animation starts, so the signal can't be missed.
  if (animationFinishedDelegate) {
    currentLoadingPrefab->LoadingAnimationInDone.Subscribe(this, std::move(animationFinishedDelegate));
  }
  currentLoadingPrefab->ShowLoadingScreen();
}

void HUD::HideLoadingScreen(std::function<void()> animationFinishedDelegate) {
  // With no cover up there is nothing to wait for, and the delegate is not called either. Callers
  // such as MapScript can therefore ask without knowing whether a cover was shown.
  if (!currentLoadingPrefab) return;
  auto& done = currentLoadingPrefab->LoadingAnimationOutDone;
  // The cover must outlast its own animation, so it is removed by the signal at the end and not
  // here.
  done.Subscribe(this, &HUD::LoadingAnimationOutFinished);
  if (animationFinishedDelegate) done.Subscribe(this, std::move(animationFinishedDelegate));
  currentLoadingPrefab->HideLoadingScreen();
}

// Also called by ShowLoadingScreen, possibly with no cover up. Clearing the reference makes a
// later HideLoadingScreen return at once.
void HUD::LoadingAnimationOutFinished() {
  if (currentLoadingPrefab) World::Destroy(currentLoadingPrefab->object);
  currentLoadingPrefab = nullptr;
}
