// Decides what one boss does besides being a ragdoll. Others ask it for a state; the state's value is its
// priority, and only a higher one than the present gets its way.
#pragma once
#include "boss_behaviour/BossActionState.h"

class CreateDuplicateBossActionState;
class CreateTinyBossActionState;

class BossActionMachine : public Component {
 public:
  Ref<BossScript> ownerBossScript;
  HAS_TEMPLATE_FIELDS

  BossActionStateID defaultActionStateID = BossActionStateID::Idle;  // where states that have ended lead

  // A request. The parameters go to the state's entry. In his finisher he only falls and gets up.
  void PlayState(BossActionStateID stateID, const Json& parameters = nullptr);
  // Whatever the priorities. A request from within a state's entry is compared with the state being left.
  void SwitchToState(BossActionStateID newStateID, const Json& parameters = nullptr);
  void ChangeDefaultActionState(BossActionStateID newDefaultStateID);
  void ResetDefaultActionState() { defaultActionStateID = BossActionStateID::Idle; }
  // For a state that ends itself; Idle as the next one stands for the default.
  void StateCompletedHandler(BossActionStateID completedState, BossActionStateID nextState);

  BossActionStateID CurrentStateID() const { return currentStateID; }
  BossActionState* CurrentState() const { return currentState; }
  // None as long as the boss has never been in that state.
  CreateDuplicateBossActionState* GetDuplicateBossState() const;

  void OnCreate() override { SwitchToState(BossActionStateID::Idle); }
  void OnFrame() override;

 private:
  BossActionState* FindOrCreateState(BossActionStateID stateID);
  std::unique_ptr<BossActionState> CreateBossActionState(BossActionStateID stateID);
  BossActionState* FindState(BossActionStateID stateID) const;

  std::map<BossActionStateID, std::unique_ptr<BossActionState>>
      bossActionStates;  // all that were ever entered
  BossActionStateID currentStateID{};
  BossActionState* currentState = nullptr;
};
