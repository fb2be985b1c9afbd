/*
 * Ties slide and hammer together: a shot starts the slide and lets the hammer down, and OnFrame
 * moves the slide until its time is up.
 */
#include "weapons/guns/HammerGun.h"

// Its slide jumps back at each shot, and cocks the hammer.
class WaltherP38WeaponManager : public HammerGun {
 public:
  void DoShellCover() override {
    HammerGun::DoShellCover();
    CockHammer(false);
  }
  void AnimateShellCover() override {
    HammerGun::AnimateShellCover();
    if (Clock::Time() - shellCoverStart <= shellCoverTime) return;
    // Ends the calls from OnFrame, so the hammer is cocked once per stroke.
    shellCoverStart = -1;
    CockHammer(true);
  }

  void FireWeaponAnimation() override {
    HammerGun::FireWeaponAnimation();
    DoShellCover();
  }
  void OnFrame() override {
    HammerGun::OnFrame();
    if (shellCoverStart > 0) AnimateShellCover();
  }
};
REGISTER_COMPONENT(WaltherP38WeaponManager);
