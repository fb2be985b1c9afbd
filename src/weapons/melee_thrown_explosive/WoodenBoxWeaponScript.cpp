/*
 * Counts hard hits on the boss and, at the last one, replaces the box with several copies of one
 * randomly chosen weapon, which carry on with its velocity.
 */
#include "weapons/framework/WeaponScript.h"

// Breaks after some blows, and out comes a handful of something else to be hit with.
class WoodenBoxWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> explosionPS;
  int totalHits = 5;
  Prefabs weaponPrefabs;
  PerLevel<int> numOfObjects{3, 5};
  TEMPLATE_FIELDS(WeaponScript, explosionPS, totalHits, weaponPrefabs, numOfObjects)

  void OnContactStart(const Contact& contact) override {
    WeaponScript::OnContactStart(contact);
    // Checked after the base handler, which may have destroyed the box. With totalHits 5 the fifth
    // hard hit breaks it, and the equality keeps a sixth from doing so again.
    if (!isDestroyed && IsHardHitOnBoss(contact) && ++currentHits == totalHits) Break();
  }

 private:
  void Break() {
    const Vec3 place = object->Position(), velocity = object->Get<Rigidbody>()->velocity;
    World::Copy(explosionPS, place);
    // Picked before the loop, so all pieces are of one kind.
    const Ref<SceneObject> content = OneOf(weaponPrefabs);
    for (int i = 0; i < numOfObjects[weaponLevel]; ++i) {
      const Ref<SceneObject> released = World::Copy(content, place + Vec3(Random::InCircle() * 0.4f, 0));
      LetLoose(released, 0);
      released->Get<Rigidbody>()->AddForce(velocity, ForceMode::VelocityChange);
    }
    DestroyWeapon();
  }

  int currentHits = 0;
};
REGISTER_COMPONENT(WoodenBoxWeaponScript);
