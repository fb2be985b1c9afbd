/*
 * Moves a penguin through three states: it patrols sideways while bobbing, heads for the boss, and
 * climbs back to its height after a hit. OnFrame runs the handler of the current state and then
 * beats the wing and beak in each of them. The first dive is queued at creation and later ones by
 * the hit that ends a dive, so two dives are not pending at once. Near the end of its life FlyOff
 * cancels the queue and switches the collider off, after which it climbs and patrols without
 * hitting.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponScript.h"

// Flaps to and fro above the stage and dives at the boss's head every few seconds.
class FlyingPenguinWeaponScript : public WeaponScript {
 public:
  enum class ATTACK_STATE { DIVING, FLYING, RECOVERING };

  float MoveSpeed = 5;
  float frequency = 20, magnitude = 0.5f;  // of its bobbing
  float diveSpeed = 5;
  float flyHeight = 3;
  float diveBossInterval = 3;
  bool isMovingLeft = false;
  Ref<SceneObject> wing, beak;
  Ref<Sprite> eyes;
  TEMPLATE_FIELDS(WeaponScript, MoveSpeed, frequency, magnitude, diveSpeed, flyHeight, diveBossInterval,
                  isMovingLeft, wing, beak, eyes)

  void OnCreate() override {
    WeaponScript::OnCreate();
    axis = object->Up();
    CallLater(CALL(DiveBoss), diveBossInterval);
    targetBoss = BossController::instance()->GetClosestBoss(object->Position());
    // With an autoDestroyTime of 20 this comes after 13 seconds, which leaves 7 for leaving the
    // stage.
    CallLater(CALL(FlyOff), autoDestroyTime - 7);
    // Caps the height for low screens: with the visible top at 3.5, the default 3 becomes 2.5.
    flyHeight = std::min(flyHeight, StageScript::VisibleTop() - BELOW_TOP);
    // Flap builds each pose from these resting rotations, so its turns don't add up from frame to
    // frame.
    wingInitRotation = wing->LocalRotation();
    beakInitRotation = beak->LocalRotation();
  }
  bool IsAtWork() const override { return collider->IsEnabled(); }  // until it flies off
  void OnFrame() override {
    WeaponScript::OnFrame();
    // The target can vanish during the flight. Until another is found, Dive does nothing and the
    // penguin hangs in the air.
    if (!targetBoss) targetBoss = BossController::instance()->GetClosestBoss(object->Position());
    switch (currAtkState) {
      case ATTACK_STATE::RECOVERING:
        Climb();
        break;
      case ATTACK_STATE::FLYING:
        Patrol();
        break;
      case ATTACK_STATE::DIVING:
        Dive();
        break;
    }
    Flap();
  }
  // Only a hit during a dive changes the state and queues the next dive. The interval thus counts
  // from the hit, however long the dive took. Touches in the other states just go on to the base
  // class.
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (currAtkState == ATTACK_STATE::DIVING) {
      currAtkState = ATTACK_STATE::RECOVERING;
      eyes->SetSprite("FlyingPenguin_normalEyes");
      // Dive turned it towards the head, so the patrol direction has to be restored.
      FaceLeft(isMovingLeft);
      CallLater(CALL(DiveBoss), diveBossInterval);
    }
    return WeaponScript::AttackBoss(bodyPart, position);
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    if (stage && (wall->object == stage->leftWallGO || wall->object == stage->rightWallGO)) {
      isMovingLeft = !isMovingLeft;
      object->SetLocalScale({-object->LocalScale().x, 1, 1});
    }
    return WeaponScript::CollideWall(wall, position);
  }

  void DiveBoss() {
    currAtkState = ATTACK_STATE::DIVING;
    eyes->SetSprite("FlyingPenguin_angryEyes");
  }
  void FlyOff() {
    // A dive that began after the collider is off would have no hit to end it, so the pending call
    // must go.
    CancelCalls("DiveBoss");
    currAtkState = ATTACK_STATE::RECOVERING;
    collider->SetEnabled(false);
  }

 private:
  static constexpr float BELOW_TOP = 1;  // with its bobbing

  void FaceLeft(bool left) { object->SetLocalScale({left ? 1 : -1, 1, 1}); }
  // Rises or sinks straight to flyHeight at diveSpeed. From a head at height 0 to 3 at speed 5
  // this takes 0.6 seconds. The small tolerance ends the climb.
  void Climb() {
    const Vec3 place = object->Position(), target(place.x, flyHeight, place.z);
    object->SetPosition(MoveTowards(place, target, diveSpeed * Clock::FrameTime()));
    if (glm::distance(object->Position(), target) < 0.05f) currAtkState = ATTACK_STATE::FLYING;
  }
  void Patrol() {
    const float way = MoveSpeed * Clock::FrameTime();
    object->Move({isMovingLeft ? -way : way, 0, 0});
    object->Move(axis * std::sin(Clock::Time() * frequency) * magnitude);
  }
  void Dive() {
    if (!targetBoss) return;
    const Vec3 head = targetBoss->head->object->Position();
    object->SetPosition(MoveTowards(object->Position(), head, diveSpeed * Clock::FrameTime()));
    FaceLeft(object->Position().x > head.x);
  }
  void Flap() {
    // The wing swings between -30 and 30 degrees, there and back in 120 / 64, about 1.9 seconds.
    // The beak does half the angle in half the time.
    const float beat = 64 * Clock::Time();
    wing->SetLocalRotation(wingInitRotation * Roll(PingPong(beat, 60) - 30));
    beak->SetLocalRotation(beakInitRotation * Roll(PingPong(beat, 30) - 15));
  }

  Vec3 axis{0, 1, 0};  // along which it bobs
  Quat wingInitRotation{1, 0, 0, 0}, beakInitRotation{1, 0, 0, 0};
  ATTACK_STATE currAtkState = ATTACK_STATE::FLYING;
  Ref<BossScript> targetBoss;
};
REGISTER_COMPONENT(FlyingPenguinWeaponScript);
