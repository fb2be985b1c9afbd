#include "weapons/framework/HeldWeapon.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(HeldWeaponScript);
REGISTER_COMPONENT(LWFWeaponScript);
REGISTER_COMPONENT(HeldLWFWeaponScript);
REGISTER_COMPONENT(HeldWeaponManager);
REGISTER_COMPONENT(LWFWeaponManager);

bool HeldStroke::Begin(const Vec3& position) {
  if (isAttacking) return false;
  isAttacking = true;
  boss = BossController::instance()->GetClosestBoss(position);
  return true;
}

void HeldStroke::MoveTo(WeaponScript& weapon, const Vec3& position) {
  weapon.object->SetPosition(
      {position.x, position.y, weapon.weaponInFrontOfBoss ? VNConst::WEAPON_FRONT_Z : VNConst::WEAPON_Z});
}

void HeldStroke::FaceBoss(WeaponScript& weapon) const {
  if (!boss) return;
  const Quat turn = PlaneTurn(boss->body->object->Position() - weapon.object->Position());
  weapon.object->SetRotation(turn);
  Vec3 scale = weapon.object->LocalScale();
  scale.x = EulerAngles(turn).z > 180 ? std::abs(scale.x) : -std::abs(scale.x);
  weapon.object->SetLocalScale(scale);
}

namespace {
// Both held kinds tell the phases of a touch apart in the same way.
template <class Weapon>
void PassTouch(Weapon& weapon, Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
               const Vec3& position) {
  switch (touchType) {
    case TouchType::Began:
      weapon.OnTouchBegan(touchedObject, touchIndex, position);
      break;
    case TouchType::Moved:
      weapon.OnTouchMoved(touchedObject, touchIndex, position);
      break;
    case TouchType::Ended:
      weapon.OnTouchEnded(touchedObject, touchIndex, position);
      break;
  }
}

template <class Weapon>
void FollowFinger(Weapon& weapon, const Vec3& position) {
  if (weapon.updatePosition) weapon.UpdateWeaponPosition(position);
  if (weapon.updateRotation) weapon.UpdateWeaponRotation();
}

template <class Weapon>
void BeginStroke(Weapon& weapon, const Vec3& position) {
  weapon.UpdateWeaponPosition(position);
  weapon.UpdateWeaponRotation();
  weapon.StartAttack();
}
}  // namespace

void HeldWeaponScript::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                   const Vec3& position) {
  PassTouch(*this, touchedObject, touchIndex, touchType, position);
}

void HeldWeaponScript::OnTouchBegan(Ref<TouchableObject>, int, const Vec3& position) {
  if (stroke.Begin(position)) BeginStroke(*this, position);
}

void HeldWeaponScript::OnTouchMoved(Ref<TouchableObject>, int, const Vec3& position) {
  FollowFinger(*this, position);
}

void HeldWeaponScript::OnTouchEnded(Ref<TouchableObject>, int, const Vec3&) {
  object->SetPosition(VNConst::POS_OFF_SCREEN);
  stroke.isAttacking = false;
  StopAttack();
}

WeaponAnimations LWFWeaponScript::GetEnum(const std::string& enumString) {
  return enumString.empty() ? WeaponAnimations::None : FromName<WeaponAnimations>(enumString);
}

void LWFWeaponScript::OnCreate() {
  WeaponScript::OnCreate();
  lwfSprite->animationStartDelegate.Subscribe(
      this, [this](const std::string& name) { AnimationStartHandler(name); });
  lwfSprite->animationCompleteDelegate.Subscribe(
      this, [this](const std::string& name) { AnimationCompleteHandler(name); });
  lwfSprite->animationEventDelegate.Subscribe(this,
                                              [this](const std::string& id) { AnimationEventHandler(id); });
  SetAttackColliderActive(false);
}

void LWFWeaponScript::OnFirstFrame() {
  lwfSprite->SetDefaultAnimation(ToName(WeaponAnimations::Default));
  if (lwfSprite->playOnStart)
    lwfSprite->PlayAnimation(lwfSprite->defaultAnimation, LWFAnimationClipType::Loop, 0);
}

void LWFWeaponScript::OnTriggerEnter(Collider& other) {
  if (other.object->tag == VNConst::TAG_BODY_PART)
    AttackBoss(other.object->Get<BodyPart>(), other.object->Position());
}

void LWFWeaponScript::SetAttackColliderActive(bool isActive) {
  if (attackCollider) attackCollider->SetEnabled(isActive);
}

void LWFWeaponScript::AnimationCompleteHandler(const std::string&) {
  if (lwfSprite->IsQueueEmpty())
    lwfSprite->PlayAnimation(lwfSprite->defaultAnimation, LWFAnimationClipType::Loop, 0);
}

void LWFWeaponScript::AnimationEventHandler(const std::string& eventID) {
  if (eventID == "Hit_Start") SetAttackColliderActive(true);
  if (eventID == "Hit_End") SetAttackColliderActive(false);
}

void HeldLWFWeaponScript::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                      const Vec3& position) {
  PassTouch(*this, touchedObject, touchIndex, touchType, position);
}

void HeldLWFWeaponScript::OnTouchBegan(Ref<TouchableObject>, int, const Vec3& position) {
  isStoppingAttack = false;  // a finger that comes back during the last stroke goes on
  if (stroke.Begin(position)) BeginStroke(*this, position);
}

void HeldLWFWeaponScript::OnTouchMoved(Ref<TouchableObject>, int, const Vec3& position) {
  FollowFinger(*this, position);
}

void HeldLWFWeaponScript::OnTouchEnded(Ref<TouchableObject>, int, const Vec3&) {
  isStoppingAttack = true;
}

void HeldLWFWeaponScript::StartAttack() {
  lwfSprite->PlayAnimation(ToName(WeaponAnimations::Default), LWFAnimationClipType::PlayOnce, 0);
}

void HeldLWFWeaponScript::StopAttack() {
  lwfSprite->Stop();
  UpdateWeaponPosition(VNConst::POS_OFF_SCREEN);
}

void HeldLWFWeaponScript::AnimationCompleteHandler(const std::string&) {
  if (!isStoppingAttack) {
    StartAttack();
    return;
  }
  stroke.isAttacking = isStoppingAttack = false;
  StopAttack();
}

void HeldWeaponManager::MakeHeldWeapon() {
  if (!IsInHand()) {
    heldWeapon = CreateWeapon(VNConst::POS_OFF_SCREEN, Quat(1, 0, 0, 0)).As<TouchedWeaponScript>();
  }
  if (heldWeapon) heldWeapon->weaponLevel = weaponLevel;  // it may have been upgraded in the hand
}

void HeldWeaponManager::SelectWeapon() {
  WeaponManager::SelectWeapon();
  MakeHeldWeapon();
}

void HeldWeaponManager::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                    const Vec3& position) {
  MakeHeldWeapon();
  if (heldWeapon) heldWeapon->TouchAction(touchedObject, touchIndex, touchType, position);
}

void HeldWeaponManager::OnDestroy() {
  WeaponManager::OnDestroy();
  if (heldWeapon) heldWeapon->DestroyWeapon();
}

void LWFWeaponManager::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                   const Vec3& position) {
  if (touchType == TouchType::Began || IsInHand()) {
    HeldWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
  }
}
