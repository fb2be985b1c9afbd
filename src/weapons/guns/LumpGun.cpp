/*
 * Turns the gun's wheel through a list of sprites and makes lumps stick to the body part they hit,
 * unless the boss is defending himself or running about.
 */
#include "weapons/guns/LumpGun.h"

#include "boss/BodyPart.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionMachine.h"

Routine LumpGunWeaponManager::AnimateWheel() {
  // With an empty list the routine ends; an endless loop would never reach a wait and would hang
  // the game.
  while (!wheelSpriteNames.empty()) {
    for (const std::string& name : wheelSpriteNames) {
      wheelSprite->SetSprite(name);
      co_await Seconds(wheelSpriteFrameLength);
    }
  }
}

namespace {
// While he defends himself or runs about, nothing sticks to him.
bool IsBusy(const BossScript& boss) {
  if (!boss.bossActionMachine) return false;
  const BossActionStateID state = boss.bossActionMachine->CurrentStateID();
  return state == BossActionStateID::RunAroundScreen || state == BossActionStateID::BossDefend;
}
}  // namespace

Ref<SceneObject> LumpWeaponScript::CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                                 Ref<SceneObject> remainPrefab) {
  // Tested before the base class makes anything, so a refused hit neither leaves a lump nor counts
  // as stuck.
  if (!bodyPart || IsBusy(*bodyPart->bossScript)) return nullptr;
  Ref<SceneObject> lump = WeaponScript::CreateRemains(bodyPart, position, remainPrefab);
  HasStuck();
  // The joint ties the lump to the body part's rigid body, so that it moves along with the boss.
  if (lump) lump->Add<FixedJoint>()->connectedBody = bodyPart->myRigidBody;
  return lump;
}

class CementGunWeaponManager : public LumpGunWeaponManager {
 public:
  CementGunWeaponManager() { wheelSpriteNames = {"CementGunWheel1", "CementGunWheel2", "CementGunWheel3"}; }
};
REGISTER_COMPONENT(CementGunWeaponManager);

class CementGunWeaponScript : public LumpWeaponScript {};
REGISTER_COMPONENT(CementGunWeaponScript);
