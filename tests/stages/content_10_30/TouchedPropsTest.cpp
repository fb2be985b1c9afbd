/*
 * Taps the props of Stage16 to Stage22 and checks what they do, how often they do it and what they
 * pay. Enter removes the boss, and WaitForTouchable lets time pass for props that are not ready at
 * once. Rewards are seen as dropped coins or, once these have been collected, as the player's
 * gold.
 */
#include "core/Hand.h"
#include "core/LWFSprite.h"
#include "core/PlayerModel.h"
#include "stages/OnStage.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// What a finger does to the props of the middle stages. No boss stands in the way.
class TouchedProps : public OnStage {
 protected:
  void Enter(StageID stage) {
    OnStage::Enter(stage, {0, 1});
    BossController::instance()->RemoveAllBosses();
    World::RunFrame();
  }
  // Many props can only be touched from some time on.
  bool WaitForTouchable(const std::string& prop, float seconds) const {
    // An enabled collider is not enough, since a prop can also refuse fingers for a while.
    const auto isTouchable = [&] {
      return Prop(prop)->Get<Collider>()->IsEnabled() && Prop(prop)->Get<TouchableObject>()->TakesFingers();
    };
    // The remaining time is also the result: 21 seconds reach 0 after 42 steps, and that counts as
    // a failure.
    for (; seconds > 0 && !isTouchable(); seconds -= 0.5f) World::RunFor(0.5f);
    return seconds > 0;
  }
  void Tap(const std::string& prop) { hand.Tap(Prop(prop)->Get<Collider>()->WorldBounds().Center()); }

  Hand hand;
};

// The taps come at about 0, 0.5 and 1.2 seconds. The second is too early and changes nothing,
// while the third is more than a second after the first and counts.
TEST_F(TouchedProps, TheMirrorBallSwitchesTheDiscoOffAndOnButNotTwiceASecond) {
  Enter(StageID::Stage16);
  const auto lights = Prop("Lights");
  Tap("Ball");
  EXPECT_FALSE(lights->IsActive());
  World::RunFor(0.5f);
  Tap("Ball");
  EXPECT_FALSE(lights->IsActive());
  World::RunFor(0.7f);
  Tap("Ball");
  EXPECT_TRUE(lights->IsActive());
}

TEST_F(TouchedProps, WhatWouldDoNothingLeavesTheFingerToTheWeapon) {
  Enter(StageID::Stage20);
  const Ref<SceneObject> wheel = Prop("WheelFeature/Touch");
  // Asks the stage what a finger at this place would touch. Nothing found means that the finger is
  // free for the weapon.
  const auto touched = [&] { return stages->GetTouchableObject(AtDepth(wheel->Position(), -20)); };
  ASSERT_TRUE(touched() && touched()->object == wheel);
  hand.Tap(wheel->Position());
  EXPECT_FALSE(touched());
  World::RunFor(61);
  EXPECT_TRUE(touched());
}

TEST_F(TouchedProps, TheWheelOfFortunePaysWhenItStops) {
  Enter(StageID::Stage17);
  ASSERT_TRUE(WaitForTouchable("Wheel", 21));
  const Vec3 place = Prop("Wheel")->Position();
  for (int tap = 0; tap < 4; ++tap) {
    hand.Tap(place);
    World::RunFor(1);
  }
  EXPECT_EQ(Coins(), 0);
  // The wheel has paid nothing during the four seconds of tapping. Its coins are due within the
  // next two.
  World::RunFor(2);
  EXPECT_GE(Coins(), 3);
}

TEST_F(TouchedProps, TheBlockHouseFallsToTheFifteenthTap) {
  Enter(StageID::Stage19);
  ASSERT_TRUE(WaitForTouchable("House", 80));
  const int gold = PlayerModel::instance()->gold;
  for (int tap = 0; tap < 14; ++tap) Tap("House");
  World::RunFor(1);
  EXPECT_EQ(Coins(), 0);
  Tap("House");
  World::RunFor(0.5f);
  EXPECT_FALSE(Prop("House/Block1")->IsActive());
  World::RunFor(15);  // until the last coin has come to the player
  EXPECT_EQ(PlayerModel::instance()->gold, gold + 10);
}

TEST_F(TouchedProps, ATreeGivesACoinForEachRipeApple) {
  Enter(StageID::Stage19);
  ASSERT_TRUE(WaitForTouchable("AppleTree1", 60));
  Tap("AppleTree1");
  EXPECT_EQ(Coins(), 1);
  // The ripe apple has been picked, so a second tap right after the first must not add a coin.
  Tap("AppleTree1");
  EXPECT_EQ(Coins(), 1);
}

TEST_F(TouchedProps, TheFerrisWheelThrowsPeopleOutOnceAMinute) {
  Enter(StageID::Stage20);
  const auto thrownWithin = [](float seconds) {
    // A set, because the same person is in the air for several of the half-second looks and must
    // be counted once.
    std::set<Ref<WeaponScript>> people;
    for (; seconds > 0; seconds -= 0.5f) {
      World::RunFor(0.5f);
      for (const auto& person : World::FindAll<WeaponScript>()) people.insert(person);
    }
    return people.size();
  };
  Tap("WheelFeature/Touch");
  const size_t thrown = thrownWithin(6);
  EXPECT_TRUE(thrown == 3 || thrown == 4) << thrown;
  // The second tap comes about 26 seconds after the first, well within the minute. The people
  // thrown first must be gone by then, or they would be counted again.
  World::RunFor(20);
  Tap("WheelFeature/Touch");
  EXPECT_EQ(thrownWithin(6), 0u);
}

TEST_F(TouchedProps, AMonsterOfTheArcadeDiesAfterTenToFourteenTaps) {
  Enter(StageID::Stage21);
  const auto game = Prop("Arcade/Game")->Get<LWFSprite>();
  int taps = 0;
  // The animation is checked before each tap, so the count includes the deadly one. A monster that
  // survives leaves it at 20, outside the accepted range.
  for (; taps < 20 && game->currentAnimation() != "Death"; ++taps) Tap("Arcade/Button");
  EXPECT_TRUE(taps >= 10 && taps <= 14) << taps;
}

TEST_F(TouchedProps, TheMemorySlowsTheGameOnlyWhileThePlayerIsThere) {
  Enter(StageID::Stage22);
  Tap("Memory");
  EXPECT_LT(Clock::FrameTime(), Clock::FRAME);
  World::RunFor(1);
  EXPECT_EQ(Clock::FrameTime(), Clock::FRAME);
  Tap("Memory");
  EXPECT_LT(Clock::FrameTime(), Clock::FRAME);
  // Leaves while the game is still slowed. Normal speed has to be back after one frame, without
  // waiting for the effect to run out.
  stages->LoadStage(StageID::Stage1, nullptr);
  World::RunFrame();
  EXPECT_EQ(Clock::FrameTime(), Clock::FRAME);
}

}  // namespace
