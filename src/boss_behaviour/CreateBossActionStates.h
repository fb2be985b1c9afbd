// The boss conjures a helper: a tiny copy of himself, or a second one of full size.
#pragma once
#include "boss_behaviour/PosedActionState.h"

class CreateBossActionState : public PosedActionState {
 public:
  void UpdateState(float deltaTime) override;

 protected:
  CreateBossActionState(BossActionMachine& machine, BossSpecialType helper)
      : PosedActionState(machine, 5), helper(helper) {}
  bool spawnedBoss = false;

 private:
  BossSpecialType helper;
};

class CreateTinyBossActionState : public CreateBossActionState {
 public:
  explicit CreateTinyBossActionState(BossActionMachine& machine)
      : CreateBossActionState(machine, BossSpecialType::TINYBOSS) {}
  void LeaveState(BossActionStateID nextState) override;
};

// At most one duplicate lives at a time.
class CreateDuplicateBossActionState : public CreateBossActionState {
 public:
  explicit CreateDuplicateBossActionState(BossActionMachine& machine)
      : CreateBossActionState(machine, BossSpecialType::DUPLICATEBOSS) {}
  void ResetSpawnedBoss() { spawnedBoss = false; }  // called when the duplicate has gone
};
