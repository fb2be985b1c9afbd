/*
 * Checks the assembling of weapons from parts: what hurrying costs, how an assembly ends while the
 * game is closed or the clock is changed, and which parts drop. The fixture sets up the models, an
 * empty save and a player rich enough for every purchase. Tests about time stop the clock first,
 * so end times can be compared exactly. State passes between the workshop and the weapon model,
 * which is why loading a save comes before the workshop's first frame.
 */
#include "boss/BossScene.h"
#include "core/AudioController.h"
#include "core/ServerVarsModel.h"
#include "server/SecurityModel.h"
#include "stages/framework/MapModel.h"

namespace {

class WeaponWorkshopTest : public BossScene {
 protected:
  WeaponWorkshopTest() {
    scene.AddAsleep<ServerVarsModel>();
    scene.AddAsleep<MapModel>();
    scene.Add<AudioController>();
    workshop = WeaponWorkshop::instance();
    weapons->LoadSaveDict({});
    player->gold = 1000000;
    player->diamonds = 1000;
  }

  Ref<WeaponWorkshop> workshop;
  const DateTime noon = DateTime::Of(2026, 5, 1, 12);
};

TEST_F(WeaponWorkshopTest, HurryingAnAssemblyCostsByTheTimeLeft) {
  DateTime::StopClock(noon);
  // The price does not grow in step with the time: 60 minutes cost 36 diamonds, but 1440 minutes,
  // 24 times as long, cost only 63. One minute or less is free.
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
    // The clock stands still, so the whole assembly time is left when the price is asked.
    EXPECT_EQ(workshop->AssembleWeapon(rush.weapon, false), noon + TimeSpan::FromMinutes(rush.minutes));
    EXPECT_EQ(workshop->GetAssemblySpeedUpDiamondCost(rush.weapon), rush.diamonds) << rush.minutes;
    EXPECT_FALSE(weapons->HasWeapon(rush.weapon));
    workshop->SpeedUpAssembly(rush.weapon);
    EXPECT_TRUE(weapons->HasWeapon(rush.weapon));
    EXPECT_EQ(player->diamonds, before - rush.diamonds);
  }
}

TEST_F(WeaponWorkshopTest, AssembliesEndWhileTheGameIsClosed) {
  DateTime::StopClock(noon);
  weapons->SetAssembleTimeFromNarrator(WeaponID::UFO, 30);
  workshop->UpdateWeaponPartCountByOffset(weapons->GetWeaponInfo(WeaponID::UFO)->weaponParts[0].weaponPartID,
                                          50);
  const int gold = player->gold;
  workshop->AssembleWeapon(WeaponID::UFO, false);
  EXPECT_EQ(player->gold, gold - weapons->GetWeaponInfo(WeaponID::UFO)->unlockCost);
  // A default DateTime is the answer when no assembly was started.
  EXPECT_EQ(workshop->AssembleWeapon(WeaponID::UFO, false), DateTime());  // once at a time
  EXPECT_EQ(workshop->AssembleWeapon(WeaponID::USP, false), DateTime());  // is bought
  // Saved while the assembly is still under way, so that loading has something to finish.
  const SaveDict saved = weapons->GetSaveDict();
  // One minute past the 30 that the assembly takes.
  DateTime::StopClock(noon + TimeSpan::FromMinutes(31));
  weapons->LoadSaveDict(saved);
  workshop->OnFirstFrame();
  EXPECT_TRUE(weapons->HasWeapon(WeaponID::UFO));
  EXPECT_TRUE(workshop->WeaponIsNew(WeaponID::UFO));
  EXPECT_FALSE(workshop->IsWeaponAssembling(WeaponID::UFO));
  EXPECT_EQ(workshop->totalWeaponPartsCollected, 50);
  EXPECT_EQ(workshop->totalAssembleWeaponCount, 1);
}

TEST_F(WeaponWorkshopTest, AClockThatIsPutRightMakesNobodyWaitLonger) {
  SecurityModel::instance()->isTimeSynced = true;
  // The clock runs a year ahead when the assembly starts, so its end lies a year and 30 minutes
  // after noon. Once the clock is back at noon, resuming must cut the wait to the 30 minutes it
  // takes.
  DateTime::StopClock(noon + TimeSpan::FromDays(365));
  weapons->SetAssembleTimeFromNarrator(WeaponID::UFO, 30);
  workshop->AssembleWeapon(WeaponID::UFO, false);
  DateTime::StopClock(noon);
  workshop->OnAppPaused(false);
  EXPECT_EQ(workshop->GetWeaponAssemblyEndTime(WeaponID::UFO), noon + TimeSpan::FromMinutes(30));
}

TEST_F(WeaponWorkshopTest, PartsThatAreNeededDropMoreOften) {
  std::map<WeaponPartID, int> drawn;
  constexpr int DRAWS = 20000;
  for (int i = 0; i < DRAWS; ++i) ++drawn[workshop->GetRandomDroppedWeaponPart(ToInt(WeaponPartID::Map3))];
  EXPECT_NEAR(drawn[WeaponPartID::DozBadge], DRAWS * ServerVarsModel::dozBadgeChance, 60);
  EXPECT_GT(drawn[WeaponPartID::Map3], DRAWS * ServerVarsModel::mapPartChance * 0.8);
  EXPECT_EQ(drawn[WeaponPartID::Gold], 0);
  const int grain = drawn[WeaponPartID::Grain];
  ASSERT_GT(grain, 0);
  // With far more grain than before, the need for it sinks, so the same number of draws must bring
  // fewer.
  workshop->UpdateWeaponPartCountByOffset(WeaponPartID::Grain, 10000);
  // Saving and loading again comes before the second round of draws, so that it works from the new
  // part counts.
  weapons->LoadSaveDict(weapons->GetSaveDict());
  drawn.clear();
  for (int i = 0; i < DRAWS; ++i) ++drawn[workshop->GetRandomDroppedWeaponPart(ToInt(WeaponPartID::Map3))];
  EXPECT_LT(drawn[WeaponPartID::Grain], grain);
}

}  // namespace
