/*
 * Switches between two shadow trails as the scythe is flipped, and rolls for a spider after a hit
 * that counts.
 */
#include "core/VNConst.h"
#include "weapons/framework/MeleeWeaponScript.h"

// Trails its shadow, and now and then a spider jumps off the blade.
class ScytheWeaponScript : public MeleeWeaponScript {
 public:
  Ref<SceneObject> spiderPrefab;
  float spiderSpawnChance = 0.3f;
  Ref<SceneObject> spiderSpawnPSPrefab;
  Ref<ParticleSystem> Shadow, ShadowFlipped;  // for either side of the boss
  TEMPLATE_FIELDS(MeleeWeaponScript, spiderPrefab, spiderSpawnChance, spiderSpawnPSPrefab, Shadow,
                  ShadowFlipped)

  void OnFrame() override {
    MeleeWeaponScript::OnFrame();
    const float newX = object->LocalScale().x;
    // prevX starts at 0, so a scale of 1 on the first frame already turns Shadow on, and -1
    // ShadowFlipped.
    if (newX != prevX) {
      (newX > prevX ? Shadow : ShadowFlipped)->emits = true;
      (newX > prevX ? ShadowFlipped : Shadow)->emits = false;
    }
    (newX < 0 ? ShadowFlipped : Shadow)->startRotation = glm::radians(object->Angles().z + 90);
    prevX = newX;
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!MeleeWeaponScript::AttackBoss(bodyPart, position)) return false;
    // Both prefabs may be left empty: without the spider nothing appears, and without the effect
    // the spider comes alone. It gets the scythe's level.
    if (spiderPrefab && Random::Chance(spiderSpawnChance)) {
      const Vec3 place = AtDepth(position, VNConst::WEAPON_FRONT_Z);
      LetLoose(World::Copy(spiderPrefab, place, Roll(0)), weaponLevel);
      if (spiderSpawnPSPrefab) {
        World::Copy(spiderSpawnPSPrefab, AtDepth(position, VNConst::WEAPON_FRONT_PS_Z), Roll(0));
      }
    }
    return true;
  }

 private:
  float prevX = 0;
};
REGISTER_COMPONENT(ScytheWeaponScript);
