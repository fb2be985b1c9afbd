// Leads from a stage to the map and back. There are no maps yet: whoever leaves a stage comes to the last one played.
#pragma once
#include "core/Singleton.h"
#include "stages/framework/StageController.h"

class MapController : public Singleton<MapController> {
 public:
  Ref<SceneObject> currentMap;  // none while a stage is played

  void LoadLastMap(bool showLoadingScreen) { StageController::instance()->LoadLastStage(nullptr); }
};
