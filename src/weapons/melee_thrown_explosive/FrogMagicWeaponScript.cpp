/*
 * Hits the boss once, stays on his body and later turns him into a frog. OnTriggerEnter does the
 * hit and starts the wait, and ChangeBossToFrog removes the weapon and casts the spell.
 * affectedBoss links the two: once set, it shuts out further parts and reports the weapon as at
 * work.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/WeaponScript.h"
#include "weapons/melee_thrown_explosive/BossSpell.h"

// Clings to the boss, and after a while he croaks.
class FrogMagicWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> smokeExplosionPrefab;
  float delayTime = 5;
  TEMPLATE_FIELDS(WeaponScript, smokeExplosionPrefab, delayTime)

  void OnTriggerEnter(Collider& other) override {
    if (isDestroyed || affectedBoss || other.object->tag != VNConst::TAG_BODY_PART) return;
    const Ref<BodyPart> bodyPart = other.object->Get<BodyPart>();
    // A refused hit leaves affectedBoss empty, so a later touch can still cling.
    if (!AttackBoss(bodyPart, object->Position())) return;
    affectedBoss = bodyPart->bossScript;
    // Otherwise the physics would move it off the body it is about to hang on.
    object->Get<Rigidbody>()->isKinematic = true;
    object->SetParent(affectedBoss->body->object);
    object->SetLocalPosition({0, 0, -8});
    CallLater(CALL(ChangeBossToFrog), delayTime);
  }
  bool IsAtWork() const override { return bool(affectedBoss); }
  void ChangeBossToFrog() {
    // Taken before DestroyWeapon, because the spell still needs it afterwards.
    const Vec3 place = object->Position();
    StageController::instance()->CreateManagedPS(smokeExplosionPrefab, AtDepth(place, -1), Roll(0));
    DestroyWeapon();
    BossSpell::Cast(affectedBoss, BossSpecialType::FROG, place);
  }

 private:
  Ref<BossScript> affectedBoss;
};
REGISTER_COMPONENT(FrogMagicWeaponScript);
