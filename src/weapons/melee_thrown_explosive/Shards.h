// Things that break into pieces of glass, some of which get stuck in the boss.
#pragma once
#include "boss/BloodObject.h"
#include "weapons/framework/WeaponScript.h"

// CreateShards is virtual, so DoExplosion also gets what a subclass does to the shards.
class ShardCreatorWeaponScript : public WeaponScript {
 public:
  Color shardColor;
  float shardExplosiveForce = 1000;
  // Both how far out the pieces may start and how far the push reaches.
  float shardExplosionRadius = 1;
  float shardExplosionUpwardMult = 1;
  // One piece for each entry, so a prefab listed twice gives two. They need a ShardWeaponScript
  // and a Rigidbody.
  Prefabs shardsToCreate;
  HAS_TEMPLATE_FIELDS

  virtual std::vector<Ref<SceneObject>> CreateShards();

  using WeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override;
};

// Now and then one is still live.
class LightbulbWeaponScript : public ShardCreatorWeaponScript {
 public:
  float powerUpChance = 0.2f;
  // Multiplies coins and damage alike.
  float powerUpBonus = 5;
  Ref<SceneObject> lightbulbPS, explosionPS;
  HAS_TEMPLATE_FIELDS

  bool isPoweredUp = false;

  void InitWeapon(int weaponLevel) override;
  void SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                      BossActionStateID actionState) override;
  using ShardCreatorWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override;
  std::vector<Ref<SceneObject>> CreateShards() override;
};

// Can't hurt the boss until canStabBoss is set; then a hit that counts fixes it to him until its
// time runs out.
class ShardWeaponScript : public WeaponScript {
 public:
  // Counted anew from the moment it sticks.
  float destroyTimeOnBoss = 15;
  float initialAttachChance = 0.2f;  // the others have to bounce off a wall first
  float chanceToShowBlood = 0.2f;    // where it goes in
  std::vector<Ref<Sprite>> shardSprites;
  Ref<Sprite> bloodSprite;
  std::vector<BloodColorPair> allBloodColors;
  HAS_TEMPLATE_FIELDS

  void SetShardColor(const Color& color);
  void SetBlood(bool enabled);
  void AttachToBoss(Ref<BodyPart> bodyPart);

  void InitWeapon(int weaponLevel) override;
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override;
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override;
  using WeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override;

 private:
  // Rolled at the start, set by a wall and cleared by a stab.
  bool canStabBoss = false;
  // Kept for AttachToBoss, which hands it to the blood.
  Ref<SceneObject> lastExplosionGO;
};
