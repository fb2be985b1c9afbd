/*
 * Keeps the table from state ID to maker function and supplies what states share: a timer that
 * leads back to the machine's default state, and shortcuts for face and voice.
 */
#include "boss_behaviour/BossActionState.h"

#include "boss/BossLWFSprite.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionMachine.h"

namespace {
std::map<BossActionStateID, ActionStateRegistration::Make>& Makers() {
  // Built on first use, because registrations are static objects in several source files and their
  // order of construction across files is not fixed.
  static std::map<BossActionStateID, ActionStateRegistration::Make> makers;
  return makers;
}
}  // namespace

ActionStateRegistration::ActionStateRegistration(BossActionStateID stateID, Make make) {
  Makers()[stateID] = make;
}

ActionStateRegistration::Make ActionStateRegistration::Find(BossActionStateID stateID) {
  const auto found = Makers().find(stateID);
  return found == Makers().end() ? nullptr : found->second;
}

BossActionState::BossActionState(BossActionMachine& machine)
    : ownerBossScript(machine.ownerBossScript), ownerBossMachine(&machine) {}

void BossActionState::UpdateState(float deltaTime) {
  actionTimer += deltaTime;
  // Bypasses PlayState, whose priority test would refuse the usually lower default.
  if (actionTimer > actionTime) ownerBossMachine->SwitchToState(ownerBossMachine->defaultActionStateID);
}

void BossActionState::ShowFace(BossExpression bossExpression) {
  if (ownerBossScript->bossLWFSprite) ownerBossScript->bossLWFSprite->SetBossExpression(bossExpression);
}

void BossActionState::PlayVoice(BossSound bossSound) {
  ownerBossScript->PlaySound(bossSound);
}
