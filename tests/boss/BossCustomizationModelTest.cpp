/*
 * Tests the model of the items a boss can wear, which joins two sources: a table of items, read on
 * the first frame, and a save that lists what the player owns. One test uses the built-in table
 * and the other stores its own before that frame. Owned items must survive even when the table has
 * no row for them.
 */
#include "boss/BossCustomizationController.h"
#include "boss/BossCustomizationModel.h"
#include "boss/BossScene.h"

class WardrobeTest : public BossScene {
 protected:
  static Json Row(const char* category, const char* name, int unlocked) {
    return {{"CategoryID", category},
            {"Name", name},
            {"UnlockType", "Coin"},
            {"UnlockCost", 50},
            {"Unlocked", unlocked}};
  }
  Json Owned() { return ToJson(wardrobe->GetSaveDict())["allSavedCustomizations"]; }

  Ref<BossCustomizationModel> wardrobe = scene.Add<BossCustomizationModel>();
};

TEST_F(WardrobeTest, HoldsEveryItem) {
  World::RunFrame();
  EXPECT_EQ(Errors(), 0);
  for (auto category : ValuesIn<BossCustomizationCategory>()) {
    if (category == BossCustomizationCategory::NewBoss) continue;
    EXPECT_FALSE(wardrobe->GetLayoutsFor(category).empty()) << ToName(category);
    const auto items = wardrobe->GetOrderedCustomizationInfoFrom(category);
    EXPECT_EQ(items.size(), wardrobe->GetAllCustomizationInfoFrom(category).size());
    EXPECT_GT(items.size(), 7u);
  }
  EXPECT_THROW(wardrobe->GetCustomizationInfo(BossCustomizationCategory::Hat, 1), std::out_of_range);
}

TEST_F(WardrobeTest, KeepsWhatThePlayerOwns) {
  // Of these rows two hats and a shoe are left. The second CrownDoz yields to the first, Teapot is
  // not a known hat, and the NewBoss row does not count as an unlocked item.
  StoreTable("BossCustomizationInfo",
             {Row("Hat", "CrownDoz", 0), Row("Hat", "DozTuxedo", 0), Row("Hat", "CrownDoz", 1),
              Row("Hat", "Teapot", 1), Row("NewBoss", "DozOffice", 1), Row("Shoe", "DozOffice", 1)});
  const Json saved{{"Hat", {ToInt(HatID::DozTuxedo), ToInt(HatID::KatieAngel)}},
                   {"Nose", {ToInt(NoseID::HarryElf)}}};
  wardrobe->LoadSaveDict(Saved({{"allSavedCustomizations", saved}}));
  // A save made this early must hand back what was loaded, or the player would lose it.
  EXPECT_EQ(Owned(), saved) << "the table has not been read yet";
  World::RunFrame();
  const auto hats = wardrobe->GetOrderedCustomizationInfoFrom(BossCustomizationCategory::Hat);
  ASSERT_EQ(hats.size(), 2u);
  EXPECT_FALSE(hats[0]->isUnlocked) << "the first row counts";
  EXPECT_TRUE(hats[1]->isUnlocked) << "the save knows better than the row";
  // The two are DozTuxedo, from the save, and the shoe, unlocked by its row. KatieAngel and
  // HarryElf are owned but have no row, so they are not counted.
  EXPECT_EQ(wardrobe->GetTotalUnlockedCustomization(), 2);

  scene.Add<BossCustomizationController>()->UnlockCustomization(BossCustomizationCategory::Hat,
                                                                ToInt(HatID::CrownDoz));
  const Json owned = Owned();
  // KatieAngel, the hat without a row, comes first, followed by the two that have one.
  EXPECT_EQ(owned["Hat"], Json({ToInt(HatID::KatieAngel), ToInt(HatID::CrownDoz), ToInt(HatID::DozTuxedo)}));
  EXPECT_EQ(owned["Nose"], saved["Nose"]) << "items without a row stay";
  EXPECT_EQ(owned["Shoe"].size(), 1u);
  EXPECT_EQ(std::ranges::count(Log::Entries(), "Customization Enum Teapot does not exist   theCategory:Hat",
                               &LogEntry::text),
            1);
}
