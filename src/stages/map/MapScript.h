// One of the map screens: a piece of land with three buildings, one for each stage, and the bosses who live
// there.
#pragma once
#include "stages/map/MapBuildingScript.h"

class MapCustomSelectorScript;

class MapScript : public Component {
 public:
  MapID mapID = MapID::None;
  Ref<MapBossPositionScript>
      customizableBossPosition;  // of the player's own boss; none: he has no place here
  Ref<MapBuildingScript> mapBuilding1, mapBuilding2, mapBuilding3;
  TEMPLATE_FIELDS(Component, mapID, customizableBossPosition, mapBuilding1, mapBuilding2, mapBuilding3)

  std::vector<Ref<MapBossScript>> mapBossList;
  void AddBossToList(Ref<MapBossScript> newMapBoss) { mapBossList.push_back(newMapBoss); }

  // Offers the three stages to the player's own boss, or takes the offer back.
  void AddSelector(Ref<SceneObject> sender);

  void OnFirstFrame() override;

 private:
  void CreateCustomBoss();
  Routine TalkNowAndThen();
  void AddRandomBossText();

  Ref<MapCustomSelectorScript> customStageSelector;
};
