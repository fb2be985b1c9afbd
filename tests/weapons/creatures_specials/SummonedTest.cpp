/*
 * Puts summoned creatures, machines and falling things into play and checks what they do to the
 * boss through his health, his rigid bodies and the objects they let loose. The tests build on one
 * fixture, which can hand a thing straight to a weapon's trigger and can ask for a drone or saucer
 * of the wanted kind. HitsWithin and Made run frames themselves, so they use up game time as well
 * as measure it. The waits in a test therefore add up, and moving or lengthening one shifts each
 * check after it.
 */
#include "ui/framework/PanelModel.h"
#include "weapons/creatures_specials/Creatures.h"
#include "weapons/creatures_specials/DankMemes.h"
#include "weapons/creatures_specials/DroneWeaponScript.h"
#include "weapons/creatures_specials/ExplodingWhaleWeaponScript.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"
#include "weapons/melee_thrown_explosive/Shards.h"

namespace {

// Both makers below try again until the wanted kind turns up and have no limit on their tries.
// Whoever takes that kind out of the game, or renames the child they look for, makes these tests
// run for ever instead of failing.
class Summoned : public Creatures {
 protected:
  // Calls the handler itself with the thing's collider, so the contact comes at once, without the
  // two having to overlap or a physics step having to pass.
  static void Enter(const Ref<WeaponScript>& weapon, const Ref<SceneObject>& thing) {
    weapon->OnTriggerEnter(*thing->Get<Collider>());
  }
  // Its other loads are bombs, which may burst on the way.
  Ref<WeaponScript> MakeDroneWithParcel(const Vec3& place) {
    while (true) {
      const auto drone = Make("DeliveryDrone", place);
      if (drone->object->Child("Parcel(Clone)")) return drone;
      World::Destroy(drone->object);
      // Gives the rejected drone a frame to go before the next one is made.
      World::RunFrame();
    }
  }
  // With its tractor beam open.
  Ref<WeaponScript> MakeSaucer() {
    while (true) {
      // The 1 is the level, the same argument that the turret test varies.
      const auto saucer = Make("UFO", {-6, 0, 0}, 1);
      World::RunFrame();
      // The saucer is judged only once its collider has been switched on. If the glow is not
      // playing at that moment, this saucer is doing something else and is thrown away.
      const auto beam = saucer->object->Get<Collider>();
      while (!beam->IsEnabled()) World::RunFrame();
      if (saucer->object->Child("TractorGlow")->Get<ParticleSystem>()->IsPlaying()) return saucer;
      World::Destroy(saucer->object);
    }
  }
};

TEST_F(Summoned, ASaucerBeamsTheBossUpAndLetsHimGo) {
  const auto saucer = MakeSaucer();
  // Only a foot is caught, yet the head is looked at afterwards: one part in the beam must hold
  // the whole boss.
  Enter(saucer, boss->leftFoot->object);
  EXPECT_TRUE(boss->head->myRigidBody->isKinematic);
  // Runs the 2.4 seconds as it counts. The checks after it thus stand at about 2.4 and 2.6
  // seconds, and the release has to fall between them.
  EXPECT_EQ(HitsWithin(2.4f).size(), 2);
  EXPECT_TRUE(boss->head->myRigidBody->isKinematic);
  World::RunFor(0.2f);
  EXPECT_FALSE(boss->head->myRigidBody->isKinematic);
}

TEST_F(Summoned, ASaucerDropsWhomItKnocksOut) {
  const auto saucer = MakeSaucer();
  // With a single point of health left, the beam's own damage knocks him out while he is still
  // held.
  boss->SetHP(1);
  Enter(saucer, boss->leftFoot->object);
  float longest = 0;  // from his head to his body
  for (float t = 0; t < 2.4f; t += Clock::FRAME) {
    World::RunFrame();
    // Keeps the widest gap of all frames, so he fails even if he is pulled apart for one frame and
    // comes together again.
    longest = std::max(longest, glm::distance(Head(), boss->body->object->Position()));
  }
  EXPECT_TRUE(boss->IsDead());
  EXPECT_LT(longest, 2.5f);
}

TEST_F(Summoned, ASaucerEndsItsBeamWhenTheBossHasGone) {
  const auto saucer = MakeSaucer();
  Enter(saucer, boss->head->object);
  World::RunFor(1);
  // Drops what was logged while he was still there; only messages that come after he has gone
  // count.
  Log::ClearEntries();
  World::Destroy(boss->object);
  // One second of the beam is over and the whole takes about 2.5, so three more seconds reach well
  // past its usual end.
  World::RunFor(3);
  ExpectSilentLog();
  EXPECT_FALSE(saucer->object->Child("TractorGlow")->Get<ParticleSystem>()->IsPlaying());
}

TEST_F(Summoned, ASaucerThatGoesLetsTheBossGo) {
  const auto saucer = MakeSaucer();
  Enter(saucer, boss->head->object);
  World::RunFor(1);
  // The hold has more than a second left to run here, so the release can come only from the
  // saucer's going and not from the end of the beam.
  World::Destroy(saucer->object);
  World::RunFor(0.1f);
  EXPECT_FALSE(boss->head->myRigidBody->isKinematic);
  EXPECT_TRUE(boss->head->draggableObject->isDraggable);
}

TEST_F(Summoned, SaucersEatOneVirusAtATime) {
  const auto saucer = MakeSaucer();
  const int eaten = ProgressOf(ObjectiveID::objWarOfTheWorlds, [&] {
    // The second virus enters right after the first, with no wait between them, so it comes while
    // the saucer is busy.
    for (int i = 0; i < 2; ++i) Enter(saucer, Make("FluVirus", {-6, 0, 0})->object);
    World::RunFor(1);
  });
  EXPECT_EQ(eaten, 1);
}

TEST_F(Summoned, AFighterBeatsTheBossForFiveSeconds) {
  const auto fighter = Make("StickFighter", {-3, 0, 0});
  const auto hits = HitsWithin(14);
  // Stops the test here if there was no hit, since front() and back() of an empty vector are
  // undefined.
  ASSERT_FALSE(hits.empty());
  // Counts from the first hit, so the time he needs to reach the boss does not matter. With a hit
  // each half second, the tenth would come 4.5 seconds after the first and still count, while one
  // at 5 seconds would not.
  const auto isOfTheBeating = [&](float time) { return time < hits.front() + 4.9f; };
  EXPECT_EQ(std::count_if(hits.begin(), hits.end(), isOfTheBeating), 10);
  EXPECT_LT(hits.back() - hits.front(), 6.1f);  // he may strike again while he leaps away
  EXPECT_FALSE(fighter);
}

TEST_F(Summoned, AWhaleBurstsAtTheFortiethTap) {
  HoldBoss();
  const auto whale = Make("ExplodingWhale", Vec3(0)).As<ExplodingWhaleWeaponScript>();
  const auto tap = [&](int count) {
    for (int i = 0; i < count; ++i) whale->TouchAction(0, TouchType::Began, Vec3(0));
  };
  tap(1);
  EXPECT_EQ(whale->tapCount, 0);  // it has not landed yet
  World::RunFor(2);
  // These thirty are remembered for a short while but forgotten after about two seconds without a
  // tap, so forty taps must come close together.
  tap(30);
  World::RunFor(0.27f);
  EXPECT_EQ(whale->tapCount, 30);
  World::RunFor(2.1f);
  EXPECT_EQ(whale->tapCount, 0);
  // One short of forty. Had the thirty from before still counted, the tenth of these would already
  // have burst it.
  tap(39);
  EXPECT_EQ(Count("WhaleGuts"), 0);
  EXPECT_LT(Lost(), whale->damage[0] / 2);  // it has only touched him
  // Takes away the harm done by mere touching, so that what he loses next is the work of the
  // burst.
  boss->HealBoss();
  // The fortieth tap bursts the whale but brings the objective nothing; that is earned by beats,
  // as a later test shows.
  EXPECT_EQ(ProgressOf(ObjectiveID::objDubstepWhale, [&] { tap(1); }), 0);
  EXPECT_GE(Lost(), whale->damage[0]);
  EXPECT_EQ(Count("WhaleGuts"), 3);
  World::RunFor(2.1f);
  EXPECT_FALSE(whale);
}

TEST_F(Summoned, WhatFallsOnTheBossLeavesHimInOnePiece) {
  for (const char* heavy : {"ExplodingWhale", "Thwomp"}) {
    // Left of his head, nearly on it and right of it, so that he is struck from the side as well
    // as squarely.
    for (const float side : {-0.8f, -0.1f, 0.5f}) {
      MeetFreshBoss();
      const auto thing = Make(heavy, {Head().x + side, 7, 0});
      World::RunFor(1.2f);
      EXPECT_GT(Lost(), 0) << heavy << side;
      for (const auto& part : boss->AllBodyParts()) {
        if (!part) continue;
        const Vec3 away = part->object->Position() - boss->body->object->Position();
        // Only the distance in the plane of the screen counts. A part more than 2 units from his
        // body has been torn off or flung away.
        EXPECT_LT(glm::length(Vec2(away)), 2) << heavy << side;
      }
      // Taken away by hand, so it cannot fall on the boss of the next round.
      thing->DestroyWeapon();
    }
  }
}

TEST_F(Summoned, FiveBeatsPumpUpAWhaleForTheObjective) {
  const auto whale = Make("ExplodingWhale", Vec3(0)).As<ExplodingWhaleWeaponScript>();
  World::RunFor(2);
  const auto pump = [&](int beats) {
    for (int i = 0; i < beats; ++i) whale->InflateForObjective();
  };
  // The whale keeps count between the two calls: four beats bring nothing, and the one after them
  // is the fifth.
  EXPECT_EQ(ProgressOf(ObjectiveID::objDubstepWhale, [&] { pump(4); }), 0);
  EXPECT_EQ(ProgressOf(ObjectiveID::objDubstepWhale, [&] { pump(1); }), 1);
}

TEST_F(Summoned, APlantBitesNearByAndSpitsFireFromAfar) {
  HoldBoss();
  // The same plant does either, by distance: 2 units from his head it bites, 7 units away it
  // spits.
  for (const auto& [distance, spits] : {std::pair{2.0f, false}, {7.0f, true}}) {
    Take(WeaponID::MarioPlant);
    const Vec3 place(Head().x - distance, 0, 0);
    Touch(TouchType::Began, place);
    Touch(TouchType::Moved, place);
    // While the finger is down and moving nothing is planted yet; the plant comes when it is
    // lifted.
    EXPECT_EQ(Count("MarioPlant"), 0);
    Touch(TouchType::Ended, place);
    ASSERT_EQ(Count("MarioPlant"), 1);
    World::RunFor(2.4f);
    // Made leaves out what is there when it starts, so only fireballs spat within these four
    // seconds count.
    EXPECT_EQ(Made("PlantFireball", 4) > 0, spits) << distance;
    EXPECT_GT(Lost(), 0) << distance;
    // Together with the 2.4 and 4 seconds before, the plant has had 19.4 seconds by the end of
    // this wait.
    World::RunFor(13);
    EXPECT_EQ(Count("MarioPlant"), 0);
    boss->HealBoss();
  }
}

TEST_F(Summoned, AStatueFlattensTheBossAndSlapsHimTenTimes) {
  const auto statue = Make("GiantBuddha", {Head().x, 0, 0});
  while (Lost() == 0 && statue) World::RunFrame();
  // The loop above also ends when the statue goes, so a statue that misses him fails here instead
  // of hanging the test.
  EXPECT_TRUE(boss->IsCrushed());
  World::RunFor(2.5f);
  // The sum is that of ten slaps and no more, so being flattened must not cost him anything on
  // top.
  EXPECT_NEAR(Lost(), 10 * statue->damage[0], 0.1f);
  World::RunFor(3);
  EXPECT_FALSE(statue);
}

TEST_F(Summoned, AStatueThatMeetsTheBossInTheAirPressesHimToTheFloor) {
  const float floor = stages->currentStage->FloorHeight();
  // Lifts each part by the same 4 units, which keeps his shape, and then holds him there so that
  // he does not drop before the statue comes.
  for (const auto& part : boss->object->GetAllBelow<BodyPart>()) part->object->Move({0, 4, 0});
  HoldBoss();
  Make("GiantBuddha", {Head().x, 0, 0});
  while (!boss->IsCrushed()) World::RunFrame();
  for (const auto& part : boss->object->GetAllBelow<BodyPart>()) {
    EXPECT_GT(part->object->Position().y, floor) << part->object->Name();
    EXPECT_LT(part->object->Position().y, floor + 1) << part->object->Name();
  }
  World::RunFor(5);
  EXPECT_GT(Head().y, floor + 1.5f);  // and he gets up again
}

TEST_F(Summoned, ADroneDropsItsParcelOverThePlaceTouched) {
  const auto drone = MakeDroneWithParcel({2, 0, 0});
  // The load is taken to be the last script found below the drone.
  const auto parcel = drone->object->GetAllBelow<WeaponScript>().back();
  float before = drone->object->Position().x;
  // A load hangs from its drone as a child, so losing its parent is the sign that it was dropped.
  // By then, before holds the drone's place one frame earlier.
  while (parcel->object->Parent()) {
    before = drone->object->Position().x;
    World::RunFrame();
  }
  // The two distances to 2 add up to the step of that frame only if 2 lies within it. A step from
  // 1.9 to 2.1 gives 0.1 + 0.1 against 0.2 and passes; one from 2.3 to 2.5 gives 0.3 + 0.5 and
  // fails.
  EXPECT_LE(std::abs(before - 2) + std::abs(drone->object->Position().x - 2),
            std::abs(drone->object->Position().x - before) + 0.01f);  // it has just passed
  EXPECT_FALSE(parcel->object->Get<Rigidbody>()->isKinematic);
}

TEST_F(Summoned, ADroneLightsItsBombsAsItDropsThem) {
  // Nothing is counted up here: a round with another load goes on to the next drone, and only
  // three real grenades end the loop.
  for (int grenades = 0; grenades < 3;) {
    const auto drone = Make("DeliveryDrone", Vec3(0));
    const auto load = drone->object->GetAllBelow<WeaponScript>().back();
    // Compares the exact type, so a class derived from GrenadeWeaponScript would be passed over
    // too.
    if (typeid(*load) != typeid(GrenadeWeaponScript)) {
      drone->DestroyWeapon();
      World::RunFrame();
      continue;
    }
    ++grenades;
    while (load->object->Parent()) World::RunFrame();
    // The fuse must start at the drop: the grenade is still there 0.1 seconds before its time and
    // gone 0.1 seconds after it.
    World::RunFor(load.As<GrenadeWeaponScript>()->explosionTime - 0.1f);
    ASSERT_TRUE(load);
    World::RunFor(0.2f);
    EXPECT_FALSE(load);
  }
}

TEST_F(Summoned, ADroneThatIsShotFallsWithItsParcel) {
  const auto drone = MakeDroneWithParcel(Vec3(0)).As<DroneWeaponScript>();
  const auto parcel = drone->object->GetAllBelow<WeaponScript>().back();
  World::RunFor(0.5f);
  EXPECT_EQ(ProgressOf(ObjectiveID::objDroneShot, [&] { drone->ShootDown(); }), 1);
  const float height = drone->object->Position().y;
  World::RunFor(1);
  EXPECT_LT(drone->object->Position().y, height - 1);
  // Unlike a drone that delivers, one that was shot keeps its parcel hanging from it on the way
  // down.
  EXPECT_EQ(parcel->object->Parent(), drone->object);
  World::RunFor(4.1f);
  EXPECT_FALSE(drone);
}

TEST_F(Summoned, AnAttackDroneFiresOnlyWhereItHovers) {
  Make("AttackDrone", {-4, 2, 0});
  EXPECT_EQ(Made("DroneBolt", 1.9f), 0);
  EXPECT_EQ(Made("DroneBolt", 3.2f), 3);
  // 1.9, 3.2 and 7.9 make 13 seconds. From then on it may not fire, and three seconds later it
  // must have gone.
  World::RunFor(7.9f);  // it leaves a second before its time is up
  EXPECT_EQ(Made("DroneBolt", 3), 0);
  EXPECT_EQ(Count("AttackDrone"), 0);
}

TEST_F(Summoned, ATurretFiresItsVolleysAndBlowsItselfUp) {
  for (const int level : {0, 1}) {
    const auto turret = Make("AutoTurret", Vec3(0), level);
    EXPECT_EQ(Made("TurretMissile", 1.9f), 0);
    // The higher level brings half as many missiles again, 24 for 16, in the same time.
    EXPECT_EQ(Made("TurretMissile", 30), level == 0 ? 16 : 24);
    EXPECT_FALSE(turret);
  }
}

TEST_F(Summoned, ABoomboxPlaysOneTuneAfterAnother) {
  for (int i = 0; i < 10; ++i) {
    const auto box = Make("Boombox", leftOfBoss);
    World::RunFor(30);
    // The first 30 seconds may have worn the old boss out. A new one shows that the box still does
    // harm after that time, whichever tune it has reached.
    MeetFreshBoss();
    EXPECT_FALSE(HitsWithin(7).empty()) << i;
    World::Destroy(box->object);
  }
}

TEST_F(Summoned, AToySoldierHitsOnlyWhatIsBeforeHim) {
  HoldBoss();
  const auto soldier = Make("ToySoldier", {-4, -3, 0});
  EXPECT_TRUE(HitsWithin(1.9f).empty());
  EXPECT_GE(HitsWithin(2.2f).size(), 4u);
  soldier->object->SetAngles({0, 180, 0});
  // Keeps him turned away; otherwise physics could push him round to face the boss again.
  soldier->object->Get<Rigidbody>()->isKinematic = true;
  EXPECT_TRUE(HitsWithin(2).empty());
}

TEST_F(Summoned, ATouchSetsAFallenToySoldierUpAgain) {
  HoldBoss();
  const auto soldier = Make("ToySoldier", {-4, -3, 0});
  World::RunFor(1);
  // Turned about and laid on his side, so he has to be both raised and put back to work.
  soldier->object->SetAngles({0, 180, 90});
  World::RunFor(0.5f);
  EXPECT_FALSE(soldier->IsAtWork());
  const auto grip = soldier->object->GetBelow<DraggableObject>();
  // Pressed and let go at his own place, a frame apart, so the touch alone sets him up and no
  // dragging helps.
  grip->TouchAction(0, TouchType::Began, soldier->object->Position());
  World::RunFrame();
  grip->TouchAction(0, TouchType::Ended, soldier->object->Position());
  World::RunFor(1);
  EXPECT_TRUE(soldier->IsAtWork());
}

TEST_F(Summoned, ABlockFallsRestsAndRises) {
  Take(WeaponID::Thwomp);
  Tap({5, 0, 0});
  ASSERT_EQ(Count("Thwomp"), 1);
  const Ref<SceneObject> block = All("Thwomp").front()->object;
  // The tap was at height 0, but the block starts at 7: only the sideways place of the finger is
  // used.
  EXPECT_FLOAT_EQ(block->Position().y, 7);
  World::RunFor(0.8f);
  EXPECT_FLOAT_EQ(block->Position().y, -3.8f);
  World::RunFor(0.4f);
  // Unmoved 0.4 seconds later, so it does rest before it rises.
  EXPECT_FLOAT_EQ(block->Position().y, -3.8f);
  World::RunFor(1.2f);
  EXPECT_FALSE(block);
}

TEST_F(Summoned, EachPostIsJoinedToTheOneBefore) {
  const auto manager = Take(WeaponID::LaserGrid);
  std::vector<Ref<WeaponScript>> posts;
  for (const float x : {-6.0f, -4.0f, -2.0f}) posts.push_back(manager->CreateWeapon({x, 3, 0}, Roll(0)));
  EXPECT_EQ(Count("LaserBeam"), 2);
  posts.back()->DestroyWeapon();
  manager->CreateWeapon({5, 3, 0}, Roll(0));
  EXPECT_EQ(Count("LaserBeam"), 2);  // a new row begins
  World::RunFor(1);
  EXPECT_EQ(Lost(), 0);
  // Between the posts at -6 and -4, where a beam runs. Until now he stood clear of the beams and
  // lost nothing.
  boss->MoveBossTo({-5, 3, 0});
  World::RunFor(0.3f);
  EXPECT_GT(Lost(), 0);
}

TEST_F(Summoned, ACloudThatIsTappedRainsAndThunders) {
  HoldBoss();
  const auto idle = Make("Cloud", {Head().x, 0, 0});
  // Left alone, a cloud does no harm and is gone after about ten seconds.
  EXPECT_TRUE(HitsWithin(9.9f).empty());
  World::RunFor(0.3f);
  EXPECT_FALSE(idle);
  const auto cloud = Make("Cloud", {Head().x, 0, 0});
  const auto tapFor = [&](float seconds) {
    size_t hits = 0;
    // Taps four times a second and spends the time between taps counting hits. 1.3 seconds make
    // six taps, at 0 to 1.25.
    for (float t = 0; t < seconds; t += 0.25f) {
      cloud->object->Child("Puffs")->Get<TouchableObject>()->TouchAction(0, TouchType::Ended, Vec3(0));
      hits += HitsWithin(0.24f).size();
    }
    return hits;
  };
  // Six taps are not yet enough to harm him; the taps that follow carry on from there.
  EXPECT_EQ(tapFor(1.3f), 0);
  const size_t hits = tapFor(3);
  EXPECT_GE(hits, 1);
  EXPECT_LE(hits, 3);
  const float before = Lost();
  tapFor(4);
  EXPECT_GT(Lost() - before, 4.4f * cloud->damage[0]);  // more than the rain alone
}

TEST_F(Summoned, AGlowingBulbInACloudMakesARainbow) {
  HoldBoss();  // the cloud stays above him
  for (const bool glows : {false, true}) {
    const auto cloud = Make("Cloud", {Head().x, 0, 0});
    const auto bulb = Make("Lightbulb", {Head().x, 1.5f, 0}).As<LightbulbWeaponScript>();
    bulb->isPoweredUp = glows;
    // The finger takes hold of the bulb and is never lifted, so the bulb stays up in the cloud.
    bulb->object->Get<DraggableObject>()->TouchAction(0, TouchType::Began, bulb->object->Position());
    // Even a glowing bulb needs about three seconds or more; only one that glows has its rainbow
    // by 4.9.
    EXPECT_EQ(ProgressOf(ObjectiveID::objLightbulbRainbow, [] { World::RunFor(2.9f); }), 0);
    EXPECT_EQ(ProgressOf(ObjectiveID::objLightbulbRainbow, [] { World::RunFor(2); }), glows ? 1 : 0);
    World::Destroy(cloud->object);
    World::Destroy(bulb->object);
  }
}

TEST_F(Summoned, TheEleventhHitOfBeansHasItsEffect) {
  Take(WeaponID::BeanSoup);
  Press(leftOfBoss, 0.1f);
  ASSERT_EQ(Count("BeanSoup"), 1);
  const auto beans = All("BeanSoup").front();
  // Hits him by direct call, so the count does not hang on how the beans happen to fall.
  for (int i = 0; i < 10; ++i) beans->AttackBoss(boss->head, Head());
  EXPECT_EQ(Count("SoupBean"), 0);
  beans->AttackBoss(boss->head, Head());
  EXPECT_EQ(Count("SoupBean"), 1);
}

TEST_F(Summoned, AKnockOutClearsTheScreenOfJokes) {
  scene.Add<PanelModel>();
  const auto manager = Take<DankMemesWeaponManager>(WeaponID::DankMemes);
  HoldBoss();
  for (int i = 0; i < 30; ++i) manager->CreateWeapon({6, 4, 0}, Roll(0));
  World::RunFor(0.1f);
  EXPECT_NEAR(manager->presentDankness, 24, 0.01f);
  EXPECT_FALSE(InPlay().empty());
  Take(WeaponID::Grenade);
  // It must be the same manager as before, or the zero below would say only that a new one starts
  // at nothing.
  ASSERT_EQ(Take<DankMemesWeaponManager>(WeaponID::DankMemes), manager);
  EXPECT_EQ(manager->presentDankness, 0);
  manager->CreateWeapon({6, 4, 0}, Roll(0));
  // Reports the death of somebody else's boss, which must leave this player's jokes alone.
  bosses->bossDeathDelegate("Bob", false, WeaponID::None, nullptr, false);
  EXPECT_GT(manager->presentDankness, 0);
  boss->KillBoss(true);
  World::RunFor(0.1f);
  EXPECT_EQ(manager->presentDankness, 0);
  EXPECT_TRUE(InPlay().empty());
  manager->CreateWeapon({6, 4, 0}, Roll(0));
  EXPECT_EQ(manager->presentDankness, 0);        // nothing until he is up again
  EXPECT_TRUE(PanelModel::IsAnyPanelShowing());  // what he is worth waits for the glasses
  World::RunFor(1.5f);
  EXPECT_FALSE(PanelModel::IsAnyPanelShowing());
}

}  // namespace
