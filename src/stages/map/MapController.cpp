/*
 * Swaps the map on the screen, together with its selector bar, and makes the figures and speech
 * bubbles that stand on it. A request goes from LoadMap, which finds the prefab in the templates
 * or in a bundle, through ShowMap, which may first draw a cover, to LoadMapFromPrefab, which
 * replaces the old map. currentMap is the state that they share, and it must be set before the
 * selector or a boss is made, since both read it. When the game leaves the map state, map and
 * selector are destroyed; lastMap stays in MapModel and is saved, so the way back is known.
 */
#include "stages/map/MapController.h"

#include "boss/BossModel.h"
#include "core/AssetBundleController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/VNConst.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/MapModel.h"
#include "stages/map/MapBossScript.h"
#include "stages/map/MapBubbleScript.h"
#include "stages/map/MapPanels.h"
#include "stages/map/MapScript.h"
#include "stages/map/MapSelectorScript.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(MapController);
REGISTER_SAVABLE(MapController);

namespace {
const Vec3 SELECTOR_PLACE{0, 0, -12};
}

void MapController::OnCreate() {
  Singleton::OnCreate();
  GameController::instance()->GameStateUpdatedDelegate.Subscribe(this,
                                                                 &MapController::GameStateUpdatedHandler);
  // A cancelled battle leads back to the map that was left, without a cover unless it has to be
  // downloaded again.
  BossBattleController::instance()->BossBattleCancelledDelegate.Subscribe(this,
                                                                          [this] { LoadLastMap(false); });
}

void MapController::LoadLastMap(bool showLoadingScreen) {
  LoadMap(MapModel::instance()->lastMap, showLoadingScreen);
}

void MapController::LoadMap(MapID iMap, bool showLoadingScreen) {
  // The map in view is not built anew. A cover that may be up is still taken away, since no new
  // map will come to do it.
  if (currentMap && currentMap->mapID == iMap) return HUD::instance()->HideLoadingScreen(nullptr);
  const std::string bundleID = ToName(iMap);
  if (!GameModel::useAssetBundles || !AssetBundleController::IsBundled(bundleID)) {
    ShowMap(Templates::Load(VNConst::MAP_PREFAB_PATH + bundleID), showLoadingScreen);
    return;
  }
  const bool isCached = AssetBundleController::isCached(bundleID);
  // Everything is captured by value because the panel may run this long after LoadMap has
  // returned. A map that isn't cached gets the cover even if the caller asked for none.
  const auto load = [this, bundleID, showsCover = showLoadingScreen || !isCached] {
    AssetBundleController::instance()->LoadAssetFromBundle(
        bundleID, bundleID,
        {this, [this, showsCover](Ref<SceneObject> prefab) { ShowMap(prefab, showsCover); }});
  };
  if (isCached) {
    load();
  } else {
    const auto panel = PanelModel::Open<MapDownloadPanelScript>("MapDownloadPanel");
    panel->InitializePanel(iMap);
    // Until the player agrees nothing is loaded, and the current map stays as it is.
    panel->yesButtonDelegate.Subscribe(this, [load](Ref<AlertPanelScript>) { load(); });
  }
}

void MapController::ShowMap(Ref<SceneObject> prefab, bool showLoadingScreen) {
  if (!prefab) {
    Log::Error("map prefab not found");
    if (const Ref<HUD> hud = HUD::instance()) {
      hud->HideLoadingScreen(nullptr);  // what is there can be played on
    }
  } else if (showLoadingScreen) {
    // The swap waits for the cover to be fully in, so it happens out of sight.
    // MapScript::OnFirstFrame of the new map takes the cover away.
    HUD::instance()->ShowLoadingScreen([this, prefab] { LoadMapFromPrefab(prefab); });
  } else {
    LoadMapFromPrefab(prefab);
  }
}

