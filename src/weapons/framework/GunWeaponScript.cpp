/*
 * Registers the plain bullet, which adds nothing to what Bullet gives WeaponScript.
 */
#include "weapons/framework/GunWeaponScript.h"

REGISTER_COMPONENT(GunWeaponScript);
