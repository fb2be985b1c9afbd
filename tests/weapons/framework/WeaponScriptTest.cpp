/*
 * Checks what weapons share once they are in play: which hits count, how blasts reach and push,
 * what sticks to whom, and how things vanish. Make() places a single weapon without its manager,
 * while Take() selects a manager for the tests that need throwing or clearing. Damage is read as
 * Lost(), so a test that compares several hits heals the boss in between. Pushes and removals show
 * only after the world has run for a while.
 */
#include "weapons/Armed.h"
#include "weapons/framework/WeaponScript.h"

namespace {

using WeaponScriptTest = Armed;

TEST_F(WeaponScriptTest, OnlyHardHitsCount) {
  struct Case {
    float speed;
    bool counts;
  };
  // The two speeds lie on either side of the threshold of 20 set below.
  for (const Case& hit : {Case{12, false}, Case{30, true}}) {
    boss->HealBoss();
    const auto stone = Make("Pinapple", boss->head->object->Position() + Vec3(-2.2f, 0.2f, 0));
    stone->collisionBossVelocity = 20;
    stone->object->Get<Rigidbody>()->velocity = {hit.speed, 0, 0};
    World::RunFor(0.3f);
    EXPECT_EQ(Lost() > 0, hit.counts) << hit.speed;
  }
}

TEST_F(WeaponScriptTest, ABossTakesOneHitAtATime) {
  const auto other = Spawn("Bob", {5, 0, 0});
  const auto apple = Make("Pinapple", leftOfBoss);
  EXPECT_TRUE(apple->AttackBoss(boss->head, Vec3(0)));
  // The lock is held per boss and not per body part: his body is refused right after his head,
  // while the other boss can still be hit by the same apple.
  EXPECT_FALSE(apple->AttackBoss(boss->body, Vec3(0)));
  EXPECT_TRUE(apple->AttackBoss(other->head, Vec3(0)));
  EXPECT_NEAR(Lost(), apple->damage[0], 0.001f);
  EXPECT_TRUE(Strike(apple));
}

TEST_F(WeaponScriptTest, ABlastReachesWhatIsNear) {
  // Bob stands far enough away to be out of the blast, so his health must stay full.
  const auto other = Spawn("Bob", {7, 0, 0});
  const auto rocket = Make("Rocket", boss->body->object->Position() + Vec3(-1.5f, 0, 0));
  rocket->DoExplosion();
  EXPECT_NEAR(Lost(), rocket->damage[0], 0.001f);
  EXPECT_FLOAT_EQ(other->CurrentHP(), BossScript::DEFAULT_MAX_HP);
  World::RunFor(0.05f);
  EXPECT_GT(boss->body->myRigidBody->velocity.x, 1);
  EXPECT_FALSE(rocket);
}

// Stands in for a weapon whose explosion hook fails. While isFaulty is set the hook throws in the
// middle of a blast, and afterwards it counts the colliders reached.
class Squib : public WeaponScript {
 public:
  bool isFaulty = true;
  int reached = 0;

