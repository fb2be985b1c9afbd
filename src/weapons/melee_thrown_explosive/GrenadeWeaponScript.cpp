/*
 * Initialising sets the fuse going, contacts before it runs out make at most a sound, and the
 * explosion effect is picked by weapon level.
 */
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

#include "core/VNConst.h"

REGISTER_COMPONENT(GrenadeWeaponScript);

void GrenadeWeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  CallLater(CALL(DoExplosion), explosionTime);
  if (Ref<Rigidbody> body = object->Get<Rigidbody>()) {
    body->AddTorque({0, 0, Random::Range(-randomTorqueOnCreationMax, randomTorqueOnCreationMax)});
  }
}

bool GrenadeWeaponScript::PlayContactSound(const Contact& contact) {
  const SceneObject& other = *contact.OtherObject();
  if (contact.Speed() < SpeedToHit(other)) return false;
  PlaySounds(other.tag == VNConst::TAG_BODY_PART ? collideBossSounds : collideWallSounds);
  return true;
}

void GrenadeWeaponScript::OnContactStart(const Contact& contact) {
  PlayContactSound(contact);
}

Ref<SceneObject> GrenadeWeaponScript::DoExplosion() {
  // An explosion set off early would otherwise be followed by the one still waiting on the fuse.
  CancelCalls("DoExplosion");
  return BurstAt(object->Position());
}

Ref<SceneObject> GrenadeWeaponScript::BurstAt(const Vec3& position) {
  // With two prefabs, level 2 gives a null effect instead of reading past the end. A negative
  // level becomes a huge index and ends the same way.
  const auto level = static_cast<size_t>(weaponLevel);
  const Ref<SceneObject> effect =
      level < grenadeExplosionPrefabs.size() ? grenadeExplosionPrefabs[level] : nullptr;
  return ExplodeAt(effect, position, ForceMode::Force);
}
