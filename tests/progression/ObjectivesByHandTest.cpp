// Every trick that an objective asks for, done with a finger on the glass as a player would. Only play
// counts.
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/Hand.h"
#include "core/InfoDocs.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "progression/ObjectiveModel.h"
#include "stages/content_1_9/Stage1Clock.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponScript.h"
#include "weapons/guns/FPSInteractionScript.h"
#include "weapons/guns/FlySwatter.h"
#include "weapons/melee_thrown_explosive/Shards.h"

namespace {

// Declared early because Trick points to its member functions, while the class itself needs Trick
// as its parameter.
class ObjectivesByHand;

// One row of the table below: the objective, the function that makes a single attempt at it, and
// the stage it needs.
struct Trick {
  ObjectiveID objective;
  void (ObjectivesByHand::*tryIt)();  // once
  StageID stage = StageID::Stage1;
};
// GoogleTest finds this by its name and prints the objective in messages, where it would otherwise
// show the bytes of the struct.
void PrintTo(const Trick& trick, std::ostream* out) {
  *out << ToName(trick.objective);
}

// Runs once for each row of TRICKS. SetUp brings the asked objective into the first slot and puts
// a boss on the stage, then CanBeWon repeats the attempt until the objective can be collected. The
// attempts go through the touches of Hand, so the game has to notice the trick by itself. The
// helpers find weapons and body parts afresh, as both move between touches.
class ObjectivesByHand : public testing::TestWithParam<Trick>, protected Hand {
 protected:
  static constexpr float PATIENCE = 540;  // seconds of play, then a player gives up
  static constexpr int EXPERIENCED = 60;  // no new level comes between

  void SetUp() override {
    StartGame();
    PlayerModel::instance()->level = EXPERIENCED;
    const auto model = ObjectiveModel::instance();
    // Objectives come in the order of their table, so the first slot is replaced until the right
    // one turns up. Done means that the table has run out, and the assertion ends the loop there.
    while (model->objectiveA->objectiveID != GetParam().objective) {
      ASSERT_NE(model->objectiveA->objectiveID, ObjectiveID::Done);
      model->Replace(model->objectiveA);
    }
    objective = model->objectiveA;
    StageController::instance()->LoadStage(GetParam().stage, nullptr);
    BossController::instance()->SpawnLastBoss();
    World::RunFor(1);
  }

  static void Take(WeaponID weapon) {
    WeaponController::instance()->SelectWeapon(weapon);
    World::RunFor(0.7f);  // a glance at the quick bar
  }
  // Without an argument it takes the weapon that the objective itself names. Tricks with two
  // weapons use both forms.
  void Take() const { Take(objective->weapon); }
  static Ref<WeaponManager> InHand() { return WeaponController::instance()->currentWeaponManager; }
  // Finds a weapon that is still in play, passing over those already marked as destroyed. Returns
  // null when there is none, which is how ShootPuffedFish knows that it has finished.
  static Ref<SceneObject> OnStage(WeaponID weapon) {
    for (const auto& made : World::FindAll<WeaponScript>())
      if (made->weaponID == weapon && !made->isDestroyed) return made->object;
    return nullptr;
  }

  static Ref<BossScript> Boss() { return BossController::instance()->GetLocalBoss(); }
  static Vec3 PlaceOf(BodyPartType part) { return Boss()->GetBodyPart(part)->object->Position(); }
  // So far from him, on the wider side of the stage.
  static Vec3 Beside(float way) {
    const Vec3 head = PlaceOf(BodyPartType::Head);
    // With his head at x = 2, a distance of 3 gives x = -1. With his head at x = -2 it gives x =
    // 1.
    return head + Vec3(head.x > 0 ? -way : way, 0, 0);
  }
  void ThrowAtHim() { Tap(Beside(3)); }
  void ThrowAndWait(float seconds) {
    Take();
    ThrowAtHim();
    World::RunFor(seconds);
  }
  // The swipe starts 4 from his head and ends 5 from it, so the weapon flies away from him on
  // either side.
  void ThrowAway() { Swipe(Beside(4), Beside(5)); }
  // A gun shows beside the finger, and shoots away from it.
  void Shoot(const Vec3& from, const Vec3& target) {
    // The finger has to be down first, as the gun's place is only read after the press.
    Press(from);
    const Vec3 gun = InHand()->object->Position();
    // Pulls the finger to one unit from the gun, on the side opposite the target. For a target
    // straight to the right, that is one unit to the left. The depth is dropped first, so only the
    // direction on the screen counts.
    MoveTo(gun - Normalized(Vec3(Vec2(target - gun), 0)), 0.2f);
    Lift();
  }
  // Keeps the finger just ahead of it.
  void Chase(const Ref<SceneObject>& prey) {
    Vec3 last = prey->Position();
    Press(last);
    for (float time = 0; time < 3; time += Clock::FRAME) {
      const Vec3 now = prey->Position();
      // Aims six frames ahead of the prey. If it moved 0.1 in the last frame, the finger goes 0.6
      // beyond where it is now.
      MoveTo(now + (now - last) * 6.0f, Clock::FRAME);
      last = now;
    }
    Lift();
  }
  // Leads him by the head in circles.
  void Whirl(float seconds) {
    Press(PlaceOf(BodyPartType::Head));
    for (float time = 0; time < seconds; time += Clock::FRAME) {
      // Draws an oval 12 wide and 5 high around the middle of the stage. At 3 radians a second,
      // one round takes about 2.1 seconds.
      MoveTo({6 * std::sin(3 * time), 2.5f * std::cos(3 * time), 0}, Clock::FRAME);
    }
    Lift();
  }