void MapController::LoadMapFromPrefab(Ref<SceneObject> prefab) {
  UnloadCurrentMap();
  const Vec3 middle = GameController::instance()->hudCamera->object->Position();
  // The map is set up around the middle of the HUD camera, but at a depth of its own.
  currentMap = World::Copy(prefab, AtDepth(middle, VNConst::MAP_BASE_Z), Roll(0))->Get<MapScript>();
  MapModel::instance()->lastMap = currentMap->mapID;
  // This comes after currentMap is set, because the buttons mark the map that is shown there.
  LoadMapSelector();
  GameController::instance()->ChangeGameState(GameState::Map);
}

void MapController::UnloadCurrentMap() {
  if (currentMap) World::Destroy(currentMap->object);
  currentMap = nullptr;
}

void MapController::LoadMapSelector() {
  // The selector outlives a change from one map to the next; just its locks and marks are brought
  // up to date.
  if (currentMapSelector) {
    currentMapSelector->UpdateAllButtons();
    return;
  }
  const Ref<SceneObject> selector = World::Copy(Templates::Load("Prefabs/Maps/MapSelector"));
  if (!selector) return;
  selector->SetLocalPosition(SELECTOR_PLACE);
  currentMapSelector = selector->Get<MapSelectorScript>();
}

void MapController::UnloadMapSelector() {
  if (currentMapSelector) World::Destroy(currentMapSelector->object);
  currentMapSelector = nullptr;
}

void MapController::GameStateUpdatedHandler(GameState newGameState) {
  if (newGameState == GameState::Map || !currentMap) return;
  UnloadCurrentMap();
  UnloadMapSelector();
}

Ref<MapBossScript> MapController::CreateMapBoss(BossID iBossID, StageID iStageID,
                                                Ref<MapBossPositionScript> bossPosition) {
  const bool isCustom = iBossID == BossID::Custom;
  const Ref<BossModel> bosses = BossModel::instance();
  // The player's own bosses go by the map's number, counted from 0: map 3 takes index 2. This
  // needs a current map.
  const auto info =
      isCustom ? bosses->GetCustomBoss(ToInt(currentMap->mapID) - 1) : bosses->GetBossInfo(iBossID);
  if (!info) return nullptr;
  // The state is read after this attempt, so a boss who is unlocked by it appears in the same
  // call.
  bosses->TryUnlock(*info);
  if (info->bossState == BossState::Locked) return nullptr;

  const char* name = isCustom ? "MapCustomBossPrefab" : "MapBossPrefab";
  const Ref<SceneObject> figure = World::Copy(Templates::Load(std::string(VNConst::MAP_PREFAB_PATH) + name),
                                              bossPosition->object->Position());
  if (!figure) return nullptr;
  figure->SetParent(bossPosition->object);
  const Ref<MapBossScript> boss = figure->Get<MapBossScript>();
  boss->SetUpMapBoss(iBossID, iStageID, bossPosition);
  currentMap->AddBossToList(boss);
  // The insertion reports true just the first time, so a boss appears with the effect once per run
  // of the game, however often his map is loaded. The player's own boss stays out of the set.
  const bool isNew = !isCustom && unlockedBossHash.insert(iBossID).second;
  if (isNew && info->bossState != BossState::Defeated) boss->mapBossAppearPS->SetActive(true);
  return boss;
}

void MapController::CreateMapBossBubble(Ref<SceneObject> bubbleParent, const std::string& bubbleText) {
  const Ref<SceneObject> bubble =
      World::Copy(Templates::Load("Prefabs/Maps/MapTalkBubblePrefab"), bubbleParent);
  if (bubble) bubble->Get<MapBubbleScript>()->InitializeBubble(bubbleText);
}

SaveDict MapController::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("lastMap", MapModel::instance()->lastMap);
  return saveDict;
}

void MapController::LoadSaveDict(const SaveDict& saveDict) {
  // A save without this entry starts on the first map.
  MapModel::instance()->lastMap = saveDict.GetValueOrDefault("lastMap", MapID::Map1);
}
