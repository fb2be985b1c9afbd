// The javelin launcher. A tap marks a target, and a missile comes down on it from above.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/GameModel.h"
#include "core/TouchController.h"
#include "core/VNConst.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/melee_thrown_explosive/C4WeaponScript.h"

// The missile that is seen flying. It does no damage itself but sets off the charge it was given,
// and it removes itself whether or not that charge still exists.
class JavelinLauncherBulletScript : public Component {
 public:
  std::vector<std::shared_ptr<SoundClip>> bulletSound;
  TEMPLATE_FIELDS(Component, bulletSound)

  // Up and out of sight, and down where the charge is by then.
  Routine LaunchBullet(float upTime, float waitTime, float downTime, float flyDistance, float endScale,
                       Ref<C4WeaponScript> bomb) {
    AudioController::instance()->PlaySound(bulletSound, 1);
    co_await Fly(object->Position(), 0, flyDistance, upTime);
    co_await Seconds(waitTime);
    // The charge may have gone during the climb or the wait. Then nothing comes down, and the
    // missile is removed out of sight.
    if (bomb && !bomb->isDestroyed) {
      object->SetRotation(Roll(180));
      object->SetLocalScale({endScale, endScale, 1});
      // The charge's position is read once, as the descent begins. Where it moves during downTime
      // is not followed.
      co_await Fly(bomb->object->Position(), flyDistance, 0, downTime);
      // Checked again, because the charge may also have gone while the missile was coming down.
      if (bomb && !bomb->isDestroyed) bomb->Explode();
    }
    World::Destroy(object);
  }

 private:
  // Moves in a straight line above a fixed ground point. With heights from 0 to 12, the missile is
  // 6 units up at half the duration.
  Routine Fly(Vec3 ground, float fromHeight, float toHeight, float duration) {
    co_await OverTime(duration, [=, this](float done) {
      object->SetPosition(ground + Vec3(0, Lerp(fromHeight, toHeight, done), 0));
    });
  }
};
REGISTER_COMPONENT(JavelinLauncherBulletScript);

// A shot places the charge at once, at the touched point, and the rest is timing around it. With
// the default times the missile leaves 0.2 seconds after the tap, is at its full height at 1.0,
// turns back at 1.2 and sets off the charge at 1.7.
class JavelinLauncherWeaponManager : public WeaponManager {
 public:
  Ref<Camera> scopeCamera;  // watches the boss, and each new charge until it has gone
  Ref<SceneObject> launcher, javelinBulletPrefab, javelinShotPS;
  std::shared_ptr<SoundClip> soundLauncherFire;
  Ref<SceneObject> bulletPosition, launcherPSPosition;
  Vec3 initialPosition{1.2f, -0.8f, -5}, initialPositionIpad{1.2f, -1.1f, -5};
  float launcherHoldTime = 0.2f;                            // from the tap to the launch
  float launcherShotDist = 0.1f, launcherShotTime = 0.05f;  // its kick
  float postExplosionTime = 0.2f;
  float upTime = 0.8f, waitTime = 0.2f, downTime = 0.5f;  // of the missile
  float flyDistance = 12;
  float endScale = 0.75f;
  TEMPLATE_FIELDS(WeaponManager, scopeCamera, launcher, javelinBulletPrefab, javelinShotPS, soundLauncherFire,
                  bulletPosition, launcherPSPosition, initialPosition, initialPositionIpad, launcherHoldTime,
                  launcherShotDist, launcherShotTime, postExplosionTime, upTime, waitTime, downTime,
                  flyDistance, endScale)

  void TakeInHand() override {
    SetEnabled(true);
    object->SetPosition(GameModel::IsIPad() ? initialPositionIpad : initialPosition);
  }
  void DeselectWeapon() override {
    WeaponManager::DeselectWeapon();
    SetEnabled(false);
    object->SetPosition(VNConst::POS_OFF_SCREEN);
  }
  void OnFrame() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;

 private:
  // Looks at the nearest boss, unless a longer touch swept it in some direction.
  Quat AimOf(int touchIndex, const Vec3& position) const;
  void RemoveBombFromSet(Ref<WeaponScript> iWeaponScript);
  // Runs a moment after the last charge has gone. If another was placed in the meantime, bombCount
  // is above 0 again and the scope stays on it.
  void ResetCamera() { exploding = bombCount > 0; }
  Routine LaunchBomb(Ref<C4WeaponScript> bomb);
  Routine ActivateLauncher();

