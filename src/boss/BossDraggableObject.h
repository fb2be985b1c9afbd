// A piece of a boss that gives a little to the side while a finger drags it. One that is torn off hangs on
// nothing.
#pragma once
#include "core/DraggableObject.h"

class BossDraggableObject : public DraggableObject {
 public:
  void TouchBegan(const Vec3& position) override;
  void TouchEnded(const Vec3& position) override;
  void OnCreate() override;

 private:
  void GiveToTheSide(JointMotion motion);

  Ref<RagdollJoint> joint;
};
