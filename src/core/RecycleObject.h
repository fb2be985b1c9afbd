// Lets a used object go after a while. Nothing is used twice: whoever needs another one makes a fresh copy,
// which can have kept nothing from its last flight.
#pragma once
#include "platform/Platform.h"

class RecycleObject : public Component {
 public:
  bool inUse = true;

  virtual void Recycle(float delay);
  virtual void RecycleNow();
};
