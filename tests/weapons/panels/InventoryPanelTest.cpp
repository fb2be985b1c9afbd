/*
 * Checks trades in the inventory panel against the workshop, which counts the parts, and the
 * player, who holds the money. Buying takes diamonds and selling gives gold. A part is chosen
 * before the buttons are used; the first test then clicks them directly, the second sends a finger
 * to the button's place on the screen.
 */
#include <gtest/gtest.h>

#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "platform/input/Fingertip.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponWorkshop.h"
#include "weapons/panels/InventoryPanel.h"

TEST(InventoryPanelTest, BuysAndSellsTheChosenPart) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const Ref<PlayerModel> player = PlayerModel::instance();
  const Ref<WeaponWorkshop> workshop = WeaponWorkshop::instance();
  player->diamonds = 1000;
  // Starts at zero so that the gold after the sale is the sell price and nothing else.
  player->gold = 0;
  const Ref<InventoryPanel> panel = PanelModel::Open<InventoryPanel>("InventoryPanel");
  World::RunFor(0.5f);
  ASSERT_EQ(panel->allItems.size(), 25u);
  EXPECT_FALSE(panel->sellButton->IsEnabled());

  panel->SelectedPart(WeaponPartID::Fish);
  panel->buyButton->Click();
  EXPECT_EQ(workshop->GetWeaponPartCount(WeaponPartID::Fish), 1);
  EXPECT_EQ(player->diamonds, 1000 - workshop->GetWeaponPartBuyPrice(WeaponPartID::Fish));
  EXPECT_EQ(panel->allItems[WeaponPartID::Fish]->itemCountText->text, "1");
  EXPECT_TRUE(panel->sellButton->IsEnabled());

  panel->sellButton->Click();
  EXPECT_EQ(workshop->GetWeaponPartCount(WeaponPartID::Fish), 0);
  EXPECT_EQ(player->gold, workshop->GetWeaponPartSellPrice(WeaponPartID::Fish));
  EXPECT_FALSE(panel->sellButton->IsEnabled());

  panel->SelectedPart(WeaponPartID::DozBadge);  // to be earned
  EXPECT_FALSE(panel->buyButton->IsEnabled());
}

TEST(InventoryPanelTest, ASecondTapInHasteBuysNothing) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  PlayerModel::instance()->diamonds = 1000;
  const Ref<InventoryPanel> panel = PanelModel::Open<InventoryPanel>("InventoryPanel");
  panel->SelectedPart(WeaponPartID::Fish);
  World::RunFor(0.5f);
  const Vec3 button = panel->buyButton->object->Position();
  const Vec2 place(GameController::instance()->hudCamera->WorldToScreen(button));
  Fingertip finger;
  // Each round buys one part: the second tap, 0.1 s after the first, must be ignored. The 0.5 s
  // wait lets the next round's first tap count again, so the totals are 1 and 2, not 2 and 4.
  for (const int bought : {1, 2}) {
    finger.Tap(place);
    World::RunFor(0.1f);
    finger.Tap(place);
    EXPECT_EQ(WeaponWorkshop::instance()->GetWeaponPartCount(WeaponPartID::Fish), bought);
    World::RunFor(0.5f);
  }
}
