/*
 * The spin starts with the weapon, and a hit on boss or wall cancels it before the base class
 * deals with that hit.
 */
#include "weapons/framework/ProjectileWeaponScript.h"

// Spins until it touches something.
class NinjaStarWeaponScript : public ProjectileWeaponScript {
 public:
  void InitWeapon(int level) override {
    ProjectileWeaponScript::InitWeapon(level);
    Tween::Spin(object, {0, 0, 1}, 360, 0.25f);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // Stops the star's other tweens too, even if the hit is then refused.
    Tween::CancelAll(object);
    return ProjectileWeaponScript::AttackBoss(bodyPart, position);
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    Tween::CancelAll(object);
    return ProjectileWeaponScript::CollideWall(wall, position);
  }
};
REGISTER_COMPONENT(NinjaStarWeaponScript);
