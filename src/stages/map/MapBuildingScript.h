// A building on a map: the way to its stage. The bosses of the stage appear before it as soon as they can be
// met.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"

class MapBossScript;

ENUM(FaceDirection, Left, Right, Either,
     Space)  // he floats

// Where a boss stands on the map, and where he goes from there. His figure is its child.
class MapBossPositionScript : public Component {
 public:
  float holdTime = -1;                // seconds that he stays before he walks on; 0 or less: none
  Ref<MapBossPositionScript> walkTo;  // none: he stays
  FaceDirection direction = FaceDirection::Left;
  TEMPLATE_FIELDS(Component, holdTime, walkTo, direction)
};

class MapBuildingScript : public Component {
 public:
  Ref<Button> mapButton;
  StageID buildingStage = StageID::None;
  std::vector<Ref<MapBossPositionScript>> bossPositions;  // in the order of the stage's bosses
  Ref<Sprite> stageIconSprite;
  TEMPLATE_FIELDS(Component, mapButton, buildingStage, bossPositions, stageIconSprite)

  std::vector<Ref<MapBossScript>> mapBossScripts;  // none for a boss who can't be met yet

  void OnFirstFrame() override;

 private:
  void MapButtonHandler();
  void ShowNewBosses();
};
