// One weapon object in the world: a thrown knife, a bullet, a bomb, a held saw. It tells hits on bosses,
// walls and other things apart, hurts what it hits, explodes, times out and ends.
#pragma once
#include "boss_behaviour/BossActionStateID.h"
#include "platform/Platform.h"
#include "platform/physics/Physics.h"

class BodyPart;
class BossScript;
class DraggableObject;
class SoundClip;
class Sprite;
class WeaponCustomizationSprite;
enum class WeaponID;
enum class WeaponCustomizationID;
enum class WoundID;

struct Blast {
  Ref<SceneObject> effect;  // what one sees of it
  Vec3 position{0};
  float force = 0, torque = 0, radius = 0, upwardMult = 1;
  bool damagesBoss = false;
  ForceMode forceMode = ForceMode::Force;
};

class WeaponScript : public Component {
 public:
  using Sounds = std::vector<std::shared_ptr<SoundClip>>;
  using Prefabs = std::vector<Ref<SceneObject>>;

  WeaponID weaponID{};
  PerLevel<float> damage{1, 1};
  PerLevel<float> coinsPerHit{1, 1.5f};
  WoundID woundID{};
  BossActionStateID actionStateID = BossActionStateID::Ouch;
  bool weaponInFrontOfBoss = true;
  float severLimbChance = 0;

  // A contact counts from this relative speed on, and only so often.
  float collisionBossVelocity = 20;
  float collisionWallVelocity = 2;
  float collisionOtherVelocity = 2;
  float collisionBossCooldown = 0.1f;
  float collisionWallCooldown = 0.1f;
  float collisionOtherCooldown = 0.1f;

  bool explosionDamagesBoss = false;
  bool canDetonateOtherObject = false;
  bool explosionPSInFrontOfBoss = true;
  Prefabs explosionPSOnBossPrefab, explosionPSOnWallPrefab;  // one drawn at random; so all lists here
  float explosionTorque = 0;
  float explosionForce = 0;
  float explosionRadius = 2;
  float explosionUpwardMult = 1;
  ForceMode explosionForceMode = ForceMode::Force;
  float explosionCooldown = 0.1f;
  Prefabs remainPrefabs;  // what stays stuck on a hit body part
  bool destroyOnExplosion = false;

  float autoDestroyTime = 30;  // 0 or less: no timer
  bool resetDestroyTimerOnTap = false;
  Ref<SceneObject> destroyPSPrefab;
  Sounds creationSounds, collideWallSounds, collideBossSounds, explosionSounds, destroySounds;

  // Now and then the object shows another picture, worth more.
  Ref<Sprite> alternateImageSprite, alternateCustomizationSprite;
  bool alternateImageUpgradedOnly = false;
  std::vector<std::string> alternateImageNames, alternateCustomizationNames;
  std::vector<float> alternateImagePercentage;  // ascending thresholds from 0 to 1
  std::vector<float> alternateImageMultiplier;
  HAS_TEMPLATE_FIELDS

  int weaponLevel = 0;
  bool isFriends = false;  // like its manager
  bool isBeingDragged = false;
  bool isDestroyed = false;
  Event<Ref<WeaponScript>> destroyWeaponDelegate;

