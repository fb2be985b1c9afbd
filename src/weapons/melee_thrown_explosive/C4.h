// Charges that stick where they are put, and wait for the button.
#pragma once
#include "weapons/framework/WeaponScript.h"

class C4WeaponScript : public WeaponScript {
 public:
  virtual void Explode() { DoExplosion(); }

  void InitWeapon(int weaponLevel) override;
};

class C4BombWeaponScript : public C4WeaponScript {
 public:
  Ref<SceneObject> C4Light;
  Ref<SceneObject> waterExplodePS;  // when it sits on a water balloon
  std::shared_ptr<SoundClip> waterExplosionSound;
  TEMPLATE_FIELDS(C4WeaponScript, C4Light, waterExplodePS, waterExplosionSound)

  void TurnOnC4Light() { C4Light->SetActive(true); }
  void AttachedToBalloon() { balloonAttached = true; }
  void Explode() override;

 private:
  bool balloonAttached = false;
  bool exploded = false;
};
