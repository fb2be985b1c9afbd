/*
 * Adds cockpit sounds and animations to the inherited gun and moves its muzzle from barrel to
 * barrel. Taking it in hand plays the display's Start animation; its completion starts the hum,
 * the beeps and the display's loop. Deselecting or destroying the weapon silences them through
 * SwitchOff. The cannon has its own chain, driven by touches: Start leads to Loop, and End to
 * Idle.
 */
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "weapons/guns/FPSGun.h"

// The player sits in a mech: a humming cockpit with a display, and a cannon whose barrels fire in turn.
class FPSMechWeaponManager : public FPSGunWeaponManager {
 public:
  Ref<LWFSprite> displayLWF, gunLWF;
  std::vector<Ref<SceneObject>> muzzles;
  std::shared_ptr<SoundClip> startBeep, periodicBeep, machineHum;
  TEMPLATE_FIELDS(FPSGunWeaponManager, displayLWF, gunLWF, muzzles, startBeep, periodicBeep, machineHum)

  void DisplayAnimationCompleteHandler(std::string animationName) {
    if (isFriends) return;  // only he hears it who sits in it
    if (animationName == "Start") {
      Play(startBeep);
      // Kept because a looping sound does not end by itself; SwitchOff needs it to stop the hum.
      humSound = Play(machineHum);
      humSound->loop = true;
      displayLWF->PlayAnimation("Loop", LWFAnimationClipType::Loop, 0);
      RestartRoutine("BeepRandomly", BeepRandomly());
    } else if (animationName == "Loop") {
      if (Random::Chance(0.8)) Play(periodicBeep);
      // Played once, so that its completion comes back here and may beep again.
      displayLWF->PlayAnimation("Loop", LWFAnimationClipType::PlayOnce, 0);
    }
  }
  void GunAnimationCompleteHandler(std::string animationName) {
    if (animationName == "End") gunLWF->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
    if (animationName == "Start") gunLWF->PlayAnimation("Loop", LWFAnimationClipType::Loop, 0);
  }

  void OnCreate() override {
    FPSGunWeaponManager::OnCreate();
    // Subscribed before the weapon is first taken in hand, as the hum and the beeps start from the
    // completion of Start.
    displayLWF->animationCompleteDelegate.Subscribe(this,
                                                    &FPSMechWeaponManager::DisplayAnimationCompleteHandler);
    gunLWF->animationCompleteDelegate.Subscribe(this, &FPSMechWeaponManager::GunAnimationCompleteHandler);
    gunLWF->object->SetActive(false);
  }
  void TakeInHand() override {
    FPSGunWeaponManager::TakeInHand();
    // A second Start would overwrite humSound, and the first hum could then no longer be stopped.
    SwitchOff();  // it may be taken in hand twice
    gunLWF->object->SetActive(true);
    displayLWF->PlayAnimation("Start", LWFAnimationClipType::PlayOnce, 0);
    gunLWF->PlayAnimation("Idle", LWFAnimationClipType::PlayOnce, 0);
  }
  void DeselectWeapon() override {
    FPSGunWeaponManager::DeselectWeapon();
    displayLWF->Stop();  // or it would hum once it has started
    SwitchOff();
  }
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    FPSGunWeaponManager::TouchAction(nullptr, 0, touchType, position);
    if (touchType == TouchType::Ended) gunLWF->PlayAnimation("End", LWFAnimationClipType::PlayOnce, 0);
    if (touchType == TouchType::Began) gunLWF->PlayAnimation("Start", LWFAnimationClipType::PlayOnce, 0);
  }
  void FireWeapon(const Vec3& targetPosition, bool isAutoFire) override {
    // Set before the inherited call, which reads both for the bullet's start and the flash. There
    // must be at least one barrel: at() throws on an empty list, before the modulo below could
    // divide by zero.
    muzzle = muzzleTransform = muzzles.at(fireCount);
    // Three barrels give 0, 1, 2, 0. The count moves on even when the clip is empty and no shot
    // follows.
    fireCount = (fireCount + 1) % muzzles.size();
    FPSGunWeaponManager::FireWeapon(targetPosition, isAutoFire);
  }
  void OnDestroy() override {
    SwitchOff();
    FPSGunWeaponManager::OnDestroy();
  }

 private:
  static Ref<SoundSource> Play(const std::shared_ptr<SoundClip>& clip) {
    return AudioController::instance()->PlaySound(clip, 1);
  }
  void SwitchOff() {
    if (humSound) humSound->Stop();
    StopRoutine("BeepRandomly");
  }
  // Runs until SwitchOff stops it: a beep after 2 to 3 s, and seven times in ten a second one 0.1
  // s later.
  Routine BeepRandomly() {
    while (true) {
      co_await Seconds(Random::Range(2.0f, 3.0f));
      Play(periodicBeep);
      if (!Random::Chance(0.7)) continue;
      co_await Seconds(0.1f);
      Play(periodicBeep);
    }
  }

  size_t fireCount = 0;
  Ref<SoundSource> humSound;  // while it is in hand
};
REGISTER_COMPONENT(FPSMechWeaponManager);
