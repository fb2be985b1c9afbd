/*
 * Checks the map screens as a player meets them: which stages a map leads to, what opens it, which
 * boss figures stand at its buildings, what the building panel proposes, and when the game starts
 * on a map. Most tests share a fixture that starts the whole game with a local server. Where a
 * test needs certain trophies or boss states, it sets them in the models first and then loads the
 * map that reads them. Time passes through World::RunFor and RunFrame, so the waits between clicks
 * and checks matter. The last three tests load the scene themselves, because their data must be in
 * place before the game begins.
 */
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/StoreTable.h"
#include "core/VNConst.h"
#include "platform/network/LocalServer.h"
#include "stages/framework/MapModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageNumbers.h"
#include "stages/framework/StageScript.h"
#include "stages/map/MapBossScript.h"
#include "stages/map/MapBuildingInfoPanelScript.h"
#include "stages/map/MapController.h"
#include "stages/map/MapCustomSelectorScript.h"
#include "stages/map/MapPanels.h"
#include "stages/map/MapScript.h"
#include "stages/map/MapSelectorScript.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponModel.h"

namespace {

class MapTest : public testing::Test {
 protected:
  void SetUp() override {
    // The local server takes its role before StartGame, so that the game starts with it in place.
    // The log is cleared last, which leaves just the entries that the test itself causes.
    server.BecomeGameServer();
    StartGame();
    Log::ClearEntries();
  }

  // Half a second passes after loading, so that what follows acts on a map that is already
  // running.
  void ShowMap(MapID map) {
    maps()->LoadMap(map, false);
    World::RunFor(0.5f);
  }
  static Ref<MapController> maps() { return MapController::instance(); }
  // Numbers other than 1 and 2 give the third building, so callers have to stay within 1 to 3. The
  // current map is read anew on each call, and one must be shown.
  static Ref<MapBuildingScript> Building(int number) {
    const Ref<MapScript> map = maps()->currentMap;
    return number == 1 ? map->mapBuilding1 : number == 2 ? map->mapBuilding2 : map->mapBuilding3;
  }

