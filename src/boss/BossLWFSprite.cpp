/*
 * Paints a boss's look into the texture that his movie draws from and plays his expressions. Each
 * public setter starts a routine, and all three routines go through WhenLoaded, which waits for
 * the movie's mesh renderer and passes its main texture to the matching private method. That
 * method has BossSheets supply the picture.
 */
#include "boss/BossLWFSprite.h"

#include "boss/BossSheets.h"
#include "core/GameModel.h"

REGISTER_COMPONENT(BossLWFSprite);
REGISTER_COMPONENT(BossBodyPartLWFSprite);

void BossLWFSprite::SetBossExpression(BossExpression bossExpression) {
  const std::string name = ToName(bossExpression);
  // The movie needs two animations for each expression, named after the enumerator with "Start"
  // and "Loop" added.
  PlayAnimation(name + "Start", LWFAnimationClipType::PlayOnce, 0);
  QueueAnimation(name + "Loop", LWFAnimationClipType::Loop, 0);
}

void BossLWFSprite::SetSetBossSheet(BossID iBoss) {
  StartRoutine("SetSetBossSheetSoon", SetSetBossSheetSoon(iBoss));
}

void BossLWFSprite::SetCustomBossSheet(int iMap) {
  StartRoutine("SetCustomBossSheetSoon", SetCustomBossSheetSoon(iMap));
}

void BossLWFSprite::SetBossSheet(std::shared_ptr<BossInfo> iBossInfo) {
  StartRoutine("SetBossSheetSoon", SetBossSheetSoon(std::move(iBossInfo)));
}

Routine BossLWFSprite::SetSetBossSheetSoon(BossID iBoss) {
  return WhenLoaded([this, iBoss](const Sheet& sheet) { SetSetSheet(sheet, iBoss); },
                    "Could not get the Mesh Renderer for Map Boss");
}

Routine BossLWFSprite::SetCustomBossSheetSoon(int iMap) {
  return WhenLoaded([this, iMap](const Sheet& sheet) { SetCustomSheet(sheet, iMap); },
                    "Could not get the Mesh Render for the Map Custom Boss");
}

Routine BossLWFSprite::SetBossSheetSoon(std::shared_ptr<BossInfo> iBossInfo) {
  return WhenLoaded([this, iBossInfo](const Sheet& sheet) { SetSheet(sheet, iBossInfo); },
                    "Could not get the Mesh Render for the Boss Info Boss");
}

// Looks for the renderer once a frame for up to half a second, then gives up without calling the
// action. The first look comes before any waiting, so a movie that is already loaded is dressed at
// once. The parameters come by value because the routine outlives the call that made it, and
// references could dangle after the first wait.
Routine BossLWFSprite::WhenLoaded(std::function<void(const Sheet&)> action, std::string whoIsMissing) {
  const double limit = Clock::Time() + 0.5;
  while (true) {
    if (auto renderer = object->GetBelow<MeshRenderer>()) {
      action(renderer->OwnMaterial()->MainTexture());
      co_return;
    }
    if (Clock::Time() >= limit) break;
    co_await NextFrame();
  }
  if (GameModel::isTestMode) Log::Error("{}", whoIsMissing);
}

void BossLWFSprite::SetSetSheet(const Sheet& sheet, BossID iBoss) {
  BossSheets::LoadLWFSheet(iBoss, size, sheet);
}

void BossLWFSprite::SetCustomSheet(const Sheet& sheet, int iMap) {
  BossSheets::LoadCustomLWFSheet(iMap, size, sheet);
}

void BossLWFSprite::SetSheet(const Sheet& sheet, const std::shared_ptr<BossInfo>& iBossInfo) {
  // The picture goes into the texture already in use, which other movies may share. It is made at
  // Normal size whatever the size field says.
  sheet->TakeOver(*BossSheets::CreateSheet(iBossInfo, BossSizeLWF::Normal));
}

