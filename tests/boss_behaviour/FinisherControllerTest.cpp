/*
 * Runs finishers, the films after a knock-out in which the player has to answer cues, and checks
 * progress, pay and the boss's return. Begin writes cues of its own into the design table, loads
 * the first stage, kills the boss and starts the sequence; after that groups of cues alternate
 * with scenes as time runs, and a test touches the screen or waits. Two events report back: told
 * collects pairs of group and actions left, and done counts the ends. Films that are not playing
 * are parked beyond x 800, which several tests use to tell cues from scenes.
 */
#include <gmock/gmock.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossLWFSprite.h"
#include "boss/BossModel.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/BubbleScript.h"
#include "boss_behaviour/FinisherActionInput.h"
#include "boss_behaviour/FinisherController.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/StoreTable.h"
#include "platform/input/Fingertip.h"
#include "platform/network/LocalServer.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponManager.h"

namespace {

class FinisherTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    StartGame();
    finisher = FinisherController::instance();
    const auto game = GameController::instance();
    game->BossFinisherActionCompleted.Subscribe(
        finisher, [this](int group, int left) { told.emplace_back(group, left); });
    game->BossFinisherEnded.Subscribe(finisher, [this] { ++done; });
  }

  // A finisher of the first stage with cues of its own.
  void Begin(const std::vector<std::vector<const char*>>& groups, bool isFailable) {
    // Makes a row for each group, with lists that run parallel to its actions: two seconds, 100
    // gold and one parameter apiece. The first action decides the parameter for the whole group, a
    // direction for swipes and a place for anything else, so swipes cannot share a group with
    // other actions. No group may be empty, as its first entry is read.
    Json rows = Json::array();
    for (size_t i = 0; i < groups.size(); ++i) {
      const size_t count = groups[i].size();
      rows.push_back({{"StageID", "Stage1"},
                      {"ActionGroupNumber", i},
                      {"SoundEnum", "None"},
                      {"SoundDelay", 0},
                      {"ActionsInGroup", groups[i]},
                      {"TimeForAction", std::vector<float>(count, 2)},
                      {"RewardForAction", std::vector<int>(count, 100)},
                      {"Parameters", std::vector<const char*>(
                                         count, groups[i][0] == std::string("Swipe") ? "UpRight" : "1,-1")}});
    }
    StoreTable("FinisherQTEDesign", rows);
    StageController::instance()->LoadStage(StageID::Stage1, nullptr);
    BossController::instance()->SpawnLastBoss();
    World::RunFor(0.5f);
    Boss()->KillBossNoReward(true);
    finisher->PerformFinisherSequence(Boss(), isFailable);
    World::RunFor(0.1f);
    finisher->SetFinisherFailable(isFailable);  // whatever the first lesson says
  }

  // Fetched on each call instead of being kept, because Begin can run twice in a test and spawns a
  // boss each time.
  static Ref<BossScript> Boss() { return BossController::instance()->GetLocalBoss(); }
  static Vec2 Pixel(const Vec2& place) { return Vec2(Camera::Main()->WorldToScreen(Vec3(place, 0))); }
  // Goes down at one place and comes up a frame later at the other, with nothing between. The same
  // place twice makes a tap.
  static void Touch(const Vec2& from, const Vec2& to) {
    Input::PressFinger(1, Pixel(from));
    World::RunFrame();
    Input::LiftFinger(1, Pixel(to));
    World::RunFor(0.05f);
  }
  static void ClosePanels() {
    // Repeats until none is left, since closing one panel may let a waiting one open.
    while (PanelModel::instance()->IsAnyPanelOpen()) {
      for (const auto& open : World::FindAll<PanelScript>()) World::Destroy(open->object);
      World::RunFor(0.1f);
    }
  }
  static int Gold() { return PlayerModel::instance()->gold; }

  LocalServer server;
  Ref<FinisherController> finisher;
  std::vector<std::pair<int, int>> told;
  int done = 0;
};

