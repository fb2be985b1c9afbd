#include "core/Hand.h"
#include "stages/OnStage.h"
#include "stages/content_10_30/GlassContainerScript.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

class Teleporter : public OnStage {
 protected:
  void SetUp() override {
    Enter(StageID::Stage18, {0});
    teleport = Prop("Teleport");
    // He waits below the beam until it takes him.
    for (float time = 0; time < 135 && !Prison(); time += 0.5f) {
      const Vec2 below = Vec2(teleport->Child("Beam")->Position()) - Vec2(0, 4);
      if (std::abs(Boss()->head->object->Position().x - below.x) > 0.4f) Boss()->MoveBossTo({below, 0});
      World::RunFor(0.5f);
    }
  }
  Ref<GlassContainerScript> Prison() const {
    for (const auto& glass : teleport->GetAllBelow<GlassContainerScript>()) {
      if (glass->HasBoss()) return glass;
    }
    return nullptr;
  }

  Ref<SceneObject> teleport;
};

TEST_F(Teleporter, PutsTheBossBehindGlassUntilItBreaks) {
  const auto prison = Prison();
  ASSERT_TRUE(prison);
  EXPECT_TRUE(Boss()->IsHidden());
  World::RunFor(5);
  Hand hand;
  const auto tap = [&] {
    hand.Press(prison->object->Position());
    hand.Hold(0.1f);
    hand.Lift();
    World::RunFor(0.4f);
  };
  for (int i = 0; i < 5; ++i) tap();
  World::RunFor(1);
  EXPECT_LT(prison->object->Position().y, -1) << "it has fallen";
  WeaponController::instance()->SelectWeapon(WeaponID::MAC11);  // the weakest of all
  for (int i = 0; i < 120 && Prison(); ++i) tap();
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
