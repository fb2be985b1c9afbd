/*
 * Makes the boss conjure his helper once, two seconds into the pose. The spawnedBoss flag guards
 * against repeats, and the two kinds differ in when it is cleared.
 */
#include "boss_behaviour/CreateBossActionStates.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"

REGISTER_ACTION_STATE(CreateTinyBoss, CreateTinyBossActionState);
REGISTER_ACTION_STATE(CreateDuplicateBoss, CreateDuplicateBossActionState);

void CreateBossActionState::UpdateState(float deltaTime) {
  constexpr float timeOfSpell = 2, aside = 2.2f;
  // Leaving the state earlier means no helper appears.
  if (actionTimer > timeOfSpell && !spawnedBoss) {
    spawnedBoss = true;
    BossScript& boss = *ownerBossScript;
    const Vec3 place = boss.body->object->Position();
    // Towards the middle of the stage: from x 3 the helper comes at 0.8, from -1 at 1.2.
    const Vec3 toTheMiddle(place.x > 0 ? -aside : aside, 0, 0);
    BossController::instance()->SpawnSpecialBoss(helper, boss.CurrentBossInfo(), boss.OwnerPlayerID(),
                                                 place + toTheMiddle, BossScript::DEFAULT_MAX_HP,
                                                 boss.LastKillTime());
  }
  PosedActionState::UpdateState(deltaTime);
}

void CreateTinyBossActionState::LeaveState(BossActionStateID nextState) {
  PosedActionState::LeaveState(nextState);
  // Lets the next entry conjure again, while the duplicate's flag stays set until
  // ResetSpawnedBoss.
  spawnedBoss = false;
}
