/*
 * Checks what StageController decides for the whole stage: how many effects may start, which stage
 * is loaded and with what gravity, when a download needs the player's consent, how many features
 * are shown, and who receives a touch. Each test begins with a freshly started game and drives the
 * controller through the calls the game itself uses. Loading and downloading report through
 * callbacks, whose answers are gathered as letters in a string, so one comparison covers both
 * their number and their order. The download test sets up a local server and starts the game a
 * second time.
 */
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/DraggableObject.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/StartGame.h"
#include "core/StoreTable.h"
#include "core/VNTool.h"
#include "platform/network/LocalServer.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageScript.h"
#include "ui/HUD.h"
#include "ui/framework/AlertPanelScript.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// The whole game, just started.
class StageControllerTest : public testing::Test {
 protected:
  void SetUp() override {
    StartGame();
    stages = StageController::instance();
  }
  // The switch is static and outlives the game of one test, so it is put back for the next.
  void TearDown() override { GameModel::useAssetBundles = false; }

  Ref<StageController> stages;
};

TEST_F(StageControllerTest, MakesTwentyEffectsInATenthOfASecond) {
  const Ref<SceneObject> puff = Templates::Read("Puff", R"({"tag": "Puff"})");
  const auto make = [&](int count) {
    int made = 0;
    // CreateManagedPS returns nothing once the limit is reached, so the sum is the number of
    // effects really made.
    for (int i = 0; i < count; ++i) made += stages->CreateManagedPS(puff, Vec3(0), Quat(1, 0, 0, 0)) ? 1 : 0;
    return made;
  };
  EXPECT_EQ(make(25), 20);
  // Just over a tenth of a second, after which twenty more are allowed.
  World::RunFor(0.15f);
  EXPECT_EQ(make(21), 20);
  stages->ClearAllManagedPS();
  EXPECT_EQ(make(21), 20);  // at once, and those before no longer count
  World::RunFrame();
  // Sixty were made in all, but the clearing took the first forty with it.
  EXPECT_EQ(World::FindAllWithTag("Puff").size(), 20u);
}

TEST_F(StageControllerTest, KeepsItsStageWhenTheNextIsMissing) {
  const Ref<StageScript> before = stages->currentStage;
  ASSERT_TRUE(before);
  const StageID last = stages->lastStage;
  std::string answers;
  stages->LoadStage(static_cast<StageID>(99), [&](bool loaded) { answers += loaded ? 'y' : 'n'; });
  World::RunFrame();
  // An "nn" would fail as well: the caller must be told once, and the stage and lastStage must
  // both stay as they were.
  EXPECT_EQ(answers, "n");
  EXPECT_EQ(stages->currentStage, before);
  EXPECT_EQ(stages->lastStage, last);
}

// A player may follow a friend from one to the other.
TEST_F(StageControllerTest, EachStageHasItsOwnGravity) {
  using enum StageID;
  // The gravity is shared by all stages, so the way back to Stage13 shows that Stage14 leaves
  // nothing of its own behind.
  for (const auto& [stage, gravity] :
       {std::pair(Stage13, VNConst::GRAVITY_FORCE), {Stage14, 1.2f}, {Stage13, VNConst::GRAVITY_FORCE}}) {
    stages->LoadStage(stage, nullptr);
    World::RunFor(1);
    EXPECT_EQ(VNTool::gravityForce, gravity) << ToName(stage);
  }
}

TEST_F(StageControllerTest, AsksBeforeItDownloadsAStage) {
  LocalServer server;
  // The bundle address "stage9" from the table below is requested with the platform's ending, as
  // "/stage9.android".
  server.Answer("/stage9.android", R"({"Stage9": {"from": "Prefabs/Stages/StageBase",
                                                  "components": {"StageScript": {"stageID": "Stage9"}}}})");
  Files::Write(Files::DataFolder() + "Configuration.json",
               CompactText({{"packRoot", server.Address() + "/"}, {"pingAddress", server.Address()}}));
  StoreTable("AssetBundleInfo",
             Json::array({{{"BundleID", "Stage9"}, {"BundleURL", "stage9"}, {"BundleVersion", 1}}}));
  // SetUp has started the game before the configuration and the table were there. It is started
  // again to work with them, and the controller has to be fetched anew.
  StartGame();
  stages = StageController::instance();
  GameModel::useAssetBundles = true;

  std::string answers;
  const auto answer = [&](bool isThere) { answers += isThere ? 'y' : 'n'; };
  // Takes a pointer to a member, so one helper can press any button of the panel. The panel must
  // already be showing, hence the frame that is run before each press.
  const auto press = [](Ref<Button> AlertPanelScript::*button) {
    ((*World::FindFirst<AlertPanelScript>()).*button)->Click();
    World::RunFor(0.5f);
  };
  const Ref<StageScript> before = stages->currentStage;
  stages->LoadStage(StageID::Stage9, answer);
  World::RunFrame();
  press(&AlertPanelScript::noButton);
  stages->DownloadStage(StageID::Stage9, answer);
  World::RunFrame();
  press(&AlertPanelScript::closeButton);
  EXPECT_EQ(answers, "nn");
  EXPECT_EQ(stages->currentStage, before);
  // Refusing and closing both answer no, and neither may have sent a request to the server.
  EXPECT_EQ(server.Count("/stage9.android"), 0);

  stages->DownloadStage(StageID::Stage9, answer);
  World::RunFrame();
  press(&AlertPanelScript::yesButton);
  // How long the download takes isn't known beforehand, so this waits for the answer and not for a
  // fixed time.
  EXPECT_TRUE(RunUntil([&] { return answers == "nny"; }));
  stages->LoadStage(StageID::Stage9, answer);  // it is there: no question
  EXPECT_TRUE(RunUntil([&] { return answers == "nnyy"; }));
  EXPECT_EQ(stages->lastStage, StageID::Stage9);
  // The load after the download used the pack already there, so the server was asked just once.
  EXPECT_EQ(server.Count("/stage9.android"), 1);
}

