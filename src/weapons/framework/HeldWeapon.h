// Weapons that are held instead of thrown: one object a manager is shown under the finger while it is down,
// faces the boss, and is put away when the finger lifts.
#pragma once
#include "core/LWFSprite.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// What stays with its manager, which tells it every touch.
class TouchedWeaponScript : public WeaponScript {
 public:
  virtual void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                           const Vec3& position) {}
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

// What a held weapon does with the finger, however it is drawn: a stroke begins where the finger comes down.
template <class Drawn>
class HeldWeapon : public Drawn {
 public:
  bool updatePosition = true;  // follows the moving finger
  bool updateRotation = true;  // keeps turning towards the boss
  TEMPLATE_FIELDS(Drawn, updatePosition, updateRotation)

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  virtual void OnTouchBegan(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position);
  virtual void OnTouchMoved(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position);
  virtual void OnTouchEnded(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position) = 0;
  virtual void UpdateWeaponPosition(const Vec3& newPosition);
  virtual void UpdateWeaponRotation();
  virtual void StartAttack() {}
  virtual void StopAttack() {}

 protected:
  bool isAttacking = false;
  Ref<BossScript> boss;  // the one faced, chosen when the stroke starts
};

class HeldWeaponScript : public HeldWeapon<TouchedWeaponScript> {
 public:
  void OnTouchEnded(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position) override;
};

// A held weapon drawn by a movie: the stroke is repeated while the finger stays down.
class HeldLWFWeaponScript : public HeldWeapon<LWFWeaponScript> {
 public:
  void OnTouchBegan(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position) override;
  void OnTouchEnded(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position) override;
  void StartAttack() override;
  void StopAttack() override;
  void AnimationCompleteHandler(const std::string& animation) override;

 private:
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
