/*
 * Checks that unlocked blood stays unlocked through saving and loading, and that the model fills
 * in what a save lacks.
 */
#include "boss/BloodCustomizationModel.h"
#include "core/PlayScene.h"

TEST(BloodCustomizationModel, KeepsWhatWasBoughtAndAddsWhatTheSaveLacks) {
  PlayScene scene;
  const auto blood = scene.Add<BloodCustomizationModel>();
  blood->LoadSaveDict(SaveDict());
  EXPECT_EQ(blood->bloodCustomizationInfo.size(), 6);
  blood->bloodCustomizationInfo.at(BloodID::Rainbow).SetToUnlocked();
  Json saved = blood->GetSaveDict();
  // Only Zombie is gone from the save, so loading must bring it back with its defaults: locked,
  // price 200.
  saved["bloodCustomizations"].erase("Zombie");
  blood->LoadSaveDict(saved.get<SaveDict>());
  EXPECT_TRUE(blood->bloodCustomizationInfo.at(BloodID::Rainbow).isUnlocked);
  EXPECT_FALSE(blood->bloodCustomizationInfo.at(BloodID::Zombie).isUnlocked);
  EXPECT_EQ(blood->bloodCustomizationInfo.at(BloodID::Zombie).unlockPrice, 200);
}
