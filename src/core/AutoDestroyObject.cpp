/*
 * Runs a countdown as a named routine, then removes the object in one of three ways. The first
 * frame starts the countdown and a reset replaces it. DestroyNow, reached from the countdown or
 * called directly, raises the event and picks the ending: particles before fade, and with neither,
 * at once.
 */
#include "core/AutoDestroyObject.h"

#include "core/VNTool.h"

REGISTER_COMPONENT(AutoDestroyObject);

void AutoDestroyObject::OnFirstFrame() {
  ResetDestroyTimer();
}

void AutoDestroyObject::ResetDestroyTimer(float newDestroyTime) {
  destroyTime = newDestroyTime;
  ResetDestroyTimer();
}

void AutoDestroyObject::ResetDestroyTimer() {
  StopDestroyTimer();
  StartRoutine("destoryObject", destoryObject());
}

void AutoDestroyObject::StopDestroyTimer() {
  StopRoutine("destoryObject");
}

Routine AutoDestroyObject::destoryObject() {
  // The time is read as the wait begins, so a later change of destroyTime counts only after a
  // reset.
  co_await Seconds(destroyTime);
  DestroyNow();
}

void AutoDestroyObject::DestroyNow() {
  // Sets the flag and tests its old value in one step, so a second call can't raise the event or
  // start another ending.
  if (std::exchange(destroying, true)) return;
  if (useParticleSystem && autoDestroyPS) World::Copy(autoDestroyPS, object->Position());
  destroyObjectCall();
  if (rampDownPS) {
    StartRoutine("DestroyWhenDiedOut", DestroyWhenDiedOut());
  } else if (fadeOut) {
    StartRoutine("DestroyWhenFaded", DestroyWhenFaded());
  } else {
    World::Destroy(object);
  }
}

Routine AutoDestroyObject::DestroyWhenDiedOut() {
  std::vector<Ref<ParticleSystem>> systems{rampDownPS};
  if (rampDownPS2) systems.push_back(rampDownPS2);
  for (const auto& system : systems) {
    system->looping = false;
    system->Stop();
  }
  // A system that is already gone counts as dead, so the wait can't hang on a lost reference.
  const auto isAlive = [](const Ref<ParticleSystem>& system) { return system && system->IsAlive(); };
  while (std::all_of(systems.begin(), systems.end(), isAlive)) co_await Seconds(0.1f);
  World::Destroy(object);
}

Routine AutoDestroyObject::DestroyWhenFaded() {
  if (fadeChildren) {
    for (SceneObject* child : object->Children()) VNTool::FadeTo(child, 0, fadeOutTime);
  }
  VNTool::FadeTo(object, 0, fadeOutTime);
  co_await Seconds(fadeOutTime);
  World::Destroy(object);
}
