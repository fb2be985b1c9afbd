/*
 * Puts the player's chosen weapon in his hand, routes his touches to its manager and keeps the
 * lists of favourite and recent weapons. A selection goes through TakeInHand, where MakeReady
 * gives the manager its level and skin from WeaponModel; later changes of either arrive through
 * delegates. What weapons make is sorted into three capped registries, which ResetWeapons empties.
 * The finisher film clears hand and registries when it starts and brings back lastSelectedWeapon
 * when it ends.
 */
#include "weapons/framework/WeaponController.h"

#include "core/GameController.h"
#include "core/TouchableObject.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(WeaponController);
REGISTER_COMPONENT(UnregisterWeaponHelper);
REGISTER_SAVABLE(WeaponController);

namespace {
// The enum name is part of the resource path: Apple gives
// "Prefabs/Weapons/AppleWeaponManagerPrefab". Renaming a WeaponID therefore means renaming its
// prefab.
std::string ManagerPath(WeaponID weaponID) {
  return "Prefabs/Weapons/" + ToName(weaponID) + "WeaponManagerPrefab";
}

// Runs as the TakeInHand callback, so a manager gets the level and skin that hold now, including
// changes made while its weapon was not in the hand.
void MakeReady(WeaponManager& manager) {
  manager.SetWeaponLevel(ToInt(WeaponModel::instance()->GetWeaponLevel(manager.weaponID)));
  manager.ApplyCustomization(WeaponModel::instance()->GetCustomization(manager.weaponID));
}

// The registries get this as their test for objects still in use. A null object, or one without a
// WeaponScript, counts as idle.
bool IsAtWork(const Ref<SceneObject>& object) {
  const Ref<WeaponScript> weapon = object ? object->Get<WeaponScript>() : nullptr;
  return weapon && weapon->IsAtWork();
}

// A weapon ends through its own DestroyWeapon, which a plain World::Destroy would bypass; anything
// else is simply destroyed. The object must not be null, so DestroyAllWeaponsInArray checks first.
void EndObject(Ref<SceneObject> object) {
  if (Ref<WeaponScript> weapon = object->Get<WeaponScript>()) {
    weapon->DestroyWeapon();
  } else {
    World::Destroy(object);
  }
}
}  // namespace

void WeaponController::OnCreate() {
  Singleton::OnCreate();
  const Ref<GameController> game = GameController::instance();
  game->WeaponLevelChangedDelegate.Subscribe(this, &WeaponController::WeaponLevelChangedHandler);
  // What the player holds would stand before the film.
  game->BossFinisherStarted.Subscribe(this, &WeaponController::EndAllWeapons);
  // This goes past SelectWeapon: the weapon returns whatever the game state is, without a new
  // entry among the recent ones and without WeaponChangedDelegate.
  game->BossFinisherEnded.Subscribe(this, [this] { TakeInHand(lastSelectedWeapon, MakeReady); });
  WeaponModel::instance()->weaponCustomizationChangedDelegate.Subscribe(
      this, &WeaponController::WeaponCustomizationChangedHandler);
}

void WeaponController::SelectWeapon(WeaponID weaponID) {
  if (GameController::instance()->currentGameState != GameState::InGame) return;
  if (IsInHand(weaponID)) return currentWeaponManager->ReselectWeapon();
  // A weapon that could not be taken leaves the last selection, the recent list and the listeners
  // as they were.
  if (!TakeInHand(weaponID, MakeReady)) return;
  lastSelectedWeapon = weaponID;
  // A weapon stands in one of the two lists at most, so a favourite is not entered here.
  if (!IsFavouriteWeapon(weaponID)) recentlyUsedWeapons.Enqueue(weaponID);
  GameController::instance()->WeaponChangedDelegate(weaponID);
}

Ref<SceneObject> WeaponController::GetWeaponManagerPrefab(WeaponID weaponID) {
  return Templates::Load(ManagerPath(weaponID));
}

bool WeaponController::HasWeaponManagerPrefab(WeaponID weaponID) {
  return Templates::Exists(ManagerPath(weaponID));
}

void WeaponController::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                   const Vec3& position) {
  // Some objects would take the touch for themselves; forceWeaponAction lets the weapon have it
  // all the same.
  const bool isFree = !touchedObject || touchedObject->forceWeaponAction;
  if (const Ref<WeaponManager> manager = ManagerOf(touchIndex, touchType, isFree)) {
    manager->Touch(touchedObject, touchIndex, touchType, Flat(position));
  }
}

// Sorted by what the object is now: no WeaponScript means misc, a positive autoDestroyTime means
// temporary, and zero or less means permanent. The caps are 100, 50 and 20 in that order.
void WeaponController::RegisterWeapon(Ref<SceneObject> weaponGO) {
  if (!weaponGO) return;
  const Ref<WeaponScript> weapon = weaponGO->Get<WeaponScript>();
  if (!weapon) {
    RegisterMiscGO(weaponGO);
  } else if (weapon->autoDestroyTime > 0) {
    RegisterTemporaryWeaponGO(weaponGO);
  } else {
    RegisterPermanentWeaponGO(weaponGO);
  }
}

