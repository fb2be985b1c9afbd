#include "boss/BodyPart.h"
#include "core/VNConst.h"
#include "weapons/framework/WeaponScript.h"

// A disc that never slows down: it bursts at each bounce, and ends at the boss the second time.
class DiscBlasterWeaponScript : public WeaponScript {
 public:
  float minVelocity = 25;
  int maxBounces = 10;
  TEMPLATE_FIELDS(WeaponScript, minVelocity, maxBounces)

  void OnPhysicsStep() override {
    const Ref<Rigidbody> body = object->Get<Rigidbody>();
    body->velocity = AtLeast(body->velocity, minVelocity);
    object->SetRotation(PlaneTurn(body->velocity));
  }
  void OnContactStart(const Contact& contact) override {
    if (isDestroyed) return;
    const Ref<SceneObject> other = contact.OtherObject();
    const bool isBoss = other->tag == VNConst::TAG_BODY_PART;
    const bool isLast = (isBoss && !firstBossHit) || ++bounces > maxBounces;
    DoExplosion();
    if (isBoss) {
      firstBossHit = false;
      AttackBoss(other->Get<BodyPart>(), object->Position());
    }
    if (isLast) DestroyWeapon();
  }

 private:
  int bounces = 0;
  bool firstBossHit = true;  // the next one will be
};
REGISTER_COMPONENT(DiscBlasterWeaponScript);
