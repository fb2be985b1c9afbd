// The sardine gun and its fish, which flop about until they explode.
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/GunWeaponScript.h"

namespace {
// Shows one of two pictures and flips the caller's flag, so each fish keeps its own beat. A flag
// that starts as false gives Sardine_flap2 first.
void Flap(const Ref<Sprite>& fish, bool& flopUp) {
  fish->SetSprite(flopUp ? "Sardine_flap1" : "Sardine_flap2");
  flopUp = !flopUp;
}
}  // namespace

class SardineGunWeaponManager : public GunWeaponManager {
 public:
  Ref<Sprite> sardine;
  TEMPLATE_FIELDS(GunWeaponManager, sardine)

  void WagFishTail() { Flap(sardine, flopUp); }
  void OnCreate() override {
    // The fish on the gun wags four times a second from here on, whether or not the gun fires.
    CallRepeatedly(CALL(WagFishTail), 0.25f, 0.25f);
    GunWeaponManager::OnCreate();
  }

 private:
  bool flopUp = false;
};
REGISTER_COMPONENT(SardineGunWeaponManager);

class SardineGunWeaponScript : public GunWeaponScript {
 public:
  float explosionTime = 3;
  float randomTorqueOnCreationMax = 0;  // either way
  PerLevel<Ref<SceneObject>> grenadeExplosionPrefabs;
  float flopUpForce = 5, flopSpinForce = 1000;
  float minFlopTime = 4, maxFlopTime = 4.5f;
  Ref<Sprite> sprite;
  TEMPLATE_FIELDS(GunWeaponScript, explosionTime, randomTorqueOnCreationMax, grenadeExplosionPrefabs,
                  flopUpForce, flopSpinForce, minFlopTime, maxFlopTime, sprite)

  void InitWeapon(int level) override {
    GunWeaponScript::InitWeapon(level);
    // This runs against the flops below: a fish flops only if explosionTime is longer than the
    // pause drawn for it.
    CallLater(CALL(DoExplosion), explosionTime);
    // Drawn once for each fish and used both as the first delay and as the interval, so that fish
    // fired together don't all jump at the same moment.
    const float pause = Random::Range(minFlopTime, maxFlopTime);
    CallRepeatedly(CALL(Flop), pause, pause);
    CallRepeatedly(CALL(FlopAnim), 0, 0.375f);
    const float torque = Random::Range(-randomTorqueOnCreationMax, randomTorqueOnCreationMax);
    object->Get<Rigidbody>()->AddTorque({0, 0, torque});
  }
  void Flop() {
    const Ref<Rigidbody> body = object->Get<Rigidbody>();
    body->AddForce({0, flopUpForce, 0});
    body->AddTorque({0, 0, flopSpinForce});
  }
  void FlopAnim() { Flap(sprite, flopUp); }

  using GunWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override {
    // Something else may set the fish off before its time. The call planned in InitWeapon is then
    // dropped, or it would explode a second time.
    CancelCalls("DoExplosion");
    return ExplodeAt(grenadeExplosionPrefabs[weaponLevel], object->Position(), ForceMode::Force);
  }

 private:
  bool flopUp = false;
};
REGISTER_COMPONENT(SardineGunWeaponScript);
