#include "core/RecycleObject.h"
#include "weapons/Armed.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

namespace {

class Explosives : public Armed {
 protected:
  // How long it lies beside the boss until he is hurt.
  float SecondsUntilHurt(const std::string& weapon, int level = 0) {
    MeetFreshBoss();
    const auto bomb = Make(weapon, boss->body->object->Position() + Vec3(-1, 0.3f, 0), level);
    bomb->object->Get<Rigidbody>()->isKinematic = true;
    float waited = 0;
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

TEST_F(Explosives, DoNothingOnceTheyWereTakenAway) {
  for (const char* weapon : {"Grenade", "TimeBomb", "Landmine", "GasGrenade"}) {
    const auto bomb = Make(weapon, boss->body->object->Position());
    bomb->object->Add<RecycleObject>()->Init(bomb, [](Ref<RecycleObject>) {});  // parked, not destroyed
    World::RunFor(0.3f);
    boss->HealBoss();
    bomb->DestroyWeapon();
    World::RunFor(4);
    EXPECT_TRUE(bomb) << weapon;
    EXPECT_EQ(Lost(), 0) << weapon;
  }
}

TEST_F(Explosives, AStickyBombRidesOnTheBoss) {
  const auto bomb = Make("StickyBomb", boss->head->object->Position() + Vec3(-1.6f, 0, 0));
  bomb->object->Get<Rigidbody>()->velocity = {12, 3, 0};
  World::RunFor(0.4f);
  ASSERT_TRUE(bomb->object->Parent());
  EXPECT_TRUE(bomb->object->IsBelow(*boss->object));
  EXPECT_EQ(Lost(), 0);
  World::RunFor(1.5f);
  EXPECT_FLOAT_EQ(Lost(),
                  Templates::Load("Prefabs/Weapons/StickyBombWeaponPrefab")->Get<WeaponScript>()->damage[0]);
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
  World::RunFor(0.5f);
  mine->OnContactStart(step);  // does not begin anew
  EXPECT_EQ(Lost(), 0);
  World::RunFor(0.3f);
  EXPECT_GT(Lost(), 0);
}

TEST_F(Explosives, GasHurtsAsLongAsItIsThere) {
  for (const int level : {0, 1}) {
    EXPECT_NEAR(SecondsUntilHurt("GasGrenade", level), 1.2f, 0.1f);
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

TEST_F(Explosives, AFlashFadesByItself) {
  const auto flashes = [] {
    return std::ranges::count_if(World::Roots(),
                                 [](const auto* root) { return root->Name() == "Flash(Clone)"; });
  };
  Make("Flashbang", leftOfBoss)->DoExplosion();
  World::RunFor(1);
  EXPECT_EQ(flashes(), 1);
  World::RunFor(4);
  EXPECT_EQ(flashes(), 0);
}

}  // namespace
