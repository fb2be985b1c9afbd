/*
 * Sends a spent shell off with a push and a random spin, after arranging its recycling and
 * registering it; a shell without a Rigidbody gets only those first two.
 */
#include "weapons/framework/BulletShell.h"

#include "core/RecycleObject.h"
#include "weapons/framework/WeaponController.h"

void ThrowShell(const Ref<SceneObject>& shell, const Vec3& localSpeed, float torque, float lifetime) {
  if (const auto recycle = shell->Get<RecycleObject>()) recycle->Recycle(lifetime);
  WeaponController::instance()->RegisterWeapon(shell);
  const auto body = shell->Get<Rigidbody>();
  if (!body) return;
  body->AddLocalForce(localSpeed, ForceMode::VelocityChange);
  body->maxAngularVelocity = torque;
  body->angularVelocity = {0, 0, Random::Range(-torque, torque)};
}
