/*
 * Gives each new charge a random tilt, up to a quarter turn either way.
 */
#include "weapons/melee_thrown_explosive/C4WeaponScript.h"

REGISTER_COMPONENT(C4WeaponScript);

void C4WeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  object->SetRotation(Roll(Random::Range(-90.0f, 90.0f)));
}
