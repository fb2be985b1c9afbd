// A joint as the solver holds it. It exists while both its bodies do.
#pragma once
#include "platform/physics/Joint.h"
#include "platform/physics/SolverBody.h"

class SolverJoint {
 public:
  SolverJoint(btDiscreteDynamicsWorld& world, Joint& joint) : joint(joint), world_(world) {}
  ~SolverJoint() { Release(); }
  SolverJoint(const SolverJoint&) = delete;

  Joint& joint;

  void TakeOver();                      // before a step
  std::optional<float> Broken() const;  // after it: the force that was too much
  void Release();
  bool Ties(const SolverBody& body) const { return first_ == &body || second_ == &body; }

 private:
  void Build(SolverBody* other);
  void SetLimits(bool changed);

  btDiscreteDynamicsWorld& world_;
  std::unique_ptr<btTypedConstraint> solver_;
  btJointFeedback feedback_;
  SolverBody* first_ = nullptr;
  SolverBody* second_ = nullptr;  // none: the world
  unsigned firstBuild_ = 0, secondBuild_ = 0;
  struct Settings {
    Vec3 anchor{0}, connectedAnchor{0};
    RefKey connectedBody;
    JointMotion x = JointMotion::Locked, y = JointMotion::Locked, turn = JointMotion::Locked;
    float linearLimit = 0, angularLimit = 0;
    friend bool operator==(const Settings&, const Settings&) = default;
  } settings_;
};
