/*
 * Checks the quick bar of weapons: its order, its length, how it follows selections and loaded
 * saves, and how touches on its icons are understood. The fixture registers bare weapon managers,
 * starts the game, selects one weapon and then shows the bar. Tests change the state through the
 * weapon controller, the favourites model or the icons' own buttons, and read the result with Bar.
 * That helper also compares the icons with the model's list and the icon cache, so every reading
 * checks that the three agree.
 */
#include <gmock/gmock.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/BubbleScript.h"
#include "core/GameController.h"
#include "core/StartGame.h"
#include "ui/HUD.h"
#include "weapons/framework/FavouritesModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/panels/FavouriteListItemScript.h"
#include "weapons/panels/FavouritesPanelScript.h"

namespace {
using testing::ElementsAre;
using enum WeaponID;

// The whole game with the quick bar in view, and weapons that need nothing but a name.
class FavouritesPanelTest : public testing::Test {
 protected:
  void SetUp() override {
    for (const WeaponID weapon : many) {
      // Each weapon gets a manager with nothing but its ID, under the path built from its name.
      // This happens before the game starts and before the first selection, so that these are the
      // ones found.
      Templates::Read("Prefabs/Weapons/" + ToName(weapon) + "WeaponManagerPrefab",
                      R"({"components": {"WeaponManager": {"weaponID": ")" + ToName(weapon) + R"("}}})");
    }
    StartGame();
    weapons = WeaponController::instance();
    weapons->SelectWeapon(Egg);  // before the bar is there
    HUD::instance()->SetFavouritesPanelHidden(false);
    World::RunFor(0.1f);
    bar = HUD::instance()->favouritesPanel->Get<FavouritesPanelScript>();
  }

  // What shows; it must agree with what is saved.
  std::vector<WeaponID> Bar() const {
    std::vector<WeaponID> shown;
    for (const auto& item : bar->scrollList->Items()) {
      shown.push_back(item->object->Get<FavouriteListItemScript>()->weapon);
    }
    EXPECT_EQ(shown, FavouritesModel::instance()->fullWeaponList);
    // The cache must hold one entry per icon shown; an entry left over from a removed icon would
    // make it larger.
    EXPECT_EQ(shown.size(), bar->weaponListCache.size());
    return shown;
  }
  // Time runs before the action is sent, so in a press followed by a second call, secondsBefore is
  // how long the finger was down.
  void Touch(WeaponID weapon, ControlAction action, float secondsBefore = 0) const {
    World::RunFor(secondsBefore);
    const Ref<Button> button = bar->weaponListCache.at(weapon)->buttonComponent;
    button->Touched(button, ControlTouch{action, 0, Vec3(0), true});
  }

