// Guns that fire bursts of ever different length, and rest the longer after a long one.
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/guns/FPSGun.h"

namespace {
template <class Gun>
class RandomBursts : public Gun {
 public:
  void OnCreate() override {
    Gun::OnCreate();
    timePerShots = this->coolDownAutoFire[this->weaponLevel] /
                   static_cast<float>(this->shotsPerBurst[this->weaponLevel]);
  }
  void DoneFireBurstShots() override {
    const int shots = Random::Range(2, 7);
    this->shotsPerBurst[this->weaponLevel] = shots;
    this->coolDownAutoFire[this->weaponLevel] = timePerShots * static_cast<float>(shots);
  }

 private:
  float timePerShots = 0.1f;
};
}  // namespace

class AK47WeaponManager : public RandomBursts<GunWeaponManager> {};
class Ak74UWeaponManager : public RandomBursts<FPSGunWeaponManager> {};
REGISTER_COMPONENT(AK47WeaponManager);
REGISTER_COMPONENT(Ak74UWeaponManager);
