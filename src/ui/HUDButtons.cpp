// What the buttons of the display do.
#include "boss/BossController.h"
#include "boss/panels/BloodCustomizationPanel.h"
#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "progression/ObjectiveReminderScript.h"
#include "progression/panels/ObjectivePanel.h"
#include "server/AccountModel.h"
#include "server/panels/LoginPanelScript.h"
#include "social/FriendsController.h"
#include "social/MultiplayerController.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "stages/map/MapController.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/OptionPanel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"

// Turns clicks on the display's buttons into panels, mode changes and stage changes. Leaving for
// the map takes two steps, since the map is loaded from the callback of the loading screen. The
// upgrade and customization handlers ignore clicks once mainMenuOpen is false. The objectives
// check mark depends on two flags that also follow the objective panel, and the multiplayer button
// puts a one-time account prompt before its action.
void HUD::ResetButtonClicked() {
  PlayClick();
  CloseMainMenu(false);
  StageController::instance()->LoadLastStage(nullptr);
  BossController::instance()->ResetAllBosses();
  NarratorModel::instance()->MarkResetButtonUsed();
  GameController::instance()->StageResetDelegate();
}

void HUD::MapButtonClicked() {
  AudioController::instance()->PlayUISound(SoundEnum::soundGetItem, 1);
  // False means the player is being asked about an unsaved weapon skin, so the stage must stay as
  // it is and nothing below may run.
  if (!CloseMainMenu(true)) return;
  ShowLoadingScreen([this] { LoadingAnimationFinished(); });
  DimHeart(true);
  // Drops still on the stage are collected before listeners hear of the reset.
  DroppedItem::CollectAllItemsNow();
  GameController::instance()->StageResetDelegate();
}

// Waits for the callback of ShowLoadingScreen, so the display is already gone from view when the
// map is loaded.
void HUD::LoadingAnimationFinished() {
  MapController::instance()->LoadLastMap(false);
}

void HUD::UpgradeButtonClicked() {
  if (!mainMenuOpen) return;  // it is leaving
  PlayClick();
  // If an unsaved choice keeps the customization panel open, the upgrade mode stays as it was.
  if (HideWeaponCustomizationPanel()) SetUpgrading(!isUpgrading);
}

// Listeners hear of real changes only: setting false when it is false already returns before the
// delegate.
void HUD::SetUpgrading(bool nowUpgrading) {
  if (std::exchange(isUpgrading, nowUpgrading) == nowUpgrading) return;
  GameController::instance()->UpgradeButtonClickedDelegate(isUpgrading);
}

void HUD::HeartButtonClicked() {
  PlayClick();
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  // A living boss just answers with a line; TryUseHeart is not reached, so no heart is asked for.
  if (!boss->IsDead()) {
    boss->PlayBossTextFromID(BossTextID::NotDead);
  } else if (PlayerModel::instance()->TryUseHeart()) {
    BossController::instance()->ReviveAllBosses();
    MultiplayerController::instance()->ReviveAllBosses();
  } else {
    boss->PlayBossTextFromID(BossTextID::NoMoreRevive);
  }
}

namespace {
// An account has its uses among friends. Whatever the player answers, he goes on.
void ShowAccountPrompt(std::function<void()> goOn) {
  const auto panel = PanelModel::Open<AlertPanelScript>("AccountCreationPromptPanel");
  panel->SetYesButtonText(Localized("PANEL_OKAY"));
  panel->SetDescription("ACCOUNT_CREATION_PANEL_PROMPT_DESC");
  for (auto* answer : {&panel->yesButtonDelegate, &panel->closeButtonDelegate}) {
    // The function is captured by value because the answer comes long after ShowAccountPrompt has
    // returned.
    answer->Subscribe(HUD::instance(), [goOn](Ref<AlertPanelScript>) { goOn(); });
  }
}
}  // namespace

void HUD::MultiplayerButtonClicked() {
  if (BossBattleController::IsDoingBattleSequence()) {
    NotificationModel::instance()->CreateNotification("MULTIPLAYER_DISABLED_NOTIFICATION");
    return;
  }
  PlayClick();
  // Chosen before the prompt is considered, so the direct path and the answered prompt end in the
  // same action.
  std::function<void()> action;
  if (AccountModel::AccountExists()) {
    multiplayerButtonAlwaysShow = true;
    action = [] { FriendsController::instance()->ShowFriendsPanelWrapper(); };
  } else {
    action = [] { LoginPanelScript::Open(LoginPanelMode::CreateAccount); };
  }
  bool& promptWasShown = PlayerModel::instance()->shownAccountCreationPrompt;
  // Reads the old value and sets the flag in one step: the first click gets the prompt, later ones
  // go straight to the action.
  if (std::exchange(promptWasShown, true)) {
    action();
  } else {
    ShowAccountPrompt(action);
  }
}

void HUD::UpdateMultiplayerCounter(int count) {
  multiplayerCounter->SetActive(count > 0);
  multiplayerCounterText->SetText(count > 0 ? std::to_string(count) : "");
}

void HUD::OptionsButtonClicked() {
  PanelModel::Open<OptionPanel>("OptionsPanel");
  PlayClick();
}

void HUD::BloodButtonClicked() {
  PlayClick();
  PanelModel::Open<BloodCustomizationPanel>("BloodPanel");
}

void HUD::ObjectivesButtonClicked() {
  PanelModel::Open<ObjectivePanel>("ObjectivePanel");
  showingObjectivePanel = true;
  ObjectiveCompleteIcon(false);
  PlayClick();
  objectiveReminder->MoveOutReminder();
}

void HUD::ObjectiveCompleteIcon(bool iShow) {
  // Hiding gets through at any time. Showing is dropped while the mark is up or the panel is open,
  // until ObjectivePanelClosed clears that flag.
  if (iShow && (showingObjectiveComplete || showingObjectivePanel)) return;
  showingObjectiveComplete = iShow;
  objectiveCheckMark->SetActive(iShow);
}

void HUD::WeaponCustomizationButtonClicked() {
  if (!mainMenuOpen) return;
  PlayClick();
  if (!WeaponCustomizationPanelShowing()) {
    ShowWeaponCustomizationPanel(WeaponController::instance()->lastSelectedWeapon);
  }
}

void HUD::UpdateWeaponCustomizationIcon(WeaponID weaponID) {
  weaponCustomizationIcon->SetSprite("weaponIcon" + ToName(weaponID));
}
