// Shows the maps, from which the player goes to the stages, and makes what moves on them.
#pragma once
#include <set>

#include "boss/BossEnums.h"
#include "core/CoreEnums.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "stages/framework/StageEnums.h"

class MapBossPositionScript;
class MapBossScript;
class MapScript;
class MapSelectorScript;

class MapController : public Singleton<MapController>, public ISavable {
 public:
  Ref<MapScript> currentMap;  // none while a stage is played
  Ref<MapSelectorScript> currentMapSelector;

  void LoadLastMap(bool showLoadingScreen);
  // Some maps are downloaded first, if the player agrees.
  void LoadMap(MapID iMap, bool showLoadingScreen);
  void UnloadCurrentMap();

  // None for a boss whom the player can't meet yet.
  Ref<MapBossScript> CreateMapBoss(BossID iBossID, StageID iStageID, Ref<MapBossPositionScript> bossPosition);
  void CreateMapBossBubble(Ref<SceneObject> bubbleParent, const std::string& bubbleText);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;

 private:
  void ShowMap(Ref<SceneObject> prefab, bool showLoadingScreen);
  void LoadMapFromPrefab(Ref<SceneObject> prefab);
  void LoadMapSelector();
  void UnloadMapSelector();
  void GameStateUpdatedHandler(GameState newGameState);

  std::set<BossID> unlockedBossHash;  // who has been seen on a map since the game started
};
