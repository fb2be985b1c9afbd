// A body as the solver moves it: a Rigidbody with all its colliders, or one collider that stands fixed.
#pragma once
#include <btBulletDynamicsCommon.h>

#include <memory>
#include <vector>

#include "platform/physics/Rigidbody.h"
#include "platform/physics/Shapes.h"

class SolverBody;

// One collider that is switched on.
struct Piece {
  explicit Piece(Collider& collider);

  // Whether it may have come below another body since the last step.
  bool MayHaveNewOwner();
  // Takes over what code has changed; whether the body has to be put together anew.
  bool Update();
  const PlacedShape& Placed();  // as it is now
  bool IsSolid() const { return !collider.isTrigger; }
  bool IsInside(const Piece& trigger) const;  // as both were placed last

  Collider& collider;
  SolverBody* body = nullptr;  // none for a trigger without a Rigidbody
  Collider::Shape form;
  std::shared_ptr<btConvexShape> shape;
  Vec3 offset{0};  // from the body's object, along its axes, in the world's measure
  Quat turn{1, 0, 0, 0};
  bool wasTrigger = false;
  int layer = 0;

 private:
  void Reshape();

  bool changed_ = true;
  bool sizeIsLost_ = false;
  PlacedShape placed_{};
  Bounds room_;
  Vec3 placedCenter_{0};
  unsigned placedMove_ = 0;
  unsigned ownerMove_ = 0;
};

class SolverBody {
 public:
  SolverBody(btDiscreteDynamicsWorld& world, SceneObject& object, Rigidbody* rigidbody);
  ~SolverBody();
  SolverBody(const SolverBody&) = delete;

  SceneObject& object;
  Rigidbody* const rigidbody;  // none: stands fixed
  std::vector<Piece*> pieces;  // solid ones and triggers

  bool IsFixed() const { return !rigidbody; }
  bool IsPushed() const { return rigidbody && !rigidbody->isKinematic; }
  bool CanTouch(const SolverBody& other) const;
  // What hangs together by ragdoll joints passes through itself: limbs would get tangled otherwise.
  void HangOn(const SolverBody* other);
  void PutTogetherAnew() { isOld_ = true; }
  void Wake();
  bool WasMoved() const { return wasMoved_; }  // by code, since the last step

  void TakeOver();   // before a step: what code has changed
  void GiveBack();   // after it: where the body has gone
  bool KeepPlace();  // against a parent that has moved since; whether it had to

  btRigidBody& Solver() { return *solver_; }
  // A pose seen from the object, in the world's measure, as the solver wants it.
  btTransform FromCenter(const Vec3& offset, const Quat& turn) const;
  Vec3 CenterOfMass() const { return object.Position() + object.Rotation() * center_; }
  unsigned BuildCount() const { return buildCount_; }             // poses change with it
  const Vec3& VelocityBefore() const { return velocityBefore_; }  // the step that has just run
  Piece* PieceAt(int index, const Vec3& point) const;             // the solid one that a contact means

 private:
  void Build();
  void CollectSolidPieces();
  void BuildShape();
  Vec3 MiddleOfPieces() const;
  void SetMass();
  btVector3 FreeTurns() const;
  void SetSurface();
  void WakeNeighbours();
  void Teleport();
  void TakeOverMotion(bool changed);
  Vec3 Turned(const Vec3& impulse) const;  // the change of turning that an angular impulse makes

  const SolverBody& TopOfChain() const;

  btDiscreteDynamicsWorld& world_;
  const SolverBody* hangsOn_ = nullptr;
  std::unique_ptr<btRigidBody> solver_;
  std::unique_ptr<btCompoundShape> compound_;
  std::vector<std::shared_ptr<btConvexShape>> shapes_;  // in use, also while their colliders have gone
  std::vector<Piece*> solid_;
  unsigned layers_ = 0, meets_ = 0;

  // The centre of mass, seen from the object.
  Vec3 center_{0};
  Quat centerTurn_{1, 0, 0, 0};

  bool isOld_ = true;
  bool inWorld_ = false;
  bool wasMoved_ = false;
  unsigned buildCount_ = 0;
  unsigned moveCount_ = 0;
  struct Settings {
    float mass = 0;
    int freeze = 0;
    bool isKinematic = false, useGravity = false, detectCollisions = true;
    Vec3 gravity{0};
    friend bool operator==(const Settings&, const Settings&) = default;
  } settings_;
  Vec3 velocity_{0}, turning_{0};  // as given back last
  Vec3 velocityBefore_{0};
  Vec3 position_{0};  // the object's last good place
  Quat rotation_{1, 0, 0, 0};
};
