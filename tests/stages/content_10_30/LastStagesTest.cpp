/*
 * Plays through the features of Stage26 to Stage30 by touching props, moving the boss and letting
 * game time run, then compares positions, health, coins and active props. Most effects are timed,
 * so the waits between the steps belong to what is tested. Furnace and Giant are fixtures of their
 * own, because their tests share a longer preparation.
 */
#include "boss/BossEnums.h"
#include "core/GameController.h"
#include "stages/OnStage.h"
#include "stages/content_10_30/BigDozController.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// The sky, the underworld, the toy factory, the programmer's desk and the giant's fortress, with all that can
// be won.
class LastStages : public OnStage {
 protected:
  // Hides the Enter of OnStage and shows both features at once. A test that wants to win one of
  // them later has to call OnStage::Enter itself.
  void Enter(StageID stage) { OnStage::Enter(stage, {0, 1}); }
  // What begins after a random time can only be touched from then on.
  Ref<SceneObject> WaitForOneToTouch(const std::vector<std::string>& props) const {
    // Gives up after 1800 frames, which are 30 seconds at 60 frames a second. Looking at every
    // frame returns the prop as soon as its collider is on.
    for (int frame = 0; frame < 60 * 30; ++frame) {
      for (const auto& prop : props) {
        if (Prop(prop)->Get<Collider>()->IsEnabled()) return Prop(prop);
      }
      World::RunFrame();
    }
    ADD_FAILURE() << "nothing happened";
    return nullptr;
  }
};

// The touched island is up at height 8 after 1.2 seconds, and by 2.4 seconds the boss has lost
// about 20 health. Six seconds later the touched island is back near its old height and the big
// one is above 10 again.
TEST_F(LastStages, AnIslandFlungUpBringsTheBigOneDownOnTheBoss) {
  Enter(StageID::Stage26);
  const auto island = WaitForOneToTouch({"Islands/House", "Islands/Temple", "Islands/Hut"});
  const float rest = island->Position().y, health = Boss()->CurrentHP();
  Touch(island);
  World::RunFor(1.2f);
  EXPECT_NEAR(island->Position().y, 8, 0.01);
  World::RunFor(1.2f);
  EXPECT_NEAR(Boss()->CurrentHP(), health - 20, 3);
  World::RunFor(6);
  EXPECT_NEAR(island->Position().y, rest, 0.7);
  EXPECT_GT(Prop("SmashIsland")->Position().y, 10);
  EXPECT_LT(std::abs(Boss()->body->object->Position().x), 9) << "he is still on the stage";
}

TEST_F(LastStages, AHarpHurtsOnlyEveryThreeSecondsAndGoesAgain) {
  Enter(StageID::Stage26);
  Touch(WaitForOneToTouch({"Harps/Smoke1", "Harps/Smoke2", "Harps/Smoke3"}));
  const auto harp = Prop("Harp");
  ASSERT_TRUE(harp->IsActive());
  const float health = Boss()->CurrentHP();
  // Five visits of 0.4 seconds take 2 seconds, less than the pause between two injuries. So one
  // loss of about 6 is expected, where a loss at each visit would make 30.
  for (int pluck = 0; pluck < 5; ++pluck) {
    Boss()->MoveBossTo({Vec2(harp->Position()), 0});
    World::RunFor(0.2f);
    // Sends him to the other half of the stage, so that each round is a new contact with the harp.
    Boss()->MoveBossTo({harp->Position().x > 0 ? -6 : 6, -2, 0});
    World::RunFor(0.2f);
  }
  EXPECT_NEAR(Boss()->CurrentHP(), health - 6, 2);
  World::RunFor(30);
  EXPECT_FALSE(harp->IsActive());
}

