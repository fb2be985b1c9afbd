/*
 * Sets off the weapon on the same object, at once or after detonationDelay. Removes itself when
 * there is no weapon, since DetonateNow relies on one.
 */
#include "weapons/framework/DetonatableObject.h"

#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(DetonatableObject);

void DetonatableObject::OnCreate() {
  weapon = object->Get<WeaponScript>();
  if (!weapon) {
    Log::Error("DetonatableObject requires a weapon script");
    World::Remove(this);
  }
}

void DetonatableObject::Detonate(Ref<WeaponScript>) {
  if (detonationDelay > 0) {
    CallLater(CALL(DetonateNow), detonationDelay);
  } else {
    DetonateNow();
  }
}

void DetonatableObject::DetonateNow() {
  if (!canDetonate || detonated) return;
  // Marked before the explosion, so a blast that reaches back here finds it done.
  detonated = true;
  weapon->DoExplosion();
  if (detonateCall) detonateCall();
}
