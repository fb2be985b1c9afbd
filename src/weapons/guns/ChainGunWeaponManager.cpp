/*
 * Shortens the pause between shots with each bullet fired and sets it back to the slow one on
 * selection, a new touch or a reload. SetSpeed is the one place that changes it, so currentSpeed
 * and the cool-down of the current level stay equal.
 */
#include "weapons/guns/ChainGunWeaponManager.h"

#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(ChainGunWeaponManager);

void ChainGunWeaponManager::SetSpeed(float pause) {
  coolDownAutoFire[weaponLevel] = currentSpeed = pause;
}

void ChainGunWeaponManager::SelectWeapon() {
  GunWeaponManager::SelectWeapon();
  SetSpeed(slowSpeed[weaponLevel]);
}

void ChainGunWeaponManager::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex,
                                        TouchType touchType, const Vec3& position) {
  GunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
  if (touchType == TouchType::Began) SetSpeed(slowSpeed[weaponLevel]);
}

Ref<WeaponScript> ChainGunWeaponManager::FireGun(const Vec3& aimVector, bool isAutoFire) {
  Ref<WeaponScript> bullet = GunWeaponManager::FireGun(aimVector, isAutoFire);
  if (bullet) {
    // With the default values at level 0 the pause goes from 0.45 to 0.432 and so on, reaching the
    // limit of 0.06 after 22 shots.
    SetSpeed(std::max(currentSpeed - accel, fastSpeed[weaponLevel]));
    StartRoutine("AnimateBarrel", AnimateBarrel(currentSpeed));
  }
  return bullet;
}

Routine ChainGunWeaponManager::AnimateBarrel(float shotTime) {
  barrelSprite->SetActive(false);
  // The barrel is hidden for a little less than half the pause, so it is back before the next
  // shot.
  co_await Seconds((shotTime - 0.02f) * 0.5f);
  barrelSprite->SetActive(true);
}

void ChainGunWeaponManager::ReloadWeapon() {
  GunWeaponManager::ReloadWeapon();
  SetSpeed(slowSpeed[weaponLevel]);
}
