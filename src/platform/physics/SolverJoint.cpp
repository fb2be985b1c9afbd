/*
 * Ties two bodies, or a body and the world, by a Bullet constraint that follows the settings of a
 * joint component. TakeOver runs before each step, after the bodies' own, and makes the constraint
 * again when the bodies, their builds or the anchors have changed; otherwise it only renews
 * strength or limits. Spring joints get the SpringConstraint defined here, the others Bullet's
 * constraint with six axes. After the step, Broken compares the measured load with what the joint
 * can bear. While solver_ is set, first_ is too; second_ is null for a tie to the world.
 */
#include "platform/physics/SolverJoint.h"

#include <BulletDynamics/ConstraintSolver/btGeneric6DofSpring2Constraint.h>

#include "platform/physics/Simulation.h"
#include "platform/time/Clock.h"

namespace {
// Pulls two points together with a force that grows by their distance, and never past each other: that keeps
// a strong spring on a light body calm.
class SpringConstraint : public btTypedConstraint {
 public:
  SpringConstraint(btRigidBody& a, btRigidBody& b, const btVector3& pointInA, const btVector3& pointInB)
      : btTypedConstraint(POINT2POINT_CONSTRAINT_TYPE, a, b), pointInA_(pointInA), pointInB_(pointInB) {}

  float strength = 0;

  void getInfo1(btConstraintInfo1* info) override {
    info->m_numConstraintRows = 3;
    info->nub = 3;
  }
  void getInfo2(btConstraintInfo2* info) override {
    const btVector3 a = m_rbA.getWorldTransform().getBasis() * pointInA_;
    const btVector3 b = m_rbB.getWorldTransform().getBasis() * pointInB_;
    const btVector3 apart =
        m_rbB.getWorldTransform().getOrigin() + b - m_rbA.getWorldTransform().getOrigin() - a;
    const btVector3 pushedApart =
        m_rbB.getTotalForce() * m_rbB.getInvMass() - m_rbA.getTotalForce() * m_rbA.getInvMass();
    // The speed at which the points will part by the end of the step: forces such as gravity are
    // not yet in the bodies' velocities, so their share is added.
    const btVector3 parting =
        m_rbB.getVelocityInLocalPoint(b) - m_rbA.getVelocityInLocalPoint(a) + pushedApart / info->fps;
    for (int row = 0; row < 3; ++row) {
      const int at = row * info->rowskip;
      info->m_J1linearAxis[at + row] = 1;
      info->m_J2linearAxis[at + row] = -1;
      btVector3 axis(0, 0, 0);
      axis[row] = 1;
      const btVector3 turnA = a.cross(axis), turnB = -b.cross(axis);
      for (int i = 0; i < 3; ++i) {
        info->m_J1angularAxis[at + i] = turnA[i];
        info->m_J2angularAxis[at + i] = turnB[i];
      }
      // Asks for the speed that closes the whole gap in one step. The limits below cap the
      // impulse, and that cap makes it a spring instead of a rigid tie.
      info->m_constraintError[at] = info->fps * apart[row];
      // The distance at the end of the step counts: a spring that only saw the present one would overshoot.
      const float pull = strength * std::abs(apart[row] + parting[row] / info->fps) / info->fps;
      // With strength 100, 50 steps a second, a gap of 0.5 and a parting speed of -5, the gap will
      // be 0.4, the force 40 and the impulse at most 0.8.
      info->m_lowerLimit[at] = -pull;
      info->m_upperLimit[at] = pull;
    }
  }
  void setParam(int, btScalar, int) override {}
  btScalar getParam(int, int) const override { return 0; }

 private:
  btVector3 pointInA_, pointInB_;
};

constexpr float JOINT_STIFFNESS = 0.5f;  // the share of a gap that one step closes

// The world, fixed bodies and kinematic ones count as staying; a pushed body needs all bits of the
// flag.
bool StaysInPlane(const SolverBody* body) {
  return !body || !body->IsPushed() ||
         (body->rigidbody->freeze & Rigidbody::FREEZE_TO_PLANE) == Rigidbody::FREEZE_TO_PLANE;
}
}  // namespace

void SolverJoint::Release() {
  if (!solver_) return;
  first_->HangOn(nullptr);
  // Bullet holds a plain pointer to the constraint, so it is taken out before it is freed. Both
  // bodies wake to move without it.
  world_.removeConstraint(solver_.get());
  if (first_) first_->Wake();
  if (second_) second_->Wake();
  solver_ = nullptr;
  first_ = second_ = nullptr;
}

