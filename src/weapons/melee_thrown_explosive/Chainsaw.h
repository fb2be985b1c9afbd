// Base of the saws: the longer they run, the faster they turn, and the more often they hit.
#pragma once
#include "weapons/framework/HeldWeapon.h"

class Chainsaw : public HeldWeaponScript {
 public:
  float startBladeSpeed = 0.4f;  // seconds from one picture of the blade to the next, and between two hits
  PerLevel<float> endBladeSpeed{0.02f, 0.02f};
  PerLevel<float> bladeAcc{0.1f, 0.2f};
  TEMPLATE_FIELDS(HeldWeaponScript, startBladeSpeed, endBladeSpeed, bladeAcc)

  void StartAttack() override;
  void StopAttack() override;
  void StartIdleLoop();

  void OnFrame() override;
  void OnContactStay(const Contact& contact) override;
  void DestroyWeapon() override;

 protected:
  virtual void ShowNextBlade() = 0;

 private:
  Routine SwitchBlade();

  float currentBladeSpeed = 0;
  float hitCoolDown = 0;
  Ref<SoundSource> idleLoop, startSound;
};
