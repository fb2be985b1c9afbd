// Balloons of all colours. On the ice stage they are frozen.
#pragma once
#include "weapons/framework/WeaponScript.h"

class WaterBalloonWeaponScript : public WeaponScript {
 public:
  std::vector<Color> balloonColours;
  int baseColours = 3;  // so many of them are for the weapon as it is bought
  Ref<SceneObject> froznImage;
  Sounds explosionSoundsNormal, explosionSoundsFrozen;
  TEMPLATE_FIELDS(WeaponScript, balloonColours, baseColours, froznImage, explosionSoundsNormal,
                  explosionSoundsFrozen)

  void InitWeapon(int weaponLevel) override;
};

// Washes coins out of the boss.
class WaterDropletWeaponScript : public WaterBalloonWeaponScript {
 public:
  void OnContactStart(const Contact& contact) override;
};
