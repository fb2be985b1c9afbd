// The large figure beside the boss tab that shows a look before and after it is bought. It draws from the
// same sheet as the player's boss.
#pragma once
#include "boss/LWFDoll.h"

class CustomizationPanel : public LWFDoll {
 public:
  Ref<BossLWFSprite> face;
  TEMPLATE_FIELDS(LWFDoll, face)

  // What the nose is painted with: as the player's boss wears it, or the skin shown last.
  SkinID currentSkin = SkinID::White;
  NoseID currentNose = NoseID::None;
  FaceBlemishID currentFB = FaceBlemishID::None;

  void ShowBossLWF(bool iShow);
  void PoseFor(BossCustomizationCategory iCategory);  // he shows his teeth while mouths are chosen
  void UpdateCurrentID();
  void UpdateBossLWF(BossCustomizationCategory iCategory, int iCustomization);

  void OnFirstFrame() override;

 private:
  std::vector<Ref<BossLWFSprite>> Pieces() const;
  bool isInit = false;
};
