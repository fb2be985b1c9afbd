// Fire that hops about the stage until it has burnt the boss often enough.
#include "boss/BodyPart.h"
#include "core/VNConst.h"
#include "stages/framework/WallScript.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class FireballWeaponManagerScript : public WeaponManager {
 public:
  FireballWeaponManagerScript() { headShots = 1; }
};
REGISTER_COMPONENT(FireballWeaponManagerScript);

// Walls and the boss steer it through moveRight: a side wall sets it, a hit on him flips it, and
// the push at the end of OnContactStart follows it.
class FireballWeaponScript : public WeaponScript {
 public:
  int canAttackBossXTimes = 5;  // contacts with him before it ends; below 1, it never does
  Ref<ParticleSystem> ps;       // the flames that stay behind
  TEMPLATE_FIELDS(WeaponScript, canAttackBossXTimes, ps)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    moveRight = Random::Chance(0.5);
  }
  void OnFirstFrame() override {
    rigidBody = object->Get<Rigidbody>();
    rigidBody->velocity = Vec3(Random::InCircle() * 20.0f, 0);
    // Three out of four start with an extra 30 upward.
    if (Random::Chance(0.75)) rigidBody->velocity.y += 30;
  }
  void OnContactStart(const Contact& contact) override {
    // The body is fetched in OnFirstFrame, so contacts before that are ignored.
    if (isDestroyed || !rigidBody) return;
    const std::string& tag = contact.OtherObject()->tag;
    if (tag == VNConst::TAG_WALL) {
      Turn(contact.OtherObject()->Get<WallScript>()->wallId);
    } else if (tag == VNConst::TAG_BODY_PART) {
      // The boss counts as a floor: it hops up from him, whichever side it hits.
      BounceFireball(WallID::Bottom);
      moveRight = !moveRight;
      AttackBoss(contact.OtherObject()->Get<BodyPart>(), object->Position());
      // Counts down whether or not AttackBoss accepted the hit. With 5, the fifth contact brings
      // it to 0 and ends it, and the return skips the last push.
      if (--canAttackBossXTimes == 0) return DestroyWeapon();
    }
    // Comes after the turn, so it already pushes the new way. Things that are neither wall nor
    // body part get here too.
    rigidBody->AddForce({moveRight ? 5 : -5, 0, 0}, ForceMode::Impulse);
  }
  void BounceFireball(WallID wallID) {
    // Up from the floor, down from the ceiling.
    const float push = wallID == WallID::Bottom ? Random::Range(450.0f, 500.0f) : -250;
    rigidBody->AddForce({0, push, 0});
    object->Move({Clock::FrameTime() * (moveRight ? 5 : -5), 0, 0});
  }
  void DestroyWeapon() override {
    // The flames have to be let go before the base class destroys the weapon, and only the first
    // time.
    if (!isDestroyed && ps) LetGo(ps->object);
    WeaponScript::DestroyWeapon();
  }

 private:
  // Top and bottom walls push at once; side walls only set the direction for the push that
  // follows.
  void Turn(WallID wall) {
    if (wall == WallID::Top || wall == WallID::Bottom) BounceFireball(wall);
    if (wall == WallID::Right) moveRight = false;
    if (wall == WallID::Left) moveRight = true;
  }

  bool moveRight = true;
  Ref<Rigidbody> rigidBody;
};
REGISTER_COMPONENT(FireballWeaponScript);
