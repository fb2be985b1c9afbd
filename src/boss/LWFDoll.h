// Dolls put together from the eleven pieces of a boss's body, which stand still.
#pragma once
#include "boss/BossLWFSprite.h"

class BossController;

class LWFDoll : public Component {
 public:
  Ref<BossController> bc;
  Ref<BossLWFSprite> headSkin, bodySkin, leftArmSkin, leftLegSkin, rightArmSkin, rightLegSkin;
  Ref<BossLWFSprite> bodyClothes, leftArmClothes, leftLegClothes, rightArmClothes, rightLegClothes;
  TEMPLATE_FIELDS(Component, headSkin, bodySkin, leftArmSkin, leftLegSkin, rightArmSkin, rightLegSkin,
                  bodyClothes, leftArmClothes, leftLegClothes, rightArmClothes, rightLegClothes)

  void InitBossLWF();
  void OnFirstFrame() override;
};

// A doll of a menu. Each has a sheet of its own, but for the head.
class LWFMenuBoss : public LWFDoll {
 public:
  void InitBossLWF(int iIndex);
  void OnFirstFrame() override;
};
