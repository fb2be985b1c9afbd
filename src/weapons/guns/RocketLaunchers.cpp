// Guns whose rocket is seen before it flies.
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class RPG7WeaponManager : public GunWeaponManager {
 public:
  Ref<SceneObject> missileDissile;
  TEMPLATE_FIELDS(GunWeaponManager, missileDissile)

  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override {
    // Asked before the base fires, while ammoLeft still counts this rocket. With none left there
    // is nothing to hide.
    if (ammoLeft > 0) missileDissile->SetActive(false);
    return GunWeaponManager::FireGun(aimVector, isAutoFire);
  }
  void PlayReloadSound() override {
    // The reload sound serves as the sign that a new rocket is in.
    missileDissile->SetActive(true);
    GunWeaponManager::PlayReloadSound();
  }
};
REGISTER_COMPONENT(RPG7WeaponManager);

// The next rocket slides into the tube shortly before it may be fired. Smoke leaves at the back.
class BazookaWeaponManager : public GunWeaponManager {
 public:
  Ref<SceneObject> bazookaBullet;
  float bulletAppearTime = 0;  // before the next shot
  Ref<SceneObject> smokePSPosition, smokePS;
  TEMPLATE_FIELDS(GunWeaponManager, bazookaBullet, bulletAppearTime, smokePSPosition, smokePS)

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override {
    // The base goes first. If it fires during this call, FireGun has already set the timer anew
    // when the Moved case reads it, and the rocket stays hidden.
    GunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
    switch (touchType) {
      case TouchType::Began:
        ShowBulletBefore(coolDownInitialAutoFire);
        break;
      case TouchType::Moved:
        // The rocket can come into view only while a finger is down, as no other place shows it.
        if (showBulletTimer <= 0) bazookaBullet->SetActive(true);
        break;
      case TouchType::Ended:
        bazookaBullet->SetActive(false);
        break;
    }
  }
  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override {
    bazookaBullet->SetActive(false);
    ShowBulletBefore(coolDownAutoFire[weaponLevel]);
    // The smoke is optional. It starts at its marker and is turned by the aim.
    if (smokePS) {
      StageController::instance()->CreateManagedPS(
          smokePS, AtDepth(smokePSPosition->Position(), VNConst::WEAPON_FRONT_PS_Z), PlaneTurn(aimVector));
    }
    return GunWeaponManager::FireGun(aimVector, isAutoFire);
  }
  void OnFrame() override {
    GunWeaponManager::OnFrame();
    if (showBulletTimer > 0) showBulletTimer -= Clock::FrameTime();
  }

 private:
  // With a cooldown of 2 seconds and a bulletAppearTime of 0.5, the rocket shows 1.5 seconds after
  // the shot. A result of zero or less shows it at the next Moved.
  void ShowBulletBefore(float nextShot) { showBulletTimer = nextShot - bulletAppearTime; }

  float showBulletTimer = 0;
};
REGISTER_COMPONENT(BazookaWeaponManager);
