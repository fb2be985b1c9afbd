#include "boss/BossSpecialScripts.h"
#include "boss/LiveBoss.h"
#include "boss_behaviour/CreateBossActionStates.h"

namespace {

class SpecialBoss : public LiveBoss {
 protected:
  // Needs a local boss already. The new script is caught from the delegate while it is spawned;
  // the result stays null if none is told of.
  Ref<BossScript> Turn(BossSpecialType type) {
    Ref<BossScript> special;
    // Writes to a local variable by reference, so the subscription must not outlive this call.
    bosses->SpecialBossSpawnedDelegate.Subscribe(
        bosses.Get(), [&](Ref<BossScript> boss, BossSpecialType) { special = boss; });
    bosses->SpawnSpecialBoss(type, bosses->GetLocalBoss()->CurrentBossInfo(), "Ann", Vec3(0), 200, 0);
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
    EXPECT_TRUE(boss->IsDead());
    EXPECT_EQ(boss->headImage->SpriteName(), down);
    boss->ReviveBoss();
    // The awake picture is back at once, without a frame in between.
    EXPECT_EQ(boss->headImage->SpriteName(), awake);
  }
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(SpecialBoss, SnowFliesBeforeTheSnowmansHead) {
  Spawn();
  const auto boss = Turn(BossSpecialType::SNOWMAN);
  // A single point of damage is enough for a burst.
  Hit(boss, 1);
  const auto bursts = World::FindAll<ParticleSystem>();
  ASSERT_FALSE(bursts.empty());
  // Smaller z is nearer the viewer, so the head does not cover the snow.
  EXPECT_LT(bursts.back()->object->Position().z, boss->head->spritesContainer->Position().z);
}

// Weapons, stages and finishers ask nobody what kind of boss they have before them.
TEST_F(SpecialBoss, BearsAllThatIsDoneToABoss) {
  using enum BossSpecialType;
  const std::optional<BossSpecialType> kinds[] = {std::nullopt, SNOWMAN,  SKELETON,
                                                  FROG,         TINYBOSS, DUPLICATEBOSS};
  Spawn();
  for (const auto& kind : kinds) {
    SCOPED_TRACE(kind ? ToName(*kind) : "himself");
    const Ref<BossScript> boss = kind ? Turn(*kind) : bosses->GetLocalBoss();
    boss->actionTimer = 1000;
    boss->wallDamageVelocity = 1000;  // or a hard landing would pay, and there are no coins here
    World::RunFor(0.5f);

    boss->AddBulletHole(BodyPartType::Head, boss->head->object->Position());
    boss->SeverBodyPart(BodyPartType::LeftHand);
    World::RunFor(0.2f);
    boss->ReconnectBodyPart(BodyPartType::LeftHand);
    for (const bool large : {false, true}) {
      boss->head->CutOffHead(large, 0.3f);
      World::RunFor(0.6f);
      // The head is cut for 0.3 seconds and looked at after 0.6, when it must be whole again. The
      // second cut therefore starts from a whole head.
      EXPECT_TRUE(boss->head->fullHeadCollider->IsEnabled());
    }

    boss->CrushBoss(0.3f);
    // Crushed from the moment of the call, with head and body nearly at one height; 0.3 seconds
    // later it wears off by itself.
    EXPECT_TRUE(boss->IsCrushed());
    const auto height = [](const auto& part) { return part->spritesContainer->Position().y; };
    EXPECT_LT(height(boss->head) - height(boss->body), 0.3f);
    World::RunFor(0.5f);
    EXPECT_FALSE(boss->IsCrushed());
    boss->Pin(Vec2(0, 1), false);
    World::RunFor(0.6f);
    // The pin is a joint on the body, looked for after some time has passed.
    EXPECT_TRUE(boss->body->object->Get<FixedJoint>());
    boss->Unpin(false);

    // Each of these steps is followed by its opposite, so what comes later meets a boss in his
    // usual state.
    boss->MoveBossForwardZ();
    boss->MoveBossNormalZ();
    boss->MoveBossCollidersForwardZ();
    boss->MoveBossCollidersNormalZ();
    boss->MakeLimbsLoose(true);
    boss->MakeLimbsLoose(false);
    boss->HideBoss();
    boss->ShowBoss();
    boss->DisableDragging();
    boss->EnableDragging();
    boss->MoveBossTo({1, 0, 0});
    boss->SetBossVelocityTo(Vec3(0));

    // Earlier steps may have left things on the head, so growth is checked and not a fixed number.
    const auto worn = boss->head->attachedGameObjects.size();
    boss->PlayShockAction(0.5f);
    EXPECT_GT(boss->head->attachedGameObjects.size(), worn);
    World::RunFor(1);
    boss->PerformBossFinisherHeal({0, 1, 0}, 0.5f);
    World::RunFor(0.6f);
    boss->PerformFinisherBossDissapear();
    boss->PerformFinisherCleanUp();
    World::RunFor(0.2f);
    EXPECT_EQ(Errors(), 0);
    // Emptied after each kind, so entries of one are not blamed on the next. The trace above names
    // the kind that failed.
    Log::ClearEntries();
  }
}

TEST_F(SpecialBoss, WhatIsDoneToATinyOneIsAsSmallAsHe) {
  Spawn();
  const auto head = Turn(BossSpecialType::TINYBOSS)->head;
  // The head's own scale is the measure: what is hung on it and the half head must match it in the
  // world, not keep the size made for a full-grown boss.
  const float size = head->object->WorldScale().x;
  head->bossScript->PlayShockAction();
  EXPECT_FLOAT_EQ(head->attachedGameObjects.back()->WorldScale().x, size);
  head->CutOffHead(true, 1);
  EXPECT_FLOAT_EQ(head->halfHeadGO->WorldScale().x, size);
}

TEST_F(SpecialBoss, ACustomLookGoesToTheBossWhoComesBack) {
  bosses->AddNewCustomBoss();
  bosses->AddNewCustomBoss();
  bosses->SpawnCustomBoss(1, "Ann", Vec3(0), 200, 0);
  const auto snowman = Turn(BossSpecialType::SNOWMAN);
  // Dressing the snowman ends him: an ordinary boss becomes the local one and wears the look.
  // Number 2 here is index 1 in the model.
  snowman->LoadCustomBossCustomization(2);
  const auto boss = bosses->GetLocalBoss();
  EXPECT_NE(boss, snowman);
  EXPECT_EQ(boss->CurrentBossInfo(), looks->GetCustomBoss(1));
}

TEST_F(SpecialBoss, HelpersAreNobodysBossAndVanishWhereTheyStand) {
  const auto boss = Spawn();
  for (const BossSpecialType type : {BossSpecialType::TINYBOSS, BossSpecialType::DUPLICATEBOSS}) {
    const auto helper = Turn(type).As<HelperBossScript>();
    EXPECT_EQ(bosses->GetLocalBoss(), boss);
    World::RunFor(1);
    // Moved away from where he was spawned, or a puff at the starting place would pass as well.
    helper->MoveBossTo({3, 1, 0});
    const Vec3 place = helper->body->object->Position();
    helper->KillBoss(true);
    // The puff is there at once, in the same place; the helper himself is gone a little more than
    // 10 seconds later.
    const auto puff = World::Find("VanishPuff(Clone)");
    ASSERT_TRUE(puff);
    EXPECT_LT(glm::distance(puff->Position(), place), 0.01f);
    World::RunFor(10.1f);
    EXPECT_FALSE(helper);
  }
}

TEST_F(SpecialBoss, HelpersComeBesideHimWhereverHeStands) {
  const auto boss = Spawn();
  // Far left, middle and far right. Near a side there is less room for a helper, yet he must keep
  // his distance from the boss.
  for (const float x : {-7.0f, 0.0f, 7.0f}) {
    boss->actionTimer = 1000;
    boss->MoveBossTo({x, -2.5f, 0});
    World::RunFor(1);
    boss->bossActionMachine->SwitchToState(BossActionStateID::CreateDuplicateBoss);
    World::RunFor(2.2f);
    const Ref<BossScript> helper = World::FindFirst<BossDuplicateScript>();
    ASSERT_TRUE(helper);
    const Vec3 away = helper->body->object->Position() - boss->body->object->Position();
    // More than 1.8 to the side but less than 3 in all.
    EXPECT_GT(std::abs(away.x), 1.8f) << "their heads would tangle";
    EXPECT_LT(glm::length(away), 3);
    World::RunFor(3);  // the spell is over
    // Sends the helper away, so the next round finds its own and not this one.
    game->StageResetDelegate();
  }
}

TEST_F(SpecialBoss, HelpersLeaveTheStageToAFilmAndToAnotherBoss) {
  Spawn();
  // The two events that end a helper: the start of a finisher, and a new boss of the same owner.
  const std::function<void()> ends[] = {[&] { game->BossFinisherStarted(); }, [&] { Spawn(); }};
  for (const auto& end : ends) {
    const auto helper = Turn(BossSpecialType::DUPLICATEBOSS);
    World::RunFrame();
    // Bob's boss comes first, to show that a spawn for another owner changes nothing.
    Spawn("Bob");
    World::RunFrame();
    EXPECT_TRUE(helper) << "another player's boss is no business of his";
    end();
    World::RunFrame();
    EXPECT_FALSE(helper);
  }
}

TEST_F(SpecialBoss, OnlyWhoTakesHisPlaceEndsTheDressing) {
  Spawn();
  int ended = 0;
  // Counts how often the choice of a boss is declared finished. Helpers leave it at 0; the frog,
  // who replaces him, makes it 1.
  bosses->setBossChosenDelegate.Subscribe(bosses.Get(), [&] { ++ended; });
  Turn(BossSpecialType::TINYBOSS);
  Turn(BossSpecialType::DUPLICATEBOSS);
  EXPECT_EQ(ended, 0);
  Turn(BossSpecialType::FROG);
  EXPECT_EQ(ended, 1);
}

TEST_F(SpecialBoss, ConjuresOneDuplicateAtATime) {
  const auto boss = Spawn();
  boss->actionTimer = 1000;
  const auto conjure = [&] {
    boss->bossActionMachine->SwitchToState(BossActionStateID::CreateDuplicateBoss);
    World::RunFor(2.2f);
    // He cannot be hurt while the spell lasts: still so after 2.2 seconds, over by 5.4.
    EXPECT_TRUE(boss->IsInvincible());
    World::RunFor(3.2f);
    EXPECT_FALSE(boss->IsInvincible());
    return World::FindAll<BossDuplicateScript>().size();
  };
  EXPECT_EQ(conjure(), 1);
  // Conjured while the first may still stand there, and yet there is one, not two.
  EXPECT_EQ(conjure(), 1);
  game->StageResetDelegate();
  World::RunFrame();
  EXPECT_EQ(World::FindAll<BossDuplicateScript>().size(), 0);
  EXPECT_EQ(conjure(), 1);
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

}  // namespace
