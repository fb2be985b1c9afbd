// Weapons that find their own way: launched in some direction, they wander for a moment and then steer
// themselves into the nearest boss.
#pragma once
#include "boss/BossEnums.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class HomingWeaponManager : public WeaponManager {
 public:
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
};

class HomingWeaponScript : public WeaponScript {
 public:
  float homingForce = 1000;
  float maximumSpeed = 2;
  bool lookRotation = true;
  float homingEnableDelay = 0.5f;
  bool randomSeekBeforeHomingEnabled = false;
  float randomSeekEnabledDelay = 0;
  float maxSeekRotationSpeed = 20;  // radians a second
  BodyPartType bodyPartToHomeTo = BodyPartType::Body;
  TEMPLATE_FIELDS(WeaponScript, homingForce, maximumSpeed, lookRotation, homingEnableDelay,
                  randomSeekBeforeHomingEnabled, randomSeekEnabledDelay, maxSeekRotationSpeed,
                  bodyPartToHomeTo)

  virtual void EnableHoming() { homingEnabled = true; }
  virtual void DisableHoming() { homingEnabled = false; }
  virtual void EnableRandomSeek() { randomSeekEnabled = true; }

  void OnCreate() override;
  void InitWeapon(int weaponLevel) override;
  void OnFrame() override;
  void OnPhysicsStep() override;
  bool IsAtWork() const override { return lastAttackBossTimes.empty() || WeaponScript::IsAtWork(); }

 protected:
  void SeekAtRandom();

  bool homingEnabled = false;
  bool randomSeekEnabled = false;
  Ref<Rigidbody> thisRigidbody;
  Ref<BossScript> currentBoss;
  Vec3 targetDirection{0};  // to the boss's part, or where it wanders
};
