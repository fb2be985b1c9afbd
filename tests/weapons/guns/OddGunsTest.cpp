/*
 * Checks guns whose shots have rules of their own: discs and records that bounce, portals,
 * snowballs, beams, the cannon, music that sets the rhythm. Hit() hands a shot a made-up contact,
 * so bounces can be counted without waiting for a flight, while other tests fire with real
 * touches. Walls are named by a pointer to the member of the stage that holds them. Waits are
 * often split in two, one ending just before an event and one just after. Counters and time scales
 * that outlast a test are put back.
 */
#include "core/Hand.h"
#include "core/StartGame.h"
#include "core/VNConst.h"
#include "weapons/Armed.h"
#include "weapons/melee_thrown_explosive/PokerCardWeaponScript.h"

namespace {

class OddGuns : public Armed {
 protected:
  // A shot that meets something as it would in flight.
  static void Hit(const Ref<WeaponScript>& shot, Ref<SceneObject> other, float speed = 50) {
    Contact contact;
    contact.other = other->Get<Collider>();
    contact.relativeVelocity = {speed, 0, 0};
    // The contact point is where the shot is now, so what the shot leaves there does not depend on
    // where the other object has its centre.
    contact.points.push_back({.position = shot->object->Position()});
    shot->OnContactStart(contact);
  }
  Ref<SceneObject> Head() const { return boss->head->object; }
  Ref<SceneObject> Wall(Ref<SceneObject> StageScript::*which) const { return (*stages->currentStage).*which; }
  // Stands on the middle of a wall.
  Ref<WeaponScript> Portal(Ref<SceneObject> StageScript::*which) {
    // The nearest point on a wall to {6, 2, 0} gives a place on its face, whichever wall is asked
    // for.
    const auto portal = Make("PortalGun", Wall(which)->Get<Collider>()->NearestPoint({6, 2, 0}));
    Hit(portal, Wall(which));
    return portal;
  }
};

TEST_F(OddGuns, TheLastPixelsAreSpentEvenWhenTheFingerLifts) {
  const auto gun = Take<GunWeaponManager>(WeaponID::BitGun);
  const auto greatShots = [] {
    return std::ranges::count_if(
        InPlay(), [](const auto& shot) { return shot->object->Name().starts_with("BitGunCharge"); });
  };
  int charged[2] = {0, 0};
  // Whether a charge begins is left to chance, so the loop goes on until both ways of ending it,
  // lifting and holding, have been seen three times.
  for (int i = 0; std::min(charged[0], charged[1]) < 3; ++i) {
    ASSERT_LT(i, 400) << "it hardly ever charges";
    // Even rounds lift the finger during the charge, odd ones keep it down.
    const bool lifts = i % 2 == 0;
    gun->ammoLeft = 1;
    gun->ammoReloadTimer = 0;
    Press({-8, 4, 0}, 0.27f);  // the charge begins with the automatic fire
    // A round that is still there after the press means that the charge has begun instead of an
    // ordinary shot.
    if (gun->ammoLeft == 1) {
      if (lifts) Touch(TouchType::Ended, {-8, 4, 0});
      if (lifts) {
        World::RunFor(0.8f);
      } else {
        KeepDown({-8, 4, 0}, 0.8f);
      }
      // Lifting stops the great shot, but the last round is spent all the same.
      EXPECT_EQ(greatShots(), lifts ? 0 : 1);
      EXPECT_EQ(gun->ammoLeft, 0);
      // The bool serves as the index: 1 counts the rounds with a lift, 0 those without.
      ++charged[lifts];
    }
    Touch(TouchType::Ended, {-8, 4, 0});
    World::RunFor(2);
    controller->ResetWeapons();
  }
}

TEST_F(OddGuns, ADiscEndsAtTheBossTheSecondTimeOrAtTheEleventhBounce) {
  const auto wall = Wall(&StageScript::leftWallGO);
  const auto disc = Make("DiscBlaster", {-7, 3, 0});
  Hit(disc, Head());
  EXPECT_FALSE(disc->isDestroyed);
  // A moment between the two contacts, so that the second one counts as a new hit.
  World::RunFor(0.2f);
  Hit(disc, Head());
  EXPECT_TRUE(disc->isDestroyed);
  const auto other = Make("DiscBlaster", {-7, 3, 0});
  // Bounces 1 to 10 leave the disc whole, and the eleventh ends it.
  for (int bounce = 1; bounce <= 11; ++bounce) {
    EXPECT_FALSE(other->isDestroyed);
    Hit(other, wall);
  }
  EXPECT_TRUE(other->isDestroyed);
}

TEST_F(OddGuns, TheEleventhSnowballMakesASnowmanForAMinute) {
  Take(WeaponID::SnowballGun);
  World::RunFrame();
  // The boss is looked up at every splat, since the last one replaces him and an older reference
  // would no longer be the boss in play.
  const auto splat = [&] {
    const auto remains = Templates::Load("Prefabs/Weapons/Remains/Snow");
    World::RunFor(0.1f);
    Make("SnowballGun", {-7, 3, 0})->CreateRemains(bosses->GetLocalBoss()->body, Vec3(0), remains);
  };
  const auto before = bosses->GetLocalBoss();
  for (int i = 0; i < 10; ++i) splat();
  World::RunFrame();
  ASSERT_EQ(bosses->GetLocalBoss(), before);
  splat();
  World::RunFrame();
  const auto snowman = bosses->GetLocalBoss();
  EXPECT_NE(snowman, before);
  Take(WeaponID::Tomato);  // the gun has long gone when he thaws
  // 59 seconds and then 2 more put the two checks on either side of the minute.
  World::RunFor(59);
  EXPECT_EQ(bosses->GetLocalBoss(), snowman);
  World::RunFor(2);
  EXPECT_NE(bosses->GetLocalBoss(), snowman);
  // He must come back as the plain boss, not as another of its kinds.
  EXPECT_EQ(typeid(*bosses->GetLocalBoss()), typeid(BossScript));
}

// Runs the whole game from its start and taps through Hand, without the fixture, so the touch
// takes the same way as a player's. The first tap comes while the cannon is still on its way and
// must not hurt him.
TEST(Cannon, StrikesWhereHeIsTapped) {
  StartGame();
  WeaponController::instance()->SelectWeapon(WeaponID::Cannon);
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  const auto tap = [&] {
    Hand().Tap(boss->body->object->Position());
    World::RunFor(2);
  };
  tap();  // it rolls in
  EXPECT_EQ(boss->CurrentHP(), BossScript::DEFAULT_MAX_HP);
  tap();
  EXPECT_LT(boss->CurrentHP(), BossScript::DEFAULT_MAX_HP);
}

TEST_F(OddGuns, OnlyTheBlastOfADiamondHurts) {
  for (int i = 0; i < 30; ++i) {
    const auto diamond = Make("GDaddy", Head()->Position());
    const float before = boss->CurrentHP();
    int contacts = 0;
    // Contacts before the last must cost him nothing. The loss may come only with the one that
    // destroys the diamond, at the fourth contact at the latest.
    while (!diamond->isDestroyed) {
      EXPECT_EQ(boss->CurrentHP(), before);
      Hit(diamond, Head());
      ASSERT_LE(++contacts, 4);
    }
    EXPECT_LT(boss->CurrentHP(), before);
    // Every fifth diamond meets a fresh boss (i = 4, 9, 14 and so on), so that the blasts do not
    // wear him out.
    if (i % 5 == 4) MeetFreshBoss();
    World::RunFor(0.2f);
  }
}

TEST_F(OddGuns, ABeamHitsOnceAShotAndGoesWithTheFinger) {
  const auto gun = Take<GunWeaponManager>(WeaponID::BeamGun);
  Press(leftOfBoss, 0.33f);
  // A third of a second is still too short for the beam to appear.
  EXPECT_TRUE(InPlay().empty());
  const int clip = gun->ammoLeft;
  KeepDown(leftOfBoss, 1);
  ASSERT_EQ(InPlay().size(), 1);
  const float aShot = InPlay().front()->damage[0];
  EXPECT_GT(Lost(), 0);
  // The loss is bound to the rounds spent. If three rounds are gone, at most three times the
  // damage of one shot may be lost, however many frames the beam touched him.
  EXPECT_LE(Lost(), aShot * static_cast<float>(clip - gun->ammoLeft) + 0.01f);
  Touch(TouchType::Ended, leftOfBoss);
  // The beam has to go within the same call that ends the touch, since no time is run in between.
  EXPECT_TRUE(InPlay().empty());
}

TEST_F(OddGuns, SomeBoltsExplodeSoonAfterTheyHaveStuck) {
  // The plain bolt is the control: the same steps must cost him nothing more after the hit.
  for (const bool explodes : {false, true}) {
    MeetFreshBoss();
    const std::string name = explodes ? "CrossbowExplodingBolt" : "CrossbowWeaponPrefab";
    const auto bolt =
        World::Copy(Templates::Load("Prefabs/Weapons/" + name), Head()->Position() - Vec3(1, 0, 0))
            ->Get<WeaponScript>();
    bolt->InitWeapon(0);
    Strike(bolt);
    const float hit = Lost();
    EXPECT_GT(hit, 0);
    // Now 1.9 seconds have passed since the hit, and soon 2.1, so the blast is due at about two
    // seconds.
    World::RunFor(1.9f);
    EXPECT_EQ(Lost(), hit);
    World::RunFor(0.2f);
    EXPECT_EQ(Lost() > hit, explodes);
  }
}

TEST_F(OddGuns, TheWireOfATaserStaysWithTheBossWhenTheGunIsPutAway) {
  Take(WeaponID::Taser);
  Press(leftOfBoss, 0.6f);
  ASSERT_FALSE(InPlay().empty());
  const auto lastPiece = InPlay().front()->object->Child("Wire5");
  // The last piece of the wire carries two springs, which hold it at both of its ends.
  EXPECT_TRUE(lastPiece->GetAll<SpringJoint>().size() == 2);
  Touch(TouchType::Ended, leftOfBoss);
  World::RunFor(0.5f);
  EXPECT_LT(glm::distance(lastPiece->Position(), Head()->Position()), 8);
}

TEST_F(OddGuns, AFlareSplitsOnceInThree) {
  Make("FlareGun", {-7, 3, 0});
  World::RunFor(0.2f);
  EXPECT_EQ(InPlay().size(), 3);
  // One flare has become three. Half a second later there are still three, so the pieces do not
  // split again.
  World::RunFor(0.5f);
  EXPECT_EQ(InPlay().size(), 3);
}

TEST_F(OddGuns, WhoShootsIntoTheSkyOftenEnoughIsSeen) {
  const auto gun = Take<GunWeaponManager>(WeaponID::FlareGun);
  gun->SetWeaponLevel(1);
  const auto shoot = [&](const Vec3& aim, int times) {
    return ProgressOf(ObjectiveID::objFlareGun, [&] {
      for (int i = 0; i < times; ++i) gun->FireGun(Normalized(aim), false);
    });
  };
  // A direction of {0.2, 1, 0} leans about 11 degrees from straight up and does not count, even
  // after 20 shots. At {0.1, 1, 0} it leans about 6 degrees and does.
  EXPECT_EQ(shoot({0.2f, 1, 0}, 20), 0);  // too far from straight up
  EXPECT_EQ(shoot({0.1f, 1, 0}, 10), 0);
  // Ten good shots were not enough. Five more, fifteen in all, bring the saucer.
  EXPECT_EQ(shoot({0, 1, 0}, 5), 1);
  const auto saucer = World::Find("UFOWeaponPrefab(Clone)");
  ASSERT_TRUE(saucer);
  EXPECT_EQ(saucer->Get<WeaponScript>()->weaponLevel, 0);  // without its tractor beam
}

TEST_F(OddGuns, TheBossComesOutOfTheOtherPortal) {
  const auto floor = Portal(&StageScript::bottomWallGO), left = Portal(&StageScript::leftWallGO);
  // Placing portals costs him nothing; going through one does, as the check further down shows.
  EXPECT_EQ(Lost(), 0);
  // He falls at 10 units a second. Out of the left wall that speed must point to the right, which
  // is why x is expected near 10 afterwards.
  boss->SetBossVelocityTo({2, -10, 0});
  floor->OnTriggerEnter(*Head()->Get<Collider>());
  EXPECT_GT(Lost(), 0);
  // The passage takes a few frames, so he is looked for only after three.
  World::RunFrame();
  World::RunFrame();
  World::RunFrame();
  EXPECT_LT(boss->body->object->Position().x, -5);
  EXPECT_NEAR(boss->body->myRigidBody->velocity.x, 10, 3);  // he fell in, and shoots out of the side

  // Two portals can stand at a time. The third removes the floor's, which was placed first, and
  // leaves the one in the left wall.
  Portal(&StageScript::rightWallGO);  // the oldest one goes
  World::RunFrame();
  EXPECT_FALSE(floor);
  EXPECT_TRUE(left);
  const auto atTheBoss = Make("PortalGun", {-6, 3, 0});
  // A portal shot that meets the boss instead of a wall does not stay.
  Hit(atTheBoss, Head());
  World::RunFor(0.3f);
  EXPECT_FALSE(atTheBoss);
}

// Base classes are built in the order in which they are listed, so this one changes the window
// before the constructor of OddGuns runs.
struct Tablet {
  Tablet() { Window::SetSize(1024, 768); }
};
// The window comes first, since the stage is built for it.
class OddGunsOnTablet : Tablet, public OddGuns {};

TEST_F(OddGunsOnTablet, NoPortalTakesTheBossBehindTheBand) {
  const float top = StageScript::VisibleTop();
  // The exit is tried in the top wall and high up in the left one, the two places from which he
  // could leave the visible part.
  for (const auto which : {&StageScript::topWallGO, &StageScript::leftWallGO}) {
    const auto floor = Portal(&StageScript::bottomWallGO);
    const auto exit = Make("PortalGun", Wall(which)->Get<Collider>()->NearestPoint({2, 6, 0}));
    Hit(exit, Wall(which));
    // The portal itself must be kept below the visible top, although the point asked for lies near
    // the upper edge.
    EXPECT_LE(exit->object->Position().y, top);
    boss->SetBossVelocityTo({0, -10, 0});
    floor->OnTriggerEnter(*Head()->Get<Collider>());
    World::RunFor(0.5f);
    EXPECT_LT(Head()->Position().y, top);
  }
}

TEST_F(OddGuns, ARecordBouncesTenTimesAndHurtsOnceASecond) {
  Take(WeaponID::RecordGun);
  Press(leftOfBoss, 0.1f);  // the first record is still sliding onto the turntable
  Touch(TouchType::Ended, leftOfBoss);
  for (const auto& record : InPlay()) EXPECT_TRUE(record->object->Parent());
  const auto record = Make("RecordGun", {-6, 3, 0});
  const auto hit = [&](const Ref<SceneObject>& other) { record->OnTriggerEnter(*other->Get<Collider>()); };
  record->object->Get<Rigidbody>()->velocity = {10, 5, 0};
  hit(Head());
  const float once = Lost();
  // No time has passed since the first hit, so this one must neither hurt nor turn the record
  // around. A second turn would give {10, 5, 0} again.
  hit(Head());
  EXPECT_EQ(Lost(), once);
  EXPECT_EQ(record->object->Get<Rigidbody>()->velocity, Vec3(-10, -5, 0));
  // A wall mirrors one direction only: x changes from -10 to 10 while y stays at -5. The boss
  // turned both around.
  hit(Wall(&StageScript::leftWallGO));
  EXPECT_EQ(record->object->Get<Rigidbody>()->velocity, Vec3(10, -5, 0));
  // His head was the first bounce and the left wall the second, so the count goes on from 3. The
  // repeated hit on the head is not counted.
  for (int bounce = 3; bounce <= 10; ++bounce) {
    EXPECT_FALSE(record->isDestroyed);
    hit(Wall(&StageScript::topWallGO));
  }
  EXPECT_TRUE(record->isDestroyed);
}

TEST_F(OddGuns, ARecordBouncesOffHisShield) {
  boss->bossActionMachine->SwitchToState(BossActionStateID::BossDefend);
  World::RunFor(1);
  const auto record = Make("RecordGun", {-6, 3, 0});
  record->object->Get<Rigidbody>()->velocity = {10, 5, 0};
  // The shield is handed over as the thing that was met, and the record must turn around just as
  // it does at the boss himself.
  record->OnTriggerEnter(*boss->object->GetBelow<BodyPartShield>()->object->Get<Collider>());
  EXPECT_EQ(record->object->Get<Rigidbody>()->velocity, Vec3(-10, -5, 0));
}

TEST_F(OddGuns, TheCannonRollsInFirstAndThrowsTheFartherTheFingerIs) {
  Take(WeaponID::Cannon);
  World::RunFrame();
  // This tap comes while the cannon rolls in and must not lead to a shot, not even 2.1 seconds
  // later.
  Tap({0, 3, 0});
  World::RunFor(2.1f);
  EXPECT_TRUE(InPlay().empty());
  std::vector<float> speeds;
  for (const float height : {-1.0f, 4.0f}) {
    Tap({0, height, 0});
    // The shot leaves about a second after the tap: none after 0.9 seconds, one after 1.05.
    World::RunFor(0.9f);
    EXPECT_TRUE(InPlay().empty());
    World::RunFor(0.15f);
    ASSERT_EQ(InPlay().size(), 1);
    speeds.push_back(glm::length(InPlay().front()->object->Get<Rigidbody>()->velocity));
    World::RunFor(1);
    // Clears the first ball, so that the next round again finds exactly one in play.
    controller->ResetWeapons();
  }
  EXPECT_GT(speeds[1], speeds[0]);
}

TEST_F(OddGuns, TheCannonIsGoneWhenTheFilmBegins) {
  Take(WeaponID::Cannon);
  const auto isInView = [] {
    const Ref<SceneObject> cannon = World::Find("Cannon");
    // The 3 units beyond the edge leave room for the width of the cannon, whose position is a
    // single point.
    return cannon && std::abs(cannon->Position().x) < Camera::Main()->HalfSize().x + 3;
  };
  for (const float seconds : {1.5f, 2.5f}) {  // rolling in, and there with its fuse burning
    World::RunFrame();
    Tap({0, 3, 0});
    World::RunFor(seconds);
    Tap({0, 3, 0});
    EXPECT_TRUE(isInView());
    game->BossFinisherStarted();
    // Every frame of these two seconds is checked. That is longer than the fuse burns, so a shot
    // still waiting when the film began would be caught.
    for (float t = 0; t < 2; t += Clock::FRAME) {
      World::RunFrame();
      ASSERT_FALSE(isInView()) << seconds << ", " << t;
      ASSERT_TRUE(InPlay().empty()) << seconds << ", " << t;
    }
    game->BossFinisherEnded();
  }
}

TEST_F(OddGuns, TheDubstepGunFiresToItsMusic) {
  const auto gun = Take<GunWeaponManager>(WeaponID::DubstepGun);
  Press({-8, 4, 0}, 2.2f);
  EXPECT_EQ(gun->ammoLeft, gun->ammoCount[0]);  // the intro
  std::vector<float> beats;
  for (float time = 0; beats.size() < 13; time += Clock::FRAME) {
    ASSERT_LT(time, 12);
    const int before = gun->ammoLeft;
    KeepDown({-8, 4, 0}, Clock::FRAME);
    // The time of each shot is given in beats of 0.6 seconds. A shot at 1.5 seconds, for example,
    // stands at beat 2.5.
    if (gun->ammoLeft < before) beats.push_back(time / 0.6f);
  }
  const float first = beats.front();
  // Thirteen shots, one on each beat, with extra ones on the half beats 2.5 and 3.5.
  const float rhythm[] = {0, 1, 2, 2.5f, 3, 3.5f, 4, 5, 6, 7, 8, 9, 10};
  for (size_t i = 0; i < beats.size(); ++i) EXPECT_NEAR(beats[i] - first, rhythm[i], 0.1f) << i;
  Clock::SetTimeScale(0.2f);
  const int before = gun->ammoLeft;
  KeepDown({-8, 4, 0}, 2.4f);
  // 2.4 seconds hold four beats of 0.6, which makes about five shots, give or take two.
  EXPECT_NEAR(before - gun->ammoLeft, 5, 2);  // slow motion has no more shots
  Clock::SetTimeScale(1);
  Touch(TouchType::Ended, {-8, 4, 0});
  // Once the finger is lifted no further round may be spent, although three more seconds pass.
  const int left = gun->ammoLeft;
  World::RunFor(3);
  EXPECT_EQ(gun->ammoLeft, left);
}

TEST_F(OddGuns, OnlyWhatIsNotSeenLeavesPuddles) {
  const auto puddles = [] {
    return std::ranges::count_if(World::FindAll<Sprite>(), [](const auto& picture) {
      return picture->SpriteName().starts_with("DiarrheaPuddle");
    });
  };
  for (const bool isSeen : {true, false}) {
    const auto dropping = Make("DiarrheaGun", {-6, -3, 0});
    // The picture is shown or hidden by hand here, so that both cases are sure to come up.
    dropping->object->Child("WeaponSprite")->Get<Sprite>()->visible = isSeen;
    // A side wall gets no puddle in either case; the floor gets one below, and only from a
    // dropping that is not seen.
    Hit(dropping, Wall(&StageScript::leftWallGO));
    EXPECT_EQ(puddles(), 0);
    Hit(dropping, Wall(&StageScript::bottomWallGO));
    EXPECT_EQ(puddles(), isSeen ? 0 : 1);
    if (!isSeen) {
      // A dropping that has already made its puddle must not hurt him any more.
      Hit(dropping, Head());
      EXPECT_EQ(Lost(), 0);
    }
    World::Destroy(dropping->object);
  }
  // By now the puddle must have gone by itself. The block below checks that a reset removes one
  // without that wait.
  World::RunFor(11.1f);
  EXPECT_EQ(puddles(), 0);

  const auto last = Make("DiarrheaGun", {-6, -3, 0});
  last->object->Child("WeaponSprite")->Get<Sprite>()->visible = false;
  Hit(last, Wall(&StageScript::bottomWallGO));
  controller->ResetWeapons();
  World::RunFrame();
  EXPECT_EQ(puddles(), 0);
}

TEST_F(OddGuns, TenCardsOnTheBossAreARoyalFlush) {
  Take(WeaponID::DiarrheaGun);
  for (const int cards : {9, 10}) {
    // The count is set directly instead of throwing cards. Nine must bring no progress and ten
    // exactly one.
    PokerCardWeaponScript::numCardsAttachedToBoss = cards;
    const auto flush = [&] {
      Press(leftOfBoss, 1);
      Touch(TouchType::Ended, leftOfBoss);
    };
    EXPECT_EQ(ProgressOf(ObjectiveID::objRoyalFlush, flush), cards == 10);
  }
  // The count is static and outlives the test, so it goes back to 0 for the tests that follow.
  PokerCardWeaponScript::numCardsAttachedToBoss = 0;
}

TEST_F(OddGuns, AMissileComesDownOnTheMark) {
  Take(WeaponID::JavelinLauncher);
  Tap(boss->body->object->Position());
  ASSERT_EQ(InPlay().size(), 1);
  // The missile is still on its way after 1.6 seconds. By 1.9 seconds it must have struck and be
  // gone.
  World::RunFor(1.6f);
  EXPECT_EQ(Lost(), 0);
  World::RunFor(0.3f);
  EXPECT_GT(Lost(), 0);
  EXPECT_TRUE(InPlay().empty());
}

}  // namespace
