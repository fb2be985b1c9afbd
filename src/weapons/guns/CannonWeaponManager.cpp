/*
 * Rolls a cannon in on the first touch, aims it at the finger while that is down, and fires a ball
 * after a fuse has burnt. TouchAction is the entry: it starts MoveCanon while the cannon is away,
 * and otherwise StartFiring, which launches the ball and sets off the recoil that OnFrame then
 * animates. The flags cannonMoving and cannonOnScreen decide which of these a touch may do. The
 * aim is stored as if the cannon stood on the right, and is mirrored back for the launch.
 */
#include "core/AudioController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/OutAndBack.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// A cannon on wheels. The first touch only rolls it in, from the left or the right; from then on it fires at
// the finger when its fuse has burnt down, the harder the farther that is.
class CannonWeaponManager : public WeaponManager {
 public:
  Ref<SceneObject> cannon, cannonWheel, cannonFuse, cannonFuseSpark;
  Ref<SceneObject> cannonAnchor;  // the barrel, which turns and kicks
  Ref<SceneObject> muzzle;
  float cannonPosInOffsetX = -2, cannonPosOutOffsetX = 2;  // from the edge of the screen
  float cannonMoveTime = 2;
  float cannonWheelCircumference = 2;
  std::shared_ptr<SoundClip> fuseSound, rollingSound;
  float cannonFireTime = 1;
  float fuseOffset = -1;  // by which the fuse sinks as it burns
  // How far the barrel kicks, and how long the whole way out and back takes.
  PerLevel<float> recoilDist{0, 0}, recoilTime{0, 0};
  TEMPLATE_FIELDS(WeaponManager, cannon, cannonWheel, cannonFuse, cannonFuseSpark, cannonAnchor, muzzle,
                  cannonPosInOffsetX, cannonPosOutOffsetX, cannonMoveTime, cannonWheelCircumference,
                  fuseSound, rollingSound, cannonFireTime, fuseOffset, recoilDist, recoilTime)

  virtual void RotateLauncher(const Vec3& direction) { cannonAnchor->SetLocalRotation(PlaneTurn(direction)); }
  // Puts the barrel back to rest first, so that a kick which cuts off an earlier one does not
  // start from a shifted place.
  virtual void DoRecoil() {
    cannonAnchor->SetLocalPosition(recoilOrigin);
    recoilStart = Clock::Time();
  }
  virtual void AnimateRecoil(const Vec3& direction);

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  void DeselectWeapon() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDestroy() override;

 private:
  // Everything is reckoned for the right side; the left one is its mirror image.
  Vec3 ThisSide(const Vec3& place) const { return {leftSide ? -place.x : place.x, place.y, place.z}; }
  void Play(const std::shared_ptr<SoundClip>& sound) { AudioController::instance()->PlaySound(sound, 1); }
  Routine MoveCanon(bool in);
  Routine StartFiring();

  Vec3 cannonInPosition{0}, cannonOutPosition{0};
  Vec3 fuseUpPos{0}, fuseDownPos{0};
  Vec3 aimVector{0};     // from the barrel to the finger
  Vec3 recoilOrigin{0};  // of the barrel at rest
  // The time of the last kick, or -1 while the barrel is at rest.
  float recoilStart = -1;
  bool cannonOnScreen = false, cannonMoving = false, leftSide = false;
};
REGISTER_COMPONENT(CannonWeaponManager);

void CannonWeaponManager::OnFirstFrame() {
  constexpr float DEPTH = -5;
  const Ref<Camera> view = Camera::Main();
  const float edge = view->HalfSize().x;
  float ground = -view->halfHeight;
  // Without a stage, a floor object or a box collider on it, the cannon stands on the lower edge
  // of the view.
  if (const Ref<StageScript> stage = StageController::instance()->currentStage;
      stage && stage->bottomWallGO) {
    if (const Ref<BoxCollider> floor = stage->bottomWallGO->Get<BoxCollider>())
      ground = floor->WorldBounds().max.y;
  }
  fuseUpPos = cannonFuse->LocalPosition();
  fuseDownPos = fuseUpPos + Vec3(0, fuseOffset, 0);
  cannonInPosition = {edge + cannonPosInOffsetX, ground, DEPTH};
  cannonOutPosition = {view->Reach() + cannonPosOutOffsetX, ground, DEPTH};
  // From here on it no longer belongs to the manager's object, so OnDestroy has to remove it
  // explicitly.
  cannon->SetParent(nullptr);  // it stands where it is put, wherever its manager is
  cannon->SetPosition(cannonOutPosition);
  recoilOrigin = cannonAnchor->LocalPosition();
}

