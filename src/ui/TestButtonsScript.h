// Shortcuts for trying things out: a grid of buttons that lies over the options in test builds.
#pragma once
#include "platform/Platform.h"

class TestButtonsScript : public Component {
 public:
  Ref<SceneObject> buttonPrefab;
  int columns = 4;
  Vec2 spacing{2.7f, -1};
  TEMPLATE_FIELDS(Component, buttonPrefab, columns, spacing)

  void OnFirstFrame() override;

 private:
  void AddButton(const std::string& label, std::function<void()> action);

  int count = 0;
  bool flipflop = true;  // the weapons are unlocked next, and then locked again
};
