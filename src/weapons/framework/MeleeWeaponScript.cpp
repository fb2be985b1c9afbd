/*
 * Turns and mirrors a weapon while it is dragged, and weakens its hits when nobody holds it.
 * InitWeapon finds the dragged body, which the drag methods then rotate according to the aim mode.
 * Starting a drag saves that body's constraints and replaces them; the end of the drag, or the
 * weapon's destruction, puts them back.
 */
#include "weapons/framework/MeleeWeaponScript.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/DraggableObject.h"

REGISTER_COMPONENT(MeleeWeaponScript);

namespace {
constexpr float FARTHEST_FLIGHT_SQUARED = 1000;
constexpr float BOSS_TURN_SPEED = 10;
}  // namespace

void MeleeWeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  draggedRigidbody = dragger && dragger->draggedObject ? dragger->draggedObject->Get<Rigidbody>() : nullptr;
  creationPosition = object->Position();
  CallRepeatedly(CALL(CheckWeaponPosition), 0, 1);
}

// Compares squared lengths, so the limit is about 31.6 units from where it was made: an offset of
// (30, 10) gives exactly 1000 and stays, (32, 0) gives 1024 and goes.
void MeleeWeaponScript::CheckWeaponPosition() {
  const Vec3 away = object->Position() - creationPosition;
  if (glm::dot(away, away) > FARTHEST_FLIGHT_SQUARED) DestroyWeapon();
}

void MeleeWeaponScript::OnDragBegan() {
  WeaponScript::OnDragBegan();
  if (weaponAimMode == AimMode::None || !draggedRigidbody) return;
  // Saved before being overwritten; a value in here also tells RestoreConstraints that there is
  // something to undo.
  origConstraints = draggedRigidbody->freeze;
  draggedRigidbody->freeze = Rigidbody::FREEZE_TO_PLANE | Rigidbody::FREEZE_TURN_Z;  // the aim mode turns it
}

void MeleeWeaponScript::OnDragMove() {
  if (!draggedRigidbody) return;
  if (weaponAimMode == AimMode::AimAtBoss) AimAtBoss();
  if (weaponAimMode == AimMode::AutoRotation) FollowMotion();
  if (autoFlipX) {
    if (Ref<BossScript> boss = BossToFace()) {
      const bool isRightOfBoss = object->Position().x >= boss->head->object->Position().x;
      object->SetLocalScale({isRightOfBoss ? 1 : -1, 1, 1});
    }
  }
}

Ref<BossScript> MeleeWeaponScript::BossToFace() {
  if (!currentBoss) currentBoss = BossController::instance()->GetLocalBoss();
  return currentBoss;
}

void MeleeWeaponScript::AimAtBoss() {
  const Ref<BossScript> boss = BossToFace();
  if (!boss) return;
  const Vec3 toHead = boss->head->object->Position() - object->Position();
  // Too close to the head, the direction would swing wildly at small movements, so the weapon
  // keeps its turn.
  if (glm::dot(toHead, toHead) <= rotationThreshold) return;
  SceneObject& dragged = *draggedRigidbody->object;
  dragged.SetRotation(Slerp(dragged.Rotation(), PlaneTurn(toHead), Clock::FrameTime() * BOSS_TURN_SPEED));
}

void MeleeWeaponScript::FollowMotion() {
  SceneObject& dragged = *draggedRigidbody->object;
  const Vec3 velocity = draggedRigidbody->velocity;
  if (glm::dot(velocity, velocity) > rotationThreshold) {
    const float step = Clock::FrameTime() * glm::length(velocity) * rotationSpeed;
    dragged.SetRotation(Lerp(dragged.Rotation(), PlaneTurn(velocity), step));
  }
  dragged.SetRotation(Lerp(dragged.Rotation(), Roll(0), Clock::FrameTime() * correctionSpeed));
}

// Clearing the saved value makes a second call do nothing, so drag end and destruction may both
// come here.
void MeleeWeaponScript::RestoreConstraints() {
  if (origConstraints && draggedRigidbody) draggedRigidbody->freeze = *origConstraints;
  origConstraints.reset();
}

void MeleeWeaponScript::OnDragEnded() {
  WeaponScript::OnDragEnded();
  RestoreConstraints();
}

void MeleeWeaponScript::DestroyWeapon() {
  if (!isDestroyed) RestoreConstraints();  // it may go in the middle of a drag
  WeaponScript::DestroyWeapon();
}

void MeleeWeaponScript::SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                                       BossActionStateID actionState) {
  // A loose weapon earns a tenth of both: a damage multiplier of 2 is passed on as 0.2.
  const float share = isBeingDragged ? 1 : REDUCED_BONUS_FACTOR;
  WeaponScript::SendBossDamage(bodyPart, share * coinMultiplier, share * damageMultiplier, actionState);
}
