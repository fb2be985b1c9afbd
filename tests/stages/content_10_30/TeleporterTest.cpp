/*
 * Follows the boss from the beam of Stage18 into a glass container and out again. SetUp lets him
 * be caught, so each test begins with a prisoner. He comes free either by tapping the glass or by
 * loading another stage.
 */
#include "core/Hand.h"
#include "stages/OnStage.h"
#include "stages/content_10_30/GlassContainerScript.h"

namespace {

class Teleporter : public OnStage {
 protected:
  void SetUp() override {
    Enter(StageID::Stage18, {0});
    teleport = Prop("Teleport");
    // He waits below the beam until it takes him.
    for (float time = 0; time < 135 && !Prison(); time += 0.5f) {
      const Vec2 below = Vec2(teleport->Child("Beam")->Position()) - Vec2(0, 4);
      // He gets a new target when he is more than 0.4 off to the side, and is otherwise left
      // standing.
      if (std::abs(Boss()->head->object->Position().x - below.x) > 0.4f) Boss()->MoveBossTo({below, 0});
      World::RunFor(0.5f);
    }
  }
  // Null when no container holds him, which serves as the sign of freedom.
  Ref<GlassContainerScript> Prison() const {
    for (const auto& glass : teleport->GetAllBelow<GlassContainerScript>()) {
      if (glass->HasBoss()) return glass;
    }
    return nullptr;
  }

  static void Tap(const Ref<GlassContainerScript>& glass) {
    Hand hand;
    hand.Press(glass->object->Position());
    hand.Hold(0.1f);
    hand.Lift();
    World::RunFor(0.4f);
  }

  Ref<SceneObject> teleport;
};

TEST_F(Teleporter, PutsTheBossBehindGlassUntilItIsTappedDownAndBroken) {
  const auto prison = Prison();
  ASSERT_TRUE(prison);
  EXPECT_TRUE(Boss()->IsHidden());
  World::RunFor(5);
  // Five taps bring the container down, and five more break it.
  for (int i = 0; i < 5; ++i) Tap(prison);
  World::RunFor(1);
  EXPECT_LT(prison->object->Position().y, -1) << "it has fallen";
  for (int i = 0; i < 5; ++i) Tap(prison);
  EXPECT_FALSE(Prison());
  ASSERT_TRUE(Boss());
  EXPECT_FALSE(Boss()->IsHidden());
}

TEST_F(Teleporter, FreesTheBossWhenTheStageGoes) {
  ASSERT_TRUE(Prison());
  stages->LoadStage(StageID::Stage1, nullptr);
  World::RunFor(1);
  ASSERT_TRUE(Boss());
  EXPECT_FALSE(Boss()->IsHidden());
}

}  // namespace
