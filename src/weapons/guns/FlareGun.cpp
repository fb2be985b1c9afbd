// The flare gun. Who shoots into the sky often enough is seen from far away.
#include "progression/ObjectiveController.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/ProjectileWeaponScript.h"

class FlareGunWeaponManager : public GunWeaponManager {
 public:
  Ref<SceneObject> flareSummonObject;
  TEMPLATE_FIELDS(GunWeaponManager, flareSummonObject)

  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override {
    constexpr float INTO_THE_SKY = 10;  // degrees from straight up
    constexpr int SHOTS_UNNOTICED = 10;
    if (AngleBetween(aimVector, Vec3(0, 1, 0)) < INTO_THE_SKY) ++timesShotIntoSky;
    if (timesShotIntoSky > SHOTS_UNNOTICED && !std::exchange(summoned, true)) {
      const int level = 0;  // it only has its laser
      WeaponScript::LetLoose(World::Copy(flareSummonObject), level, currentCustomization)->weaponID =
          weaponID;
      ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objFlareGun, 1);
    }
    return GunWeaponManager::FireGun(aimVector, isAutoFire);
  }

 private:
  int timesShotIntoSky = 0;
  bool summoned = false;
};
REGISTER_COMPONENT(FlareGunWeaponManager);

// Splits in the air, and burns where it lands.
class FlareGunWeaponScript : public ProjectileWeaponScript {
 public:
  float splitDelay = 0;
  Ref<SceneObject> bulletSprite, fire;  // in flight, and after it has touched something
  TEMPLATE_FIELDS(ProjectileWeaponScript, splitDelay, bulletSprite, fire)

  void SetSplit(bool split) { isSplit = split; }

  void OnCreate() override {
    ProjectileWeaponScript::OnCreate();
    StartRoutine("SplitInto", SplitInto(3));
  }
  void OnContactStart(const Contact& contact) override {
    bulletSprite->SetActive(false);
    fire->SetActive(true);
    ProjectileWeaponScript::OnContactStart(contact);
  }

 private:
  Routine SplitInto(int count) {
    constexpr float APART = 3;  // upwards, units a second
    co_await Seconds(splitDelay);
    if (isSplit || hasAttached) co_return;
    for (int i = 0; i < count; ++i) {
      const Ref<SceneObject> part = World::Copy(object, object->Position(), object->Rotation());
      const auto flare = part->Get<FlareGunWeaponScript>();
      flare->SetSplit(true);
      flare->creationSounds.clear();  // the shot has been heard
      LetLoose(part, weaponLevel);
      part->Get<Rigidbody>()->velocity = rigidbody->velocity + Vec3(0, APART * static_cast<float>(i), 0);
    }
    DestroyWeapon();
  }

  bool isSplit = false;
};
REGISTER_COMPONENT(FlareGunWeaponScript);
