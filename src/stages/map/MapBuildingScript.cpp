/*
 * Fills the places before a building with the stage's bosses and opens the stage's panel at a
 * press on it. One pass, ShowNewBosses, runs at the start and again after each level gained or
 * weapon won. It asks MapController for a figure for every place still empty and gets none for a
 * boss who is locked, so that place is tried again next time.
 */
#include "stages/map/MapBuildingScript.h"

#include "core/GameController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageNumbers.h"
#include "stages/map/MapBossScript.h"
#include "stages/map/MapBuildingInfoPanelScript.h"
#include "stages/map/MapController.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponModel.h"

REGISTER_COMPONENT(MapBossPositionScript);
REGISTER_COMPONENT(MapBuildingScript);

void MapBuildingScript::OnFirstFrame() {
  OnClick(mapButton, this, &MapBuildingScript::MapButtonHandler);
  // A new level or weapon may be what a boss was waiting for.
  GameController::instance()->XPUpdatedDelegate.Subscribe(this, [this](int, int, int, bool hasLevelUp) {
    if (hasLevelUp) ShowNewBosses();
  });
  WeaponModel::instance()->gotNewWeaponDelegate.Subscribe(this, [this](WeaponID) { ShowNewBosses(); });
  stageIconSprite->SetSprite("StageIcon" + ToName(OriginalStage(buildingStage)));
  // The pass below indexes this list without growing it, so the size must be set first.
  mapBossScripts.resize(bossPositions.size());
  ShowNewBosses();
}

void MapBuildingScript::ShowNewBosses() {
  const StageInfo* stage = StageModel::instance()->GetStageInfo(buildingStage);
  if (!stage) return;
  // The shorter list sets the limit: 3 bosses with 2 places fill indexes 0 and 1.
  for (size_t i = 0; i < std::min(stage->bosses.size(), bossPositions.size()); ++i) {
    // A filled place is skipped, so repeated passes make no second figure.
    if (mapBossScripts[i]) continue;
    mapBossScripts[i] =
        MapController::instance()->CreateMapBoss(stage->bosses[i], buildingStage, bossPositions[i]);
    if (mapBossScripts[i]) mapBossScripts[i]->SetUpBossLWF(NumberOnMap(buildingStage), static_cast<int>(i));
  }
}

void MapBuildingScript::MapButtonHandler() {
  PlayClick();
  PanelModel::Open<MapBuildingInfoPanelScript>("MapBuildingPanel")
      ->InitializePanel(object->Position(), buildingStage, BossID::None);
}
