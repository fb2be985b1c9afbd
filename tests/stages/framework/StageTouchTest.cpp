/*
 * Plays the stage with simulated fingertips on a phone's and a tablet's screen, and checks that
 * each touch is taken for what it was meant: grabbing, pressing, shooting or merely resting.
 * Take() puts a weapon in hand, a Fingertip touches pixels on the screen, and Made() tells what
 * that weapon has brought onto the stage. Places are worked out in the world and turned into
 * pixels, while the distances a finger moves or keeps are given in millimetres. Time must pass
 * after a weapon is taken or a stage entered, before the touch that counts.
 */
#include "boss_behaviour/BubbleScript.h"
#include "core/Hand.h"
#include "platform/input/Fingertip.h"
#include "stages/OnStage.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// Real fingers on the first stage, on a phone and on a tablet.
class StageTouch : public OnStage, public testing::WithParamInterface<Vec2> {
 protected:
  void SetUp() override {
    // The size comes first, because the stage is laid out for the screen it is entered with.
    Window::SetSize(static_cast<int>(GetParam().x), static_cast<int>(GetParam().y));
    Enter(StageID::Stage1);
  }
  void Take(WeaponID weapon) {
    inHand = weapon;
    // Clears away what the last weapon made, so that Made() begins at nothing.
    WeaponController::instance()->ResetWeapons();
    WeaponController::instance()->SelectWeapon(weapon);
    World::RunFor(1);
  }
  // By the weapon in hand.
  std::vector<Ref<WeaponScript>> Made() const {
    std::vector<Ref<WeaponScript>> made = World::FindAll<WeaponScript>();
    // Weapons marked as destroyed can still be found in the world, so they are left out here.
    std::erase_if(made,
                  [&](const auto& weapon) { return weapon->weaponID != inHand || weapon->isDestroyed; });
    return made;
  }
  bool Shoots(float seconds) const {
    // Stops at the first shot. The time is passed by value and serves as its own countdown.
    for (; seconds > 0 && Made().empty(); seconds -= Clock::FRAME) World::RunFrame();
    return !Made().empty();
  }
  static Vec2 BesideHim(float way) { return OnScreen(Boss()->body->object->Position() + Vec3(way, 0.5f, 0)); }
  // Aims at the middle of the collider, since the origin of an object may lie elsewhere.
  static Vec2 MiddleOf(const Ref<SceneObject>& thing) {
    return OnScreen(thing->GetBelow<Collider>()->WorldBounds().Center());
  }
  // A finger is as big on any screen, so its distances are turned into pixels by the size of a
  // millimetre.
  static Vec2 Millimetres(float right, float up) { return Vec2(right, up) * Window::Millimetre(); }

  static constexpr int TRIES = 20;
  Fingertip finger;

 private:
  WeaponID inHand{};
};

TEST_P(StageTouch, GrabsTheToolThatLiesOnTheFloor) {
  for (const WeaponID tool : {WeaponID::Plank, WeaponID::MedievalDagger, WeaponID::MagicWand}) {
    int grabbed = 0;
    for (int i = 0; i < TRIES; ++i) {
      Take(tool);
      // Even tries go to his left, odd ones to his right.
      finger.Tap(BesideHim(i % 2 ? 3.5f : -3.5f));
      World::RunFor(1.5f);
      ASSERT_EQ(Made().size(), 1u);
      const Vec2 place = MiddleOf(Made()[0]->object);
      finger.Press(place);
      finger.MoveTo(place + Millimetres(0, 15), 0.2f);
      // Asked while the finger is still down, as lifting it ends the dragging. One miss in twenty
      // is allowed.
      grabbed += Made()[0]->isBeingDragged ? 1 : 0;
      finger.Lift();
    }
    EXPECT_GE(grabbed, TRIES - 1) << ToName(tool);
  }
}

TEST_P(StageTouch, PressesSmallThings) {
  for (const auto& [stage, name] :
       {std::pair(StageID::Stage1, "Thermostat"), {StageID::Stage21, "Arcade/Button"}}) {
    Enter(stage, {0, 1});
    BossController::instance()->RemoveAllBosses();
    World::RunFor(1);
    // Shared with the callback, which stays with the thing after this turn of the loop.
    const auto presses = std::make_shared<int>(0);
    const auto thing = Prop(name)->GetBelow<TouchableObject>();
    thing->WhenPressed(
        thing.Get(), [] { return true; }, [presses] { ++*presses; });
    for (int i = 0; i < TRIES; ++i) finger.Tap(MiddleOf(thing->object));
    EXPECT_GE(*presses, TRIES - 1) << name;
  }
}

