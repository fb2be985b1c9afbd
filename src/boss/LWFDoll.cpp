/*
 * Gives each piece of a doll its own animation and plays it with the clip type Stop. A plain doll
 * does so by itself on its first frame. A menu doll only fetches the controller then and waits for
 * a call with its number, which selects the folder of its sheet.
 */
#include "boss/LWFDoll.h"

#include "boss/BossController.h"

REGISTER_COMPONENT(LWFDoll);
REGISTER_COMPONENT(LWFMenuBoss);

void LWFDoll::OnFirstFrame() {
  bc = BossController::instance();
  InitBossLWF();
}

void LWFDoll::InitBossLWF() {
  const std::pair<Ref<BossLWFSprite>, BossAnimations> pieces[] = {
      {headSkin, BossAnimations::Head},
      {bodySkin, BossAnimations::BodySkin},
      {leftArmSkin, BossAnimations::ArmLeftSkin},
      {leftLegSkin, BossAnimations::LegLeftSkin},
      {rightArmSkin, BossAnimations::ArmRightSkin},
      {rightLegSkin, BossAnimations::LegRightSkin},
      {bodyClothes, BossAnimations::BodyClothes},
      {leftArmClothes, BossAnimations::ArmLeftClothes},
      {leftLegClothes, BossAnimations::LegLeftClothes},
      {rightArmClothes, BossAnimations::ArmRightClothes},
      {rightLegClothes, BossAnimations::LegRightClothes},
  };
  for (const auto& [sprite, picture] : pieces) sprite->PlayAnimation(picture, LWFAnimationClipType::Stop, 0);
}

void LWFMenuBoss::OnFirstFrame() {
  bc = BossController::instance();
}

void LWFMenuBoss::InitBossLWF(int iIndex) {
  for (const auto& sprite : {bodySkin, leftArmSkin, leftLegSkin, rightArmSkin, rightLegSkin, bodyClothes,
                             leftArmClothes, leftLegClothes, rightArmClothes, rightLegClothes}) {
    // The number is appended to what is there, so call this once per doll: "Doll/" becomes
    // "Doll/2/", but a second call would make it "Doll/2/2/". The head is left out and keeps its
    // folder.
    sprite->animationTextureFolder += std::to_string(iIndex) + "/";
  }
  LWFDoll::InitBossLWF();
}
