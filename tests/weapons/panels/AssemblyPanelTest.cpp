/*
 * Plays through the panel that assembles a weapon from parts and gold or buys what is missing with
 * diamonds. The fixture starts the whole game with the clock stopped, takes away all gold and
 * opens the panel; each test then sets the player's means and clicks real buttons. A click must
 * act on what the player owns at that moment, not on what he had when the panel opened. The
 * callback passed in Open counts successful deals, so a refused click must leave refreshes alone.
 */
#include <gtest/gtest.h>

#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"
#include "weapons/panels/AssemblyPanel.h"

namespace {
constexpr WeaponID WEAPON = WeaponID::BLLaserGun;

// The whole game, with the panel open on a weapon for which the player has nothing.
class AssemblyPanelTest : public testing::Test {
 protected:
  void SetUp() override {
    DateTime::StopClock(DateTime::Of(2026, 3, 1));
    StartGame();
    HUD::instance()->MenuButtonClicked();
    World::RunFor(1);
    info = *WeaponModel::instance()->GetWeaponInfo(WEAPON);
    SetGold(0);
    Open();
  }

  void Open() {
    // Can be called again in the middle of a test to show the panel with the current means; the
    // panel is then looked up afresh.
    HUD::instance()->ShowAssemblyPanel(WEAPON, [this] { ++refreshes; });
    panel = World::FindFirst<AssemblyPanel>();
  }
  static Ref<PlayerModel> Player() { return PlayerModel::instance(); }
  // Adds the difference, so the balance ends at exactly the given amount: from 30, SetGold(5) adds
  // -25.
  static void SetGold(int gold) { Player()->AddGold(gold - Player()->gold); }
  void GiveParts() const {
    for (const WeaponPart& part : info.weaponParts) {
      WeaponWorkshop::instance()->UpdateWeaponPartCountByOffset(part.weaponPartID, part.weaponPartCount);
    }
  }

  WeaponInfo info;
  Ref<AssemblyPanel> panel;
  int refreshes = 0;
};
}  // namespace

TEST_F(AssemblyPanelTest, DiamondsBuyWhatIsMissingAndTheWeaponIsInHand) {
  const int price = panel->GetDiamondCostForMissingItems();
  ASSERT_GT(price, 0);
  Player()->AddDiamond(price - 1 - Player()->diamonds);
  panel->getItNowButton->Click();
  EXPECT_EQ(Player()->diamonds, price - 1) << "one too few";
  EXPECT_FALSE(WeaponModel::instance()->HasWeapon(WEAPON));

  Player()->AddDiamond(1);
  panel->getItNowButton->Click();
  EXPECT_EQ(Player()->diamonds, 0);
  EXPECT_EQ(Player()->gold, 0);
  EXPECT_TRUE(WeaponModel::instance()->HasWeapon(WEAPON));
  EXPECT_EQ(WeaponController::instance()->lastSelectedWeapon, WEAPON);
  // One callback for two clicks: the refused one must not report anything.
  EXPECT_EQ(refreshes, 1);
}

TEST_F(AssemblyPanelTest, AssemblyTakesWhatIsThereWhenTheButtonIsPressed) {
  GiveParts();
  SetGold(info.unlockCost + 5);
  Open();
  ASSERT_TRUE(panel->assembleButton->object->IsActive());

  SetGold(info.unlockCost - 1);  // spent elsewhere while the panel was open
  panel->assembleButton->Click();
  EXPECT_EQ(Player()->gold, info.unlockCost - 1);
  EXPECT_FALSE(WeaponWorkshop::instance()->IsWeaponAssembling(WEAPON));
  EXPECT_TRUE(panel->getItNowButton->object->IsActive()) << "the panel shows how it stands now";

  SetGold(info.unlockCost + 5);
  // The refused click has left the panel offering the diamond purchase, so it is opened again to
  // bring back the assemble button.
  Open();
  panel->assembleButton->Click();
  EXPECT_EQ(Player()->gold, 5);
  EXPECT_TRUE(WeaponWorkshop::instance()->IsWeaponAssembling(WEAPON));
  EXPECT_EQ(refreshes, 1);
  EXPECT_FALSE(HUD::instance()->AssemblyPanelShowing());
}

TEST_F(AssemblyPanelTest, TheWaitIsCountedDownAndThePanelLeavesWithIt) {
  const DateTime end = DateTime::UtcNow() + TimeSpan::FromHours(26);
  HUD::instance()->ShowAssemblySpeedUpPanel(WEAPON, end, nullptr);
  World::RunFor(1);
  // With the clock stopped, the second just simulated takes nothing off the wait. Hours run on
  // past 24 instead of turning into days.
  EXPECT_EQ(panel->assemblyTimeLeftText->text, "26:00:00");
  // The clock is moved by hand to 1.5 seconds past the end, and the panel has to notice this by
  // itself and close.
  DateTime::StopClock(end + TimeSpan::FromSeconds(1.5));
  World::RunFor(1);
  EXPECT_FALSE(HUD::instance()->AssemblyPanelShowing());
}