class Furnace : public LastStages {
 protected:
  // Opens the furnace for each test. The press alone must leave it shut, as it is the lifted
  // finger that opens it.
  void SetUp() override {
    Enter(StageID::Stage27);
    Touch(Prop("Furnace/Button"));
    EXPECT_FALSE(Prop("Furnace/Open")->IsActive());
    Touch(Prop("Furnace/Button"), TouchType::Ended);
    EXPECT_TRUE(Prop("Furnace/Open")->IsActive());
  }
  void PutBossInside(bool dragged) const {
    Boss()->SetBeingDragged(dragged);
    // The target is set anew in each frame, for up to 240 frames or 4 seconds. A depth of 50 or
    // more is the sign that the furnace has taken him, and a boss who is not taken uses up all the
    // frames.
    for (int frame = 0; frame < 240 && Boss()->object->Position().z < 50; ++frame) {
      Boss()->MoveBossTo({Prop("Furnace")->Position().x, -1.8f, 0});
      World::RunFrame();
    }
    Boss()->SetBeingDragged(false);
  }
};

// The same path is taken twice, first walking and then dragged, so the drag alone makes the
// difference. The button stays away while he roasts and has to be back about 49 seconds after he
// went in.
TEST_F(Furnace, RoastsWhoIsDraggedIn) {
  const float health = Boss()->CurrentHP();
  PutBossInside(false);
  EXPECT_LT(Boss()->object->Position().z, 50) << "he only walked by";
  Boss()->MoveBossTo({3, -2, 0});
  World::RunFor(0.5f);
  PutBossInside(true);
  EXPECT_GT(Boss()->object->Position().z, 50);
  EXPECT_FALSE(Prop("Furnace/Button")->IsActive());
  World::RunFor(3.2f);
  EXPECT_NEAR(Boss()->object->Position().z, 0, 0.01);
  EXPECT_NEAR(Boss()->CurrentHP(), health - 10, 2);
  EXPECT_TRUE(Boss()->body->currentWounds[ToInt(WoundID::Burn)]);
  World::RunFor(46);
  EXPECT_TRUE(Prop("Furnace/Button")->IsActive());
}

// A tenth of a second in the furnace while dragged must leave nothing behind. Otherwise his later
// walk past it, without a drag, would still get him caught.
TEST_F(Furnace, ForgetsWhoGotAway) {
  Boss()->SetBeingDragged(true);
  Boss()->MoveBossTo({Prop("Furnace")->Position().x, -1.8f, 0});
  World::RunFor(0.1f);
  Boss()->MoveBossTo({3, -2, 0});
  World::RunFor(0.5f);
  PutBossInside(false);
  EXPECT_LT(Boss()->object->Position().z, 50);
}

// The stage is left while he is inside. He has to return to depth 0 with a head that physics moves
// again, or he would be lost to the next stage.
TEST_F(Furnace, LetsHimOutWhenTheStageGoes) {
  PutBossInside(true);
  ASSERT_GT(Boss()->object->Position().z, 50);
  stages->LoadStage(StageID::Stage1, nullptr);
  World::RunFor(0.5f);
  EXPECT_NEAR(Boss()->object->Position().z, 0, 0.01);
  EXPECT_FALSE(Boss()->head->myRigidBody->isKinematic);
}

TEST_F(LastStages, AToyHasAtMostOneCoin) {
  Enter(StageID::Stage28);
  World::RunFor(4);
  const auto doll = Prop("RightBelt/Doll1");
  Touch(doll);
  World::RunFor(0.5f);
  EXPECT_NEAR(doll->LocalAngles().z, 0, 0.01);
  const auto coins = Coins();
  for (int tap = 0; tap < 12; ++tap) {  // it shakes for longer than that
    Touch(doll, TouchType::Ended);
    World::RunFor(0.1f);
  }
  // The coin may have dropped during these quick taps or not yet, so both counts are accepted
  // here.
  EXPECT_LE(Coins(), coins + 1);
  // Slower taps, 1.4 seconds apart, go on until the coin drops and are skipped if it already has.
  // After 60 of them without a coin the last check fails.
  for (int tap = 0; tap < 60 && Coins() == coins; ++tap) {
    Touch(doll, TouchType::Ended);
    World::RunFor(1.4f);
  }
  EXPECT_EQ(Coins(), coins + 1);
}

