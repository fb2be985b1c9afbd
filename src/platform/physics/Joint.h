// Joints tie a body to another one, or to the world. They take hold at the next physics step, in the pose the
// two have then, and everything about them can be changed in play.
#pragma once
#include <limits>

#include "platform/objects/Enum.h"
#include "platform/physics/Rigidbody.h"

// A break limit that nothing reaches.
constexpr float UNBREAKABLE = std::numeric_limits<float>::infinity();

class Joint : public Component {
 public:
  Ref<Rigidbody> connectedBody;  // none: the world
  Vec3 anchor{0};                // in the object's own axes and scale
  // Where the anchor sits on the other side, in that body's axes or in the world. Found when the joint takes
  // hold, unless findConnectedAnchor is off.
  Vec3 connectedAnchor{0};
  bool findConnectedAnchor = true;
  // A joint that is pulled harder breaks: the behaviours on its object hear of it, and the joint is removed.
  float breakForce = UNBREAKABLE;
  float breakTorque = UNBREAKABLE;
  TEMPLATE_FIELDS(Component, connectedBody, anchor, connectedAnchor, findConnectedAnchor, breakForce,
                  breakTorque)

  Ref<Rigidbody> Body() const { return object->Get<Rigidbody>(); }

  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class SolverJoint;
  void Tie();  // keeps the present pose as the one at rest

  bool hasRestPose_ = false;
  Quat restTurn_{1, 0, 0, 0};  // the own turn, seen from the other side
};

// Holds the body without any play.
class FixedJoint : public Joint {};

ENUM(JointMotion, Locked = 0, Limited = 1, Free = 2)

// Joins the pieces of a ragdoll in the picture plane.
class RagdollJoint : public Joint {
 public:
  JointMotion xMotion = JointMotion::Locked;
  JointMotion yMotion = JointMotion::Locked;
  JointMotion angularZMotion = JointMotion::Limited;
  float linearLimit = 0;     // units to either side, where x or y is limited
  float angularZLimit = 40;  // degrees to either side
  TEMPLATE_FIELDS(Joint, xMotion, yMotion, angularZMotion, linearLimit, angularZLimit)
};

// Pulls the two anchors together, however strong the spring and however light the body.
class SpringJoint : public Joint {
 public:
  float spring = 10;  // force for each unit between the anchors
  TEMPLATE_FIELDS(Joint, spring)
};
