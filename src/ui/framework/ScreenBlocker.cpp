/*
 * Keeps the cover up for as long as a number handed out by Add has not come back through Remove.
 */
#include "ui/framework/ScreenBlocker.h"

REGISTER_COMPONENT(ScreenBlocker);

int ScreenBlocker::Add() {
  allItems.insert(++counter);
  cover->SetActive(true);
  return counter;
}

void ScreenBlocker::Remove(int ID) {
  allItems.erase(ID);
  if (allItems.empty()) cover->SetActive(false);
}

void ScreenBlocker::OnFrame() {
  spinner->Turn({0, 0, 360 * Clock::FrameTime()});
}