  // So begins the work of all that managers, stages and other weapons let loose: it is ready, and registered
  // with those that have to go some day. None, with an error, when it is no weapon.
  static Ref<WeaponScript> LetLoose(const Ref<SceneObject>& made, int level, WeaponCustomizationID skin);
  // For every object, before it flies.
  virtual void InitWeapon(int weaponLevel);
  // Whether the hit counted.
  virtual bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position);
  virtual bool CollideWall(Ref<Collider> wall, const Vec3& position);
  virtual bool CollideOther(Ref<Collider> collider, const Vec3& position);
  virtual void SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                              BossActionStateID actionState);
  virtual Ref<SceneObject> DoExplosion();
  virtual Ref<SceneObject> DoExplosion(Blast blast);
  virtual Ref<SceneObject> CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                         Ref<SceneObject> remainPrefab);
  // Clings to a part of the boss, or to a wall, which carries it along; meanwhile it meets nothing, not
  // even a finger. And lets go.
  virtual void AttachToObject(Ref<SceneObject> parentGO);
  virtual void DetachFromParent();
  // It begins outside the stage: the walls let it in, and only then hold it.
  void ComeInFromOutside() { StartRoutine("PassWalls", PassWalls(object->Layer())); }
  // The same for what falls into it, at least so far from the side walls, or it would miss it.
  void ComeInFromAbove(float roomAtWalls);
  virtual void StopDestroyTimer();
  virtual void ResetDestroyTimer();
  virtual void ResetDestroyTimer(float destroyTime);
  virtual void DestroyWeapon();
  // Whether it is in the middle of what it was made for. Meanwhile it makes room for no other.
  virtual bool IsAtWork() const { return isBeingDragged; }
  virtual void OnDragBegan();
  virtual void OnDragMove() {}
  virtual void OnDragEnded();
  virtual void SetAlternateImage();
  virtual void OnRecycle() {}
  virtual void InitializeCustomization();
  void ApplyCustomization(WeaponCustomizationID customizationID);

  void OnCreate() override;
  void OnFrame() override;
  void OnContactStart(const Contact& contact) override;
  void OnDestroy() override;
  void OnAppQuit() override { isDestroyed = true; }

 protected:
  static Ref<SceneObject> OneOf(const Prefabs& prefabs);
  // Any of these looks; the weapon as it is bought has only the first ones.
  template <class Look>
  const Look& LookForLevel(const std::vector<Look>& looks, int countAtFirst) const {
    const int count = static_cast<int>(looks.size());
    return looks.at(Random::Range(0, weaponLevel == 0 ? std::min(countAtFirst, count) : count));
  }
  // Whether a hit on his boss counts now; if so, the next one has to wait for collisionBossCooldown.
  bool TakeTurnAt(const Ref<BodyPart>& bodyPart);
  bool TakeTurnAtWall();
  // The bare hit, without sparks and sounds. False: it came too soon after the last.
  bool Hurt(const Ref<BodyPart>& bodyPart, BossActionStateID reaction);
  float SpeedToHit(const SceneObject& other) const;  // slower, they only touch
  bool IsHardHitOnBoss(const Contact& contact) const;
  // About there, but before all that came to lie there lately: parts of what is covered must not show.
  void LieAt(float depth);
  // What hits do beside hurting him: throw the part back by its distance times the factor, and cut his head
  // in half with some luck, once the weapon is upgraded.
  void KnockAway(const Ref<BodyPart>& bodyPart, float factor);
  void MaybeCutHead(const Ref<BodyPart>& bodyPart);
  // For every collider that an explosion of this object reaches.
  virtual void ReachedByExplosion(Ref<Collider> collider) {}
  // As strong as the template says.
  Blast BlastAt(const Ref<SceneObject>& effect, const Vec3& position) const;
  Ref<SceneObject> ExplodeAt(const Ref<SceneObject>& effect, const Vec3& position);
  Ref<SceneObject> ExplodeAt(const Ref<SceneObject>& effect, const Vec3& position, ForceMode forceMode);
  void PlaySounds(const Sounds& sounds);
  // What comes out of this weapon hurts in its name and wears its skin.
  Ref<WeaponScript> LetLoose(const Ref<SceneObject>& made, int level) const;
  static void LetGo(const Ref<SceneObject>& effect);  // it stays where it is and dies out

  Ref<Collider> collider;
  Ref<DraggableObject> dragger;
  WeaponCustomizationID currentCustomization{};
  std::vector<Ref<WeaponCustomizationSprite>> weaponCustomizationSprites;
  std::map<std::string, float> lastAttackBossTimes;  // by the boss's owner
  float canCollideWallTime = 0;
  float canCollideOtherTime = 0;
  float lastExplosionTime = 0;
  bool hasAttached = false;
  bool isExploding = false;
  int alternateImageIndex = -1;  // -1: the usual picture

 private:
  void Bump(const Vec3& position);
  Routine PassWalls(int layerInside);
  void HurtAround(const Blast& blast);
  static float LiftOf(const Blast& blast, const SceneObject& thrown);
};
