// Managers that draw from several templates, or make several objects a shot.
#pragma once
#include "weapons/framework/WeaponManager.h"

// Chooses among several templates, at random or in turn.
class MultiPrefabWeaponManager : public WeaponManager {
 public:
  std::vector<Ref<SceneObject>> weaponPrefabs;
  bool randomizeOrder = true;
  std::vector<float> dropRates;    // weights of the random choice; empty: equal chances
  int upgradedOnlyIndexStart = 0;  // templates from here on are for the upgraded weapon; 0: all for both
  TEMPLATE_FIELDS(WeaponManager, weaponPrefabs, randomizeOrder, dropRates, upgradedOnlyIndexStart)

  virtual Ref<SceneObject> GetPrefab();

  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override;

 protected:
  size_t currentIndex = 0;
};

// Makes a row of objects across the launch direction, all launched alike.
class SpawnMultiWeaponManager : public WeaponManager {
 public:
  SpawnMultiWeaponManager() { headShots = 1; }

  PerLevel<int> countToSpawn{3, 3};
  TEMPLATE_FIELDS(WeaponManager, countToSpawn)

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
};
