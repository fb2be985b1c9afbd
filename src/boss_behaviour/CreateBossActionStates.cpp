#include "boss_behaviour/CreateBossActionStates.h"

#include "boss/BossController.h"

REGISTER_ACTION_STATE(CreateTinyBoss, CreateTinyBossActionState);
REGISTER_ACTION_STATE(CreateDuplicateBoss, CreateDuplicateBossActionState);

void CreateBossActionState::UpdateState(float deltaTime) {
  constexpr float timeOfSpell = 2;
  if (actionTimer > timeOfSpell && !spawnedBoss) {
    spawnedBoss = true;
    BossScript& boss = *ownerBossScript;
    BossController::instance()->SpawnSpecialBoss(helper, boss.CurrentBossInfo(), boss.OwnerPlayerID(),
                                                 boss.object->Position(), BossScript::DEFAULT_MAX_HP,
                                                 boss.LastKillTime());
  }
  PosedActionState::UpdateState(deltaTime);
}

void CreateTinyBossActionState::LeaveState(BossActionStateID nextState) {
  PosedActionState::LeaveState(nextState);
  spawnedBoss = false;
}
