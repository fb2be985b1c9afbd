/*
 * Two independent variations on how a manager makes its objects. One overrides CreateWeapon to
 * pick a template for each object, in turn or by weighted chance; the other overrides TouchAction
 * to call CreateWeapon several times for one shot, giving all the objects the same rotation and
 * launch vector.
 */
#include "weapons/framework/MultiWeaponManagers.h"

#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(MultiPrefabWeaponManager);
REGISTER_COMPONENT(SpawnMultiWeaponManager);

namespace {
constexpr float ROW_SPACING = 0.5f;
}

Ref<SceneObject> MultiPrefabWeaponManager::GetPrefab() {
  size_t count = weaponPrefabs.size();
  if (upgradedOnlyIndexStart != 0 && weaponLevel == 0) {
    count = std::min(count, static_cast<size_t>(upgradedOnlyIndexStart));
  }
  if (count == 0) return nullptr;
  if (!randomizeOrder) {
    // The modulo is needed here too, as count can differ from call to call with the weapon's
    // level.
    const Ref<SceneObject> next = weaponPrefabs[currentIndex % count];
    currentIndex = (currentIndex + 1) % count;
    return next;
  }
  if (dropRates.empty()) return weaponPrefabs[static_cast<size_t>(Random::Range(0, static_cast<int>(count)))];
  // Templates beyond the end of the weights are never drawn.
  count = std::min(count, dropRates.size());
  float sum = 0;
  for (size_t i = 0; i < count; ++i) sum += dropRates[i];
  const float drawn = Random::Range(0.0f, sum);
  float passed = 0;
  for (size_t i = 0; i < count; ++i) {
    passed += dropRates[i];
    // With weights 1 and 3 the draw lies between 0 and 4: 0.5 picks the first, 2.5 the second. The
    // strict comparison passes over a weight of 0 even when the draw is 0.
    if (passed > drawn) return weaponPrefabs[i];
  }
  return weaponPrefabs[count - 1];  // the draw can be the whole sum
}

Ref<WeaponScript> MultiPrefabWeaponManager::CreateWeapon(const Vec3& spawnPos, const Quat& rotation) {
  // Asked before GetPrefab, so that a refusal doesn't use up a template's turn.
  if (!MakeRoom()) return nullptr;
  const Ref<SceneObject> prefab = GetPrefab();
  return prefab ? LetLoose(World::Copy(prefab, spawnPos, rotation)) : nullptr;
}

void SpawnMultiWeaponManager::TouchAction(Ref<TouchableObject>, int touchIndex, TouchType touchType,
                                          const Vec3& position) {
  if (!MayFire(touchType)) return;
  const Vec3 launchVector = Aim(touchIndex, position);
  const Quat rotation = autoAim ? PlaneTurn(launchVector) : Roll(0);
  const Vec3 row = autoAim ? rotation * Vec3(1, 0, 0) : Vec3(0, 1, 0);  // across their way
  const int count = countToSpawn[weaponLevel];
  for (int i = 0; i < count; ++i) {
    const float place = (static_cast<float>(i) - static_cast<float>(count) / 2) * ROW_SPACING;
    Ref<WeaponScript> weapon = CreateWeapon(position + row * place, rotation);
    // One that can't be made leaves its place empty, and the cooldown starts only if at least one
    // was made.
    if (!weapon) continue;
    StartCoolDown(touchType);
    Launch(weapon, launchVector);
  }
}
