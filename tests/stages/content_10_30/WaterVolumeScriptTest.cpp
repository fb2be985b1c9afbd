/*
 * Tests stages that hold water, by running the game world for measured stretches of time. Each
 * test enters a stage, picks out the water, the mines or the boss, lets time pass and compares
 * heights or health. The water rises and sinks as that time runs, so the waits belong to the
 * checks: a shorter one would look at it half way. The mine tests share the fixture under another
 * name.
 */
#include "boss/BossEnums.h"
#include "core/Hand.h"
#include "stages/OnStage.h"
#include "stages/content_10_30/WaterVolumeScript.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

using WaterVolumeScriptTest = OnStage;

TEST_F(WaterVolumeScriptTest, FloodsTheStageFloatsTheBossAndDrainsAgain) {
  Enter(StageID::Stage13);
  const Ref<BossScript> boss = Boss();
  const auto water = stages->currentStage->object->GetBelow<WaterVolumeScript>();
  World::RunFor(0.5f);
  // Taken before the water has risen, as the measure for both later checks: his head must come
  // more than 1.5 above it afloat, and end less than 0.5 above it once drained.
  const float standing = boss->head->object->Position().y;
  EXPECT_FALSE(BossScript::IsInWater());
  World::RunFor(14);
  EXPECT_NEAR(water->object->LocalPosition().y, water->fullHeight, 0.01f);
  EXPECT_NEAR(water->waterScript->meshTopOffset, 1, 0.01f);
  EXPECT_TRUE(BossScript::IsInWater());
  float highest = standing;  // he bobs up and down
  for (int frame = 0; frame < 180; ++frame) {
    World::RunFrame();
    highest = std::max(highest, boss->head->object->Position().y);
  }
  EXPECT_GT(highest, standing + 1.5f);
  // No frame runs between the two calls, so the later one has to win: twelve seconds on, the water
  // must lie at its drained height.
  water->MoveWaterIn();
  water->MoveWaterOut();
  World::RunFor(12);
  EXPECT_NEAR(water->object->LocalPosition().y, water->drainedHeight, 0.01f);
  EXPECT_FALSE(BossScript::IsInWater());
  EXPECT_LT(boss->head->object->Position().y, standing + 0.5f);
  // The gravity flag belongs to the class and not to a stage object, so it could outlast the
  // stage; loading another one has to clear it.
  stages->LoadStage(StageID::Stage1, nullptr);
  World::RunFor(0.1f);
  EXPECT_FALSE(StageController::deviceRotationGravity);
}

// What has no weight must not be lifted over him, nor stopped half way.
TEST_F(WaterVolumeScriptTest, WeaponsReachHimAcrossTheWater) {
  Enter(StageID::Stage13);
  World::RunFor(8);
  using enum WeaponID;
  for (const WeaponID weapon : {AttackDrone, MarioPlant, AK47, Rocket, GlowingDisc, Tomato, BrainLeech}) {
    // The check at the end compares with full health, so harm from the weapon before must be
    // undone first, or it would pass for a hit by this one.
    WeaponController::instance()->ResetWeapons();
    BossController::instance()->ResetBoss(Boss());
    World::RunFor(0.5f);
    Boss()->MoveBossTo({-6, -2.5f, 0});
    WeaponController::instance()->SelectWeapon(weapon);
    World::RunFor(0.5f);
    // He was put at x -6 and the tap falls at x 6, so the weapon has twelve units to cross.
    Hand().Tap({6, -2, 0});
    World::RunFor(8);
    EXPECT_TRUE(Boss()->CurrentHP() < Boss()->GetMaxHealth()) << ToName(weapon);
  }
}

TEST_F(WaterVolumeScriptTest, StaysDryUntilWaterIsLetIn) {
  Enter(StageID::Stage23);
  const auto wash = stages->currentStage->object->GetBelow<WaterVolumeScript>();
  int wetSeconds = 0;
  for (int second = 0; second < 400; ++second) {
    World::RunFor(1);
    // Adds 1 for a second that ends with the water above its drained height, so 6 to 39 of the 400
    // samples may be wet.
    wetSeconds += wash->object->LocalPosition().y > wash->drainedHeight;
  }
  EXPECT_GT(wetSeconds, 5) << "the mouth was never washed";
  EXPECT_LT(wetSeconds, 40) << "two washes at most, which drain again at once";
}

using SeaMines = OnStage;

TEST_F(SeaMines, DriftInTheWaterUntilTheyMeetTheBoss) {
  Enter(StageID::Stage13, {1});
  const Ref<BossScript> boss = Boss();
  const Ref<SceneObject> released = Prop("Mines/Released");
  int hits = 0, hitsAfloat = 0;
  for (int second = 0; second < 60; ++second) {
    const float health = boss->CurrentHP();
    World::RunFor(1);
    // Counts a second in which he lost health once, however many mines went off in it. Seconds 0
    // to 14 go to the first counter, 15 to 59 to the other.
    if (boss->CurrentHP() < health) ++(second < 15 ? hits : hitsAfloat);
    for (const auto& mine : released->Children()) {
      if (std::abs(mine->Position().x) < 9) EXPECT_LT(mine->Position().y, 2);
    }
  }
  EXPECT_GT(hits, 0) << "near the ground";
  EXPECT_GT(hitsAfloat, 0) << "at the surface";
}

TEST_F(SeaMines, HurtThePlayersOwnBossWhoeverSetsThemOff) {
  Enter(StageID::Stage13);
  const Ref<BossScript> own = Boss();
  const Ref<BossScript> guest = BossController::instance()->SpawnBoss(BossID::DozOffice, "Ann", Vec3(5, 0, 0),
                                                                      BossScript::DEFAULT_MAX_HP, 0);
  World::RunFor(0.2f);
  // The mine is laid on the guest's body, so he is the one who sets it off, yet the 20 points come
  // off the player's own boss.
  World::Copy(Templates::Load("Prefabs/Stages/Stage13/Mine"), guest->body->object->Position());
  World::RunFor(0.2f);
  EXPECT_EQ(own->CurrentHP(), own->GetMaxHealth() - 20);
  EXPECT_EQ(guest->CurrentHP(), guest->GetMaxHealth());
}

}  // namespace
