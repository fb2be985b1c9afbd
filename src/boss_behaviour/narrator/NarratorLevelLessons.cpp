// The lessons of single levels: each shows one more piece of the display and points at it.
#include "boss_behaviour/narrator/Narrator.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "progression/AnalyticsModel.h"
#include "server/AccountModel.h"
#include "server/SecurityModel.h"
#include "social/panels/FriendsPanelScript.h"
#include "stages/framework/DroppedItem.h"
#include "stages/map/MapScript.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"

namespace {
constexpr int FIRST_LEVEL_UP = 2;
constexpr float SLIDE_TIME = 0.5f;
constexpr float REWARD_DELAY = 0.6f;
const Vec3 BELOW{0, -0.5f, 0};
}  // namespace

// The lessons in the switch belong to the moment one exact level is reached. The account and
// multiplayer part below is asked at later updates too, from LEVEL_TO_VERIFY_ACCOUNT on, so a
// lesson that could not start now gets another chance.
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
      case VNConst::LEVEL_UNLOCK_MAP:
        StartStageTutorial();
        break;
      case VNConst::LEVEL_TO_VERIFY_BIRD_GAME_PLAYED:
        PrimeBirdGameSoftTutorial();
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
  // Two lessons at once would fight over the one highlight and the held line.
  if (level < VNConst::LEVEL_TO_VERIFY_ACCOUNT || runningTutorial) return;
  if (!ServerVarsModel::multiplayerEnabled) {
    Log::Debug("Skipping multiplayer tutorial because the button is disabled");
  } else if (!PlayerModel::instance()->shownAccountCreationPrompt) {
    StartCreateAccountTutorial();
  } else if (SecurityModel::instance()->isTimeSynced && AccountModel::AccountExists() &&
             !NarratorModel::instance()->HasDoneMultiplayerTutorial()) {
    StartMultiplayerTutorial();
  }
}

// The knock-out that brought the level brings a reward too, a moment later.
Routine Narrator::WaitForLevelUpPanel() {
  // The delay comes first: asked right away, no panel might be open yet, and the wait would be
  // over before the reward shows.
  co_await Seconds(REWARD_DELAY);
  co_await Until([] { return !PanelModel::instance()->IsAnyPanelOpen(); });
}

// The caller highlights the button beforehand and names a handler and the flag which that handler
// has to set. The flag is cleared first, so an old press does not count. A button that is gone
// ends the wait as well, so a caller who needs a real press has to look at the flag afterwards.
Routine Narrator::WaitForPress(Ref<Button> button, void (Narrator::*handler)(Ref<Button>),
                               bool Narrator::* isPressed) {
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
  // HighlightObject remembers the place it finds, so it is called only after the slide: 0.51
  // seconds against 0.5. Sooner, UnhighlightAll would put the button back to a spot halfway.
  co_await Seconds(SLIDE_TIME + 0.01f);
  clearAllMessages();
  // No cover is laid, so the button needs no raising and keeps its own depth.
  HighlightObject(hud->objectivesButton->object, false, true, true, {0, -0.4f, 0});
  objectiveButtonPressed = false;
  hud->objectivesButton->Clicked.Subscribe(this, &Narrator::ObjectiveButtonPressedDelegate);
  // Leaving InGame also ends the wait, so that runningTutorial does not stay up and block the
  // account lessons.
  co_await Until([this] {
    return objectiveButtonPressed || GameController::instance()->currentGameState != GameState::InGame;
  });
  hud->objectivesButton->Clicked.Unsubscribe(this, &Narrator::ObjectiveButtonPressedDelegate);
  UnhighlightAll();
  AnalyticsModel::LogTutorialFinished("ObjectiveTutorial");
  runningTutorial = false;
}

void Narrator::StartStageTutorial() {
  hud->SetMapButtonHidden(false);
  StartRoutine("StageTutorialHelper", StageTutorialHelper());
}

Routine Narrator::StageTutorialHelper() {
  const auto isOnMap = [] { return GameController::instance()->currentGameState == GameState::Map; };
  runningTutorial = true;
  co_await WaitForLevelUpPanel();
  clearAllMessages();
  // Cleared after the wait for the panels, so a menu opened before this point does not count.
  introMenuOpened = false;
  Log::Debug("Play stage sequence 1");
  HoldMessage(NarratorMessageID::NewStageSequence1);
  HighlightObject(hud->menuButton->object, false, true, false, BELOW);
  co_await Until([this] { return introMenuOpened; });
  DroppedItem::CollectAllItemsNow();
  ReleaseMessage(NarratorMessageID::NewStageSequence1);
  UnhighlightAll();
  HoldMessage(NarratorMessageID::NewStageSequence2);
  co_await Seconds(0.3f);
  HighlightObject(hud->mapButton->object, true, true, false, BELOW);
  co_await WaitForPress(hud->mapButton, &Narrator::MapButtonClicked, &Narrator::introMapButtonPressed);
  ReleaseMessage(NarratorMessageID::NewStageSequence2);

  co_await Until(isOnMap);
  HoldMessage(NarratorMessageID::NewStageSequence3);
  // Looked up only once the game is in the Map state, which the wait above makes sure of.
  const Ref<MapScript> map = World::FindFirst<MapScript>();
  HighlightObject(map->mapBuilding2->bossPositions.at(0)->object, true, true, false, {0.05f, 1.25f, 0});
  co_await Until([=] { return !isOnMap(); });
  closeImmunity = false;
  // The next line is queued before the old one is removed, so there is one to follow it.
  // closeImmunity comes down first, since the old line is still held.
  PlayMessage(NarratorMessageID::NewStageSequence4);
  RemoveMessage(NarratorMessageID::NewStageSequence3);
  UnhighlightAll();
  hud->SetMultiplayerButtonHidden(false, SLIDE_TIME);
  AnalyticsModel::LogTutorialFinished("StageTutorial");
  runningTutorial = false;
}

// The shared way of the account and the multiplayer lesson. runningTutorial is still set on
// return, and the caller takes it down when its own steps are done.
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
  co_await WaitForPress(hud->multiplayerButton, &Narrator::AccountButtonClicked,
                        &Narrator::introAccountButtonPressed);
}

void Narrator::StartCreateAccountTutorial() {
  StartRoutine("CreateAccountHelper", CreateAccountHelper());
}

// Keeps no record of its own: until shownAccountCreationPrompt is set, a later XP update can start
// it again.
Routine Narrator::CreateAccountHelper() {
  co_await LeadToMultiplayerButton();
  runningTutorial = false;
}

void Narrator::StartMultiplayerTutorial() {
  StartRoutine("MultiplayerHelper", MultiplayerHelper());
}

Routine Narrator::MultiplayerHelper() {
  co_await LeadToMultiplayerButton();
  co_await Seconds(0.3f);
  const Ref<FriendsPanelScript> friends = World::FindFirst<FriendsPanelScript>();
  // Without the friends panel the lesson ends unmarked, and PlayerXPUpdatedHandler may start it
  // again.
  if (friends) {
    HighlightObject(friends->publicMatchButton->object, true, true, false, {0, 0.05f, 0});
    co_await WaitForPress(friends->publicMatchButton, &Narrator::PublicButtonClicked,
                          &Narrator::publicButtonPressed);
    // The wait also ends when the button disappears, so only a press marks the lesson as done.
    if (publicButtonPressed) NarratorModel::instance()->MarkHasDoneMultiplayerTutorial();
  }
  runningTutorial = false;
}
