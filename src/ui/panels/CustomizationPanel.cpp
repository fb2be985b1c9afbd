/*
 * Drives a doll made of several sprites that previews a customization. ShowBossLWF switches the
 * pieces together and initializes them the first time they are shown. UpdateBossLWF then paints a
 * choice through the BossController fetched in OnFirstFrame, so that must have run before. The
 * nose depends on skin and blemish, which is why their current values are kept here.
 */
#include "ui/panels/CustomizationPanel.h"

#include "boss/BossController.h"

REGISTER_COMPONENT(CustomizationPanel);

void CustomizationPanel::OnFirstFrame() {
  bc = BossController::instance();
  ShowBossLWF(false);
}

std::vector<Ref<BossLWFSprite>> CustomizationPanel::Pieces() const {
  return {face,         headSkin,    bodySkin,       leftArmSkin,    leftLegSkin,     rightArmSkin,
          rightLegSkin, bodyClothes, leftArmClothes, leftLegClothes, rightArmClothes, rightLegClothes};
}

void CustomizationPanel::ShowBossLWF(bool iShow) {
  for (const Ref<BossLWFSprite>& piece : Pieces()) piece->object->SetActive(iShow);
  // Hiding never initializes, so the call from OnFirstFrame costs little; the first show does it
  // once, after the pieces are active.
  if (!iShow || isInit) return;
  InitBossLWF();
  isInit = true;
}

void CustomizationPanel::PoseFor(BossCustomizationCategory iCategory) {
  if (iCategory == BossCustomizationCategory::Mouth) {
    face->PlayAnimation(BossAnimations::EheheLoop, LWFAnimationClipType::Stop, 0);
  } else {
    face->PlayDefaultAnimation();
  }
}

void CustomizationPanel::UpdateCurrentID() {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  // Without a local boss the last known values stay.
  if (!boss) return;
  currentSkin = boss->CurrentBossInfo()->skinID;
  currentNose = boss->CurrentBossInfo()->noseID;
  currentFB = boss->CurrentBossInfo()->faceBlemishID;
}

void CustomizationPanel::UpdateBossLWF(BossCustomizationCategory iCategory, int iCustomization) {
  const Ref<MeshRenderer> target = headSkin->object->GetBelow<MeshRenderer>(true);
  if (iCategory == BossCustomizationCategory::Nose) {
    UpdateCurrentID();
    bc->SwitchNoseCustomization(target, iCustomization, ToInt(currentFB), currentSkin);
    return;
  }
  bc->SwitchCustomization(target, iCategory, iCustomization);
  // The nose is painted in the colour of the skin, so a new skin needs it painted again, after the
  // skin itself. Other categories leave it alone.
  if (iCategory != BossCustomizationCategory::Skin) return;
  currentSkin = static_cast<SkinID>(iCustomization);
  bc->SwitchNoseCustomization(target, ToInt(currentNose), ToInt(currentFB), currentSkin);
}