TEST_F(LastStages, TheTerminalTypesWhatTheFinisherDoes) {
  Enter(StageID::Stage29);
  const auto game = GameController::instance();
  const auto terminal = Prop("Terminal");
  EXPECT_FALSE(terminal->IsActive());
  game->BossFinisherStarted();
  EXPECT_TRUE(terminal->IsActive());
  // Ten groups with 2 seconds each give the terminal 20 seconds to type. The text is compared as a
  // whole, so a missing, repeated or half typed line fails.
  for (int group = 1; group <= 10; ++group) {
    game->BossFinisherActionCompleted(group, 1);
    game->BossFinisherActionCompleted(group, 0);
    World::RunFor(2);
  }
  EXPECT_EQ(terminal->Get<TextMesh>()->text,
            "> mv -f /boss/leftArm /boss/head\n> loop -slam /boss\n> rm -all /boss/limbs\n> kill -obj /boss\n"
            "Permission denied\n> sudo kill -obj /boss\n>");
  game->BossFinisherEnded();
  EXPECT_FALSE(terminal->IsActive());
}

TEST_F(LastStages, HiddenCoinsShowThemselvesWhenTheyAreWon) {
  // Starts with the first feature alone, so that the coins of the second one can be counted as
  // they appear.
  OnStage::Enter(StageID::Stage30, {0});
  const size_t before = Coins();
  stages->currentStage->ShowFeature(1, false, true);
  World::RunFor(0.2f);
  EXPECT_GE(Coins(), before + 3);
}

class Giant : public LastStages {
 protected:
  void SetUp() override {
    Enter(StageID::Stage30);
    giant = Prop("Giant")->Get<BigDozController>();
  }
  static int Bullets() { return static_cast<int>(World::FindAll<WeaponScript>().size()); }
  // How many frames he spends on something else than waiting, the most bullets in the air, and the least
  // health of the boss, who soon recovers.
  void Watch(float seconds) {
    // Each call starts afresh, so its results cover its own time span and nothing before it.
    busyFrames = mostBullets = 0;
    leastHealth = Boss()->CurrentHP();
    for (int frame = 0; frame < static_cast<int>(seconds * 60); ++frame) {
      World::RunFrame();
      busyFrames += giant->bossFrontLWF->currentAnimation() != "Idle";
      mostBullets = std::max(mostBullets, Bullets());
      leastHealth = std::min(leastHealth, Boss()->CurrentHP());
    }
  }
  Ref<BigDozController> giant;
  int busyFrames = 0, mostBullets = 0;
  float leastHealth = 0;
};

TEST_F(Giant, TearsOffTheRoofAndThenAttacks) {
  EXPECT_TRUE(Prop("Ceiling")->IsActive());
  World::RunFor(6.5f);
  EXPECT_FALSE(Prop("Ceiling")->IsActive());
  // These 14 quiet seconds come right after the roof has gone. The attacks are looked for in the
  // minute that follows, where more than 30 busy frames mean over half a second of action.
  Watch(14);
  EXPECT_EQ(busyFrames, 0);
  const float health = Boss()->CurrentHP();
  Watch(60);
  EXPECT_GT(busyFrames, 30);
  EXPECT_GT(mostBullets, 0);
  EXPECT_LT(leastHealth, health);
}

TEST_F(Giant, LeavesTheBossAloneDuringAFinisher) {
  // There must be a visible cloud first, or finding no particles after the start of the finisher
  // would prove nothing.
  const auto cloud = Prop("Giant/Cloud")->Get<ParticleSystem>();
  while (cloud->Count() < 20) World::RunFrame();
  GameController::instance()->BossFinisherStarted();
  World::RunFor(0.1f);
  EXPECT_EQ(cloud->Count(), 0) << "it would hide the film";
  Watch(40);
  EXPECT_EQ(busyFrames, 0);
  EXPECT_EQ(mostBullets, 0);
  Boss()->KillBossNoReward(true);
  GameController::instance()->BossFinisherEnded();
  // The finisher is over but the boss is dead, so the giant still has to wait. He may attack again
  // once a new boss has been spawned.
  Watch(3);
  EXPECT_EQ(busyFrames, 0);
  BossController::instance()->SpawnLastBoss()->actionTimer = 1000;  // in the place of the one who lies there
  Watch(40);
  EXPECT_GT(busyFrames, 30);
  EXPECT_GT(mostBullets, 0);
}

}  // namespace
