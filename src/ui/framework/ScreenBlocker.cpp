#include "ui/framework/ScreenBlocker.h"

REGISTER_COMPONENT(ScreenBlocker);

int ScreenBlocker::Add() {
  allItems.insert(++counter);
  object->SetActive(true);
  return counter;
}

void ScreenBlocker::Remove(int ID) {
  allItems.erase(ID);
  if (allItems.empty()) object->SetActive(false);
}

void ScreenBlocker::OnEnable() {
  spinner->SetLocalRotation(Quat(1, 0, 0, 0));
}

void ScreenBlocker::OnFrame() {
  spinner->Turn({0, 0, 360 * Clock::FrameTime()});
}
