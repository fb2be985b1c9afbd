// Covers the screen with a turning spinner and takes every touch while anybody waits for an answer.
#pragma once
#include "core/Singleton.h"
#include "platform/Platform.h"

class ScreenBlocker : public Singleton<ScreenBlocker> {
 public:
  Ref<SceneObject> cover, spinner;
  TEMPLATE_FIELDS(Singleton<ScreenBlocker>, cover, spinner)

  int Add();  // a number to give back on every way that the wait can end
  void Remove(int ID);

  void OnFrame() override;

 private:
  std::set<int> allItems;  // the numbers that are out
  int counter = 0;
};
