/*
 * Tests the record of a boss's look, name, reward and unlock rule. It is written in two forms. The
 * one for other players holds the look and is refused whole if a value is bad, while the one for
 * the save holds more and replaces only the damaged fields. The remaining tests cover the
 * translated name, the unlock rules and changes of clothes.
 */
#include "boss/BossInfo.h"
#include "boss/BossScene.h"
#include "core/LocalizationModel.h"

class BossInfoTest : public BossScene {};

TEST_F(BossInfoTest, TravelsToOtherPlayers) {
  BossInfo doz(BossLook::Plain(BossID::DozOffice));
  doz.SetName("Big \"D\"");
  const Json dict = doz.GetDict();
  EXPECT_EQ(dict.size(), 14u);
  EXPECT_EQ(dict["BossID"], "DozOffice");
  EXPECT_EQ(dict["NoseID"], "None");
  // Extra keys such as the weapon must not keep the look from being read. The boss arrives as
  // Locked, since his state is not taken from the sender.
  Json message = dict;
  message["weapon"] = "Pencil";  // messages hold more than the look
  const auto arrived = BossInfo::FromDict(message);
  ASSERT_TRUE(arrived);
  EXPECT_TRUE(doz.CompareTo(arrived));
  EXPECT_EQ(arrived->bossName, doz.bossName);
  EXPECT_EQ(arrived->bossState, BossState::Locked);

  // Absent keys are no error, unlike bad values: the fields just stay at None or 0.
  const auto blank = BossInfo::FromDict({{"BossName", "Nobody"}});
  EXPECT_EQ(blank->bossID, BossID::None);
  EXPECT_EQ(blank->GetCustomization(BossCustomizationCategory::Clothes), 0);
}

TEST_F(BossInfoTest, DropsALookItDoesNotKnow) {
  // Enums are accepted by name only, so 7, "7" and null all fail. The last case has two unknown
  // names but still gives one log entry, because reading stops at the first.
  for (const Json& bad :
       {Json{{"HatID", "Teapot"}}, Json{{"HatID", "7"}}, Json{{"HatID", 7}}, Json{{"SkinID", nullptr}},
        Json{{"BossName", 5}}, Json{{"HatID", "Teapot"}, {"SkinID", "Striped"}}}) {
    Log::ClearEntries();
    EXPECT_FALSE(BossInfo::FromDict(bad)) << bad;
    EXPECT_EQ(Log::Entries().size(), 1u) << bad;
  }
}

TEST_F(BossInfoTest, OnlyATypedNameIsTheSameInAllLanguages) {
  // A name that is a known key is shown in the current language, even on a Custom boss. "Big D" is
  // no key and is shown as typed.
  scene.Add<LocalizationModel>()->currentLanguage = Language::German;
  // That of a friend's boss has travelled as he is: dressed piece by piece.
  for (const auto& [boss, name, shown] : {std::tuple(BossID::DaveLegal, "DaveLegal", "Anwalt Dave"),
                                          {BossID::Custom, "DaveLegal", "Anwalt Dave"},
                                          {BossID::Custom, "Big D", "Big D"}}) {
    BossInfo info(BossLook::Plain(boss));
    info.SetName(name);
    EXPECT_EQ(info.ShownName(), shown);
  }
}

TEST_F(BossInfoTest, IsSavedWhole) {
  BossInfo boss(BossLook::Plain(BossID::DozOffice));
  boss.rewardType2 = BossRewardType::WeaponPart;
  boss.rewardID2 = WeaponPartID::Glue;
  boss.rewardCount2 = 3;
  Json saved = boss;
  EXPECT_EQ(saved.size(), 28u);
  EXPECT_EQ(saved["skinID"], "White");
  EXPECT_EQ(saved["bossBeaten"], true);
  const BossInfo loaded = saved;
  EXPECT_EQ(Json(loaded), saved);

  // The unknown hat becomes None and the erased mouth gets its default, while the hair keeps its
  // saved value. One bad field must not cost the player the whole boss.
  saved["hatID"] = "Teapot";
  saved.erase("mouthID");
  const BossInfo damaged = saved;
  EXPECT_EQ(damaged.hatID, HatID::None);
  EXPECT_EQ(damaged.mouthID, MouthID{});
  EXPECT_EQ(damaged.hairID, HairID::DozOffice);
}

TEST_F(BossInfoTest, IsUnlockedByItsRule) {
  weapons->GetWeaponInfo(WeaponID::Pencil);  // reads the table
  for (WeaponID weapon : {WeaponID::Pencil, WeaponID::Egg, WeaponID::Uzi}) weapons->UnlockWeapon(weapon);
  player->level = 12;
  player->bossTrophies = 4;
  using enum BossUnlockRequirement;
  // Three weapons are unlocked, so a count of 3 is met and 4 is not. Limits are inclusive: level
  // 12 meets a rule of 12, and 4 trophies meet a rule of 4. A weapon name that does not exist
  // leaves the boss locked.
  const struct {
    BossUnlockRequirement rule;
    const char* id;
    int count;
    bool isMet;
  } cases[] = {{None, "", 0, true},
               {Weapon, "Egg", 0, true},
               {Weapon, "Nuke", 0, false},
               {Weapon, "Teapot", 0, false},
               {WeaponCount, "", 3, true},
               {WeaponCount, "", 4, false},
               {WeaponCategoryCount, "Office", 2, true},
               {WeaponCategoryCount, "Gun", 2, false},
               {Level, "", 12, true},
               {Level, "", 13, false},
               {BossTrophy, "", 4, true},
               {BossTrophy, "", 5, false}};
  for (const auto& [rule, id, count, isMet] : cases) {
    BossInfo boss(BossLook::Plain(BossID::JackStuckUp));
    boss.unlockRequirement = rule;
    boss.unlockID = id;
    boss.unlockCount = count;
    boss.SetBossStateDefeated();
    EXPECT_EQ(boss.bossState, BossState::Locked) << "nobody beats a locked boss";
    boss.SetUpBossState();
    EXPECT_EQ(boss.bossState, isMet ? BossState::Unlocked : BossState::Locked) << ToName(rule) << id << count;
  }
}

TEST_F(BossInfoTest, ChangesItsClothes) {
  scene.Add<BossCustomizationModel>();
  World::RunFrame();
  BossInfo boss(BossLook::Plain(BossID::Custom));
  boss.SetCustomization(BossCustomizationCategory::Hat, ToInt(HatID::CrownDoz));
  EXPECT_EQ(boss.hatID, HatID::CrownDoz);
  boss.SetCustomization(BossCustomizationCategory::Nose, ToInt(NoseID::DmitryLoud));
  EXPECT_EQ(boss.faceBlemishID, FaceBlemishID::DmitryLoud) << "it comes with the nose";
  // NewBoss has no field in the look: setting it does nothing, and reading it gives -1.
  boss.SetCustomization(BossCustomizationCategory::NewBoss, 3);
  EXPECT_EQ(boss.GetCustomization(BossCustomizationCategory::NewBoss), -1);
  for (int voice : {2, 0, 3}) boss.SetVoice(voice);
  EXPECT_EQ(boss.bossVoiceID, BossVoiceID::Female1);
}
