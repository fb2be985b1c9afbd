/*
 * Tells a tap from a squeeze by a charge timer. A touch starts the timer, OnFrame runs it down,
 * and a held finger drops a big one once it is at zero, which starts it again. Letting go tries a
 * small one through the inherited FireWeapon, which refuses while the cool-down of a big one still
 * runs.
 */
#include "core/LWFSprite.h"
#include "core/TouchController.h"
#include "weapons/guns/FPSWeapon.h"

// A hamster that drops small things on a tap and big ones while it is squeezed.
class FPSHamsterGunWeaponManager : public FPSWeaponManager {
 public:
  Ref<LWFSprite> lwfSprite;
  float chargedPooTime = 1;  // until a big one
  Ref<SceneObject> bigWeaponPrefab;
  TEMPLATE_FIELDS(FPSWeaponManager, lwfSprite, chargedPooTime, bigWeaponPrefab)

  virtual void FireBigWeapon(const Vec3& targetPosition) {
    if (coolDownTimer > 0) return;
    const Vec3 start = MuzzleOnStage();
    const Ref<WeaponScript> shot = CreateBigWeapon(start, object->Rotation());
    // Neither timer has been started yet, so the next Moved tries again.
    if (!shot) return;
    if (const auto flying = shot.As<FPSWeaponScript>()) flying->LaunchWeapon(start, targetPosition);
    StartCoolDown(true);
    chargePooTimer = chargedPooTime;
    FireWeaponAnimation();
  }
  virtual Ref<WeaponScript> CreateBigWeapon(const Vec3& spawnPos, const Quat& rotation) {
    // The same limit on weapons is asked here as a condition: without room nothing is copied and
    // FireBigWeapon gives up.
    if (!MakeRoom()) return nullptr;
    return LetLoose(World::Copy(bigWeaponPrefab, spawnPos, rotation));
  }

  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    if (!IsEnabled()) return;
    // The base TouchAction is not called, so the flag must be set here, or OnAfterFrame would pull
    // the launcher back under the finger.
    touchedThisFrame = true;
    switch (touchType) {
      case TouchType::Began:
        RestartRoutine("ChangeAnimationSoon", ChangeAnimationSoon());
        chargePooTimer = chargedPooTime;
        break;
      case TouchType::Moved:
        // With chargedPooTime 1 and a shorter cool-down, holding for 2.5 s drops big ones at about
        // 1 and 2 s.
        if (chargePooTimer <= 0) FireBigWeapon(position);
        break;
      case TouchType::Ended:
        FireWeapon(position, false);
        // Stopped before Idle is shown; after a tap shorter than 0.2 s the routine would otherwise
        // still switch to Attack.
        StopRoutine("ChangeAnimationSoon");
        Loop("Idle");
        break;
    }
    UpdateLauncherPosition(position);
    UpdateLauncherRotation(position);
  }
  void OnFirstFrame() override { Loop("Idle"); }
  void OnFrame() override {
    FPSWeaponManager::OnFrame();
    if (chargePooTimer > 0) chargePooTimer -= Clock::FrameTime();
  }

 private:
  void Loop(const std::string& animation) {
    lwfSprite->PlayAnimation(animation, LWFAnimationClipType::Loop, 0);
  }
  Routine ChangeAnimationSoon() {
    co_await Seconds(0.2f);  // a tap is over by then
    Loop("Attack");
  }

  float chargePooTimer = 0;
};
REGISTER_COMPONENT(FPSHamsterGunWeaponManager);
