/*
 * Keeps the object pointed along its flight and fixes it to the boss or wall it hits. Each physics
 * step stores the rotation, and a hit that the base class accepts stores its position;
 * AttachToObject uses both to undo what the impact did before handing over to the base class.
 */
#include "weapons/framework/ProjectileWeaponScript.h"

#include "boss/BodyPart.h"

REGISTER_COMPONENT(ProjectileWeaponScript);

void ProjectileWeaponScript::OnCreate() {
  WeaponScript::OnCreate();
  rigidbody = object->Get<Rigidbody>();
  lastRotation = object->Rotation();
  CallLater(CALL(Attachable), ATTACH_DELAY);
}

void ProjectileWeaponScript::OnPhysicsStep() {
  if (hasAttached) return;
  if (LookRotation && rigidbody && rigidbody->velocity != Vec3(0)) {
    object->SetRotation(PlaneTurn(rigidbody->velocity));
  }
  lastRotation = object->Rotation();
}

bool ProjectileWeaponScript::AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) {
  if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
  touchedAt = position;
  if (willAttachToBoss) AttachToObject(bodyPart->object);
  return true;
}

bool ProjectileWeaponScript::CollideWall(Ref<Collider> wall, const Vec3& position) {
  if (!WeaponScript::CollideWall(wall, position)) return false;
  touchedAt = position;
  // The delay counts for walls only; a boss can be stuck at once.
  if (willAttachToWall && canAttach) AttachToObject(wall->object);
  return true;
}

void ProjectileWeaponScript::AttachToObject(Ref<SceneObject> parentGO) {
  if (hasAttached || !parentGO) return;
  canAttach = false;
  object->SetRotation(lastRotation);
  if (touchedAt && collider) {
    const Ref<Collider> skin = parentGO->Get<Collider>();
    const Vec3 wound = skin ? skin->NearestPoint(*touchedAt) : *touchedAt;
    // The gap between the weapon's nearest point and the wound. With the wound at x = 5 and the
    // weapon reaching only 4.8, passed is -0.2 and the object moves 0.2 forward to touch it. Flat
    // leaves the depth alone.
    const Vec3 passed = collider->NearestPoint(wound) - wound;
    object->SetPosition(object->Position() - Flat(passed));
  }
  WeaponScript::AttachToObject(parentGO);
}

// Pulled out, it can be thrown again.
void ProjectileWeaponScript::OnDragEnded() {
  WeaponScript::OnDragEnded();
  canAttach = true;
}
