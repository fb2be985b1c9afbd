/*
 * Adds fire to what the base sword does. AttackBoss waits for the base class to accept the hit,
 * then shakes the camera and by chance throws off a burning piece. DoExplosion first shows the
 * effect for the weapon's level and then hands the blast on unchanged.
 */
#include "core/CameraController.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/MeleeWeaponScript.h"

// Its hits spit fire.
class FireSwordWeaponScript : public MeleeWeaponScript {
 public:
  PerLevel<Ref<SceneObject>> hitPS;
  Ref<SceneObject> firePrefab;
  // At 0 no fire is spawned, even with a prefab set.
  float spawnFireChance = 0;
  TEMPLATE_FIELDS(MeleeWeaponScript, hitPS, firePrefab, spawnFireChance)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!MeleeWeaponScript::AttackBoss(bodyPart, position)) return false;
    CameraController::instance()->ShakeCamera(0.25f, 0.2f);
    if (firePrefab && Random::Chance(spawnFireChance)) {
      const Ref<SceneObject> fire = World::Copy(firePrefab, position, Roll(0));
      // Fire without a body is still spawned, but gets no push.
      if (Ref<Rigidbody> body = fire->Get<Rigidbody>()) {
        body->AddForce(Vec3(Random::InCircle(), 0), ForceMode::VelocityChange);
      }
    }
    return true;
  }
  using MeleeWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    const Vec3& place = blast.position;
    // Only the depth is replaced; x and y stay those of the blast.
    const float depth = explosionPSInFrontOfBoss ? VNConst::WEAPON_FRONT_PS_Z : place.z;
    StageController::instance()->CreateManagedPS(hitPS[weaponLevel], AtDepth(place, depth), Roll(0));
    return MeleeWeaponScript::DoExplosion(blast);
  }
};
REGISTER_COMPONENT(FireSwordWeaponScript);
