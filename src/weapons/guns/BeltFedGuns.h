// Machine guns that show their ammunition belt, which moves on by a link at each shot and is gone while they
// reload.
#pragma once
#include "weapons/guns/ChainGunWeaponManager.h"

template <class Gun>
class BeltFed : public Gun {
 public:
  Ref<SceneObject> bullets1, bullets2;  // the belt in its two positions
  TEMPLATE_FIELDS(Gun, bullets1, bullets2)

  Ref<SceneObject> PopBulletShell() override {
    if (this->ammoLeft > 0) {
      this->StartRoutine("AnimateBullets", AnimateBullets(this->coolDownAutoFire[this->weaponLevel] * 0.5f));
    }
    return Gun::PopBulletShell();
  }
  void ReloadWeapon() override {
    this->StopRoutine("AnimateBullets");  // it would show the belt again
    ShowBelt(false, false);
    Gun::ReloadWeapon();
  }
  void PlayReloadSound() override {
    ShowBelt(true, false);
    Gun::PlayReloadSound();
  }

 private:
  void ShowBelt(bool atRest, bool movedOn) {
    bullets1->SetActive(atRest);
    bullets2->SetActive(movedOn);
  }
  Routine AnimateBullets(float shotTime) {
    ShowBelt(false, true);
    co_await Seconds(shotTime);
    ShowBelt(true, false);
  }
};

class M249WeaponManager : public BeltFed<GunWeaponManager> {};
class MinigunWeaponManager : public BeltFed<ChainGunWeaponManager> {};
