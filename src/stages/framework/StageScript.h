// The root of a stage template: a box of four walls with a background, and the features that the player
// unlocks.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"

class StageFeatureScript;

class StageScript : public Component {
 public:
  StageID stageID = StageID::None;
  Ref<SceneObject> topWallGO, bottomWallGO, leftWallGO, rightWallGO;
  Ref<Sprite> background;
  std::vector<Ref<StageFeatureScript>> stageFeatures;  // in the order in which battles unlock them
  bool moveTopOnIpad = true;
  HAS_TEMPLATE_FIELDS

  void ShowFeature(int featureID, bool show, bool justUnlocked);

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void PlaceSideWall(Ref<SceneObject> wall, float side);
};
