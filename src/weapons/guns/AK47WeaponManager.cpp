#include "weapons/framework/GunWeaponManager.h"

// Fires bursts of ever different length, and rests the longer after a long one.
class AK47WeaponManager : public GunWeaponManager {
 public:
  void OnCreate() override {
    GunWeaponManager::OnCreate();
    timePerShots = coolDownAutoFire[weaponLevel] / static_cast<float>(shotsPerBurst[weaponLevel]);
  }
  void DoneFireBurstShots() override {
    const int shots = Random::Range(2, 7);
    shotsPerBurst[weaponLevel] = shots;
    coolDownAutoFire[weaponLevel] = timePerShots * static_cast<float>(shots);
  }

 private:
  float timePerShots = 0.1f;
};
REGISTER_COMPONENT(AK47WeaponManager);
