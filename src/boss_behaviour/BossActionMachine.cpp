/*
 * Runs the states of one boss, of which one is current at a time. Requests come through PlayState,
 * which compares priorities, while states that end go straight to SwitchToState. A state is made
 * when it is first needed and then kept in the map, so later entries meet the same object with its
 * old fields.
 */
#include "boss_behaviour/BossActionMachine.h"

#include "boss/BossScript.h"
#include "boss_behaviour/CreateBossActionStates.h"

REGISTER_COMPONENT(BossActionMachine);

DEFINE_TEMPLATE_FIELDS(BossActionMachine, Component, ownerBossScript)

void BossActionMachine::OnFrame() {
  // Relies on the switch to Idle in OnCreate having set currentState. The state may switch from
  // within this call; its object survives that because the map keeps it.
  currentState->UpdateState(Clock::FrameTime());
}

void BossActionMachine::PlayState(BossActionStateID stateID, const Json& parameters) {
  if (ownerBossScript->IsBossDoingFinisher() && stateID < BossActionStateID::Dead) return;
  // Strictly greater, so asking again for the running state does not restart it. Ouch (0)
  // interrupts Dance1 (-500), but Dance1 is dropped during Ouch.
  if (stateID > currentStateID) SwitchToState(stateID, parameters);
}

void BossActionMachine::SwitchToState(BossActionStateID newStateID, const Json& parameters) {
  BossActionState* newState = FindOrCreateState(newStateID);
  // Checked before anything is left, so an unknown state lets the present one go on undisturbed.
  if (!newState) return;
  if (currentState) currentState->LeaveState(newStateID);
  newState->EnterState(currentStateID, parameters);
  currentStateID = newStateID;
  currentState = newState;
}

void BossActionMachine::ChangeDefaultActionState(BossActionStateID newDefaultStateID) {
  // Compared before the default is overwritten, since this asks whether the boss is resting in the
  // old one.
  if (currentStateID == defaultActionStateID) PlayState(newDefaultStateID);
  defaultActionStateID = newDefaultStateID;
}

void BossActionMachine::StateCompletedHandler(BossActionStateID, BossActionStateID nextState) {
  SwitchToState(nextState == BossActionStateID::Idle ? defaultActionStateID : nextState);
}

BossActionState* BossActionMachine::FindState(BossActionStateID stateID) const {
  const auto known = bossActionStates.find(stateID);
  return known == bossActionStates.end() ? nullptr : known->second.get();
}

BossActionState* BossActionMachine::FindOrCreateState(BossActionStateID stateID) {
  if (BossActionState* known = FindState(stateID)) return known;
  auto created = CreateBossActionState(stateID);
  if (!created) {
    Log::Warning("a boss cannot do {}", ToName(stateID));
    return nullptr;
  }
  return (bossActionStates[stateID] = std::move(created)).get();
}

std::unique_ptr<BossActionState> BossActionMachine::CreateBossActionState(BossActionStateID stateID) {
  const auto make = ActionStateRegistration::Find(stateID);
  if (!make) return nullptr;
  auto state = make(*this);
  // The maker knows only the machine, so ID() is not yet valid in a state's constructor.
  state->stateID = stateID;
  return state;
}

CreateDuplicateBossActionState* BossActionMachine::GetDuplicateBossState() const {
  return dynamic_cast<CreateDuplicateBossActionState*>(FindState(BossActionStateID::CreateDuplicateBoss));
}
