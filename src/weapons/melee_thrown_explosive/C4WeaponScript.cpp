#include "weapons/melee_thrown_explosive/C4WeaponScript.h"

REGISTER_COMPONENT(C4WeaponScript);

void C4WeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  object->Move({0, 0, Random::Range(-0.005f, 0.005f)});  // several at one place do not flicker
  object->SetRotation(Roll(Random::Range(-90.0f, 90.0f)));
}
