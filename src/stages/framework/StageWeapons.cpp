#include "stages/framework/StageWeapons.h"

#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponScript.h"

Ref<WeaponScript> StageWeapons::Make(Ref<SceneObject> prefab, const Vec3& place, const Quat& rotation) {
  const Ref<SceneObject> made = World::Copy(prefab, place, rotation);
  const auto weapon = made->Get<WeaponScript>();
  if (!weapon) {
    Log::Error("Unable to find WeaponScript in <{}>", made->Name());
    World::Destroy(made);
    return nullptr;
  }
  weapon->InitWeapon(0);
  WeaponController::instance()->RegisterWeapon(made);
  return weapon;
}

void StageWeapons::Launch(const Ref<WeaponScript>& weapon, const Vec3& velocity) {
  if (const auto body = weapon->object->Get<Rigidbody>()) body->AddForce(velocity, ForceMode::VelocityChange);
}
