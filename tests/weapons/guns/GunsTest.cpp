/*
 * Checks guns that fire while the finger is down: their rhythm, bursts, reloads, the moving parts
 * of their pictures and some odd ammunition. Most tests set ammoLeft by hand to reach the end of a
 * clip quickly, and then step time with Press and KeepDown. Parts of a picture are found by the
 * names of its children. Where chance decides, a test repeats the shot many times and compares the
 * counts with a margin.
 */
#include "weapons/Armed.h"
#include "weapons/guns/FPSGun.h"

namespace {

class Guns : public Armed {
 protected:
  // The times between the shots of one long touch.
  std::vector<float> Pauses(const Ref<GunWeaponManager>& gun, float seconds) {
    std::vector<float> pauses;
    double last = 0;
    int before = gun->ammoLeft;
    Touch(TouchType::Began, leftOfBoss);
    for (float t = 0; t < seconds; t += Clock::FRAME) {
      KeepDown(leftOfBoss, Clock::FRAME);
      // A falling count means a shot. A reload raises the count and so is not taken for one.
      if (gun->ammoLeft < before) {
        // No pause is noted for the first shot, as there is none before it to measure from.
        if (last > 0) pauses.push_back(static_cast<float>(Clock::ExactTime() - last));
        last = Clock::ExactTime();
      }
      before = gun->ammoLeft;
    }
    Touch(TouchType::Ended, leftOfBoss);
    return pauses;
  }
};

TEST_F(Guns, ChainGunsSpinUpAnewAtEachTouch) {
  for (const WeaponID weapon : {WeaponID::ChainGun, WeaponID::Minigun}) {
    // The weapon is taken again for each touch, and the second run must begin as slowly as the
    // first, with pauses over 0.35 seconds that shrink below 0.09.
    for (int touch = 0; touch < 2; ++touch) {
      const std::vector<float> pauses = Pauses(Take<GunWeaponManager>(weapon), 7);
      ASSERT_GT(pauses.size(), 25);
      EXPECT_GT(pauses.front(), 0.35f);
      EXPECT_LT(pauses.back(), 0.09f);
    }
  }
}

TEST_F(Guns, TheBeltIsGoneUntilHalfTheReload) {
  const auto gun = Take<GunWeaponManager>(WeaponID::M249);
  const auto isThere = [&](const char* belt) {
    return gun->object->Child("Picture")->Child(belt)->IsActive();
  };
  // With two rounds left, the first shot still shows Belt2 and the second leaves no belt at all.
  gun->ammoLeft = 2;
  Press(leftOfBoss, gun->coolDownInitialAutoFire + 0.02f);
  EXPECT_TRUE(isThere("Belt2"));
  KeepDown(leftOfBoss, 0.2f);
  EXPECT_FALSE(isThere("Belt1") || isThere("Belt2"));
  KeepDown(leftOfBoss, gun->reloadTime[0] / 2);
  EXPECT_TRUE(isThere("Belt1"));
}

template <class Gun>
void ExpectBurstsToDiffer(const Ref<Gun>& gun) {
  // The cool-down belongs to the whole burst and must grow with it. If a burst goes from 3 shots
  // to 6, the cool-down doubles and the time per shot stays the same.
  const float timePerShot = gun->coolDownAutoFire[0] / static_cast<float>(gun->shotsPerBurst[0]);
  std::set<int> lengths;
  for (int i = 0; i < 100; ++i) {
    gun->DoneFireBurstShots();
    lengths.insert(gun->shotsPerBurst[0]);
    EXPECT_FLOAT_EQ(gun->coolDownAutoFire[0], timePerShot * static_cast<float>(gun->shotsPerBurst[0]));
  }
  // A hundred bursts should show every length from 2 to 6, and none beyond.
  EXPECT_EQ(lengths, (std::set<int>{2, 3, 4, 5, 6}));
}

TEST_F(Guns, TheBurstsOfSomeGunsDiffer) {
  ExpectBurstsToDiffer(Take<GunWeaponManager>(WeaponID::AK47));
  ExpectBurstsToDiffer(Take<FPSGunWeaponManager>(WeaponID::AK74U));
}

TEST_F(Guns, AShotgunSpendsOneShellForAllItsPellets) {
  const auto gun = Take<GunWeaponManager>(WeaponID::Shotgun);
  const int clip = gun->ammoCount[0];
  Touch(TouchType::Began, {-8, 2, 0});
  World::RunFrame();
  Touch(TouchType::Ended, {-8, 2, 0});
  EXPECT_EQ(InPlay().size(), 8);
  EXPECT_EQ(gun->ammoLeft, clip - 1);
  gun->ammoLeft = 1;
  World::RunFor(1);
  Tap({-8, 2, 0});
  // Looks shortly before and shortly after the end of the reload: 0.1 seconds too early the clip
  // is still empty, and 0.25 seconds later it is full.
  World::RunFor(gun->reloadTime[0] - 0.1f);
  EXPECT_EQ(gun->ammoLeft, 0);
  World::RunFor(0.25f);
  EXPECT_EQ(gun->ammoLeft, clip);
}

TEST_F(Guns, ShellsLeaveWithThePumpOnlyWhileTheFingerIsDown) {
  const auto shells = [] {
    return std::ranges::count_if(World::FindAll<Rigidbody>(), [](const auto& body) {
      return body->object->Name() == "ShotgunShell(Clone)";
    });
  };
  Take(WeaponID::Shotgun);
  Tap(leftOfBoss);
  World::RunFor(1);
  EXPECT_EQ(shells(), 0);
  // The finger stays down for a second this time, long enough for the pump to throw out the shell.
  Press(leftOfBoss, 1);
  EXPECT_EQ(shells(), 1);
}

TEST_F(Guns, TheRowsOfAP90ShrinkInTurn) {
  const auto gun = Take<GunWeaponManager>(WeaponID::P90);
  const auto rows = [&] {
    const auto picture = gun->object->Child("Picture");
    return Vec2(picture->Child("Upper")->Get<Sprite>()->clip.z,
                picture->Child("Lower")->Get<Sprite>()->clip.z);
  };
  EXPECT_EQ(gun->ammoLeft, 50);
  Tap(leftOfBoss);
  // The 50 rounds are shown as two rows of 25. The first shot shortens the upper row to 24/25, the
  // second the lower one.
  EXPECT_EQ(rows(), Vec2(24 / 25.0f, 1));
  World::RunFor(0.5f);
  Tap(leftOfBoss);
  EXPECT_EQ(rows(), Vec2(24 / 25.0f, 24 / 25.0f));
  gun->PlayReloadSound();
  EXPECT_EQ(rows(), Vec2(1));
}

TEST_F(Guns, TheBlunderbussLeavesNothingBehind) {
  const auto gun = Take<GunWeaponManager>(WeaponID::Blunderbuss);
  std::set<std::string> fired;
  int most = 0;
  for (int shot = 0; shot < 30; ++shot) {
    // Refilled each time, so that no reload gets in the way of the 30 shots.
    gun->ammoLeft = 3;
    Tap(leftOfBoss);
    for (const auto& thing : InPlay()) fired.insert(thing->object->Name());
    World::RunFor(2);
    // The limit is set after six shots, once things have settled. The other 24 shots may add fewer
    // than 25 objects in all, so less than about one a shot.
    if (shot == 5) most = World::ObjectCount() + 25;
  }
  EXPECT_GT(fired.size(), 3);
  EXPECT_LT(World::ObjectCount(), most);
}

TEST_F(Guns, AFragShellExplodesAtTheFourthContactAtTheLatest) {
  std::map<int, int> explodedAt;
  for (int i = 0; i < 200; ++i) {
    const auto shell = Make("FragCannon", {-7, 3, 0});
    Contact contact;  // without a point, as they come now and then
    contact.other = stages->currentStage->leftWallGO->Get<Collider>();
    int contacts = 0;
    while (!shell->isDestroyed) {
      shell->OnContactStart(contact);
      ASSERT_LE(++contacts, 4);
      // The pause separates this contact from the next.
      World::RunFor(0.12f);
      if (!shell) break;
    }
    ++explodedAt[contacts];
  }
  // A quarter of 200 shells, 50, should go off at the first contact. Of the 150 left, half should
  // go at the second, which makes 75. The rest end at the third or fourth.
  EXPECT_NEAR(explodedAt[1], 50, 25);
  EXPECT_NEAR(explodedAt[2], 75, 30);
}

TEST_F(Guns, TheNextRocketShowsShortlyBeforeItsShot) {
  const auto gun = Take<GunWeaponManager>(WeaponID::Bazooka);
  const auto rocket = gun->object->Child("Picture")->Child("Rocket");
  Press(leftOfBoss, gun->coolDownInitialAutoFire + 0.1f);
  EXPECT_FALSE(rocket->IsActive());
  // Together the two presses end 0.1 seconds before the second shot is due, when the next rocket
  // must already be seen.
  KeepDown(leftOfBoss, gun->coolDownAutoFire[0] - 0.2f);
  EXPECT_TRUE(rocket->IsActive());
  Touch(TouchType::Ended, leftOfBoss);
  EXPECT_FALSE(rocket->IsActive());
}

TEST_F(Guns, CementMovesWithThePartItHit) {
  const auto remains = Templates::Load("Prefabs/Weapons/Remains/Cement");
  const auto blob = Make("CementGun", leftOfBoss);
  const auto lump = blob->CreateRemains(boss->body, Vec3(0), remains);
  ASSERT_TRUE(lump);
  // The lump is joined to the rigid body of the part that was hit, so it moves along with it.
  EXPECT_EQ(lump->Get<FixedJoint>()->connectedBody, boss->body->myRigidBody);
}

TEST_F(Guns, ThePlainBBGunHasHalfTheColours) {
  std::set<std::string> colours[2];
  for (int i = 0; i < 100; ++i) {
    for (const int level : {0, 1}) {
      colours[level].insert(
          Make("BBGun", leftOfBoss, level)->object->Child("Picture")->Get<Sprite>()->color.ToText());
    }
    World::RunFrame();
    // Clears the weapons of this round, so that hundreds of them do not pile up.
    controller->ResetWeapons();
  }
  EXPECT_EQ(colours[0].size(), 4);
  EXPECT_EQ(colours[1].size(), 8);
}

}  // namespace
