/*
 * Runs a drone through three phases: flight in, hovering and flight out. Both flights share the
 * code in OnFrame, which moves it from moveStart to moveTowards while isMoving is set. Arriving
 * starts the repeated shots, and FlyAway cancels them and swaps the two ends. Turning towards the
 * boss goes on separately in the physics step, throughout all phases.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "weapons/framework/WeaponScript.h"

// Flies in from above, hovers where the player wants it, and fires at the boss until it is called back.
class AttackDroneWeaponScript : public WeaponScript {
 public:
  // Where it comes from.
  std::array<float, 2> randomPositionRangeX{-7.5f, 7.5f}, randomPositionRangeY{6.5f, 7.5f};
  float moveSpeed = 1;  // flights a second
  // Used as the seconds between two turns, so a larger value makes them rarer. At 0.5 and a
  // velocity of 0.15 the drone drifts 0.075 units each way.
  float hoveringMovementFrequency = 0.5f;
  float hoveringVelocity = 0.15f;
  float initialCooldown = 1;
  PerLevel<float> shootCooldown{1.5f, 1};
  Ref<SceneObject> laser;
  PerLevel<float> laserSpeed{8, 13};
  PerLevel<float> rotateSpeed{4, 8};
  Ref<SceneObject> laserEmitter;
  TEMPLATE_FIELDS(WeaponScript, randomPositionRangeX, randomPositionRangeY, moveSpeed,
                  hoveringMovementFrequency, hoveringVelocity, initialCooldown, shootCooldown, laser,
                  laserSpeed, rotateSpeed, laserEmitter)

  void OnFirstFrame() override { boss = BossController::instance()->GetLocalBoss(); }
  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    // The position it has on entry is the place to hover, so it must be saved before the drone is
    // moved to its random start.
    moveTowards = object->Position();
    moveStart = {Random::Range(randomPositionRangeX[0], randomPositionRangeX[1]),
                 Random::Range(randomPositionRangeY[0], randomPositionRangeY[1]), moveTowards.z};
    object->SetPosition(moveStart);
    isMoving = true;
    startMoveTime = Clock::Time();
    // Leaves early enough to finish the flight out: with autoDestroyTime at 10 and moveSpeed at 2,
    // the flight takes 0.5 s and begins at 9.5 s. moveSpeed must not be zero.
    CallLater(CALL(FlyAway), autoDestroyTime - 1 / moveSpeed);
    StartRoutine("BlinkImage", BlinkImage());
    CallRepeatedly(CALL(ChangeHoveringDirection), 0, hoveringMovementFrequency);
  }
  void OnFrame() override {
    WeaponScript::OnFrame();
    if (!isMoving) return;
    // The share of the flight done: 0.25 s at a moveSpeed of 2 gives 0.5, which is halfway.
    const float way = (Clock::Time() - startMoveTime) * moveSpeed;
    object->SetPosition(Slerp(moveStart, moveTowards, way));
    if (way < 1) return;
    object->SetPosition(moveTowards);
    isMoving = false;
    CallRepeatedly(CALL(ShootLaser), initialCooldown, shootCooldown[weaponLevel]);
  }
  void OnPhysicsStep() override {
    // If there was no local boss, the closest one is looked for at every step until one is found.
    if (!boss) boss = BossController::instance()->GetClosestBoss(object->Position());
    if (!boss) return;
    const Quat aim = PlaneTurn(boss->body->object->Position() - object->Position());
    // Covers a part of the remaining angle each step, so the turn slows as it nears the aim: at
    // speed 4 and a step of 0.02 s, that part is 0.08.
    object->SetRotation(Slerp(object->Rotation(), aim, Clock::FrameTime() * rotateSpeed[weaponLevel]));
  }

  void ShootLaser() {
    const Ref<SceneObject> bolt = World::Copy(laser, laserEmitter->Position(), object->Rotation());
    LetLoose(bolt, weaponLevel);
    // The bolt flies where the drone points at this moment, even if it is still turning towards
    // the boss.
    bolt->Get<Rigidbody>()->velocity = object->Up() * laserSpeed[weaponLevel];
  }
  void ChangeHoveringDirection() {
    // The repeated call runs from the start, but does nothing during a flight, when OnFrame sets
    // the position.
    if (isMoving) return;
    hoveringUp = !hoveringUp;
    object->Get<Rigidbody>()->velocity = {0, hoveringUp ? hoveringVelocity : -hoveringVelocity, 0};
  }
  void FlyAway() {
    isMoving = true;
    std::swap(moveStart, moveTowards);
    startMoveTime = Clock::Time();
    CancelCalls("ShootLaser");
  }

 private:
  Routine BlinkImage() {
    const Ref<Sprite> picture = object->GetBelow<Sprite>();
    // The loop has no end of its own; it changes the picture every 0.3 s for as long as the
    // routine runs.
    for (bool isLit = false;; isLit = !isLit) {
      picture->SetSprite(isLit ? "AttackDrone2" : "AttackDrone");
      co_await Seconds(0.3f);
    }
  }

  Ref<BossScript> boss;
  bool isMoving = true;  // in or out
  float startMoveTime = 0;
  Vec3 moveStart{0}, moveTowards{0};
  bool hoveringUp = true;
};
REGISTER_COMPONENT(AttackDroneWeaponScript);
