#include "boss/BossSpecialScripts.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossInfo.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/CreateBossActionStates.h"
#include "core/GameController.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(BossSnowmanScript);
REGISTER_COMPONENT(BossSkeletonScript);
REGISTER_COMPONENT(BossFrogScript);
REGISTER_COMPONENT(BossTinyScript);
REGISTER_COMPONENT(BossDuplicateScript);

void StandInBossScript::ShowHead(const char* spriteName) {
  if (headImage) headImage->SetSprite(spriteName);
}

// Only a boss who already wears a custom look takes the way through the reset. The owner's ID is
// read before it and the boss is fetched again after it, because this script may no longer be the
// owner's boss by then.
void StandInBossScript::LoadCustomBossCustomization(int iMap) {
  if (CurrentBossInfo()->bossID != BossID::Custom) {
    BossScript::LoadCustomBossCustomization(iMap);
    return;
  }
  const std::string owner = OwnerPlayerID();
  BossController::instance()->ResetBoss(owner);
  BossController::instance()->GetBoss(owner)->LoadCustomBossCustomization(iMap);
}

void BossSnowmanScript::AttackBoss(float iDamageAmount, float iCoinPerHit, WoundID iWoundID,
                                   WeaponID iWeaponID, Ref<BodyPart> iBodyPart, float iDropCoinsOnGround,
                                   BossActionStateID iActionStateID) {
  // A hit that names no part counts for the body, so that the blood has a place to appear and the
  // base class gets a part.
  const Ref<BodyPart> hitPart = iBodyPart ? iBodyPart : Ref<BodyPart>(body);
  World::Copy(snowmanBloodPS, AtDepth(hitPart->object->Position(), VNConst::WEAPON_FRONT_PS_Z), Roll(0));
  BossScript::AttackBoss(iDamageAmount, iCoinPerHit, iWoundID, iWeaponID, hitPart, iDropCoinsOnGround,
                         iActionStateID);
}

void BossSnowmanScript::KillBoss(bool playDeadEffects) {
  BossScript::KillBoss(playDeadEffects);
  ShowHead("SnowmanBossHeadDead");
}

void BossSnowmanScript::WakeUpBoss(bool iIsRevived) {
  BossScript::WakeUpBoss(iIsRevived);
  ShowHead("SnowmanBossHead");
}

// Bones cannot be flattened, so he is not unfolded first either.
void BossSkeletonScript::KillBoss(bool playDeadEffects) {
  // This does not go through BossScript::KillBoss, so it has to ignore a second kill itself, and
  // to do the falling and the announcement itself.
  if (IsDead()) return;
  ShowHead("Wound_Skeleton_HeadBroke_0");
  GoDown(playDeadEffects);
  AnnounceKnockOut();
}

void BossSkeletonScript::WakeUpBoss(bool iIsRevived) {
  BossScript::WakeUpBoss(iIsRevived);
  ShowHead("Wound_Skeleton_Head_0");
}

void BossFrogScript::KillBoss(bool) {
  ShowHead("FrogMagic_DeadHead");
  BossScript::KillBoss(false);  // frogs have no last words
}

void BossFrogScript::WakeUpBoss(bool iIsRevived) {
  ShowHead("FrogMagic_Head");
  Log::Debug("Revive Test");
  BossScript::WakeUpBoss(iIsRevived);
}

void HelperBossScript::OnFirstFrame() {
  BossScript::OnFirstFrame();
  CallLater(CALL(StageResetHandler), lifeTime);
  const auto game = GameController::instance();
  game->StageResetDelegate.Subscribe(this, &HelperBossScript::StageResetHandler);
  game->BossFinisherStarted.Subscribe(this, &HelperBossScript::StageResetHandler);
  // Only a boss spawned for the same owner sends the helper away; one spawned for another player
  // leaves him standing.
  game->BossSpawnedDelegate.Subscribe(this, [this](const Ref<BossScript>& boss) {
    if (boss->OwnerPlayerID() == OwnerPlayerID()) StageResetHandler();
  });
}

void HelperBossScript::Puff() {
  World::Copy(destroyPS, body->object->Position(), Roll(0));
}

void HelperBossScript::StageResetHandler() {
  Puff();
  World::Destroy(object);
}

void HelperBossScript::KillBoss(bool playDeadEffects) {
  // A second knock-out must not puff again or ask for his destruction once more. After the first
  // he lies there for goneAfterKnockOut seconds: 7, or 10 for a tiny boss.
  if (IsDead()) return;
  UncrushBoss();
  PlayState(BossActionStateID::Dead);
  GoDown(playDeadEffects);
  Puff();
  World::Destroy(object, goneAfterKnockOut);
}

// He may be conjured again.
void BossDuplicateScript::OnDestroy() {
  BossScript::OnDestroy();
  const Ref<BossController> bosses = BossController::instance();
  const Ref<BossScript> maker = bosses ? bosses->GetLocalBoss() : nullptr;
  // A duplicate may be destroyed when the controller, the local boss or his machine no longer
  // exists; then there is no state to reset.
  if (!maker || !maker->bossActionMachine) return;
  if (auto* state = maker->bossActionMachine->GetDuplicateBossState()) state->ResetSpawnedBoss();
}
