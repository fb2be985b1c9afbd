// Asks to which of the map's stages the player wants to take his own boss.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"

class MapCustomSelectorScript : public Component {
 public:
  std::vector<Ref<Sprite>> stageIcons;  // of the three buttons, as the next two
  std::vector<Ref<SceneObject>> lockIcons;
  std::vector<Ref<Button>> stageButtons;
  float width = 2, height = 0.75f;    // what must stay within the screen to either side and above its place
  Vec3 defaultPosition{0, 2, -0.8f};  // from his figure
  TEMPLATE_FIELDS(Component, stageIcons, lockIcons, stageButtons, width, height, defaultPosition)

  static int ChosenCustomBoss();  // the one picked in the boss tab, or his first; from 1

  void InitializeButtons(const std::array<StageID, 3>& stages);

 private:
  void PlaceWithinScreen();
  void StageButtonPressed(StageID stage);
};
