// Four barrels in the corners that shoot one another a ball, through the boss.
#include "boss/BodyPart.h"
#include "core/CameraController.h"
#include "core/GameController.h"
#include "core/VNConst.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class DKBarrels;

// Keeps track of the barrel that holds the ball and shoots from there to the corner the player
// touches. One ball flies at a time: canShoot is cleared by the shot, and set again when the ball
// arrives or when a second has passed.
class DKBarrelsWeaponManager : public WeaponManager {
 public:
  std::vector<Ref<DKBarrels>> barrels;  // top left, top right, bottom left, bottom right
  Ref<SceneObject> allBarrels;
  TEMPLATE_FIELDS(WeaponManager, barrels, allBarrels)

  bool canShoot = true;

  void ResetShot() { canShoot = true; }

  void OnCreate() override;
  void OnFirstFrame() override;
  void TakeInHand() override { ShowBarrels(true); }
  void DeselectWeapon() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;

 private:
  void ShowBarrels(bool isShown);

  size_t currentBarrel = 0;
};
REGISTER_COMPONENT(DKBarrelsWeaponManager);

// The one that holds the ball wobbles.
class DKBarrels : public Component {
 public:
  Ref<ParticleSystem> smokePS;
  Ref<SceneObject> bangPS;
  Ref<DKBarrelsWeaponManager> barrelManager;
  float rotateTime = 0.1f;
  TEMPLATE_FIELDS(Component, smokePS, bangPS, barrelManager, rotateTime)

  void OnFrame() override {
    // Swings from -15 to 15 degrees and back, a little faster than once a second.
    if (isSpinning) object->SetRotation(Roll(PingPong(Clock::Time() * 64, 30) - 15));
  }
  void SetSpinning(bool spinning) {
    // The bang, the shake and the leave to shoot come only when a resting barrel receives the
    // ball. Calling it again on one that wobbles changes nothing.
    if (spinning && !isSpinning) {
      World::Copy(bangPS, object->Position() - Vec3(0, 0, 0.1f));
      CameraController::instance()->ShakeCamera(0.25f, 0.1f);
      Tween::Pulse(object, {1.2f, 1.2f, 1}, Vec3(1), 0.1f);
      barrelManager->canShoot = true;
    }
    isSpinning = spinning;
  }
  void RotateTo(const Vec3& target) {
    // The wobble must end first, since OnFrame would overwrite the turn in each frame.
    isSpinning = false;
    Tween::TurnTo(object, EulerAngles(PlaneTurn(target - object->Position())), {.duration = rotateTime});
    // The smoke waits until the barrel has finished turning.
    CallLater(CALL(PuffSmoke), rotateTime);
  }
  void PuffSmoke() { smokePS->Play(); }

 private:
  bool isSpinning = false;
};
REGISTER_COMPONENT(DKBarrels);

class DKBarrelsWeaponScript : public WeaponScript {
 public:
  float force = 12000;
  Ref<SceneObject> bananaPrefab;  // falls out of the boss now and then
  float bananaForce = 10;
  TEMPLATE_FIELDS(WeaponScript, force, bananaPrefab, bananaForce)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    // The ball starts inside its own barrel. For the first 0.1 seconds barrels are ignored, or it
    // would be caught where it came from.
    canCollideBarrelTime = Clock::Time() + 0.1f;  // not the one it leaves
  }
  void OnTriggerEnter(Collider& other) override {
    if (isDestroyed) return;
    if (other.object->tag == VNConst::TAG_BODY_PART) {
      // The flag is cleared by the first body part touched, so a ball that crosses several of them
      // hits the boss once.
      if (std::exchange(canCollide, false)) HitBoss(other.object->Get<BodyPart>());
    } else if (const Ref<DKBarrels> barrel = other.object->Get<DKBarrels>()) {
      if (Clock::Time() < canCollideBarrelTime) return;
      barrel->SetSpinning(true);
      // The ball ends in the barrel that catches it; the next shot makes a new one.
      DestroyWeapon();
    }
  }

 private:
  void HitBoss(const Ref<BodyPart>& bodyPart) {
    AttackBoss(bodyPart, bodyPart->object->Position());
    // A random push in the plane, which need not follow the flight of the ball.
    bodyPart->AddForce(Vec3(Random::InCircle() * force, 0), ForceMode::Impulse);
    if (!Random::Chance(0.1)) return;
    const Ref<SceneObject> banana = World::Copy(bananaPrefab, object->Position());
    LetLoose(banana, weaponLevel);
    banana->Get<Rigidbody>()->AddForce(Vec3(Random::InCircle() * bananaForce, 0), ForceMode::Impulse);
  }

  bool canCollide = true;
  float canCollideBarrelTime = 0;
};
REGISTER_COMPONENT(DKBarrelsWeaponScript);

