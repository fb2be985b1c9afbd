// The part of VNTool that places things at the edges of the screen, whatever its shape.
#pragma once
#include "platform/Platform.h"

// Where an object belongs, in half widths and half heights of the screen from its middle. The anchor is the
// point of its collider that lies there.
class UILocationInfo : public Component {
 public:
  Vec3 Pos_IN{0}, Pos_OUT{0};            // in view and out of it
  Vec3 Pos_IN_IPAD{0}, Pos_OUT_IPAD{0};  // on tablets
  Anchor anchor = Anchor::Center;
  Easing InAnimationType = Easing::Spring, OutAnimationType = Easing::Spring;
  float animDuration = 0.5f;  // 0 is there at once
  float delay = 0;
  HAS_TEMPLATE_FIELDS
};

class VNPlacementTool {
 public:
  static void MoveIn(Ref<SceneObject> object) { Move(object, true); }
  static void MoveOut(Ref<SceneObject> object) { Move(object, false); }
  // The place in the world. Screens narrower than phones pull it towards the middle, unless that is to be
  // ignored.
  static Vec3 GetBakedPosition(Ref<SceneObject> object, bool isIn, bool iIgoreMinAspectRatio = false);

 private:
  static void Move(Ref<SceneObject> object, bool isIn);
};
