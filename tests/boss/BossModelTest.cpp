/*
 * Tests the model that holds the table of bosses, their defeats, the player's own bosses and the
 * lines they say. The table is read on the first frame, whereas a save may be loaded before or
 * after it, so defeats have to be kept until they can be applied. The player's own bosses are
 * split over two saves: the main one has their number, the secondary one their looks and names.
 * Several tests store a shortened or damaged table before the model starts.
 */
#include "boss/BossModel.h"
#include "boss/BossScene.h"
#include "core/LocalizationModel.h"

class BossModelTest : public BossScene {
 protected:
  // Adding the model does not apply the table of bosses yet. A test can therefore load a save
  // first and run a frame afterwards.
  Ref<BossModel> Start() { return bosses = scene.Add<BossModel>(); }
  Json Defeated() { return ToJson(bosses->GetSaveDict())["defeatedBosses"]; }

  Ref<BossModel> bosses;
};

TEST_F(BossModelTest, KnowsEverySetBoss) {
  Start();
  World::RunFrame();
  EXPECT_EQ(Errors(), 0);
  for (BossID boss : ValuesIn<BossID>()) {
    EXPECT_EQ(bosses->GetBossInfo(boss) != nullptr, boss != BossID::None && boss != BossID::Custom)
        << ToName(boss);
  }
  EXPECT_EQ(bosses->GetBossState(BossID::DozOffice), BossState::Defeated);
  EXPECT_EQ(bosses->GetBossState(BossID::Custom), BossState::Unlocked) << "those without a row are free";
}

TEST_F(BossModelTest, DropsBadRowsOnly) {
  Json rows = BuiltIn("BossInfo");
  // Four rows are left: 1 has a bad hat, 2 a bad boss, and 3 is intact. Finding row 3 shows that
  // reading goes on after a bad row.
  rows.erase(rows.begin() + 4, rows.end());
  rows[1]["HatID"] = "Teapot";
  rows[2]["BossID"] = "Nobody";
  const std::string dropped = rows[1]["BossID"];
  StoreTable("BossInfo", rows);
  Start();
  EXPECT_FALSE(bosses->GetBossInfo(FromName<BossID>(dropped)));
  EXPECT_TRUE(bosses->GetBossInfo(FromName<BossID>(rows[3]["BossID"].get<std::string>())));
  const auto has = [](const std::string& text) {
    return std::ranges::count(Log::Entries(), text, &LogEntry::text) == 1;
  };
  EXPECT_TRUE(has("HatID parsing failed at " + dropped));
  EXPECT_TRUE(has("BossID parsing failed at Nobody"));
}

// The third boss of the first stage comes with two trophies. What was earned and beaten must count whichever
// model wakes up or loads first.
TEST_F(BossModelTest, KeepsDefeatsWhateverLoadsFirst) {
  const SaveDict saved =
      Saved({{"defeatedBosses", {"DozOffice", "HeatherGossip", "CarloPunk"}}, {"bossKills", 7}});
  for (const bool tablesFirst : {true, false}) {
    if (bosses) World::Destroy(bosses->object);
    World::RunFrame();
    // There are no trophies while the tables may be read, and 3 arrive just before the save. With
    // the tables first, HeatherGossip is still locked at that point, so loading has to check the
    // rules again before it applies her defeat.
    player->bossTrophies = 0;
    bosses = World::Create("BossModel")->Add<BossModel>();
    if (tablesFirst) World::RunFrame();
    player->bossTrophies = 3;
    bosses->LoadSaveDict(saved);
    if (!tablesFirst) {
      EXPECT_EQ(Defeated().size(), 3u) << "saved before it could be applied";
      World::RunFrame();
    }
    EXPECT_EQ(bosses->GetBossState(BossID::HeatherGossip), BossState::Defeated);
    EXPECT_EQ(bosses->GetBossState(BossID::CarloPunk), BossState::Locked) << "its rule is not met";
    // CarloPunk is locked but stays among the saved defeats, which makes 3. Writing only the
    // bosses now shown as Defeated would forget him.
    EXPECT_EQ(Defeated().size(), 3u) << "a table that asks too much may be followed by another";
    EXPECT_EQ(bosses->bossKills, 7);
    // The fourth trophy meets his rule, and TryUnlock takes him straight to Defeated because the
    // save remembers that he was beaten.
    player->bossTrophies = 4;
    const auto punk = bosses->GetBossInfo(BossID::CarloPunk);
    bosses->TryUnlock(*punk);
    EXPECT_EQ(punk->bossState, BossState::Defeated);
  }
}

