// Weapons that are held instead of thrown: one object a manager is shown under the finger while it is down,
// faces the boss, and is put away when the finger lifts.
#pragma once
#include "core/LWFSprite.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// What a held object does with the finger; shared by the plain and the animated kind.
class HeldStroke {
 public:
  bool isAttacking = false;
  Ref<BossScript> boss;  // the one faced, chosen when the stroke starts

  bool Begin(const Vec3& position);  // false: a stroke is in progress
  static void MoveTo(WeaponScript& weapon, const Vec3& position);
  void FaceBoss(WeaponScript& weapon) const;
};

// What stays with its manager, which tells it every touch.
class TouchedWeaponScript : public WeaponScript {
 public:
  virtual void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                           const Vec3& position) {}
};

class HeldWeaponScript : public TouchedWeaponScript {
 public:
  bool updatePosition = true;  // follows the moving finger
  bool updateRotation = true;  // keeps turning towards the boss
  TEMPLATE_FIELDS(WeaponScript, updatePosition, updateRotation)

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  virtual void OnTouchBegan(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position);
  virtual void OnTouchMoved(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position);
  virtual void OnTouchEnded(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position);
  virtual void UpdateWeaponPosition(const Vec3& newPosition) { HeldStroke::MoveTo(*this, newPosition); }
  virtual void UpdateWeaponRotation() { stroke.FaceBoss(*this); }
  virtual void StartAttack() {}
  virtual void StopAttack() {}

 protected:
  HeldStroke stroke;
};

ENUM(WeaponAnimations, None = 0, Default = 1)

// A weapon drawn by a movie, whose events say when it hurts.
class LWFWeaponScript : public TouchedWeaponScript {
 public:
  Ref<LWFSprite> lwfSprite;
  Ref<Collider> attackCollider;  // the trigger that hurts the boss; may be missing
  TEMPLATE_FIELDS(WeaponScript, lwfSprite, attackCollider)

  WeaponAnimations defaultAnimation() const { return GetEnum(lwfSprite->defaultAnimation); }
  WeaponAnimations currentAnimation() const { return GetEnum(lwfSprite->currentAnimation()); }
  static WeaponAnimations GetEnum(const std::string& enumString);

  virtual void SetAttackColliderActive(bool isActive);
  virtual void AnimationStartHandler(const std::string& animation) {}
  virtual void AnimationCompleteHandler(const std::string& animation);
  virtual void AnimationEventHandler(const std::string& eventID);

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnTriggerEnter(Collider& other) override;
};

// A held weapon drawn by a movie: the stroke is repeated while the finger stays down.
class HeldLWFWeaponScript : public LWFWeaponScript {
 public:
  bool updatePosition = true;
  bool updateRotation = true;
  TEMPLATE_FIELDS(LWFWeaponScript, updatePosition, updateRotation)

  virtual void OnTouchBegan(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position);
  virtual void OnTouchMoved(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position);
  virtual void OnTouchEnded(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position);
  virtual void UpdateWeaponPosition(const Vec3& newPosition) { HeldStroke::MoveTo(*this, newPosition); }
  virtual void UpdateWeaponRotation() { stroke.FaceBoss(*this); }
  virtual void StartAttack();
  virtual void StopAttack();

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  void AnimationCompleteHandler(const std::string& animation) override;

 protected:
  HeldStroke stroke;
  bool isStoppingAttack = false;  // the finger has lifted: this stroke is the last
};

// Makes its one object when it is selected, and again when that has gone.
class HeldWeaponManager : public WeaponManager {
 public:
  HeldWeaponManager() { showsAtFinger = true; }

  void SelectWeapon() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  void OnDestroy() override;

 protected:
  void MakeHeldWeapon();
  // An object that is used up, or was reset, is out of the hand.
  bool IsInHand() const { return heldWeapon && !heldWeapon->isDestroyed; }

  Ref<TouchedWeaponScript> heldWeapon;
};

// Only a new finger brings the next one.
class LWFWeaponManager : public HeldWeaponManager {
 public:
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
};
