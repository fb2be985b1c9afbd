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
    AttackBoss(bodyPart, bodyPart->object->PointToWorld(urchin->explosionPos));
    AttachToUrchin(urchin);
  }
  void DestroyWeapon() override {
    if (!isDestroyed && attachedBodyPart && isParentUrchin) {
      CreateRemains(attachedBodyPart, attachedBodyPart->object->PointToWorld(explosionPos), remains);
    }
    ProjectileWeaponScript::DestroyWeapon();
  }

 private:
  void AttachToUrchin(const Ref<SeaUrchinWeaponScript>& urchin) {
    isParentUrchin = false;
    urchin->destroyWeaponDelegate.Subscribe(this, [this](Ref<WeaponScript>) { DestroyWeapon(); });
    const Vec3 nearest = urchin->collider->WorldBounds().NearestPoint(object->Position());
    if (IsTouching(nearest)) return;
    object->SetPosition(AtDepth(nearest, object->Position().z));
    StartRoutine("DestroyIfTooFarAway", DestroyIfTooFarAway(urchin->collider));
  }
  bool IsTouching(const Vec3& point) const {
    return glm::distance(collider->WorldBounds().NearestPoint(point), point) < SAME_PLACE;
  }
  Routine DestroyIfTooFarAway(Ref<Collider> urchinCollider) {
    co_await Seconds(0.1f);
    if (urchinCollider && !IsTouching(urchinCollider->WorldBounds().NearestPoint(object->Position()))) {
      DestroyWeapon();
    }
  }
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
