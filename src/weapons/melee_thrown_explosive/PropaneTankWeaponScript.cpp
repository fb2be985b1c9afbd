/*
 * Opens a hole in the tank after a random wait, sets it spinning and hissing, and explodes soon
 * after. InitWeapon books the leak and CreateBullteHole books DoExplosion, which a bullet may
 * bring on at once. The hiss loops, so DestroyWeapon has to stop it.
 */
#include "core/AudioController.h"
#include "core/CameraController.h"
#include "weapons/framework/GunWeaponScript.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Springs a leak after a while, whirls about and blows up. Bullets are quicker.
class PropaneTankWeaponScript : public GrenadeWeaponScript {
 public:
  Ref<SceneObject> gasPS;
  // With 5, the sixth call of CreateBullteHole explodes without waiting.
  int numTimesLeakBeforeExplosion = 5;
  float xSpread = 0.5f, ySpread = 0.5f;  // where the hole may be
  float rotateForce = 100;
  float leakAfterLeast = 10, leakAfterMost = 15;
  Ref<SceneObject> bulletHole;
  std::shared_ptr<SoundClip> makeHoleClip, airClip;
  TEMPLATE_FIELDS(GrenadeWeaponScript, gasPS, numTimesLeakBeforeExplosion, xSpread, ySpread, rotateForce,
                  leakAfterLeast, leakAfterMost, bulletHole, makeHoleClip, airClip)

  void InitWeapon(int level) override {
    GrenadeWeaponScript::InitWeapon(level);
    CallLater(CALL(CreateBullteHole), Random::Range(leakAfterLeast, leakAfterMost));
  }
  void CreateBullteHole() {
    bulletHole->SetActive(true);
    bulletHole->SetLocalPosition(
        {Random::Range(-xSpread, xSpread), Random::Range(-ySpread, ySpread), -0.01f});
    const auto angle = static_cast<float>(Random::Range(-180, 180));
    bulletHole->SetLocalRotation(Roll(angle));
    if (gas) World::Destroy(gas);
    // Takes its place and turn from the hole and hangs on it, so the hole has to be set first.
    gas = World::Copy(gasPS, bulletHole->Position(), bulletHole->Rotation(), bulletHole);
    AudioController::instance()->PlayWeaponSound(makeHoleClip, object->Position(), 1);
    // Before airSource is replaced, or the old loop would play on with nothing left to stop it.
    StopHiss();
    airSource = AudioController::instance()->PlayWeaponSound(airClip, object, 1);
    airSource->loop = true;
    const Ref<Rigidbody> body = object->Get<Rigidbody>();
    body->maxAngularVelocity = 100;
    // The sign of the hole's angle picks the way it spins: -90 gives -100, 90 gives 100.
    body->angularVelocity = {0, 0, angle < 0 ? -rotateForce : rotateForce};
    // A new leak puts the explosion off by two to three seconds; the old booking would still fire
    // at its own time.
    CancelCalls("DoExplosion");
    CallLater(CALL(DoExplosion), Random::Range(2.0f, 3.0f));
    if (++currTimesLeak > numTimesLeakBeforeExplosion) DoExplosion();
  }
  void OnContactStart(const Contact& contact) override {
    GrenadeWeaponScript::OnContactStart(contact);
    // isDestroyed is read after the base class has dealt with the contact, so a tank that was
    // destroyed there doesn't explode again.
    if (!isDestroyed && contact.OtherObject()->Get<GunWeaponScript>() && Random::Chance(0.7)) DoExplosion();
  }
  using GrenadeWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override {
    CameraController::instance()->ShakeCamera(0.25f, 0.25f);
    return GrenadeWeaponScript::DoExplosion();
  }
  void DestroyWeapon() override {
    StopHiss();
    GrenadeWeaponScript::DestroyWeapon();
  }

 private:
  void StopHiss() {
    if (airSource) airSource->Stop();
  }

  int currTimesLeak = 0;
  Ref<SceneObject> gas;
  Ref<SoundSource> airSource;
};
REGISTER_COMPONENT(PropaneTankWeaponScript);
