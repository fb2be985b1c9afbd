#include "weapons/framework/GunWeaponScript.h"

#include "boss/BodyPart.h"

REGISTER_COMPONENT(GunWeaponScript);

void GunWeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  if (bulletTrailPSPrefab) {
    bulletTrailPS = World::Copy(bulletTrailPSPrefab, object->Position(), Quat(1, 0, 0, 0), object);
  }
}

bool GunWeaponScript::AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) {
  if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
  if (Random::Chance(bulletHoleChance)) bodyPart->AddBulletHole(position);
  return true;
}

void GunWeaponScript::DestroyWeapon() {
  if (!isDestroyed) LetGo(bulletTrailPS);
  WeaponScript::DestroyWeapon();
}
