// The bullet of a gun: trails an effect and leaves holes in the boss.
#pragma once
#include "weapons/framework/WeaponScript.h"

class GunWeaponScript : public WeaponScript {
 public:
  float bulletHoleChance = 1;
  Ref<SceneObject> bulletTrailPSPrefab;
  TEMPLATE_FIELDS(WeaponScript, bulletHoleChance, bulletTrailPSPrefab)

  void InitWeapon(int weaponLevel) override;
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override;
  void DestroyWeapon() override;

 protected:
  Ref<SceneObject> bulletTrailPS;
};
