/*
 * Switches a stage feature on together with its companions; one that was just won also throws
 * sparks at its listed places and calls ShowOff two frames later.
 */
#include "stages/framework/StageFeatureScript.h"

#include "core/GameController.h"

REGISTER_COMPONENT(StageFeatureScript);

void StageFeatureScript::OnCreate() {
  GameController::instance()->StageResetDelegate.Subscribe(this, [this] { OnStageReset(); });
}

void StageFeatureScript::ShowFeature(bool justUnlocked) {
  object->SetActive(true);
  if (justUnlocked) OnFeatureUnlocked();
  // Companions show their own in turn, so the lists must not lead back here, or the calls never
  // end.
  for (const auto& companion : companions) companion->ShowFeature(justUnlocked);
}

void StageFeatureScript::OnFeatureUnlocked() {
  const Ref<SceneObject> sparks = Templates::Load("Prefabs/ParticleSystems/NewFeaturePS");
  for (const auto& place : unlockParticlePlayPositions) {
    World::Copy(sparks, place->Position() + Vec3(0, 0, -1), place->Rotation());
  }
  StartRoutine("ShowOffSoon", ShowOffSoon());
}

Routine StageFeatureScript::ShowOffSoon() {
  co_await Frames(2);  // its own first frame starts what it does
  ShowOff();
}
