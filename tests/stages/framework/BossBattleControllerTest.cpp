/*
 * Tests boss battles from the first blow to the reward: health, time limit, win, defeat, giving
 * up, the finisher, and leaving the game or the stage at awkward moments. The fixture starts the
 * game with a local server and listens to the battle's delegates, which fill the fields that the
 * tests read. A test begins a battle, sets the boss's health to 0 or lets the time run out,
 * collects the reward and then looks at trophies, features and panels.
 */
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/FinisherController.h"
#include "boss_behaviour/FinisherLWFSprite.h"
#include "boss_behaviour/narrator/Narrator.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "platform/network/LocalServer.h"
#include "platform/sound/SoundSource.h"
#include "progression/panels/KORewardsPanel.h"
#include "stages/framework/BossBattleBannerScript.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/MapModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageScript.h"
#include "stages/map/MapController.h"
#include "stages/map/MapScript.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"

namespace {

class BossBattleTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    StartGame();
    PlayerModel::instance()->level = 20;  // one knock-out brings no new one
    battles = BossBattleController::instance();
    // These listeners keep the last value they were given, and the count of endings runs on
    // through a test, so battles begun in a loop add up.
    battles->BossBattleStartedDelegate.Subscribe(battles, [this](float health) { startHP = health; });
    battles->BossBattleUpdateDelegate.Subscribe(battles, [this](float, float left) { timeLeft = left; });
    battles->BossBattleEndedDelegate.Subscribe(battles, [this] { ++ended; });
  }

  // Meets a boss who has never been beaten.
  void Begin(BossID boss, StageID stage = StageID::Stage2) {
    StageController::instance()->LoadStage(stage, nullptr);
    // Must come before the spawn, which starts the battle. It also lets a test fight the same boss
    // twice, as a win leaves him marked as defeated.
    Info(boss)->bossState = BossState::Unlocked;
    BossController::instance()->SpawnBoss(boss, "", Vec3(0), BossScript::DEFAULT_MAX_HP, 0);
    World::RunFor(0.1f);
    ASSERT_TRUE(battles->isDoingBattleSequence);
  }
  static std::shared_ptr<BossInfo> Info(BossID boss) { return BossModel::instance()->GetBossInfo(boss); }
  static Ref<BossScript> Boss() { return BossController::instance()->GetLocalBoss(); }
  static int Trophies() { return PlayerModel::instance()->bossTrophies; }
  // Without a panel over the rest.
  static void CollectKOReward() {
    World::RunFor(1);
    // The panel may be missing, for instance after a battle that was given up, so it is clicked
    // only if it is there.
    if (const auto panel = World::FindFirst<KORewardsPanel>()) panel->noVideoCollectButton->Click();
    World::RunFor(0.5f);
  }

  LocalServer server;
  Ref<BossBattleController> battles;
  float startHP = 0, timeLeft = 0;
  int ended = 0;
};

TEST_F(BossBattleTest, HealthGrowsWithTheMap) {
  struct Case {
    MapID map;
    BossID boss;
    float hp;
  };
  // On the same map the first boss has twice the health of the second, 2 * 137.6 = 275.2; on the
  // last map he has 400.
  for (const auto& [map, boss, hp] : {Case{MapID::Map3, BossID::CarloPunk, 275.2f},
                                      {MapID::Map3, BossID::ZodozGameshop, 137.6f},
                                      {MapID::MapMirror10, BossID::CarloPunk, 400}}) {
    MapModel::instance()->lastMap = map;
    Begin(boss);
    EXPECT_NEAR(startHP, hp, 0.01f);
    EXPECT_EQ(Boss()->bossActionMachine->defaultActionStateID, BossActionStateID::BossBattle);
    // Going to the map breaks the battle off, which also counts as an end: three rounds must give
    // exactly three.
    MapController::instance()->LoadLastMap(false);
    World::RunFor(0.1f);
    EXPECT_FALSE(battles->isDoingBattleSequence || World::FindFirst<BossBattleRedBorder>());
  }
  EXPECT_EQ(ended, 3);
}

TEST_F(BossBattleTest, TheRedFrameReachesTheSidesOfAWideWindow) {
  // Set before the battle begins, so that the frame is laid out for this width.
  Window::SetSize(2400, 1080);
  Begin(BossID::CarloPunk);
  const auto border = World::FindFirst<BossBattleRedBorder>();
  ASSERT_TRUE(border);
  const Bounds frame = border->object->Child("Edge")->Get<Sprite>()->WorldBounds();
  EXPECT_NEAR(frame.max.x, Camera::Main()->Reach(), 0.1f);
}

