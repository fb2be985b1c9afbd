/*
 * Checks that choosing a skin only tries it on, while the paint button takes the money, puts the
 * skin on the rifle and closes the panel. The fixture opens the panel through the HUD, and the
 * tests compare the panel's currentCustomization with what WeaponModel holds as worn. The last
 * test stands outside the fixture because its table has to be on the server before the game
 * starts.
 */
#include <gtest/gtest.h>

#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/StoreTable.h"
#include "platform/network/LocalServer.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponCustomizationModel.h"
#include "weapons/framework/WeaponCustomizationSprite.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/panels/WeaponCustomizationPanel.h"
#include "weapons/panels/WeaponCustomizationPanelListItem.h"

namespace {
// The whole game with a rifle in the skin panel.
class WeaponCustomizationPanelTest : public testing::Test {
 protected:
  void SetUp() override {
    World::LoadScene("PlayScene");
    World::RunFor(1);
    hud = HUD::instance();
    hud->MenuButtonClicked();
    Show(WeaponID::AK47);
  }
  // Looks the panel up anew after each opening, so that Choose and the checks work on the one now
  // showing.
  void Show(WeaponID weapon) {
    hud->ShowWeaponCustomizationPanel(weapon);
    World::RunFor(0.2f);
    panel = World::FindFirst<WeaponCustomizationPanel>();
  }
  void Choose(WeaponCustomizationID skin) { panel->listIndex.at(skin)->clickAreaButton->Click(); }
  WeaponCustomizationID Worn() const { return WeaponModel::instance()->GetCustomization(WeaponID::AK47); }
  static WeaponCustomizationInfo& Skin(WeaponCustomizationID skin) {
    return *WeaponCustomizationModel::instance()->GetCustomizationInfo(skin);
  }

  Ref<HUD> hud;
  Ref<WeaponCustomizationPanel> panel;
};

TEST_F(WeaponCustomizationPanelTest, SellsASkinAndPutsItOn) {
  int sold = 0;
  // Counts announcements without looking at the skin, so soldBefore + 1 below means exactly one
  // for each purchase.
  GameController::instance()->UnlockedWeaponCustomizationDelegate.Subscribe(
      panel, [&](WeaponCustomizationCategory, WeaponCustomizationID) { ++sold; });
  // High enough that only the price can stand in the way here.
  PlayerModel::instance()->level = 99;
  for (const auto skin : {WeaponCustomizationID::ColourRed, WeaponCustomizationID::ColourGold}) {
    const bool isForCoins = Skin(skin).unlockType == CustomizationUnlockType::Coin;
    // A reference to the player's own field: setting it sets the balance, and the panel's
    // deduction shows through it.
    int& purse = isForCoins ? PlayerModel::instance()->gold : PlayerModel::instance()->diamonds;
    const int soldBefore = sold;
    const WeaponCustomizationID wornBefore = Worn();
    // One short of the price must be refused with the panel left open. A skin at 50 is tried with
    // 49, then with 57, which leaves 7.
    purse = Skin(skin).unlockPrice - 1;
    Choose(skin);
    panel->PaintButtonPressed();
    EXPECT_EQ(Worn(), wornBefore);
    EXPECT_TRUE(hud->WeaponCustomizationPanelShowing());

    purse = Skin(skin).unlockPrice + 7;
    panel->PaintButtonPressed();
    EXPECT_EQ(purse, 7);
    EXPECT_EQ(Worn(), skin);
    EXPECT_EQ(sold, soldBefore + 1);
    EXPECT_FALSE(hud->WeaponCustomizationPanelShowing());
    Show(WeaponID::AK47);
  }
  // Painting with an owned skin costs nothing, so the 7 left by the loop must still be there. The
  // check on diamonds relies on one of the two skins being sold for them.
  Choose(WeaponCustomizationID::ColourRed);  // his own by now
  panel->PaintButtonPressed();
  EXPECT_EQ(Worn(), WeaponCustomizationID::ColourRed);
  EXPECT_EQ(PlayerModel::instance()->diamonds, 7);
}

TEST_F(WeaponCustomizationPanelTest, TriesOnOnlyWhatTheLevelAllows) {
  PlayerModel::instance()->level = 1;
  Choose(WeaponCustomizationID::ColourDiamond);
  EXPECT_EQ(panel->currentCustomization, WeaponCustomizationID::None);
  Choose(WeaponCustomizationID::ColourRed);
  EXPECT_EQ(panel->currentCustomization, WeaponCustomizationID::ColourRed);
  EXPECT_FALSE(panel->NoCustomizationChanges());
  Show(WeaponID::Feather);  // which cannot be painted
  Choose(WeaponCustomizationID::ColourRed);
  EXPECT_TRUE(panel->NoCustomizationChanges());
}

TEST_F(WeaponCustomizationPanelTest, AsksBeforeAChoiceIsLost) {
  // Yes keeps the panel open and No lets it close with the choice dropped. Yes has to come first,
  // because the loop does not open the panel again.
  for (const char* answer : {"YesButton", "NoButton"}) {
    Choose(WeaponCustomizationID::ColourRed);
    panel->closeButton->Click();
    World::RunFor(0.5f);
    const Ref<SceneObject> question = World::Find("CustomizationConfirmPanel(Clone)");
    ASSERT_TRUE(question);
    question->Child(answer)->Get<Button>()->Click();
    World::RunFor(0.5f);
    EXPECT_FALSE(World::Find("CustomizationConfirmPanel(Clone)"));
    EXPECT_EQ(hud->WeaponCustomizationPanelShowing(), std::string(answer) == "YesButton");
  }
  EXPECT_EQ(Worn(), WeaponCustomizationID::None);
}

TEST(WeaponCustomizationPanelWithAnotherTable, LeavesOutWhatIsMissing) {
  LocalServer server;
  server.BecomeGameServer();
  StoreTable("WeaponCustomizationInfo",
             {{{"SkinID", "ColourRed"}, {"Category", "Category0"}, {"UnlockType", "Coin"}, {"Cost", 5}}});
  StartGame();
  // The worn skin is not in the table above, so the panel must fall back to None. With one skin in
  // the first category, the second category's button has to be hidden.
  WeaponModel::instance()->SetCustomization(WeaponID::AK47, WeaponCustomizationID::ColourGold);
  HUD::instance()->MenuButtonClicked();
  HUD::instance()->ShowWeaponCustomizationPanel(WeaponID::AK47);
  World::RunFor(0.2f);
  const auto panel = World::FindFirst<WeaponCustomizationPanel>();
  EXPECT_EQ(panel->currentCustomization, WeaponCustomizationID::None);
  EXPECT_TRUE(panel->categoryButtons[0]->object->IsActive());
  EXPECT_FALSE(panel->categoryButtons[1]->object->IsActive());
  EXPECT_EQ(Log::ExceptionCount(), 0);
}
}  // namespace
