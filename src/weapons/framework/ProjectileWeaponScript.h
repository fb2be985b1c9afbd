// A weapon object that flies nose first and sticks where it lands: darts, knives, stars, arrows.
#pragma once
#include "weapons/framework/WeaponScript.h"

class ProjectileWeaponScript : public WeaponScript {
 public:
  bool willAttachToBoss = true;
  bool willAttachToWall = true;
  bool LookRotation = true;  // turns along its flight
  TEMPLATE_FIELDS(WeaponScript, willAttachToBoss, willAttachToWall, LookRotation)

  void Attachable() { canAttach = true; }

  void OnCreate() override;
  void OnPhysicsStep() override;
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override;
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override;
  void AttachToObject(Ref<SceneObject> parentGO) override;
  void OnDragEnded() override;

 protected:
  static constexpr float ATTACH_DELAY = 0.1f;  // so long it bounces off walls

  Ref<Rigidbody> rigidbody;
  bool canAttach = false;
  // What only grazes something flies on until the physics step is over, and has to come back to it; and what
  // it hits may have been pushed away by then.
  std::optional<Vec3> touchedAt;
  Quat lastRotation{1, 0, 0, 0};  // before something stopped it, which may have turned it
};
