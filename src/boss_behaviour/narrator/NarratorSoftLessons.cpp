// Lessons that wait until the player opens the main menu, and then point at what he has never used there. One
// waits at a time.
#include "boss_behaviour/narrator/Narrator.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"
#include "progression/AnalyticsModel.h"
#include "progression/BirdGameButton.h"
#include "progression/panels/StorePanel.h"
#include "ui/HUD.h"
#include "ui/MainMenu.h"

namespace {
// ShowsTab compares these with the selected index of the tab group, so they must follow the order
// of the tabs in the menu.
constexpr int WEAPONS_TAB = 0, STORE_TAB = 2;

bool HasReached(int level) {
  return PlayerModel::instance()->level >= level;
}
}  // namespace

// The group is looked up by its path on each call, so the nodes Top and Tabs must keep their
// names.
Ref<ToggleGroup> Narrator::MenuTabs() const {
  return hud->mainMenu->object->Child("Top/Tabs")->Get<ToggleGroup>();
}

// A closed menu shows no tab, whatever index is still selected in it. Waits that test only this
// therefore also end when the menu closes.
bool Narrator::ShowsTab(int tab) const {
  return hud->IsMainMenuOpen() && MenuTabs()->SelectedIndex() == tab;
}

// At most one of the two lessons is primed, since either flag turns the call away. The
// subscription and the flag are set together, so the handler is not subscribed twice.
void Narrator::PrimeResetButtonSoftTutorial() {
  if (resetButtonSoftTutorialPrimed || birdGameSoftTutorialPrimed) return;
  if (!HasReached(VNConst::LEVEL_TO_VERIFY_RESET_BUTTON_USED) ||
      NarratorModel::instance()->HasUsedResetButton())
    return;
  Log::Debug("reset button soft tut  primed");
  hud->menuButton->Clicked.Subscribe(this, &Narrator::ResetMenuButtonPressedHandler);
  resetButtonSoftTutorialPrimed = true;
}

void Narrator::UnprimeResetButtonTutorial() {
  // The flag has to fall before the other lesson is primed, because PrimeBirdGameSoftTutorial
  // returns at once while either flag is set.
  hud->menuButton->Clicked.Unsubscribe(this, &Narrator::ResetMenuButtonPressedHandler);
  resetButtonSoftTutorialPrimed = false;
  AnalyticsModel::LogTutorialFinished("ResetButtonSoftTutorial");
  PrimeBirdGameSoftTutorial();
}

// Both leave the menu to a lesson that is running, and come back another time.
void Narrator::ResetMenuButtonPressedHandler(Ref<Button>) {
  if (!runningTutorial) RestartRoutine("ResetTutorialHelper", ResetTutorialHelper());
}

Routine Narrator::ResetTutorialHelper() {
  const auto isUsed = [] { return NarratorModel::instance()->HasUsedResetButton(); };
  runningTutorial = true;
  // On another tab the loop only looks again each frame. If the menu closes before the button is
  // used, the lesson ends but stays primed, and the next click on the menu button starts it again.
  while (hud->IsMainMenuOpen() && !isUsed()) {
    if (ShowsTab(WEAPONS_TAB)) {
      HighlightObject(hud->resetButton->object, false, true, true, {-0.01f, 0.25f, 0});
      PlayMessage(NarratorMessageID::ResetButtonIntro);
      co_await Until([=, this] { return isUsed() || !ShowsTab(WEAPONS_TAB); });
      UnhighlightAll();
      // "This button" has gone from the screen, and the map may come next.
      if (messageAlreadyInQueue(NarratorMessageID::ResetButtonIntro))
        RemoveMessage(NarratorMessageID::ResetButtonIntro);
    }
    co_await NextFrame();
  }
  if (isUsed()) UnprimeResetButtonTutorial();
  runningTutorial = false;
}

// The counterpart of PrimeResetButtonSoftTutorial, with its own level and its own mark in the
// model. Each lesson primes the other when it finishes, and the marks end the chain.
void Narrator::PrimeBirdGameSoftTutorial() {
  if (resetButtonSoftTutorialPrimed || birdGameSoftTutorialPrimed) return;
  if (!HasReached(VNConst::LEVEL_TO_VERIFY_BIRD_GAME_PLAYED) ||
      NarratorModel::instance()->HasPlayerPlayedBirdgame()) {
    return;
  }
  Log::Debug("bird game soft tut primed primed");
  hud->menuButton->Clicked.Subscribe(this, &Narrator::BirdGameMenuButtonPressedHandler);
  birdGameSoftTutorialPrimed = true;
}

void Narrator::UnprimeBirdGameTutorial() {
  hud->menuButton->Clicked.Unsubscribe(this, &Narrator::BirdGameMenuButtonPressedHandler);
  birdGameSoftTutorialPrimed = false;
  AnalyticsModel::LogTutorialFinished("BirdGameSoftTutorial");
  PrimeResetButtonSoftTutorial();
}

void Narrator::BirdGameMenuButtonPressedHandler(Ref<Button>) {
  if (!runningTutorial) RestartRoutine("BirdGameTutorialHelper", BirdGameTutorialHelper());
}

// First to the store, and there to the game.
Routine Narrator::BirdGameTutorialHelper() {
  const auto isPlayed = [] { return NarratorModel::instance()->HasPlayerPlayedBirdgame(); };
  // Without an entry for the game the loop is skipped, and the lesson stays primed unless the game
  // has been played.
  const auto entry =
      hud->storePanel->Get<StorePanel>()->storeScollList->object->GetBelow<BirdGameButton>(true);
  while (entry && hud->IsMainMenuOpen() && !isPlayed()) {
    // The tab is remembered for this pass, and the wait below ends when it changes. Opened on the
    // weapons tab, the first pass lights up the store tab; choosing it ends the wait, and the
    // second pass lights up the game's button and plays the message.
    const bool isInStore = ShowsTab(STORE_TAB);
    HighlightObject(isInStore ? entry->birdGameButton->object : hud->storeTab->object, false, true, true,
                    Vec3(0));
    if (isInStore) PlayMessage(NarratorMessageID::BirdGameIntro);
    co_await Until(
        [=, this] { return isPlayed() || !hud->IsMainMenuOpen() || ShowsTab(STORE_TAB) != isInStore; });
    UnhighlightAll();
    co_await NextFrame();
  }
  // Leaving here keeps the subscription and the flag, so the lesson returns with a later click on
  // the menu button.
  if (!isPlayed()) co_return;
  RemoveMessage(NarratorMessageID::BirdGameIntro);
  UnprimeBirdGameTutorial();
}
