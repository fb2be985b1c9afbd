#include "boss/BossSpecialScripts.h"
#include "boss/LiveBoss.h"
#include "boss_behaviour/CreateBossActionStates.h"

namespace {

class SpecialBoss : public LiveBoss {
 protected:
  Ref<BossScript> Turn(BossSpecialType type) {
    Ref<BossScript> special;
    bosses->SpecialBossSpawnedDelegate.Subscribe(
        bosses.Get(), [&](Ref<BossScript> boss, BossSpecialType) { special = boss; });
    bosses->SpawnSpecialBoss(type, bosses->GetLocalBoss()->currentBossInfo, "Ann", Vec3(0), 200, 0);
    bosses->SpecialBossSpawnedDelegate.Clear();  // he may call helpers himself later
    return special;
  }
};

TEST_F(SpecialBoss, SnowmanSkeletonAndFrogStandInForHim) {
  const struct {
    BossSpecialType type;
    const char *awake, *down;
  } cases[] = {{BossSpecialType::SNOWMAN, "SnowmanBossHead", "SnowmanBossHeadDead"},
               {BossSpecialType::SKELETON, "Wound_Skeleton_Head_0", "Wound_Skeleton_HeadBroke_0"},
               {BossSpecialType::FROG, "FrogMagic_Head", "FrogMagic_DeadHead"}};
  Spawn();
  for (const auto& [type, awake, down] : cases) {
    const auto boss = Turn(type).As<StandInBossScript>();
    ASSERT_TRUE(boss);
    EXPECT_EQ(bosses->GetLocalBoss(), boss);
    EXPECT_EQ(boss->headImage->SpriteName(), awake);
    Hit(boss, 250, 0, WoundID::Cut);
    World::RunFrame();
    EXPECT_TRUE(boss->bossDead);
    EXPECT_EQ(boss->headImage->SpriteName(), down);
    boss->ReviveBoss();
    EXPECT_EQ(boss->headImage->SpriteName(), awake);
  }
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(SpecialBoss, ACustomLookGoesToTheBossWhoComesBack) {
  bosses->AddNewCustomBoss();
  bosses->AddNewCustomBoss();
  bosses->SpawnCustomBoss(1, "Ann", Vec3(0), 200, 0);
  const auto snowman = Turn(BossSpecialType::SNOWMAN);
  snowman->LoadCustomBossCustomization(2);
  const auto boss = bosses->GetLocalBoss();
  EXPECT_NE(boss, snowman);
  EXPECT_EQ(boss->currentBossInfo, looks->GetCustomBoss(1));
}

TEST_F(SpecialBoss, HelpersAreNobodysBossAndVanishWhereTheyStand) {
  const auto boss = Spawn();
  for (const BossSpecialType type : {BossSpecialType::TINYBOSS, BossSpecialType::DUPLICATEBOSS}) {
    const auto helper = Turn(type).As<HelperBossScript>();
    EXPECT_EQ(bosses->GetLocalBoss(), boss);
    World::RunFor(1);
    helper->MoveBossTo({3, 1, 0});
    const Vec3 place = helper->body->object->Position();
    helper->KillBoss(true);
    const auto puff = World::Find("VanishPuff(Clone)");
    ASSERT_TRUE(puff);
    EXPECT_LT(glm::distance(puff->Position(), place), 0.01f);
    World::RunFor(10.1f);
    EXPECT_FALSE(helper);
  }
}

TEST_F(SpecialBoss, ConjuresOneDuplicateAtATime) {
  const auto boss = Spawn();
  boss->actionTimer = 1000;
  const auto conjure = [&] {
    boss->bossActionMachine->SwitchToState(BossActionStateID::CreateDuplicateBoss);
    World::RunFor(2.2f);
    EXPECT_TRUE(boss->isInvincible);
    World::RunFor(3.2f);
    EXPECT_FALSE(boss->isInvincible);
    return World::FindAll<BossDuplicateScript>().size();
  };
  EXPECT_EQ(conjure(), 1);
  EXPECT_EQ(conjure(), 1);
  game->StageResetDelegate();
  World::RunFrame();
  EXPECT_EQ(World::FindAll<BossDuplicateScript>().size(), 0);
  EXPECT_EQ(conjure(), 1);
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

}  // namespace
