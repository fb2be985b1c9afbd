// Every trick that an objective asks for, done with a finger on the glass as a player would. Only play
// counts.
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/Hand.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/VNConst.h"
#include "progression/ObjectiveModel.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"
#include "weapons/guns/FPSInteractionScript.h"
#include "weapons/melee_thrown_explosive/Shards.h"

namespace {

class ObjectivesByHand;

struct Trick {
  ObjectiveID objective;
  void (ObjectivesByHand::*tryIt)();  // once
  StageID stage = StageID::Stage1;
};
void PrintTo(const Trick& trick, std::ostream* out) {
  *out << ToName(trick.objective);
}

class ObjectivesByHand : public testing::TestWithParam<Trick>, protected Hand {
 protected:
  static constexpr float PATIENCE = 150;  // seconds of play, then a player gives up

  void SetUp() override {
    StartGame();
    PlayerModel::instance()->level = VNConst::LEVEL_UNLOCK_OBJECTIVES;
    const auto model = ObjectiveModel::instance();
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
  void Take() const { Take(objective->weapon); }
  static Ref<WeaponManager> InHand() { return WeaponController::instance()->currentWeaponManager; }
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
    return head + Vec3(head.x > 0 ? -way : way, 0, 0);
  }
  void ThrowAtHim() { Tap(Beside(3)); }
  void ThrowAway() { Swipe(Beside(4), Beside(5)); }
  // A gun shows beside the finger, and shoots away from it.
  void Shoot(const Vec3& from, const Vec3& target) {
    Press(from);
    const Vec3 gun = InHand()->object->Position();
    MoveTo(gun - Normalized(Vec3(Vec2(target - gun), 0)), 0.2f);
    Lift();
  }

 public:
  void PencilInEveryHandAndFoot() {
    using enum BodyPartType;
    Take();
    for (const BodyPartType limb : {LeftHand, RightHand, LeftFoot, RightFoot}) {
      const Vec3 place = PlaceOf(limb);
      const Vec3 side(place.x < PlaceOf(Body).x ? -2.5f : 2.5f, 0, 0);
      Swipe(place + side, place + side / 2.0f);
      World::RunFor(0.4f);
    }
  }
  void ShootMonitor() {
    Take();
    Tap(World::FindFirst<FPSInteractionScript>()->object->Position());
    World::RunFor(0.2f);
  }
  void HoldBombToClock() {
    Take();
    ThrowAway();
    World::RunFor(0.5f);
    const Ref<SceneObject> bomb = OnStage(WeaponID::TimeBomb);
    Drag(bomb->Position(), World::Find("Clock")->Position() + Vec3(1, -2, 0), 0.5f);
    Hold(2);
    Lift();
  }
  void Throw() {
    Take();
    ThrowAtHim();
    World::RunFor(1);
  }
  void SendFireworksUp() {
    Take();
    Swipe(Beside(5), Beside(5) + Vec3(0, 2, 0));
    World::RunFor(0.5f);
  }
  void ShootAtSky() {
    Take();
    Shoot(Beside(4), Beside(4) + Vec3(0, 50, 0));
    World::RunFor(0.5f);
  }
  void ShootPuffedFish() {
    Take();
    ThrowAtHim();
    World::RunFor(2);
    Take(WeaponID::Luger);
    World::RunFor(2);
    while (const Ref<SceneObject> fish = OnStage(WeaponID::Blowfish)) {
      Shoot(Beside(4), fish->Position());
      World::RunFor(0.15f);
    }
  }
  void ExplodeNearSai() {
    Take(WeaponID::Sai);
    ThrowAtHim();
    Take();
    ThrowAtHim();
    World::RunFor(1.5f);
  }
  void HoldBulbInRain() {
    Take(WeaponID::Lightbulb);
    ThrowAway();
    World::RunFor(0.5f);
    Ref<SceneObject> bulb;
    for (const auto& any : World::FindAll<LightbulbWeaponScript>())
      if (any->isPoweredUp) bulb = any->object;
    Take();
    Tap(bulb->Position() + Vec3(0, 3, 0));
    World::RunFor(1);
    const Ref<SceneObject> cloud = OnStage(WeaponID::Cloud);
    for (int tap = 0; tap < 12; ++tap) {
      Tap(cloud->Position());
      World::RunFor(0.2f);
    }
    Press(bulb->Position());
    for (int step = 0; step < 8; ++step) MoveTo(cloud->Position() - Vec3(0, 3, 0), 0.5f);
    Lift();
  }
  void ShootAtCar() {
    Take();
    Shoot({2.5f, 1, 0}, World::Find("Car")->Position());
    World::RunFor(0.5f);
  }
  void HandHimParcel() {
    Take();
    Tap(Beside(4));
    World::RunFor(3);
    const Ref<SceneObject> parcel = World::Find("Parcel(Clone)");
    Drag(parcel->Position(), PlaceOf(BodyPartType::Body), 0.5f);
    Lift();
  }
  void ChargeOnBalloon() {
    Take(WeaponID::WaterBalloon);
    ThrowAway();
    Take();
    const Ref<SceneObject> balloon = OnStage(WeaponID::WaterBalloon);
    Tap(balloon->Position());
    World::RunFor(0.3f);
    const Vec3 button = InHand()->object->GetBelow<Button>(true)->object->Position();
    const Vec3 pixel = GameController::instance()->hudCamera->WorldToScreen(button);
    Tap(Camera::Main()->ScreenToWorld(Vec2(pixel)));
    World::RunFor(1);
  }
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
  void DragPlane() {
    Take();
    Tap(Beside(5));
    World::RunFor(0.5f);
    const Ref<SceneObject> plane = OnStage(WeaponID::RCHomingPlane);
    Drag(plane->Position(), PlaceOf(BodyPartType::Body), 0.4f);
    Lift();
  }
  void SendBomber() {
    Take();
    ThrowAtHim();
    World::RunFor(4);
  }
  void PlayToWhale() {
    Take(WeaponID::ExplodingWhale);
    ThrowAtHim();
    World::RunFor(1);
    Take();
    Press(Beside(5));
    Hold(15);
    Lift();
  }

  ObjectiveModel::Objective objective;
};

TEST_P(ObjectivesByHand, CanBeWon) {
  const float end = Clock::Time() + PATIENCE;
  while (!objective->isCollectable() && Clock::Time() < end) {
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
const Trick TRICKS[] = {
    {objPencilHit, &Way::PencilInEveryHandAndFoot},
    {objNewMonitor, &Way::ShootMonitor},
    {objClockKiller, &Way::HoldBombToClock},
    {objWatermelon, &Way::Throw},
    {objFireworks, &Way::SendFireworksUp},
    {objFlareGun, &Way::ShootAtSky},
    {objBlowfishBurst, &Way::ShootPuffedFish},
    {objKunai, &Way::ExplodeNearSai},
    {objLightbulbRainbow, &Way::HoldBulbInRain},
    {objTaserCarAlarm, &Way::ShootAtCar, StageID::Stage6},
    {objDeliverPackage, &Way::HandHimParcel},
    {objC4Balloon, &Way::ChargeOnBalloon},
    {objFrozenBalloon, &Way::Throw, StageID::Stage10},
    {objRoyalFlush, &Way::FlushCards},
    {objRCHomingPlane, &Way::DragPlane},
    {objAirStrikeHit, &Way::SendBomber},
    {objDubstepWhale, &Way::PlayToWhale},
};
INSTANTIATE_TEST_SUITE_P(EveryTrick, ObjectivesByHand, testing::ValuesIn(TRICKS),
                         [](const auto& row) { return ToName(row.param.objective); });

}  // namespace