TEST_F(StageControllerTest, ShowsWhatTheWonBattlesHaveUnlocked) {
  // Puts a small stage under the path of the real one, with three features that all start hidden.
  Templates::Read("Prefabs/Stages/Stage41", R"({
    "from": "Prefabs/Stages/StageBase",
    "components": {"StageScript": {"stageID": "Stage41", "stageFeatures": ["/First", "/Second", "/Third"]}},
    "children": {"First": {"active": false, "components": {"StageFeatureScript": {}}},
                 "Second": {"active": false, "components": {"StageFeatureScript": {}}},
                 "Third": {"active": false, "components": {"StageFeatureScript": {}}}}})");
  // Victories and the features they show. The third victory shows no more than the second,
  // although the stage has three features.
  for (const auto& [wins, features] : {std::pair{0, 0}, {1, 1}, {2, 2}, {3, 2}}) {
    // Progress is kept with the original, and 41 - 30 = 11.
    StageModel::instance()->GetStageInfo(StageID::Stage11)->SetUnlockedFeatures(wins);
    stages->LoadStage(StageID::Stage41, nullptr);  // mirrors the eleventh
    int shown = 0;
    for (const auto& feature : stages->currentStage->stageFeatures)
      shown += feature->object->IsActive() ? 1 : 0;
    EXPECT_EQ(shown, features) << wins;
    EXPECT_EQ(stages->lastStage, StageID::Stage41);
  }
}

TEST_F(StageControllerTest, ATouchOnTheDisplayGoesNoFurther) {
  const Ref<GameController> game = GameController::instance();
  const auto begin = [&](const Vec2& screenPoint) {
    const Vec3 place = game->mainCamera->ScreenToWorld(screenPoint);
    // A coin is put right under the finger, so a touch that gets through to the stage is bound to
    // send one off.
    stages->DropItem(stages->coinPrefab, 1, Vec2(place));
    const Ref<DroppedCoin> coin = World::FindAll<DroppedCoin>().back();
    stages->TouchEventHandler(0, TouchType::Began, place);
    stages->TouchEventHandler(0, TouchType::Ended, place);
    return coin->object->Get<Collider>()->isTrigger;  // it has set off
  };
  const Vec3 button = HUD::instance()->menuButton->object->Position();
  // The display has a camera of its own. The button's place is first turned into a point on the
  // screen, which begin() then turns into a place on the stage.
  EXPECT_FALSE(begin(Vec2(game->hudCamera->WorldToScreen(button))));
  // The counterpart on a free spot: without it the test would pass even if no touch ever reached a
  // coin.
  EXPECT_TRUE(begin(Vec2(game->mainCamera->WorldToScreen({0, 3, 0}))));
}

// What strikes the touched point is aimed at him; with anything else he can be dragged about.
TEST_F(StageControllerTest, OnlySomeWeaponsLeaveTheBossInTheFingersGrip) {
  const auto isDragged = [&](WeaponID weapon) {
    WeaponController::instance()->SelectWeapon(weapon);
    const Ref<SceneObject> head = BossController::instance()->GetLocalBoss()->head->object;
    stages->TouchEventHandler(0, TouchType::Began, Vec3(Vec2(head->Position()), -5));
    // Has to be read between Began and Ended, because the end of the touch lets him go with either
    // weapon.
    const bool isHeld = head->Get<DraggableObject>()->isBeingDragged;
    stages->TouchEventHandler(0, TouchType::Ended, head->Position());
    EXPECT_FALSE(head->Get<DraggableObject>()->isBeingDragged);
    return isHeld;
  };
  EXPECT_TRUE(isDragged(WeaponID::Tomato));
  EXPECT_FALSE(isDragged(WeaponID::SniperRifle));
}

TEST_F(StageControllerTest, OfAllThatSticksInHimAFingerMeetsOnlyWhatCanBePulledOut) {
  const Ref<SceneObject> head = BossController::instance()->GetLocalBoss()->head->object;
  for (const auto& [name, isMet] : {std::pair{"Banana", false}, {"Blowfish", false}, {"Caltrops", true}}) {
    const Ref<SceneObject> thing =
        World::Copy(Templates::Load(fmt::format("Prefabs/Weapons/{}WeaponPrefab", name)), {-3, 2, 0});
    const Ref<WeaponScript> weapon = thing->Get<WeaponScript>();
    weapon->InitWeapon(0);
    weapon->AttachToObject(head);
    World::RunFor(0.1f);
    // The place is read after the attaching, so the touch goes to where the weapon is now.
    const auto met = stages->GetTouchableObject(AtDepth(thing->Position(), -5));
    EXPECT_EQ(met == thing->Get<TouchableObject>(), isMet) << name;
    // Gone before the next one comes, which is put in the same spot and could otherwise be
    // covered.
    weapon->DestroyWeapon();
  }
}

}  // namespace
