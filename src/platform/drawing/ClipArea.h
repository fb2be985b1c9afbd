// Draws everything below its object only within a rectangle.
#pragma once
#include "platform/objects/Listed.h"

class ClipArea : public Component {
 public:
  Vec2 size{1};  // in the object's own axes, centred on it
  Vec2 center{0};
  TEMPLATE_FIELDS(Component, size, center)

  // Whether an area around the object cuts this point of it off, so that it can't be touched there either.
  static bool CutsOff(const SceneObject& object, const Vec3& worldPoint);

 private:
  Listed<ClipArea> listed_{*this};
};
