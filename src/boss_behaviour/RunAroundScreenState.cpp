// The boss escapes: he drops to the floor and then races along the edges of the screen, round and round, now
// and then the other way, with smoke at his heels. Hits still land.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionState.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "stages/framework/StageScript.h"

namespace {

// A small machine inside the action: Dropping lasts until Land, then straight runs alternate with
// Rotate at the corners. Physics moves him during the drop; after Land the body is kinematic and
// Move shifts it by hand, so LeaveState has to hand it back to physics.
class RunAroundScreenState : public BossActionState {
 public:
  explicit RunAroundScreenState(BossActionMachine& machine) : BossActionState(machine) { actionTime = 5; }

  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    MeasureScreen();
    direction = MoveDirection::Dropping;
    BossScript& boss = *ownerBossScript;
    boss.UncrushBoss();
    boss.PlayExpression(BossExpression::Laugh, 20, BossSound::LongLaugh, true);
    // Kept before Land overwrites the freeze flags, so that LeaveState can restore them even if he
    // never landed.
    oldConstraints = boss.body->myRigidBody->freeze;
    boss.DisableDragging();
    boss.body->AddForce({0, -5000, 0});
    boss.MoveBossForwardZ();
    boss.StartContinuousHeal();
    BossActionState::EnterState(previousState, parameters);
  }

  void UpdateState(float deltaTime) override {
    if (direction == MoveDirection::Dropping) {
      // Near the floor is enough, as Land sets him exactly on it. The time limit catches a boss
      // whose feet keep his body above that height.
      if (Body().Position().y <= bottom + 0.3f || actionTimer > LONGEST_DROP) Land();
    } else {
      // Drawn once an update: at 60 updates a second it comes up about 1.8 times a second, and
      // TurnBack still refuses near corners.
      if (Random::Chance(0.03f)) TurnBack();
      Move(deltaTime);
      // After Move, so that a step past an edge is taken back within the same update.
      TurnAtCorner();
    }
    BossActionState::UpdateState(deltaTime);  // last, since it may end the run
  }

  void LeaveState(BossActionStateID) override {
    BossScript& boss = *ownerBossScript;
    boss.MoveBossNormalZ();
    Body().SetLocalRotation(Roll(0));
    boss.body->myRigidBody->freeze = oldConstraints;
    boss.body->myRigidBody->isKinematic = false;
    boss.body->myRigidBody->useGravity = true;
    World::Destroy(particleSystem);
    boss.EnableDragging();
    boss.StopContinuousHeal();
  }

 private:
  enum class MoveDirection { Up, Down, Left, Right, Rotate, Dropping };
  // A quarter turn at a corner takes 90 / 400 = 0.225 seconds.
  static constexpr float RUN_SPEED = 16, TURN_SPEED = 400;  // units and degrees a second
  static constexpr float LONGEST_DROP = 0.5f;               // a boss on his feet drops no deeper

  SceneObject& Body() const { return *ownerBossScript->body->object; }

  // Gives the track of the body's centre, inset from the screen's edges, with the origin in the
  // middle. A half height of 5 and an aspect ratio of 0.5 give a half width of 2.5, so left is
  // -1.1, right 1.1 and bottom -3.5. The top depends on the stage instead.
  void MeasureScreen() {
    const float height = GameController::instance()->hudCamera->halfHeight;
    const float width = height * GameModel::GetAspectRatio();
    top = StageScript::VisibleTop() - 1.4f;
    bottom = 1.5f - height;
    left = 1.4f - width;
    right = width - 1.4f;
  }

  void Land() {
    Rigidbody& body = *ownerBossScript->body->myRigidBody;
    body.useGravity = false;
    body.isKinematic = true;
    body.freeze =
        Rigidbody::FREEZE_X | Rigidbody::FREEZE_Y | Rigidbody::FREEZE_TO_PLANE | Rigidbody::FREEZE_TURN_Z;
    const Vec3 place = Body().Position();
    Body().SetPosition({place.x, bottom, place.z});
    Tween::TurnTo(body.object, Vec3(0), {0.05f});
    totalRotation = 0;
    particleSystem = World::Copy(Templates::Load("Prefabs/ParticleSystems/SmokePS"),
                                 Body().Position() - Vec3(0, 1, 0), body.object);
    // He sets off towards the farther side: from x = -0.4 he runs right, from 0.4 left.
    moveRight = Body().Position().x <= 0;
    direction = moveRight ? MoveDirection::Right : MoveDirection::Left;
  }

