/*
 * At each physics step the boomerang is pulled toward the local boss and turned a little, until it
 * has attached to something. It strikes body parts through trigger events, at its own position.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/VNConst.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// The farther it flies from the boss, the harder it comes back.
class BoomarangWeaponScript : public ProjectileWeaponScript {
 public:
  float currentSpinSpeed = 5;  // degrees a second
  float addForce = 10;
  float topMag = 100;  // its greatest speed
  Ref<Sprite> image, imageCust;
  std::vector<std::string> boomNames;  // looks of the upgraded one
  TEMPLATE_FIELDS(ProjectileWeaponScript, currentSpinSpeed, addForce, topMag, image, imageCust, boomNames)

  void InitWeapon(int level) override {
    ProjectileWeaponScript::InitWeapon(level);
    // Other levels keep the picture that they have.
    if (level != 1) return;
    const std::string& look = Random::Pick(boomNames);
    image->SetSprite(look);
    imageCust->SetSprite(look + "_gradient");
  }
  void OnPhysicsStep() override {
    if (hasAttached) return;
    if (const Ref<BossScript> boss = BossController::instance()->GetLocalBoss()) {
      const Vec3 way = boss->body->object->Position() - object->Position();
      Vec3& velocity = rigidbody->velocity;
      // The way is multiplied by its own squared length, so the pull grows with the cube of the
      // distance. With addForce 10 and mass 1 it is 80 at distance 2, and 640 at distance 4.
      velocity += way * addForce * glm::dot(way, way) * Clock::PHYSICS_STEP / rigidbody->mass;
      // Far away the cubed pull would grow without bound; this shortens the velocity but keeps its
      // direction.
      if (const float speed = glm::length(velocity); speed > topMag) velocity *= topMag / speed;
    }
    object->Turn({0, 0, -currentSpinSpeed * Clock::PHYSICS_STEP});
    lastRotation = object->Rotation();
  }
  void OnTriggerEnter(Collider& other) override {
    if (!isDestroyed && other.object->tag == VNConst::TAG_BODY_PART) {
      AttackBoss(other.object->Get<BodyPart>(), object->Position());
    }
  }
};
REGISTER_COMPONENT(BoomarangWeaponScript);
