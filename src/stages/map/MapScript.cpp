/*
 * Brings a map to life on its first frame: it adapts to tablets, sets up the player's own boss,
 * lifts the loading cover and starts the chatter of the bosses. The bosses come from mapBossList,
 * which MapController fills as it creates them.
 */
#include "stages/map/MapScript.h"

#include "core/GameModel.h"
#include "platform/objects/Placing.h"
#include "stages/map/MapBossScript.h"
#include "stages/map/MapController.h"
#include "stages/map/MapCustomSelectorScript.h"
#include "ui/HUD.h"

REGISTER_COMPONENT(MapScript);

namespace {
constexpr float HEIGHT_ON_TABLETS = 100.17f;
}

void MapScript::OnFirstFrame() {
  const Ref<HUD> hud = HUD::instance();
  if (GameModel::IsIPad()) {
    SetLocalY(object, HEIGHT_ON_TABLETS);
    hud->SetMenuButtonHidden(true, 0);
  }
  CreateCustomBoss();
  // The cover goes after the boss is made, so he is there when the map comes into view. Without a
  // cover the call does nothing.
  hud->HideLoadingScreen(nullptr);
  StartRoutine("TalkNowAndThen", TalkNowAndThen());
}

void MapScript::CreateCustomBoss() {
  if (!customizableBossPosition) return;
  const Ref<MapBossScript> boss =
      MapController::instance()->CreateMapBoss(BossID::Custom, StageID::None, customizableBossPosition);
  if (boss) boss->SetUpCustomBossLWF(MapCustomSelectorScript::ChosenCustomBoss());
}

Routine MapScript::TalkNowAndThen() {
  // The first remark comes sooner than the later ones, and the routine goes on without an end of
  // its own.
  co_await Seconds(static_cast<float>(Random::Range(5, 15)));
  while (true) {
    AddRandomBossText();
    co_await Seconds(static_cast<float>(Random::Range(30, 45)));
  }
}

void MapScript::AddRandomBossText() {
  std::vector<Ref<MapBossScript>> challengers;
  for (const auto& boss : mapBossList) {
    // Just the bosses who wait for a battle may speak; with none of them, or with chat off, this
    // turn passes silently.
    if (boss->WaitsForBattle()) challengers.push_back(boss);
  }
  if (challengers.empty() || !GameModel::instance()->bossChatOn) return;
  MapController::instance()->CreateMapBossBubble(Random::Pick(challengers)->object, "Fight Me!");
}

void MapScript::AddSelector(Ref<SceneObject> sender) {
  // A second call closes what the first one opened. The reference is cleared so that a third can
  // open it again.
  if (customStageSelector) {
    World::Destroy(customStageSelector->object);
    customStageSelector = nullptr;
    return;
  }
  const Ref<SceneObject> selector = World::Copy(Templates::Load("Prefabs/Maps/MapCustomSelector"), sender);
  if (!selector) return;
  customStageSelector = selector->Get<MapCustomSelectorScript>();
  customStageSelector->InitializeButtons(
      {mapBuilding1->buildingStage, mapBuilding2->buildingStage, mapBuilding3->buildingStage});
}