TEST_F(FinisherTest, CuesAndScenesTakeTurnsUntilTheBossGetsUpAgain) {
  Begin({{"Void", "Void"}, {"Void"}}, true);
  World::RunFor(8);
  using Told = std::pair<int, int>;
  // The table counts groups from 0, the event from 1. A group is first reported with all its
  // actions still to do, then once for each that is done, so two actions give 2, 1, 0. Void cues
  // need no touch.
  EXPECT_THAT(told, testing::ElementsAre(Told(1, 2), Told(1, 1), Told(1, 0), Told(2, 1), Told(2, 0)));
  EXPECT_EQ(done, 1);
  EXPECT_FALSE(finisher->isDoingFinisherSequence());
  EXPECT_FALSE(Boss()->IsDead());
  EXPECT_GT(World::FindAll<DroppedCoin>().size(), 0u);
  EXPECT_GT(finisher->bossLWF->object->Position().x, 800);
}

TEST_F(FinisherTest, TheFilmShowsWhatTheBossWears) {
  Begin({{"Void"}}, true);
  // Generic, so that it takes the film's movie and the boss's own sprite alike; that is also why
  // GetBelow needs the word template.
  const auto sheet = [](const auto& movie) {
    return movie->object->template GetBelow<MeshRenderer>(true)->OwnMaterial()->MainTexture();
  };
  EXPECT_EQ(sheet(finisher->bossLWF), sheet(Boss()->bossLWFSprite));
}

TEST_F(FinisherTest, ThePlayerPutsHisWeaponAwayMeanwhile) {
  const auto weapons = WeaponController::instance();
  // Chosen before the film begins, since the point is that the same weapon comes back by itself.
  weapons->SelectWeapon(WeaponID::JavelinLauncher);
  Begin({{"Void"}, {"Void"}}, true);
  EXPECT_FALSE(weapons->currentWeaponManager);
  while (!done) World::RunFrame();
  ASSERT_TRUE(weapons->currentWeaponManager);
  EXPECT_EQ(weapons->currentWeaponManager->weaponID, WeaponID::JavelinLauncher);
}

// Not with whatever its figures did before.
TEST_F(FinisherTest, BeginsWithItsFirstPicture) {
  Begin({{"Tap"}, {"Void"}}, false);
  World::RunFor(1);
  Touch({1, -1}, {1, -1});
  while (finisher->bossLWF->object->Position().x > 800) World::RunFrame();
  // Checked on the very frame on which the film comes into view, as a later one would have moved
  // on from the start.
  for (const auto& movie : {finisher->bossLWF, finisher->finisherLWF})
    EXPECT_EQ(movie->CurrentFrame(), movie->GetLWFAnimationInfo("Scene01")->startFrame);
}

TEST_F(FinisherTest, ATapPaysForSpeed) {
  Begin({{"Tap"}, {"Void"}}, true);
  const int gold = Gold();
  World::RunFor(0.4f);
  // Three units left of the cue at (1, -1). A miss neither counts as done nor ends the sequence,
  // though this one can fail.
  Touch({-2, -1}, {-2, -1});
  EXPECT_TRUE(told.back().second == 1);  // beside it
  World::RunFor(0.45f);
  // Only about 0.36 from the cue's centre, which is near enough. The waits so far, 0.1 in Begin,
  // 0.4, 0.05 and 0.45, add up to one of the two seconds, so half of the 100 gold is due.
  Touch({1.3f, -1.2f}, {1.3f, -1.2f});
  World::RunFor(0.5f);
  EXPECT_NEAR(Gold() - gold, 50, 3);  // half of the time was left
  EXPECT_EQ(told.back().second, 0);
}

