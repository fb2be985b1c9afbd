// Draws everything below its object only within a rectangle.
#pragma once
#include "platform/objects/Listed.h"

class ClipArea : public Component {
 public:
  Vec2 size{1};  // in the object's own axes, centred on it
  Vec2 center{0};
  TEMPLATE_FIELDS(Component, size, center)

 private:
  Listed<ClipArea> listed_{*this};
};
