// The cement gun and its blobs.
#include "boss/BodyPart.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionMachine.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Its mixer turns all the time.
class CementGunWeaponManager : public GunWeaponManager {
 public:
  Ref<Sprite> wheelSprite;
  std::vector<std::string> wheelSpriteNames{"CementGunWheel1", "CementGunWheel2", "CementGunWheel3"};
  float wheelSpriteFrameLength = 0.2f;
  TEMPLATE_FIELDS(GunWeaponManager, wheelSprite, wheelSpriteNames, wheelSpriteFrameLength)

  void OnFirstFrame() override { StartRoutine("AnimateWheel", AnimateWheel()); }

 private:
  Routine AnimateWheel() {
    while (true) {
      for (const std::string& name : wheelSpriteNames) {
        wheelSprite->SetSprite(name);
        co_await Seconds(wheelSpriteFrameLength);
      }
      if (wheelSpriteNames.empty()) co_return;
    }
  }
};
REGISTER_COMPONENT(CementGunWeaponManager);

// Leaves a lump of cement that moves with the body part it hit.
class CementGunWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                 Ref<SceneObject> remainPrefab) override {
    if (bodyPart && IsBusy(*bodyPart->bossScript)) return nullptr;
    Ref<SceneObject> remains = WeaponScript::CreateRemains(bodyPart, position, remainPrefab);
    if (remains) remains->Add<FixedJoint>()->connectedBody = bodyPart->myRigidBody;
    return remains;
  }

 private:
  // While he defends himself or runs about, nothing sticks to him.
  static bool IsBusy(const BossScript& boss) {
    if (!boss.bossActionMachine) return false;
    const BossActionStateID state = boss.bossActionMachine->CurrentStateID();
    return state == BossActionStateID::RunAroundScreen || state == BossActionStateID::BossDefend;
  }
};
REGISTER_COMPONENT(CementGunWeaponScript);
