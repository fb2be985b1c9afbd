// How a boss in trouble gets away: behind a shield, or along the walls.
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/Hand.h"
#include "core/StartGame.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

namespace {
class BossBattleMovesTest : public testing::Test {
 protected:
  void SetUp() override {
    StartGame();
    boss = BossController::instance()->GetLocalBoss();
    machine = boss->bossActionMachine;
    boss->actionTimer = 1000;
  }
  // Looked up anew on each call, so the result is empty as soon as the shield is gone.
  Ref<BodyPart> Shield() const { return boss->object->GetBelow<BodyPartShield>(); }
  void Hit(const Ref<BodyPart>& part, float damage) {
    boss->AttackBoss(damage, 0, WoundID::None, WeaponID::None, part, BossActionStateID::Ouch);
  }

  Ref<BossScript> boss;
  Ref<BossActionMachine> machine;
};

TEST_F(BossBattleMovesTest, AShieldTakesFiftyPointsForHim) {
  const float hp = boss->CurrentHP();
  machine->SwitchToState(BossActionStateID::BossDefend);
  World::RunFor(1);
  // The blow to the head counts against the shield as well: 19 and 30 make 49 and leave it
  // standing, and the last 1 makes 50 and breaks it. His own health must not change in all this.
  Hit(Shield(), 19);
  Hit(boss->head, 30);  // past the shield
  World::RunFor(0.1f);
  EXPECT_TRUE(Shield());
  Hit(Shield(), 1);
  World::RunFor(0.1f);
  EXPECT_FALSE(Shield());
  EXPECT_NE(machine->CurrentStateID(), BossActionStateID::BossDefend);
  EXPECT_FLOAT_EQ(boss->CurrentHP(), hp);
  // The same blow as before, which now costs him health because nothing stands in front of him.
  Hit(boss->head, 30);
  EXPECT_LT(boss->CurrentHP(), hp);

  machine->SwitchToState(BossActionStateID::BossDefend);  // a new one, for seven seconds
  World::RunFor(6.9f);
  EXPECT_TRUE(Shield());
  World::RunFor(0.2f);
  EXPECT_FALSE(Shield());
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(BossBattleMovesTest, HeStandsUprightBehindTheShield) {
  // Gives him time to come to rest, so that the heights taken next are those of a boss who stands
  // still.
  World::RunFor(2);
  const auto heights = [this] {
    return Vec2(boss->head->object->Position().y, boss->body->object->Position().y);
  };
  const Vec2 standing = heights();
  machine->SwitchToState(BossActionStateID::BossDefend);
  World::RunFor(3);
  EXPECT_LT(glm::distance(heights(), standing), 0.05f);
}

TEST_F(BossBattleMovesTest, ARunGoesRoundTheScreenAndEnds) {
  const int freeze = boss->body->myRigidBody->freeze;
  const float depth = boss->body->object->Position().z;
  // Starts as a point at the origin and grows with each position. As his x must stay below 8.9, a
  // width above 10 means that he has also been left of -1.1, so running up and down one side is
  // not enough.
  Bounds seen{Vec3(0), Vec3(0)};
  for (int run = 0; run < 4; ++run) {  // in a single one he may turn back below the ceiling
    machine->SwitchToState(BossActionStateID::RunAroundScreen);
    // The run has to last through these 295 frames and be over half a second later.
    for (int frame = 0; frame < 295; ++frame) {
      World::RunFrame();
      seen = seen.With(boss->body->object->Position());
    }
    EXPECT_EQ(machine->CurrentStateID(), BossActionStateID::RunAroundScreen);
    World::RunFor(0.5f);
    EXPECT_NE(machine->CurrentStateID(), BossActionStateID::RunAroundScreen);
  }
  EXPECT_GT(seen.Size().x, 10);
  EXPECT_GT(seen.Size().y, 5);
  EXPECT_LT(seen.max.x, 8.9f);
  EXPECT_GT(seen.min.y, -5);
  // From here on, what the run may change for its own ends must be back: the freeze flags, the
  // physics, his depth and the smoke.
  EXPECT_EQ(boss->body->myRigidBody->freeze, freeze);
  EXPECT_FALSE(boss->body->myRigidBody->isKinematic);
  EXPECT_NEAR(boss->body->object->Position().z, depth, 0.01f);
  EXPECT_FALSE(World::Find("SmokePS(Clone)"));
}

TEST_F(BossBattleMovesTest, WeaponsReachHimWhileHeRuns) {
  WeaponController::instance()->SelectWeapon(WeaponID::Uzi);
  machine->SwitchToState(BossActionStateID::RunAroundScreen);
  World::RunFor(0.6f);
  const float hp = boss->CurrentHP();
  Hand hand;
  for (int i = 0; i < 10; ++i) {
    const Vec3 him = boss->body->object->Position();
    // Aims from 3.5 beside him, on the side towards the middle: with him at x 6 the tap lands at
    // 2.5, with him at -6 at -2.5. That keeps it on the screen when he is at a wall.
    hand.Tap({him.x + (him.x > 0 ? -3.5f : 3.5f), him.y + 0.5f, 0});
    World::RunFor(0.2f);
  }
  // The taps end about 2.6 seconds into the run. Being hit must not have thrown him out of it.
  EXPECT_EQ(machine->CurrentStateID(), BossActionStateID::RunAroundScreen);
  EXPECT_LT(boss->CurrentHP(), hp);
}

TEST_F(BossBattleMovesTest, WhatSticksInHimWhileHeRunsStaysThere) {
  machine->SwitchToState(BossActionStateID::RunAroundScreen);
  World::RunFor(1);
  const Vec3 place = boss->offscreenCollider->Position();
  const auto dart =
      World::Copy(Templates::Load("Prefabs/Weapons/DartWeaponPrefab"), place)->Get<WeaponScript>();
  dart->InitWeapon(0);
  // Attached to the collider that is active only during the run, not to a part of his body.
  dart->AttachToObject(boss->offscreenCollider);
  World::RunFor(4.5f);
  ASSERT_FALSE(boss->offscreenCollider->IsActive());
  // The collider is switched off by now, and a dart that still hung on it would have gone with it.
  // It must have been handed over to him, hence the distance to his body.
  ASSERT_TRUE(dart && dart->object->IsActive());
  EXPECT_LT(glm::distance(dart->object->Position(), boss->body->object->Position()), 1);
}

// The wardrobe pins him while he begins or ends a run.
TEST_F(BossBattleMovesTest, ARunEndsInHisPlaneWhenHeIsPinned) {
  // A negative number pins him that long before the run starts, a positive one that long after:
  // -0.2 is just before, 0.2 just after the beginning and 4.8 shortly before the end.
  for (const float pinnedAt : {-0.2f, 0.2f, 4.8f}) {
    if (pinnedAt < 0) {
      boss->Pin({5, 0}, false);
      World::RunFor(-pinnedAt);
    }
    machine->SwitchToState(BossActionStateID::RunAroundScreen);
    if (pinnedAt > 0) {
      World::RunFor(pinnedAt);
      boss->Pin({5, 0}, false);
    }
    World::RunFor(6);
    // The first pass looks at him while he is pinned, the second one a second after the Unpin that
    // closes the first.
    for (const bool isPinned : {true, false}) {
      for (const auto& part : boss->AllBodyParts())
        if (part) EXPECT_NEAR(part->object->Position().z, 0, 0.1f) << pinnedAt << isPinned;
      boss->Unpin(false);
      World::RunFor(1);
    }
  }
}

// Weapons fly in his plane: a piece that has left it cannot be hit.
TEST_F(BossBattleMovesTest, GetsUpInHisPlaneWhateverHappensWhileHeLiesFlat) {
  // Each of these strikes one second after he has been crushed. The first is the plain case to
  // compare the others with.
  const struct {
    const char* name;
    std::function<void()> happens;
  } cases[] = {
      {"nothing", [] {}},
      {"pinned",
       [&] {
         boss->Pin({5, 0}, false);
       }},
      {"taken elsewhere",
       [&] {
         boss->MoveBossTo({-3, 2, 0});
       }},
      {"made to run", [&] { machine->PlayState(BossActionStateID::RunAroundScreen); }},
      {"made to defend himself", [&] { machine->PlayState(BossActionStateID::BossDefend); }},
      {"head cut", [&] { boss->head->CutOffHead(true, 1); }},
      {"a film",
       [&] {
         boss->BeginFinisher(), boss->PerformBossFinisherHeal({0, 1, 0}, 1);
       }},
  };
  for (const auto& [name, happens] : cases) {
    // One boss goes through all the cases, 13 seconds or more for each, so the timer is wound up
    // again every time.
    boss->actionTimer = 1000;
    World::RunFor(2);
    boss->CrushBoss(3);
    ASSERT_TRUE(boss->IsCrushed()) << name;
    World::RunFor(1);
    happens();
    World::RunFor(9);
    // Ends what some of the events leave in force, the pin and the film, so that all cases are
    // judged in the same situation.
    boss->Unpin(true);
    if (boss->IsBossDoingFinisher()) boss->EndFinisher(), boss->PerformFinisherCleanUp();
    World::RunFor(1);
    for (const auto& part : boss->AllBodyParts()) {
      if (!part) continue;
      EXPECT_NEAR(part->object->Position().z, 0, 0.02f) << name << ", " << ToName(part->bodyPartType);
      EXPECT_FALSE(part->myRigidBody->isKinematic) << name;
    }
    // Depth alone would also be right for a boss who lies on the floor in his plane. The head must
    // be well above the body.
    EXPECT_GT(boss->head->object->Position().y - boss->body->object->Position().y, 1) << name;
  }
}
}  // namespace
