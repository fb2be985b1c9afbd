// The lessons of single levels: each shows one more piece of the display and points at it.
#include "boss_behaviour/Narrator.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "progression/AnalyticsModel.h"
#include "ui/HUD.h"

namespace {
constexpr int FIRST_LEVEL_UP = 2;
constexpr float SLIDE_TIME = 0.5f;
}  // namespace

// Two separate checks. The switch answers only the update that brings a level-up, and only at
// exactly the levels named; the account check below it also runs on updates without a level-up.
void Narrator::PlayerXPUpdatedHandler(int level, int, int, bool hasLevelUp) {
  if (hasLevelUp) {
    switch (level) {
      case FIRST_LEVEL_UP:
        ShowFirstLevelUpUI();
        break;
      case VNConst::LEVEL_UNLOCK_OBJECTIVES:
        DoObjectiveButtonTutorial();
        break;
      case VNConst::LEVEL_TO_VERIFY_RESET_BUTTON_USED:
        PrimeResetButtonSoftTutorial();
        break;
      case VNConst::LEVEL_UNLOCK_WORKSHOP:
        if (HasAssembledWeapon()) {
          if (GameModel::isTestMode) Log::Debug("Dont need assemble weapon tutorial");
        } else {
          StartWeaponAssemblyTutorial();
        }
        break;
      default:
        break;
    }
  }
  // A lesson already running only puts the account prompt off: any later XP update at or above
  // this level comes here again until the prompt counts as shown.
  if (level < VNConst::LEVEL_TO_VERIFY_ACCOUNT || runningTutorial) return;
  if (!ServerVarsModel::multiplayerEnabled) {
    Log::Debug("Skipping multiplayer tutorial because the button is disabled");
  } else if (!PlayerModel::instance()->shownAccountCreationPrompt) {
    StartCreateAccountTutorial();
  }
}

// The panel gets one frame to appear before it is looked up. The reference turns false when the
// panel is destroyed, which ends the wait; if none was found, it is false from the start and
// nothing is waited for.
Routine Narrator::WaitForLevelUpPanel() {
  co_await NextFrame();
  const Ref<SceneObject> levelUpPanel = World::Find("LevelUpPanel(Clone)");
  co_await Until([levelUpPanel] { return !levelUpPanel; });
}

// The handler must be the one that sets the flag passed with it, or the wait ends only when the
// button is destroyed.
Routine Narrator::WaitForPress(Ref<Button> button, void (Narrator::*handler)(Ref<Button>), bool Narrator::*isPressed) {
  // Cleared before subscribing, so that a press from an earlier lesson does not count.
  this->*isPressed = false;
  button->Clicked.Subscribe(this, handler);
  co_await Until([=, this] { return this->*isPressed || !button; });
  if (button) button->Clicked.Unsubscribe(this, handler);
  UnhighlightAll();
}

void Narrator::ShowFirstLevelUpUI() {
  hud->SetPlayerInfoButtonHidden(false, SLIDE_TIME);
  if (!GameModel::IsIPad()) StartRoutine("FirstLevelUpUIIphoneHelper", FirstLevelUpUIIphoneHelper());
}

// On phones the side buttons only come with the menu.
Routine Narrator::FirstLevelUpUIIphoneHelper() {
  co_await WaitForLevelUpPanel();
  co_await Seconds(1);
  if (hud->IsMainMenuOpen()) co_return;
  hud->MovePlayerInfoButtonOut();
  hud->MoveMultiplayerButtonOut();
}

void Narrator::DoObjectiveButtonTutorial() {
  StartRoutine("ObjectiveButtonTutorialHelper", ObjectiveButtonTutorialHelper());
}

Routine Narrator::ObjectiveButtonTutorialHelper() {
  runningTutorial = true;
  hud->SetObjectiveButtonHidden(false, SLIDE_TIME);
  // 0.5 + 0.01 = 0.51 seconds, just past the slide, so the button has arrived before it is
  // highlighted.
  co_await Seconds(SLIDE_TIME + 0.01f);
  clearAllMessages();
  HighlightObject(hud->objectivesButton->object, false, true, true, {0, -0.4f, 0});
  objectiveButtonPressed = false;
  hud->objectivesButton->Clicked.Subscribe(this, &Narrator::ObjectiveButtonPressedDelegate);
  // Leaving the game also ends the wait, or runningTutorial would stay set and hold back the
  // account prompt.
  co_await Until([this] {
    return objectiveButtonPressed || GameController::instance()->currentGameState != GameState::InGame;
  });
  hud->objectivesButton->Clicked.Unsubscribe(this, &Narrator::ObjectiveButtonPressedDelegate);
  UnhighlightAll();
  AnalyticsModel::LogTutorialFinished("ObjectiveTutorial");
  runningTutorial = false;
}

// Leads in two steps, first to the menu button and then to the multiplayer button inside. It sets
// runningTutorial but leaves it set on return, so the caller must clear it, as CreateAccountHelper
// does.
Routine Narrator::LeadToMultiplayerButton() {
  runningTutorial = true;
  co_await WaitForLevelUpPanel();
  clearAllMessages();
  introMenuOpened = false;
  HighlightObject(hud->menuButton->object, false, true, false, {0, -0.35f, 0});
  co_await Until([this] { return introMenuOpened; });
  UnhighlightAll();
  hud->SetMultiplayerButtonHidden(false, 0);  // a quick player may not have met it yet
  co_await Seconds(0.3f);
  HighlightObject(hud->multiplayerButton->object, true, true, false, {0, -0.35f, 0});
  co_await WaitForPress(hud->multiplayerButton, &Narrator::AccountButtonClicked, &Narrator::introAccountButtonPressed);
}

void Narrator::StartCreateAccountTutorial() {
  StartRoutine("CreateAccountHelper", CreateAccountHelper());
}

Routine Narrator::CreateAccountHelper() {
  co_await LeadToMultiplayerButton();
  runningTutorial = false;
}
