/*
 * Puts a spell of gas where a grenade would explode. DoExplosion starts the cloud, OnTriggerStay
 * deals out doses while emittingGas is set, and EndGasEmit stops it after the time for the
 * weapon's level. Only then does level 1 get the grenade's own explosion, while level 0 is just
 * destroyed.
 */
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Lets out a cloud that hurts the boss for as long as he stands in it. The upgraded one explodes in the end.
class GasGrenadeWeaponScript : public GrenadeWeaponScript {
 public:
  PerLevel<float> timeToEmitGas;
  Ref<SceneObject> GasPS;
  Ref<SoundSource> GasSound;
  float gasDamageCD = 1;  // between two doses
  TEMPLATE_FIELDS(GrenadeWeaponScript, timeToEmitGas, GasPS, GasSound, gasDamageCD)

  using GrenadeWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override {
    // A call still waiting would start a second cloud over the first.
    CancelCalls("DoExplosion");
    Vec3 place = object->Position();
    if (explosionPSInFrontOfBoss) place.z = VNConst::WEAPON_FRONT_PS_Z;
    gas = StageController::instance()->CreateManagedPS(GasPS, place, Roll(0));
    // The cloud travels with the grenade if that rolls on.
    if (gas) gas->SetParent(object);
    if (GasSound) GasSound->Play();
    emittingGas = true;
    CallLater(CALL(EndGasEmit), timeToEmitGas[weaponLevel]);
    return gas;
  }
  void OnTriggerStay(Collider& other) override {
    if (!emittingGas) return;
    gasDamageTimer -= Clock::FrameTime();
    if (gasDamageTimer > 0 || other.object->tag != VNConst::TAG_BODY_PART) return;
    const Ref<BodyPart> bodyPart = other.object->Get<BodyPart>();
    if (!bodyPart || !bodyPart->bossScript) return;
    // Set only when a dose is given. As the timer begins at 0, the first body part in the gas is
    // hurt at once.
    gasDamageTimer = gasDamageCD;
    bodyPart->bossScript->AttackBoss(damage[weaponLevel], coinsPerHit[weaponLevel], WoundID::NoWound,
                                     weaponID, bodyPart, BossActionStateID::Ouch);
  }
  void EndGasEmit() {
    emittingGas = false;
    if (GasSound) GasSound->Stop();
    // Freed from the grenade before that goes, so that the cloud needn't vanish with it.
    LetGo(gas);
    if (weaponLevel == 1) {
      // Names the base class on purpose: this class's own DoExplosion would let out gas again.
      GrenadeWeaponScript::DoExplosion();
    } else {
      DestroyWeapon();
    }
  }

 private:
  Ref<SceneObject> gas;
  bool emittingGas = false;
  float gasDamageTimer = 0;
};
REGISTER_COMPONENT(GasGrenadeWeaponScript);
