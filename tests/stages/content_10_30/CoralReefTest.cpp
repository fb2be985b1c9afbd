/*
 * Checks how the water of Stage14 acts on a boss: explosions may lift him but not up to the name
 * bar, and his drag grows even if he was spawned on another stage.
 */
#include "stages/OnStage.h"

namespace {

using CoralReef = OnStage;

// In water he comes down slowly, and nobody can hit him behind the display.
TEST_F(CoralReef, KeepsABossWhomABombLiftsBelowTheNameBar) {
  constexpr float NAME_BAR = 3.5f;
  for (const auto& [width, height] : {std::pair(1280, 720), std::pair(1024, 768)}) {
    Window::SetSize(width, height);
    Enter(StageID::Stage14);
    float highest = -10;
    for (int bomb = 0; bomb < 5; ++bomb) {
      const Vec3 below = Boss()->body->object->Position() - Vec3(0, 1.5f, 0);
      for (const auto& part : Boss()->AllBodyParts())
        if (part) part->myRigidBody->AddExplosionForce(8000, below, 5, 1);
      // Thirteen steps of 0.1 seconds follow the rise after each bomb. Sampling in between catches
      // the peak, which a single look after 1.3 seconds could miss.
      for (int i = 0; i < 13; ++i) {
        World::RunFor(0.1f);
        highest = std::max(highest, Boss()->head->object->Position().y);
      }
    }
    EXPECT_GT(highest, 0) << "it did lift him";
    EXPECT_LT(highest, std::min(NAME_BAR, StageScript::VisibleTop()) - 0.3f) << width;
  }
}

TEST_F(CoralReef, SlowsABossWhoWasThereBeforeTheWater) {
  Enter(StageID::Stage1);
  const float inAir = Boss()->head->myRigidBody->drag;
  stages->LoadStage(StageID::Stage14, nullptr);
  World::RunFrame();
  EXPECT_GT(Boss()->head->myRigidBody->drag, 2 * inAir);
}

}  // namespace