 public:
  void PencilInEveryHandAndFoot() {
    using enum BodyPartType;
    Take();
    for (const BodyPartType limb : {LeftHand, RightHand, LeftFoot, RightFoot}) {
      const Vec3 place = PlaceOf(limb);
      // Starts on the outer side of the limb, seen from the body, and swipes halfway in from 2.5
      // to 1.25, so the pencil flies on towards the limb.
      const Vec3 side(place.x < PlaceOf(Body).x ? -2.5f : 2.5f, 0, 0);
      Swipe(place + side, place + side / 2.0f);
      World::RunFor(0.4f);
    }
  }
  void Throw() { ThrowAndWait(1); }
  void SendFireworksUp() {
    Take();
    Swipe(Beside(5), Beside(5) + Vec3(0, 2, 0));
    World::RunFor(0.5f);
  }
  void SendBomber() { ThrowAndWait(4); }
  void HoldBombToClock() {
    Take();
    // The bomb is thrown clear of the boss first, and only then picked up from the stage and
    // carried to the clock.
    ThrowAway();
    World::RunFor(0.5f);
    const Ref<SceneObject> bomb = OnStage(WeaponID::TimeBomb);
    Drag(bomb->Position(), World::FindFirst<Stage1Clock>()->object->Position() + Vec3(1, -2, 0), 0.5f);
    Hold(2);
    Lift();
  }
  void HandHimParcel() {
    Take();
    Tap(Beside(4));
    // The parcel is an object of its own that comes some time after the tap, so it is looked up by
    // name once the wait is over.
    World::RunFor(3);
    const Ref<SceneObject> parcel = World::Find("Parcel(Clone)");
    Drag(parcel->Position(), PlaceOf(BodyPartType::Body), 0.5f);
    Lift();
  }
  void DragPlane() {
    Take();
    Tap(Beside(5));
    World::RunFor(0.5f);
    const Ref<SceneObject> plane = OnStage(WeaponID::RCHomingPlane);
    Drag(plane->Position(), PlaceOf(BodyPartType::Body), 0.4f);
    Lift();
  }
  void SwingAtTelevision() {
    Take();
    ThrowAway();
    World::RunFor(0.3f);
    const Vec3 screen = World::Find("Television")->Position();
    // Takes hold of the thrown weapon where it lies and keeps it for all five swings, each of
    // which pulls back 3 to the left and then returns to the screen.
    Press(OnStage(WeaponID::Wiimote)->Position());
    for (int swing = 0; swing < 5; ++swing) {
      MoveTo(screen - Vec3(3, 0, 0), 0.5f);
      MoveTo(screen, 0.5f);
    }
    Lift();
  }
  void ShootMonitor() {
    Take();
    Tap(World::FindFirst<FPSInteractionScript>()->object->Position());
    World::RunFor(0.2f);
  }
  void ShootAtSky() {
    Take();
    // The target is 50 above the finger, so far that the small gap between finger and gun hardly
    // tilts the shot.
    Shoot(Beside(4), Beside(4) + Vec3(0, 50, 0));
    World::RunFor(0.5f);
  }
  void ShootAtCar() {
    Take();
    Shoot({2.5f, 1, 0}, World::Find("Car")->Position());
    World::RunFor(0.5f);
  }
  void SwatSittingFlies() {
    Take();
    for (const auto& fly : World::FindAll<FPSSwatterFlyScript>()) {
      const Vec3 place = fly->object->Position();
      World::RunFrame();
      // A fly that has not moved at all in one frame is sitting. Those at a height of 4 or more
      // above or below the middle are left alone.
      const bool sits = fly->object->Position() == place && std::abs(place.y) < 4;
      if (!sits || fly->bodySprite->SpriteName() == "SwatterFlyDead") continue;
      Tap(place);
      World::RunFor(0.4f);
    }
    World::RunFor(0.4f);
  }
  void ExplodeNearSai() {
    // The Sai goes first, so that it is already there when the objective's own weapon lands on the
    // same spot.
    Take(WeaponID::Sai);
    ThrowAtHim();
    Take();
    ThrowAtHim();
    World::RunFor(1.5f);
  }
  void ChargeOnBalloon() {
    Take(WeaponID::WaterBalloon);
    ThrowAway();
    Take();
    const Ref<SceneObject> balloon = OnStage(WeaponID::WaterBalloon);
    // Sets the charge down where the balloon lies, and then taps the button that belongs to the
    // weapon in hand.
    Tap(balloon->Position());
    World::RunFor(0.3f);
    Tap(InHand()->object->GetBelow<Button>(true));
    World::RunFor(1);
  }
  void HoldBulbInRain() {
    Take(WeaponID::Lightbulb);
    ThrowAway();
    World::RunFor(0.5f);
    Ref<SceneObject> bulb;
    // Only a bulb that is lit will do. If none is, the reference stays empty and there is nothing
    // to hang the cloud over.
    for (const auto& any : World::FindAll<LightbulbWeaponScript>())
      if (any->isPoweredUp) bulb = any->object;
    Take();
    Tap(bulb->Position() + Vec3(0, 3, 0));
    World::RunFor(1);
    const Ref<SceneObject> cloud = OnStage(WeaponID::Cloud);
    // The cloud's place is asked for at each tap, so the finger still finds it if it has drifted.
    for (int tap = 0; tap < 12; ++tap) {
      Tap(cloud->Position());
      World::RunFor(0.2f);
    }
    Press(bulb->Position());
    // Follows the cloud for 8 * 0.5 = 4 seconds, keeping the bulb 3 below it.
    for (int step = 0; step < 8; ++step) MoveTo(cloud->Position() - Vec3(0, 3, 0), 0.5f);
    Lift();
  }
  // Holds down the cards for 5 seconds, then the objective's own weapon for 1.5 a little further
  // out, so that the second meets the cards already thrown.
  void FlushCards() {
    Take(WeaponID::PokerCard);
    Press(Beside(2));
    Hold(5);
    Lift();
    Take();
    Press(Beside(3));
    Hold(1.5f);
    Lift();
  }
  void PlayToWhale() {
    Take(WeaponID::ExplodingWhale);
    ThrowAtHim();
    World::RunFor(1);
    Take();
    Press({PlaceOf(BodyPartType::Head).x > 0 ? -7 : 7, 2, 0});  // on neither of them
    Hold(15);
    Lift();
  }
  // Only an upgraded one can swallow.
  void FeedSaucers() {
    WeaponModel::instance()->UnlockWeapon(WeaponID::UFO);
    WeaponModel::instance()->UpgradeThoughPanel(WeaponID::UFO);
    Take();
    Tap(Beside(3));
    World::RunFor(1);
    Tap(Beside(3));
    Take(WeaponID::FluVirus);
    // Throws one virus a second for half a minute, so the saucers have plenty to catch.
    for (int second = 0; second < 30; ++second) {
      ThrowAtHim();
      World::RunFor(1);
    }
  }
  void ShootPuffedFish() {
    Take();
    ThrowAtHim();
    World::RunFor(2);
    Take(WeaponID::Luger);
    World::RunFor(2);
    // Looks for the fish again before each shot, since it moves, and stops as soon as none is left
    // in play.
    while (const Ref<SceneObject> fish = OnStage(WeaponID::Blowfish)) {
      Shoot(Beside(4), fish->Position());
      World::RunFor(0.15f);
    }
  }
  void ShootDrone() {
    Take();
    Tap(Beside(4));
    Take(WeaponID::FPS);
    // Begins right after the glance at the quick bar, while the drone is still on its way.
    Chase(OnStage(WeaponID::DeliveryDrone));
  }
  void ShootChicken() {
    Take();
    Tap(Beside(5));
    Take(WeaponID::FPS);
    Chase(OnStage(WeaponID::HomingChicken));
  }
  void AvoidMissile() {
    Take();
    Tap(Beside(6));
    // Keeps the boss moving for 11 seconds, so that the missile does not catch him.
    Whirl(11);
  }
  void AvoidChickens() {
    Take();
    // Sends six chickens, 0.3 seconds apart, before he is led around.
    for (int i = 0; i < 6; ++i) {
      Tap(Beside(4));
      World::RunFor(0.3f);
    }
    Whirl(8);
  }
  void StandOnEgg() {
    // The same chase is used here to get an egg onto the stage. He is then dragged by the head to
    // 2.5 above it and kept there.
    AvoidChickens();
    const Ref<SceneObject> egg = World::Find("ChickenEggWeaponPrefab(Clone)");
    Drag(PlaceOf(BodyPartType::Head), egg->Position() + Vec3(0, 2.5f, 0), 0.5f);
    Hold(2);
    Lift();
  }

