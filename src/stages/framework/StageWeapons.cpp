/*
 * Turns template copies or existing props into live weapons through WeaponScript::LetLoose. Make
 * copies a template and Launch then gives the result its speed, while Throw arms and pushes a
 * thing that already exists. No state is kept between calls.
 */
#include "stages/framework/StageWeapons.h"

#include "platform/objects/Placing.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

namespace {
constexpr float BEFORE_BOSS = -0.5f;
}

Ref<WeaponScript> StageWeapons::Make(Ref<SceneObject> prefab, const Vec3& place, const Quat& rotation) {
  const Ref<SceneObject> made = World::Copy(prefab, place, rotation);
  const auto weapon = WeaponScript::LetLoose(made, 0, WeaponCustomizationID::None);
  // LetLoose gave no weapon, so the copy is removed and the caller gets a null Ref, to be tested
  // before Launch.
  if (!weapon) World::Destroy(made);
  return weapon;
}

void StageWeapons::Launch(const Ref<WeaponScript>& weapon, const Vec3& velocity) {
  if (const auto body = weapon->object->Get<Rigidbody>()) body->AddForce(velocity, ForceMode::VelocityChange);
}

void StageWeapons::Throw(const Ref<SceneObject>& thing, const Vec2& acceleration) {
  WeaponScript::LetLoose(thing, ToInt(WeaponLevel::Upgraded), WeaponCustomizationID::None);
  thing->SetParent(nullptr);
  SetDepth(thing, BEFORE_BOSS);
  const Ref<Rigidbody> body = thing->Get<Rigidbody>();
  body->isKinematic = false;
  body->AddForce(Vec3(acceleration, 0), ForceMode::Acceleration);
}