 protected:
  void ReachedByExplosion(Ref<Collider>) override {
    if (isFaulty) throw std::runtime_error("a dud");
    ++reached;
  }
};
REGISTER_COMPONENT(Squib);

TEST_F(WeaponScriptTest, ABlastOnHisHeadThrowsHimUp) {
  const auto foot = [&] { return boss->leftFoot->object->Position().y; };
  const float floor = foot();
  Make("Rocket", boss->head->object->Position() + Vec3(0.2f, 1, 0))->DoExplosion();
  float top = floor;
  // He falls again within the second, so the highest point is kept rather than the last one.
  for (float t = 0; t < 1; t += Clock::FRAME) {
    World::RunFrame();
    top = std::max(top, foot());
  }
  EXPECT_GT(top, floor + 0.4f);
}

TEST_F(WeaponScriptTest, ExplodesAgainAfterAFaultInABlast) {
  const auto squib = World::Create("Squib")->Add<Squib>();
  squib->object->SetPosition(boss->body->object->Position());
  squib->explosionForce = 1;
  // The exception must come through to the caller, and yet leave nothing behind that would stop
  // the next DoExplosion() from reaching colliders.
  EXPECT_THROW(squib->DoExplosion(), std::runtime_error);
  squib->isFaulty = false;
  World::RunFor(0.2f);
  squib->DoExplosion();
  EXPECT_GT(squib->reached, 0);
}

TEST_F(WeaponScriptTest, WhatSticksInABossWhoGoesIsForgotten) {
  const auto darts = Take(WeaponID::Dart);
  // Throws until one dart hurts, with at most 40 tries, since a single throw may miss.
  for (int i = 0; i < 40 && Lost() <= 0; ++i) {
    Tap(leftOfBoss);
    World::RunFor(0.4f);
  }
  const auto stuck = InPlay();
  ASSERT_TRUE(
      std::ranges::any_of(stuck, [&](const auto& dart) { return dart->object->IsBelow(*boss->object); }));
  bosses->RemoveAllBosses();
  World::RunFor(0.1f);
  for (const auto& dart : InPlay()) EXPECT_FALSE(dart->object->Parent());
  boss = Spawn();
  Tap(leftOfBoss);
  World::RunFor(10);
  EXPECT_TRUE(InPlay().empty());
  controller->SelectWeapon(WeaponID::None);
  World::RunFor(16);
  EXPECT_FALSE(darts);
}

TEST_F(WeaponScriptTest, WhatIsTidiedAwayGoesInAPuff) {
  for (const char* weapon :
       {"Dart", "Crowbar", "Grenade", "C4", "Crossbow", "SportBalls", "Spider", "WhaleGuts"}) {
    const auto thing = Make(weapon, leftOfBoss);
    EXPECT_FALSE(World::Find("Vanish(Clone)")) << weapon;
    thing->DestroyWeapon();
    const auto puff = World::Find("Vanish(Clone)");
    EXPECT_TRUE(puff) << weapon;
    // The puff is taken away by hand so that the next weapon starts with none in the scene.
    World::Destroy(puff);
    World::RunFrame();
  }
}

TEST_F(WeaponScriptTest, AProjectileBouncesOffWallsJustAfterItWasThrown) {
  const auto darts = Take(WeaponID::Dart);
  const Ref<Collider> wall = stages->currentStage->leftWallGO->Get<Collider>();
  const auto dart = darts->CreateWeapon({-6, 3, 0}, Roll(0));
  // With no wall cool-down, what differs between the two contacts is the time since the throw: the
  // first bounces off, the one after 0.12 seconds sticks.
  dart->collisionWallCooldown = 0;
  dart->CollideWall(wall, leftOfBoss);
  EXPECT_FALSE(dart->object->Parent());
  World::RunFor(0.12f);
  dart->CollideWall(wall, leftOfBoss);
  EXPECT_EQ(dart->object->Parent(), wall->object);
}

// The letters of covered cards would show on those before them.
TEST_F(WeaponScriptTest, WhatCoversOthersCoversAllTheirParts) {
  const auto cards = Take(WeaponID::PokerCard);
  int covered = 0;
  float nearest = 0;
  for (int i = 0; i < 10; ++i) {
    std::vector<float> depths;
    for (const auto& picture : cards->CreateWeapon(leftOfBoss, Roll(0))->object->GetAllBelow<Sprite>()) {
      depths.push_back(picture->object->Position().z);
    }
    // A smaller z is nearer to the camera. If the last card had parts at -1.0 and -1.1, even the
    // farthest part of the new one must lie before -1.1.
    covered += std::ranges::max(depths) < nearest;
    nearest = std::ranges::min(depths);
  }
  EXPECT_GE(covered, 9);  // once in a while they begin anew
}

}  // namespace
