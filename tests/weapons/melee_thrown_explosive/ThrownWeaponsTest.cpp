/*
 * Throws weapons at the boss and checks where they stick, how fast they fly, what they cost him
 * and when they vanish. Some tests fly the weapon through the simulated world by tap or velocity,
 * while others call its contact handler directly with a contact made by HitOn. A weapon counts as
 * stuck once its object hangs below the boss in the scene hierarchy. Health lost is the usual
 * measure, so tests that throw repeatedly heal or replace the boss between throws.
 */
#include "boss/BloodEffects.h"
#include "boss/BodyPartKinds.h"
#include "weapons/Armed.h"
#include "weapons/melee_thrown_explosive/Shards.h"

namespace {

class ThrownWeapons : public Armed {
 protected:
  // Makes up a contact as if the weapon had met the middle of the part at 30 units a second along
  // x. A test can thus land a hit on a chosen part at once, without depending on flight or on
  // where the boss happens to stand.
  Contact HitOn(BodyPartType part) {
    Contact contact;
    contact.other = boss->GetBodyPart(part)->object->Get<Collider>();
    contact.relativeVelocity = {-30, 0, 0};
    contact.points = {{contact.other->object->Position(), {-1, 0, 0}}};
    return contact;
  }
  bool IsOnBoss(const Ref<WeaponScript>& weapon) { return weapon->object->IsBelow(*boss->object); }
};

TEST_F(ThrownWeapons, ATomahawkLandsBladeFirstAndFadesAway) {
  for (const auto& [place, angle] : {std::pair(leftOfBoss, 225.0f), {rightOfBoss, 315.0f}}) {
    const auto axe = Make("Tomahawk", place);
    World::RunFor(0.1f);
    Contact wall = HitOn(BodyPartType::Head);
    // Just the collider is exchanged, so the axe gets the same speed and contact point as in the
    // later hit on the head. Having touched the wall first must not keep it from sticking to him
    // afterwards.
    wall.other = stages->currentStage->bottomWallGO->Get<Collider>();
    axe->OnContactStart(wall);
    EXPECT_FALSE(axe->object->Parent());
    axe->OnContactStart(HitOn(BodyPartType::Head));
    EXPECT_TRUE(IsOnBoss(axe));
    EXPECT_NEAR(axe->object->Angles().z, angle, 15);  // he moves
    World::RunFor(5.2f);
    // The reference can be empty by now, so it is tested before isDestroyed is read through it.
    EXPECT_FALSE(axe && !axe->isDestroyed);
  }
}

TEST_F(ThrownWeapons, ReachHimFromTheEdgeOfTheScreen) {
  for (const WeaponID weapon : {WeaponID::Watermelon, WeaponID::MultiRocket, WeaponID::Rocket}) {
    for (const float side : {-8.6f, 8.6f}) {
      // A new boss for each throw, so that the damage measured belongs to this weapon from this
      // side.
      MeetFreshBoss();
      Take(weapon);
      Tap({side, -0.5f, 0});
      World::RunFor(1.5f);
      EXPECT_GT(Lost(), 0) << ToName(weapon) << " from " << side;
    }
  }
}

TEST_F(ThrownWeapons, ReachHimFromTheOtherSide) {
  for (const WeaponID weapon : {WeaponID::Tomato, WeaponID::Dart, WeaponID::Caltrops, WeaponID::Grenade}) {
    for (const float height : {-3, 0, 2}) {
      MeetFreshBoss();
      boss->MoveBossTo({7.5f, 0, 0});
      World::RunFor(1);
      Take(weapon);
      Tap({-7, height, 0});
      World::RunFor(2);  // fuses burn for a while
      EXPECT_GT(Lost(), 0) << ToName(weapon) << " from " << height;
    }
  }
}

TEST_F(ThrownWeapons, ADartSticksInHisSkinHoweverFastItIs) {
  // The starts lie 0.2 units apart, so the dart reaches the head at a different point of its
  // physics step each time. A dart that stopped wherever its step ended would sit too deep or too
  // far out in some of them.
  for (const float distance : {3.0f, 3.2f, 3.4f, 3.6f}) {
    const auto dart = Make("Dart", boss->head->object->Position() - Vec3(distance, 0, 0));
    dart->object->Get<Rigidbody>()->velocity = {36, 0, 0};
    World::RunFor(0.2f);
    ASSERT_TRUE(IsOnBoss(dart));
    // The tip lies half a unit up the dart's own y axis, so it is turned into world space before
    // it is compared with the surface of the head.
    const Vec3 tip = dart->object->PointToWorld({0, 0.5f, 0});
    EXPECT_LT(glm::distance(tip, boss->head->object->Get<Rigidbody>()->NearestPoint(tip)), 0.15f);
    dart->DestroyWeapon();
  }
}

// What only grazes him flies on for the rest of the physics step.
TEST_F(ThrownWeapons, WhatGrazesHimDoesNotHangBesideHim) {
  int stuck = 0;
  for (const char* weapon : {"NinjaStar", "PokerCard", "Dart"}) {
    for (const float speed : {34.0f, 50.0f, 80.0f}) {
      for (int i = 0; i < 16; ++i) {
        const auto head = boss->head->object;
        const float side = i % 2 == 0 ? 1 : -1;
        // Sixteen starts reach from 3 to 3.9 units left of the head and from 0.7 to 1.075 units
        // off its centre line, above it for even i and below it for odd i. For i = 3 the offset is
        // (-3.18, -0.775), which may graze the head or miss it.
        const Vec3 start = head->Position() + Vec3(-3 - 0.06f * static_cast<float>(i),
                                                   side * (0.7f + 0.025f * static_cast<float>(i)), 0);
        const auto thrown = Make(weapon, start);
        thrown->object->Get<Rigidbody>()->velocity = {speed, 0, 0};
        // Stops in the very frame in which the weapon sticks, or after 20 frames if it does not,
        // so the gap is measured before the boss has moved on.
        for (int frame = 0; frame < 20 && !IsOnBoss(thrown); ++frame) World::RunFrame();
        if (IsOnBoss(thrown)) {
          ++stuck;
          // The gap is found in two steps: the point of the part nearest to the middle of the
          // weapon, then the point of the weapon nearest to that. Measuring from the middle alone
          // would add half the weapon's size.
          const Vec3 middle = thrown->object->Get<Collider>()->WorldBounds().Center();
          const Vec3 skin = thrown->object->Parent()->Get<Collider>()->NearestPoint(middle);
          const float gap = glm::distance(skin, thrown->object->Get<Collider>()->NearestPoint(skin));
          EXPECT_LT(gap, 0.05f) << weapon << " at " << speed;
        }
        thrown->DestroyWeapon();
        // Up to 144 throws hit the same boss, so he is healed after each one to outlast them.
        boss->HealBoss();
        World::RunFor(0.3f);
      }
    }
  }
  // Misses are allowed and skip the gap check. More than 40 of the 144 throws must stick, or the
  // test would pass with next to nothing measured.
  EXPECT_GT(stuck, 40);
}

TEST_F(ThrownWeapons, AKunaiBlowsUpWhereItStuck) {
  const auto kunai = Make("ExplodingKunai", boss->body->object->Position() + Vec3(-1, 0, 0));
  kunai->OnContactStart(HitOn(BodyPartType::Body));
  // What the stab alone costs him, kept as the measure for the blast.
  const float stab = Lost();
  EXPECT_TRUE(IsOnBoss(kunai));
  World::RunFor(0.8f);
  EXPECT_LE(Lost(), stab);
  Make("Sai", rightOfBoss);
  // Nothing more was lost in the first 0.8 seconds, so the blast has to fall between 0.8 and 1.1
  // seconds after the stab.
  EXPECT_EQ(ProgressOf(ObjectiveID::objKunai, [] { World::RunFor(0.3f); }), 1);
  EXPECT_GT(Lost(), stab * 1.5f);
}

TEST_F(ThrownWeapons, UrchinsClingTogether) {
  std::vector<Ref<WeaponScript>> urchins;
  for (int i = 0; i < 3; ++i) {
    urchins.push_back(Make("SeaUrchin", leftOfBoss));
    World::RunFor(0.02f);
    // The first urchin sticks to the body itself. The later ones touch just the urchin before
    // them, through its trigger, and must still end up below the boss and hurt him.
    if (i == 0) urchins[0]->OnContactStart(HitOn(BodyPartType::Body));
    if (i > 0) urchins[i]->OnTriggerEnter(*urchins[i - 1]->object->Get<Collider>());
    EXPECT_TRUE(IsOnBoss(urchins[i])) << i;
    // Every urchin adds the same damage once, so the loss after the third is three times
    // damage[0].
    EXPECT_NEAR(Lost(), urchins[0]->damage[0] * static_cast<float>(i + 1), 0.001f);
    if (i > 0) {
      const Vec3 apart = urchins[i]->object->Position() - urchins[i - 1]->object->Position();
      EXPECT_NEAR(glm::length(Vec2(apart)), 0.4f, 0.2f);
    }
  }
  // Destroying the first must take along the two that cling to it, directly or through one
  // another.
  urchins[0]->DestroyWeapon();
  for (const auto& urchin : urchins) EXPECT_TRUE(urchin->isDestroyed);
}

TEST_F(ThrownWeapons, ATapBringsAVolleyOfArrows) {
  Take(WeaponID::ArrowStorm);
  int arrows = 0;
  Tap(leftOfBoss);
  std::set<uint32_t> seen;
  for (float t = 0; t < 3; t += Clock::FRAME) {
    for (const auto& arrow : InPlay()) {
      // An arrow stays in play for many frames, so it is counted when its slot is first seen and
      // skipped afterwards.
      if (!seen.insert(arrow->Key().slot).second) continue;
      ++arrows;
      EXPECT_NEAR(arrow->object->Position().x, leftOfBoss.x, 1.2f);
    }
    World::RunFrame();
  }
  EXPECT_EQ(arrows, 4);
}

TEST_F(ThrownWeapons, ArrowsAtTheEdgeComeDownOnTheStage) {
  Take(WeaponID::ArrowStorm);
  for (int i = 0; i < 6; ++i) {
    Tap({i % 2 == 0 ? -8.8f : 8.8f, 0, 0});
    World::RunFor(2.5f);
    EXPECT_GE(InPlay().size(), 4);
    for (const auto& arrow : InPlay()) {
      EXPECT_GT(arrow->object->Position().y, stages->currentStage->FloorHeight() - 0.5f) << i;
    }
  }
}

TEST_F(ThrownWeapons, AHadokenCrossesTheScreenFromTheFarSide) {
  Take(WeaponID::Hadoken);
  boss->MoveBossTo({3, -2, 0});
  World::RunFor(0.1f);
  Tap({0, boss->body->object->Position().y, 0});
  ASSERT_EQ(InPlay().size(), 1);
  const auto ball = InPlay().front();
  // The tap was at x = 0 and the boss stands at 3, yet the ball has to start beyond -6, on the
  // side away from him.
  EXPECT_LT(ball->object->Position().x, -6);
  World::RunFor(2);
  EXPECT_GT(ball->object->Position().x, 6);
  EXPECT_GT(Lost(), 0);
}

// The red ones too, whose first hit is weak.
TEST_F(ThrownWeapons, EveryHadokenIsWorthAFullHit) {
  Take(WeaponID::Hadoken);
  for (int i = 0; i < 30; ++i) {
    MeetFreshBoss();
    Tap({0, boss->body->object->Position().y, 0});
    // Read right after the tap, because the ball may be gone once the two seconds are over.
    const float full = InPlay().front()->damage[0];
    World::RunFor(2);
    EXPECT_GE(Lost(), 0.99f * full) << i;
    controller->ResetWeapons();
  }
}

TEST_F(ThrownWeapons, AShurikenHitsThreeTimes) {
  const auto star = Make("Shuriken", leftOfBoss);
  int hits = 0;
  float before = boss->CurrentHP();
  // The reference becomes empty when the star is destroyed, which ends the loop early; 11 seconds
  // is the limit if it is not.
  for (float t = 0; star && t < 11; t += Clock::FRAME) {
    World::RunFrame();
    // Health is compared frame by frame, and a drop of more than one point counts as one hit.
    if (boss->CurrentHP() < before - 1) ++hits;
    before = boss->CurrentHP();
  }
  EXPECT_EQ(hits, 3);
  EXPECT_FALSE(star);
}

TEST_F(ThrownWeapons, EveryFireballBurnsUntilItsSixthHit) {
  Take(WeaponID::Fireball);
  for (int i = 0; i < 12; ++i) {
    Tap(leftOfBoss);
    ASSERT_EQ(InPlay().size(), 1) << i;
    const auto ball = InPlay().front();
    World::RunFrame();
    EXPECT_TRUE(ball->object->GetBelow<ParticleSystem>()->IsPlaying()) << i;
    for (int hit = 1; hit <= 6; ++hit) {
      // Checked before every hit, so a ball that burns out at the fifth fails here and one that
      // outlives the sixth fails below.
      ASSERT_FALSE(ball->isDestroyed) << i << ", " << hit;
      ball->OnContactStart(HitOn(BodyPartType::Body));
    }
    EXPECT_TRUE(ball->isDestroyed) << i;
    World::RunFor(0.6f);
  }
}

TEST_F(ThrownWeapons, WhatStabsLetsBloodRunFromThePart) {
  GameModel::instance()->SetOptionBloodID(BloodID::Red);
  for (const char* weapon : {"Bases/Shard1", "NeedleWeaponPrefab"}) {
    const auto made = World::Copy(Templates::Load("Prefabs/Weapons/" + std::string(weapon)), leftOfBoss);
    if (const auto shard = made->Get<ShardWeaponScript>()) {
      // Both chances are raised to certainty, as a shard that fails to stick or to draw blood
      // would make the test depend on luck. The other prefab may have no such script and then goes
      // unchanged.
      shard->initialAttachChance = shard->chanceToShowBlood = 1;
    }
    made->Get<WeaponScript>()->InitWeapon(0);
    made->Get<Rigidbody>()->velocity = {20, 0, 0};
    int drops = 0;
    // Ends at the first frame that shows blood, so the count is that of a single wound before more
    // can follow.
    for (float t = 0; t < 1 && drops == 0; t += Clock::FRAME) {
      World::RunFrame();
      drops = static_cast<int>(boss->object->GetAllBelow<DefaultBloodPrefab>().size());
    }
    EXPECT_EQ(drops, 1) << weapon;
    World::RunFor(2);
    EXPECT_TRUE(World::FindAll<DefaultBloodPrefab>().empty()) << weapon;
  }
}

// The farther away they are, the harder they are pulled.
TEST_F(ThrownWeapons, WhatComesBackToHimKeepsToItsSpeed) {
  for (const char* weapon : {"Shuriken", "Boomarang"}) {
    for (const float distance : {10.0f, 30.0f, 90.0f}) {
      const auto thrown = Make(weapon, boss->body->object->Position() + Vec3(distance, 0, 0));
      const Vec3 start = thrown->object->Position();
      World::RunFor(0.1f);
      // Less than 3 units in 0.1 seconds means under 30 units a second on average, even from 90
      // units away.
      EXPECT_LT(glm::distance(start, thrown->object->Position()), 3) << weapon << " from " << distance;
      thrown->DestroyWeapon();
    }
  }
}

TEST_F(ThrownWeapons, DiscsKeepTheirSpeed) {
  for (const char* weapon : {"GlowingDisc", "CaptShield"}) {
    const auto disc = Make(weapon, leftOfBoss);
    const auto body = disc->object->Get<Rigidbody>();
    // The start speed is the root of 81 + 196, about 16.6. It may settle during the first second
    // but must stay above 16, and then hold within 0.5 for two more seconds.
    body->velocity = {9, -14, 0};
    World::RunFor(1);
    const float speed = glm::length(body->velocity);
    EXPECT_GT(speed, 16) << weapon;
    World::RunFor(2);
    EXPECT_NEAR(glm::length(body->velocity), speed, 0.5f) << weapon;
    disc->DestroyWeapon();
  }
}

}  // namespace
