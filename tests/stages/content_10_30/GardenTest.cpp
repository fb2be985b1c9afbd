#include "stages/OnStage.h"

namespace {

using Garden = OnStage;

// On tablets the whole stage lies lower.
TEST_F(Garden, ItsAntsWalkOnTheGroundOnEveryScreen) {
  for (const auto& [width, height] : {std::pair(1280, 720), std::pair(1024, 768)}) {
    Window::SetSize(width, height);
    Enter(StageID::Stage24, {0});
    for (int second = 0; second < 12; ++second) {
      World::RunFor(1);
      const Ref<SceneObject> ant = World::Find("SideAnt(Clone)");
      ASSERT_TRUE(ant);
      EXPECT_NEAR(ant->Position().y, stages->currentStage->FloorHeight() - 0.1f, 0.3f) << width;
    }
  }
}

// Its depth alone is no reason to fetch a coin back to the middle.
TEST_F(Garden, AnAntKeepsItsCoin) {
  Enter(StageID::Stage24, {0});
  for (int frame = 0; frame < 60 * 40; ++frame) {
    World::RunFrame();
    for (const auto& coin : World::FindAll<DroppedCoin>()) EXPECT_NE(coin->object->Position(), Vec3(0));
  }
}

}  // namespace
