/*
 * Recycle drops a pending call before it sets a new one, so the latest delay counts. RecycleNow
 * clears inUse as it tests it, so a repeated call destroys nothing.
 */
#include "core/RecycleObject.h"

REGISTER_COMPONENT(RecycleObject);

void RecycleObject::Recycle(float delay) {
  CancelCalls("RecycleNow");
  CallLater(CALL(RecycleNow), delay);
}

void RecycleObject::RecycleNow() {
  if (std::exchange(inUse, false)) World::Destroy(object);
}
