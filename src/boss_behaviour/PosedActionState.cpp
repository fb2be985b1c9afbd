/*
 * Turns the ragdoll into a fixed pose and back. EnterState severs the hands, takes them out of the
 * physics and locks the turning of body, head and feet. From then on UpdateState carries the hands
 * along with the body, and LeaveState gives everything back to the physics. What one end switches
 * on, the other must switch off, down to dragging, colliders, invincibility and healing.
 */
#include "boss_behaviour/PosedActionState.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "platform/objects/Placing.h"

namespace {
// LeaveState goes back to FREEZE_TO_PLANE alone; the added flag stops the roll around z while he
// can still shift within the plane.
constexpr int FREEZE_ALL_BUT_MOVES = Rigidbody::FREEZE_TO_PLANE | Rigidbody::FREEZE_TURN_Z;
constexpr float TURN_TIME = 0.2f;

// Hands that hang in the air where they are put, and meet nothing.
void HoldHand(const Ref<BodyPart>& hand, bool hold) {
  // A kinematic body ignores forces, so the hand stays where UpdateState puts it.
  hand->myRigidBody->isKinematic = hold;
  hand->myRigidBody->useGravity = !hold;
  hand->object->Get<CapsuleCollider>()->isTrigger = hold;
}
}  // namespace

void PosedActionState::EnterState(BossActionStateID previousState, const Json& parameters) {
  BossScript& boss = *ownerBossScript;
  boss.UncrushBoss();
  boss.PlayExpression(BossExpression::Angry, 3, BossSound::None, false);
  boss.DisableDragging();
  for (const Ref<BodyPartHand>& hand : {boss.leftHand, boss.rightHand}) {
    HoldHand(hand, true);
    hand->SeverBodyPart();
    SetDepth(hand->object, -0.5f);
  }
  boss.body->myRigidBody->freeze = boss.head->myRigidBody->freeze = FREEZE_ALL_BUT_MOVES;
  boss.leftFoot->myRigidBody->freeze = boss.rightFoot->myRigidBody->freeze = FREEZE_ALL_BUT_MOVES;
  boss.leftFoot->object->SetLocalAngles(Vec3(0));
  boss.rightFoot->object->SetLocalAngles(Vec3(0));
  Tween::TurnTo(boss.head->object, Vec3(0), {TURN_TIME});
  Tween::TurnTo(boss.body->object, Vec3(0), {TURN_TIME});
  Tween::TurnTo(boss.leftHand->object, {0, 0, 270}, {TURN_TIME});
  Tween::TurnTo(boss.rightHand->object, {0, 0, 90}, {TURN_TIME});
  boss.MoveBossCollidersForwardZ();
  boss.SetBossInvincible();
  BossActionState::EnterState(previousState, parameters);
  boss.StartContinuousHeal();
  posed = true;
}

void PosedActionState::UpdateState(float deltaTime) {
  // With the body at (1, 2, 0) the left hand goes to (0.6, 2.4, -0.5) and the right one to (1.4,
  // 2.4, -0.5).
  const Vec3 body = ownerBossScript->body->object->Position();
  ownerBossScript->leftHand->object->SetPosition(body + leftHandOffset);
  ownerBossScript->rightHand->object->SetPosition(body + rightHandOffset);
  // Last, since it may end the action, and the hands must not be placed again once LeaveState has
  // released them.
  BossActionState::UpdateState(deltaTime);
}

void PosedActionState::LeaveState(BossActionStateID) {
  if (!posed) return;
  posed = false;
  BossScript& boss = *ownerBossScript;
  for (const Ref<BodyPartHand>& hand : {boss.leftHand, boss.rightHand}) {
    HoldHand(hand, false);
    Tween::TurnTo(hand->object, Vec3(0), {TURN_TIME});
    SetLocalZ(hand->object, 0.01f);
    hand->ReconnectBodyPart();
  }
  boss.leftFoot->myRigidBody->freeze = boss.rightFoot->myRigidBody->freeze = Rigidbody::FREEZE_TO_PLANE;
  boss.body->myRigidBody->freeze = boss.head->myRigidBody->freeze = Rigidbody::FREEZE_TO_PLANE;
  boss.EnableDragging();
  boss.MoveBossCollidersNormalZ();
  boss.RemoveBossInvincible();
  boss.StopContinuousHeal();
}
