#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "core/GameModel.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/melee_thrown_explosive/BloodyBlade.h"

// Drips on the floor.
class ButcherKnifeWeaponScript : public BloodyBlade {
 public:
  Ref<SceneObject> butcherBloodPuddlePs;
  TEMPLATE_FIELDS(BloodyBlade, butcherBloodPuddlePs)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!BloodyBlade::AttackBoss(bodyPart, position)) return false;
    MaybeCutHead(bodyPart);
    if (hitCount <= MOST_BLOOD * hitsPerLevel) Drip(position.x);
    AddBlood();
    return true;
  }

 private:
  void Drip(float x) {
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    if (!stage) return;
    const Bounds floor = stage->bottomWallGO->Get<Collider>()->WorldBounds();
    const auto puddle =
        StageController::instance()->CreateManagedPS(butcherBloodPuddlePs, {x, floor.max.y, -1}, Roll(0));
    if (puddle) ChangeBloodPuddleColor(*puddle->Get<ParticleSystem>());
  }
  static void ChangeBloodPuddleColor(ParticleSystem& ps) {
    switch (GameModel::instance()->optionBloodID) {
      case BloodID::Black:
        ps.startColor = {0, 0, 0};
        break;
      case BloodID::Rainbow:
        ps.startColor = {Random::Range(0.0f, 1.0f), Random::Range(0.0f, 1.0f), Random::Range(0.0f, 1.0f)};
        break;
      case BloodID::Zombie:
        ps.startColor = {0, 1, 0};
        break;
      case BloodID::Gear:
        ps.startColor = {0.5f, 0.5f, 0.5f};
        break;
      default:  // as the template has it
        break;
    }
  }
};
REGISTER_COMPONENT(ButcherKnifeWeaponScript);
