// Base of the blades that get bloodier with every hit and cleaner again with time.
#pragma once
#include "weapons/framework/MeleeWeaponScript.h"

class BloodyBlade : public MeleeWeaponScript {
 public:
  Ref<SceneObject> bloodImage;  // the layer over the blade
  std::string bloodSprites;     // its pictures are called so, with 1 to 3 behind
  int hitsPerLevel = 3;
  float subHitTime = 3;  // in which a hit is forgotten
  TEMPLATE_FIELDS(MeleeWeaponScript, bloodImage, bloodSprites, hitsPerLevel, subHitTime)

  int hitCount = 0;

  virtual void UpdateBlood();
  void SubHitCount();

  void InitWeapon(int weaponLevel) override;

 protected:
  static constexpr int MOST_BLOOD = 3;

  void AddBlood();

  int currentBloodLevel = 0;
};
