/*
 * Keeps the model's weapon list, the scroll list and the icon cache in step, the first two in the
 * same order. At the first frame the saved list is drawn, the current queues are applied, and then
 * the events are subscribed. From there a weapon event leads to UpdateWeaponPosition, which
 * compares the place a weapon should have with the one it has, and inserts, moves or removes its
 * icon.
 */
#include "weapons/panels/FavouritesPanelScript.h"

#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/GameController.h"
#include "ui/framework/NotificationModel.h"
#include "weapons/framework/FavouritesModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/panels/FavouriteListItemScript.h"

REGISTER_COMPONENT(FavouritesPanelScript);
REGISTER_OPERATION(FavouritesPanelScript, ToggleFavouritesPanel);

namespace {
constexpr float SLIDE_TIME = 0.2f;

// A reference, so erasing and inserting through it changes the model's own list.
std::vector<WeaponID>& FullWeaponList() {
  return FavouritesModel::instance()->fullWeaponList;
}

// Its place in a list or queue, or -1.
template <class List>
int IndexIn(const List& list, WeaponID weapon) {
  const auto found = std::find(list.begin(), list.end(), weapon);
  return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

// Where the weapon belongs in the bar, or -1.
int TargetIndex(WeaponID weapon) {
  // Being a favourite wins over being recent. With 3 favourites, the second recent weapon has
  // index 1 and belongs at 1 + 3 = 4.
  const auto& favourites = WeaponController::instance()->GetFavouriteWeapons();
  const int favourite = IndexIn(favourites, weapon);
  if (favourite >= 0) return favourite;
  const int recent = IndexIn(WeaponController::instance()->GetRecentlyUsedWeapons(), weapon);
  return recent >= 0 ? recent + favourites.Count() : -1;
}
}  // namespace

void FavouritesPanelScript::OnFirstFrame() {
  PopulateFavouritesList();
  CatchUp();
  FavouritesModel::instance()->listLoaded.Subscribe(this, &FavouritesPanelScript::PopulateFavouritesList);
  const Ref<GameController> game = GameController::instance();
  // One handler serves all three, since the place is worked out from the queues as they stand and
  // not from the kind of event.
  for (auto* event : {&game->WeaponChangedDelegate, &game->WeaponAddedToFavouriteDelegate,
                      &game->WeaponRemoveFromFavouriteDelegate}) {
    event->Subscribe(this, &FavouritesPanelScript::WeaponChanged);
  }
}

void FavouritesPanelScript::PopulateFavouritesList() {
  // Emptied first because this runs again when the model reports a loaded list.
  scrollList->Clear();
  weaponListCache.clear();
  for (const WeaponID weapon : FullWeaponList()) {
    const Ref<FavouriteListItemScript> icon = MakeIcon(weapon);
    scrollList->Add(icon->GetContainer());
    weaponListCache[weapon] = icon;
  }
}

// A new player uses the first weapons before the bar is shown.
void FavouritesPanelScript::CatchUp() {
  // Front to back, favourites first, so a new icon finds those before it in place.
  for (const WeaponID weapon : WeaponController::instance()->GetFavouriteWeapons())
    UpdateWeaponPosition(weapon);
  for (const WeaponID weapon : WeaponController::instance()->GetRecentlyUsedWeapons())
    UpdateWeaponPosition(weapon);
}

Ref<FavouriteListItemScript> FavouritesPanelScript::MakeIcon(WeaponID weapon) {
  const auto icon = World::Copy(listItemPrefab)->Get<FavouriteListItemScript>();
  icon->Initialize(weapon);
  return icon;
}

void FavouritesPanelScript::UpdateWeaponPosition(WeaponID weapon) {
  const int target = TargetIndex(weapon);
  const int current = IndexIn(FullWeaponList(), weapon);
  if (target < 0) {
    if (current >= 0) Remove(current);
    return;
  }
  if (current < 0) {
    Insert(target, MakeIcon(weapon));
    // One icon was added, so dropping the last is enough to get back to the limit.
    if (scrollList->Count() > WeaponController::MAX_FAVOURITE_WEAPONS) Remove(scrollList->Count() - 1);
    return;
  }
  const Ref<FavouriteListItemScript> icon = weaponListCache.at(weapon);
  // Done even when the place stays the same: with two favourites, the newest recent weapon is at
  // 2, and as the third favourite it is still at 2 but needs the mark.
  icon->UpdateIcon();
  if (current == target) return;
  // The target counts places after the weapon is taken out: moving A in A B C D to 2 leaves B C D,
  // then gives B C A D. Both lists must lose the same index.
  FullWeaponList().erase(FullWeaponList().begin() + current);
  scrollList->Remove(current, false);
  Insert(target, icon);
}

// The saved list can be shorter than the queues say; then the icon goes to its end.
void FavouritesPanelScript::Insert(int index, Ref<FavouriteListItemScript> icon) {
  auto& weapons = FullWeaponList();
  index = std::min(index, static_cast<int>(weapons.size()));
  weapons.insert(weapons.begin() + index, icon->weapon);
  scrollList->Insert(index, icon->GetContainer());
  weaponListCache[icon->weapon] = icon;
}

void FavouritesPanelScript::Remove(int index) {
  auto& weapons = FullWeaponList();
  // Has to come first, as the key is read from the list entry erased next.
  weaponListCache.erase(weapons.at(static_cast<size_t>(index)));
  weapons.erase(weapons.begin() + index);
  scrollList->Remove(index, true);
}

void FavouritesPanelScript::ToggleFavouritesPanel() {
  Tween::MoveTo(object, isMovedIn ? MOVE_OUT_POS : MOVE_IN_POS, {SLIDE_TIME});
  if (!isMovedIn) NarratorModel::instance()->MarkFavMenuOpen();
  isMovedIn = !isMovedIn;
  // Comes after the flip, so an open bar reports -(-1.39) = 1.39 and a closed one 0.
  NotificationModel::instance()->quickBarWidth = isMovedIn ? -MOVE_IN_POS.x : 0;
}
