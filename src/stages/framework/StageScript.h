// The root of a stage: its walls, its background, the surfaces that paint sticks to, and the features that
// won battles bring to life.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageSplatterArea.h"

// The areas that face one way. The order is the order of search.
struct SplatterAreasPair {
  SplatterAreaOrientation type = SplatterAreaOrientation::Floor;
  std::vector<Ref<StageSplatterArea>> splatterAreas;
  RECORD_FIELDS(type, splatterAreas)
};

class StageScript : public Component {
 public:
  StageID stageID = StageID::None;
  Ref<SceneObject> topWallGO, bottomWallGO, leftWallGO, rightWallGO;
  Ref<Sprite> background;
  std::vector<Ref<StageFeatureScript>> stageFeatures;  // in the order in which they are won
  bool moveTopOnIpad = true;
  bool isFreezing = false;   // water bombs arrive as ice
  bool brandsWords = false;  // branding irons leave words of its own
  float finisherDepth = 0;   // of its finisher's scene, which covers the boss up to a depth of 0.01
  std::vector<SplatterAreasPair> splatterAreas;
  TEMPLATE_FIELDS(Component, stageID, topWallGO, bottomWallGO, leftWallGO, rightWallGO, background,
                  stageFeatures, moveTopOnIpad, isFreezing, brandsWords, finisherDepth, splatterAreas)

  void ShowFeature(int featureID, bool show, bool justUnlocked);
  // How high the player sees it: to the screen's edge, or to the display's band on tablets.
  static float VisibleTop();
  float FloorHeight() const;                 // where things lie
  bool Encloses(const Bounds& thing) const;  // wholly between the walls

  // None, or false, where no area is at that place.
  Ref<SceneObject> CreateSplatObject(Ref<SceneObject> prefab, const Vec3& position, const Quat& rotation,
                                     bool adjustGameObject);
  Ref<SceneObject> CreateSplatObject(Ref<SceneObject> prefab, const Vec3& position, const Quat& rotation,
                                     SplatterAreaOrientation whereToSplat, bool adjustGameObject);

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void KeepBossInView();
  Ref<StageSplatterArea> AreaAt(const Vec3& point, std::optional<SplatterAreaOrientation> orientation) const;
};