// It takes the same stroke on every screen, whatever else lies on the glass.
TEST_F(FinisherTest, ASwipeMustBeLongEnoughAndGoTheRightWay) {
  for (const Vec2& screen : {Vec2(1280, 720), Vec2(1024, 768)}) {
    Window::SetSize(static_cast<int>(screen.x), static_cast<int>(screen.y));
    // Not failable, because four tries may well outlast the cue's two seconds.
    Begin({{"Swipe"}, {"Void"}}, false);
    Fingertip palm(7), finger;
    // Rests near the corner under another finger number during all four swipes and must not be
    // mistaken for the one that moves.
    palm.Press(screen * Vec2(0.03f, 0.1f));
    const auto swipe = [&](const Vec2& way) {
      // The way is given in millimetres and turned into pixels here. A stroke of (1, 1) is too
      // short, the two of 15 by 15 are long enough but go up left and down right, and (12, 12) is
      // both long and right.
      finger.Swipe(screen / 2.0f, screen / 2.0f + way * Window::Millimetre(), 0.2f);
      World::RunFor(0.5f);
      return told.back().second == 0;
    };
    EXPECT_FALSE(swipe({1, 1})) << screen.x;
    EXPECT_FALSE(swipe({-15, 15})) << screen.x;
    EXPECT_FALSE(swipe({15, -15})) << screen.x;
    EXPECT_TRUE(swipe({12, 12})) << screen.x;
    palm.Lift();
  }
}

TEST_F(FinisherTest, ALateTouchEndsItUnlessItCannotFail) {
  Begin({{"Tap"}, {"Void"}}, true);
  PanelModel::instance()->CreateAlertPanel("News!", AlertPanelSize::Normal);
  // With the 0.1 seconds in Begin this is 2.3, past the two seconds that the cue allows.
  World::RunFor(2.2f);
  EXPECT_EQ(done, 1);
  EXPECT_TRUE(Boss()->IsDead());
  EXPECT_FALSE(finisher->isDoingFinisherSequence());
  EXPECT_FALSE(PanelModel::IsAnyPanelShowing());  // it would hide what went wrong
  World::RunFor(1);
  EXPECT_TRUE(PanelModel::IsAnyPanelShowing());
  // An open panel would hold up the next finisher.
  ClosePanels();

  Begin({{"Tap"}, {"Void"}}, false);
  const int gold = Gold();
  World::RunFor(3);
  EXPECT_TRUE(finisher->isDoingFinisherSequence());
  // Comes after the time is up: it still completes the cue, but no time is left to be paid for, so
  // the gold stays as it was.
  Touch({1, -1}, {1, -1});
  World::RunFor(0.5f);
  EXPECT_EQ(told.back().second, 0);
  EXPECT_EQ(Gold(), gold);
}

TEST_F(FinisherTest, NothingOnTheStageMeetsTheBossInHisFilm) {
  Begin({{"Void"}, {"Void"}}, true);
  // Puts a mine right on his body and reports whether it is gone after a moment, that is, whether
  // it has met him.
  const auto meetsAMine = [] {
    const auto mine =
        World::Copy(Templates::Load("Prefabs/Stages/Stage13/Mine"), Boss()->body->object->Position());
    World::RunFor(0.1f);
    return !mine;
  };
  EXPECT_FALSE(meetsAMine());
  while (finisher->bossLWF->object->Position().x > 800) World::RunFrame();
  EXPECT_FALSE(meetsAMine());
  World::RunFor(10);
  // Also proves that the helper notices a meeting at all, without which the two checks above would
  // mean little.
  EXPECT_TRUE(meetsAMine());
}

// A battle's last blow may meet the boss wherever he is and whatever he does.
TEST_F(FinisherTest, TheBossDropsWhatHeDoes) {
  Begin({{"Void"}, {"Void"}}, true);
  // Lets the first finisher run out, so that he is up again and can be caught in the middle of
  // something.
  World::RunFor(10);
  const auto machine = Boss()->bossActionMachine;
  machine->SwitchToState(BossActionStateID::RunAroundScreen);
  Boss()->ShowText("You'll never get me!", 3);
  World::RunFor(1);
  Boss()->SetNextKillIsFinisher(true);
  Boss()->SetHP(0);
  finisher->PerformFinisherSequence(Boss(), false);
  World::RunFor(0.5f);
  machine->PlayState(BossActionStateID::RunAroundScreen);  // an alarm
  EXPECT_EQ(machine->CurrentStateID(), BossActionStateID::Idle);
  EXPECT_FALSE(Boss()->Bubble()->isShowing);
}

