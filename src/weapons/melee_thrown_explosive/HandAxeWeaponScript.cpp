/*
 * These blades add to the BloodyBlade attack: from level 1 on, a hit that lands also tries to cut
 * the head and adds blood. The Viking axe goes through the same path, after a camera shake and the
 * bolt that its last release has armed.
 */
#include "weapons/melee_thrown_explosive/HandAxeWeaponScript.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/CameraController.h"

REGISTER_COMPONENT(HandAxeWeaponScript);
REGISTER_COMPONENT(MacheteWeaponScript);
REGISTER_COMPONENT(VikingAxeWeaponScript);

bool HandAxeWeaponScript::AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) {
  if (!BloodyBlade::AttackBoss(bodyPart, position)) return false;
  if (weaponLevel >= 1) {
    MaybeCutHead(bodyPart);
    AddBlood();
  }
  return true;
}

bool VikingAxeWeaponScript::AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) {
  // The exchange disarms the bolt at the first attack, even if there is no bolt to copy or the
  // attack is then refused.
  if (std::exchange(nextAttackBossLightning, false) && lightingBolt) {
    World::Copy(lightingBolt, position, Roll(0))->SetActive(true);
  }
  CameraController::instance()->ShakeCamera(shakeDuration, shakeMagnitude);
  return HandAxeWeaponScript::AttackBoss(bodyPart, position);
}

void VikingAxeWeaponScript::OnDragEnded() {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  const Ref<Rigidbody> body = object->Get<Rigidbody>();
  if (boss && body) {
    // The distance is left in: 3 units away with launchForce 10 gives an impulse of 30, so a
    // farther throw is stronger.
    body->AddForce((boss->body->object->Position() - object->Position()) * launchForce, ForceMode::Impulse);
  }
  nextAttackBossLightning = true;
  HandAxeWeaponScript::OnDragEnded();
}
