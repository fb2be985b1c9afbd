// Finds blood effects and their spawners, each once.
#pragma once
#include "core/Singleton.h"
#include "platform/maths/Types.h"

class BloodObject;

class BloodModel : public Singleton<BloodModel> {
 public:
  Ref<SceneObject> GetBloodPrefab(const std::string& resourcePath);
  // The effect of a spawner's template, without making the spawner.
  Ref<SceneObject> CreateBlood(Ref<SceneObject> bloodObjectPrefab, const Vec3& position,
                               const Quat& rotation);

 private:
  std::unordered_map<Ref<SceneObject>, Ref<BloodObject>> allBloodObjects;
  std::unordered_map<std::string, Ref<SceneObject>> allBloodPrefabs;  // missing ones too
};
