/*
 * Caches loaded effects by path and spawner components by template, so that repeated hits cost a
 * lookup.
 */
#include "boss/BloodModel.h"

#include "boss/BloodObject.h"

REGISTER_COMPONENT(BloodModel);

Ref<SceneObject> BloodModel::GetBloodPrefab(const std::string& resourcePath) {
  // A path that loads nothing keeps its empty entry and is not tried again.
  auto [found, isNew] = allBloodPrefabs.try_emplace(resourcePath);
  if (isNew && !resourcePath.empty()) found->second = Templates::Load(resourcePath);
  return found->second;
}

Ref<SceneObject> BloodModel::CreateBlood(Ref<SceneObject> bloodObjectPrefab, const Vec3& position,
                                         const Quat& rotation) {
  if (!bloodObjectPrefab) return nullptr;
  auto [found, isNew] = allBloodObjects.try_emplace(bloodObjectPrefab);
  // A template without the component is remembered as empty too, and is reported at each call.
  if (isNew) found->second = bloodObjectPrefab->Get<BloodObject>();
  if (!found->second) {
    Log::Error("<{}> is not a blood object", bloodObjectPrefab->Name());
    return nullptr;
  }
  return found->second->CreateBlood(position, rotation);
}
