// A boss as a vector animation: his face with its expressions, his whole figure, or one piece of his body.
// What he wears is painted into the sheet that his movie draws from; all movies of one texture folder share
// it.
#pragma once
#include "boss/BossInfo.h"
#include "core/TypedLWFSprite.h"

class BossLWFSprite : public TypedLWFSprite<BossAnimations, BossAnimations::NormalLoop> {
 public:
  BossSizeLWF size = BossSizeLWF::Normal;  // of his sheet
  TEMPLATE_FIELDS(LWFSprite, size)

  // Starts the expression once and then goes on with it until the next one.
  void SetBossExpression(BossExpression bossExpression);

  // Dress him as soon as his movie has loaded. The last one to come wins.
  void SetSetBossSheet(BossID iBoss);
  void SetCustomBossSheet(int iMap);  // the player's own bosses, from 1
  void SetBossSheet(std::shared_ptr<BossInfo> iBossInfo);
  // The same for those who start the routine themselves.
  Routine SetSetBossSheetSoon(BossID iBoss);
  Routine SetCustomBossSheetSoon(int iMap);
  Routine SetBossSheetSoon(std::shared_ptr<BossInfo> iBossInfo);


 private:
  using Sheet = std::shared_ptr<Texture>;
  Routine WhenLoaded(std::function<void(const Sheet&)> action, std::string whoIsMissing);
  void SetSetSheet(const Sheet& sheet, BossID iBoss);
  void SetCustomSheet(const Sheet& sheet, int iMap);
  void SetSheet(const Sheet& sheet, const std::shared_ptr<BossInfo>& iBossInfo);
};

// Shows one piece of a boss's body.
class BossBodyPartLWFSprite : public BossLWFSprite {};
