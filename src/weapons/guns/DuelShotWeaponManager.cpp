/*
 * Points the inherited gun at one of two pistols before it fires, then kicks that pistol.
 * FireWeapon picks the side and swaps in its muzzle and shell exit; the inherited shot reads those
 * and calls FireWeaponAnimation, which finds the side in lastFiredLeft.
 */
#include "weapons/guns/FPSGun.h"

// A pistol in each hand, fired in turn; far out on one side only the one that points there.
class DuelShotWeaponManager : public FPSGunWeaponManager {
 public:
  Ref<SceneObject> leftGun, rightGun;
  Ref<SceneObject> muzzleTransformLeft, muzzleTransformRight;
  Ref<SceneObject> bulletShellPopTransformLeft, bulletShellPopTransformRight;
  float horizontalMax = 5;
  TEMPLATE_FIELDS(FPSGunWeaponManager, leftGun, rightGun, muzzleTransformLeft, muzzleTransformRight,
                  bulletShellPopTransformLeft, bulletShellPopTransformRight, horizontalMax)

  void FireWeapon(const Vec3& targetPosition, bool isAutoFire) override {
    const bool isFarOut = std::abs(targetPosition.x) > horizontalMax;
    // With horizontalMax 5, a touch at x = 6 takes the left gun and one at x = -6 the right; at 3,
    // or at exactly 5, they take turns.
    lastFiredLeft = isFarOut ? targetPosition.x > 0 : !lastFiredLeft;
    muzzle = muzzleTransform = lastFiredLeft ? muzzleTransformLeft : muzzleTransformRight;
    bulletShellPopTransform = lastFiredLeft ? bulletShellPopTransformLeft : bulletShellPopTransformRight;
    FPSGunWeaponManager::FireWeapon(targetPosition, isAutoFire);
  }
  void FireWeaponAnimation() override {
    constexpr float KICK = 20;  // degrees
    if (lastFiredLeft) {
      Kick(leftGun, leftRest, KICK);
    } else {
      Kick(rightGun, rightRest, -KICK);
    }
  }
  void OnCreate() override {
    FPSGunWeaponManager::OnCreate();
    // Taken once, at rest: a kick can be cut short by the next, and a place read then would let
    // the gun creep upwards.
    leftRest = leftGun->LocalPosition();
    rightRest = rightGun->LocalPosition();
  }

 private:
  void Kick(const Ref<SceneObject>& gun, const Vec3& rest, float maxAngle) {
    RestartRoutine(gun->Name(), RecoilGun(gun, rest, maxAngle));
  }
  // Up quickly and down slowly.
  Routine RecoilGun(Ref<SceneObject> gun, Vec3 rest, float maxAngle) {
    constexpr float RISE = 0.5f;
    // A cool-down of 0.4 gives 0.1 s to fall and, five times as fast, 0.02 s to rise. The lower
    // bound keeps the divisions below from a zero or negative time.
    const float time = std::max((coolDownAutoFire[weaponLevel] - 0.1f) / 3, Clock::FRAME);
    const auto pose = [=](float timer) {
      gun->SetLocalAngles({0, 0, maxAngle * timer / time});
      gun->SetLocalPosition(rest + Vec3(0, RISE * timer / time, 0));
    };
    float timer = 0;
    for (; timer < time; timer += 5 * Clock::FrameTime()) {
      pose(timer);
      co_await NextFrame();
    }
    for (timer = time; timer > 0; timer -= Clock::FrameTime()) {
      pose(timer);
      co_await NextFrame();
    }
    // The loop ends before it draws zero, so the rest pose is set here.
    pose(0);
  }

  bool lastFiredLeft = false;
  Vec3 leftRest{0}, rightRest{0};
};
REGISTER_COMPONENT(DuelShotWeaponManager);
