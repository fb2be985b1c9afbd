// The physics world behind the components. They are plain values: before each step the solver takes over what
// game code has changed, and after it gives back where the bodies went and who touched whom.
#pragma once
#include <memory>
#include <vector>

#include "platform/physics/Contact.h"
#include "platform/physics/SolverBody.h"

class SolverJoint;

class Simulation {
 public:
  static void Add(Collider& collider);
  static void Remove(Collider& collider);
  static void Add(Rigidbody& body);
  static void Remove(Rigidbody& body);
  static void Add(Joint& joint);
  static void Remove(Joint& joint);

  static SolverBody* BodyOf(const Ref<Rigidbody>& body);  // none while that is off
  static const std::vector<std::unique_ptr<Piece>>& Pieces();

  static void Step();
  static void Report();
};
