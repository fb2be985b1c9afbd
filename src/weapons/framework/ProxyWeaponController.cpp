#include "weapons/framework/ProxyWeaponController.h"

#include "core/TouchableObject.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponManager.h"

REGISTER_COMPONENT(ProxyWeaponController);

Ref<WeaponManager> ProxyWeaponController::ActiveManager(WeaponID weaponID) const {
  const auto found = activeWeaponManagers.find(weaponID);
  return found == activeWeaponManagers.end() ? nullptr : found->second;
}

void ProxyWeaponController::SelectWeapon(WeaponID weaponID, int weaponLevel) {
  if (currentWeaponManager && currentWeaponManager->weaponID == weaponID) {
    currentWeaponManager->ReselectWeapon();
    return;
  }
  DeselectCurrentWeapon();
  if (weaponID == WeaponID::None) return;
  if (const Ref<WeaponManager> manager = ActiveManager(weaponID)) {
    currentWeaponManager = manager;
    manager->ReselectWeapon();
  } else {
    MakeManager(weaponID, weaponLevel);
  }
}

void ProxyWeaponController::MakeManager(WeaponID weaponID, int weaponLevel) {
  const Ref<SceneObject> prefab = WeaponController::GetWeaponManagerPrefab(weaponID);
  if (!prefab) {
    Log::Error("<{}> weapon manager prefab not found", ToName(weaponID));
    return;
  }
  const Ref<WeaponManager> manager = World::Copy(prefab)->Get<WeaponManager>();
  if (!manager) {
    Log::Error("<{}> weapon manager script not found", ToName(weaponID));
    return;
  }
  currentWeaponManager = activeWeaponManagers[weaponID] = manager;
  manager->SetWeaponLevel(weaponLevel);
  manager->SelectWeapon();
  manager->HideWeapon();
}

void ProxyWeaponController::DeselectCurrentWeapon() {
  if (currentWeaponManager) currentWeaponManager->DeselectWeapon();
  currentWeaponManager = nullptr;
}

void ProxyWeaponController::UpgradeWeapon(WeaponID weaponID) {
  if (const auto manager = ActiveManager(weaponID)) manager->SetWeaponLevel(ToInt(WeaponLevel::Upgraded));
}

void ProxyWeaponController::SetCustomization(WeaponID weaponID, WeaponCustomizationID customizationID) {
  if (const auto manager = ActiveManager(weaponID)) manager->ApplyCustomization(customizationID);
}

void ProxyWeaponController::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex,
                                        TouchType touchType, const Vec3& position) {
  if (touchType == TouchType::Began) activeTouches[touchIndex] = currentWeaponManager;
  const Ref<WeaponManager> manager = activeTouches[touchIndex];
  if (manager && (manager->forceTouchAction || !touchedObject))
    manager->TouchAction(touchedObject, touchIndex, touchType, {position.x, position.y, 0});
}

void ProxyWeaponController::OnDestroy() {
  for (const auto& [weaponID, manager] : activeWeaponManagers) {
    if (manager) World::Destroy(manager->object);
  }
}
