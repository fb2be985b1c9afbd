/*
 * Swaps weaponPrefab for a random entry of spawnableWeapons before each shot and leaves the rest
 * to the base class.
 */
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Fires whatever was stuffed into it.
class BlunderbussWeaponManager : public GunWeaponManager {
 public:
  std::vector<Ref<SceneObject>> spawnableWeapons;
  TEMPLATE_FIELDS(GunWeaponManager, spawnableWeapons)

  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override {
    // With an empty list the gun keeps the prefab it was set up with.
    if (!spawnableWeapons.empty()) weaponPrefab = Random::Pick(spawnableWeapons);
    return GunWeaponManager::FireGun(aimVector, isAutoFire);
  }
};
REGISTER_COMPONENT(BlunderbussWeaponManager);
