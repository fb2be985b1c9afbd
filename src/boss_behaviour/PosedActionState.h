// Base of the actions in which a boss is no floppy ragdoll: he stands still with both hands raised before his
// chest, cannot be hurt or dragged, and heals a little.
#pragma once
#include "boss_behaviour/BossActionState.h"

class PosedActionState : public BossActionState {
 public:
  PosedActionState(BossActionMachine& machine, float actionTime) : BossActionState(machine) {
    this->actionTime = actionTime;
  }
  void EnterState(BossActionStateID previousState, const Json& parameters) override;
  void LeaveState(BossActionStateID nextState) override;
  void UpdateState(float deltaTime) override;

 private:
  Vec3 leftHandOffset{-0.4f, 0.4f, -0.5f}, rightHandOffset{0.4f, 0.4f, -0.5f};  // from the body
  // A state can be left twice in one switch, and the pose must be undone only once.
  bool posed = false;
};