  // Thirteen weapons, one more than the bar has room for. Egg stands first because the fixture has
  // already selected it.
  const std::vector<WeaponID> many{Egg,  Pencil, Tomato, Apple,    Dart,   Feather, Kiwi,
                                   Coin, Banana, Arrow,  Shuriken, Dagger, Spider};
  Ref<WeaponController> weapons;
  Ref<FavouritesPanelScript> bar;
};

TEST_F(FavouritesPanelTest, FavouritesComeFirstThenTheNewest) {
  EXPECT_THAT(Bar(), ElementsAre(Egg));
  weapons->SelectWeapon(Pencil);
  weapons->SelectWeapon(Tomato);
  EXPECT_THAT(Bar(), ElementsAre(Tomato, Pencil, Egg));
  const auto icon = bar->weaponListCache.at(Egg);
  weapons->AddFavouriteWeapon(Egg);
  EXPECT_THAT(Bar(), ElementsAre(Egg, Tomato, Pencil));
  // Making it a favourite moves the existing icon to the front; the same object must still be in
  // the cache.
  EXPECT_EQ(bar->weaponListCache.at(Egg), icon);
  weapons->SelectWeapon(Apple);
  EXPECT_THAT(Bar(), ElementsAre(Egg, Apple, Tomato, Pencil));
  // Selecting a weapon that the bar already shows moves the highlight but not the icon.
  weapons->SelectWeapon(Egg);
  EXPECT_THAT(Bar(), ElementsAre(Egg, Apple, Tomato, Pencil));
  EXPECT_TRUE(icon->selectedSprite->IsSwitchedOn());
  EXPECT_FALSE(bar->weaponListCache.at(Apple)->selectedSprite->IsSwitchedOn());
  weapons->RemoveFavouriteWeapon(Egg);
  EXPECT_THAT(Bar(), ElementsAre(Apple, Tomato, Pencil));
}

TEST_F(FavouritesPanelTest, TheThirteenthPushesTheOldestOut) {
  for (const WeaponID weapon : many) weapons->SelectWeapon(weapon);
  const std::vector<WeaponID> shown = Bar();
  // Newest first means the list reversed. Stopping one short of rend leaves out Egg, the oldest,
  // so twelve remain, from Spider down to Pencil.
  EXPECT_EQ(shown, std::vector<WeaponID>(many.rbegin(), many.rend() - 1));
}

TEST_F(FavouritesPanelTest, ASaveLoadedLaterFillsItAnew) {
  SaveDict save;
  save.Set("favouriteWeaponList", std::vector{Dart, Kiwi});
  FavouritesModel::instance()->LoadSaveDict(save);
  EXPECT_THAT(Bar(), ElementsAre(Dart, Kiwi));
  // These go straight into the queue without telling the bar, so the change announced next finds
  // three newer weapons that have no icon yet.
  for (const WeaponID weapon : {Pencil, Tomato, Apple}) weapons->recentlyUsedWeapons.Enqueue(weapon);
  GameController::instance()->WeaponChangedDelegate(Egg);  // belongs beyond the bar's end
  EXPECT_THAT(Bar(), ElementsAre(Dart, Kiwi, Egg));
}

TEST_F(FavouritesPanelTest, ATapSelectsAndAHoldMakesAFavourite) {
  weapons->SelectWeapon(Pencil);
  Touch(Egg, ControlAction::Press);
  // Released after 0.2 seconds, this is a plain tap and selects.
  Touch(Egg, ControlAction::Tap, 0.2f);
  EXPECT_EQ(weapons->lastSelectedWeapon, Egg);

  Touch(Pencil, ControlAction::Press);
  Touch(Pencil, ControlAction::Tap, 1.2f);
  EXPECT_TRUE(weapons->IsFavouriteWeapon(Pencil));
  // The release after a hold arrives as a tap too, but must not select the weapon as well.
  EXPECT_EQ(weapons->lastSelectedWeapon, Egg);

  // Dragging away or letting go elsewhere has to call the hold off. The further second would be
  // long enough to complete it, and Pencil must still be a favourite afterwards.
  for (const ControlAction end : {ControlAction::Drag, ControlAction::ReleasedOff}) {
    Touch(Pencil, ControlAction::Press);
    Touch(Pencil, end, 0.3f);
    World::RunFor(1);
    EXPECT_TRUE(weapons->IsFavouriteWeapon(Pencil));
  }
}

TEST_F(FavouritesPanelTest, TheBossSpeaksBesideTheBarAndTheMenu) {
  BossController::instance()->SpawnLastBoss();
  World::RunFor(1);
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  const auto bubble = World::FindFirst<BubbleScript>();
  ASSERT_TRUE(bubble);
  boss->ShowText("You call that a throw? My grandmother throws better!", 60);
  const Ref<SceneObject> corner = World::Create("Corner");
  corner->SetPosition({8, -2, 0});
  // The bubble is tied to a fixed point near the right edge, so that its place depends on the open
  // panels and not on where the boss wanders.
  bubble->SetBossTransform(corner);
  // Gives the bubble time to move, then returns the right end of what is drawn, in world units.
  const auto rightEnd = [&](float seconds) {
    World::RunFor(seconds);
    return bubble->object->Get<Renderer>()->WorldBounds().max.x;
  };
  // With neither bar nor menu in the way, the bubble may reach past x = 8. The open bar pushes it
  // to the left of the bar's own position, and the menu to below 2.
  EXPECT_GT(rightEnd(3), 8);
  bar->ToggleFavouritesPanel();
  EXPECT_LT(rightEnd(3), bar->object->Position().x);
  HUD::instance()->MenuButtonClicked();
  EXPECT_LT(rightEnd(3), 2);
}
}  // namespace
