/*
 * Checks weapons that are held or dropped by hand, from a stick that smacks to paint and falling
 * money. Most tests take the weapon, tap beside the boss or on him, and look before and after the
 * moment at which something should happen. Objectives are measured as the progress made while a
 * given action runs. Tests that depend on chance repeat it and allow a margin.
 */
#include "core/VNConst.h"
#include "weapons/Armed.h"
#include "weapons/guns/FlySwatter.h"

namespace {

class HandHeld : public Armed {
 protected:
  Vec3 OnBoss() const { return boss->body->object->Position(); }
};

TEST_F(HandHeld, ASmackComesAMomentAfterTheTapAndOneAtATime) {
  Take(WeaponID::PoopOnStick);
  Tap(OnBoss());
  World::RunFor(0.14f);
  EXPECT_EQ(Lost(), 0);
  // This tap falls into the smack that is already under way and must not lead to a second one,
  // even a second later.
  Tap(OnBoss());
  World::RunFor(0.2f);
  const float once = Lost();
  EXPECT_GT(once, 0);
  World::RunFor(1);
  EXPECT_EQ(Lost(), once);
  Tap(OnBoss());
  World::RunFor(0.5f);
  EXPECT_GT(Lost(), once);
}

TEST_F(HandHeld, SomeSelfiesAreShownAndPutAway) {
  Take(WeaponID::SelfieStick);
  World::RunFrame();
  const auto shown = [] {
    return World::Find("Selfie1") || World::Find("Selfie2") || World::Find("Selfie3");
  };
  int pictures = 0;
  for (int i = 0; i < 40; ++i) {
    Tap({-6, 2, 0});
    World::RunFor(0.5f);
    if (shown()) ++pictures;
    World::RunFor(2);
    // Two and a half seconds after the tap the picture must be gone, or it would be counted again
    // at the next turn.
    EXPECT_FALSE(shown());
  }
  // About 16 of 40 taps, or two in five, should show a picture.
  EXPECT_NEAR(pictures, 16, 8);
}

TEST_F(HandHeld, ElevenFliesInARowBringTheSwatTeam) {
  const auto swatter = Take<FPSSwatterWeaponManager>(WeaponID::FPSSwatter);
  World::RunFor(3.1f);
  EXPECT_EQ(World::FindAll<FPSSwatterFlyScript>().size(), 3);
  const auto addHits = [&](int count) {
    return ProgressOf(ObjectiveID::objSwatTeam, [&] {
      for (int i = 0; i < count; ++i) swatter->AddHit();
    });
  };
  // Ten hits do not reach the objective, the eleventh does.
  EXPECT_EQ(addHits(10), 0);
  EXPECT_EQ(addHits(1), 1);
  const auto fly = World::FindAll<FPSSwatterFlyScript>().front();
  // The same fly is squished twice, yet the progress is only one.
  EXPECT_EQ(ProgressOf(ObjectiveID::objSwatTeam, [&] { fly->Squish(), fly->Squish(); }), 1);
  World::RunFor(3);
  EXPECT_FALSE(fly);
  // Putting the swatter away also has to remove the flies that are left.
  controller->DeselectCurrentWeapon();
  World::RunFrame();
  EXPECT_TRUE(World::FindAll<FPSSwatterFlyScript>().empty());
}

TEST_F(HandHeld, AHamsterDropsSmallThingsOnATapAndBigOnesWhileItIsHeld) {
  Take(WeaponID::FPSHamsterGun);
  const auto big = [] {
    return std::ranges::count_if(World::FindAll<WeaponScript>(), [](const auto& dropping) {
      return dropping->object->Name().starts_with("FPSHamsterGunBig");
    });
  };
  Tap({-6, 2, 0});
  EXPECT_EQ(InPlay().size(), 1);
  EXPECT_EQ(big(), 0);
  World::RunFor(1);
  // The big one comes after about a second: none after 0.95 seconds of holding, one after 1.05.
  Press({-6, 2, 0}, 0.95f);
  EXPECT_EQ(big(), 0);
  KeepDown({-6, 2, 0}, 0.1f);
  EXPECT_EQ(big(), 1);
}

TEST_F(HandHeld, MoneyRainsNearTheTouchedPlace) {
  for (int i = 0; i < 10; ++i) {
    controller->ResetWeapons();
    Take(WeaponID::MakeItRain);
    Tap({-8, 2, 0});
    World::RunFor(0.45f);
    ASSERT_EQ(InPlay().size(), 1);
    const Ref<SceneObject> bill = InPlay().front()->object;
    EXPECT_GT(bill->Position().y, 5);
    // The bill may fall up to 6 units to either side of the finger; the extra 0.01 allows for
    // rounding.
    EXPECT_NEAR(bill->Position().x, -8, 6.01f);
    World::RunFor(3.5f);
    EXPECT_TRUE(InPlay().empty());
  }
}

TEST_F(HandHeld, ABallIsFreeOnlyAfterItHasArrived) {
  Take(WeaponID::SportBalls);
  Tap({-6, 2, 0});
  const auto ball = InPlay().front();
  // While it flies to its place the ball is kinematic and on the layer of the first-person view.
  // It gets its physics and the usual layer when it arrives.
  EXPECT_TRUE(ball->object->Get<Rigidbody>()->isKinematic);
  EXPECT_EQ(ball->object->Layer(), VNConst::LAYER_FPS);
  World::RunFor(0.4f);
  EXPECT_FALSE(ball->object->Get<Rigidbody>()->isKinematic);
  EXPECT_EQ(ball->object->Layer(), VNConst::LAYER_DEFAULT);
}

TEST_F(HandHeld, BeginnersHaveHalfOfThePaints) {
  std::set<std::string> colours[2];
  const auto gun = Take(WeaponID::SplatoonGun);
  for (const int level : {0, 1}) {
    gun->SetWeaponLevel(level);
    for (int i = 0; i < 60; ++i) {
      // Selecting again before each tap lets the gun choose its paint anew.
      gun->SelectWeapon();
      Tap({-6, 2, 0});
      colours[level].insert(InPlay().front()->object->Child("Picture")->Get<Sprite>()->color.ToText());
      World::RunFor(0.8f);
    }
  }
  EXPECT_EQ(colours[0].size(), 4);
  EXPECT_EQ(colours[1].size(), 8);
}

}  // namespace
