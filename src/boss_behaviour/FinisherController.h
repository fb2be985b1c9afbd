// The finisher of the loaded stage: a short film over a beaten boss, which the player drives with timed touches.
#pragma once
#include "core/Singleton.h"

class FinisherController : public Singleton<FinisherController> {
 public:
  bool isDoingFinisherSequence = false;
  bool hasPerformedFirstAction = false;  // in this sequence
  bool failable = true;                  // a touch that comes too late ends it

  void SetFinisherFailable(bool isFailable) { failable = isFailable; }
};
