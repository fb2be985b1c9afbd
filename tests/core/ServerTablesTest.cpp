/*
 * Feeds cached tables to the game and checks what its models make of odd, missing or negative
 * entries. The ServerVars tests load one model again and again in a small scene, a ServerTables
 * test starts the whole game on spoiled tables, and the updater test lets a LocalServer play the
 * game server. A table has to be stored before the load or start that is meant to read it. Many
 * server variables are static, so a value from one load can still be there at the next.
 */
#include "boss/BossCustomizationModel.h"
#include "boss_behaviour/FinisherDesign.h"
#include "core/ABTestingModel.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/InfoDocsUpdater.h"
#include "core/LocalizationModel.h"
#include "core/PlayScene.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "core/StoreTable.h"
#include "platform/network/Http.h"
#include "platform/network/LocalServer.h"
#include "progression/CrownBossModel.h"
#include "progression/ObjectiveModel.h"
#include "server/AccountModel.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponCustomizationModel.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {
class ServerVars : public testing::Test {
 protected:
  void SetUp() override {
    scene.AddAsleep<GameController>();
    vars = scene.Add<ServerVarsModel>();
    World::RunFrame();
  }
  // Each entry becomes a row with its name under "ServerVarsKey" and its value under "Google". The
  // new table replaces the earlier one whole: a variable left out of values has no row at all,
  // which is how the tests try a missing entry. Storing comes first because the model takes no
  // argument and reads what is stored.
  void Load(const std::map<std::string, Json>& values) {
    Json rows = Json::array();
    for (const auto& [key, value] : values) rows.push_back({{"ServerVarsKey", key}, {"Google", value}});
    StoreTable("ServerVarsInfo", rows);
    vars->LoadServerVarsFromInfoDoc();
  }

  PlayScene scene;
  Ref<ServerVarsModel> vars;
};
}  // namespace

TEST_F(ServerVars, ChangeOnlyByUsableValues) {
  // Values may come as text or as numbers: "5" is read as an int, "TRUE" as a bool in spite of its
  // capitals, and 9.5 as a float.
  Load({{"minuteToAutoSave", "5"},
        {"hideGuns", "TRUE"},
        {"reviveTimeMin", 9.5},
        {"diamonds1", "300"},
        {"battleTime", "45"}});
  EXPECT_EQ(ServerVarsModel::minuteToAutoSave, 5);
  EXPECT_TRUE(ServerVarsModel::hideGuns);
  EXPECT_EQ(vars->reviveTimeMin, 9.5f);
  EXPECT_EQ(ServerVarsModel::iapRewards[0], 300);
  EXPECT_EQ(ServerVarsModel::birdGameContinueCost[7], 400);

  // A ratio of 0 is refused and 25 stays. This table has no battleTime and no diamonds1, and the
  // two differ: the first stays at 45, the second falls from 300 to 220.
  Load({{"minuteToAutoSave", "5.0"}, {"hideGuns", "1"}, {"coinDiamondRatio", "0"}});
  EXPECT_EQ(ServerVarsModel::minuteToAutoSave, 5);
  EXPECT_TRUE(ServerVarsModel::hideGuns);
  EXPECT_EQ(ServerVarsModel::coinDiamondRatio, 25) << "something is divided by it";
  EXPECT_EQ(ServerVarsModel::battleTime, 45) << "keeps its last value";
  EXPECT_EQ(ServerVarsModel::iapRewards[0], 220) << "goes back to its own default";
  // A load without a row for battleTime leaves it alone, so its 45 has to be overwritten by name,
  // like the other two.
  Load({{"minuteToAutoSave", "2"}, {"hideGuns", "false"}, {"battleTime", "60"}});
}

// Whoever starts anew while the game runs, after an account was restored, gets what the last table said.
TEST_F(ServerVars, NobodyBeginsWithDebts) {
  const Ref<PlayerModel> player = scene.Add<PlayerModel>();
  Load({{"startingCoin", "-300"}, {"startingDiamond", "-1"}, {"startingHeart", "8"}});
  // With an empty save the player takes the starting values. Those below zero are not taken over:
  // -300 coins give 1000 and -1 diamonds give 0, while the 8 hearts from the same table go
  // through.
  player->LoadSaveDict({});
  EXPECT_EQ(player->gold, 1000);
  EXPECT_EQ(player->diamonds, 0);
  EXPECT_EQ(player->hearts, 8) << "an odd value costs itself alone";
  Load({{"startingHeart", "5"}});
}

