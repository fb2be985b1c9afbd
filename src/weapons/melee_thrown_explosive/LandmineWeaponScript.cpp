/*
 * The first boss contact hard enough to be heard sets off a beep after 0.2 seconds and the blast
 * after 0.75, while the fuse of the base class runs as well.
 */
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Waits for the boss to step on it.
class LandmineWeaponScript : public GrenadeWeaponScript {
 public:
  std::shared_ptr<SoundClip> beepSound;
  TEMPLATE_FIELDS(GrenadeWeaponScript, beepSound)

  void OnContactStart(const Contact& contact) override {
    const bool isBoss = contact.OtherObject()->tag == VNConst::TAG_BODY_PART;
    // Wall contacts may sound but go no further, and a soft boss contact leaves the mine waiting.
    if ((isBoss && triggered) || !PlayContactSound(contact) || !isBoss) return;
    triggered = true;
    CallLater(CALL(PlayBeepSound), 0.2f);
    CallLater(CALL(DoExplosion), 0.75f);
  }
  void PlayBeepSound() { AudioController::instance()->PlayWeaponSound(beepSound, object->Position(), 1); }

 private:
  bool triggered = false;
};
REGISTER_COMPONENT(LandmineWeaponScript);
