/*
 * The shake and the scattered effects come before the base attack, so they show even when that
 * attack is refused. A hit that lands goes on to try cutting the head and adds blood, at any
 * weapon level.
 */
#include "boss/BodyPartKinds.h"
#include "core/CameraController.h"
#include "weapons/melee_thrown_explosive/BloodyBlade.h"

// Shakes the screen and makes more of a mess than a dagger should.
class MedievalDaggerWeaponScript : public BloodyBlade {
 public:
  float shakeDuration = 0, shakeMagnitude = 0;
  TEMPLATE_FIELDS(BloodyBlade, shakeDuration, shakeMagnitude)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    CameraController::instance()->ShakeCamera(shakeDuration, shakeMagnitude);
    // A shield does not bleed, so it gets no scattered effects.
    if (!bodyPart.As<BodyPartShield>()) {
      if (const Ref<SceneObject> effect = OneOf(explosionPSOnBossPrefab)) Scatter(effect, position);
    }
    if (!BloodyBlade::AttackBoss(bodyPart, position)) return false;
    MaybeCutHead(bodyPart);
    AddBlood();
    return true;
  }
  void UpdateBlood() override {
    BloodyBlade::UpdateBlood();
    // At level 0 the blood picture is hidden altogether.
    bloodImage->SetActive(currentBloodLevel > 0);
  }

 private:
  static void Scatter(const Ref<SceneObject>& effect, const Vec3& position) {
    for (int i = 0; i < 5; ++i) World::Copy(effect, position + Vec3(Random::InCircle(), 0), Roll(0));
  }
};
REGISTER_COMPONENT(MedievalDaggerWeaponScript);
