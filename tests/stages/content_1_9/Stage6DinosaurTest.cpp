/*
 * Tests two ways in which a dinosaur stage handles the boss, a stamp set off at the puddle and a
 * herd that throws him up.
 */
#include "stages/OnStage.h"

namespace {

using Stage6DinosaurTest = OnStage;

TEST_F(Stage6DinosaurTest, StampsAtTheFourthTouchOfThePuddle) {
  Enter(StageID::Stage6, {0});
  const Ref<SceneObject> puddle = Prop("Dinosaur/PuddleTouch");
  const auto lostAfterTouch = [&] {
    const float before = Boss()->CurrentHP();
    // He is put back over the puddle before each touch, so that a stamp finds him there.
    Boss()->MoveBossTo({Vec2(puddle->Position()) + Vec2(0, 1), 0});
    World::RunFor(0.1f);
    Touch(puddle);
    World::RunFor(2);
    return before - Boss()->CurrentHP();
  };
  for (int tap = 0; tap < 3; ++tap) EXPECT_LE(lostAfterTouch(), 0) << tap;
  EXPECT_GT(lostAfterTouch(), 10);
  // The fourth touch cost him more than 10; the fifth costs nothing, as the count has begun again.
  EXPECT_LE(lostAfterTouch(), 0);
}

TEST_F(Stage6DinosaurTest, ItsHerdThrowsTheBossUp) {
  Enter(StageID::Stage6);
  const float standing = Boss()->head->object->Position().y;
  stages->currentStage->ShowFeature(1, true, true);
  float highest = standing;
  for (int i = 0; i < 50; ++i) {
    World::RunFor(0.1f);
    highest = std::max(highest, Boss()->head->object->Position().y);
  }
  EXPECT_GT(highest, standing + 1);
}

}  // namespace