void DKBarrelsWeaponManager::OnCreate() {
  const Ref<Camera> camera = GameController::instance()->mainCamera;
  // Shares of the view, from the lower left, in the same order as the barrels. TouchAction counts
  // on this order when it works out the index.
  const Vec2 corners[] = {{0.1f, 0.85f}, {0.9f, 0.85f}, {0.1f, 0.1f}, {0.9f, 0.1f}};
  for (size_t i = 0; i < barrels.size(); ++i) {
    const Vec3 corner = camera->ViewToWorld(Vec3(corners[i], 0));
    // The top barrels stay at least one unit below the visible top of the stage, even where the
    // view reaches higher.
    barrels[i]->object->SetLocalPosition({corner.x, std::min(corner.y, StageScript::VisibleTop() - 1), -1});
  }
  WeaponManager::OnCreate();
}

void DKBarrelsWeaponManager::OnFirstFrame() {
  // Marks the starting barrel as the one with the ball, with the same bang as an arrival.
  barrels[currentBarrel]->SetSpinning(true);
}

// They stay on the stage when the manager itself is put aside.
void DKBarrelsWeaponManager::ShowBarrels(bool isShown) {
  allBarrels->SetPosition(Vec3(0));
  allBarrels->SetActive(isShown);
  // A shot that was still under way when the barrels were shown or hidden doesn't block the next
  // one.
  canShoot = true;
}

void DKBarrelsWeaponManager::DeselectWeapon() {
  WeaponManager::DeselectWeapon();
  ShowBarrels(false);
}

void DKBarrelsWeaponManager::TouchAction(Ref<TouchableObject>, int, TouchType touchType,
                                         const Vec3& position) {
  if (touchType != TouchType::Ended || coolDownTimer > 0 || !canShoot) return;
  // The lower half adds 2 and the right half adds 1: a touch at (3, -2) gives 3, bottom right.
  // Zero counts as upper and right.
  const size_t target = (position.y < 0 ? 2 : 0) + (position.x < 0 ? 0 : 1);
  // The ball is already in that corner, so the touch does nothing.
  if (target == currentBarrel) return;
  const Vec3 from = barrels[currentBarrel]->object->Position();
  const Vec3 way = barrels[target]->object->Position() - from;
  barrels[currentBarrel]->RotateTo(from + way);
  canShoot = false;
  // A timer left from the last shot would open the way too early: if that ball arrived after 0.3
  // seconds and the next was shot at 0.5, the old call would come half a second into the new
  // flight.
  CancelCalls("ResetShot");
  CallLater(CALL(ResetShot), 1);  // a ball can get lost
  const Ref<WeaponScript> ball = CreateWeapon(from, Roll(0));
  if (!ball) return;
  const float speed =
      std::max(launchForceMultiplier + 10 * static_cast<float>(weaponLevel), minimumLaunchForce);
  // The way is brought to length 1, so the ball is as quick along the short side as across the
  // diagonal.
  ball->object->Get<Rigidbody>()->AddForce(Normalized(way) * speed, ForceMode::VelocityChange);
  Spin(ball);
  // Changed at the shot, not at the arrival, so that if the ball gets lost the next one starts
  // from the corner it was meant for.
  currentBarrel = target;
}