Routine CannonWeaponManager::MoveCanon(bool in) {
  Play(rollingSound);
  // The side is drawn only on the way in, so the cannon leaves on the side where it came from.
  if (in) leftSide = Random::Chance(0.5);
  cannon->SetLocalScale({leftSide ? -1 : 1, 1, 1});
  cannonMoving = true;
  const Vec3 from = ThisSide(in ? cannonOutPosition : cannonInPosition);
  const Vec3 to = ThisSide(in ? cannonInPosition : cannonOutPosition);
  // Having no parent, its local position is also its position in the world.
  cannon->SetLocalPosition(from);
  Tween::MoveToInWorld(cannon, to, {cannonMoveTime});
  const float turn = 360 * cannonWheelCircumference / (cannonPosOutOffsetX - cannonPosInOffsetX);
  Tween::TurnBy(cannonWheel, {0, 0, in ? turn : -turn}, {cannonMoveTime});
  // As long as both tweens take. Touches are ignored until the flags change after it.
  co_await Seconds(cannonMoveTime);
  cannonMoving = false;
  cannonOnScreen = in;
}

void CannonWeaponManager::TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) {
  if (cannonMoving) return;
  if (!cannonOnScreen) {
    StartRoutine("MoveCanon", MoveCanon(true));
    return;
  }
  if (touchType != TouchType::Ended) {
    // A cannon on the left with the finger 5 units to its right stores x = -5, just as one on the
    // right does with the finger 5 units to its left. The negative scale of the cannon turns the
    // barrel the right way again.
    aimVector = ThisSide(Flat(position - cannonAnchor->Position()));
    RotateLauncher(aimVector);
  }
  // Lifting the finger fires if single fire is allowed; a finger that is down needs automatic fire
  // and a run-out autoFireTimer. Both wait for the cool-down.
  if (coolDownTimer > 0 ||
      !(touchType == TouchType::Ended ? canSingleFire : canAutoFire && autoFireTimer <= 0))
    return;
  // Begins before the fuse burns, so the burning time counts towards the cool-down.
  StartCoolDown(touchType != TouchType::Ended);
  StartRoutine("StartFiring", StartFiring());
}

Routine CannonWeaponManager::StartFiring() {
  cannonFuseSpark->SetActive(true);
  Play(fuseSound);
  cannonFuse->SetLocalPosition(fuseUpPos);
  Tween::MoveTo(cannonFuse, fuseDownPos, {cannonFireTime});
  co_await Seconds(cannonFireTime);
  cannonFuseSpark->SetActive(false);
  if (const Ref<WeaponScript> ball = CreateWeapon(muzzle->Position(), Roll(0))) {
    if (const Ref<Rigidbody> body = ball->object->Get<Rigidbody>()) {
      // aimVector is read after the fuse has burnt, so the finger can still correct the aim until
      // then. It is not normalized: a finger twice as far away gives twice the speed, whatever the
      // ball's mass. ThisSide is its own inverse and turns the stored aim back into a real
      // direction.
      body->AddForce(ThisSide(aimVector) * launchForceMultiplier, ForceMode::VelocityChange);
    }
  }
  DoRecoil();
}

void CannonWeaponManager::AnimateRecoil(const Vec3& direction) {
  constexpr float WAY_OUT = 0.3f;  // of the time
  constexpr float UPWARDS = 0.2f;  // the barrel rises a little as it kicks
  // For a shot straight to the left the kick goes to (1, 0, 0), the cross product is (0, 1, 0),
  // and the sum (1, 0.2, 0) points slightly upwards. As the aim is mirrored, this holds for both
  // sides.
  const Vec3 turned = direction + UPWARDS * glm::cross(direction, Vec3(0, 0, -1));
  const float elapsed = Clock::Time() - recoilStart;
  const Vec3 recoilDir = Flat(Normalized(turned)) * recoilDist[weaponLevel];
  cannonAnchor->SetLocalPosition(
      OutAndBack(recoilOrigin, recoilOrigin + recoilDir, elapsed, recoilTime[weaponLevel], WAY_OUT));
  if (elapsed > recoilTime[weaponLevel]) recoilStart = -1;
}

void CannonWeaponManager::OnFrame() {
  // The kick goes against the aim, and follows it if the finger moves meanwhile.
  if (recoilStart > 0) AnimateRecoil(-aimVector);
  WeaponManager::OnFrame();
}

void CannonWeaponManager::DeselectWeapon() {
  // Also while it is still rolling in; a cannon that was never called in has nothing to do.
  if (cannonOnScreen || cannonMoving) RestartRoutine("MoveCanon", MoveCanon(false));
  WeaponManager::DeselectWeapon();
}

void CannonWeaponManager::OnDestroy() {
  World::Destroy(cannon);
  WeaponManager::OnDestroy();
}
