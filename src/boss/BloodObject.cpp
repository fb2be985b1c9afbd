/*
 * Turns a spawner and the player's choice of blood into a copy of the fitting effect. The shorter
 * CreateBlood calls fill in place and kind and end in the longest one, which picks the effect. A
 * placed spawner does this on its first frame, while RunFrom asks one directly for a wound.
 */
#include "boss/BloodObject.h"

#include "boss/BloodModel.h"
#include "boss/BodyPart.h"
#include "core/GameModel.h"

REGISTER_COMPONENT(BloodObject);

Ref<SceneObject> BloodPrefabOrPathPair::GetPrefab() const {
  return BloodModel::instance()->GetBloodPrefab(resourcePath);
}

std::optional<Color> ColorOfChosenBlood(const std::vector<BloodColorPair>& colors) {
  const auto found =
      std::ranges::find(colors, GameModel::instance()->optionBloodID, &BloodColorPair::bloodID);
  return found == colors.end() ? std::nullopt : std::optional(found->color);
}

void BloodObject::RunFrom(BodyPart& bodyPart, const Vec2& wound, const Ref<SceneObject>& hitEffect) {
  const Ref<BloodObject> blood = hitEffect ? hitEffect->GetBelow<BloodObject>() : nullptr;
  if (!blood) return;
  const Ref<SceneObject> drops = blood->CreateBlood(Vec3(wound, VNConst::WEAPON_FRONT_PS_Z), Roll(0));
  if (drops) bodyPart.AttachGameObject(drops);
}

void BloodObject::OnFirstFrame() {
  // Somebody may have called CreateBlood before the first frame; the flag prevents a second
  // effect.
  if (!bloodCreated) CreateBlood();
}

Ref<SceneObject> BloodObject::CreateBlood() {
  return CreateBlood(object->Position(), object->Rotation());
}

Ref<SceneObject> BloodObject::CreateBlood(const Vec3& position, const Quat& rotation) {
  return CreateBlood(GameModel::instance()->optionBloodID, position, rotation);
}

Ref<SceneObject> BloodObject::CreateBlood(BloodID bloodID, const Vec3& position, const Quat& rotation) {
  Ref<SceneObject> prefab;
  for (const auto& pair : bloodPrefabOrPathPairs) {
    if (pair.bloodID != bloodID) continue;
    prefab = pair.GetPrefab();
    break;
  }
  // Reached both when the kind is not listed and when its effect could not be loaded.
  if (!prefab) prefab = defaultBlood.GetPrefab();
  // A spawner that is only a template makes effects for others and stays as it is.
  if (!object->IsTemplate()) {
    // The flag is set even if no effect was found, so a placed spawner tries only once by itself.
    bloodCreated = true;
    if (destroyOnCreateBlood) World::Destroy(object);
  }
  return prefab ? World::Copy(prefab, position, rotation) : nullptr;
}