TEST_P(StageTouch, ShootsFromCloseBesideHim) {
  Take(WeaponID::Pencil);
  const auto touched = [&](const Vec2& pixel) {
    return stages->GetTouchableObject(Camera::Main()->ScreenToWorld(pixel));
  };
  // Starts in the middle of his head and goes right pixel by pixel until nothing answers to a
  // touch. That pixel must lie within one unit of his middle, or his reach would swallow shots
  // fired close to him.
  Vec2 edge = OnScreen(Boss()->head->object->Position());
  while (touched(edge)) edge.x += 1;
  EXPECT_LT(edge.x, OnScreen(Boss()->head->object->Position() + Vec3(1, 0, 0)).x);
  finger.Tap(edge + Millimetres(5, 0));
  EXPECT_EQ(Made().size(), 1u);
}

TEST_P(StageTouch, APalmHoldsNoWeaponUntilItMoves) {
  Fingertip palm(7);
  for (const WeaponID weapon : {WeaponID::Pencil, WeaponID::AK47, WeaponID::Crossbow}) {
    Take(weapon);
    palm.Press(Millimetres(4, 12));
    EXPECT_FALSE(Shoots(2)) << ToName(weapon);
    // The palm is still down, but a second finger has to shoot as usual, and just once.
    finger.Tap(BesideHim(-3.5f));
    EXPECT_EQ(Made().size(), 1u) << ToName(weapon);
    World::RunFor(2);
    // Removes the finger's shot, so that Shoots() sees what the palm sets off by moving.
    WeaponController::instance()->ResetWeapons();
    palm.MoveTo(Millimetres(20, 20), 0.2f);
    EXPECT_TRUE(Shoots(1)) << ToName(weapon);
    palm.Lift();
  }
}

TEST_P(StageTouch, AGunIsHeldStillOverABossAtTheWall) {
  Take(WeaponID::AK47);
  Boss()->Pin({-7, -2}, false);
  World::RunFor(1);
  const Vec2 overHim = OnScreen(Boss()->head->object->Position() + Vec3(0, 1.6f, 0));
  // Five millimetres from the edge, about as near as the resting palm in the test above, yet this
  // touch has to fire.
  finger.Press({5 * Window::Millimetre(), overHim.y});
  World::RunFor(0.5f);
  // Taken while the gun is already firing, so the loss that follows shows that it goes on although
  // the finger keeps still.
  const float health = Boss()->CurrentHP();
  World::RunFor(1);
  EXPECT_LT(Boss()->CurrentHP(), health);
  finger.Lift();
}

TEST_P(StageTouch, TakesTheBossWhoStandsAtTheDinosaursLeg) {
  Enter(StageID::Stage6, {0});
  Boss()->Pin({-7, -2}, false);
  World::RunFor(1);
  const Ref<SceneObject> head = Boss()->head->object;
  const auto touched = stages->GetTouchableObject(Camera::Main()->ScreenToWorld(OnScreen(head->Position())));
  // Nothing at all may have been touched, so that is ruled out before the object is compared.
  EXPECT_TRUE(touched && touched->object == head);
}

TEST_P(StageTouch, ATapOnHisSpeechBubbleClosesItAndShoots) {
  Take(WeaponID::Pencil);
  // The text would stay for 5 seconds. It is looked at after about 1.5, so the tap must have
  // closed it.
  Boss()->ShowText("Get back to your desks, all of you!", 5);
  World::RunFor(1);
  const auto bubble = Boss()->Bubble();
  finger.Tap(MiddleOf(bubble->object));
  EXPECT_EQ(Made().size(), 1u);
  World::RunFor(0.5f);
  EXPECT_FALSE(bubble->isShowing);
}

// Index 0 is the wide screen and is named Phone, index 1 is the 4:3 one and is named Tablet.
INSTANTIATE_TEST_SUITE_P(, StageTouch, testing::Values(Vec2(1280, 720), Vec2(1024, 768)),
                         [](const auto& screen) { return screen.index ? "Tablet" : "Phone"; });

}  // namespace
