// The bar at the foot of a map that leads to the other maps: two rows of buttons, one of them in view. It
// slides out of the way.
#pragma once
#include <map>

#include "platform/Platform.h"
#include "stages/framework/MapModel.h"

class MapSelectorButtonScript : public Component {
 public:
  Ref<SceneObject> lockBox, selectedBox;
  Ref<TextMesh> mapNumber;
  Ref<Sprite> mapImageBG;
  Ref<Button> mapButton;
  TEMPLATE_FIELDS(Component, lockBox, selectedBox, mapNumber, mapImageBG, mapButton)

  void SetUpMapButton(std::shared_ptr<MapInfo> mapInfo);
  void UpdateMapButton();

  void OnFirstFrame() override;

 private:
  void MapButtonPressedHandler();
  std::shared_ptr<MapInfo> buttonMapInfo;
};

class MapSelectorScript : public Component {
 public:
  Ref<Button> toggleButton, mirrorButton;
  Ref<TextMesh> mirrorText;
  Ref<SceneObject> toggleArrow, topButtons, selectorBG;
  float moveTime = 0.2f;
  float topOffset = 0.8f, BottomOffset = -0.6f;  // above the screen's lower edge, up and down
  float iPadExtraY = 0.35f;
  float buttonUpY = -0.05f;       // of the row in view
  float testCameraWidth = 8.95f;  // half the width that the template is made for
  Ref<ScrollList> selectorScrollList, selectorMirrorScrollList;
  TEMPLATE_FIELDS(Component, toggleButton, mirrorButton, mirrorText, toggleArrow, topButtons, selectorBG,
                  moveTime, topOffset, BottomOffset, iPadExtraY, buttonUpY, testCameraWidth,
                  selectorScrollList, selectorMirrorScrollList)

  void UpdateAllButtons();
  void MoveMapSelectorUp();
  void MoveMapSelectorDown(bool iNeedAnimation);

  void OnFirstFrame() override;

 private:
  void ResizeSelector(float halfHeight);
  void InitializeButtons();
  void Slide(float y, float arrowAngle, float time);
  void ShowRow(Ref<ScrollList> shown, Ref<ScrollList> other);
  Routine ToggleMapSelector();
  void ToggleButtonHandler() { StartRoutine("ToggleMapSelector", ToggleMapSelector()); }
  void MirrorModeButtonHandler();

  float upY = 0, downY = 0;
  std::map<MapID, Ref<MapSelectorButtonScript>> mapButtonDic;
};