// Each variable is loaded twice: first from a table without it, to learn its usual value, then
// with -300. It must stay as it was, and the log must name the key in exactly one entry.
TEST_F(ServerVars, NeverPayOrChargeTheWrongWayRound) {
  using Vars = ServerVarsModel;
  struct Case {
    const char* key;
    // The reference follows the static variable through both loads. A copy would keep the value
    // from before them, and the comparison would always hold. The variable has to be an int
    // itself, as another type would be converted into a temporary that no load changes.
    const int& value;
  };
  for (const auto& [key, value] : {Case{"startingTrophyCount", Vars::startingTrophyCount},
                                   {"heartPriceBase", Vars::heartPriceBase},
                                   {"heartPriceIncrement", Vars::heartPriceIncrement},
                                   {"dozBadgeDiamondCost", Vars::dozBadgeDiamondCost},
                                   {"diamondsPerVideo", Vars::diamondsPerVideo},
                                   {"prizeHeart1", Vars::prizeHeart1},
                                   {"diamonds1", Vars::iapRewards[0]},
                                   {"specialHeart1", Vars::specialIAPHeartRewards[0]},
                                   {"birdGameContinue2Cost", Vars::birdGameContinueCost[1]}}) {
    Load({});
    const int usual = value;
    // What the empty load may have logged is dropped here, so that the one entry expected below
    // belongs to the refused -300.
    Log::ClearEntries();
    Load({{key, "-300"}});
    EXPECT_EQ(value, usual) << key;
    ASSERT_EQ(Log::Entries().size(), 1u) << key;
    EXPECT_NE(Log::Entries()[0].text.find(key), std::string::npos) << Log::Entries()[0].text;
  }
}

TEST_F(ServerVars, AnAppThatIsTooOldAsksForAnUpdate) {
  scene.AddAsleep<AudioController>();
  scene.Add<LocalizationModel>();
  scene.Add<PanelModel>();
  // The app stays at 1.4.3 and only the least version varies. The frame in between lets panels
  // open and close before they are counted.
  const auto panelsFor = [this](const std::string& least) {
    vars->CheckVersions("1.4.3", least);
    World::RunFrame();
    return World::FindAll<AlertPanelScript>().size();
  };
  EXPECT_EQ(panelsFor("1.4.3"), 0u);
  EXPECT_EQ(panelsFor("1.5"), 1u);
  EXPECT_EQ(panelsFor("1.4.3.1"), 1u) << "a new panel closes the earlier one";
  EXPECT_EQ(panelsFor("1.4"), 0u);
  Log::ClearEntries();
  // A text that is no version opens no panel but is logged. If nothing were logged, at(0) would
  // throw and fail the test.
  EXPECT_EQ(panelsFor("newest"), 0u);
  EXPECT_TRUE(Log::Entries().at(0).text.starts_with("(ServerVarsModel.CheckVersions) "));
}

TEST(ServerTables, APriceOrRewardBelowZeroCountsAsNothing) {
  // A multimap, because WeaponInfo, WeaponPartInfo and LevelInfo have several columns to spoil.
  // Each pass of the loop below changes one column in all rows of its table.
  const std::multimap<std::string, std::string> amounts{{"WeaponInfo", "UnlockCost"},
                                                        {"WeaponInfo", "UpgradeCost"},
                                                        {"WeaponInfo", "WeaponPart1Count"},
                                                        {"WeaponPartInfo", "BuyDiamonds"},
                                                        {"WeaponPartInfo", "SellCoins"},
                                                        {"WeaponCustomizationInfo", "Cost"},
                                                        {"BossCustomizationInfo", "UnlockCost"},
                                                        {"ObjectiveInfo", "CostSkip"},
                                                        {"CrownBossRewardInfo", "Amount"},
                                                        {"LevelInfo", "DiamondReward"},
                                                        {"LevelInfo", "HeartReward"},
                                                        {"FinisherQTEDesign", "RewardForAction"}};
  for (const auto& [name, column] : amounts) {
    Json rows = Json::array();
    // Passes over one table build on each other: the second for WeaponInfo has to get the table
    // stored by the first. Otherwise only the column of the last pass would be negative.
    const auto table = InfoDocs::GetInfoDoc(name);
    for (const InfoDocRow& row : *table) {
      rows.push_back(row.GetRowData());
      Json& cell = rows.back()[column];
      // A list keeps its length and only its numbers change, so [5, 5, 9] becomes [-300, -300,
      // -300]. A single number in its place would spoil the form of the cell as well.
      cell = cell.is_array() ? Json(std::vector<int>(cell.size(), -300)) : Json(-300);
    }
    StoreTable(name, rows);
  }
  // Starts only after the last table is stored, since the models read their tables while the scene
  // is loaded.
  StartGame();

  const WeaponInfo* weapon = WeaponModel::instance()->GetWeaponInfo(WeaponID::UFO);
  ASSERT_TRUE(weapon);
  EXPECT_EQ(weapon->unlockCost, 0);
  EXPECT_EQ(weapon->upgradeCost, 0);
  EXPECT_EQ(weapon->weaponParts[0].weaponPartCount, 0);
  EXPECT_EQ(WeaponWorkshop::instance()->GetWeaponPartBuyPrice(WeaponPartID::Gold), 0);
  EXPECT_EQ(WeaponWorkshop::instance()->GetWeaponPartSellPrice(WeaponPartID::Gold), 0);
  EXPECT_EQ(
      WeaponCustomizationModel::instance()->GetCustomizationInfo(WeaponCustomizationID::Camo1)->unlockPrice,
      0);
  EXPECT_EQ(BossCustomizationModel::instance()
                ->GetCustomizationInfo(BossCustomizationCategory::Skin, ToInt(SkinID::Dark))
                ->unlockPrice,
            0);
  EXPECT_EQ(ObjectiveModel::instance()->GetCurrentObjective()[0]->skipDiamond, 0);
  EXPECT_EQ(CrownBossModel::instance()->GetDailyCrownBossReward(1).rewardAmount, 0);
  const LevelInfo second = PlayerModel::ReadLevels(*InfoDocs::GetInfoDoc("LevelInfo")).at(1);
  EXPECT_EQ(second.diamondReward, 0);
  EXPECT_EQ(second.heartReward, 0);
  EXPECT_EQ(ReadFinisherDesign("Stage1").at(0).actions.at(0).actionReward, 0);
}

