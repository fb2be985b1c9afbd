#include "boss/BossSpecialScripts.h"
#include "stages/OnStage.h"

namespace {

using CoffinBoxScriptTest = OnStage;

TEST_F(CoffinBoxScriptTest, ReturnsASkeletonForAWhileWithHisHealth) {
  Enter(StageID::Stage7);
  const Ref<BossScript> boss = Boss();
  World::RunFor(18.5f);  // it has begun to rattle
  const Ref<SceneObject> coffin = Prop("Coffin");
  Touch(coffin->Child("Lid"));
  ASSERT_TRUE(coffin->Child("Open")->IsActive());

  boss->SetHP(boss->CurrentHP() - 7);
  const float health = boss->CurrentHP();
  boss->SetBeingDragged(true);
  for (float time = 0; time < 1.5f && boss; time += 0.1f) {
    boss->MoveBossTo({Vec2(coffin->Position()), 0});
    World::RunFor(0.1f);
  }
  EXPECT_FALSE(Boss());
  World::RunFor(4);
  const auto skeleton = Boss().As<BossSkeletonScript>();
  ASSERT_TRUE(skeleton);
  EXPECT_NEAR(skeleton->CurrentHP(), health, 5);
  World::RunFor(22);
  EXPECT_FALSE(Boss().As<BossSkeletonScript>());
  EXPECT_TRUE(Boss());
}

}  // namespace
