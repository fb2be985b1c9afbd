/*
 * Dresses a balloon for its level and stage as it is created: colour, ice and matching burst
 * sounds, with objective progress for a frozen one. The droplet shares all this and adds coins to
 * a hard hit.
 */
#include "weapons/melee_thrown_explosive/WaterBalloonWeaponScript.h"

#include "progression/ObjectiveController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

REGISTER_COMPONENT(WaterBalloonWeaponScript);
REGISTER_COMPONENT(WaterDropletWeaponScript);

void WaterBalloonWeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  alternateImageSprite->color = LookForLevel(balloonColours, baseColours);
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  // Without a current stage the balloon counts as unfrozen.
  const bool isFrozen = stage && stage->isFreezing;
  froznImage->SetActive(isFrozen);
  explosionSounds = isFrozen ? explosionSoundsFrozen : explosionSoundsNormal;
  if (isFrozen) ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objFrozenBalloon, 1);
}

void WaterDropletWeaponScript::OnContactStart(const Contact& contact) {
  // Judged before the shared contact handling, which could change the droplet's state.
  if (IsHardHitOnBoss(contact)) {
    StageController::instance()->DropCoins(5, Vec2(contact.OtherObject()->Position()));
  }
  WaterBalloonWeaponScript::OnContactStart(contact);
}