  // Only well away from the corners.
  void TurnBack() {
    const Vec3 place = Body().Position();
    // With left -1.1 and right 1.1, x must lie between -0.55 and 0.55 while he is on the floor or
    // ceiling, as y is then at its limit and fails its own test. On a side wall it is y that
    // decides.
    const bool isMidway =
        (place.x >= left / 2 && place.x <= right / 2) || (place.y >= bottom / 2 && place.y <= top / 2);
    // Also keeps moveRight from flipping during Rotate, when he is held at a corner and both tests
    // fail.
    if (!isMidway) return;
    moveRight = !moveRight;
    switch (direction) {
      case MoveDirection::Up:
        direction = MoveDirection::Down;
        break;
      case MoveDirection::Down:
        direction = MoveDirection::Up;
        break;
      case MoveDirection::Left:
        direction = MoveDirection::Right;
        break;
      case MoveDirection::Right:
        direction = MoveDirection::Left;
        break;
      default:
        break;
    }
  }

  void Move(float deltaTime) {
    const float way = RUN_SPEED * deltaTime;
    switch (direction) {
      case MoveDirection::Up:
        Body().Move({0, way, 0});
        break;
      case MoveDirection::Down:
        Body().Move({0, -way, 0});
        break;
      case MoveDirection::Left:
        Body().Move({-way, 0, 0});
        break;
      case MoveDirection::Right:
        Body().Move({way, 0, 0});
        break;
      default:
        TurnTo(totalRotation + (moveRight ? TURN_SPEED : -TURN_SPEED) * deltaTime);
    }
  }

  void TurnTo(float degrees) {
    totalRotation = degrees;
    Body().SetLocalRotation(Roll(degrees));
  }

  // With moveRight the order is Right, Up, Left, Down; without it Right, Down, Left, Up. The same
  // direction can thus lead to two different edges: running Right without moveRight means he is on
  // the ceiling, so Down follows.
  void TurnAtCorner() {
    using enum MoveDirection;
    const Vec3 place = Body().Position();
    if (direction == Rotate) {
      if (std::abs(totalRotation - startRot) < 90) return;
      // Snaps to the exact quarter. At 60 updates a second he turns 6.67 degrees a step, so the
      // fourteenth reaches 93.3 and is set back to 90; otherwise the excess would add up from
      // corner to corner.
      TurnTo(startRot + (moveRight ? 90 : -90));
      direction = nextDirection;
    } else if (direction == Right && place.x >= right) {
      BeginTurn({right, place.y, place.z}, moveRight ? Up : Down);
    } else if (direction == Up && place.y >= top) {
      BeginTurn({place.x, top, place.z}, moveRight ? Left : Right);
    } else if (direction == Left && place.x <= left) {
      BeginTurn({left, place.y, place.z}, moveRight ? Down : Up);
    } else if (direction == Down && place.y <= bottom) {
      BeginTurn({place.x, bottom, place.z}, moveRight ? Right : Left);
    }
  }

  void BeginTurn(const Vec3& corner, MoveDirection next) {
    // Takes back the overshoot: at x = 1.15 with right at 1.1 he is put at 1.1 before turning.
    Body().SetPosition(corner);
    startRot = totalRotation;
    nextDirection = next;
    direction = MoveDirection::Rotate;
  }

  MoveDirection direction = MoveDirection::Dropping, nextDirection = MoveDirection::Right;
  bool moveRight = false;  // along the floor, and so round the screen anticlockwise
  float top = 0, bottom = 0, left = 0, right = 0;
  float startRot = 0, totalRotation = 0;  // degrees: when the turn at a corner began, and now
  int oldConstraints = Rigidbody::FREEZE_TO_PLANE;
  Ref<SceneObject> particleSystem;
};

REGISTER_ACTION_STATE(RunAroundScreen, RunAroundScreenState);

}  // namespace
