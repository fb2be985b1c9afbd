/*
 * Follows things that fly: single missiles, rocket salvos, fireworks, barrels that pass a ball on,
 * and the nuke. Flights are watched by stepping frames and noting positions, and a Ref is tested
 * again after a frame because the missile may have gone in it. The nuke tests turn on the length
 * of a press, and recognise success by the local boss having become a BossSkeletonScript.
 */
#include "boss/BossSpecialScripts.h"
#include "weapons/Armed.h"

namespace {

class Missiles : public Armed {};

TEST_F(Missiles, ASlowOneComesThroughTheTouchedPlace) {
  // With nobody in the way, the missile's path can be measured over its whole length.
  bosses->RemoveAllBosses();
  for (int i = 0; i < 6; ++i) {
    const Vec3 touched(3, i % 2 ? 3.0f : -3.0f, 0);
    const auto missile = Make("SlowMissile", touched);
    const Vec3 start = missile->object->Position();
    EXPECT_NEAR(std::abs(start.x), 11, 0.01f);
    // Touched at height -3 it must start lower than that, touched at 3 it must not.
    EXPECT_EQ(start.y < touched.y, touched.y < -2);  // climbs when it was sent from below
    float nearest = 99;
    for (float t = 0; missile && !missile->isDestroyed && t < 4; t += Clock::FRAME) {
      World::RunFrame();
      if (missile)
        nearest = std::min(nearest, glm::distance(Vec2(missile->object->Position()), Vec2(touched)));
    }
    EXPECT_LT(nearest, 0.1f);
    if (missile) missile->DestroyWeapon();
  }
}

TEST_F(Missiles, RocketsThatFlySideBySideAllHit) {
  Take(WeaponID::MultiRocket);
  Tap(leftOfBoss);
  const float damage = InPlay().front()->damage[0];
  World::RunFor(1.5f);
  // If the first hit took the neighbouring rockets with it, only one rocket's damage would be
  // lost.
  EXPECT_GE(Lost(), 2 * damage);
}

TEST_F(Missiles, FiveFireworksThroughTheTopMakeTheBossSparkle) {
  const auto manager = Take(WeaponID::Fireworks);
  const auto send = [&](float y) {
    const auto rocket = manager->CreateWeapon({4, 3, 0}, Roll(0));
    rocket->object->Get<Rigidbody>()->velocity = {0, y, 0};
    World::RunFor(0.5f);
    rocket->DestroyWeapon();
  };
  EXPECT_EQ(ProgressOf(ObjectiveID::objFireworks,
                       [&] {
                         // Eight go up, but the one sent down after the fourth breaks the row. The
                         // four that follow it still count, so the single rocket sent next is the
                         // fifth and wins the objective.
                         for (const float y : {20, 20, 20, 20, -1, 20, 20, 20, 20}) send(y);
                       }),
            0);
  EXPECT_EQ(ProgressOf(ObjectiveID::objFireworks, [&] { send(20); }), 1);
  EXPECT_TRUE(World::Find("Glitter(Clone)")->IsBelow(*boss->object));
}

TEST_F(Missiles, APlaneDropsItsRocketsAtAllHeights) {
  Take(WeaponID::AirStrike);
  // Lifts the boss out of the way, so that the rockets don't meet him.
  boss->MoveBossTo({0, 20, 0});
  Tap(leftOfBoss);
  std::map<uint32_t, float> heights;
  for (float t = 0; t < 3; t += Clock::FRAME) {
    World::RunFrame();
    // Written anew each frame, so the map ends up with the last height seen of each rocket.
    for (const auto& rocket : InPlay()) heights[rocket->Key().slot] = rocket->object->Position().y;
    // These taps must not call a second plane, which would make more than six entries.
    if (t < 1) Tap(rightOfBoss);  // it is still on its way
  }
  ASSERT_EQ(heights.size(), 6);
  std::vector<float> sorted;
  for (const auto& [rocket, height] : heights) sorted.push_back(height);
  std::ranges::sort(sorted);
  // Neighbouring rockets end 1.2 apart, give or take 0.2.
  for (size_t i = 1; i < 6; ++i) EXPECT_NEAR(sorted[i] - sorted[i - 1], 8.4f / 7, 0.2f);
}

TEST_F(Missiles, BarrelsPassABallOn) {
  Take(WeaponID::DKBarrels);
  World::RunFor(0.1f);
  const auto balls = [] {  // and not the banana that he may lose
    return std::ranges::count_if(
        InPlay(), [](const auto& thing) { return thing->object->Name() == "DKBarrelsWeaponPrefab(Clone)"; });
  };
  const auto ballsAfterTap = [&](const Vec3& corner) {
    Tap(corner);
    // Counted right after the tap, since the ball has arrived and is gone from play 1.2 seconds
    // later.
    const auto flying = balls();
    World::RunFor(1.2f);
    return flying;
  };
  EXPECT_EQ(ballsAfterTap({-3, 2, 0}), 0);  // the ball is there already
  boss->MoveBossTo({0, 0, 0});
  EXPECT_EQ(ballsAfterTap({3, -2, 0}), 1);  // right through him
  EXPECT_GT(Lost(), 0);
  EXPECT_EQ(balls(), 0);
  // The ball now sits in this barrel's corner, so the same tap launches nothing.
  EXPECT_EQ(ballsAfterTap({3, -2, 0}), 0);
}

TEST_F(Missiles, TheNukeComesDownWhereverTheFingerIs) {
  for (const Vec3& finger : {Vec3(1, -2, 0), Vec3(1, -0.5f, 0), Vec3(1, 0, 0), Vec3(1, 2, 0), Vec3(1, 4, 0),
                             Vec3(-8.7f, 0.5f, 0), Vec3(8.7f, 0.5f, 0)}) {
    MeetFreshBoss();
    Take(WeaponID::Nuke);
    Press(finger, 7.1f);
    const auto warhead = InPlay().front();
    float lowest = finger.y;
    for (int frame = 0; frame < 90 && warhead; ++frame) {
      // Keeps the lowest point of the fall, as the warhead can't be asked once it has gone off.
      lowest = std::min(lowest, warhead->object->Position().y);
      World::RunFrame();
    }
    EXPECT_LT(lowest, 0) << finger.x << ", " << finger.y;  // it must not go off at the ceiling
    EXPECT_TRUE(bosses->GetLocalBoss().As<BossSkeletonScript>());
    controller->SelectWeapon(WeaponID::Pencil);
  }
}

TEST_F(Missiles, TheNukeTakesPatienceAndTheFlesh) {
  const auto manager = Take(WeaponID::Nuke);
  const Vec3 place = boss->head->object->Position();
  // Half a second too short: no warhead comes. The later press of 7.1 seconds is enough.
  Press(place, 6.5f);
  Touch(TouchType::Ended, place);
  EXPECT_TRUE(InPlay().empty());
  World::RunFor(7);
  // Gives him enough health for a loss of more than 50 to leave a figure that can be compared
  // across the change of bodies.
  boss->MAX_HP = 500;
  boss->HealBoss();
  Press(place, 7.1f);
  Touch(TouchType::Ended, place);
  World::RunFor(1.5f);
  const auto skeleton = bosses->GetLocalBoss();
  EXPECT_TRUE(skeleton.As<BossSkeletonScript>());
  const float left = skeleton->CurrentHP();
  EXPECT_LT(left, 450);
  manager->DeselectWeapon();
  EXPECT_FALSE(bosses->GetLocalBoss().As<BossSkeletonScript>());
  // The boss in the flesh takes over the skeleton's health instead of starting with full strength.
  EXPECT_NEAR(bosses->GetLocalBoss()->CurrentHP(), left, 5);
}

TEST_F(Missiles, TheNukeIsAimedByOneFingerWhateverAnotherDoes) {
  Take(WeaponID::Nuke);
  Press(leftOfBoss, 5);
  // The other finger taps while the first is down. If that began the count anew, the remaining 4
  // seconds would not do.
  Tap(rightOfBoss, 1);
  KeepDown(leftOfBoss, 4);
  EXPECT_TRUE(bosses->GetLocalBoss().As<BossSkeletonScript>());
}

TEST_F(Missiles, TheNukeMakesNoLastingSkeletonWhenItIsPutAwayAsItFalls) {
  Take(WeaponID::Nuke);
  Press({1, 0, 0}, 7.1f);
  // The warhead still lands and makes the skeleton, but with the nuke put away he gets his flesh
  // back by himself within three seconds.
  Take(WeaponID::Pencil);
  World::RunFor(1.5f);
  EXPECT_TRUE(bosses->GetLocalBoss().As<BossSkeletonScript>());
  World::RunFor(3);
  EXPECT_FALSE(bosses->GetLocalBoss().As<BossSkeletonScript>());
}

}  // namespace
