// The G-Daddy gun. Its bullets hurt nobody themselves: they bounce about until one of them explodes.
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/guns/UnstableBullet.h"

class GDaddyWeaponManager : public GunWeaponManager {
 public:
  Ref<Sprite> loaderSprite;
  std::shared_ptr<SoundClip> cycleSound;
  TEMPLATE_FIELDS(GunWeaponManager, loaderSprite, cycleSound)

  Ref<SceneObject> PopBulletShell() override {
    // The animation takes half the pause between automatic shots, so it is over before the next
    // one. With a pause of 0.4 seconds, shotTime is 0.2 and the loader flips after 0.1 and again
    // after 0.2.
    StartRoutine("AnimateBullets", AnimateBullets(coolDownAutoFire[weaponLevel] * 0.5f));
    return GunWeaponManager::PopBulletShell();
  }

 private:
  Routine AnimateBullets(float shotTime) {
    co_await Seconds(shotTime * 0.5f);
    PlayAtFinger(cycleSound);
    loaderSprite->scale = {-1, 1, 1};
    co_await Seconds(shotTime * 0.5f);
    loaderSprite->scale = {-1, -1, 1};
  }
};
REGISTER_COMPONENT(GDaddyWeaponManager);

class GDaddyWeaponScript : public UnstableBullet {
 public:
  GDaddyWeaponScript() { explode = 0.4f; }

  void OnFrame() override {
    // Taken from the velocity in each frame, so that the bullet points along its new path after a
    // bounce.
    object->SetRotation(PlaneTurn(object->Get<Rigidbody>()->velocity));
    UnstableBullet::OnFrame();
  }
};
REGISTER_COMPONENT(GDaddyWeaponScript);
