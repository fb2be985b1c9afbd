/*
 * Checks how the different weapon managers bring their weapons into play: in turn or by weight,
 * three in a row, homing, held under the finger or trailing it. Manage() writes two templates, a
 * bare weapon and a manager that names it as its prefab, then copies the manager into the world
 * and selects it. Most tests feed touches straight to TouchAction and read InPlay() and the
 * positions. No time passes between two such calls unless the test runs the world.
 */
#include <gmock/gmock.h>

#include "weapons/Armed.h"
#include "weapons/framework/HeldWeapon.h"
#include "weapons/framework/HomingWeapon.h"
#include "weapons/framework/MultiWeaponManagers.h"
#include "weapons/framework/TouchHoldWeapon.h"

namespace {

class WeaponKinds : public Armed {
 protected:
  // A manager of that class, whose objects have a script of the other one.
  template <class Manager>
  Ref<Manager> Manage(const std::string& manager, const std::string& script) {
    // The weapon is read first, because the manager's template below refers to it by the name
    // "Thing".
    Templates::Read("Thing",
                    R"({ "components": { "Rigidbody": {}, "SphereCollider": {}, "RecycleObject": {}, ")" +
                        script + R"(": { "creationSounds": [] } } })");
    const auto made =
        Templates::Read("Manager" + manager + script,
                        R"({ "components": { ")" + manager + R"(": { "weaponPrefab": "Thing" } } })");
    const auto copy = World::Copy(made)->Get<Manager>();
    copy->SelectWeapon();
    return copy;
  }
};

TEST_F(WeaponKinds, DrawTheirTemplatesInTurnOrByWeight) {
  const auto manager = Manage<MultiPrefabWeaponManager>("MultiPrefabWeaponManager", "WeaponScript");
  for (const char* name : {"A", "B", "C"}) {
    manager->weaponPrefabs.push_back(Templates::Read(name, R"({ "components": { "WeaponScript": {} } })"));
  }
  // Every name is a single letter, so a run of draws reads as a string and its order can be
  // compared at once.
  const auto draw = [&](int count) {
    std::string names;
    for (int i = 0; i < count; ++i) names += manager->GetPrefab()->Name();
    return names;
  };
  manager->randomizeOrder = false;
  EXPECT_EQ(draw(4), "ABCA");
  // The level is still 0 here, so index 2 and above are shut off. Six draws in turn would
  // otherwise reach C at least once.
  manager->upgradedOnlyIndexStart = 2;
  EXPECT_THAT(draw(6), testing::Not(testing::HasSubstr("C")));
  manager->SetWeaponLevel(1);
  manager->randomizeOrder = true;
  // The weights add up to 4, so B should come in 3/4 of 4000 draws, which is 3000. The standard
  // deviation is about 27, so a margin of 150 hardly ever fails by chance. A weight of 0 must shut
  // C out altogether.
  manager->dropRates = {1, 3, 0};
  const std::string drawn = draw(4000);
  EXPECT_NEAR(std::ranges::count(drawn, 'B'), 3000, 150);
  EXPECT_EQ(std::ranges::count(drawn, 'C'), 0);
}

TEST_F(WeaponKinds, ThrowARowForOneCoolDown) {
  const auto manager = Manage<SpawnMultiWeaponManager>("SpawnMultiWeaponManager", "WeaponScript");
  manager->coolDownClick = 1;
  // Both taps fall within the cool-down of 1, so the count has to stay at 3 and not grow to 6.
  for (int tap = 0; tap < 2; ++tap) {
    manager->TouchAction(nullptr, 0, TouchType::Began, leftOfBoss);
    manager->TouchAction(nullptr, 0, TouchType::Ended, leftOfBoss);
    EXPECT_EQ(InPlay().size(), 3);
  }
}

