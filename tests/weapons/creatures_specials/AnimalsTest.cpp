/*
 * Drives animal weapons against a live boss on a simulated clock and checks what they do to him,
 * how long they last and what they leave behind. Some tests take a manager from the controller and
 * feed it finger touches. Others make the weapon directly, then let time run or call its contact
 * methods by hand, which fixes the moment of contact. Damage is read as health lost from the
 * default maximum, so it adds up over a test, and the boss is healed or replaced where a later
 * check must stand alone. Several timings are bracketed by one check just before the expected
 * moment and one just after.
 */
#include "weapons/creatures_specials/Bee.h"
#include "weapons/creatures_specials/Creatures.h"

namespace {

class Animals : public Creatures {
 protected:
  // The weapon taken last gets the drag. A frame runs after the press and after the move, so the
  // pull is seen before the finger lifts, and it lifts where it was dragged to.
  void Pull(const Vec3& from, const Vec3& to) {
    Touch(TouchType::Began, from);
    World::RunFrame();
    Touch(TouchType::Moved, to);
    World::RunFrame();
    Touch(TouchType::Ended, to);
  }
};

TEST_F(Animals, BeesLeaveAHiveThatIsSwungAtTheBoss) {
  const auto manager = Take<BeeWeaponManager>(WeaponID::Bee);
  const auto hive = manager->CreateWeapon(leftOfBoss, Roll(0)).As<BeeHiveWeaponScript>();
  Contact touch{.own = hive->object->Get<Collider>(), .other = boss->head->object->Get<Collider>()};
  World::RunFor(1);
  // Three contacts in the same instant free one bee. After 1.1 seconds the next contact counts
  // again.
  for (int i = 0; i < 3; ++i) hive->OnContactStart(touch);
  EXPECT_EQ(Count("FlyingBee"), 1);
  World::RunFor(1.1f);
  hive->OnContactStart(touch);
  EXPECT_EQ(Count("FlyingBee"), 2);
}

TEST_F(Animals, AHiveWearsDownUntilItBreaks) {
  const auto hive = Make("Bee", leftOfBoss).As<BeeHiveWeaponScript>();
  std::map<std::string, int> hitsWith;
  while (!hive->isDestroyed) {
    // Counted before the blow, since the last blow destroys the hive. Four pictures with 11 blows
    // each make 44 in all, and healing keeps the boss alive through them.
    ++hitsWith[hive->hiveSprite->SpriteName()];
    boss->HealBoss();
    ASSERT_TRUE(Strike(hive));
  }
  const std::map<std::string, int> each{
      {"beeWeaponHive_1", 11}, {"beeWeaponHive_2", 11}, {"beeWeaponHive_3", 11}, {"beeWeaponHive_4", 11}};
  EXPECT_EQ(hitsWith, each);
  World::RunFrame();
  EXPECT_FALSE(World::Find("BeeComb(Clone)"));
}

TEST_F(Animals, AMosquitoDrinksTenTimesAndBursts) {
  const auto mosquito = Make("Mosquito", leftOfBoss);
  HoldBoss();
  mosquito->AttackBoss(boss->body, leftOfBoss);
  EXPECT_NEAR(Lost(), mosquito->damage[0], 0.01f);  // at once
  // One drink came at once, so nine more must fall within these 4.9 seconds. The burst follows
  // before 5.2.
  World::RunFor(4.9f);
  EXPECT_NEAR(Lost(), 10 * mosquito->damage[0], 0.01f);
  EXPECT_EQ(mosquito->object->Parent(), boss->body->object);
  World::RunFor(0.3f);
  EXPECT_FALSE(mosquito);
}

TEST_F(Animals, AMosquitoStingsHisSkinAndNotTheAirBesideIt) {
  HoldBoss();
  const auto skull = boss->head->object->Get<SphereCollider>();
  // The corner of a box around a sphere lies about 1.41 radii from the centre, so a mosquito that
  // stayed where it was made would fail the check below.
  const Vec3 corner = skull->WorldBounds().max;
  const auto mosquito = Make("Mosquito", {corner.x, corner.y, 0});
  mosquito->AttackBoss(boss->head, Head());
  const float way = glm::distance(Vec2(mosquito->object->Position()), Vec2(skull->WorldBounds().Center()));
  EXPECT_NEAR(way, skull->radius, 0.05f);
}

TEST_F(Animals, SpidersClimbOntoTheBossAndLetGoInTheEnd) {
  const auto spider = Make("Spider", {-2.5f, -3.7f, 0});
  HoldBoss();
  const auto bites = HitsWithin(9.5f);
  ASSERT_GE(bites.size(), 4u);
  // The entries are times in seconds, so neighbouring bites must be at least a second apart.
  for (size_t i = 1; i < bites.size(); ++i) EXPECT_GE(bites[i] - bites[i - 1], 1) << i;
  EXPECT_TRUE(spider->object->GetAbove<BossScript>());
  HoldBoss(false);  // it may be below his foot
  // Still on him at 9.5 seconds and off by 10.5, so it lets go in between.
  World::RunFor(1);
  EXPECT_FALSE(spider->object->Parent());
  const float near = std::abs(spider->object->Position().x - Head().x);
  World::RunFor(2);
  const Vec3 place = spider->object->Position();  // it has walked off along the floor
  EXPECT_GT(std::abs(place.x - Head().x), near + 2);
  EXPECT_GT(place.y, stages->currentStage->FloorHeight());
  // Healed first, so that any loss comes from bites after the spider has let go.
  boss->HealBoss();
  boss->MoveBossTo(place);
  World::RunFor(0.5f);
  EXPECT_GT(Lost(), 0);  // and still bites
}

TEST_F(Animals, SpidersSwimToABossInTheWater) {
  Physics::SetGravity(Vec3(0));
  BossScript::IsInWater(true);
  const auto spider = Make("Spider", leftOfBoss);
  World::RunFor(3);
  // The flag belongs to the class and not to this boss, so it is put back before the check.
  BossScript::IsInWater(false);
  EXPECT_TRUE(spider->object->GetAbove<BossScript>());
}

TEST_F(Animals, ABlowfishOnTheBossPuffsUpAndFiresItsSpikes) {
  const auto fish = Make("Blowfish", Head() - Vec3(0.8f, 0, 0));
  fish->AttackBoss(boss->head, Head());
  const float once = Lost();
  EXPECT_GT(once, 0);
  // A second attack by a fish that already sits on him reports success but takes no more health.
  EXPECT_TRUE(fish->AttackBoss(boss->head, Head()));  // it sits there already
  EXPECT_EQ(Lost(), once);
  World::RunFor(5);
  const float standing = Head().y;
  // This reaches 8.9 seconds with no spike yet. All ten must appear in the next 0.2.
  World::RunFor(3.9f);
  EXPECT_GT(Head().y, standing + 1);  // it lifts him
  EXPECT_EQ(Count("BlowfishSpike"), 0);
  EXPECT_EQ(Made("BlowfishSpike", 0.2f), 10);
}

TEST_F(Animals, ABlowfishPuffsUpOnHisShieldToo) {
  boss->bossActionMachine->SwitchToState(BossActionStateID::BossDefend);
  World::RunFor(1);
  const auto fish = Make("Blowfish", leftOfBoss);
  fish->AttackBoss(boss->object->GetBelow<BodyPartShield>(), leftOfBoss);
  World::RunFor(5.5f);
  EXPECT_TRUE(fish->object->GetAbove<BodyPartShield>());
}

TEST_F(Animals, ABulletBurstsABlowfishOnceItIsPuffedUp) {
  const auto shootAt = [&](const Ref<WeaponScript>& fish) {
    // From 3 units away at 60 units a second the bullet arrives after 0.05 seconds, well within
    // the 0.15 that are run.
    const auto bullet = Make("USP", fish->object->Position() - Vec3(3, 0, 0));
    bullet->object->Get<Rigidbody>()->velocity = {60, 0, 0};
    World::RunFor(0.15f);
  };
  for (const bool isOnBoss : {false, true}) {
    const auto fish = Make("Blowfish", leftOfBoss);
    if (isOnBoss) fish->AttackBoss(boss->leftHand, leftOfBoss);
    World::RunFor(0.5f);
    // Each call sets up a new objective, so the second count starts from 0 too. At 0.5 seconds the
    // fish is still too small to burst; the shot after 5 more seconds scores.
    EXPECT_EQ(ProgressOf(ObjectiveID::objBlowfishBurst, [&] { shootAt(fish); }), 0) << isOnBoss;
    World::RunFor(5);
    EXPECT_EQ(ProgressOf(ObjectiveID::objBlowfishBurst, [&] { shootAt(fish); }), 1) << isOnBoss;
    World::RunFor(4);
    EXPECT_FALSE(fish) << isOnBoss;
  }
}

TEST_F(Animals, AParasiteIsSwallowedOrSteppedOn) {
  const auto meet = [](const Ref<WeaponScript>& worm, const Ref<SceneObject>& thing) {
    worm->OnContactStart({.own = worm->object->Get<Collider>(), .other = thing->Get<Collider>()});
  };
  const auto eaten = Make("Parasite", leftOfBoss);
  World::RunFrame();
  meet(eaten, boss->leftHand->object);
  EXPECT_EQ(Lost(), 0);
  World::RunFor(2.1f);
  EXPECT_NEAR(Lost(), eaten->damage[0], 0.001f);

  const auto walker = Make("Parasite", {-6, 3, 0});
  World::RunFrame();
  // Order matters here. A worm that meets the hand first is swallowed and does its damage about
  // two seconds later. One that has met the floor first does nothing to the head, so the loss
  // stays at one worm's damage, and a foot kills it.
  meet(walker, stages->currentStage->bottomWallGO);
  meet(walker, boss->head->object);
  World::RunFor(2.1f);
  EXPECT_NEAR(Lost(), eaten->damage[0], 0.001f);
  meet(walker, boss->leftFoot->object);
  World::RunFrame();
  EXPECT_FALSE(walker);
}

TEST_F(Animals, ASkeletonSwallowsAParasiteToo) {
  bosses->ChangeBoss(boss, BossSpecialType::SKELETON, Vec3(0));
  // The change puts another boss in place, so he is fetched again and his own actions are put off
  // again.
  boss = bosses->GetLocalBoss();
  boss->actionTimer = 1000;
  // Measured from his health now, because his full health need not be the default that Lost()
  // counts from.
  const float before = boss->CurrentHP();
  const auto worm = Make("Parasite", leftOfBoss);
  worm->OnContactStart({.own = worm->object->Get<Collider>(), .other = boss->head->object->Get<Collider>()});
  World::RunFor(2.1f);
  EXPECT_NEAR(before - boss->CurrentHP(), worm->damage[0], 0.001f);
}

TEST_F(Animals, WormsComeOutOnHisFaceNotBehindIt) {
  for (int i = 0; i < 8; ++i) {
    const auto worm = Make("Parasite", leftOfBoss);
    worm->OnContactStart(
        {.own = worm->object->Get<Collider>(), .other = boss->head->object->Get<Collider>()});
    const auto part = worm->object->GetAbove<BodyPart>();
    // A smaller z is nearer the viewer. The worm must be in front of every picture of the part it
    // ended up on, or that picture would cover it.
    for (const auto& picture : part->spritesContainer->GetAllBelow<Renderer>())
      EXPECT_LT(worm->object->Position().z, picture->object->Position().z) << part->object->Name();
  }
}

TEST_F(Animals, ADanglingSpiderBitesTheHeadOrSpitsFromAside) {
  HoldBoss();
  const auto aside = Make("DanglingSpider", {-4, 0, 0});
  World::RunFor(1.8f);
  EXPECT_EQ(Made("SilkBall", 6), 3);
  // Gone before the second spider comes, so that its silk cannot add to the hits counted below.
  World::Destroy(aside->object);
  boss->HealBoss();
  const auto above = Make("DanglingSpider", {Head().x, 0, 0});
  World::RunFrame();
  // The hand must not catch it; only the head becomes its parent.
  above->OnTriggerEnter(*boss->leftHand->object->Get<Collider>());
  EXPECT_FALSE(above->object->Parent());
  above->OnTriggerEnter(*boss->head->object->Get<Collider>());
  EXPECT_EQ(above->object->Parent(), boss->head->object);
  EXPECT_GE(HitsWithin(5).size(), 5u);
}

TEST_F(Animals, ADanglingSpiderComesIntoViewThroughWater) {
  Physics::SetGravity({0, -1.2f, 0});
  const auto spider = Make("DanglingSpider", {4, 0, 0});
  // Scaled from the prefab's own drag, so the spider sinks slowly under weak gravity and must
  // still get below 4 in three seconds.
  spider->object->Get<Rigidbody>()->drag *= 3;
  World::RunFor(3);
  EXPECT_LT(spider->object->Position().y, 4);
}

TEST_F(Animals, ALeechHatchesAndLeapsAtTheHead) {
  Make("BrainLeech", {-3, -3, 0});
  // Nothing at 1.9 seconds and one bite by 2.1; the creature that hatched it is gone by then.
  EXPECT_EQ(Made("LeechBite", 1.9f), 0);
  EXPECT_EQ(Made("LeechBite", 0.2f), 1);
  EXPECT_EQ(Count("BrainLeech"), 0);
  World::RunFor(1);
  EXPECT_GT(Lost(), 0);
  World::RunFor(4);
  EXPECT_EQ(Count("LeechBite"), 0);
}

TEST_F(Animals, ALeechReachesHisHeadFromNearAndFar) {
  int hits = 0;
  for (int i = 0; i < 12; ++i) {
    MeetFreshBoss();
    boss->MoveBossTo({6, i % 2 ? -3.0f : 1.5f, 0});
    HoldBoss();
    // Starts run from x = 4 down to -7 with the boss at 6, so from 2 to 13 units away, while his
    // height alternates. One miss in twelve is allowed.
    Make("BrainLeech", {4 - static_cast<float>(i), -3, 0});
    hits += !HitsWithin(5).empty();
    controller->ResetWeapons();
  }
  EXPECT_GE(hits, 11);
}

TEST_F(Animals, APenguinTurnsAtTheWalls) {
  const auto penguin = Make("FlyingPenguin", {-3, 3, 0});
  float longestStop = 0, stop = 0;
  for (float t = 0, x = 0; t < 12; t += Clock::FRAME) {
    World::RunFrame();
    const float now = penguin->object->Position().x;
    // Adds up the time in which x hardly changes and starts over at the first real step, so a
    // penguin stuck at a wall shows up as one long stop.
    stop = std::abs(now - x) < 0.001f ? stop + Clock::FRAME : 0;
    // The first frame is left out because x still holds 0 and not the penguin's place, which would
    // look like a step to the left. A standing penguin has no heading to compare.
    if (t > 0 && t < 2.9f && stop == 0) {  // until it dives
      // The picture faces left at a positive scale.
      const bool goesLeft = now < x, looksLeft = penguin->object->LocalScale().x > 0;
      ASSERT_EQ(goesLeft, looksLeft) << "tail first at " << t;
    }
    longestStop = std::max(longestStop, stop);
    x = now;
  }
  EXPECT_LT(longestStop, 1);
}

TEST_F(Animals, MonkeysAnswerAFingerThatGoesDown) {
  Take(WeaponID::PoopMonkey);
  Touch(TouchType::Moved, leftOfBoss);
  Touch(TouchType::Ended, leftOfBoss);
  EXPECT_EQ(Count("PoopMonkey"), 0);
  for (int i = 0; i < 2; ++i) Touch(TouchType::Began, leftOfBoss);  // the second one comes too soon
  ASSERT_EQ(Count("PoopMonkey"), 1);
  const auto monkey = All("PoopMonkey").front();
  const Vec3 place = monkey->object->Position();
  // It has to enter from beyond the sides or the top.
  EXPECT_TRUE(std::abs(place.x) > 8 || place.y > 5) << place.x << " " << place.y;
  EXPECT_EQ(Made("Poop", 3), 1);
  World::RunFor(1);
  EXPECT_FALSE(monkey);
  EXPECT_GT(Lost(), 0);
}

TEST_F(Animals, MonkeysHitABossAtEitherWall) {
  int hits = 0;
  for (int i = 0; i < 12; ++i) {
    MeetFreshBoss();
    boss->MoveBossTo({i % 2 ? 7.0f : -7.0f, -2, 0});
    Take(WeaponID::PoopMonkey);
    Touch(TouchType::Began, Vec3(0));
    hits += !HitsWithin(4).empty();
    controller->ResetWeapons();
  }
  EXPECT_GE(hits, 11);
}

TEST_F(Animals, ChickensThatAreAvoidedLayEggs) {
  const auto manager = Take(WeaponID::HomingChicken);
  const auto let = [&](int count) {
    for (int i = 0; i < count; ++i) {
      const auto chicken = manager->CreateWeapon({-7, 2, 0}, Roll(0));
      // Held still and without a collider, these chickens cannot hit the boss, so they count as
      // avoided.
      chicken->object->Get<Rigidbody>()->isKinematic = true;
      chicken->object->Get<Collider>()->SetEnabled(false);
    }
  };
  let(3);
  EXPECT_EQ(ProgressOf(ObjectiveID::objAvoidChicken, [] { World::RunFor(6); }), 0);
  let(1);
  EXPECT_EQ(ProgressOf(ObjectiveID::objAvoidChicken, [] { World::RunFor(4.9f); }), 0);
  // Three avoided chickens earn nothing and the fourth earns one point between 4.9 and 5.1
  // seconds. Each call replaces the objective, so the tally of chickens cannot be kept in it.
  EXPECT_EQ(ProgressOf(ObjectiveID::objAvoidChicken, [] { World::RunFor(0.2f); }), 1);
  EXPECT_EQ(Count("ChickenEgg"), 4);
  const auto old = All("ChickenEgg");
  World::RunFor(5);
  // Still four, but the loop below shows that none of them are the old ones; others have taken
  // their place.
  EXPECT_EQ(Count("ChickenEgg"), 4);
  for (const auto& egg : old) EXPECT_FALSE(egg);
}

TEST_F(Animals, AnEggHatchesUnderBothFeet) {
  const auto egg = Make("ChickenEgg", {-6, 3, 0});
  egg->object->Get<Rigidbody>()->isKinematic = true;
  egg->OnTriggerEnter(*boss->leftFoot->object->Get<Collider>());
  EXPECT_EQ(ProgressOf(ObjectiveID::objEggHatch, [] { World::RunFor(2); }), 0);
  // The left foot's touch is not repeated. It must still count two seconds later, when the right
  // foot joins it.
  egg->OnTriggerEnter(*boss->rightFoot->object->Get<Collider>());
  EXPECT_EQ(ProgressOf(ObjectiveID::objEggHatch, [] { World::RunFor(1); }), 1);
}

TEST_F(Animals, ABirdHurtsOnlyWhenItsNeckWasStretched) {
  HoldBoss();
  const Vec3 place(Head().x - 2, Head().y, 0);
  // The weak pull comes first, because the boss is not healed in between and damage from the
  // strong one would spoil its check.
  for (const bool isStretched : {false, true}) {
    Take(WeaponID::FlyingBird);
    const Vec3 end = place - Vec3(isStretched ? 3 : 0.1f, 0, 0);
    Pull(place, end);
    World::RunFor(2);
    EXPECT_EQ(Lost() > 0, isStretched);
  }
}

TEST_F(Animals, BirdsThatLieAboutLetTheNextOneThrough) {
  HoldBoss();
  Take(WeaponID::FlyingBird);
  const Vec3 place(Head().x - 3, -3.5f, 0), end = place - Vec3(2.5f, 0, 0);
  for (int bird = 1; bird <= 12; ++bird) {
    // Healed before each throw, so every bird must do damage of its own although earlier ones may
    // still lie in its way.
    boss->HealBoss();
    Pull(place, end);
    World::RunFor(0.5f);
    EXPECT_GT(Lost(), 0) << bird;
  }
}

TEST_F(Animals, APenguinDivesEveryThreeSecondsAndLeavesInTime) {
  HoldBoss();
  const auto penguin = Make("FlyingPenguin", {-3, 3, 0});
  const auto hits = HitsWithin(22);
  ASSERT_GE(hits.size(), 3u);
  EXPECT_GT(hits.front(), 3);
  for (size_t i = 1; i < hits.size(); ++i) EXPECT_GE(hits[i] - hits[i - 1], 3) << i;
  EXPECT_LT(glm::length(penguin->object->Get<Rigidbody>()->velocity), 0.5f);  // its own blows don't lift it
  World::RunFor(3);
  // At 25 seconds its collider is off, so it can do no more harm on its way out.
  EXPECT_FALSE(penguin->object->Get<Collider>()->IsEnabled());
  EXPECT_TRUE(HitsWithin(6).empty());
}

}  // namespace
