/*
 * Checks the weapons seen from the player's own side: how the gun moves and turns with the finger,
 * and what its shots do. A touch moves the gun while it is down, and the shots here leave when it
 * lifts and need a moment to arrive. Tests take a gun through its manager, change a few of its
 * settings and read ammoLeft, the loss of the boss or the parts of the picture. Most taps go to an
 * empty place beside the boss, so that the gun alone is tested.
 */
#include "core/VNConst.h"
#include "platform/sound/SoundSource.h"
#include "weapons/Armed.h"
#include "weapons/guns/FPSGun.h"
#include "weapons/guns/FPSInteractionScript.h"

namespace {

class FirstPerson : public Armed {
 protected:
  Vec3 OnBoss() const { return boss->body->object->Position(); }
};

TEST_F(FirstPerson, TheLauncherFollowsTheFingerAndGoesBackToRest) {
  const auto gun = Take<FPSWeaponManager>(WeaponID::FPS);
  const Vec3 rest = gun->object->Position();
  EXPECT_EQ(rest.y, -5);
  Press({-6, 2, 0}, 1.5f);
  // The share of the way from rest to the finger that the gun has covered. A share of 0.5, for
  // example, would mean that it stopped halfway.
  const float ofTheWay = (gun->object->Position().x - rest.x) / (-6 - rest.x);
  EXPECT_NEAR(ofTheWay, gun->xRatio, 0.01f);
  // The gun's upward axis must point at the finger within the plane z = 0. A dot product of 0.999
  // allows an error of about 2.5 degrees.
  EXPECT_GT(glm::dot(gun->object->Up(), Normalized(Vec3(-6, 2, 0) - Vec3(Vec2(gun->object->Position()), 0))),
            0.999f);
  Touch(TouchType::Ended, {-6, 2, 0});
  World::RunFor(2);
  EXPECT_NEAR(glm::distance(gun->object->Position(), rest), 0, 0.01f);

  // Inverted, the gun moves away from the finger: a touch at x = 4 sends it left of the middle.
  gun->translationMode = TranslationMode::Inverted;
  gun->originPosition.x = 0;
  Press({4, 2, 0}, 1.5f);
  EXPECT_LT(gun->object->Position().x, -1);
}

TEST_F(FirstPerson, ALongGunSeenFromTheSideTurnsOnlySoFar) {
  const auto gun = Take<FPSWeaponManager>(WeaponID::FPS);
  gun->doSideViewRotation = true;
  gun->gunPointingTransform = World::Create("Barrel", gun->object);
  gun->gunPointingTransform->SetLocalAngles({0, 0, -90});  // it points to the right
  Press({6, 50, 0}, 2);
  EXPECT_NEAR(gun->object->Angles().z, gun->maxRotation, 0.1f);
  Press({6, -50, 0}, 2);
  // Angles are read from 0 to 360, so a limit below zero is compared after adding 360.
  EXPECT_NEAR(gun->object->Angles().z, 360 + gun->minRotation, 0.1f);
}

TEST_F(FirstPerson, AShotStrikesTheTouchedPointWhenTheFingerLifts) {
  const auto gun = Take<FPSGunWeaponManager>(WeaponID::WaltherP38);
  Touch(TouchType::Began, OnBoss());
  World::RunFrame();
  EXPECT_TRUE(InPlay().empty());
  Touch(TouchType::Ended, OnBoss());
  ASSERT_EQ(InPlay().size(), 1);
  // The bullet has left but not arrived, so nothing is lost yet.
  EXPECT_EQ(Lost(), 0);
  World::RunFor(0.15f);
  EXPECT_NEAR(Lost(), 3.6f, 0.001f);
  EXPECT_EQ(gun->ammoLeft, gun->ammoCount[0] - 1);
}

TEST_F(FirstPerson, PelletsShareARoundAndABurstEndsWithTheClip) {
  const auto gun = Take<FPSGunWeaponManager>(WeaponID::FPS);
  gun->bulletsPerShot = 5;
  Tap({-6, 2, 0});
  EXPECT_EQ(InPlay().size(), 5);
  EXPECT_EQ(gun->ammoLeft, gun->ammoCount[0] - 1);
  World::RunFor(1);
  gun->bulletsPerShot = 1;
  gun->isBurstFire = true;
  // With two rounds left the burst empties the clip, and the reload has to start without another
  // tap.
  gun->ammoLeft = 2;
  Tap({-6, 2, 0});
  World::RunFor(0.06f);
  EXPECT_EQ(gun->ammoLeft, 0);
  EXPECT_GT(gun->ammoReloadTimer, 0);
  World::RunFor(gun->reloadTime[0]);
  EXPECT_EQ(gun->ammoLeft, gun->ammoCount[0]);
}

TEST_F(FirstPerson, AMissBreaksWhatStandsBehind) {
  const Ref<SceneObject> monitor = World::Create("Monitor");
  // It stands at z = 3, behind the plane in which the touches are given.
  monitor->SetPosition({-6, 2, 3});
  monitor->tag = FPSInteractionScript::TAG;
  monitor->Add<BoxCollider>();
  const auto script = monitor->Add<FPSInteractionScript>();
  script->interactedSprite = monitor->Add<Sprite>();
  World::RunFrame();
  Take(WeaponID::SniperRifle);  // 21 a shot
  // The sprite shows the damage, so visible means broken. The wait comes first, to let the gun be
  // ready again. One shot of 21 is not enough, two are.
  const auto isBrokenAfterAShot = [&] {
    World::RunFor(1);
    Tap({-6, 2, 0});
    World::RunFor(0.2f);
    return script->interactedSprite->visible;
  };
  EXPECT_FALSE(isBrokenAfterAShot());
  EXPECT_TRUE(isBrokenAfterAShot());
  World::RunFor(script->stayTime + script->healTime + 0.1f);
  EXPECT_FALSE(script->interactedSprite->visible);
  script->AttackObject(1);
  EXPECT_TRUE(script->interactedSprite->visible);
}

TEST_F(FirstPerson, ARevolverIsCockedAgainOnlyWhenItIsLoaded) {
  const auto gun = Take<FPSGunWeaponManager>(WeaponID::Magnum);
  const auto isCocked = [&] { return gun->object->Child("Picture/HammerCocked")->IsActive(); };
  Tap({-6, 2, 0});
  EXPECT_FALSE(isCocked());
  World::RunFor(0.3f);
  EXPECT_TRUE(isCocked());
  World::RunFor(0.3f);
  // After the last round the hammer stays down and the cylinder open until the reload is over.
  gun->ammoLeft = 1;
  Tap({-6, 2, 0});
  World::RunFor(1);
  EXPECT_FALSE(isCocked());
  EXPECT_TRUE(gun->object->Child("Picture/OpenCylinder")->IsActive());
  World::RunFor(gun->reloadTime[0] - 1);
  EXPECT_TRUE(isCocked());
  EXPECT_TRUE(gun->object->Child("Picture/Cylinder")->IsActive());
}

TEST_F(FirstPerson, TwoPistolsFireInTurnUnlessTheTargetIsFarOut) {
  const auto gun = Take<FPSGunWeaponManager>(WeaponID::DuelShot);
  std::string fired;
  // The first two taps alternate, left then right, and x = 3 takes the left one again. At x = 6
  // the left pistol fires twice, at x = -6 the right one twice.
  for (const float x : {0.0f, 0.0f, 3.0f, 6.0f, 6.0f, -6.0f, -6.0f}) {
    World::RunFor(0.5f);
    Tap({x, 3, 0});
    fired += gun->muzzle->Parent()->Name().front();
  }
  EXPECT_EQ(fired, "LRLLLRR");
}

TEST_F(FirstPerson, AMechThatIsPutAwayAtOnceIsSilent) {
  const auto hum = SoundClip::Load("Audio/Weapons/MachineHum");
  const auto hums = [&] {
    return std::ranges::any_of(World::FindAll<SoundSource>(), [&](const auto& source) {
      return source->clip == hum && source->IsPlaying();
    });
  };
  Take(WeaponID::Mech);
  World::RunFor(2);
  EXPECT_TRUE(hums());
  Take(WeaponID::FPS);
  // The mech is put away after 0.2 seconds, perhaps before its hum has begun. The two seconds that
  // follow would let a late hum be heard.
  Take(WeaponID::Mech);
  World::RunFor(0.2f);
  Take(WeaponID::FPS);
  World::RunFor(2);
  EXPECT_FALSE(hums());
}

}  // namespace
