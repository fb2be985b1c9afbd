#include "weapons/framework/OutAndBack.h"
#include "weapons/guns/FPSGun.h"

// Its slide jumps back at each shot, and the hammer with it.
class WaltherP38WeaponManager : public FPSGunWeaponManager {
 public:
  Ref<SceneObject> hammerOn, hammerOff;
  Ref<SceneObject> shellCover;  // the slide
  float shellCoverTime = 0.1f;
  Ref<SceneObject> shellCoverBeginTransform, shellCoverEndTransform;
  bool animateShellRotation = false;
  TEMPLATE_FIELDS(FPSGunWeaponManager, hammerOn, hammerOff, shellCover, shellCoverTime,
                  shellCoverBeginTransform, shellCoverEndTransform, animateShellRotation)

  virtual void DoShellCover() {
    if (!shellCover) return;
    shellCoverStart = Clock::Time();
    CockHammer(false);
  }
  virtual void AnimateShellCover() {
    const float elapsed = Clock::Time() - shellCoverStart;
    const auto between = [&](const Vec3& begin, const Vec3& end) {
      return OutAndBack(begin, end, elapsed, shellCoverTime);
    };
    shellCover->SetLocalPosition(between(shellCoverBeginPos, shellCoverEndPos));
    if (animateShellRotation) shellCover->SetLocalAngles(between(shellCoverStartRot, shellCoverEndRot));
    if (elapsed <= shellCoverTime) return;
    shellCoverStart = -1;
    CockHammer(true);
  }

  void SelectWeapon() override {
    CockHammer(true);
    FPSGunWeaponManager::SelectWeapon();
    if (shellCoverBeginTransform) {
      shellCoverBeginPos = shellCoverBeginTransform->LocalPosition();
      shellCoverStartRot = shellCoverBeginTransform->LocalAngles();
    }
    if (shellCoverEndTransform) {
      shellCoverEndPos = shellCoverEndTransform->LocalPosition();
      shellCoverEndRot = shellCoverEndTransform->LocalAngles();
    }
  }
  void FireWeaponAnimation() override {
    FPSGunWeaponManager::FireWeaponAnimation();
    DoShellCover();
  }
  void OnFrame() override {
    FPSGunWeaponManager::OnFrame();
    if (shellCoverStart > 0) AnimateShellCover();
  }

 private:
  void CockHammer(bool isCocked) {
    hammerOn->SetActive(isCocked);
    hammerOff->SetActive(!isCocked);
  }

  float shellCoverStart = -1;  // -1: the slide rests
  Vec3 shellCoverBeginPos{0}, shellCoverEndPos{0};
  Vec3 shellCoverStartRot{0}, shellCoverEndRot{0};
};
REGISTER_COMPONENT(WaltherP38WeaponManager);
