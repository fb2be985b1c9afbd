/*
 * Opens the panels listed in PANELS one by one in a running game and holds them to common rules:
 * an alert covers them, Back closes the alert first and then the panel, and their buttons make a
 * sound. Panels are destroyed between rounds so that none disturbs the next.
 */
#include <gtest/gtest.h>

#include "core/Hand.h"
#include "core/StartGame.h"
#include "platform/sound/SoundSource.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/AllPanels.h"

namespace {
TEST(EveryPanel, LiesBehindAMessageOutOfReachAndClosesAfterIt) {
  StartGame();
  World::RunFor(1);
  for (const char* name : PANELS) {
    const auto panel = PanelModel::Open<PanelScript>(name);
    World::RunFor(0.5f);
    const auto message = PanelModel::instance()->CreateAlertPanel("Hello", AlertPanelSize::Normal);
    World::RunFor(0.5f);
    for (const auto& control : panel->object->GetAllBelow<Control>()) {
      EXPECT_FALSE(control->IsInReach()) << name << ": " << control->object->Name();
    }
    // A greater z lies farther back, so pictures of the panel must exceed that of the alert's dark
    // veil.
    const float veil = message->object->Child("Dark")->Position().z;
    for (const auto& picture : panel->object->GetAllBelow<Renderer>()) {
      EXPECT_GT(picture->object->Position().z, veil) << name << ": " << picture->object->Name();
    }
    PressBack();
    World::RunFor(0.5f);
    EXPECT_FALSE(message) << name;
    PressBack();
    World::RunFor(0.5f);
    EXPECT_FALSE(panel) << name;
    // A panel that failed to close would otherwise cover the next one and spoil its checks.
    if (panel) World::Destroy(panel->object);
    World::RunFrame();
  }
}

std::set<int> SoundsNow() {
  std::set<int> sounds;
  for (const auto& source : World::FindAll<SoundSource>()) {
    if (source->IsPlaying()) sounds.insert(source->Id());
  }
  return sounds;
}

TEST(EveryPanel, EveryButtonIsHeard) {
  StartGame();
  World::RunFor(1);
  for (const std::string name : PANELS) {
    if (name == "MapBuildingPanel") continue;  // a building has to open it
    // The number of buttons is known only once the panel is open. So 1 lets the first round begin:
    // three buttons make three rounds, none ends at the break.
    size_t count = 1;
    for (size_t i = 0; i < count; ++i) {
      const auto panel = PanelModel::Open<PanelScript>(name);
      World::RunFor(1.5f);
      auto buttons = panel->object->GetAllBelow<Button>();
      std::erase_if(buttons, [](const auto& button) {
        return !button->IsInReach() || button->object->Name() == "Logo";  // a secret way to support
      });
      count = buttons.size();
      if (i >= count) break;
      const std::string button = buttons[i]->object->Name();
      const std::set<int> before = SoundsNow();
      buttons[i]->Click();
      // True if nothing new plays since the click. It needs sorted ranges, which std::set
      // provides.
      EXPECT_FALSE(std::ranges::includes(before, SoundsNow())) << name << ": " << button;
      for (const auto& open : World::FindAll<PanelScript>()) World::Destroy(open->object);
      World::RunFrame();
    }
  }
}
}  // namespace