TEST_F(BossBattleTest, AWinPaysAndBringsTheNextFeature) {
  // One feature is open, so the win must bring the second. It is set on Stage2 although the battle
  // is fought in Stage32.
  StageModel::instance()->GetStageInfo(StageID::Stage2)->SetUnlockedFeatures(1);
  Begin(BossID::CarloPunk, StageID::Stage32);  // the mirror stage counts for the one that it mirrors
  const int trophies = Trophies();
  Boss()->SetHP(0);
  CollectKOReward();
  EXPECT_EQ(Trophies(), trophies + 1);
  EXPECT_EQ(Info(BossID::CarloPunk)->bossState, BossState::Defeated);
  const auto banner = World::FindFirst<BossBattleBannerScript>();
  ASSERT_TRUE(banner);
  EXPECT_NE(banner->rewardText.find("The Security Gate"), std::string::npos) << banner->rewardText;
  const Ref<Narrator> narrator = HUD::instance()->narrator;
  narrator->PlayMessage("Hold on to it!");
  EXPECT_LT(narrator->object->Position().y, banner->object->Position().y) << "the trophy is above";
  EXPECT_EQ(StageModel::instance()->GetStageInfo(StageID::Stage2)->unlockedFeatures, 2) << "he may leave now";
  const Ref<SceneObject> gate = StageController::instance()->currentStage->object->Child("Gate");
  // The feature already counts as unlocked, but the gate itself stays hidden until the banner has
  // gone.
  EXPECT_FALSE(gate->IsActive());
  World::RunFor(6);
  EXPECT_TRUE(gate->IsActive());
  EXPECT_FALSE(banner || battles->isDoingBattleSequence || World::FindFirst<BossBattleRedBorder>());
}

TEST_F(BossBattleTest, TheTrophyThatOpensAMapSaysSoAtOnce) {
  Begin(BossID::CarloPunk);
  // One more than he owns now, so that this very win opens the map.
  MapModel::instance()->GetMapInfo(MapID::Map3)->badgesRequired = Trophies() + 1;
  Boss()->SetHP(0);
  CollectKOReward();
  const auto notice = World::FindFirst<AlertPanelScript>();
  ASSERT_TRUE(notice);
  EXPECT_EQ(notice->description->text, "You can now visit map 3!");
  EXPECT_FALSE(World::FindFirst<BossBattleBannerScript>()) << "one after the other";
  notice->YesButtonHandler();
  World::RunFor(0.5f);
  EXPECT_TRUE(World::FindFirst<BossBattleBannerScript>());
  World::RunFor(15);  // the trophy has been collected by now
  // Collecting the trophy must not bring the same notice a second time.
  EXPECT_FALSE(World::FindFirst<AlertPanelScript>());
}

TEST_F(BossBattleTest, WhoLeavesInTheFinisherHearsOfTheNewMapWhenHeIsBack) {
  // One trophy short of the new map, and with two features open the win leads into the finisher.
  PlayerModel::instance()->bossTrophies = MapModel::instance()->GetMapInfo(MapID::Map3)->badgesRequired - 1;
  StageModel::instance()->GetStageInfo(StageID::Stage2)->SetUnlockedFeatures(2);
  Begin(BossID::CarloPunk);
  Boss()->SetHP(0);
  World::RunFor(1);
  ASSERT_TRUE(FinisherController::instance()->isDoingFinisherSequence());
  // Both rounds pause the game and load the scene afresh. The first must show the notice and the
  // second must not, so the news is told once and remembered.
  for (const bool isTold : {true, false}) {
    GameController::instance()->OnAppPaused(true);
    World::LoadScene("PlayScene");
    World::RunFor(3);
    // An offer that came up with the scene is taken away, so that it cannot keep the notice back.
    if (const auto offer = World::FindFirst<VipPassPanel>()) World::Destroy(offer->object);
    World::RunFor(0.1f);
    const auto notice = World::FindFirst<AlertPanelScript>();
    ASSERT_EQ(static_cast<bool>(notice), isTold);
    if (notice) EXPECT_EQ(notice->description->text, "You can now visit map 3!");
  }
}

