/*
 * Rewards a weapon on an empty save and checks its lock state, the counts and the announcement.
 */
#include <gmock/gmock.h>

#include "boss/BossScene.h"

namespace {

using WeaponModelTest = BossScene;

TEST_F(WeaponModelTest, ANewWeaponIsCountedAndAnnounced) {
  weapons->LoadSaveDict({});  // a new game
  std::vector<WeaponID> announced;
  weapons->gotNewWeaponDelegate.Subscribe(weapons, [&](WeaponID weapon) { announced.push_back(weapon); });
  EXPECT_EQ(weapons->GetWeaponLevel(WeaponID::USP), WeaponLevel::Locked);
  EXPECT_TRUE(weapons->RewardWeapon(WeaponID::USP));
  // The second reward of the same weapon returns false, and the checks below show that it is
  // neither announced nor counted again.
  EXPECT_FALSE(weapons->RewardWeapon(WeaponID::USP));
  EXPECT_THAT(announced, testing::ElementsAre(WeaponID::USP));
  EXPECT_EQ(weapons->numUnlockedWeapon, 1);
  EXPECT_EQ(weapons->GetWeaponCategoryCount(WeaponCategory::Gun), 1);
  EXPECT_EQ(weapons->GetWeaponCategoryCount(WeaponCategory::Magic), 0);
}

}  // namespace
