/*
 * Checks when, why and how hard explosive things go off, and what they leave behind. Many tests
 * Make a bomb at a chosen distance from the boss, run the world frame by frame and compare what he
 * Lost or what is still InPlay. Weapons worked by a manager, such as the charges and the air
 * strike, are chosen with Take and placed with Tap. Contacts that would be hard to bring about by
 * physics are built by hand and passed to OnContactStart. For objectives, ProgressOf runs the
 * whole action and returns how far it brought them.
 */
#include "platform/drawing/ScreenOverlay.h"
#include "stages/content_1_9/Stage1Clock.h"
#include "weapons/Armed.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

namespace {

class Explosives : public Armed {
 protected:
  // How long it lies beside the boss until he is hurt.
  float SecondsUntilHurt(const std::string& weapon, int level = 0) {
    // The loop below ends as soon as anything is lost, so damage from an earlier weapon would make
    // it return 0.
    MeetFreshBoss();
    const auto bomb = Make(weapon, boss->body->object->Position() + Vec3(-1, 0.3f, 0), level);
    // Keeps the bomb from falling or being pushed away, so its distance to the boss is fixed by
    // the line above.
    bomb->object->Get<Rigidbody>()->isKinematic = true;
    float waited = 0;
    // Gives up after six seconds. A weapon that never hurts him thus returns about 6, which no
    // expected time comes near.
    for (; Lost() <= 0 && waited < 6; waited += Clock::FRAME) World::RunFrame();
    return waited;
  }
};

TEST_F(Explosives, GoOffWhenTheirTimeHasCome) {
  for (const auto& [weapon, seconds] :
       {std::pair("Grenade", 1.8f), {"TimeBomb", 3.0f}, {"ShockGrenade", 1.6f}, {"Flashbang", 1.6f}}) {
    EXPECT_NEAR(SecondsUntilHurt(weapon), seconds, 0.1f) << weapon;
    World::RunFor(0.1f);
    EXPECT_TRUE(InPlay().empty()) << weapon;
    World::RunFor(2);
  }
}

TEST_F(Explosives, MiniBombsHaveChildrenAndGrandchildren) {
  Make("MiniBombs", leftOfBoss);
  std::vector<size_t> alive;
  // Looks at 0, 1.1, 2.2 and 3.3 seconds, so each count belongs to one generation of bombs.
  for (float t = 0; t < 4; t += 1.1f) {
    alive.push_back(InPlay().size());
    World::RunFor(1.1f);
  }
  EXPECT_EQ(alive, (std::vector<size_t>{1, 3, 5, 1}));  // the first one's shells lie about
}

TEST_F(Explosives, DynamiteGoesOffStickByStick) {
  const auto bundle = Make("Dynamite", boss->body->object->Position() + Vec3(-1, 0, 0));
  bundle->object->Get<Rigidbody>()->isKinematic = true;
  std::vector<float> blasts;
  float before = boss->CurrentHP();
  for (float t = 0; bundle && t < 4; t += Clock::FRAME) {
    World::RunFrame();
    // A drop of more than 1 within a single frame counts as a blast; smaller losses and healing do
    // not.
    if (boss->CurrentHP() < before - 1) blasts.push_back(t);
    before = boss->CurrentHP();
    // Each blast may throw him, so he is put back every frame to be in reach of the next stick.
    boss->MoveBossTo({0, -2, 0});
  }
  ASSERT_EQ(blasts.size(), 3);
  EXPECT_NEAR(blasts[0], 2.5f, 0.1f);
  EXPECT_NEAR(blasts[2], 3.5f, 0.1f);
}

TEST_F(Explosives, ABulletSetsOffAPropaneTank) {
  int explosions = 0;
  for (int i = 0; i < 100; ++i) {
    const auto tank = Make("PropaneTank", leftOfBoss);
    Contact shot;
    shot.other = Make("Uzi", rightOfBoss)->object->Get<Collider>();
    tank->OnContactStart(shot);
    // Adds 1 for a tank that went off and 0 for one that held.
    explosions += tank->isDestroyed;
    controller->ResetWeapons();
    // Clears the Uzi and whatever else the reset leaves, so that they don't pile up over a hundred
    // rounds.
    for (const auto& left : InPlay()) left->DestroyWeapon();
  }
  // The shot sets a tank off by chance, in about 70 of 100 cases. The spread of such a count is
  // about 4.6, so 15 to either side is more than three times that.
  EXPECT_NEAR(explosions, 70, 15);
}

TEST_F(Explosives, ACobGoesOffOnTheBossItHasJustBeaten) {
  const auto cob = Make("CornBomb", boss->body->object->Position());
  Strike(cob);
  const float blow = Lost();
  cob->DoExplosion();
  // Lost still includes the blow, so the explosion alone must take more than three times as much.
  EXPECT_GT(Lost(), 4 * blow);
}

TEST_F(Explosives, SetEachOtherOff) {
  for (const char* neighbour : {"PropaneTank", "Landmine", "TimeBomb"}) {
    const auto first = Make("Grenade", leftOfBoss), second = Make(neighbour, leftOfBoss + Vec3(1, 0, 0));
    first->DoExplosion();
    World::RunFor(0.3f);
    // A neighbour that went off may be gone already or only marked as destroyed; both count. The
    // 0.3 seconds are far less than the time bomb's own 3, so its fuse can't be the cause.
    EXPECT_TRUE(!second || second->isDestroyed) << neighbour;
  }
}

TEST_F(Explosives, AFlightOfRocketsCanWinItsObjective) {
  Take(WeaponID::AirStrike);
  EXPECT_GT(ProgressOf(ObjectiveID::objAirStrikeHit,
                       [&] {
                         for (int raid = 0; raid < 15; ++raid) {
                           Tap(leftOfBoss);
                           World::RunFor(8);
                           // Fills him up after each raid, so that fifteen of them don't wear him
                           // down.
                           boss->SetHP(BossScript::DEFAULT_MAX_HP);
                         }
                       }),
            0);
}

TEST_F(Explosives, ATimeBombHeldBesideTheOfficeClockBlowsItUp) {
  World::Copy(Templates::Load("Prefabs/Stages/Stage1"));
  const auto clock = World::FindAll<Stage1Clock>().front();
  const auto bomb = Make("TimeBomb", leftOfBoss);
  EXPECT_EQ(ProgressOf(ObjectiveID::objClockKiller,
                       [&] {
                         const auto finger = bomb->object->Get<DraggableObject>();
                         finger->TouchAction(0, TouchType::Began, bomb->object->Position());
                         finger->TouchAction(0, TouchType::Moved, {-6, 2.5f, 0});
                         // Just longer than the bomb's 3 seconds. The finger is never lifted, so
                         // it goes off at the place it was dragged to.
                         World::RunFor(3.2f);
                       }),
            1);
  World::RunFor(3);
  EXPECT_FALSE(clock);
}

TEST_F(Explosives, ChargesWaitForTheButton) {
  const auto manager = Take(WeaponID::C4);
  const auto button = manager->object->GetBelow<Button>();
  // Sets the charges one above another, makes sure that all of them are in play, then presses the
  // button once and runs a single frame.
  const auto put = [&](int count) {
    for (int i = 0; i < count; ++i) {
      Tap(leftOfBoss + Vec3(0, static_cast<float>(i), 0));
      World::RunFor(0.25f);
    }
    World::RunFor(2);
    EXPECT_EQ(InPlay().size(), static_cast<size_t>(count));
    button->Click();
    World::RunFrame();
  };
  // Three charges go one at a time: the first with the click, the second within half a second and
  // the last within 1.1 seconds more.
  put(3);
  EXPECT_EQ(InPlay().size(), 2);
  World::RunFor(0.5f);
  EXPECT_EQ(InPlay().size(), 1);
  World::RunFor(1.1f);
  put(2);  // a pair goes together
  EXPECT_TRUE(InPlay().empty());
  World::RunFor(0.2f);

  const auto balloon = Make("WaterBalloon", rightOfBoss);
  balloon->object->Get<Rigidbody>()->velocity = {12, 0, 0};
  World::RunFor(3);
  ASSERT_TRUE(balloon);  // walls and floor don't burst it
  // Hands the touch on the balloon straight to the manager, which fixes a charge to the balloon
  // instead of to the place.
  manager->TouchAction(balloon->object->Get<TouchableObject>(), 0, TouchType::Began, rightOfBoss);
  balloon->DoExplosion();
  EXPECT_FALSE(balloon->isDestroyed);  // the charge holds it together
  EXPECT_EQ(ProgressOf(ObjectiveID::objC4Balloon,
                       [&] {
                         World::RunFor(0.2f);
                         button->Click();
                         World::RunFrame();
                       }),
            1);
  EXPECT_TRUE(InPlay().empty());
}

TEST_F(Explosives, TheDetonatorStaysAsLongAsThereIsACharge) {
  const auto button = Take(WeaponID::C4)->object->GetBelow<Button>();
  Tap(leftOfBoss);
  // Choosing another weapon must not take the button away while the charge is out. Only the reset,
  // which removes the charge, hides it.
  Take(WeaponID::Pencil);
  World::RunFrame();
  EXPECT_TRUE(button->IsActive());
  controller->ResetWeapons();
  World::RunFrame();
  EXPECT_FALSE(button->IsActive());
}

TEST_F(Explosives, DoNothingOnceTheyWereTakenAway) {
  for (const char* weapon : {"Grenade", "TimeBomb", "Landmine", "GasGrenade"}) {
    const auto bomb = Make(weapon, boss->body->object->Position());
    World::RunFor(0.3f);
    // Takes back any harm done by touching him, so that what is lost later could only come from a
    // blast.
    boss->HealBoss();
    bomb->DestroyWeapon();
    // Longer than the longest fuse here, the time bomb's 3 seconds.
    World::RunFor(4);
    EXPECT_EQ(Lost(), 0) << weapon;
  }
}

TEST_F(Explosives, AStickyBombRidesOnTheBoss) {
  // At speed 12 the gap of 1.6 is crossed in little more than a tenth of a second, well within the
  // 0.4 that follow.
  const auto bomb = Make("StickyBomb", boss->head->object->Position() + Vec3(-1.6f, 0, 0));
  bomb->object->Get<Rigidbody>()->velocity = {12, 3, 0};
  World::RunFor(0.4f);
  ASSERT_TRUE(bomb->object->Parent());
  EXPECT_TRUE(bomb->object->IsBelow(*boss->object));
  EXPECT_EQ(Lost(), 0);
  World::RunFor(1.5f);
  // The bomb may be gone after its blast, so the expected damage is read from the prefab.
  const auto sold = Templates::Load("Prefabs/Weapons/StickyBombWeaponPrefab")->Get<WeaponScript>();
  EXPECT_NEAR(Lost(), sold->damage[0], 0.001f);
}

TEST_F(Explosives, AMineWaitsForTheBoss) {
  const auto mine = Make("Landmine", boss->body->object->Position() + Vec3(-1.2f, 0, 0));
  Contact step;
  step.other = boss->leftFoot->object->Get<Collider>();
  step.relativeVelocity = {0, 1, 0};
  mine->OnContactStart(step);  // too soft
  World::RunFor(1);
  EXPECT_EQ(Lost(), 0);
  step.relativeVelocity = {0, -20, 0};
  mine->OnContactStart(step);
  // The mine goes off between 0.5 and 0.8 seconds after the hard step. If the second step started
  // the wait again, nothing could happen before a full second.
  World::RunFor(0.5f);
  mine->OnContactStart(step);  // does not begin anew
  EXPECT_EQ(Lost(), 0);
  World::RunFor(0.3f);
  EXPECT_GT(Lost(), 0);
}

TEST_F(Explosives, GasHurtsAsLongAsItIsThere) {
  for (const int level : {0, 1}) {
    EXPECT_NEAR(SecondsUntilHurt("GasGrenade", level), 1.2f, 0.1f);
    // The loss at the moment he is first hurt is one dose; three more seconds of gas must bring
    // the total above two and a half.
    const float once = Lost();
    World::RunFor(3);
    EXPECT_GT(Lost(), once * 2.5f) << level;
    World::RunFor(5);
    EXPECT_TRUE(InPlay().empty());
    const float end = Lost();
    World::RunFor(2);
    EXPECT_LE(Lost(), end);  // he gets better by himself
  }
}

TEST_F(Explosives, AFlashFadesByItselfOrGoesWithItsStage) {
  const auto flash = [] { return World::Find("Flash(Clone)"); };
  for (int i = 0; i < 3; ++i) {
    Make("Flashbang", leftOfBoss)->DoExplosion();
    World::RunFor(1);
    EXPECT_TRUE(flash());
    // The number must stay at two although a new flash comes each second, before the last one has
    // faded.
    EXPECT_EQ(World::FindAll<ScreenOverlay>().size(), 2);  // one glare and one picture, or all would be white
  }
  World::RunFor(4);
  EXPECT_FALSE(flash());
  Make("Flashbang", leftOfBoss)->DoExplosion();
  // One second after a bang the flash would still be there, as the loop above shows, so its
  // absence now is due to the stage being destroyed.
  World::Destroy(stages->currentStage->object);
  World::RunFor(1);
  EXPECT_FALSE(flash());
}

}  // namespace