  ObjectiveModel::Objective objective;
};

// A single attempt may miss, so it is repeated for up to PATIENCE seconds of game time. The time
// is looked at between attempts, so one that has begun is played to its end.
TEST_P(ObjectivesByHand, CanBeWon) {
  const float end = Clock::Time() + PATIENCE;
  while (!objective->isCollectable() && Clock::Time() < end) {
    // Heals him before each attempt, so the damage of many tries does not add up.
    Boss()->HealBoss();
    try {
      (this->*GetParam().tryIt)();
    } catch (const MissingObject&) {
      Lift();  // what he reached for has burst, or never came: another try
    }
  }
  EXPECT_TRUE(objective->isCollectable()) << objective->currentProgress << " of " << objective->totalProgress;
}

using enum ObjectiveID;
using Way = ObjectivesByHand;
// Each row becomes a test of its own, and HasBeenTried compares the rows with the game's table. A
// new Weapon or Stage objective therefore needs a row here, and usually a function above.
const Trick TRICKS[] = {
    // Thrown, and caught again.
    {objPencilHit, &Way::PencilInEveryHandAndFoot},
    {objWatermelon, &Way::Throw},
    {objFrozenBalloon, &Way::Throw, StageID::Stage10},
    {objFireworks, &Way::SendFireworksUp},
    {objAirStrikeHit, &Way::SendBomber},
    {objClockKiller, &Way::HoldBombToClock},
    {objDeliverPackage, &Way::HandHimParcel},
    {objRCHomingPlane, &Way::DragPlane},
    {objWiiTVCrack, &Way::SwingAtTelevision, StageID::Stage2},
    // Aimed.
    {objNewMonitor, &Way::ShootMonitor},
    {objFlareGun, &Way::ShootAtSky},
    {objTaserCarAlarm, &Way::ShootAtCar, StageID::Stage6},
    {objSwatTeam, &Way::SwatSittingFlies},
    // Two weapons together.
    {objKunai, &Way::ExplodeNearSai},
    {objC4Balloon, &Way::ChargeOnBalloon},
    {objLightbulbRainbow, &Way::HoldBulbInRain},
    {objRoyalFlush, &Way::FlushCards},
    {objDubstepWhale, &Way::PlayToWhale},
    {objWarOfTheWorlds, &Way::FeedSaucers},
    {objBlowfishBurst, &Way::ShootPuffedFish},
    {objDroneShot, &Way::ShootDrone},
    {objDuckHunt, &Way::ShootChicken},
    // The boss is led away, or to the place.
    {objHomingMissile, &Way::AvoidMissile},
    {objAvoidChicken, &Way::AvoidChickens},
    {objEggHatch, &Way::StandOnEgg},
};
// Names each test after its objective instead of a number, so a single trick can be picked by name
// when running the tests.
INSTANTIATE_TEST_SUITE_P(EveryTrick, ObjectivesByHand, testing::ValuesIn(TRICKS),
                         [](const auto& row) { return ToName(row.param.objective); });

TEST(EveryTrick, HasBeenTried) {
  const auto table = InfoDocs::GetInfoDoc("ObjectiveInfo");
  for (const InfoDocRow& row : *table) {
    // Both start from a known value, so a row whose cell can't be read does not carry over what
    // the row before it said.
    ObjectiveID objective{};
    ObjectiveCategory category{};
    row.TryGetCell("ObjectiveID", objective, true);
    row.TryGetCell("ObjectiveCategory", category, true);
    // Only these two categories ask for a trick. Others, such as Money or BossKill, are covered by
    // ObjectiveControllerTest.
    if (category != ObjectiveCategory::Weapon && category != ObjectiveCategory::Stage) continue;
    // Exactly one, so both a forgotten objective and one listed twice fail.
    EXPECT_EQ(std::ranges::count(TRICKS, objective, &Trick::objective), 1) << ToName(objective);
  }
}

}  // namespace
