// A statue that falls onto the boss, flattens him and has him slapped as well.
#include "boss/BodyPartKinds.h"
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "stages/framework/WallScript.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class GiantBuddhaWeaponManager : public WeaponManager {};
REGISTER_COMPONENT(GiantBuddhaWeaponManager);

// Flattens the first boss that it falls through.
class BuddhaCrushScript : public Component {
 public:
  // Also set by BuddhaWeaponScript when the statue lands, so that it can't crush anyone once it is
  // on the floor.
  bool hasCollided = false;

  void OnTriggerEnter(Collider& other) override {
    if (hasCollided || other.object->tag != VNConst::TAG_BODY_PART) return;
    // The first body part touched uses up the crush, even if no boss is found through it.
    hasCollided = true;
    if (const Ref<BodyPart> part = other.object->Get<BodyPart>(); part && part->bossScript) {
      part->bossScript->CrushBoss(3);
    }
  }
};
REGISTER_COMPONENT(BuddhaCrushScript);

class BuddhaWeaponScript : public WeaponScript {
 public:
  Ref<BuddhaCrushScript> crushScript;
  Ref<Sprite> maskSprite;  // its face
  TEMPLATE_FIELDS(WeaponScript, crushScript, maskSprite)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    // The second roll happens only if the first fails, so face 2 has 70 percent, face 3 has 0.3 *
    // 0.4 = 12 percent and face 1 the remaining 18.
    const int face = Random::Chance(0.7) ? 2 : Random::Chance(0.4) ? 3 : 1;
    maskSprite->SetSprite("GiantBuddhaMask" + std::to_string(face));
  }
  // Handles the landing, once, and only on the bottom wall. Other walls and later touches return
  // false and change nothing, so the statue falls past them.
  bool CollideWall(Ref<Collider> wall, const Vec3&) override {
    if (hitWallOnce || WallScript::IdOf(*wall->object) != WallID::Bottom) return false;
    AudioController::instance()->PlaySound(collideWallSounds.at(static_cast<size_t>(weaponLevel)), 1);
    Jump({0, 10, 0});
    // Up to here the box is a trigger and passes through things. Made solid, it comes down from
    // its hop and rests on the floor.
    object->Get<BoxCollider>()->isTrigger = false;
    hitWallOnce = true;
    crushScript->hasCollided = true;
    StartRoutine("LeaveSoon", LeaveSoon());
    return true;
  }
  // Keeps the player's x and z but starts the fall from a fixed height, wherever the touch was.
  void OnFirstFrame() override {
    const Vec3 place = object->Position();
    object->SetPosition({place.x, 25, place.z});
  }
  // While the box is a trigger, walls are reported here and not as collisions, so they are passed
  // on by hand. When LeaveSoon makes it a trigger again, hitWallOnce stops a second landing.
  void OnTriggerEnter(Collider& other) override {
    if (other.object->tag == VNConst::TAG_WALL) CollideWall(&other, other.object->Position());
  }

 private:
  // Replaces the velocity instead of adding to it, so the speed of the fall doesn't weaken the
  // hop.
  void Jump(const Vec3& velocity) {
    if (Ref<Rigidbody> body = object->Get<Rigidbody>()) body->velocity = velocity;
  }
  // Rests for 1.5 seconds, then turns back into a trigger so that the floor no longer holds it,
  // and leaps off to the side. It is destroyed 3.5 seconds after landing.
  Routine LeaveSoon() {
    co_await Seconds(1.5f);
    object->Get<BoxCollider>()->isTrigger = true;
    Jump({3, 18, 0});
    co_await Seconds(2);
    World::Destroy(object);
  }

  bool hitWallOnce = false;  // it has landed
};
REGISTER_COMPONENT(BuddhaWeaponScript);

// Ten slaps. They go on when the statue has left.
class BuddhaAttackScript : public Component {
 public:
  Ref<SceneObject> attackPS;
  std::shared_ptr<SoundClip> attackSound;
  TEMPLATE_FIELDS(Component, attackPS, attackSound)

  void Init(Ref<BossScript> boss, Ref<WeaponScript> weapon) {
    damage = weapon->damage[weapon->weaponLevel];
    coins = weapon->coinsPerHit[weapon->weaponLevel];
    StartRoutine("AttackBossTimed", AttackBossTimed(boss));
  }

 private:
  Routine AttackBossTimed(Ref<BossScript> boss) {
    // Ten slaps 0.2 seconds apart take 2 seconds. The boss is checked before each one, so the loop
    // ends early if he goes, and the object still destroys itself.
    for (int count = 10; count > 0 && boss; --count) {
      Slap(*boss);
      co_await Seconds(0.2f);
    }
    World::Destroy(object);
  }
  void Slap(BossScript& boss) {
    boss.AttackBoss(damage, coins, WoundID::Bruise, WeaponID::GiantBuddha, Ref<BodyPart>(boss.head),
                    BossActionStateID::Ouch);
    // A flattened boss still takes the damage but isn't spun or thrown upwards.
    if (!boss.IsCrushed()) {
      boss.head->myRigidBody->AddTorque({0, 0, 5000}, ForceMode::Acceleration);
      boss.body->myRigidBody->AddTorque({0, 0, 17000}, ForceMode::Acceleration);
      boss.body->AddForce({0, 40, 0}, ForceMode::VelocityChange);
    }
    AudioController::instance()->PlaySound(attackSound, 0.4f);
    // The effect appears over the head but at the camera's depth setting, so it keeps the head's x
    // and y only.
    if (attackPS)
      World::Copy(attackPS, AtDepth(boss.head->object->Position(), VNConst::ON_CAMERA_Z), Roll(0));
  }

  float damage = 0, coins = 0;  // of the weapon, which may be gone before the last slap
};
REGISTER_COMPONENT(BuddhaAttackScript);

// Starts the slaps at the first touch.
class BuddhaCollideScript : public Component {
 public:
  Ref<BuddhaWeaponScript> buddhaWeapon;
  Ref<SceneObject> buddhaAtackPrefab;
  TEMPLATE_FIELDS(Component, buddhaWeapon, buddhaAtackPrefab)

  void OnTriggerEnter(Collider& other) override {
    if (collided || other.object->tag != VNConst::TAG_BODY_PART) return;
    // A statue touches many body parts on its way down. This flag keeps it to one set of slaps.
    collided = true;
    const Ref<SceneObject> slaps = buddhaAtackPrefab ? World::Copy(buddhaAtackPrefab, Vec3(0)) : nullptr;
    if (Ref<BuddhaAttackScript> attack = slaps ? slaps->Get<BuddhaAttackScript>() : nullptr) {
      // The weapon goes along so that Init can copy the damage and coins of its level.
      attack->Init(other.object->Get<BodyPart>()->bossScript, buddhaWeapon);
    }
  }

 private:
  bool collided = false;
};
REGISTER_COMPONENT(BuddhaCollideScript);
