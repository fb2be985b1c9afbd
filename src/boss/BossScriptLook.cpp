// How a boss takes on a look.
#include "boss/BodyPartKinds.h"
#include "boss/BossCustomizationModel.h"
#include "boss/BossInfo.h"
#include "boss/BossLWFSprite.h"
#include "boss/BossModel.h"
#include "boss/BossScript.h"
#include "boss/BossSheets.h"

namespace {
// The picture that shows the sheet he is painted on; none for a boss with pictures of his own.
Ref<MeshRenderer> SheetOf(const Ref<BossLWFSprite>& sprite) {
  return sprite ? sprite->object->GetBelow<MeshRenderer>() : nullptr;
}
}  // namespace

// Comes first in each way of loading a look, so that the info is in place when
// CurrentBossInfoSetDelegate is called. The info must not be null, for its voice is read at once.
void BossScript::TakeLook(std::shared_ptr<BossInfo> info) {
  currentBossInfo = std::move(info);
  SetBossVoice(currentBossInfo->bossVoiceID);
}

void BossScript::LoadSetBossCustomization(BossID iBoss) {
  TakeLook(BossModel::instance()->GetBossInfo(iBoss));
  // The sheet is set before the delegate is called, so whoever listens finds the new look
  // complete.
  bossLWFSprite->SetSetBossSheet(iBoss);
  CurrentBossInfoSetDelegate();
}

void BossScript::LoadBossCustomization(std::shared_ptr<BossInfo> iInfo) {
  TakeLook(iInfo);
  bossLWFSprite->SetBossSheet(iInfo);
  CurrentBossInfoSetDelegate();
}

void BossScript::LoadSkeletonBoss(std::shared_ptr<BossInfo> iBossInfo) {
  TakeLook(iBossInfo);
  // No sheet is set here; only the info and the voice change.
  CurrentBossInfoSetDelegate();
}

void BossScript::LoadCustomBossCustomization(int iMap) {
  // Maps count from 1 and the list from 0: map 1 is entry 0. The sheet below takes the map's own
  // number.
  TakeLook(BossModel::instance()->GetCustomBoss(iMap - 1));
  if (bossLWFSprite) bossLWFSprite->SetCustomBossSheet(iMap);
  CurrentBossInfoSetDelegate();
}

void BossScript::ChangeAllTexturePathsTo(const std::string& iPath) {
  bossLWFSprite->animationTextureFolder = iPath;
  for (const auto& part : object->GetAllBelow<BodyPart>()) {
    // Not each piece has both skin and clothes, so each is checked.
    if (part->skinLWFSprite) part->skinLWFSprite->animationTextureFolder = iPath;
    if (part->clothesLWFSprite) part->clothesLWFSprite->animationTextureFolder = iPath;
  }
}

void BossScript::InitAllLWFParts() {
  bossLWFSprite->Initialize();
  for (const auto& part : object->GetAllBelow<BodyPart>()) {
    if (part->skinLWFSprite) part->skinLWFSprite->Initialize();
    if (part->clothesLWFSprite) part->clothesLWFSprite->Initialize();
  }
}

void BossScript::SwitchCustomization(BossCustomizationCategory iCategory, int iCustomization,
                                     bool resetOnRespawn) {
  if (const auto sheet = SheetOf(bossLWFSprite)) {
    const auto switchNose = [&](int nose, SkinID skin) {
      // Nose and blemish are painted together, so the blemish that belongs to this nose is looked
      // up too.
      const int blemish = ToInt(BossCustomizationModel::instance()->GetFaceBlemish(nose));
      BossSheets::SwitchNoseCustomization(sheet, nose, blemish, skin);
    };
    if (iCategory == BossCustomizationCategory::Nose) {
      // The colour comes from the skin in currentBossInfo. The switch itself leaves that info
      // unchanged, which lets ResetBossCustomization paint the old look again.
      switchNose(iCustomization, currentBossInfo->skinID);
    } else {
      BossSheets::SwitchCustomization(sheet, iCategory, iCustomization);
      if (iCategory == BossCustomizationCategory::Skin) {
        // Noses have the skin's colour.
        switchNose(ToInt(currentBossInfo->noseID), static_cast<SkinID>(iCustomization));
      }
    }
  }
  // Passing false leaves an earlier request standing; only ResetBossCustomization clears it.
  if (resetOnRespawn) resetCustOnRespawn = true;
}

void BossScript::ResetBossCustomization() {
  resetCustOnRespawn = false;
  const auto sheet = SheetOf(bossLWFSprite);
  // Without a sheet or an info there is nothing to paint, but the request is cleared all the same.
  if (sheet && currentBossInfo) BossSheets::SwitchAllCustomization(sheet, *currentBossInfo);
}

