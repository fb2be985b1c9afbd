// Scales what is drawn below its object, softly and about its place, while colliders and transforms stay as
// they are.
#pragma once
#include "platform/objects/Listed.h"

class DrawnScale : public Component {
 public:
  float target = 1;
  float Now() const { return now; }

  void OnFrame() override;

 private:
  float now = 1;
  Listed<DrawnScale> listed_{*this};
};
