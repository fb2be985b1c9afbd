// A piece of a boss that gives a little to the side while a finger drags it, and isn't pulled off him when
// something solid holds him back. One that is torn off hangs on nothing.
#pragma once
#include "core/DraggableObject.h"

class BossDraggableObject : public DraggableObject {
 public:
  void TouchBegan(const Vec3& position) override;
  void TouchEnded(const Vec3& position) override;
  void OnCreate() override;
  void OnPhysicsStep() override;

 private:
  void GiveToTheSide(JointMotion motion);
  float DistanceFromBody() const;

  Ref<RagdollJoint> joint;
  float reach = 0;  // as far from his body as it gets while it hangs on him
};
