/*
 * Registers the two belt-fed guns, whose code is all in the header.
 */
#include "weapons/guns/BeltFedGuns.h"

REGISTER_COMPONENT(M249WeaponManager);
REGISTER_COMPONENT(MinigunWeaponManager);
