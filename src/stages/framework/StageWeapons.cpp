#include "stages/framework/StageWeapons.h"

#include "platform/objects/Placing.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

namespace {
constexpr float BEFORE_BOSS = -0.5f;
}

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

void StageWeapons::Throw(const Ref<SceneObject>& thing, const Vec2& acceleration) {
  thing->Get<WeaponScript>()->InitWeapon(ToInt(WeaponLevel::Upgraded));
  WeaponController::instance()->RegisterWeapon(thing);
  SetDepth(thing, BEFORE_BOSS);
  const Ref<Rigidbody> body = thing->Get<Rigidbody>();
  body->isKinematic = false;
  body->AddForce(Vec3(acceleration, 0), ForceMode::Acceleration);
}
