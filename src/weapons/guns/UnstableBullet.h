// A bullet that bounces about until it explodes; the chance grows with each contact.
#pragma once
#include "weapons/framework/GunWeaponScript.h"

class UnstableBullet : public GunWeaponScript {
 public:
  float explode = 0.25f;        // the chance at the next contact
  float explodeChance = 0.25f;  // by which it grows
  TEMPLATE_FIELDS(GunWeaponScript, explode, explodeChance)

  void OnContactStart(const Contact& contact) override;

 protected:
  virtual void Bounce(const Contact& contact, const Vec3& place);
  static void ShowBounce(const Prefabs& effects, const Vec3& place);
};