TEST_F(BossBattleTest, AWinIsPaidOnceThoughTheGameIsLeftWithPanelsOpen) {
  Begin(BossID::CarloPunk);
  const int trophies = Trophies(), diamonds = PlayerModel::instance()->diamonds;
  Boss()->SetHP(0);
  World::RunFor(1);
  ASSERT_TRUE(PanelModel::instance()->IsAnyPanelOpen());
  // With the panel open the trophy is still owed. Pausing the game pays it at once, together with
  // the diamonds, in case he does not come back.
  EXPECT_EQ(Trophies(), trophies);
  GameController::instance()->OnAppPaused(true);
  EXPECT_EQ(Trophies(), trophies + 1);
  EXPECT_GT(PlayerModel::instance()->diamonds, diamonds);
  GameController::instance()->OnAppPaused(false);
  CollectKOReward();
  EXPECT_TRUE(World::FindFirst<DroppedTrophy>()) << "he sees what he has won";
  World::RunFor(6);
  // The trophy that dropped after his return is for show: the count stays at one more than before.
  EXPECT_EQ(Trophies(), trophies + 1);
  EXPECT_FALSE(battles->isDoingBattleSequence);
}

TEST_F(BossBattleTest, TheThirdWinOfAStageEndsInItsFinisher) {
  // Two features are open already, so the next win is the third.
  StageModel::instance()->GetStageInfo(StageID::Stage2)->SetUnlockedFeatures(2);
  Begin(BossID::CarloPunk);
  Boss()->SetHP(0);
  World::RunFor(0.5f);
  EXPECT_TRUE(FinisherController::instance()->isDoingFinisherSequence());
  EXPECT_FALSE(Boss()->IsDead());  // the finisher does it
  EXPECT_EQ(ended, 0);

  const int trophies = Trophies();
  // Leaves the game and comes back during the finisher. The trophy must be paid although the boss
  // had not been knocked out yet.
  for (const bool leaves : {true, false}) GameController::instance()->OnAppPaused(leaves);
  World::RunFor(0.5f);
  EXPECT_EQ(Trophies(), trophies + 1);
  EXPECT_FALSE(World::FindFirst<BossBattleBannerScript>()) << "it would cover what he has to do";
}

TEST_F(BossBattleTest, TooLateOffersAnotherTryOrTheMap) {
  Begin(BossID::CarloPunk);
  // The 0.2 seconds go beyond the limit, so that the end has been handled before the checks.
  World::RunFor(ServerVarsModel::battleTime + 0.2f);
  EXPECT_EQ(timeLeft, 0);
  EXPECT_EQ(ended, 1);
  const auto laughs = [](const Ref<SoundSource>& source) {
    return source->IsPlaying() && source->clip->Name() == "soundLongLaugh";
  };
  EXPECT_TRUE(std::ranges::any_of(World::FindAll<SoundSource>(), laughs));
  World::RunFor(1);
  EXPECT_TRUE(World::FindFirst<KORewardsPanel>());
  EXPECT_FALSE(World::FindFirst<BossBattleFailedPanelScript>()) << "the gift for his trouble comes first";
  CollectKOReward();
  const auto panel = World::FindFirst<BossBattleFailedPanelScript>();
  ASSERT_TRUE(panel && battles->isDoingBattleSequence);
  // Cleared so that a value above 0 can come only from the start of a second battle.
  startHP = 0;
  // Damage done between the battles, which the new try has to mend.
  Boss()->SeverBodyPart(BodyPartType::LeftFoot);
  panel->yesButton->Click();
  World::RunFor(0.5f);
  EXPECT_GT(startHP, 0);
  EXPECT_FALSE(Boss()->leftFoot->bodyPartSevered) << "he begins whole";
  // Half a second of the second battle has already run, so this passes its limit too.
  World::RunFor(ServerVarsModel::battleTime);
  CollectKOReward();
  World::FindFirst<BossBattleFailedPanelScript>()->noButton->Click();
  EXPECT_FALSE(battles->isDoingBattleSequence);
  EXPECT_TRUE(MapController::instance()->currentMap);
}

// What flies or burns when the time is up may still fell him.
TEST_F(BossBattleTest, WhoFallsTooLateCanBeFoughtAgain) {
  Begin(BossID::CarloPunk);
  const int trophies = Trophies();
  World::RunFor(ServerVarsModel::battleTime + 0.2f);
  // The time ran out first, so his fall is no win: he stays unlocked and the panel still offers
  // another try.
  Boss()->SetHP(0);
  CollectKOReward();
  EXPECT_EQ(Info(BossID::CarloPunk)->bossState, BossState::Unlocked);
  World::FindFirst<BossBattleFailedPanelScript>()->yesButton->Click();
  World::RunFor(0.5f);
  // Health above 0 shows that the new try raised him again; the win that follows must pay one
  // trophy in all.
  ASSERT_GT(Boss()->CurrentHP(), 0);
  Boss()->SetHP(0);
  CollectKOReward();
  EXPECT_EQ(Trophies(), trophies + 1);
}

