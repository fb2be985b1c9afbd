// The charge that marks a target for the javelin launcher, which also sets it off.
#pragma once
#include "weapons/framework/WeaponScript.h"

class C4WeaponScript : public WeaponScript {
 public:
  void Explode() { DoExplosion(); }
  void InitWeapon(int weaponLevel) override;
};
