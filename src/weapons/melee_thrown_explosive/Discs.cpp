// Discs that bounce off everything and never slow down: the glowing disc and the captain's shield.
#include "weapons/framework/WeaponScript.h"

// Keeps the velocity of its last bounce in a field of its own and writes it back to the body when
// a contact starts and again when it ends, so that the physics can't slow it or bend its course.
class GlowingDiscWeaponScript : public WeaponScript {
 public:
  PerLevel<float> discSpeed{20, 26};
  float reflectAngleVariance = 20;  // degrees to either side
  TEMPLATE_FIELDS(WeaponScript, discSpeed, reflectAngleVariance)

  void OnCreate() override {
    WeaponScript::OnCreate();
    thisRigidbody = object->Get<Rigidbody>();
  }
  void OnFrame() override {
    WeaponScript::OnFrame();
    object->SetRotation(PlaneTurn(thisRigidbody->velocity));
  }
  void OnContactStart(const Contact& contact) override {
    if (isDestroyed || contact.points.empty()) return;
    // With a normal of (0, 1, 0), an incoming (3, -4, 0) is mirrored to (3, 4, 0). Only the
    // direction is kept: at level 0 it becomes (12, 16, 0), which is 20 long, before the stray
    // angle turns it.
    const Vec3 mirrored = Reflect(-contact.relativeVelocity, contact.points.front().normal);
    const float stray = Random::Range(-reflectAngleVariance, reflectAngleVariance);
    velocity = Roll(stray) * Normalized(Flat(mirrored)) * discSpeed[weaponLevel];
    WeaponScript::OnContactStart(contact);
    // Comes after the base class has dealt with the contact, so that this velocity has the last
    // word.
    thisRigidbody->velocity = velocity;
  }
  void OnContactEnd(const Contact&) override { thisRigidbody->velocity = velocity; }
  using WeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    blast.effect = explosionPSOnBossPrefab.at(static_cast<size_t>(weaponLevel));
    blast.forceMode = ForceMode::Force;
    return WeaponScript::DoExplosion(blast);
  }

 protected:
  Ref<Rigidbody> thisRigidbody;
  Vec3 velocity{0};  // since the last bounce
};
REGISTER_COMPONENT(GlowingDiscWeaponScript);

// After a while it flies through everything and away.
class CaptShieldWeaponScript : public GlowingDiscWeaponScript {
 public:
  void InitWeapon(int level) override {
    GlowingDiscWeaponScript::InitWeapon(level);
    CallLater(CALL(TurnToTrigger), 10);
  }
  // A trigger doesn't collide, so no more contacts turn it back.
  void TurnToTrigger() { collider->isTrigger = true; }
};
REGISTER_COMPONENT(CaptShieldWeaponScript);
