/*
 * Tests a coffin that shuts the boss in and sends a skeleton out in his place for a while. The
 * fixture opens the lid, holds him there until he goes inactive and notes the health he went in
 * with; the tests then wait, tidy up, start another battle or hold a duplicate there instead.
 */
#include "boss/BossEnums.h"
#include "boss/BossSpecialScripts.h"
#include "progression/CrownBossController.h"
#include "stages/OnStage.h"
#include "ui/HUD.h"

namespace {

class CoffinBoxScriptTest : public OnStage {
 protected:
  void OpenIt() {
    Enter(StageID::Stage7);
    World::RunFor(18.5f);  // it has begun to rattle
    const Ref<SceneObject> coffin = Prop("Coffin");
    Touch(coffin->Child("Lid"));
    ASSERT_TRUE(coffin->Child("Open")->IsActive());
  }
  // Until the lid falls.
  void HoldInside(const Ref<BossScript>& boss) {
    boss->SetBeingDragged(true);
    // Watches the player's own boss, not the one passed in. With a duplicate in hand the loop
    // therefore runs its full 1.5 seconds, unless the wrong one is taken.
    for (float time = 0; time < 1.5f && Boss()->object->IsActive(); time += 0.1f) {
      boss->MoveBossTo({Vec2(Prop("Coffin")->Position()), 0});
      World::RunFor(0.1f);
    }
  }
  void ShutHimIn() {
    OpenIt();
    // Seven is more than the tolerance of 5 in the later checks, so a boss who came back with the
    // health he had before this line would fail them.
    Boss()->SetHP(Boss()->CurrentHP() - 7);
    health = Boss()->CurrentHP();
    HoldInside(Boss());
    EXPECT_FALSE(Boss()->object->IsActive());
  }
  float health = 0;
};

TEST_F(CoffinBoxScriptTest, ReturnsASkeletonForAWhileWithHisHealth) {
  ShutHimIn();
  World::RunFor(4);
  const auto skeleton = Boss().As<BossSkeletonScript>();
  ASSERT_TRUE(skeleton);
  EXPECT_NEAR(skeleton->CurrentHP(), health, 5);
  // With the 4 seconds above, 26 have passed since he was shut in, and the skeleton must have
  // given way to a boss again.
  World::RunFor(22);
  EXPECT_FALSE(Boss().As<BossSkeletonScript>());
  EXPECT_TRUE(Boss());
}

TEST_F(CoffinBoxScriptTest, GivesHimBackToWhoTidiesUp) {
  ShutHimIn();
  HUD::instance()->resetButton->Click();
  World::RunFor(5);
  ASSERT_TRUE(Boss());
  EXPECT_TRUE(Boss()->object->IsActive());
  EXPECT_FALSE(Boss().As<BossSkeletonScript>());
  EXPECT_NEAR(Boss()->CurrentHP(), health, 5);
}

TEST_F(CoffinBoxScriptTest, LeavesAnotherBossAlone) {
  ShutHimIn();
  CrownBossController::instance()->StartCrownBossBattle();
  World::RunFor(5);
  ASSERT_TRUE(Boss());
  EXPECT_TRUE(Boss()->IsCrownBoss());
  EXPECT_FALSE(Boss().As<BossSkeletonScript>());
}

TEST_F(CoffinBoxScriptTest, DoesNotTakeHimForHisHelper) {
  OpenIt();
  BossController::instance()->SpawnSpecialBoss(BossSpecialType::DUPLICATEBOSS, Boss()->CurrentBossInfo(),
                                               Boss()->OwnerPlayerID(), {-3, 0, 0}, 200, 0);
  HoldInside(World::FindAll<BossDuplicateScript>().front());
  EXPECT_TRUE(Boss()->object->IsActive());
}

}  // namespace
