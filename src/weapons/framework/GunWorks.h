// What every gun has, seen from the side or held before the player's own eyes: a clip that empties and is
// filled again, bursts, a muzzle, spent shells and a slide. How it aims is up to its manager.
#pragma once
#include "core/AudioController.h"
#include "platform/Platform.h"
#include "weapons/framework/OutAndBack.h"

template <class Manager>
class GunWorks : public Manager {
 public:
  Ref<SceneObject> muzzleTransform;                         // where the flash shows
  PerLevel<Ref<SceneObject>> shotPSOnBulletCreationPrefab;  // the flash
  bool attachMuzzleFlashToMuzzle = false;

  float bulletShellPopForce = 10;
  float bulletShellPopTorque = 20;  // radians a second
  float bulletShellLifetime = 20;
  Ref<SceneObject> bulletShellPrefab, bulletShellPopTransform;
  bool popBulletShellsInfrontOfGun = true;

  PerLevel<int> ammoCount{0, 0};
  PerLevel<float> reloadTime{0, 0};
  std::shared_ptr<SoundClip> clipReloadSound;

  bool isBurstFire = false;
  PerLevel<int> shotsPerBurst{3, 3};
  PerLevel<float> timeBetweenBurstShots{0.02f, 0.02f};

  Ref<SceneObject> shellCover;  // slides back at a shot
  float shellCoverTime = 0.1f;
  Ref<SceneObject> shellCoverBeginTransform, shellCoverEndTransform;
  bool animateShellRotation = false;
  TEMPLATE_FIELDS(Manager, muzzleTransform, shotPSOnBulletCreationPrefab, attachMuzzleFlashToMuzzle,
                  bulletShellPopForce, bulletShellPopTorque, bulletShellLifetime, bulletShellPrefab,
                  bulletShellPopTransform, popBulletShellsInfrontOfGun, ammoCount, reloadTime,
                  clipReloadSound, isBurstFire, shotsPerBurst, timeBetweenBurstShots, shellCover,
                  shellCoverTime, shellCoverBeginTransform, shellCoverEndTransform, animateShellRotation)

  int ammoLeft = 0;
  float ammoReloadTimer = 0;  // above 0 while reloading

  virtual void ReloadWeapon() = 0;
  virtual void DoneFireBurstShots() {}
  virtual void PlayReloadSound() { this->PlayAtFinger(clipReloadSound); }
  virtual void DoShellCover() {
    if (shellCover) shellCoverStart = Clock::Time();
  }
  virtual void AnimateShellCover() {
    const auto between = [&](const Vec3& shut, const Vec3& open) {
      return OutAndBack(shut, open, Clock::Time() - shellCoverStart, shellCoverTime);
    };
    shellCover->SetLocalPosition(between(shellCoverShut.position, shellCoverOpen.position));
    if (animateShellRotation)
      shellCover->SetLocalAngles(between(shellCoverShut.angles, shellCoverOpen.angles));
  }

  void SelectWeapon() override {
    Manager::SelectWeapon();
    ammoLeft = ammoCount[this->weaponLevel];
    shellCoverShut = PoseOf(shellCoverBeginTransform);
    shellCoverOpen = PoseOf(shellCoverEndTransform);
  }
  void OnFrame() override {
    Manager::OnFrame();
    if (ammoReloadTimer <= 0) return;
    ammoReloadTimer -= Clock::FrameTime();
    if (ammoReloadTimer <= 0) ammoLeft = ammoCount[this->weaponLevel];
  }

 protected:
  struct Pose {
    Vec3 position{0}, angles{0};
  };
  static Pose PoseOf(const Ref<SceneObject>& marker) {
    return marker ? Pose{marker->LocalPosition(), marker->LocalAngles()} : Pose{};
  }

  void ReloadIfEmpty() {
    if (ammoLeft < 1 && ammoReloadTimer <= 0) ReloadWeapon();
  }
  // Until the clip is empty, or a shot says that it is over.
  Routine Burst(int shots, std::function<bool()> shoot) {
    for (int i = 0; i < shots && ammoLeft > 0; ++i) {
      co_await Seconds(timeBetweenBurstShots[this->weaponLevel]);
      if (!shoot()) break;
    }
    ReloadIfEmpty();
    DoneFireBurstShots();
  }
  // In its port, still to be thrown out.
  Ref<SceneObject> MakeBulletShell() const {
    if (!bulletShellPrefab || !bulletShellPopTransform) return nullptr;
    Vec3 place = bulletShellPopTransform->Position();
    place.z = this->object->Position().z + (popBulletShellsInfrontOfGun ? -0.01f : 0.01f);
    return World::Copy(bulletShellPrefab, place, Roll(this->object->Angles().z));
  }

  float shellCoverStart = -1;  // -1: it rests
  Pose shellCoverShut, shellCoverOpen;
};
