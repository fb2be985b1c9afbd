// A first-person gun with a hammer, which falls at the shot and has to be cocked again.
#pragma once
#include "weapons/guns/FPSGun.h"

class HammerGun : public FPSGunWeaponManager {
 public:
  Ref<SceneObject> hammerOn, hammerOff;  // cocked and fallen
  TEMPLATE_FIELDS(FPSGunWeaponManager, hammerOn, hammerOff)

  void SelectWeapon() override {
    FPSGunWeaponManager::SelectWeapon();
    CockHammer(true);
  }

 protected:
  void CockHammer(bool isCocked) {
    hammerOn->SetActive(isCocked);
    hammerOff->SetActive(!isCocked);
  }
};
