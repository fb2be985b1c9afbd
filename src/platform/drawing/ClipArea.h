// Draws everything below its object only within a rectangle.
#pragma once
#include "platform/objects/Component.h"

class ClipArea : public Component {
 public:
  ClipArea();
  ~ClipArea() override;

  Vec2 size{1};  // in the object's own axes, centred on it
  Vec2 center{0};
  TEMPLATE_FIELDS(Component, size, center)
};
