/*
 * Launches a weapon along the swipe, or in a random direction if the finger hardly moved, and then
 * lets it steer itself. InitWeapon starts two separate timers, one for wandering and one for
 * homing; once homing is on it takes precedence in the physics step. Both ways of steering write
 * targetDirection and change the body's velocity, which OnFrame then turns the object along.
 */
#include "weapons/framework/HomingWeapon.h"

#include "boss/BodyPart.h"
#include "boss/BossController.h"
#include "core/TouchController.h"

REGISTER_COMPONENT(HomingWeaponManager);
REGISTER_COMPONENT(HomingWeaponScript);

namespace {
constexpr float SEEK_REACHED_ANGLE = 10;  // degrees

Vec3 RandomDirection() {
  return Random::Roll() * Vec3(0, 1, 0);
}
}  // namespace

void HomingWeaponManager::TouchAction(Ref<TouchableObject>, int touchIndex, TouchType touchType,
                                      const Vec3& position) {
  if (!MayFire(touchType)) return;
  Vec3 direction = TouchController::instance()->GetTouchVelocity(touchIndex);
  // Either way the direction has length 1, so the speed of the swipe doesn't change the strength
  // of the launch.
  direction = glm::length(direction) <= AUTO_AIM_THRESHOLD ? RandomDirection() : Normalized(direction);
  Ref<WeaponScript> weapon = CreateWeapon(position, autoAim ? PlaneTurn(direction) : Roll(0));
  if (!weapon) return;
  StartCoolDown(touchType);
  LockDrag(weapon);
  if (Ref<Rigidbody> body = weapon->object->Get<Rigidbody>()) {
    body->AddForce(direction * minimumLaunchForce, ForceMode::VelocityChange);
  }
}

void HomingWeaponScript::OnCreate() {
  WeaponScript::OnCreate();
  thisRigidbody = object->Get<Rigidbody>();
  if (!thisRigidbody) DestroyWeapon();
}

void HomingWeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  currentBoss = BossController::instance()->GetClosestBoss(object->Position());
  CallLater(CALL(EnableHoming), homingEnableDelay);
  CallLater(CALL(EnableRandomSeek), randomSeekEnabledDelay);
}

void HomingWeaponScript::OnFrame() {
  WeaponScript::OnFrame();
  // targetDirection is zero until some steering has begun, so the object keeps its launch rotation
  // until then.
  if (lookRotation && targetDirection != Vec3(0)) object->SetRotation(PlaneTurn(thisRigidbody->velocity));
}

void HomingWeaponScript::OnPhysicsStep() {
  if (!currentBoss) currentBoss = BossController::instance()->GetClosestBoss(object->Position());
  if (!currentBoss) {
    DestroyWeapon();
    return;
  }
  if (homingEnabled) {
    targetDirection = currentBoss->GetBodyPart(bodyPartToHomeTo)->object->Position() - object->Position();
    // Normalizing makes the pull equally strong at any distance from the boss.
    thisRigidbody->AddForce(Normalized(targetDirection) * homingForce * Clock::PHYSICS_STEP,
                            ForceMode::Acceleration);
  } else if (randomSeekBeforeHomingEnabled && randomSeekEnabled) {
    SeekAtRandom();
  }
  // Capped after the steering, so that the limit holds for launch, wandering and homing alike.
  thisRigidbody->velocity = AtMost(thisRigidbody->velocity, maximumSpeed);
}

void HomingWeaponScript::SeekAtRandom() {
  Vec3& velocity = thisRigidbody->velocity;
  // A body at rest has no direction to turn from, so it is first given one at full speed.
  if (velocity == Vec3(0)) velocity = RandomDirection() * maximumSpeed;
  const Vec3 flatVelocity = Flat(velocity);
  // A new goal is drawn once the flight is within 10 degrees of the old one: at 12 it keeps
  // turning, at 8 it picks another.
  if (targetDirection == Vec3(0) || AngleBetween(flatVelocity, targetDirection) < SEEK_REACHED_ANGLE) {
    targetDirection = RandomDirection() * maximumSpeed;
  }
  velocity = TurnTowards(velocity, targetDirection, maxSeekRotationSpeed * Clock::PHYSICS_STEP);
}
