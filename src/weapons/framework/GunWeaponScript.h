// The bullets of guns: they trail an effect and leave holes in the boss.
#pragma once
#include "boss/BodyPart.h"
#include "weapons/framework/WeaponScript.h"

// What all bullets do, however they fly.
template <class Weapon>
class Bullet : public Weapon {
 public:
  float bulletHoleChance = 1;
  Ref<SceneObject> bulletTrailPSPrefab;
  TEMPLATE_FIELDS(Weapon, bulletHoleChance, bulletTrailPSPrefab)

  void InitWeapon(int weaponLevel) override {
    Weapon::InitWeapon(weaponLevel);
    if (bulletTrailPSPrefab) {
      bulletTrailPS = World::Copy(bulletTrailPSPrefab, this->object->Position(), Roll(0), this->object);
    }
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!Weapon::AttackBoss(bodyPart, position)) return false;
    if (Random::Chance(bulletHoleChance)) bodyPart->AddBulletHole(position);
    return true;
  }
  void DestroyWeapon() override {
    if (!this->isDestroyed) this->LetGo(bulletTrailPS);
    Weapon::DestroyWeapon();
  }

 protected:
  Ref<SceneObject> bulletTrailPS;
};

class GunWeaponScript : public Bullet<WeaponScript> {};
