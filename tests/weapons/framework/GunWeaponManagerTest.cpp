/*
 * Takes up guns, presses and lifts fingers, and reads ammunition, positions and the boss's losses
 * to see how a gun aims, fires, reloads and is put away. Several waits are worked out from the
 * gun's own cool-downs and reload times, so they still fit when a gun is given other numbers.
 * Other tests set ammoLeft by hand to get to an empty clip with a single shot. Loops that go
 * through several guns lift the finger before the next one is taken, so no touch runs over from
 * gun to gun.
 */
#include "platform/sound/SoundSource.h"
#include "weapons/Armed.h"
#include "weapons/framework/GunWeaponManager.h"

namespace {

using GunWeaponManagerTest = Armed;

TEST_F(GunWeaponManagerTest, BulletsHitThinLimbsAtEverySpeed) {
  // Holds the hand still, so the bullet's path from the left leads straight to it.
  boss->leftHand->ToggleRigidBodyKinematic(true);
  for (const float speed : {21.0f, 30.0f, 42.0f, 54.0f, 72.0f, 100.0f}) {
    for (int phase = 0; phase < 5; ++phase) {  // where in a physics step it arrives
      // Makes the head the part last hit. Without this, a bullet that misses would pass, because
      // the hand would still be noted from the round before.
      Hit(boss, 0);                            // on his head
      const Vec3 hand = boss->leftHand->object->Position();
      // Starts 2 units away plus phase fifths of what the bullet covers in one physics step. If a
      // step took it 1 unit, the starts would be 2, 2.2, 2.4, 2.6 and 2.8 units away, so a thin
      // hand cannot slip between two steps unnoticed.
      const auto bullet =
          Make("USP", hand + Vec3(-2 - speed * Clock::PHYSICS_STEP * static_cast<float>(phase) / 5, 0, 0));
      bullet->object->Get<Rigidbody>()->velocity = {speed, 0, 0};
      World::RunFor(0.3f);
      EXPECT_EQ(boss->LastAttackedBodyPart(), Ref<BodyPart>(boss->leftHand)) << speed << ", phase " << phase;
    }
  }
}

TEST_F(GunWeaponManagerTest, AGunFollowsTheLastFingerAndGoesBackToOneThatIsStillDown) {
  const auto gun = Take<GunWeaponManager>(WeaponID::USP);
  // Leaves out depth and allows 2 units, since the gun is held near the finger and not exactly on
  // it.
  const auto isAt = [&](const Vec3& finger) {
    return glm::distance(Vec2(gun->object->Position()), Vec2(finger)) < 2;
  };
  Press(leftOfBoss, 0.1f, 0);
  Press(rightOfBoss, 0.1f, 1);
  // The second finger ends the first one's press, and that lift fires one shot. Two fingers down
  // must not make two guns' worth of fire.
  EXPECT_EQ(gun->ammoLeft, gun->ammoCount[0] - 1);  // as if the first had been lifted
  // The older finger still moves, but it may not pull the gun back while the newer one is down.
  KeepDown(leftOfBoss, 0.1f, 0);
  EXPECT_TRUE(isAt(rightOfBoss));
  Touch(TouchType::Ended, rightOfBoss, 1);
  // Clears the earlier damage, so the loss below proves that the gun shoots again for the finger
  // that stayed down.
  boss->HealBoss();
  KeepDown(leftOfBoss, 2, 0);
  EXPECT_TRUE(isAt(leftOfBoss));
  EXPECT_GT(Lost(), 0);
}

TEST_F(GunWeaponManagerTest, AnEmptyClipIsFullAgainAfterTheReload) {
  const auto gun = Take<GunWeaponManager>(WeaponID::USP);
  const int clip = gun->ammoCount[0];
  EXPECT_EQ(gun->ammoLeft, clip);
  // The first shot waits for the initial delay and each of the others for one cool-down. A clip of
  // 12 with a delay of 0.2 and a cool-down of 0.1 would need 0.2 + 1.1 seconds; the 0.3 is to
  // spare.
  Press(leftOfBoss,
        gun->coolDownInitialAutoFire + gun->coolDownAutoFire[0] * static_cast<float>(clip - 1) + 0.3f);
  EXPECT_EQ(gun->ammoLeft, 0);
  const float reload = gun->ammoReloadTimer;
  EXPECT_GT(reload, 0);
  // Stops just short of the reload's end, and the next wait runs just past it, so the clip must
  // fill within that tenth of a second.
  KeepDown(leftOfBoss, reload - 0.05f);
  EXPECT_EQ(gun->ammoLeft, 0);
  KeepDown(leftOfBoss, 0.1f);
  // The finger is still down, so the first shot from the new clip may already be gone.
  EXPECT_GE(gun->ammoLeft, clip - 1);
}

TEST_F(GunWeaponManagerTest, AReloadIsHeardWhenTheFingerIsUp) {
  AudioController::instance()->SetSoundsLevel(SoundLevel::High);
  for (const WeaponID weapon : {WeaponID::USP, WeaponID::TacticalShotgun}) {
    const auto gun = Take<GunWeaponManager>(weapon);
    gun->ammoLeft = 1;
    Press(leftOfBoss, 0.1f);
    Touch(TouchType::Ended, leftOfBoss);  // fires the last one
    ASSERT_EQ(gun->ammoLeft, 0);
    World::RunFor(0.5f);
    std::set<std::string> heard;
    // Looks at each frame and gathers the names, as a short sound could start and end between two
    // looks further apart.
    for (float t = 0; t < 3; t += Clock::FRAME) {
      World::RunFrame();
      for (const auto& source : World::FindAll<SoundSource>()) {
        // A source can be playing and yet be silent where the player is, and that does not count
        // as heard.
        if (source->IsPlaying() && source->Loudness() > 0) heard.insert(source->clip->Name());
      }
    }
    const auto isReload = [](const std::string& clip) {
      return clip.starts_with("Reload") || clip.starts_with("ShellIn");
    };
    EXPECT_TRUE(std::ranges::any_of(heard, isReload)) << ToName(weapon);
  }
}

TEST_F(GunWeaponManagerTest, ASlideJumpsBackAtAShotAndIsShutWhenTheGunIsTakenUpAgain) {
  const auto gun = Take<GunWeaponManager>(WeaponID::USP);
  // The slide moves back towards negative y in its own frame, so the sign is turned to make an
  // open slide positive.
  const auto open = [&] { return -gun->shellCover->LocalPosition().y; };
  Press(leftOfBoss, gun->coolDownInitialAutoFire);
  float widest = 0;
  // The slide springs back quickly, so its widest place is sought over four frames and not at one
  // moment.
  for (int i = 0; i < 4; ++i) {
    KeepDown(leftOfBoss, Clock::FRAME);
    widest = std::max(widest, open());
  }
  EXPECT_GT(widest, 0.08f);
  // Still open just before the finger goes up; otherwise the zero at the end would prove nothing.
  EXPECT_GT(open(), 0);
  Touch(TouchType::Ended, leftOfBoss);
  Touch(TouchType::Began, leftOfBoss);
  EXPECT_EQ(open(), 0);
}

TEST_F(GunWeaponManagerTest, ABurstEndsWhenTheGunIsPutAway) {
  const auto gun = Take<GunWeaponManager>(WeaponID::AK47);
  Press(leftOfBoss, gun->coolDownInitialAutoFire + 0.05f);
  const int left = gun->ammoLeft;
  EXPECT_LT(left, gun->ammoCount[0]);
  Take(WeaponID::Tomato);
  Touch(TouchType::Ended, leftOfBoss);
  // Read after the lift, since the lift may still change the count. From here on it must stand
  // still.
  const int afterLift = gun->ammoLeft;
  World::RunFor(1);
  EXPECT_EQ(gun->ammoLeft, afterLift);
  // Rounds are left, so the firing stopped because the gun was put away and not because the clip
  // ran out.
  EXPECT_GT(afterLift, 0);
}

TEST_F(GunWeaponManagerTest, GunsAimFromEitherSideAndKeepTheirFeetDown) {
  for (const Vec3& finger : {leftOfBoss, rightOfBoss}) {
    const auto gun = Take<GunWeaponManager>(WeaponID::USP);
    Touch(TouchType::Began, finger);
    const Vec3 toBoss = boss->head->object->Position() - gun->object->Position();
    // The gun's up axis runs along its barrel. Depth is set to 0 because it aims within the plane
    // of the screen.
    EXPECT_LT(AngleBetween(gun->object->Up(), Vec3(toBoss.x, toBoss.y, 0)), 3);
    // Its top is up.
    EXPECT_GT(gun->object->Child("Picture")->PointToWorld({0, 1, 0}).y, gun->object->Position().y);
    const Vec3 muzzle = gun->muzzleTransform->Position();
    EXPECT_LT(std::abs(muzzle.x - boss->head->object->Position().x), std::abs(gun->object->Position().x));
    // With one round left, the lift fires it and the next touch finds the gun empty, which makes
    // it drop its magazine.
    gun->ammoLeft = 1;
    Touch(TouchType::Ended, finger);
    Touch(TouchType::Began, finger);
    KeepDown(finger, 0.3f);  // the empty magazine drops
    for (const auto& dropped : World::FindAll<CapsuleCollider>()) {
      if (dropped->object->Name() == "Clip(Clone)") {
        EXPECT_LT(dropped->Body()->velocity.y, -3);
      }
    }
    Touch(TouchType::Ended, finger);
    World::RunFor(6);
  }
}

TEST_F(GunWeaponManagerTest, TheMagazineThatOneSeesFallsOut) {
  for (const WeaponID weapon : {WeaponID::AK47, WeaponID::TommyGun, WeaponID::Uzi}) {
    const auto gun = Take<GunWeaponManager>(weapon);
    Touch(TouchType::Began, leftOfBoss);
    // Noted before the reload, as the gun's own magazine is moved during it.
    const Vec3 place = gun->ammoClip->Position();
    gun->ReloadWeapon();
    World::RunFrame();
    const Ref<SceneObject> falling = World::Find("Clip(Clone)");
    ASSERT_TRUE(falling) << ToName(weapon);
    EXPECT_LT(glm::distance(falling->Position(), place), 0.01f) << ToName(weapon);
    EXPECT_EQ(falling->Get<Sprite>()->SpriteName(), ToName(weapon) + "Magazine");
    World::RunFor(gun->reloadTime[0] / 2);
    EXPECT_GT(glm::distance(falling->Position(), place), 1) << ToName(weapon);
    // Halfway through, the gun's own magazine must be away too, or one would see it in the gun
    // while its double falls.
    EXPECT_GT(glm::distance(gun->ammoClip->Position(), place), 1) << ToName(weapon) << " has two";
    World::RunFor(gun->reloadTime[0] / 2);
    EXPECT_LT(glm::distance(gun->ammoClip->Position(), place), 0.01f) << ToName(weapon);
    // The next gun's magazine is found by the same name, so this one may not stay behind.
    World::Destroy(falling);
    Touch(TouchType::Ended, leftOfBoss);
  }
}

// There its muzzle would be behind him.
TEST_F(GunWeaponManagerTest, ALongGunHitsFromRightBesideHisHead) {
  using enum WeaponID;
  for (const WeaponID weapon : {AK47, M14, Minigun, Shotgun, Bazooka, GhostBusterGun}) {
    for (const float side : {-1.0f, 1.0f}) {
      for (const float gap : {0.2f, 0.5f, 0.9f}) {
        MeetFreshBoss();
        const auto gun = Take<GunWeaponManager>(weapon);
        gun->ammoLeft = 2;
        const Bounds head = boss->head->object->Get<Collider>()->WorldBounds();
        // The side of his head that faces the finger. With a head from -0.5 to 0.5, a gap of 0.2
        // puts the finger at -0.7 on the left and at 0.7 on the right.
        const float skin = side < 0 ? head.min.x : head.max.x;
        const Vec3 finger(skin + side * gap, head.Center().y, 0);
        Press(finger, 0.05f);
        // Multiplying by side makes outward positive on both sides, so one check serves for left
        // and right.
        EXPECT_GT((gun->muzzleTransform->Position().x - skin) * side, 0)
            << ToName(weapon) << " across his face";
        Touch(TouchType::Ended, finger);
        World::RunFor(0.5f);
        EXPECT_GT(Lost(), 0) << ToName(weapon) << " from " << side * gap;
      }
    }
  }
}

}  // namespace