// The server's list gives a hash and a url for each table, and each entry but the first has its
// own reason not to be stored: StageInfo arrives cut short, BossInfo matches its hash but is no
// table, LevelInfo has no answer, MapInfo is stored already and FairyInfo has no url.
TEST(InfoDocsUpdater, StoresOnlyWhatTheServerVouchesFor) {
  PlayScene scene;
  auto game = scene.AddAsleep<GameController>();
  LocalServer server;
  server.BecomeGameServer();
  const std::string weapons = R"([{"WeaponID": "Pistol"}])", stages = R"([{"StageID": "Stage1"}])";
  const auto entry = [&](const std::string& path, const std::string& text) {
    return Json{{"hash", VNEncryption::Md5Sum(text)}, {"url", server.Address() + path}};
  };
  // Stored as compact text, which has to equal the text hashed for "/maps" below to the letter.
  // One space more in either would change the hash and cause a fetch.
  StoreTable("MapInfo", Json::array({{{"MapID", "Map1"}}}));
  server.Answer("/info_files", CompactText({{"WeaponInfo", entry("/weapons", weapons)},
                                            {"StageInfo", entry("/stages", stages)},
                                            {"BossInfo", entry("/bosses", "no table")},
                                            {"LevelInfo", entry("/missing", "[]")},
                                            {"MapInfo", entry("/maps", R"([{"MapID":"Map1"}])")},
                                            {"FairyInfo", {{"hash", "x"}}}}));
  server.Answer("/weapons", weapons);
  // The last two characters, }], are missing, while the hash was made from the whole text.
  server.Answer("/stages", stages.substr(0, stages.size() - 2));
  server.Answer("/bosses", "no table");
  std::vector<std::string> updated;
  game->InfoDocUpdatedDelegate.Subscribe(game, [&](std::string name) { updated.push_back(name); });

  InfoDocsUpdater::Run();
  // Fetches may still be under way when Run returns, so nothing is checked before Http is idle.
  ASSERT_TRUE(RunUntil([] { return Http::IsIdle(); }));
  EXPECT_EQ(updated, std::vector<std::string>{"WeaponInfo"});
  EXPECT_EQ(InfoDocs::LoadAsText("WeaponInfo"), weapons);
  EXPECT_FALSE(Files::Exists(InfoDocs::CachePath("StageInfo")));
  EXPECT_FALSE(Files::Exists(InfoDocs::CachePath("BossInfo")));
  EXPECT_EQ(server.Count("/maps"), 0) << "the same text is not fetched again";
}

TEST(ABTestingModel, ADeviceStaysInItsGroup) {
  PlayScene scene;
  auto tests = scene.Add<ABTestingModel>();
  // MD5 of "plinkmarg" + "abc" ends in the digits that pick the group.
  const std::string digest = VNEncryption::Md5Sum("plinkmargabc");
  // An MD5 has 32 hex digits, so those from 24 on are the last eight. Read as one number, the
  // remainder by 6 gives a group from 0 to 5: 00000010 is 16, and 16 % 6 is 4.
  const int expected = static_cast<int>(std::stoul(digest.substr(24), nullptr, 16) % 6);
  EXPECT_EQ(ABTestingModel::ComputeABTestGroup(SkinABTestingData(), "abc"), expected);

  const int group = tests->GetTestGroupIndex(ABTest::Skin);
  EXPECT_TRUE(SkinABTestingData::GroupToSkinDict.contains(group));
  // From here on the id is another one, which could lead to another group. The later model loads
  // the save before it is asked, and the saved group has to win.
  AccountModel::advertisingID = "another-id";
  auto later = World::Create("Later")->Add<ABTestingModel>();
  later->LoadSaveDict(tests->GetSaveDict());
  EXPECT_EQ(later->GetTestGroupIndex(ABTest::Skin), group);
}
