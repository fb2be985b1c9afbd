/*
 * Animates a revolver around the shots and reloads of its base gun. The firing animation drops the
 * hammer and, while rounds are left, cocks it again halfway through the cooldown. A reload runs
 * one timed routine that swings the cylinder out, empties it, fills it shell by shell and swings
 * it back. barrelInImage and barrelGO stand for the same cylinder, and OpenCylinder shows just one
 * of them at a time.
 */
#include "weapons/guns/HammerGun.h"

// A revolver: the hammer is cocked between the shots, and the cylinder swings out to be filled by hand.
class MagnumWeaponManager : public HammerGun {
 public:
  Ref<SceneObject> barrelInImage, barrelGO;  // the cylinder, as a part of the gun and as one that moves
  Ref<SceneObject> barrelIn, barrelOut;      // its two places
  Ref<SceneObject> ejectBulletShellPrefab;   // only a reload throws out shells
  std::vector<Ref<SceneObject>> bulletShells;
  std::vector<std::shared_ptr<SoundClip>> shellEjectSound, shellInSound;
  std::shared_ptr<SoundClip> barrelMoveSound;
  TEMPLATE_FIELDS(HammerGun, barrelInImage, barrelGO, barrelIn, barrelOut, ejectBulletShellPrefab,
                  bulletShells, shellEjectSound, shellInSound, barrelMoveSound)

  void SelectWeapon() override {
    HammerGun::SelectWeapon();
    // Stopped first, or a reload still under way would go on with its shells and sounds while the
    // cylinder is closed.
    StopRoutine("DoReloadAnimation");
    OpenCylinder(false);
  }
  void FireWeaponAnimation() override {
    HammerGun::FireWeaponAnimation();
    CockHammer(false);
    // With no round left the hammer stays down until the reload cocks it.
    if (ammoLeft > 0) StartRoutine("DoHammerAnimation", DoHammerAnimation(coolDownAutoFire[weaponLevel]));
  }
  void ReloadWeapon() override {
    HammerGun::ReloadWeapon();
    StartRoutine("DoReloadAnimation", DoReloadAnimation(reloadTime[weaponLevel]));
  }

 private:
  void OpenCylinder(bool isOpen) {
    barrelInImage->SetActive(!isOpen);
    barrelGO->SetActive(isOpen);
  }

  Routine DoHammerAnimation(float time) {
    co_await Seconds(time / 2);
    CockHammer(true);
  }
  Routine SwingCylinder(Ref<SceneObject> from, Ref<SceneObject> to, float time) {
    PlayAtFinger(barrelMoveSound);
    co_await OverTime(time, [=, this](float done) {
      barrelGO->SetLocalPosition(Lerp(from->LocalPosition(), to->LocalPosition(), done));
    });
  }
  Routine DoReloadAnimation(float reloadTime) {
    constexpr float READY_BEFORE_END = 0.1f;
    // The routine lasts two swings, one step per shell and three steps more: a reloadTime of 2.2
    // gives a swing of 0.3 and a step of 0.1, so six shells take about 1.5 seconds.
    const float swing = (reloadTime - READY_BEFORE_END) / 7;
    const float step = swing / 3;
    OpenCylinder(true);
    co_await SwingCylinder(barrelIn, barrelOut, swing);
    co_await Seconds(step);
    EjectShells();
    co_await Seconds(step);
    for (const auto& shell : bulletShells) {
      shell->SetActive(true);
      PlayAtFinger(shellInSound);
      co_await Seconds(step);
    }
    co_await Seconds(step);
    co_await SwingCylinder(barrelOut, barrelIn, swing);
    OpenCylinder(false);
    CockHammer(true);
  }
  void EjectShells() {
    PlayAtFinger(shellEjectSound);
    // Set just for this loop and cleared after it, so that a shot finds no shell prefab.
    bulletShellPrefab = ejectBulletShellPrefab;
    for (const auto& shell : bulletShells) {
      bulletShellPopForce = Random::Range(5.0f, 20.0f);
      if (const Ref<SceneObject> thrown = PopBulletShell()) thrown->SetPosition(shell->Position());
      shell->SetActive(false);
    }
    bulletShellPrefab = nullptr;
  }
};
REGISTER_COMPONENT(MagnumWeaponManager);
