/*
 * Finds a rectangle's size by asking the rectangles of its parents upwards, and compares it after
 * each frame with the last one reported to raise Resized. OnEnable notes the size without raising
 * anything.
 */
#include "platform/controls/LayoutRect.h"

REGISTER_COMPONENT(LayoutRect);

Vec2 LayoutRect::Size() const {
  const Ref<LayoutRect> around = object->Parent() ? object->Parent()->Get<LayoutRect>() : nullptr;
  // In a parent 10 wide, anchors at 0 and 1 with a sizeDelta of -2 give 8.
  return (around ? around->Size() * (anchorMax - anchorMin) : Vec2(0)) + sizeDelta;
}

std::array<Vec3, 4> LayoutRect::WorldCorners() const {
  const Vec2 size = Size(), low = -pivot * size, high = low + size;
  return {object->PointToWorld({low, 0}), object->PointToWorld({low.x, high.y, 0}),
          object->PointToWorld({high, 0}), object->PointToWorld({high.x, low.y, 0})};
}

void LayoutRect::OnEnable() {
  reportedSize = Size();
}

void LayoutRect::OnAfterFrame() {
  if (Size() == reportedSize) return;
  reportedSize = Size();
  Resized();
}
