/*
 * Checks that the shadow follows a boss sideways but keeps to the floor's height, narrows as he
 * rises and vanishes when he is hidden.
 */
#include "platform/drawing/Sprite.h"
#include "stages/OnStage.h"

namespace {

class BossShadow : public OnStage {
 protected:
  Ref<Sprite> Shadow() { return Boss()->object->Child("Shadow")->Get<Sprite>(); }
  float Width() { return Shadow()->WorldBounds().Size().x; }
};

TEST_F(BossShadow, StaysOnTheFloorBelowHimAndShrinksAsHeRises) {
  Enter(StageID::Stage1);
  // Taken before he is moved, as the width to compare with.
  const float floor = stages->currentStage->FloorHeight(), below = Width();
  Boss()->MoveBossTo({3, 2, 0});
  World::RunFrame();
  EXPECT_NEAR(Shadow()->object->Position().x, 3, 0.5f);
  EXPECT_FLOAT_EQ(Shadow()->object->Position().y, floor);
  EXPECT_LT(Width(), below);
  Boss()->HideBoss();
  World::RunFrame();
  EXPECT_FALSE(Shadow()->visible);
}
}  // namespace
