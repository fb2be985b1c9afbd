// The people of the ruins. Every so often they get angry and throw things at the boss.
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageWeapons.h"
#include "weapons/framework/WeaponScript.h"

namespace {

class RuinsNativeMasterScript;

class RuinsNativeScript : public Component {
 public:
  Ref<SceneObject> weaponPrefab;
  Ref<LWFSprite> nativeLWF;
  bool flip = false;  // looks the other way
  Ref<RuinsNativeMasterScript> nativeMaster;
  float launchForce = 100;
  TEMPLATE_FIELDS(Component, weaponPrefab, nativeLWF, flip, nativeMaster, launchForce)

  void OnFirstFrame() override {
    PlayIdleAnimation();
    // A negative x scale mirrors him, whatever size he was given in the scene.
    if (flip) nativeLWF->object->SetLocalScale(nativeLWF->object->LocalScale() * Vec3(-1, 1, 1));
    nativeLWF->animationCompleteDelegate.Subscribe(this, &RuinsNativeScript::AnimationCompleteHelper);
  }
  // From somewhere in the movie, so that they don't all move alike.
  void PlayIdleAnimation() {
    constexpr int END = 190;
    // The last start lies about ten frames before END, so there is some movie left to play. From
    // frame 150 he plays 40 frames, up to 190, and then falls into the Idle loop.
    const int startFrame = Random::Range(1, END - 10);
    nativeLWF->PlayClipOnce(startFrame, END - startFrame);
    nativeLWF->QueueAnimation("Idle", LWFAnimationClipType::Loop, 0);
  }
  void StartAngryNative() { nativeLWF->PlayAnimation("Angry", LWFAnimationClipType::PlayOnce, 0); }

 private:
  void AnimationCompleteHelper(std::string animationName);
  void StartThrowWeapon() {
    nativeLWF->PlayAnimation("ThrowStart", LWFAnimationClipType::PlayOnce, 0);
    AudioController::instance()->PlayUISound(SoundEnum::ArrowLaunch, 1);
    nativeLWF->QueueAnimation("ThrowEnd", LWFAnimationClipType::PlayOnce, 0);
  }
  void ThrowWeapon() {
    const Vec3 place(Vec2(object->Position()), 0.1f);
    // Roll and launch both follow the side he faces. Unflipped, with launchForce 100, the weapon
    // leaves along (50, -50), down and to the right; a flipped native sends it down and to the
    // left.
    const auto weapon = StageWeapons::Make(weaponPrefab, place, Roll(flip ? 135.0f : 225.0f));
    if (weapon) StageWeapons::Launch(weapon, Vec3(flip ? -0.5f : 0.5f, -0.5f, 0) * launchForce);
  }
};
REGISTER_COMPONENT(RuinsNativeScript);

class RuinsNativeMasterScript : public StageFeatureScript {
 public:
  std::vector<Ref<RuinsNativeScript>> ruinNatives;
  TEMPLATE_FIELDS(StageFeatureScript, ruinNatives)

  bool canThrow = false;

  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    StartRoutine("JustUnlockedHelper", JustUnlockedHelper());
  }
  void OnFirstFrame() override { StartRoutine("AttackLoop", AttackLoop()); }

 private:
  Routine AttackLoop() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(40, 60)));
      co_await Outburst();
    }
  }
  Routine JustUnlockedHelper() {
    co_await Seconds(5);
    co_await Outburst();
  }
  // The natives flare up within the first second, but throwing is open from 2 to 7 seconds. The
  // last 3 seconds leave time for throws already begun, before all go back to idling.
  Routine Outburst() {
    AudioController::instance()->PlaySound(SoundEnum::soundStage5Feature2_2, 1);
    for (const auto& native : ruinNatives) {
      StartRoutine("StartAngryNativeDelayed", StartAngryNativeDelayed(native));
    }
    co_await Seconds(2);
    canThrow = true;
    co_await Seconds(5);
    canThrow = false;
    co_await Seconds(3);
    for (const auto& native : ruinNatives) native->PlayIdleAnimation();
  }
  // Takes its own Ref, so that it still holds the native after the loop in Outburst has moved on.
  static Routine StartAngryNativeDelayed(Ref<RuinsNativeScript> native) {
    co_await Seconds(Random::Range(0.0f, 1.0f));
    native->StartAngryNative();
  }
};
REGISTER_COMPONENT(RuinsNativeMasterScript);

// Defined below the master, whose canThrow it reads. The weapon leaves at the end of ThrowStart;
// the ThrowEnd queued behind it then leads to the next choice. Idle has no branch here, so it
// starts nothing.
void RuinsNativeScript::AnimationCompleteHelper(std::string animationName) {
  if (animationName == "ThrowStart") {
    ThrowWeapon();
  } else if (animationName == "ThrowEnd" || animationName == "Angry") {
    // While canThrow holds, about four in five choices are throws. Otherwise he plays Angry again,
    // and its end brings him back here.
    const bool throws = nativeMaster->canThrow && Random::Chance(0.8);
    throws ? StartThrowWeapon() : StartAngryNative();
  }
}

}  // namespace
