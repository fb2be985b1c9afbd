/*
 * Fires a spread of pellets for one round of ammunition, then works the slide and refills the
 * clip. A shot that needs pumping calls DoPump, which only schedules the stroke; TouchAction then
 * advances it through ExecutePump at each move of the finger while pumpStart is positive.
 * Reloading runs as a routine that holds ammoReloadTimer out of reach until the last shell is in.
 */
#include "weapons/guns/ShotgunWeaponManager.h"

#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(ShotgunWeaponManager);

DEFINE_TEMPLATE_FIELDS(ShotgunWeaponManager, GunWeaponManager, isAutomatic, bulletsPerShot, gunFireSound,
                       reloadSound, pumpSound, pump, pumpDist, pumpTime, pumpDelay)

namespace {
constexpr float SLOWEST_PELLET = 0.8f;  // of the full speed
constexpr float AFTER_LAST_SHELL = 0.3f;
constexpr float UNTIL_LOADED = 999999;  // the reload routine ends the wait
}  // namespace

void ShotgunWeaponManager::SelectWeapon() {
  GunWeaponManager::SelectWeapon();
  pumpOrigin = PoseOf(pump).position;
}

void ShotgunWeaponManager::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex,
                                       TouchType touchType, const Vec3& position) {
  GunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
  if (touchType == TouchType::Ended && pump) pump->SetLocalPosition(pumpOrigin);
  if (touchType == TouchType::Moved && pumpStart > 0) ExecutePump();
}

Ref<WeaponScript> ShotgunWeaponManager::FireGun(const Vec3& aimVector, bool) {
  Ref<WeaponScript> pellet;
  // An empty clip makes no pellet, so null is returned, but ReloadIfEmpty is still reached.
  if (ammoLeft > 0) {
    for (int i = 0; i < bulletsPerShot; ++i)
      pellet = MakeBullet(aimVector, Random::Range(SLOWEST_PELLET, 1.0f));
    --ammoLeft;
    DoRecoil();
    if (!isAutomatic) DoPump(pumpDelay[weaponLevel], true);
    ShowMuzzleFlash(aimVector);
    PlayAtFinger(gunFireSound);
  }
  ReloadIfEmpty();
  return pellet;
}

void ShotgunWeaponManager::DoPump(float delay, bool ejectShell) {
  if (!pump) return;
  // A stroke still under way is cut short, so the new one starts from rest.
  pump->SetLocalPosition(pumpOrigin);
  pumpStart = Clock::Time() + delay;
  // Marking the shell as already out keeps ExecutePump from throwing one after a reload.
  shellEjected = !ejectShell;
  pumpAudioPlayed = false;
}

void ShotgunWeaponManager::ExecutePump() {
  const float elapsed = Clock::Time() - pumpStart;
  if (!pump || elapsed < 0) return;
  const float halfway = pumpTime[weaponLevel] / 2;
  const Vec3 back = pumpOrigin - Vec3(0, pumpDist, 0);
  if (elapsed < halfway) {
    pump->SetLocalPosition(Lerp(pumpOrigin, back, elapsed / halfway));
    if (!std::exchange(pumpAudioPlayed, true)) {
      PlayAtFinger(pumpSound);
    }
  } else if (elapsed < halfway * 2) {
    // With a pumpTime of 0.4, halfway is 0.2; at 0.3 elapsed the fraction is 0.3 / 0.2 - 1 = 0.5,
    // half the way home.
    pump->SetLocalPosition(Lerp(back, pumpOrigin, elapsed / halfway - 1));
    if (!std::exchange(shellEjected, true)) {
      PopBulletShell();
      DoShellCover();
    }
  } else {
    pump->SetLocalPosition(pumpOrigin);
    pumpStart = -1;
  }
}

void ShotgunWeaponManager::ReloadWeapon() {
  ammoReloadTimer = UNTIL_LOADED;
  StartRoutine("executeReloadAnimation", executeReloadAnimation());
}

Routine ShotgunWeaponManager::executeReloadAnimation() {
  const int shells = ammoCount[weaponLevel];
  // A reloadTime of 2, a pumpTime of 0.5 and 6 shells give (2 - 0.3 - 0.5) / 6 = 0.2 seconds each.
  const float timePerShell =
      (reloadTime[weaponLevel] - AFTER_LAST_SHELL - pumpTime[weaponLevel]) / static_cast<float>(shells);
  for (int i = 0; i < shells; ++i) {
    DoShellCover();
    PlayAtFinger(reloadSound);
    co_await Seconds(timePerShell);
  }
  DoPump(0, false);
  // Replaces the endless wait with what is left: 0.3 plus the closing stroke.
  ammoReloadTimer = AFTER_LAST_SHELL + (pump ? pumpTime[weaponLevel] : 0);
}
