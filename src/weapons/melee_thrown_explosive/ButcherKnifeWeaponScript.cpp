/*
 * A hit that counts may cut the head, leaves a puddle on the floor below it and then makes the
 * blade bloodier through the base class. The puddle takes its color from the player's choice of
 * blood.
 */
#include "boss/BloodObject.h"
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "core/GameModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/melee_thrown_explosive/BloodyBlade.h"

// Drips on the floor.
class ButcherKnifeWeaponScript : public BloodyBlade {
 public:
  Ref<SceneObject> butcherBloodPuddlePs;
  std::vector<BloodColorPair> puddleColors;  // other blood has the effect's own
  TEMPLATE_FIELDS(BloodyBlade, butcherBloodPuddlePs, puddleColors)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!BloodyBlade::AttackBoss(bodyPart, position)) return false;
    MaybeCutHead(bodyPart);
    // Asked before AddBlood raises the count, with the same limit. With 3 hits per level, hits at
    // counts 0 to 9 drip; at 10 the floor gets no more until the timer has lowered the count.
    if (hitCount <= MOST_BLOOD * hitsPerLevel) Drip(position.x);
    AddBlood();
    return true;
  }

 private:
  void Drip(float x) {
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    if (!stage) return;
    const auto puddle = StageController::instance()->CreateManagedPS(butcherBloodPuddlePs,
                                                                     {x, stage->FloorHeight(), -1}, Roll(0));
    if (puddle) ChangeBloodPuddleColor(*puddle->Get<ParticleSystem>());
  }
  void ChangeBloodPuddleColor(ParticleSystem& ps) const {
    if (GameModel::instance()->optionBloodID == BloodID::Rainbow) {
      // Drawn anew for each puddle.
      ps.startColor = {Random::Range(0.0f, 1.0f), Random::Range(0.0f, 1.0f), Random::Range(0.0f, 1.0f)};
    } else {
      ps.startColor = ColorOfChosenBlood(puddleColors).value_or(ps.startColor);
    }
  }
};
REGISTER_COMPONENT(ButcherKnifeWeaponScript);
