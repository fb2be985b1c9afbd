/*
 * Works the weapon menu as a player would: a tap on a cell buys a weapon, upgrades it or takes it
 * in hand, depending on what is owned and whether upgrade mode is on. The fixture starts the game,
 * opens the menu and finds cells by their weapon. Results are read from the cell's icons and
 * texts, from the models and from the weapon last selected. Assemblies, rewards and the server's
 * settings are set off by hand, by moving the clock or calling the delegates.
 */
#include <gtest/gtest.h>

#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "progression/KORewardsModel.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"
#include "weapons/panels/WeaponPanel.h"
#include "weapons/panels/WeaponPanelItem.h"

namespace {
// Made from parts, so its cell shows the assembly icon where others show a price.
constexpr WeaponID ASSEMBLED = WeaponID::BLLaserGun;

// The whole game with its menu open.
class WeaponPanelTest : public testing::Test {
 protected:
  void SetUp() override {
    // The pencil gets a template that can be read and the egg one that cannot, which makes the egg
    // the weapon that cannot be used. Both are read before the game starts.
    Templates::Read("Prefabs/Weapons/PencilWeaponManagerPrefab",
                    R"({"components": {"WeaponManager": {"weaponID": "Pencil"}}})");
    Templates::Read("Prefabs/Weapons/EggWeaponManagerPrefab", "a broken file");
    StartGame();
    hud = HUD::instance();
    weapons = WeaponModel::instance();
    hud->MenuButtonClicked();
    World::RunFor(1);
  }

  // Returns null when no cell holds the weapon. Tap uses the result unchecked, so it may be given
  // only weapons that have a cell.
  Ref<WeaponPanelItem> Cell(WeaponID weapon) const {
    for (const auto& cell : hud->weaponsPanel->GetAllBelow<WeaponPanelItem>(true)) {
      if (cell->weapon == weapon) return cell;
    }
    return nullptr;
  }
  void Tap(WeaponID weapon) const {
    if (!hud->IsMainMenuOpen()) hud->MenuButtonClicked();
    Cell(weapon)->selectButton->Click();
  }
  static int Gold() { return PlayerModel::instance()->gold; }
  // Goes through AddGold with the difference: from 700, SetGold(300) adds -400.
  static void SetGold(int gold) { PlayerModel::instance()->AddGold(gold - Gold()); }
  static WeaponID InHand() { return WeaponController::instance()->lastSelectedWeapon; }
  // The price's parent is what gets switched off, and the text may keep its old value, so an empty
  // string here means that no price is shown.
  static std::string PriceOf(const Ref<WeaponPanelItem>& cell) {
    return cell->priceText->object->Parent()->IsSwitchedOn() ? cell->priceText->text : "";
  }

