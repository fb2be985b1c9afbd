// Covers the screen with a turning spinner and takes every touch while anybody waits for an answer.
#pragma once
#include "platform/Platform.h"

class ScreenBlocker : public Component {
 public:
  Ref<SceneObject> spinner;
  TEMPLATE_FIELDS(Component, spinner)

  int Add();  // a number to give back on every way that the wait can end
  void Remove(int ID);

  void OnEnable() override;
  void OnFrame() override;

 private:
  std::set<int> allItems;  // the numbers that are out
  int counter = 0;
};