  LocalServer server;
};

TEST_F(MapTest, LeadsToEveryStageAndBack) {
  // The cast needs the map numbers to run without gaps from 1 to 2 * MAPS, mirror maps included.
  for (int number = 1; number <= 2 * MAPS; ++number) {
    const auto map = static_cast<MapID>(number);
    ShowMap(map);
    ASSERT_EQ(maps()->currentMap->mapID, map);
    EXPECT_FALSE(StageController::instance()->currentStage);
    EXPECT_FALSE(BossController::instance()->GetLocalBoss());
    // Both directions must agree: the stage of a building leads back to this map and to this place
    // on it.
    for (int building = 1; building <= STAGES_OF_A_MAP; ++building) {
      const StageID stage = Building(building)->buildingStage;
      EXPECT_EQ(MapOfStage(stage), map);
      EXPECT_EQ(NumberOnMap(stage), building);
    }
  }
  // The loop has left the last map on show, so its third building leads to the last stage,
  // Stage60.
  Building(3)->mapButton->Click();
  World::RunFor(0.5f);
  World::FindFirst<MapBuildingInfoPanelScript>()
      ->playButton->Click();  // what is locked takes no touch, but is still there
  World::RunFor(3);
  EXPECT_EQ(StageController::instance()->currentStage->stageID, StageID::Stage60);
  EXPECT_TRUE(BossController::instance()->GetLocalBoss());
  EXPECT_FALSE(World::FindFirst<MapScript>() || World::FindFirst<MapSelectorScript>());
  // Going back from the stage has to find the map it was entered from, although that map's objects
  // are gone by now.
  maps()->LoadLastMap(false);
  EXPECT_EQ(maps()->currentMap->mapID, MapID::MapMirror10);
  for (const LogEntry& entry : Log::Entries()) EXPECT_LT(entry.kind, LogKind::Error) << entry.text;
}

TEST_F(MapTest, NothingHidesAMapThatIsThereAlready) {
  ShowMap(MapID::Map1);
  // Asking for the map while it is on show must not leave a loading screen or anything else over
  // it. Four seconds give such a cover time to come and go.
  HUD::instance()->MapButtonClicked();
  World::RunFor(4);
  EXPECT_TRUE(Building(1)->mapButton->IsInReach());
}

TEST_F(MapTest, OpensByTrophies) {
  const int needed = MapModel::instance()->GetMapInfo(MapID::Map4)->badgesRequired;
  // One trophy short of Map4 leaves exactly the three maps before it open.
  PlayerModel::instance()->bossTrophies = needed - 1;
  EXPECT_EQ(MapModel::instance()->UnlockedMapsCount(), 3);
  ShowMap(MapID::Map1);
  const auto buttons = World::FindAll<MapSelectorButtonScript>();
  // The buttons are counted from 0 in map order, so index 2 is Map3, which is open, and index 3 is
  // Map4, which is not.
  buttons[2]->mapButton->Click();
  EXPECT_EQ(maps()->currentMap->mapID, MapID::Map3);
  buttons[3]->mapButton->Click();
  World::RunFor(0.5f);
  EXPECT_EQ(maps()->currentMap->mapID, MapID::Map3);
  EXPECT_EQ(World::FindFirst<MapLockedPanelScript>()->trophyText->text, std::to_string(needed));
  // The text tells how far the player has come: if 20 were needed, it would contain "(19/20)".
  EXPECT_NE(World::FindFirst<MapLockedPanelScript>()->mapDescription->text.find(
                fmt::format("({}/{})", needed - 1, needed)),
            std::string::npos);
}

TEST_F(MapTest, ABossAppearsAsSoonAsHeCanBeMet) {
  ShowMap(MapID::Map1);
  // The test needs a boss who is unlocked by a weapon. The assertion below makes sure of it, since
  // otherwise his unlockID could not be read as a weapon name.
  const BossID boss = StageModel::instance()->GetStageInfo(StageID::Stage2)->bosses[1];
  ASSERT_EQ(BossModel::instance()->GetBossInfo(boss)->unlockRequirement, BossUnlockRequirement::Weapon);
  EXPECT_FALSE(Building(2)->mapBossScripts[1]);
  WeaponModel::instance()->RewardWeapon(
      *TryFromName<WeaponID>(BossModel::instance()->GetBossInfo(boss)->unlockID));
  // No time passes between the reward and this line, so the figure has to be placed by the
  // unlocking itself and not by a later frame or a reload of the map.
  const Ref<MapBossScript> figure = Building(2)->mapBossScripts[1];
  ASSERT_TRUE(figure);
  EXPECT_TRUE(figure->mapBossAppearPS->IsActive());
  // Leaving the map and coming back shows whether the appearance is remembered as seen. The figure
  // is fetched again below, as the map has been loaded anew.
  ShowMap(MapID::Map2);
  ShowMap(MapID::Map1);
  EXPECT_FALSE(Building(2)->mapBossScripts[1]->mapBossAppearPS->IsActive());  // he has been seen
}

TEST_F(MapTest, ATrophyMarksWhoIsStillToBeBeaten) {
  // With three buildings to a map, 5 * 3 = 15 stages come before Map6, so Stage16 is its first
  // building.
  const auto bosses = StageModel::instance()->GetStageInfo(StageID::Stage16)->bosses;
  const BossState states[] = {BossState::Defeated, BossState::Unlocked, BossState::Defeated};
  // The states are set before the map is shown. Of the three figures just the middle one, who is
  // unlocked but not defeated, may carry a trophy.
  for (size_t i = 0; i < 3; ++i) BossModel::instance()->GetBossInfo(bosses[i])->bossState = states[i];
  ShowMap(MapID::Map6);
  for (size_t i = 0; i < 3; ++i) {
    EXPECT_EQ(Building(1)->mapBossScripts[i]->trophy->IsActive(), states[i] == BossState::Unlocked) << i;
  }
}

TEST_F(MapTest, ABossWalksFromPlaceToPlaceUntilHeIsTouched) {
  BossModel::instance()
      ->GetBossInfo(StageModel::instance()->GetStageInfo(StageID::Stage1)->bosses[1])
      ->bossState = BossState::Defeated;
  ShowMap(MapID::Map1);
  const Ref<MapBossScript> boss = Building(1)->mapBossScripts[1];
  // The two places form a round: the walk leads from the first to the second and back again.
  const Ref<MapBossPositionScript> first = boss->bossPosition, second = first->walkTo;
  // Depth is left out of the comparison, because only the place on the screen plane counts here.
  const auto isAt = [&](const Ref<MapBossPositionScript>& place) {
    return glm::distance(Vec2(boss->object->Position()), Vec2(place->object->Position())) < 0.01f;
  };
  // ShowMap has already used half a second, so this ends half a second before the hold time is
  // over.
  World::RunFor(first->holdTime - 1);
  EXPECT_TRUE(isAt(first));
  // By now 7.5 seconds have passed since the hold ended, which must be enough for the walk but too
  // short for him to leave the second place again.
  World::RunFor(8);
  EXPECT_TRUE(isAt(second));
  World::RunFor(second->holdTime + 1);
  EXPECT_TRUE(isAt(first));
  while (!boss->isWalking) World::RunFrame();
  // One second into the walk he is between the places. The click must stop him there for good, so
  // even 20 seconds later he stands at neither.
  World::RunFor(1);
  boss->mapBossButton->Click();
  World::RunFor(20);
  EXPECT_FALSE(isAt(first) || isAt(second));
}

// The cases fit this order: the first unlocked boss is proposed for a battle, else the last
// defeated one for another game, else the first place with the locked button. For example,
// Defeated, Defeated, Locked gives index 1 and "PLAY".
TEST_F(MapTest, TheBuildingPanelProposesWhomToFight) {
  struct Case {
    std::array<BossState, 3> states;
    size_t chosen;
    const char* button;  // none: it is locked
  };
  using enum BossState;
  const auto bosses = StageModel::instance()->GetStageInfo(StageID::Stage1)->bosses;
  for (const auto& [states, chosen, button] :
       {Case{{Defeated, Unlocked, Locked}, 1, "BATTLE"}, Case{{Defeated, Defeated, Locked}, 1, "PLAY"},
        Case{{Unlocked, Unlocked, Defeated}, 0, "BATTLE"}, Case{{Locked, Locked, Locked}, 0, nullptr}}) {
    for (size_t i = 0; i < 3; ++i) BossModel::instance()->GetBossInfo(bosses[i])->bossState = states[i];
    const auto panel = PanelModel::Open<MapBuildingInfoPanelScript>("MapBuildingPanel");
    // BossID::None names no boss, so the panel has to choose one itself.
    panel->InitializePanel(Vec3(0), StageID::Stage1, BossID::None);
    // The highlight lies behind the chosen boss, so comparing the two x positions tells who was
    // chosen.
    EXPECT_FLOAT_EQ(panel->selectedBossBG->LocalPosition().x,
                    panel->bosses[chosen]->object->LocalPosition().x);
    EXPECT_EQ(panel->playButton->object->IsActive(), button != nullptr);
    EXPECT_EQ(panel->lockedPlayButton->IsActive(), button == nullptr);
    if (button) {
      EXPECT_EQ(panel->playButtonText->text, LocalizationModel::instance()->GetLocalizedString(button));
    }
    EXPECT_EQ(panel->rewards[0]->rewardCollected->IsActive(), states[chosen] == Defeated);
  }
}

TEST_F(MapTest, TheBuildingPanelNamesHimInThePlayersLanguageAndOnlyHimInGreen) {
  const Ref<LocalizationModel> texts = LocalizationModel::instance();
  texts->SetLanguage(Language::German);
  const BossID boss = StageModel::instance()->GetStageInfo(StageID::Stage2)->bosses[1];
  const auto panel = PanelModel::Open<MapBuildingInfoPanelScript>("MapBuildingPanel");
  panel->InitializePanel(Vec3(0), StageID::Stage2, boss);
  const std::string name = texts->GetLocalizedString(ToName(boss));
  // If the name were the same in both languages, the checks below could not tell whether the
  // player's language was used.
  EXPECT_NE(name, texts->GetLocalizedString(ToName(boss), Language::English));
  EXPECT_EQ(panel->bossText->text, name);
  // The name must stand directly between the switch to its own colour and the switch back to
  // 000000ff, so that the colour does not run on into the rest of the sentence.
  EXPECT_NE(panel->requirementString->text.find("^C1a7415ff" + name + "^C000000ff"), std::string::npos);
}

TEST_F(MapTest, TakesThePlayersOwnBossToAStage) {
  BossController::instance()->AddNewCustomBoss();
  ShowMap(MapID::Map1);
  // The player's own boss stands at a place of his own on the map, not at one of the buildings.
  const auto boss = maps()->currentMap->customizableBossPosition->object->GetBelow<MapBossScript>();
  ASSERT_TRUE(boss);
  const Ref<Button> figure = boss->mapBossButton;
  EXPECT_FALSE(boss->trophy->IsActive());
  figure->Click();
  EXPECT_FALSE(World::FindFirst<MapCustomSelectorScript>());  // he needs a moment
  World::RunFor(5);
  figure->Click();
  const Ref<MapCustomSelectorScript> selector = World::FindFirst<MapCustomSelectorScript>();
  ASSERT_TRUE(selector);
  World::RunFor(0.5f);
  // The first stage button must lead to Stage1 and bring the custom boss along, in place of the
  // one who belongs there.
  selector->stageButtons[0]->Click();
  EXPECT_EQ(StageController::instance()->currentStage->stageID, StageID::Stage1);
  EXPECT_EQ(BossController::instance()->GetLocalBoss()->CurrentBossInfo(),
            BossModel::instance()->GetCustomBoss(0));
}

// A beginner may have left in the middle of a crown boss's fight.
TEST(MapAtTheStart, IsLeftToThoseWhoKnowTheWay) {
  World::LoadScene("PlayScene");
  World::RunFrame();
  NarratorModel::instance()->MarkIntroSequenceCompleted();
  // The last state alone asks for the map, but the player's level has not been raised here. The
  // game must then begin with a boss instead.
  GameController::instance()->lastGameState = GameState::Map;
  World::RunFor(1);
  EXPECT_FALSE(MapController::instance()->currentMap);
  EXPECT_TRUE(BossController::instance()->GetLocalBoss());
}

TEST(MapAtTheStart, IsTheLastOne) {
  World::LoadScene("PlayScene");
  World::RunFrame();  // everything has been loaded, and nothing has begun
  NarratorModel::instance()->MarkIntroSequenceCompleted();
  GameController::instance()->lastGameState = GameState::Map;
  // This is what differs from the test above: the level now reaches the one that unlocks the map.
  PlayerModel::instance()->level = VNConst::LEVEL_UNLOCK_MAP;
  MapModel::instance()->lastMap = MapID::Map3;
  World::RunFor(1);
  ASSERT_TRUE(MapController::instance()->currentMap);
  EXPECT_EQ(MapController::instance()->currentMap->mapID, MapID::Map3);
  EXPECT_EQ(GameController::instance()->currentGameState, GameState::Map);
}

TEST(MapModelTable, LeavesOutRowsThatDoNotParse) {
  // The table must be stored before the scene loads, because the models read it then. One row is
  // good, one names an unknown map and one has a word for a number, so one map is left.
  StoreTable("MapInfo", Json::array({{{"MapID", "Map1"}, {"BadgesRequired", 0}},
                                     {{"MapID", "Nowhere"}, {"BadgesRequired", 0}},
                                     {{"MapID", "Map4"}, {"BadgesRequired", "many"}}}));
  World::LoadScene("PlayScene");
  World::RunFrame();
  EXPECT_EQ(MapModel::instance()->TotalMapsCount(), 1);
  // The entries are joined into one text, so the test does not depend on their order or on what
  // else is logged.
  std::string faults;
  for (const LogEntry& entry : Log::Entries()) faults += entry.text + "\n";
  EXPECT_NE(faults.find("MapID parsing failed at Nowhere"), std::string::npos);
  EXPECT_NE(faults.find("BadgesRequired parsing failed at Map4"), std::string::npos);
}

}  // namespace
