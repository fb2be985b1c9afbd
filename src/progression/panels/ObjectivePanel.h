// The three objectives as cards, and how many the player has done. A card's button collects the reward, or
// skips the objective for diamonds; the next one then takes its place.
#pragma once
#include "progression/ObjectiveModel.h"
#include "ui/framework/AlertPanelScript.h"

class ObjectivePanel;

class ObjectiveContainer : public Component {
 public:
  Ref<Button> skipCollectButton;
  Ref<SlicedSprite> skipCollectBG;
  Ref<Sprite> categoryIcon;
  Ref<TextMesh> title, description, currentProgress, totalProgress;
  Ref<Sprite> rewardIcon1, rewardIcon2;
  Ref<TextMesh> rewardAmout1, rewardAmout2;
  Ref<SceneObject> skipIcon;
  Ref<TextMesh> skipAmount, skipText, collectText;
  HAS_TEMPLATE_FIELDS

  ObjectiveModel::Objective objInfo;

  void InitContainer(ObjectiveModel::Objective iInfo, Ref<ObjectivePanel> iPanel);
  void UpdateProgress();
  void ButtonHandler();

 private:
  Ref<ObjectivePanel> panel;
};

class ObjectivePanel : public AlertPanelScript {
 public:
  Ref<SceneObject> objectiveContainerPrefab;
  std::vector<Ref<SceneObject>> spots;  // where the cards stand, from top to bottom
  Ref<SlicedSprite> progressBar;
  float totalWidth = 880;  // of the full bar, in pixels
  float newContainerTime = 0.5f;
  Ref<TextMesh> totalText, completeText, titleText, coinText, diamondText;
  TEMPLATE_FIELDS(AlertPanelScript, objectiveContainerPrefab, spots, progressBar, totalWidth,
                  newContainerTime, totalText, completeText, titleText, coinText, diamondText)

  std::vector<Ref<ObjectiveContainer>> containers;  // a place for each spot

  void ClickedOn(ObjectiveModel::Objective iInfo);
  void UpdateAllContainers();
  void UpdateProgressBar();

  void OnFirstFrame() override;
  void Destroy() override;

 private:
  void CreateAllContainers();
  bool CreateContainer(size_t iSpot, const ObjectiveModel::Objective& iInfo);
  Routine Replace(size_t spot, ObjectiveModel::Objective next);
};
