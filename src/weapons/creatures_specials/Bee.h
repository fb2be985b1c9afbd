// A beehive that the player swings at the boss, and the bees that fly out of it.
#pragma once
#include "core/AudioRepeatScript.h"
#include "weapons/framework/HomingWeapon.h"
#include "weapons/framework/MeleeWeaponScript.h"

class BeeHiveWeaponScript;

// Makes hives, and the bees for all of them.
class BeeWeaponManager : public WeaponManager {
 public:
  Ref<SceneObject> beePrefab;
  TEMPLATE_FIELDS(WeaponManager, beePrefab)

  void CreateBee(Ref<BeeHiveWeaponScript> beeHive);

  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override;
};

// Wears down with every hit, until it breaks.
class BeeHiveWeaponScript : public MeleeWeaponScript {
 public:
  float beeCreateCooldown = 1;
  Ref<Sprite> hiveSprite, hiveSpriteCust;
  std::string hiveSpriteName = "beeWeaponHive_";  // its pictures, with a number
  int numHiveImages = 4;
  int hiveChangeHitCount = 10;
  Ref<SceneObject> beeHivePiecePrefab;
  TEMPLATE_FIELDS(MeleeWeaponScript, beeCreateCooldown, hiveSprite, hiveSpriteCust, hiveSpriteName,
                  numHiveImages, hiveChangeHitCount, beeHivePiecePrefab)

  int hitCount = 0;         // since the last change of its picture
  int hiveSpriteCount = 1;  // the picture that shows

  void InitManager(Ref<BeeWeaponManager> newBeeManager) { beeManager = newBeeManager; }
  void CreateBee();
  void CreateBeeHivePiece();
  void DestroyBeeHivePieces();

  void InitWeapon(int weaponLevel) override;
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override;
  Ref<SceneObject> CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                 Ref<SceneObject> remainPrefab) override;
  void OnContactStart(const Contact& contact) override;
  void OnDestroy() override;

 private:
  void ShowHive();

  Ref<BeeWeaponManager> beeManager;
  float lastBeeCreateTime = 0;
  std::vector<Ref<SceneObject>> beeHivePieces;
};

// Buzzes about the boss's head for a while, then stings once and drops.
class BeeWeaponScript : public HomingWeaponScript {
 public:
  Ref<AudioRepeatScript> buzzingSound;
  Ref<SceneObject> beeSprite1, beeSprite2;  // wings up, wings down
  float beeSpriteSwitchTime = 0.5f;
  TEMPLATE_FIELDS(HomingWeaponScript, buzzingSound, beeSprite1, beeSprite2, beeSpriteSwitchTime)

  bool isFlying = true;

  Routine EnableCollider();
  Routine TurnOnOffHoming();
  Routine DelayedDestroy();
  void SwitchBeeSprite();

  void DisableHoming() override;
  void InitWeapon(int weaponLevel) override;
  void OnCreate() override;
  void OnFrame() override;
  void OnContactStart(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDestroy() override;

 private:
  float beeSpriteSwitchTimer = 0;
  bool showBee1 = true;
};