TEST_F(FinisherTest, NobodyGetsUpInTheMiddleOfALongOne) {
  Begin({{"Tap"}, {"Void"}}, false);
  int fallen = 0;
  // Subscribed after Begin has killed him, so that this death is not counted. Neither the long
  // wait nor the end of the film may report another.
  BossController::instance()->bossDeathDelegate.Subscribe(finisher, [&](auto&&...) { ++fallen; });
  World::RunFor(Boss()->GetCurrentWakeUpTime() + 1);  // the player takes his time
  EXPECT_TRUE(Boss()->IsDead());
  Touch({1, -1}, {1, -1});
  World::RunFor(10);
  EXPECT_EQ(done, 1);
  EXPECT_FALSE(Boss()->IsDead());
  EXPECT_EQ(fallen, 0);
}

TEST_F(FinisherTest, HeGetsUpByHimselfWhenHisTimeIsUpRightAfterIt) {
  Begin({{"Tap"}, {"Void"}}, false);
  const auto timeLeft = [] {
    return Boss()->LastKillTime() + Boss()->GetCurrentWakeUpTime() - Clock::Time();
  };
  // Empty until he wakes. An empty optional does not equal false, so the check below also fails if
  // he never gets up.
  std::optional<bool> wasRevived;
  BossController::instance()->bossWokeUpDelegate.Subscribe(
      finisher, [&](const std::string&, bool isRevived) { wasRevived = isRevived; });
  while (timeLeft() > 5) World::RunFrame();  // the film takes less
  Touch({1, -1}, {1, -1});
  while (!done) World::RunFrame();
  // These two make sure that the situation is the intended one: the film has ended with a little
  // of his time left, but less than 2.9 seconds, so his own waking is close behind it.
  ASSERT_GT(timeLeft(), 0);
  ASSERT_LT(timeLeft(), 2.9f);
  World::RunFor(timeLeft() + 0.1f);
  EXPECT_EQ(wasRevived, false);
  EXPECT_GT(finisher->bossLWF->object->Position().x, 800);
}

// A snowman makes way for the boss first, which takes a second.
TEST_F(FinisherTest, PanelsThatComeByThemselvesWaitForItsEnd) {
  for (const bool isSnowman : {false, true}) {
    Begin({{"Void", "Void"}, {"Void"}}, true);
    // Long enough for the first finisher to pass. Panels that have come up since are closed,
    // because the next one would wait for them.
    World::RunFor(20);
    ClosePanels();
    if (isSnowman) {
      BossController::instance()->SpawnSpecialBoss(BossSpecialType::SNOWMAN, Boss()->CurrentBossInfo(),
                                                   Boss()->OwnerPlayerID(), Vec3(0), 20, 0);
    }
    World::RunFor(0.5f);
    finisher->PerformFinisherSequence(Boss(), true);
    // Enough experience for a new level, so one reason for a panel exists from the start, and the
    // alert half a second later adds another. With the snowman that falls into the second in which
    // he makes way.
    PlayerModel::instance()->AddXP(PlayerModel::instance()->LevelUpXP());
    const auto panel = [] { return World::FindFirst<PanelScript>(); };
    for (int i = 0; finisher->isDoingFinisherSequence() && i < 100; ++i) {
      if (i == 5) PanelModel::instance()->CreateAlertPanel("News!", AlertPanelSize::Normal);
      EXPECT_FALSE(panel()) << isSnowman << i;
      World::RunFor(0.1f);
    }
    World::RunFor(0.5f);
    EXPECT_TRUE(panel()) << isSnowman;
  }
}

TEST_F(FinisherTest, WaitsUntilThePlayerHasClosedHisPanel) {
  Begin({{"Void"}, {"Void"}}, true);
  World::RunFor(10);
  const auto panel = PanelModel::instance()->CreateAlertPanel("News!", AlertPanelSize::Normal);
  World::RunFor(0.5f);
  Boss()->KillBossNoReward(true);
  // Begin's own finisher has filled the list, and it must be empty to show that the new one has
  // not begun.
  told.clear();
  finisher->PerformFinisherSequence(Boss(), true);
  // Longer than he would normally lie there. He must not get up while his finisher is still
  // waiting for the panel.
  World::RunFor(Boss()->GetCurrentWakeUpTime() + 1);
  EXPECT_TRUE(told.empty());
  EXPECT_TRUE(Boss()->IsDead());
  World::Destroy(panel->object);
  World::RunFor(0.1f);
  EXPECT_FALSE(told.empty());
}

