#include "boss/BodyPart.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Urchins that are thrown at one that sticks in the boss cling to it: the cluster strikes one spot and goes
// together.
class SeaUrchinWeaponScript : public ProjectileWeaponScript {
 public:
  Ref<SceneObject> eyes;
  Ref<SceneObject> remains;  // left by a cluster's first urchin
  TEMPLATE_FIELDS(ProjectileWeaponScript, eyes, remains)

  void InitWeapon(int level) override {
    ProjectileWeaponScript::InitWeapon(level);
    eyes->SetActive(false);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!ProjectileWeaponScript::AttackBoss(bodyPart, position)) return false;
    attachedBodyPart = bodyPart;
    explosionPos = bodyPart->object->PointToLocal(position);
    RestartRoutine("UrchinAnimation", UrchinAnimation());
    ResetDestroyTimer();
    return true;
  }
  // It stays there for others to touch.
  void AttachToObject(Ref<SceneObject> parentGO) override {
    if (hasAttached || !parentGO) return;
    ProjectileWeaponScript::AttachToObject(parentGO);
    collider->isTrigger = true;
    rigidbody->detectCollisions = true;
  }
  void DetachFromParent() override {
    if (hasAttached) collider->isTrigger = false;
    ProjectileWeaponScript::DetachFromParent();
  }
  void OnTriggerEnter(Collider& other) override {
    const Ref<SeaUrchinWeaponScript> urchin = other.object->Get<SeaUrchinWeaponScript>();
    if (hasAttached || isDestroyed || !urchin || !urchin->attachedBodyPart) return;
    const Ref<BodyPart> bodyPart = urchin->attachedBodyPart;
    const Vec3 way = Normalized(Flat(object->Position() - urchin->object->Position()));
    AttackBoss(bodyPart, bodyPart->object->PointToWorld(urchin->explosionPos));
    isParentUrchin = false;
    urchin->destroyWeaponDelegate.Subscribe(this, [this](Ref<WeaponScript>) { DestroyWeapon(); });
    // Beside the other one. All come the same way, and would lie in a row or on the same spot.
    const Vec3 beside = Roll(Random::Range(-60.0f, 60.0f)) * way * APART;
    object->SetPosition(AtDepth(urchin->object->Position() + beside, object->Position().z));
  }
  void DestroyWeapon() override {
    if (!isDestroyed && attachedBodyPart && isParentUrchin) {
      CreateRemains(attachedBodyPart, attachedBodyPart->object->PointToWorld(explosionPos), remains);
    }
    ProjectileWeaponScript::DestroyWeapon();
  }

 private:
  static constexpr float APART = 0.4f;

  Routine UrchinAnimation() {
    co_await Seconds(Random::Range(0.2f, 3.0f));
    for (;;) {
      eyes->SetActive(true);
      co_await Seconds(Random::Range(0.2f, 5.0f));
      eyes->SetActive(false);
      co_await Seconds(0.2f);
    }
  }

  Ref<BodyPart> attachedBodyPart;  // which the cluster strikes
  Vec3 explosionPos{0};            // where, in its own axes
  bool isParentUrchin = true;
};
REGISTER_COMPONENT(SeaUrchinWeaponScript);
