#include <gmock/gmock.h>

#include "boss/BossScene.h"
#include "core/AudioController.h"
#include "core/ServerVarsModel.h"
#include "stages/framework/MapModel.h"
#include "weapons/framework/WeaponModel.h"

namespace {

class Workshop : public BossScene {
 protected:
  Workshop() {
    scene.AddAsleep<ServerVarsModel>();
    scene.AddAsleep<MapModel>();
    scene.Add<AudioController>();
    weapons->GetWeaponInfo(WeaponID::None);  // reads the tables
    Log::ClearEntries();
    player->gold = 1000000;
    player->diamonds = 1000;
  }
  ~Workshop() override { DateTime::StopClock(std::nullopt); }

  const DateTime noon = DateTime::Of(2026, 5, 1, 12);
};

TEST_F(Workshop, ANewWeaponIsCountedAndAnnounced) {
  std::vector<WeaponID> announced;
  weapons->gotNewWeaponDelegate.Subscribe(weapons, [&](WeaponID weapon) { announced.push_back(weapon); });
  EXPECT_EQ(weapons->GetWeaponLevel(WeaponID::USP), WeaponLevel::Locked);
  EXPECT_TRUE(weapons->RewardWeapon(WeaponID::USP));
  EXPECT_FALSE(weapons->RewardWeapon(WeaponID::USP));
  EXPECT_THAT(announced, testing::ElementsAre(WeaponID::USP));
  EXPECT_EQ(weapons->numUnlockedWeapon, 1);
  EXPECT_EQ(weapons->GetWeaponCategoryCount(WeaponCategory::Gun), 1);
  EXPECT_EQ(weapons->GetWeaponCategoryCount(WeaponCategory::Magic), 0);
}

TEST_F(Workshop, HurryingAnAssemblyCostsByTheTimeLeft) {
  DateTime::StopClock(noon);
  struct Case {
    WeaponID weapon;
    float minutes;
    int diamonds;
  };
  for (const Case& rush : {Case{WeaponID::MakeItRain, 60, 36}, Case{WeaponID::DankMemes, 10, 20},
                           Case{WeaponID::SplatoonGun, 2, 6}, Case{WeaponID::RecordGun, 1440, 63},
                           Case{WeaponID::SteampunkGun, 1, 0}, Case{WeaponID::BeamGun, 0.5f, 0}}) {
    weapons->SetAssembleTimeFromNarrator(rush.weapon, rush.minutes);
    const int before = player->diamonds;
    EXPECT_EQ(weapons->AssembleWeapon(rush.weapon, false), noon + TimeSpan::FromMinutes(rush.minutes));
    EXPECT_EQ(weapons->GetAssemblySpeedUpDiamondCost(rush.weapon), rush.diamonds) << rush.minutes;
    EXPECT_FALSE(weapons->HasWeapon(rush.weapon));
    weapons->SpeedUpAssembly(rush.weapon);
    EXPECT_TRUE(weapons->HasWeapon(rush.weapon));
    EXPECT_EQ(player->diamonds, before - rush.diamonds);
  }
}

TEST_F(Workshop, AssembliesEndWhileTheGameIsClosed) {
  DateTime::StopClock(noon);
  weapons->SetAssembleTimeFromNarrator(WeaponID::UFO, 30);
  weapons->UpdateWeaponPartCountByOffset(weapons->GetWeaponInfo(WeaponID::UFO)->weaponParts[0].weaponPartID,
                                         50);
  const int gold = player->gold;
  weapons->AssembleWeapon(WeaponID::UFO, false);
  EXPECT_EQ(player->gold, gold - weapons->GetWeaponInfo(WeaponID::UFO)->unlockCost);
  EXPECT_EQ(weapons->AssembleWeapon(WeaponID::UFO, false), DateTime());  // once at a time
  EXPECT_EQ(weapons->AssembleWeapon(WeaponID::USP, false), DateTime());  // is bought
  const SaveDict saved = weapons->GetSaveDict();
  DateTime::StopClock(noon + TimeSpan::FromMinutes(31));
  weapons->LoadSaveDict(saved);
  EXPECT_TRUE(weapons->HasWeapon(WeaponID::UFO));
  EXPECT_TRUE(weapons->WeaponIsNew(WeaponID::UFO));
  EXPECT_FALSE(weapons->IsWeaponAssembling(WeaponID::UFO));
  EXPECT_EQ(weapons->totalWeaponPartsCollected, 50);
  EXPECT_EQ(weapons->totalAssembleWeaponCount, 1);
}

TEST_F(Workshop, PartsThatAreNeededDropMoreOften) {
  std::map<WeaponPartID, int> drawn;
  constexpr int DRAWS = 20000;
  for (int i = 0; i < DRAWS; ++i) ++drawn[weapons->GetRandomDroppedWeaponPart(ToInt(WeaponPartID::Map3))];
  EXPECT_NEAR(drawn[WeaponPartID::DozBadge], DRAWS * ServerVarsModel::dozBadgeChance, 60);
  EXPECT_GT(drawn[WeaponPartID::Map3], DRAWS * ServerVarsModel::mapPartChance * 0.8);
  EXPECT_EQ(drawn[WeaponPartID::Gold], 0);
  const int grain = drawn[WeaponPartID::Grain];
  ASSERT_GT(grain, 0);
  weapons->UpdateWeaponPartCountByOffset(WeaponPartID::Grain, 10000);
  weapons->LoadSaveDict(weapons->GetSaveDict());
  drawn.clear();
  for (int i = 0; i < DRAWS; ++i) ++drawn[weapons->GetRandomDroppedWeaponPart(ToInt(WeaponPartID::Map3))];
  EXPECT_LT(drawn[WeaponPartID::Grain], grain);
}

}  // namespace
