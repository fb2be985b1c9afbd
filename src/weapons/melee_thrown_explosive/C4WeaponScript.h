// A charge that waits for a signal: from the detonator, or from the javelin launcher, whose target it marks.
#pragma once
#include "weapons/framework/WeaponScript.h"

class C4WeaponScript : public WeaponScript {
 public:
  virtual void Explode() { DoExplosion(); }
  void InitWeapon(int weaponLevel) override;
};
