/*
 * Sets off the weapon on its own object when asked through Detonate, at once or after a delay, and
 * then ignores further requests until the RecycleObject reports and RecycleHandler arms it again.
 */
#include "stages/content_1_9/DetonatableObject.h"

#include "core/RecycleObject.h"
#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(DetonatableObject);

void DetonatableObject::OnCreate() {
  weapon = object->Get<WeaponScript>();
  if (!weapon) {
    Log::Error("DetonatableObject requires a weapon script");
    World::Remove(this);
    return;
  }
  if (auto recycle = object->Get<RecycleObject>()) {
    recycle->callback.Subscribe(this, &DetonatableObject::RecycleHandler);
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
  // Tested when the delay is over, not when the request came, so several waiting requests still
  // make one explosion.
  if (!canDetonate || detonated) return;
  detonated = true;
  weapon->DoExplosion();
  if (detonateCall) detonateCall();
}

void DetonatableObject::RecycleHandler(Ref<RecycleObject>) {
  detonated = false;
  // A delayed call still waiting would otherwise set the object off in its next life.
  CancelCalls("DetonateNow");
}
