#include <gtest/gtest.h>

#include "core/Hand.h"
#include "core/StartGame.h"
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
    if (panel) World::Destroy(panel->object);
    World::RunFrame();
  }
}
}  // namespace
