/*
 * Follows the weapon controller through its bookkeeping: which weapon a finger works with, how
 * many things may be in play, when a weapon that was put away is removed, and which ones are
 * remembered. A finger is tied to the weapon, or the thing, it began on, and choosing another
 * weapon does not change that until it is lifted. The tests therefore number their fingers and
 * lift them with care. Things are handed to RegisterWeapon in order of age, and that order decides
 * what goes first when there are too many.
 */
#include <gmock/gmock.h>

#include "weapons/Armed.h"
#include "weapons/framework/WeaponController.h"

namespace {

using WeaponControllerTest = Armed;

TEST_F(WeaponControllerTest, AFingerKeepsTheWeaponItBeganWith) {
  Take(WeaponID::Uzi);
  Press(leftOfBoss, 0.3f, 0);
  Take(WeaponID::Tomato);
  Tap(rightOfBoss, 1);
  // Finger 0 has been down since before the change, so it must still be firing the Uzi.
  KeepDown(leftOfBoss, 0.05f, 0);
  std::set<WeaponID> flying;
  for (const auto& weapon : InPlay()) flying.insert(weapon->weaponID);
  // A set is kept in order of its values, so the names stand here by number and not by when they
  // were fired.
  EXPECT_THAT(flying, testing::ElementsAre(WeaponID::Tomato, WeaponID::Uzi));
  EXPECT_EQ(controller->lastSelectedWeapon, WeaponID::Tomato);
}

// A bomb that explodes in the hand must not let the next one fly.
TEST_F(WeaponControllerTest, AFingerThatHeldSomethingFiresNothingWhenThatHasGone) {
  Take(WeaponID::TimeBomb);
  const auto thing = World::Create("Thing")->Add<TouchableObject>();
  // This touch begins on a thing and not on empty air, so the finger belongs to that thing.
  controller->TouchAction(thing, 0, TouchType::Began, leftOfBoss);
  World::Destroy(thing->object);
  World::RunFrame();
  KeepDown(leftOfBoss, 0.5f);
  Touch(TouchType::Ended, leftOfBoss);
  EXPECT_TRUE(InPlay().empty());
  // Only the old touch is dead; a fresh one throws a bomb as usual.
  Tap(leftOfBoss);
  EXPECT_EQ(InPlay().size(), 1);
}

// Who has knocked him out with a burst still holds his finger down.
TEST_F(WeaponControllerTest, NothingShootsOnIntoTheFilm) {
  for (const WeaponID weapon : {WeaponID::Uzi, WeaponID::BeamGun, WeaponID::Chainsaw, WeaponID::Caltrops,
                                WeaponID::Feather, WeaponID::FlyingBird}) {
    // Things more than 100 units to the side count as out of sight, even though they still exist.
    const auto isInView = [](const auto& thing) {
      return thing && std::abs(thing->object->Position().x) < 100;
    };
    const Ref<WeaponManager> manager = Take(weapon);
    Press(leftOfBoss, 1);
    // Something must be in view before the film, or its absence during it would prove nothing.
    EXPECT_TRUE(isInView(manager) || std::ranges::any_of(InPlay(), isInView)) << ToName(weapon);
    game->BossFinisherStarted();
    KeepDown(leftOfBoss, 1);
    EXPECT_FALSE(isInView(manager) || std::ranges::any_of(InPlay(), isInView)) << ToName(weapon);
    // Lifted while the film still runs, so the next weapon does not start with a finger down.
    Touch(TouchType::Ended, leftOfBoss);
    game->BossFinisherEnded();
  }
}

TEST_F(WeaponControllerTest, TheOldestGoesWhenThereIsTooMuch) {
  struct Case {
    size_t cap;
    float lifetime;  // below 0: no weapon at all, like a shell
  };
  for (const Case& kind : {Case{100, -1}, Case{50, 5}, Case{20, 0}}) {
    std::vector<Ref<SceneObject>> made;
    // Makes one more than the cap, for instance 21 where 20 may stay.
    for (size_t i = 0; i <= kind.cap; ++i) {
      made.push_back(World::Create("Thing"));
      if (kind.lifetime >= 0) made.back()->Add<WeaponScript>()->autoDestroyTime = kind.lifetime;
      controller->RegisterWeapon(made.back());
      // If registering again moved the first one to the back of the line, the second would be
      // thrown out in its place and the check on made[0] would fail.
      if (i < kind.cap) controller->RegisterWeapon(made.front());  // again: it keeps its place
    }
    World::RunFrame();
    EXPECT_FALSE(made[0]) << kind.cap;
    EXPECT_EQ(std::ranges::count_if(made, [](const auto& thing) { return bool(thing); }), kind.cap);
    controller->RegisterWeapon(World::Create("One more"));
    controller->ResetWeapons();
    World::RunFrame();
    EXPECT_TRUE(std::ranges::none_of(made, [](const auto& thing) { return bool(thing); })) << kind.cap;
  }
}

TEST_F(WeaponControllerTest, WhatIsAtWorkMakesNoRoomForItsOwnPieces) {
  const auto cob = Make("CornBomb", leftOfBoss);
  controller->RegisterWeapon(cob->object);
  // Sixty kernels in all, more than the 20 or 50 places of the test above. The cob was registered
  // before them and so is the oldest, yet it must stay while it works.
  for (int i = 0; i < 20; ++i) Strike(cob);  // each scatters three kernels
  EXPECT_TRUE(cob);
}

TEST_F(WeaponControllerTest, AResetClearsTheAirAndTheGunsShootOn) {
  const int before = World::ObjectCount();
  for (const WeaponID weapon : {WeaponID::M249, WeaponID::AA12, WeaponID::NailGun}) {
    Take(weapon);
    // Uses the weapon's number as the finger's number, so each gun has a finger of its own, and
    // none of them is lifted before the reset.
    Press(leftOfBoss, 2.5f, ToInt(weapon));
  }
  EXPECT_GT(World::ObjectCount(), before + 100);
  controller->ResetWeapons();
  World::RunFor(0.1f);
  EXPECT_TRUE(InPlay().empty());
  const int parked = World::ObjectCount();
  Press(leftOfBoss, 1, 1);
  EXPECT_FALSE(InPlay().empty());
  // Three guns left well over a hundred objects behind. A further second of fire adds fewer than
  // 30, so bullets and shells must be used again and not made anew.
  EXPECT_LT(World::ObjectCount(), parked + 30);
}

TEST_F(WeaponControllerTest, AWeaponPutAwayGoesOnceNothingOfItIsLeft) {
  const Ref<WeaponManager> darts = Take(WeaponID::Dart);
  Tap(leftOfBoss);
  controller->DeselectCurrentWeapon();
  Take(WeaponID::Dart);
  // Taken up again while its dart is still about, the same manager comes back and no second one is
  // made.
  EXPECT_EQ(controller->currentWeaponManager, darts);
  // Longer than the 16 seconds after which a weapon put away is gone below, so a countdown left
  // over from the first time would show here.
  World::RunFor(20);
  ASSERT_TRUE(darts);
  controller->SelectWeapon(WeaponID::None);
  World::RunFor(16);
  EXPECT_FALSE(darts);
  // Choosing None empties the hand but does not overwrite what was last chosen.
  EXPECT_EQ(controller->lastSelectedWeapon, WeaponID::Dart);
  EXPECT_TRUE(Take(WeaponID::Dart));
}

TEST_F(WeaponControllerTest, AWeaponTakenInTheMomentItGoesStaysInHand) {
  const Ref<WeaponManager> manager = Take(WeaponID::Tomato);
  controller->SelectWeapon(WeaponID::None);
  // The old manager is destroyed just before the weapon is taken again, with no frame between, so
  // the controller must not end up holding the one that is going.
  World::Destroy(manager->object);
  Take(WeaponID::Tomato);
  World::RunFrame();
  EXPECT_TRUE(controller->currentWeaponManager);
}

TEST_F(WeaponControllerTest, FavouritesAndRecentWeaponsShareTwelvePlaces) {
  // The USP is taken twice but listed once, at the front, because the newest comes first.
  for (const WeaponID weapon : {WeaponID::USP, WeaponID::Uzi, WeaponID::Dart, WeaponID::USP}) Take(weapon);
  EXPECT_THAT(std::vector(controller->recentlyUsedWeapons.begin(), controller->recentlyUsedWeapons.end()),
              testing::ElementsAre(WeaponID::USP, WeaponID::Dart, WeaponID::Uzi));
  controller->AddFavouriteWeapon(WeaponID::Dart);
  for (int i = 0; i < 9; ++i)
    controller->AddFavouriteWeapon(static_cast<WeaponID>(ToInt(WeaponID::BenelliM3) + i));
  const SaveDict saved = controller->GetSaveDict();
  // Loads what was just saved, so both lists must come through and still fit into the twelve
  // places.
  controller->LoadSaveDict(saved);
  EXPECT_TRUE(controller->IsFavouriteWeapon(WeaponID::Dart));
  EXPECT_EQ(controller->recentlyUsedWeapons.Count(), 12 - controller->favouriteWeapons.Count());
  // Dart and the nine others make ten favourites and leave two places. Apple is the eleventh and
  // leaves one, which the newest of the recent weapons keeps.
  controller->AddFavouriteWeapon(WeaponID::Apple);
  EXPECT_THAT(std::vector(controller->recentlyUsedWeapons.begin(), controller->recentlyUsedWeapons.end()),
              testing::ElementsAre(WeaponID::USP));
}

}  // namespace
