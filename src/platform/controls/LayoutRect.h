// A rectangle that stretches with that of its parent object.
#pragma once
#include <array>

#include "platform/objects/Event.h"
#include "platform/objects/SceneObject.h"

class LayoutRect : public Component {
 public:
  // Corners of the parent's rectangle that it is tied to, in fractions of it. Where both are the same, it
  // keeps its size.
  Vec2 anchorMin{0.5f}, anchorMax{0.5f};
  Vec2 pivot{0.5f};   // the point that lies on the object's place, in fractions of its own size
  Vec2 sizeDelta{1};  // its size, beyond that of the stretch between the anchors
  TEMPLATE_FIELDS(Component, anchorMin, anchorMax, pivot, sizeDelta)

  Vec2 Size() const;
  std::array<Vec3, 4> WorldCorners() const;  // lower left, upper left, upper right, lower right
  Event<> Resized;

  void OnEnable() override;
  void OnAfterFrame() override;

 private:
  Vec2 reportedSize{0};
};