void SolverJoint::TakeOver() {
  SolverBody* own = Simulation::BodyOf(joint.Body());
  SolverBody* other = Simulation::BodyOf(joint.connectedBody);
  // An empty key means a tie to the world. A key whose body cannot be found means that this body
  // is off or gone, and the joint lets go.
  const bool toWorld = joint.connectedBody.Key() == RefKey{};
  if (!own || (!other && !toWorld) || own == other) {
    Release();
    return;
  }
  Settings now{joint.anchor, joint.connectedAnchor, joint.connectedBody.Key()};
  if (auto* ragdoll = dynamic_cast<RagdollJoint*>(&joint)) {
    now.x = ragdoll->xMotion;
    now.y = ragdoll->yMotion;
    now.turn = ragdoll->angularZMotion;
    now.linearLimit = ragdoll->linearLimit;
    now.angularLimit = ragdoll->angularZLimit;
  }
  const bool isTiedAnew = now.connectedBody != settings_.connectedBody;
  const bool hasNewAnchors =
      now.anchor != settings_.anchor || now.connectedAnchor != settings_.connectedAnchor;
  const bool changed = now != settings_;
  settings_ = now;
  if (!joint.hasRestPose_ || isTiedAnew) joint.Tie();
  // Whatever Tie leaves in the anchor counts as known, or the next step would take it for a change
  // and build again.
  settings_.connectedAnchor = joint.connectedAnchor;
  if (!solver_ || isTiedAnew || hasNewAnchors || own != first_ || other != second_ ||
      own->BuildCount() != firstBuild_ || (other && other->BuildCount() != secondBuild_)) {
    Release();
    // Only after Release, which clears both bodies.
    first_ = own;
    Build(other);
  }
  if (auto* spring = dynamic_cast<SpringJoint*>(&joint)) {
    // Build chose the constraint by the same test, so the cast fits.
    static_cast<SpringConstraint&>(*solver_).strength = spring->spring;
  } else {
    SetLimits(changed);
  }
  // A sleeping body follows when code moves what it hangs on.
  if (first_->WasMoved() || (second_ && second_->WasMoved())) {
    first_->Wake();
    if (second_) second_->Wake();
  }
  const bool canBreak = joint.breakForce != UNBREAKABLE || joint.breakTorque != UNBREAKABLE;
  solver_->setJointFeedback(canBreak ? &feedback_ : nullptr);
}

void SolverJoint::Build(SolverBody* other) {
  second_ = other;
  firstBuild_ = first_->BuildCount();
  secondBuild_ = other ? other->BuildCount() : 0;
  const btTransform own = first_->FromCenter(joint.object->WorldScale() * joint.anchor, Quat(1, 0, 0, 0));
  const btTransform there =
      other ? other->FromCenter(other->object.WorldScale() * joint.connectedAnchor, joint.restTurn_)
            : btTransform(ToSolver(joint.restTurn_), ToSolver(joint.connectedAnchor));
  btRigidBody& otherSolver = other ? other->Solver() : btTypedConstraint::getFixedBody();
  if (dynamic_cast<SpringJoint*>(&joint)) {
    solver_ =
        std::make_unique<SpringConstraint>(first_->Solver(), otherSolver, own.getOrigin(), there.getOrigin());
  } else {
    // The other body comes first, so the limits run along its axes, turned by the rest pose, and
    // measure how far the own body has strayed.
    solver_ = std::make_unique<btGeneric6DofSpring2Constraint>(otherSolver, first_->Solver(), there, own);
    SetLimits(false);
  }
  world_.addConstraint(solver_.get(), true);
  if (dynamic_cast<RagdollJoint*>(&joint)) first_->HangOn(other);
  first_->Wake();
  if (second_) second_->Wake();
}

void SolverJoint::SetLimits(bool changed) {
  auto& solver = static_cast<btGeneric6DofSpring2Constraint&>(*solver_);
  auto set = [&](int axis, JointMotion motion, float limit) {
    if (motion == JointMotion::Free) {
      // Bullet takes a lower limit above the upper one as a free axis.
      solver.setLimit(axis, 1, -1);
    } else {
      solver.setLimit(axis, motion == JointMotion::Locked ? 0 : -limit,
                      motion == JointMotion::Locked ? 0 : limit);
    }
  };
  // What the bodies' own freeze flags hold needs no help.
  const JointMotion depth =
      StaysInPlane(first_) && StaysInPlane(second_) ? JointMotion::Free : JointMotion::Locked;
  // 180 degrees to either side is the full circle, so there is no stop to hold.
  const bool turnsFreely = settings_.turn == JointMotion::Limited && settings_.angularLimit >= 180;
  set(0, settings_.x, settings_.linearLimit);
  set(1, settings_.y, settings_.linearLimit);
  set(2, depth, 0);
  set(3, depth, 0);
  set(4, depth, 0);
  // Only for the shifts along x and y: a gap of 0.2 beyond the limit shrinks by 0.1 in a step.
  for (int axis = 0; axis < 2; ++axis) solver.setParam(BT_CONSTRAINT_STOP_ERP, JOINT_STIFFNESS, axis);
  set(5, turnsFreely ? JointMotion::Free : settings_.turn, glm::radians(settings_.angularLimit));
  if (!changed) return;
  first_->Wake();
  if (second_) second_->Wake();
}

std::optional<float> SolverJoint::Broken() const {
  if (!solver_ || !solver_->getJointFeedback()) return std::nullopt;
  const float force = feedback_.m_appliedForceBodyA.length(),
              torque = feedback_.m_appliedTorqueBodyA.length();
  // Reaching either limit is enough. The force is returned even if the torque broke it: limits of
  // 100 and 20 under a force of 40 and a torque of 25 give 40.
  if (force < joint.breakForce && torque < joint.breakTorque) return std::nullopt;
  return force;
}
