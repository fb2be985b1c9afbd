// A blood spawner: makes the effect of the blood that the player has chosen, where it stands, and goes. Hit
// effects carry one and need not know any kind of blood.
#pragma once
#include "boss/BossEnums.h"
#include "platform/Platform.h"

class BodyPart;

struct BloodPrefabOrPathPair {
  BloodID bloodID = BloodID::None;
  std::string resourcePath;  // of the effect
  RECORD_FIELDS(bloodID, resourcePath)

  Ref<SceneObject> GetPrefab() const;
};

// The colour of a weapon's own blood marks.
struct BloodColorPair {
  BloodID bloodID = BloodID::None;
  Color color;
  RECORD_FIELDS(bloodID, color)
};
// None: the list has nothing for the player's blood.
std::optional<Color> ColorOfChosenBlood(const std::vector<BloodColorPair>& colors);

class BloodObject : public Component {
 public:
  BloodPrefabOrPathPair defaultBlood;  // for kinds that have no effect below
  std::vector<BloodColorPair> bloodColorPairs;
  std::vector<BloodPrefabOrPathPair> bloodPrefabOrPathPairs;  // the first one of a kind counts
  bool destroyOnCreateBlood = true;
  TEMPLATE_FIELDS(Component, defaultBlood, bloodColorPairs, bloodPrefabOrPathPairs, destroyOnCreateBlood)

  // Lets the blood of a hit, if its effect has any, run from a wound and stay with the part.
  static void RunFrom(BodyPart& bodyPart, const Vec2& wound, const Ref<SceneObject>& hitEffect);

  // The new effect, or none.
  virtual Ref<SceneObject> CreateBlood();
  virtual Ref<SceneObject> CreateBlood(const Vec3& position, const Quat& rotation);
  virtual Ref<SceneObject> CreateBlood(BloodID bloodID, const Vec3& position, const Quat& rotation);

  void OnFirstFrame() override;

 private:
  bool bloodCreated = false;
};
