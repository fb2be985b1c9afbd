// The banner that reminds of an objective. It waits above the screen.
#pragma once
#include "core/VNTool.h"

class ObjectiveReminderScript : public Component {
 public:
  void MoveOutReminder() {
    CancelCalls("MoveInReminder");
    VNTool::MoveTo(object, {-1, 5, -0.25f}, 1);
  }
};