  // Charges placed and not yet destroyed. TouchAction adds one for each that it subscribes to, and
  // RemoveBombFromSet takes it off again.
  int bombCount = 0;
  bool exploding = false;  // the scope stays where it is
  float touchBeginTime = 0;
};
REGISTER_COMPONENT(JavelinLauncherWeaponManager);

void JavelinLauncherWeaponManager::OnFrame() {
  constexpr float BEFORE_THE_BOSS = 15;
  WeaponManager::OnFrame();
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!scopeCamera || !boss || exploding) return;
  scopeCamera->object->SetPosition(boss->head->object->Position() - Vec3(0, 0, BEFORE_THE_BOSS));
}

void JavelinLauncherWeaponManager::TouchAction(Ref<TouchableObject>, int touchIndex, TouchType touchType,
                                               const Vec3& position) {
  // Noted before MayFire can return, so that the length of a touch is known even if its beginning
  // fired nothing.
  if (touchType == TouchType::Began) touchBeginTime = Clock::Time();
  if (!MayFire(touchType)) return;
  const auto bomb = CreateWeapon(position, AimOf(touchIndex, position)).As<C4WeaponScript>();
  if (!bomb) return;
  StartCoolDown(touchType);
  if (scopeCamera) {
    const Ref<SceneObject> scope = scopeCamera->object;
    // Only the scope moves sideways to the touched point; it keeps its own depth. With several
    // charges out it shows the latest.
    scope->SetPosition(AtDepth(position, scope->Position().z));
  }
  bomb->destroyWeaponDelegate.Subscribe(this, &JavelinLauncherWeaponManager::RemoveBombFromSet);
  exploding = true;
  ++bombCount;
  StartRoutine("LaunchBomb", LaunchBomb(bomb));
  StartRoutine("ActivateLauncher", ActivateLauncher());
}

// With autoAim on, a touch that began at 10.0 and fires at 10.3 aims at the closest boss, while
// one that fires at 10.6 follows the finger's velocity. A finger that rests has no velocity and
// falls back to the boss. Without a boss the aim stays zero.
Quat JavelinLauncherWeaponManager::AimOf(int touchIndex, const Vec3& position) const {
  constexpr float AUTO_AIM_TIME = 0.5f;
  if (!autoAim) return Roll(0);
  Vec3 aim(0);
  if (Clock::Time() >= touchBeginTime + AUTO_AIM_TIME)
    aim = TouchController::instance()->GetTouchVelocity(touchIndex);
  if (aim == Vec3(0)) {
    if (const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(position)) {
      aim = boss->head->object->Position() - position;
    }
  }
  return PlaneTurn(aim);
}

void JavelinLauncherWeaponManager::RemoveBombFromSet(Ref<WeaponScript>) {
  if (--bombCount <= 0) CallLater(CALL(ResetCamera), postExplosionTime);
}

// Waits as long as ActivateLauncher does, so that the missile appears together with the sound and
// the kick.
Routine JavelinLauncherWeaponManager::LaunchBomb(Ref<C4WeaponScript> bomb) {
  co_await Seconds(launcherHoldTime);
  const Ref<SceneObject> missile = World::Copy(javelinBulletPrefab, bulletPosition->Position(), Roll(0));
  const auto flight = missile->Get<JavelinLauncherBulletScript>();
  // The missile owns its flight, so that it comes down even when the launcher has been put away.
  flight->StartRoutine("LaunchBullet",
                       flight->LaunchBullet(upTime, waitTime, downTime, flyDistance, endScale, bomb));
}

Routine JavelinLauncherWeaponManager::ActivateLauncher() {
  co_await Seconds(launcherHoldTime);
  AudioController::instance()->PlaySound(soundLauncherFire, 1);
  World::Copy(javelinShotPS, launcherPSPosition->Position(), Roll(0));
  Tween::MoveBy(launcher, {0, -launcherShotDist, 0}, {launcherShotTime});
  co_await Seconds(launcherShotTime);
  // Both moves are relative, so this one has to undo exactly the first, or the launcher would
  // drift with every shot.
  Tween::MoveBy(launcher, {0, launcherShotDist, 0}, {launcherShotTime});
}
