// One of the map screens: a piece of land with three buildings, one for each stage, and the bosses who live there.
#pragma once
#include "platform/Platform.h"

// Where a boss stands on the map. His figure is its child.
class MapBossPositionScript : public Component {};

class MapBuildingScript : public Component {
 public:
  std::vector<Ref<MapBossPositionScript>> bossPositions;  // in the order of the stage's bosses
  TEMPLATE_FIELDS(Component, bossPositions)
};

class MapScript : public Component {
 public:
  Ref<MapBuildingScript> mapBuilding1, mapBuilding2, mapBuilding3;
  TEMPLATE_FIELDS(Component, mapBuilding1, mapBuilding2, mapBuilding3)
};