TEST_F(FinisherTest, EverySeventhKnockOutOfAWonStageHasOne) {
  for (const auto& [wins, expected] : {std::pair{2, false}, {3, true}}) {
    StageModel::instance()->GetStageInfo(StageID::Stage1)->SetUnlockedFeatures(wins);
    StageController::instance()->LoadStage(StageID::Stage1, nullptr);
    for (int i = 0; i < 7; ++i) {
      // Asked before each knock-out, so none of the first six may have started one.
      EXPECT_FALSE(finisher->isDoingFinisherSequence());
      // Calls the delegate directly, which counts as a knock-out without a boss having to fall.
      GameController::instance()->BossKilledDelegate(BossID::DozOffice);
      World::RunFor(0.1f);
    }
    EXPECT_EQ(finisher->isDoingFinisherSequence(), expected);
  }
}

// The third battle of each stage, won in play, and its film with its own cues, done by a machine that is
// never late.
TEST_F(FinisherTest, EveryStageHasOneAfterWhichTheBossGetsUp) {
  // Drops what was logged before, as the last line judges every entry that is left.
  Log::ClearEntries();
  for (int number = 1; number <= 30; ++number) {
    done = 0;
    const auto stage = static_cast<StageID>(number);
    StageInfo* info = StageModel::instance()->GetStageInfo(stage);
    info->SetUnlockedFeatures(2);
    // The stage's boss may still be locked, and he is to be spawned here.
    BossModel::instance()->GetBossInfo(info->bosses[0])->bossState = BossState::Unlocked;
    StageController::instance()->LoadStage(stage, nullptr);
    BossController::instance()->SpawnBoss(info->bosses[0], "", Vec3(0), BossScript::DEFAULT_MAX_HP, 0);
    ClosePanels();
    World::RunFor(0.2f);
    const auto boss = Boss();
    boss->SetHP(0);
    // Gives up after 600 rounds of 0.05 seconds, about half a minute, so that a stage whose film
    // hangs fails under its number.
    for (int i = 0; i < 600 && !done; ++i) {
      for (const auto& input : World::FindAll<FinisherActionInput>()) {
        if (!input->isActive) continue;
        const auto& cue = input->info;
        // Directions count in steps of 45 degrees clockwise from straight up: 0 gives a stroke of
        // (0, 4), 1 gives about (2.8, 2.8) and 2 gives (4, 0).
        const float way = 45.0f * static_cast<float>(ToInt(cue.dir));
        const Vec2 stroke = Vec2(std::sin(glm::radians(way)), std::cos(glm::radians(way))) * 4.0f;
        const Vec2 from = Vec2(cue.pos);
        Touch(from, cue.finisherActionType == FinisherActionType::Swipe ? from + stroke : from);
      }
      World::RunFor(0.05f);
    }
    EXPECT_EQ(done, 1) << "Stage" << number;
    World::RunFor(3.5f);
    // Must stop the test, as the lines after it use him.
    ASSERT_TRUE(boss) << "he has left stage " << number;
    EXPECT_FALSE(boss->IsDead()) << "Stage" << number;
    EXPECT_GT(boss->body->object->Position().y, -5) << "Stage" << number;
    // Waits up to five seconds for the sequence after the battle, closing its panels, so that it
    // does not run on into the next stage.
    for (int i = 0; BossBattleController::IsDoingBattleSequence() && i < 10; ++i) {
      ClosePanels();
      World::RunFor(0.5f);
    }
  }
  for (const LogEntry& entry : Log::Entries()) EXPECT_LT(entry.kind, LogKind::Error) << entry.text;
}

}  // namespace
