// Base of what explodes some time after it was thrown. Until then it only bounces about and hurts nobody.
#pragma once
#include "weapons/framework/WeaponScript.h"

class GrenadeWeaponScript : public WeaponScript {
 public:
  float explosionTime = 3;              // the fuse
  float randomTorqueOnCreationMax = 0;  // either way
  Prefabs grenadeExplosionPrefabs;      // by weapon level
  TEMPLATE_FIELDS(WeaponScript, explosionTime, randomTorqueOnCreationMax, grenadeExplosionPrefabs)

  void InitWeapon(int weaponLevel) override;
  void OnContactStart(const Contact& contact) override;
  using WeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override;

 protected:
  // Whether it was hard enough to be heard.
  bool PlayContactSound(const Contact& contact);
  Ref<SceneObject> BurstAt(const Vec3& position);
};