void WeaponController::RegisterMiscGO(Ref<SceneObject> object) {
  // Objects without a WeaponScript need a component that reports their end. One that is registered
  // again still has its helper and gets no second one.
  if (allMiscGOs.Add(object, IsAtWork, EndObject) && !object->Get<UnregisterWeaponHelper>()) {
    object->Add<UnregisterWeaponHelper>();
  }
}

void WeaponController::RegisterTemporaryWeaponGO(Ref<SceneObject> object) {
  allTemporaryWeapons.Add(object, IsAtWork, EndObject);
}

void WeaponController::RegisterPermanentWeaponGO(Ref<SceneObject> object) {
  allPermanentWeapons.Add(object, IsAtWork, EndObject);
}

// The chain stops at the first registry whose Remove returns true.
void WeaponController::UnregisterWeapon(Ref<SceneObject> weaponGO) {
  // Its lifetime may have changed since it was registered, so it can be in any of them.
  allMiscGOs.Remove(weaponGO) || allTemporaryWeapons.Remove(weaponGO) || allPermanentWeapons.Remove(weaponGO);
}

void WeaponController::ResetWeapons() {
  // TakeAll hands over the list before anything is destroyed, so objects that unregister or
  // register others as they go do not change the vector being walked.
  for (ObjectRegistry* registry : {&allPermanentWeapons, &allTemporaryWeapons, &allMiscGOs}) {
    // Some burst when they go, and leave something that has to go as well.
    while (registry->Count() > 0) DestroyAllWeaponsInArray(registry->TakeAll());
  }
}

void WeaponController::EndAllWeapons() {
  // The hand is emptied first, so whatever gets registered while that happens is still swept up by
  // the reset.
  EmptyHand();
  ResetWeapons();
}

void WeaponController::DestroyAllWeaponsInArray(const std::vector<Ref<SceneObject>>& objects) {
  for (const auto& object : objects) {
    if (object) EndObject(object);
  }
}

void WeaponController::ShrinkRecentWeapons() {
  // Both lists share 12 places: with 5 favourites there is room for 7 recent weapons, with 12 for
  // none.
  recentlyUsedWeapons.Resize(MAX_FAVOURITE_WEAPONS - static_cast<int>(favouriteWeapons.Count()));
}

void WeaponController::AddFavouriteWeapon(WeaponID weapon) {
  if (IsFavouriteWeapon(weapon)) return;
  favouriteWeapons.Enqueue(weapon);
  // It has to leave the recent list before the resize, or it would use up one of the places that
  // are left.
  recentlyUsedWeapons.Remove(weapon);
  ShrinkRecentWeapons();
  GameController::instance()->WeaponAddedToFavouriteDelegate(weapon);
}

void WeaponController::RemoveFavouriteWeapon(WeaponID weapon) {
  if (!IsFavouriteWeapon(weapon)) return;
  favouriteWeapons.Remove(weapon);
  ShrinkRecentWeapons();
  GameController::instance()->WeaponRemoveFromFavouriteDelegate(weapon);
}

SaveDict WeaponController::GetSaveDict() {
  // Weapons are saved as their numbers, so the values in WeaponID must not shift between releases.
  const auto numbers = [](const FixedSizeUniqueQueue<WeaponID>& weapons) {
    std::vector<int> list;
    for (const WeaponID weapon : weapons) list.push_back(ToInt(weapon));
    return list;
  };
  SaveDict saveDict;
  saveDict.Set("favWeapons", numbers(favouriteWeapons));
  saveDict.Set("recWeapons", numbers(recentlyUsedWeapons));
  saveDict.Set("lastSelectedWeapon", ToInt(lastSelectedWeapon));
  return saveDict;
}

void WeaponController::LoadSaveDict(const SaveDict& saveDict) {
  const auto queue = [&](const char* key) {
    std::vector<WeaponID> weapons;
    for (const int number : saveDict.GetValueOrEmpty<std::vector<int>>(key)) {
      weapons.push_back(static_cast<WeaponID>(number));
    }
    return FixedSizeUniqueQueue<WeaponID>(weapons, MAX_FAVOURITE_WEAPONS);
  };
  favouriteWeapons = queue("favWeapons");
  recentlyUsedWeapons = queue("recWeapons");
  // Without a saved value this is 0, which is WeaponID::None.
  lastSelectedWeapon = static_cast<WeaponID>(saveDict.GetValueOrDefault("lastSelectedWeapon", 0));
}

void WeaponController::WeaponLevelChangedHandler(WeaponID weaponID, WeaponLevel weaponLevel) {
  // Only a manager that is active needs telling; the others read the new level in MakeReady when
  // they are taken in hand.
  if (Ref<WeaponManager> manager = ActiveManager(weaponID)) manager->SetWeaponLevel(ToInt(weaponLevel));
}

void WeaponController::WeaponCustomizationChangedHandler(WeaponID weaponID,
                                                         WeaponCustomizationID customizationID) {
  if (Ref<WeaponManager> manager = ActiveManager(weaponID)) manager->ApplyCustomization(customizationID);
}

void UnregisterWeaponHelper::OnDestroy() {
  // The controller may already be gone, for instance when everything is torn down together.
  if (Ref<WeaponController> controller = WeaponController::instance()) controller->UnregisterWeapon(object);
}
