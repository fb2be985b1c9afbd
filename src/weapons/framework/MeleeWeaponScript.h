// A weapon that the player drags about and swings into the boss: swords, axes, hammers. It hurts fully only
// in the hand.
#pragma once
#include "weapons/framework/WeaponScript.h"

ENUM(AimMode, None = 0, AutoRotation = 1, AimAtBoss = 2)

class MeleeWeaponScript : public WeaponScript {
 public:
  static constexpr float REDUCED_BONUS_FACTOR = 0.1f;  // of damage and coins, while nobody holds it

  MeleeWeaponScript() { resetDestroyTimerOnTap = true; }

  AimMode weaponAimMode = AimMode::None;
  float rotationSpeed = 0.5f;   // towards its motion
  float correctionSpeed = 5;    // back to upright
  float rotationThreshold = 1;  // least squared speed or distance for turning
  bool autoFlipX = false;       // faces the boss
  TEMPLATE_FIELDS(WeaponScript, weaponAimMode, rotationSpeed, correctionSpeed, rotationThreshold, autoFlipX)

  virtual void CheckWeaponPosition();

  void InitWeapon(int weaponLevel) override;
  void SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                      BossActionStateID actionState) override;
  void OnDragBegan() override;
  void OnDragMove() override;
  void OnDragEnded() override;
  void DestroyWeapon() override;

 protected:
  Ref<BossScript> BossToFace();
  void AimAtBoss();
  void FollowMotion();
  void RestoreConstraints();

  Ref<BossScript> currentBoss;
  Ref<Rigidbody> draggedRigidbody;
  Vec3 creationPosition{0};
  std::optional<int> origConstraints;  // of the body, while a drag has loosened them
};
