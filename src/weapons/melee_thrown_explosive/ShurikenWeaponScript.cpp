/*
 * Pulls itself towards the boss, strikes him on touch and rests between hits. OnFrame steers while
 * homingEnabled is set; OnTriggerEnter clears it, and doHomingAgain sets it again after a wait.
 * The last hit leaves it cleared until DestroyWeapon runs.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/VNConst.h"
#include "weapons/framework/WeaponScript.h"

// Comes back for more until it has hit three times.
class ShurikenWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> shurikenGraphic;
  float homingForce = 100;
  float homingMaximumSpeed = 40;
  float doHomingWait = 1;  // after a hit
  int hitTimes = 3;
  TEMPLATE_FIELDS(WeaponScript, shurikenGraphic, homingForce, homingMaximumSpeed, doHomingWait, hitTimes)

  void OnCreate() override {
    rigidBodyHandle = object->Get<Rigidbody>();
    WeaponScript::OnCreate();
  }
  void OnFrame() override {
    const Ref<BossScript> boss = homingEnabled ? BossController::instance()->GetLocalBoss() : nullptr;
    if (boss) {
      const Vec3 way = boss->body->object->Position() - object->Position();
      // Grows with the square of the distance and is multiplied by the way itself, so twice as far
      // means eight times the push.
      const float pull = glm::dot(way, way) * homingForce * Clock::FrameTime() * Clock::PHYSICS_STEP;
      Vec3& velocity = rigidBodyHandle->velocity;
      velocity += Flat(way) * pull;
      if (const float speed = glm::length(velocity); speed > homingMaximumSpeed) {
        // Keeps the direction: at a speed of 50 and a limit of 40, everything is scaled by 0.8.
        velocity *= homingMaximumSpeed / speed;
      }
    }
    shurikenGraphic->Turn({0, 0, -700 * Clock::FrameTime()});
  }
  void OnTriggerEnter(Collider& other) override {
    if (!homingEnabled || isDestroyed || other.object->tag != VNConst::TAG_BODY_PART) return;
    AttackBoss(other.object->Get<BodyPart>(), object->Position());
    homingEnabled = false;
    // Off during the rest, so that one pass through several body parts counts as a single hit.
    collider->SetEnabled(false);
    // From 3, the first two hits leave 2 and 1 and it comes back; the third leaves 0 and it goes a
    // second later.
    if (--hitTimes > 0) {
      StartRoutine("doHomingAgain", doHomingAgain());
    } else {
      CallLater(CALL(DestroyWeapon), 1);
    }
  }
  Routine doHomingAgain() {
    co_await Seconds(doHomingWait);
    homingEnabled = true;
    collider->SetEnabled(true);
  }

 private:
  bool homingEnabled = true;
  Ref<Rigidbody> rigidBodyHandle;
};
REGISTER_COMPONENT(ShurikenWeaponScript);
