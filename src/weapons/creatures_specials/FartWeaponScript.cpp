/*
 * Keeps a sphere trigger growing and attacks the body parts inside it. The trigger is off until
 * `initialDelay` has passed, and the growth is counted from that same moment. At the end the
 * particles are separated from the weapon and fade on their own.
 */
#include "boss/BodyPart.h"
#include "core/AutoDestroyObject.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/WeaponScript.h"

// A cloud that grows, and hurts whoever stands in it.
class FartWeaponScript : public WeaponScript {
 public:
  Ref<ParticleSystem> fartPS;
  Ref<SphereCollider> attackTrigger;
  float startRadius = 0.75f, endRadius = 1.75f;
  float initialDelay = 0.3f;
  float expansionTime = 4;
  float psDestroyTime = 5;  // the smell lingers
  TEMPLATE_FIELDS(WeaponScript, fartPS, attackTrigger, startRadius, endRadius, initialDelay, expansionTime,
                  psDestroyTime)

  void OnCreate() override {
    WeaponScript::OnCreate();
    SetAttackTriggerActive(false);
    startTime = Clock::Time() + initialDelay;
    CallLater(CALL(DelayStartAttack), initialDelay);
  }
  void DelayStartAttack() { SetAttackTriggerActive(true); }
  void SetAttackTriggerActive(bool isActive) { attackTrigger->SetEnabled(isActive); }

  void OnFrame() override {
    // With the default values, 2 seconds after the delay it is half grown, with a radius of 1.25.
    attackTrigger->radius = Lerp(startRadius, endRadius, Progress(Clock::Time() - startTime, expansionTime));
  }
  void OnTriggerStay(Collider& other) override {
    if (other.object->tag == VNConst::TAG_BODY_PART) {
      AttackBoss(other.object->Get<BodyPart>(), other.object->Position());
    }
  }
  void DestroyWeapon() override {
    // A second call must not detach the particles again. They leave their parent first, or they
    // would vanish with the cloud, and Stop ends just the supply of new ones.
    if (!isDestroyed && fartPS) {
      fartPS->object->SetParent(nullptr);
      fartPS->Stop();
      fartPS->object->Add<AutoDestroyObject>()->destroyTime = psDestroyTime;
      if (Ref<StageController> stage = StageController::instance()) stage->AddManagedPS(fartPS->object);
    }
    WeaponScript::DestroyWeapon();
  }

 private:
  float startTime = 0;
};
REGISTER_COMPONENT(FartWeaponScript);
