// Makes an object fall, fly and tumble. Set the values as you like, also inside a contact report: the next
// physics step takes them up. Pushes of one frame add up and act in the next step only.
#pragma once
#include "platform/physics/Collider.h"

class SolverBody;

// What a push p does to the velocity in its one step: Force p * 0.02 / mass, Impulse p / mass, VelocityChange
// p, Acceleration p * 0.02.
ENUM(ForceMode, Force, Impulse, VelocityChange, Acceleration)

class Rigidbody : public Component {
 public:
  // Freeze flags. They bind the solver only: code and tweens may still move and turn the object.
  enum Freeze {
    FREEZE_X = 2,
    FREEZE_Y = 4,
    FREEZE_Z = 8,
    FREEZE_TURN_X = 16,
    FREEZE_TURN_Y = 32,
    FREEZE_TURN_Z = 64,
    FREEZE_TO_PLANE = FREEZE_Z | FREEZE_TURN_X | FREEZE_TURN_Y,
  };

  float mass = 1;
  float drag = 0;  // rates a second, without an upper end
  float angularDrag = 0.05f;
  bool useGravity = true;
  bool isKinematic = false;  // moved by code only, and not pushed away by anything
  bool detectCollisions = true;
  int freeze = FREEZE_TO_PLANE;
  float maxAngularVelocity = 7;
  TEMPLATE_FIELDS(Component, mass, drag, angularDrag, useGravity, isKinematic, detectCollisions, freeze,
                  maxAngularVelocity)

  Vec3 velocity{0};         // units a second
  Vec3 angularVelocity{0};  // radians a second

  void AddForce(const Vec3& push, ForceMode mode = ForceMode::Force);
  void AddForceAtPosition(const Vec3& push, const Vec3& point, ForceMode mode = ForceMode::Force);
  void AddTorque(const Vec3& turn, ForceMode mode = ForceMode::Force);
  void AddLocalForce(const Vec3& push, ForceMode mode = ForceMode::Force);  // in the object's own axes
  // Full at the centre, falling in a line to nothing at the radius; radius 0 does not fall off. The push
  // comes from so many units below the centre as upward says.
  void AddExplosionForce(float force, const Vec3& center, float radius, float upward = 0,
                         ForceMode mode = ForceMode::Force);

  Vec3 CenterOfMass() const;                   // in the world
  Vec3 NearestPoint(const Vec3& point) const;  // on its solid colliders

  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class Simulation;
  friend class SolverBody;

  // What has gathered since the last step: impulses, changes of speed and accelerations apart, since the mass
  // may still change.
  struct Pushes {
    Vec3 force{0}, impulse{0}, velocityChange{0}, acceleration{0};

    void Add(const Vec3& push, ForceMode mode);
    friend bool operator==(const Pushes&, const Pushes&) = default;
  };
  Pushes pushes_, turns_;
  SolverBody* solver_ = nullptr;  // while it is on
};
