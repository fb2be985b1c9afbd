// Lessons that wait until the player opens the main menu, and then point at what he has never used there.
#include "boss_behaviour/Narrator.h"
#include "progression/AnalyticsModel.h"
#include "ui/HUD.h"
#include "ui/MainMenu.h"

namespace {
constexpr int WEAPONS_TAB = 0;
}

Ref<ToggleGroup> Narrator::MenuTabs() const {
  return hud->mainMenu->object->Child("Top/Tabs")->Get<ToggleGroup>();
}

void Narrator::PrimeResetButtonSoftTutorial() {
  if (resetButtonSoftTutorialPrimed || NarratorModel::instance()->HasUsedResetButton()) return;
  Log::Debug("reset button soft tut  primed");
  hud->menuButton->Clicked.Subscribe(this, &Narrator::ResetMenuButtonPressedHandler);
  resetButtonSoftTutorialPrimed = true;
}

void Narrator::UnprimeResetButtonTutorial() {
  hud->menuButton->Clicked.Unsubscribe(this, &Narrator::ResetMenuButtonPressedHandler);
  resetButtonSoftTutorialPrimed = false;
  AnalyticsModel::LogTutorialFinished("ResetButtonSoftTutorial");
}

void Narrator::ResetMenuButtonPressedHandler(Ref<Button>) {
  if (hud->IsMainMenuOpen()) RestartRoutine("ResetTutorialHelper", ResetTutorialHelper());
}

// Runs as long as the menu is open, and only points at the button while the weapons tab shows it.
Routine Narrator::ResetTutorialHelper() {
  const auto isOnWeaponsTab = [this] { return MenuTabs()->SelectedIndex() == WEAPONS_TAB; };
  const auto isUsed = [] { return NarratorModel::instance()->HasUsedResetButton(); };
  runningTutorial = true;
  while (hud->IsMainMenuOpen() && !isUsed()) {
    co_await Until([=, this] { return isOnWeaponsTab() || !hud->IsMainMenuOpen(); });
    if (!hud->IsMainMenuOpen()) break;
    HighlightObject(hud->resetButton->object, false, true, true, {-0.01f, 0.25f, 0});
    PlayMessage(NarratorMessageID::ResetButtonIntro);
    co_await Until([=, this] { return isUsed() || !hud->IsMainMenuOpen() || !isOnWeaponsTab(); });
    UnhighlightAll();
  }
  if (isUsed()) UnprimeResetButtonTutorial();
  runningTutorial = false;
}