TEST_F(BossModelTest, KeepsDefeatsOfBossesWithoutARow) {
  Json rows = BuiltIn("BossInfo");
  // Only the first row is left, so JackStuckUp has no entry to mark. His defeat must still be
  // written back.
  rows.erase(rows.begin() + 1, rows.end());
  StoreTable("BossInfo", rows);
  Start()->LoadSaveDict(Saved({{"defeatedBosses", {"DozOffice", "JackStuckUp"}}}));
  World::RunFrame();
  EXPECT_EQ(Defeated(), Json({"DozOffice", "JackStuckUp"}));
}

TEST_F(BossModelTest, CountsEveryKnockOut) {
  Start();
  World::RunFrame();
  player->bossTrophies = 2;
  bosses->GetBossInfo(BossID::HeatherGossip)->SetUpBossState();
  // Bosses without a row, such as Custom, count as knock-outs too. The count goes up by one for
  // each call, but no boss is marked as beaten by it.
  for (BossID boss : {BossID::HeatherGossip, BossID::Custom, BossID::DozMother})
    game->BossKilledDelegate(boss);
  EXPECT_EQ(bosses->bossKills, 3);
  EXPECT_EQ(bosses->GetBossState(BossID::HeatherGossip), BossState::Unlocked)
      << "he is beaten when his trophy is paid";
}

TEST_F(BossModelTest, NeverLosesAPlaceForAnOwnBoss) {
  // The main save holds only the number 3, so the model has to make three bosses with a default
  // look to fill the places.
  Start()->LoadSaveDict(Saved({{"customBosses", 3}}));
  ASSERT_EQ(bosses->GetCustomBossCount(), 3) << "their file is lost";
  bosses->SetCustomInfosCustomization(1, BossCustomizationCategory::Hat, ToInt(HatID::CrownDoz));
  bosses->SetCustomName(1, "Fred");
  // The places are 0 to 2, so 3 is out of range and the call is ignored.
  bosses->SetCustomName(3, "Nobody");
  EXPECT_EQ(bosses->GetCustomBoss(0)->hatID, HatID::None);
  EXPECT_EQ(bosses->GetCustomBoss(2)->hatID, HatID::None);
  EXPECT_FALSE(bosses->GetCustomBoss(3));

  Json file = ToJson(bosses->GetSecondarySaveDict());
  // Two places are spoiled: the last is cut off and the first is null. Both must be filled again,
  // the first in DozOffice's clothes, and Fred must stay at index 1 rather than move up.
  file["allCustomInfo"].erase(2);
  file["allCustomInfo"][0] = nullptr;
  bosses->LoadSecondarySaveDict(Saved(file));
  ASSERT_EQ(bosses->GetCustomBossCount(), 3) << "their file is older than the main one";
  EXPECT_EQ(bosses->GetCustomBoss(0)->clothingID, ClothingID::DozOffice);
  EXPECT_EQ(bosses->GetCustomBoss(1)->bossName, "Fred");
  // A file without the list changes nothing: the bosses already there are kept.
  bosses->LoadSecondarySaveDict(Saved(Json::object()));
  EXPECT_EQ(bosses->GetCustomBoss(1)->bossName, "Fred");
  EXPECT_EQ(ToJson(bosses->GetSaveDict())["customBosses"], 3);
}

TEST_F(BossModelTest, SaysLinesOfTheStage) {
  StoreTable("BossText", {{{"BossTextID", "Fart"}, {"TextEnglish", "TOOT"}},
                          {{"BossTextID", "Stage"}, {"TextEnglish", "AT_WORK"}, {"SecondaryKey", "Office"}},
                          {{"BossTextID", "Stage"}, {"TextEnglish", "LOST"}, {"SecondaryKey", "Nowhere"}},
                          {{"BossTextID", "Weapon"}, {"TextEnglish", "EGG"}, {"SecondaryKey", "Egg"}}});
  scene.AddAsleep<LocalizationModel>();
  Start();
  EXPECT_EQ(bosses->GetRandomBossText(BossTextID::Fart), "TOOT");
  EXPECT_EQ(bosses->GetRandomBossWeaponText(WeaponID::Egg), "EGG");
  EXPECT_EQ(bosses->GetRandomBossStageText(StageID::Stage1), "AT_WORK");
  // Stage31 finds the same line as Stage1, since both lead to the lines with the key Office.
  EXPECT_EQ(bosses->GetRandomBossStageText(StageID::Stage31), "AT_WORK") << "a mirror stage";
  Log::ClearEntries();
  // Where there is no line, the answer is an empty string and one log entry. The EGG line needs
  // its weapon, so asking for Weapon alone does not find it.
  EXPECT_EQ(bosses->GetRandomBossStageText(StageID::Stage45), "");
  EXPECT_EQ(bosses->GetRandomBossText(BossTextID::Weapon), "");
  ASSERT_EQ(Log::Entries().size(), 2u);
  EXPECT_EQ(Log::Entries()[0].text, "Key Stage45 not found in allStageText");
}
