// Inside the computer: a processor that burns while it is hot, and memory that makes time stutter.
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// Runs two separate features: a chip that heats up and burns whatever body part lies on it, and a
// memory module that slows the game when touched. HeatCycle plays the animations and sets the
// heated flag; OnFrame turns that flag into a flickering glow and OnTriggerStay turns it into
// damage. The memory module changes the time scale of the whole game and sets it back to 1 after a
// delay, or when it is destroyed.
class Stage22FeatureCPUScript : public StageFeatureScript {
 public:
  Ref<LWFSprite> cpuAnim;
  float heatUpDuration = 8;
  Ref<Sprite> heat;  // the glow
  float iDamageAmount = 4, iCoinPerHit = 1;
  WoundID iWoundID = WoundID::Burn;
  BossActionStateID iActionStateID = BossActionStateID::Ouch;
  float damageInterval = 0.5f;
  std::vector<std::shared_ptr<SoundClip>> cpuSounds;
  TEMPLATE_FIELDS(StageFeatureScript, cpuAnim, heatUpDuration, heat, iDamageAmount, iCoinPerHit, iWoundID,
                  iActionStateID, damageInterval, cpuSounds)

  void OnFirstFrame() override {
    heat->color = {1, 0, 0, 0};
    StartRoutine("HeatCycle", HeatCycle(heatUpDuration));
  }
  // A wait of 0 goes straight to heating; the rounds after that wait heatUpDuration again.
  void ShowOff() override { RestartRoutine("HeatCycle", HeatCycle(0)); }
  void OnFrame() override {
    // It flickers up while hot, and cools within a second.
    const bool climbs = heated && heatTime <= 1 && Random::Chance(0.5);
    // While hot, each frame goes up by 1.5 or down by 1 times the frame time with even odds. That
    // is a gain of 0.25 a second on average, so full glow takes about four seconds. Above 1 it can
    // only fall, and it stops at 0.
    heatTime = std::max(heatTime + (climbs ? 1.5f : -1) * Clock::FrameTime(), 0.0f);
    heat->color.a = 0.4f * std::min(heatTime, 1.0f);
    damageTimer += Clock::FrameTime();
  }
  void OnTriggerStay(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    // The timer is shared by all his parts, so however many lie on the chip, he is burnt at most
    // once in each damageInterval.
    if (!part || !heated || damageTimer <= damageInterval) return;
    damageTimer = 0;
    part->bossScript->AttackBoss(iDamageAmount, iCoinPerHit, iWoundID, WeaponID::StageWeapon, part,
                                 iActionStateID);
  }

 private:
  Routine HeatCycle(float wait) {
    for (;; wait = heatUpDuration) {
      cpuAnim->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
      if (wait > 0) co_await Seconds(wait);
      cpuAnim->PlayAnimation("HeatStart", LWFAnimationClipType::PlayOnce, 0);
      heatTime = 0;
      // It burns from the start of the opening animation, so the hot time is 0.5 + 8 = 8.5 seconds
      // with the defaults.
      heated = true;
      co_await Seconds(0.5f);
      cpuAnim->PlayAnimation("HeatLoop", LWFAnimationClipType::Loop, 0);
      AudioController::instance()->PlaySound(cpuSounds, object->Position());
      co_await Seconds(heatUpDuration);
      cpuAnim->PlayAnimation("HeatEnd", LWFAnimationClipType::PlayOnce, 0);
      // Starts the cooling from full glow, whatever the flicker had reached, so that it fades over
      // one second.
      heatTime = 1;
      heated = false;
      co_await Seconds(0.5f);
    }
  }

  bool heated = false;
  float heatTime = 0;  // how strong the glow is
  float damageTimer = 0;
};
REGISTER_COMPONENT(Stage22FeatureCPUScript);

class Stage22FeatureRAMStutter : public TouchableObject {
 public:
  float stutterDuration = 0.8f, stutterScale = 0.2f;  // game seconds, and how fast they pass
  Ref<LWFSprite> lwf;
  TEMPLATE_FIELDS(TouchableObject, stutterDuration, stutterScale, lwf)

  void OnFirstFrame() override { lwf->PlayAnimation("On", LWFAnimationClipType::Loop, 0); }
  void OnDestroy() override {
    // The time scale belongs to the whole game, so it must not stay slow when this object goes
    // before CancelStutter has run.
    if (isJitter) Clock::SetTimeScale(1);
  }
  void TouchAction(int touchIndex, TouchType touchType, const Vec3& position) override {
    // A touch during the stutter neither lengthens it nor tilts the module further, but the base
    // class still gets it below.
    if (!isJitter) {
      SetStutter(true);
      // The delay runs in slowed time: 0.8 game seconds at a scale of 0.2 last 4 real seconds.
      CallLater(CALL(CancelStutter), stutterDuration);
    }
    TouchableObject::TouchAction(touchIndex, touchType, position);
  }

 private:
  void CancelStutter() { SetStutter(false); }
  void SetStutter(bool stutters) {
    constexpr float TURN = 9;
    isJitter = stutters;
    // The tilt is relative, so the calls have to alternate between true and false for the module
    // to come back to its first angle.
    object->SetLocalRotation(object->LocalRotation() * Roll(stutters ? -TURN : TURN));
    Clock::SetTimeScale(stutters ? stutterScale : 1);
    lwf->PlayAnimation(stutters ? "Off" : "On", LWFAnimationClipType::Loop, 0);
  }

  bool isJitter = false;
};
REGISTER_COMPONENT(Stage22FeatureRAMStutter);

}  // namespace