TEST_F(BossBattleTest, TheBossDefendsHimselfAgainstFastDamage) {
  // Half of the rate is taken every half second, so 21 steps remove 63 or 84 health over 10.5
  // seconds. He may react only to a rate above the threshold.
  for (const float perSecond : {6.0f, 8.0f}) {
    Begin(BossID::CarloPunk);
    bool hasReacted = false;
    for (int i = 0; i < 21; ++i) {
      Boss()->SetHP(Boss()->CurrentHP() - perSecond / 2);
      World::RunFor(0.5f);
      // Asked after each step and remembered, as a reaction may be over before the loop ends. The
      // comparison relies on the order of the enum: RunAroundScreen and what follows it count as
      // defence.
      hasReacted |= Boss()->bossActionMachine->CurrentStateID() >= BossActionStateID::RunAroundScreen;
    }
    EXPECT_EQ(hasReacted, perSecond > battles->thresholdHPPerSecond);
    MapController::instance()->LoadLastMap(false);
    World::RunFor(0.1f);
  }
}

TEST_F(BossBattleTest, WhoGivesUpGetsNothing) {
  Begin(BossID::CarloPunk);
  // He leaves while the boss still stands, so no reward panel may follow him to the map.
  MapController::instance()->LoadLastMap(false);
  World::RunFor(2);
  EXPECT_FALSE(World::FindFirst<KORewardsPanel>());
}

TEST_F(BossBattleTest, AWinCountsWhereItWasWon) {
  // He leaves at once, shortly after the fall, or just before the second that CollectKOReward
  // allows for the panel. The trophy, the defeat and the feature must be the same in all three.
  for (const float secondsUntilHeLeaves : {0.0f, 0.2f, 0.8f}) {
    SCOPED_TRACE(secondsUntilHeLeaves);
    // Set back in each round, so that the win always has to raise it from 0 to 1.
    StageModel::instance()->GetStageInfo(StageID::Stage2)->SetUnlockedFeatures(0);
    Begin(BossID::CarloPunk);
    const int trophies = Trophies();
    Boss()->SetHP(0);
    World::RunFor(secondsUntilHeLeaves);
    MapController::instance()->LoadLastMap(false);
    World::RunFor(1);
    CollectKOReward();
    World::RunFor(1);
    EXPECT_EQ(Trophies(), trophies + 1);
    EXPECT_EQ(Info(BossID::CarloPunk)->bossState, BossState::Defeated);
    EXPECT_EQ(StageModel::instance()->GetStageInfo(StageID::Stage2)->unlockedFeatures, 1);
  }
}

TEST_F(BossBattleTest, WhoIsLeavingWhenTheBossFallsGetsNoFilm) {
  const auto finisher = FinisherController::instance();
  // The map button comes first and the boss falls 0.05 to 0.45 seconds later, while the way to the
  // map is under way. With two features open this would be the win that brings the finisher, yet
  // the map has to open.
  for (const float secondsSinceHisTap : {0.05f, 0.2f, 0.45f}) {
    SCOPED_TRACE(secondsSinceHisTap);
    StageModel::instance()->GetStageInfo(StageID::Stage2)->SetUnlockedFeatures(2);
    Begin(BossID::CarloPunk);
    const int trophies = Trophies();
    HUD::instance()->MapButtonClicked();
    World::RunFor(secondsSinceHisTap);
    Boss()->SetHP(0);
    World::RunFor(2);
    ASSERT_TRUE(MapController::instance()->currentMap);
    EXPECT_FALSE(finisher->isDoingFinisherSequence() || World::Find("Blocker(Clone)"));
    // The sprite may have been made already; then it must stand far off to the side, beyond x 800.
    if (finisher->finisherLWF) EXPECT_GT(finisher->finisherLWF->object->Position().x, 800);
    CollectKOReward();
    World::RunFor(1);
    EXPECT_EQ(Trophies(), trophies + 1);
    // The win counts in full without the film: one trophy, and the features go from 2 to 3.
    EXPECT_EQ(StageModel::instance()->GetStageInfo(StageID::Stage2)->unlockedFeatures, 3);
  }
}
}  // namespace