  Ref<HUD> hud;
  Ref<WeaponModel> weapons;
};

TEST_F(WeaponPanelTest, AWeaponBoughtIsPaidForAndInHand) {
  SetGold(1000);
  EXPECT_EQ(PriceOf(Cell(WeaponID::Pencil)), "300");
  EXPECT_FALSE(hud->favouritesPanel->IsActive()) << "nothing to choose from";
  Tap(WeaponID::Pencil);
  EXPECT_TRUE(hud->favouritesPanel->IsActive());
  EXPECT_EQ(Gold(), 700);
  EXPECT_EQ(InHand(), WeaponID::Pencil);
  EXPECT_FALSE(hud->IsMainMenuOpen());
  EXPECT_EQ(PriceOf(Cell(WeaponID::Pencil)), "");

  // Clicked directly, because Tap would first open the menu again.
  Cell(WeaponID::Thumbtack)->selectButton->Click();
  EXPECT_EQ(Gold(), 700) << "the menu is leaving";

  Tap(WeaponID::Tomato);  // too dear
  EXPECT_EQ(Gold(), 700);
  EXPECT_FALSE(weapons->HasWeapon(WeaponID::Tomato));
  EXPECT_EQ(InHand(), WeaponID::Pencil);
}

TEST_F(WeaponPanelTest, AWeaponThatCannotBeUsedCannotBeBought) {
  // Far more than needed, so that a refusal cannot be for lack of gold, neither when buying nor in
  // upgrade mode.
  SetGold(100000);
  Tap(WeaponID::Egg);
  GameController::instance()->UpgradeButtonClickedDelegate(true);
  Tap(WeaponID::Egg);
  EXPECT_EQ(Gold(), 100000);
  EXPECT_TRUE(Cell(WeaponID::Egg)->lockedIcon->IsSwitchedOn());
  EXPECT_EQ(PriceOf(Cell(WeaponID::Egg)), "");
}

TEST_F(WeaponPanelTest, AnUpgradeEndsTheUpgradeModeWhetherItSucceedsOrNot) {
  // Exactly the pencil's price, so the purchase leaves nothing.
  SetGold(300);
  Tap(WeaponID::Pencil);
  // The first round cannot pay the 1500 and the level stays; the second pays it from 1600 and
  // leaves the 100 checked below. Upgrade mode must be off after both.
  for (const auto& [gold, level] : {std::pair{0, WeaponLevel::Unlocked}, {1600, WeaponLevel::Upgraded}}) {
    SetGold(gold);
    if (!hud->IsMainMenuOpen()) hud->MenuButtonClicked();
    hud->UpgradeButtonClicked();
    EXPECT_EQ(PriceOf(Cell(WeaponID::Pencil)), "1500");
    Tap(WeaponID::Pencil);
    EXPECT_FALSE(hud->IsUpgrading());
    EXPECT_EQ(PriceOf(Cell(WeaponID::Pencil)), "");
    EXPECT_NE(PriceOf(Cell(WeaponID::Tomato)), "");  // still for sale
    EXPECT_EQ(weapons->GetWeaponLevel(WeaponID::Pencil), level);
  }
  EXPECT_EQ(Gold(), 100);
  EXPECT_TRUE(Cell(WeaponID::Pencil)->upgradedStar->IsSwitchedOn());
}

TEST_F(WeaponPanelTest, AnAssemblyCountsDownAndLeavesANewWeapon) {
  const DateTime start = DateTime::UtcNow();
  // With the clock stopped, the timer text stays exact while the world runs.
  DateTime::StopClock(start);
  const Ref<WeaponPanelItem> cell = Cell(ASSEMBLED);
  EXPECT_TRUE(cell->assemblyIcon->IsSwitchedOn());
  for (const bool isUpgrading : {true, false}) {  // the price and the parts share one place
    GameController::instance()->UpgradeButtonClickedDelegate(isUpgrading);
    EXPECT_EQ(cell->assemblyIcon->IsSwitchedOn(), !isUpgrading);
    EXPECT_EQ(cell->priceText->object->Parent()->IsSwitchedOn(), isUpgrading);
  }
  EXPECT_EQ(PriceOf(cell), "");
  // More than a day, to show that the hours run on past 24: 90309 seconds read as 25:05:09.
  const TimeSpan time = TimeSpan::FromSeconds(25 * 3600 + 5 * 60 + 9);
  WeaponWorkshop::instance()->weaponAssemblyTimers[ASSEMBLED] = DateTime::UtcNow() + time;
  // The timer was written straight into the workshop, so the cell is set up again to take it in.
  cell->Initialize(ASSEMBLED);
  World::RunFor(0.1f);
  EXPECT_EQ(cell->assemblyTimerText->text, "25:05:09");
  EXPECT_FALSE(cell->assemblyIcon->IsSwitchedOn());

  // Moves the stopped clock 1.5 s past the end; the workshop is then told to look at its timers.
  DateTime::StopClock(start + time + TimeSpan::FromSeconds(1.5));
  WeaponWorkshop::instance()->UpdateAssemblyTimers();
  World::RunFor(1);
  EXPECT_FALSE(cell->assemblyTimerText->object->IsSwitchedOn());
  EXPECT_TRUE(cell->newIcon->IsSwitchedOn());
  Tap(ASSEMBLED);
  EXPECT_EQ(InHand(), ASSEMBLED);
  EXPECT_FALSE(cell->newIcon->IsSwitchedOn());
}

TEST_F(WeaponPanelTest, ARewardedWeaponComesToHand) {
  weapons->RewardWeapon(WeaponID::Tomato);
  // The weapon is already owned when this goes out; the announcement is what must bring it to hand
  // and close the menu.
  KORewardsModel::instance()->KOWeaponRewardedDelegate(WeaponID::Tomato);
  EXPECT_EQ(InHand(), WeaponID::Tomato);
  EXPECT_FALSE(hud->IsMainMenuOpen());
}

TEST_F(WeaponPanelTest, GunsLeaveWhenTheServerSaysSo) {
  const Ref<WeaponPanel> panel = hud->weaponsPanel->Get<WeaponPanel>();
  const auto& toggles = panel->weaponCategoriesGroup->Toggles();
  // Ends on false, so the static hideGuns does not stay set for later tests.
  for (const bool hidden : {true, false}) {
    // The announcement comes before the new value, so the panel has to pick the value up during
    // the 2.1 s that follow.
    GameController::instance()->InfoDocUpdatedDelegate("ServerVarsInfo");
    ServerVarsModel::hideGuns = hidden;  // as that table says
    World::RunFor(2.1f);
    EXPECT_EQ(toggles[ToInt(WeaponCategory::Gun)]->object->IsSwitchedOn(), !hidden);
    // The animal toggle moves to 0 to close the gap the guns leave, and back to 1.85 when they
    // return.
    EXPECT_FLOAT_EQ(toggles[ToInt(WeaponCategory::Animal)]->object->LocalPosition().x, hidden ? 0 : 1.85f);
  }
  EXPECT_EQ(panel->weaponCategoriesGroup->SelectedIndex(), ToInt(WeaponCategory::Office));
}
}  // namespace
