/*
 * Once the base class is set up, slides the fuse along its y axis to fuseBurntY, spread evenly
 * enough to take the whole of explosionTime.
 */
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Its fuse gets shorter.
class FuseBombWeaponScript : public GrenadeWeaponScript {
 public:
  Ref<SceneObject> fuse;
  float fuseBurntY = -0.6f;
  TEMPLATE_FIELDS(GrenadeWeaponScript, fuse, fuseBurntY)

  void InitWeapon(int level) override {
    GrenadeWeaponScript::InitWeapon(level);
    Tween::MoveAxisTo(fuse, 1, fuseBurntY, {.duration = explosionTime});
  }
};
REGISTER_COMPONENT(FuseBombWeaponScript);
