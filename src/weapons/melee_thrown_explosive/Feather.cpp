// The feather. It needs no object beside its manager, which itself is what the finger moves.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Manager and weapon script sit on the same object, so the manager passes on by hand what a weapon
// needs: its start and its level.
class FeatherWeaponManagerScript : public WeaponManager {
 public:
  // Where the feather waits while no finger is down, far from anything it could tickle.
  static inline const Vec3 OFFSCREEN{-1000, 0, -1};

  FeatherWeaponManagerScript() { showsAtFinger = true; }

  void OnCreate() override {
    WeaponManager::OnCreate();
    object->SetPosition(OFFSCREEN);
  }
  // No touch creates a weapon here, so this is where the weapon script gets its InitWeapon.
  void OnFirstFrame() override { object->Get<WeaponScript>()->InitWeapon(weaponLevel); }
  void SetWeaponLevel(int level) override {
    WeaponManager::SetWeaponLevel(level);
    // Read after the base class has taken the new level.
    object->Get<WeaponScript>()->weaponLevel = weaponLevel;
  }
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    // A touch at (3, 2, 0) puts the feather at (3, 2, -1), and so does each later move of the
    // finger until the touch ends.
    object->SetPosition(touchType == TouchType::Ended ? OFFSCREEN : position - Vec3(0, 0, 1));
  }
};
REGISTER_COMPONENT(FeatherWeaponManagerScript);

// Makes the boss laugh, which hurts, too.
class FeatherTipScript : public Component {
 public:
  // Supplies level, damage, coins and sounds; the tip itself has only the trigger and the
  // cooldown.
  Ref<WeaponScript> weaponScript;
  TEMPLATE_FIELDS(Component, weaponScript)

  void OnTriggerStay(Collider& other) override {
    // The trigger reports for as long as the feather rests on him, so the cooldown is what limits
    // it to one hit in 0.4 seconds.
    if (isCoolingDown || other.object->tag != VNConst::TAG_BODY_PART) return;
    const Ref<BodyPart> bodyPart = other.object->Get<BodyPart>();
    const Ref<BossScript> boss = bodyPart->bossScript;
    // Leaves before the cooldown starts, so a part without a boss costs no waiting time.
    if (!boss) return;
    const int level = weaponScript->weaponLevel;
    if (boss->bossActionMachine) boss->bossActionMachine->PlayState(BossActionStateID::WaveAndLaugh);
    boss->AttackBoss(weaponScript->damage[level], weaponScript->coinsPerHit[level], WoundID::None,
                     WeaponID::Feather, bodyPart, BossActionStateID::WaveAndLaugh);
    // The head jumps, whichever part was tickled.
    boss->head->AddForce({0, JUMP_FORCE, 0});
    AudioController::instance()->PlayWeaponSound(weaponScript->collideBossSounds, object->Position(), 1);
    StartRoutine("CooldownFeather", CooldownFeather());
  }
  Routine CooldownFeather() {
    isCoolingDown = true;
    co_await Seconds(0.4f);
    isCoolingDown = false;
  }

 private:
  static constexpr float JUMP_FORCE = 3000;
  bool isCoolingDown = false;
};
REGISTER_COMPONENT(FeatherTipScript);
