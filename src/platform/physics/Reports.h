// Who touches whom. Collected after a step and delivered to the behaviours on both sides.
#pragma once
#include <btBulletDynamicsCommon.h>

#include <map>
#include <memory>
#include <vector>

#include "platform/physics/Contact.h"
#include "platform/physics/SolverBody.h"

class Joint;

class Reports {
 public:
  void Collect(btDispatcher& dispatcher, const std::vector<std::unique_ptr<Piece>>& pieces);
  void JointBroke(Joint& joint, float force);
  void Deliver();
  // A collider that goes leaves the triggers it is in, and what is in it if it is one.
  void Leave(Collider& collider);

 private:
  using Pair = std::pair<int, int>;  // ids, the smaller first
  struct Touch {
    Pair pair;
    Ref<Collider> first, second;
    Vec3 relativeVelocity{0};  // the second's minus the first's
    ContactPoint points[4];    // normals away from the second
    int pointCount = 0;
  };
  struct Overlap {
    Pair pair;
    Ref<Collider> first, second;
  };
  struct BrokenJoint {
    Ref<Joint> joint;
    float force;
  };

  void CollectContacts(btDispatcher& dispatcher);
  void CollectTriggers(const std::vector<std::unique_ptr<Piece>>& pieces);
  void DeliverContacts();
  void DeliverTriggers();

  std::vector<Touch> touching_, touchedBefore_;
  std::vector<Overlap> overlapping_;
  std::map<Pair, Overlap> inside_;  // everybody who has been told of an enter and not yet of the exit
  std::vector<BrokenJoint> brokenJoints_;
};
