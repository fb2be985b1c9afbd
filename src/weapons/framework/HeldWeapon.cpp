/*
 * Passes touches from a manager to one weapon object that is kept between strokes and parked off
 * screen. The manager makes sure the object exists, then forwards the touch, which HeldWeapon
 * sorts into began, moved and ended. isAttacking spans a stroke: it is set when a touch begins and
 * must be cleared at its end, or no later touch can start one. The plain weapon ends its stroke as
 * the finger lifts, while the movie-drawn one plays its current animation to the end first.
 */
#include "weapons/framework/HeldWeapon.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(HeldWeaponScript);
REGISTER_COMPONENT(LWFWeaponScript);
REGISTER_COMPONENT(HeldLWFWeaponScript);
REGISTER_COMPONENT(HeldWeaponManager);
REGISTER_COMPONENT(LWFWeaponManager);

template <class Drawn>
void HeldWeapon<Drawn>::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                    const Vec3& position) {
  switch (touchType) {
    case TouchType::Began:
      return OnTouchBegan(touchedObject, touchIndex, position);
    case TouchType::Moved:
      return OnTouchMoved(touchedObject, touchIndex, position);
    case TouchType::Ended:
      return OnTouchEnded(touchedObject, touchIndex, position);
  }
}

template <class Drawn>
void HeldWeapon<Drawn>::OnTouchBegan(Ref<TouchableObject>, int, const Vec3& position) {
  // Sets the flag and tests its old value in one go, so a second finger during a stroke neither
  // moves the weapon nor chooses another boss.
  if (std::exchange(isAttacking, true)) return;
  boss = BossController::instance()->GetClosestBoss(position);
  // The position has to be set before the rotation, which is worked out from where the weapon now
  // stands.
  UpdateWeaponPosition(position);
  UpdateWeaponRotation();
  StartAttack();
}

template <class Drawn>
void HeldWeapon<Drawn>::OnTouchMoved(Ref<TouchableObject>, int, const Vec3& position) {
  if (updatePosition) UpdateWeaponPosition(position);
  if (updateRotation) UpdateWeaponRotation();
}

template <class Drawn>
void HeldWeapon<Drawn>::UpdateWeaponPosition(const Vec3& newPosition) {
  const float z = this->weaponInFrontOfBoss ? VNConst::WEAPON_FRONT_Z : VNConst::WEAPON_Z;
  this->object->SetPosition(AtDepth(newPosition, z));
}

template <class Drawn>
void HeldWeapon<Drawn>::UpdateWeaponRotation() {
  if (!boss) return;
  SceneObject& weapon = *this->object;
  const Quat turn = PlaneTurn(boss->body->object->Position() - weapon.Position());
  weapon.SetRotation(turn);
  Vec3 scale = weapon.LocalScale();
  // Mirrors the drawing by the side it points to: a turn of 270 degrees gives a positive x scale,
  // one of 90 a negative. Taking the absolute value first keeps repeated calls from flipping it
  // back and forth.
  scale.x = EulerAngles(turn).z > 180 ? std::abs(scale.x) : -std::abs(scale.x);
  weapon.SetLocalScale(scale);
}

// The template's methods are defined in this source file, so each base it is used with has to be
// instantiated here; a new one without its line fails to link.
template class HeldWeapon<TouchedWeaponScript>;
template class HeldWeapon<LWFWeaponScript>;

void HeldWeaponScript::OnTouchEnded(Ref<TouchableObject>, int, const Vec3&) {
  object->SetPosition(VNConst::POS_OFF_SCREEN);
  isAttacking = false;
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
  // Starts harmless; the collider is switched on only by the movie's events.
  SetAttackColliderActive(false);
}

void LWFWeaponScript::OnFirstFrame() {
  lwfSprite->SetDefaultAnimation(ToName(WeaponAnimations::Default));
  if (lwfSprite->playOnStart)
    lwfSprite->PlayAnimation(lwfSprite->defaultAnimation, LWFAnimationClipType::Loop, 0);
}

// The hit is placed at the body part's own position, not at the point of contact.
void LWFWeaponScript::OnTriggerEnter(Collider& other) {
  if (other.object->tag == VNConst::TAG_BODY_PART)
    AttackBoss(other.object->Get<BodyPart>(), other.object->Position());
}

void LWFWeaponScript::SetAttackColliderActive(bool isActive) {
  if (attackCollider) attackCollider->SetEnabled(isActive);
}

// Falls back to the looping default only when nothing is queued, so that queued animations get
// their turn.
void LWFWeaponScript::AnimationCompleteHandler(const std::string&) {
  if (lwfSprite->IsQueueEmpty())
    lwfSprite->PlayAnimation(lwfSprite->defaultAnimation, LWFAnimationClipType::Loop, 0);
}

void LWFWeaponScript::AnimationEventHandler(const std::string& eventID) {
  if (eventID == "Hit_Start") SetAttackColliderActive(true);
  if (eventID == "Hit_End") SetAttackColliderActive(false);
}

void HeldLWFWeaponScript::OnTouchBegan(Ref<TouchableObject> touchedObject, int touchIndex,
                                       const Vec3& position) {
  isStoppingAttack = false;  // a finger that comes back during the last stroke goes on
  HeldWeapon::OnTouchBegan(touchedObject, touchIndex, position);
}

// Only notes that the finger has gone. The weapon stays where it is until AnimationCompleteHandler
// sees the flag at the end of the stroke.
void HeldLWFWeaponScript::OnTouchEnded(Ref<TouchableObject>, int, const Vec3&) {
  isStoppingAttack = true;
}

// Played once rather than looped, so that each completion lets AnimationCompleteHandler choose
// between another stroke and putting the weapon away.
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
  // isAttacking stays true through the last stroke, so a finger that returns in that time
  // continues it instead of starting afresh. From here on a touch counts as a new stroke.
  isAttacking = isStoppingAttack = false;
  StopAttack();
}

void HeldWeaponManager::MakeHeldWeapon() {
  if (!IsInHand()) {
    heldWeapon = CreateWeapon(VNConst::POS_OFF_SCREEN, Roll(0)).As<TouchedWeaponScript>();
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

// A move or lift is passed on only while a weapon is in hand. Otherwise the base method would make
// a replacement under a finger that was already down when the old one went.
void LWFWeaponManager::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                   const Vec3& position) {
  if (touchType == TouchType::Began || IsInHand()) {
    HeldWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
  }
}