TEST_F(WeaponKinds, HomeOnTheBossAndEndWithoutOne) {
  const auto manager = Manage<HomingWeaponManager>("HomingWeaponManager", "HomingWeaponScript");
  manager->minimumLaunchForce = 6;
  manager->TouchAction(nullptr, 0, TouchType::Ended, leftOfBoss);
  ASSERT_EQ(InPlay().size(), 1);
  const auto missile = InPlay().front().As<HomingWeaponScript>();
  // Without gravity the launch and the homing force decide the path.
  missile->object->Get<Rigidbody>()->useGravity = false;
  missile->maximumSpeed = 5;
  missile->homingForce = 8000;
  World::RunFor(2);
  ASSERT_TRUE(missile);
  EXPECT_LE(glm::length(missile->object->Get<Rigidbody>()->velocity), 6);
  EXPECT_LT(glm::distance(missile->object->Position(), boss->body->object->Position()), 3);
  bosses->RemoveAllBosses();
  World::RunFor(0.1f);
  EXPECT_TRUE(InPlay().empty());
}

TEST_F(WeaponKinds, AreHeldUnderTheFingerAndFaceTheBoss) {
  const auto manager = Manage<HeldWeaponManager>("HeldWeaponManager", "HeldWeaponScript");
  const auto held = InPlay().front();
  const auto touch = [&](TouchType type, const Vec3& place) {
    manager->TouchAction(nullptr, 0, type, place);
  };
  // A held weapon that is not in use waits far outside the view, beyond x = 900.
  EXPECT_GT(held->object->Position().x, 900);
  touch(TouchType::Began, leftOfBoss);
  const float mirrored = held->object->LocalScale().x;
  EXPECT_FLOAT_EQ(held->object->Position().x, leftOfBoss.x);
  touch(TouchType::Began, rightOfBoss);  // a second finger begins no new stroke
  EXPECT_FLOAT_EQ(held->object->Position().x, leftOfBoss.x);
  touch(TouchType::Moved, rightOfBoss);
  // The sign of the x scale tells which way it faces, so crossing to the other side of the boss
  // must flip it.
  EXPECT_FLOAT_EQ(held->object->LocalScale().x, -mirrored);
  touch(TouchType::Ended, rightOfBoss);
  EXPECT_GT(held->object->Position().x, 900);
  controller->ResetWeapons();
  World::RunFor(0.1f);
  touch(TouchType::Began, leftOfBoss);  // a new one comes
  ASSERT_EQ(InPlay().size(), 1);
  EXPECT_FLOAT_EQ(InPlay().front()->object->Position().x, leftOfBoss.x);
}

TEST_F(WeaponKinds, GoOnStrikingForAFingerThatComesBackInTheLastStroke) {
  Take(WeaponID::Whip);
  const Vec3 nearHim = boss->body->object->Position() - Vec3(1.5f, -0.5f, 0);
  Press(nearHim, 0.1f);
  Touch(TouchType::Ended, nearHim);
  Press(nearHim, 1);
  boss->HealBoss();
  // The place is worked out anew, since the earlier strokes may have moved him.
  KeepDown(boss->body->object->Position() - Vec3(1.5f, -0.5f, 0), 2);
  EXPECT_GT(Lost(), 0);
}

TEST_F(WeaponKinds, TrailTheFingerWhileItIsDown) {
  const auto manager = Manage<TouchHoldWeaponManager>("TouchHoldWeaponManager", "TouchHoldWeaponScript");
  World::RunFor(0.5f);
  const auto trailing = InPlay().front();
  manager->SetWeaponLevel(1);
  manager->TouchAction(nullptr, 0, TouchType::Began, leftOfBoss);
  EXPECT_EQ(trailing->weaponLevel, 1);
  EXPECT_FLOAT_EQ(trailing->object->Position().x, leftOfBoss.x);
  World::RunFrame();
  manager->TouchAction(nullptr, 0, TouchType::Moved, rightOfBoss);
  // One move after one frame covers about 9 / 6 = 1.5 units, so the weapon lags behind the finger
  // instead of jumping to it.
  EXPECT_NEAR(trailing->object->Position().x, leftOfBoss.x + 9 / 6.0f, 0.2f);
  manager->TouchAction(nullptr, 0, TouchType::Ended, rightOfBoss);
  EXPECT_GT(trailing->object->Position().x, 900);
}

}  // namespace
