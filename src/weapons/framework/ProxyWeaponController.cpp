/*
 * Drives a weapon hand from calls that carry their own data: the level comes in with the selection
 * instead of from WeaponModel. SelectWeapon puts a manager in the hand through WeaponHand, while
 * upgrades and skins go to whatever ActiveManager finds for that weapon and are dropped when it
 * finds none.
 */
#include "weapons/framework/ProxyWeaponController.h"

#include "core/TouchableObject.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponManager.h"

REGISTER_COMPONENT(ProxyWeaponController);

void ProxyWeaponController::SelectWeapon(WeaponID weaponID, int weaponLevel) {
  if (IsInHand(weaponID)) return currentWeaponManager->ReselectWeapon();
  const bool isThere =
      TakeInHand(weaponID, [&](WeaponManager& manager) { manager.SetWeaponLevel(weaponLevel); });
  if (isThere) currentWeaponManager->HideWeapon();
}

void ProxyWeaponController::UpgradeWeapon(WeaponID weaponID) {
  if (const auto manager = ActiveManager(weaponID)) manager->SetWeaponLevel(ToInt(WeaponLevel::Upgraded));
}

void ProxyWeaponController::SetCustomization(WeaponID weaponID, WeaponCustomizationID customizationID) {
  if (const auto manager = ActiveManager(weaponID)) manager->ApplyCustomization(customizationID);
}

void ProxyWeaponController::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex,
                                        TouchType touchType, const Vec3& position) {
  // Here a touch counts as free only when it hit no object; forceWeaponAction has no say.
  if (const Ref<WeaponManager> manager = ManagerOf(touchIndex, touchType, !touchedObject)) {
    manager->Touch(touchedObject, touchIndex, touchType, Flat(position));
  }
}
