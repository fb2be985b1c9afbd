/*
 * Puts weapons into a hand and tells which of them a finger works with. Taking one deselects the
 * last, whose manager lingers in activeWeaponManagers and is picked up again if its weapon comes
 * back in time; otherwise a new manager is copied from the prefab. A touch is tied to the weapon
 * in hand when it begins and keeps it until it ends, even if the hand has changed weapons since.
 */
#include "weapons/framework/WeaponHand.h"

#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponManager.h"

bool WeaponHand::TakeInHand(WeaponID weaponID, const std::function<void(WeaponManager&)>& makeReady) {
  DeselectCurrentWeapon();
  if (weaponID == WeaponID::None) return false;
  // A weapon put away counts down to its own destruction; ReselectWeapon stops that, also when the
  // same weapon is taken twice in a row.
  if (const Ref<WeaponManager> manager = ActiveManager(weaponID)) {
    currentWeaponManager = manager;
    manager->ReselectWeapon();
    return true;
  }
  const Ref<SceneObject> prefab = WeaponController::GetWeaponManagerPrefab(weaponID);
  const Ref<WeaponManager> manager = prefab ? World::Copy(prefab)->Get<WeaponManager>() : nullptr;
  if (!manager) {
    Log::Error("<{}> weapon manager {} not found", ToName(weaponID), prefab ? "script" : "prefab");
    return false;
  }
  currentWeaponManager = activeWeaponManagers[weaponID] = manager;
  makeReady(*manager);
  manager->SelectWeapon();
  return true;
}

bool WeaponHand::IsInHand(WeaponID weaponID) const {
  return currentWeaponManager && currentWeaponManager->weaponID == weaponID;
}

void WeaponHand::DeselectCurrentWeapon() {
  if (currentWeaponManager) currentWeaponManager->DeselectWeapon();
  currentWeaponManager = nullptr;
}

void WeaponHand::Release(int touchIndex) {
  // Taken out of the map before Interrupt runs, so the loop in EmptyHand moves on even for a
  // finger without a weapon.
  const auto touch = activeTouches.extract(touchIndex);
  if (touch && touch.mapped()) touch.mapped()->Interrupt(touchIndex);
}

void WeaponHand::EmptyHand() {
  while (!activeTouches.empty()) Release(activeTouches.begin()->first);
  DeselectCurrentWeapon();
  for (const auto& [weaponID, manager] : std::exchange(activeWeaponManagers, {})) {
    if (manager) World::Destroy(manager->object);
  }
}

Ref<WeaponManager> WeaponHand::ActiveManager(WeaponID weaponID) const {
  const auto found = activeWeaponManagers.find(weaponID);
  return found != activeWeaponManagers.end() && CanReceive(found->second) ? found->second : nullptr;
}

Ref<WeaponManager> WeaponHand::ManagerOf(int touchIndex, TouchType touchType, bool isFree) {
  if (touchType == TouchType::Began) {
    const bool isWeapons = isFree || (currentWeaponManager && currentWeaponManager->forceTouchAction);
    activeTouches[touchIndex] = isWeapons ? currentWeaponManager : nullptr;
  }
  // A finger without an entry gets an empty one here, so the answer is none.
  const Ref<WeaponManager> manager = activeTouches[touchIndex];
  if (touchType == TouchType::Ended) activeTouches.erase(touchIndex);
  return manager;
}
