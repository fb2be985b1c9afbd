/*
 * Tests the props of one stage: an arcade game, a row of boxes, a back door, a gate with a guard,
 * a wire and a television. Touches, blasts or a pinned boss set them off, and the results are read
 * from texts, active child objects, coins or health. Where the moment of an event is not fixed, a
 * loop runs frame by frame up to a limit, and the check after it fails if the event did not come.
 */
#include "stages/OnStage.h"
#include "weapons/framework/DetonatableObject.h"

namespace {

class MallTest : public OnStage {
 protected:
  void SetUp() override { Enter(StageID::Stage2); }
  void Tap(const std::string& prop) const {
    Touch(Prop(prop));
    World::RunFrame();
  }
  std::string TextOf(const std::string& prop) const { return Prop(prop)->Get<TextMesh>()->text; }
};

TEST_F(MallTest, TheSkaterEarnsACoinForEachBoothHeJumps) {
  const Ref<SceneObject> skater = Prop("Arcade/Screen/Skater"), booth = Prop("Arcade/Screen/Booth");
  Tap("Arcade");
  for (int frame = 0; frame < 600 && TextOf("Arcade/Screen/Score") != "002"; ++frame) {
    const float ahead = booth->LocalPosition().x - skater->LocalPosition().x;
    // He jumps while the booth is between 0.5 and 0.8 ahead. Tap runs a frame of its own, so a
    // pass that taps moves the game on by two.
    if (ahead > 0.5f && ahead < 0.8f) Tap("Arcade");
    World::RunFrame();
  }
  EXPECT_EQ(TextOf("Arcade/Screen/Score"), "002");
  EXPECT_EQ(TextOf("Arcade/Screen/Info"), "");
  // Nobody taps from here on, so he runs on without jumping until the info text fills.
  for (int frame = 0; frame < 600 && TextOf("Arcade/Screen/Info").empty(); ++frame) World::RunFrame();
  EXPECT_EQ(TextOf("Arcade/Screen/Info"), "Game Over");
  World::RunFor(0.3f);
  EXPECT_EQ(Coins(), 2);
  World::RunFor(3);
  EXPECT_EQ(TextOf("Arcade/Screen/Info"), "Tap to Start");
}

TEST_F(MallTest, BlastsBringTheBoxesDownUntilTheRowIsTidyAgain) {
  const auto boxes = [] {
    const auto roots = World::Roots();
    return std::ranges::count(roots, "GameBox(Clone)", &SceneObject::Name);
  };
  const auto blast = [&](int times) {
    for (int i = 0; i < times; ++i) Prop("LeftRow1")->Get<DetonatableObject>()->Detonate(nullptr);
    World::RunFrame();
  };
  blast(1);
  EXPECT_EQ(boxes(), 0);
  blast(5);
  EXPECT_EQ(boxes(), 2);
  // The row was spent by the first six blasts. After 29 seconds five more still bring nothing
  // down; after 32 it is tidy, and five blasts give two boxes again.
  World::RunFor(29);
  // Counted afresh, as the first two boxes need not have lasted until now.
  const auto left = boxes();
  blast(5);
  EXPECT_EQ(boxes(), left);
  World::RunFor(3);
  EXPECT_FALSE(Prop("LeftRow1/Spilled")->IsActive());
  blast(5);
  EXPECT_EQ(boxes(), left + 2);
}

TEST_F(MallTest, TheNerdIsBehindTheDoorThatStandsAjar) {
  stages->currentStage->ShowFeature(0, true, true);
  World::RunFrame();
  EXPECT_TRUE(Prop("BackDoor/Ajar")->IsActive());
  Tap("BackDoor");
  EXPECT_TRUE(Prop("BackDoor/Nerd")->IsActive());
  World::RunFor(3);
  EXPECT_TRUE(Prop("BackDoor/Closed")->IsActive());
  Tap("BackDoor");
  EXPECT_FALSE(Prop("BackDoor/Nerd")->IsActive());
  // A tap on the closed door shows nobody; he can be found again once it stands ajar, which must
  // happen within this wait.
  World::RunFor(61);
  EXPECT_TRUE(Prop("BackDoor/Ajar")->IsActive());
}

TEST_F(MallTest, TheGuardDealsWithABossInTheGate) {
  stages->currentStage->ShowFeature(1, true, false);
  const Ref<BossScript> boss = Boss();
  World::RunFor(1);
  EXPECT_FALSE(Prop("Gate/Guard")->IsActive());
  const float health = boss->CurrentHP();
  boss->Pin(Vec2(-7.3f, -2), false);
  // Ends at his first loss of health, or after 20 * 60 = 1200 frames.
  for (int frame = 0; frame < 20 * 60 && boss->CurrentHP() >= health; ++frame) World::RunFrame();
  EXPECT_LT(boss->CurrentHP(), health);
  EXPECT_TRUE(Prop("Gate/Guard")->IsActive());
  boss->Unpin(false);
  World::RunFor(4);
  EXPECT_FALSE(Prop("Gate/Guard")->IsActive());
}

TEST_F(MallTest, TheWireShocksWhoTouchesIt) {
  const Ref<BossScript> boss = Boss();
  World::RunFor(1);
  const float health = boss->CurrentHP();
  boss->Pin(Vec2(Prop("Wire")->Position()) - Vec2(0, 2), false);
  World::RunFor(2);
  EXPECT_LT(boss->CurrentHP(), health);
}

TEST_F(MallTest, TheTelevisionCracksAtTheFifthBlowOfTheRightRemote) {
  // One blow: a copy of the weapon appears at the television for 0.1 seconds and is removed, and a
  // second's pause sets it apart from the next.
  const auto strike = [this](const char* weapon) {
    const Vec3 place(Vec2(Prop("Television")->Position()), 0);
    const auto remote =
        World::Copy(Templates::Load(std::string("Prefabs/Weapons/") + weapon + "WeaponPrefab"), place);
    World::RunFor(0.1f);
    World::Destroy(remote);
    World::RunFor(1);
  };
  // If the pencils counted, these six would have cracked the screen before the remote's fifth
  // blow.
  for (int i = 0; i < 6; ++i) strike("Pencil");
  for (int i = 0; i < 4; ++i) strike("Wiimote");
  EXPECT_FALSE(Prop("Television/Crack")->IsActive());
  strike("Wiimote");
  EXPECT_TRUE(Prop("Television/Crack")->IsActive());
  World::RunFor(20);
  EXPECT_FALSE(Prop("Television/Crack")->IsActive());
}

}  // namespace
